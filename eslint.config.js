/*
 * Builds the lint settings as one flat config array, from shared presets down to limits for single
 * folders. For a file that several entries match, a later entry wins rule by rule, and the options
 * it gives a rule replace the earlier ones. So the order of the entries matters, and an import
 * limit for a narrower set of files must name everything that is forbidden there.
 */
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/**
 * Patterns work as in a gitignore file, so this also catches deeper paths such as
 * `@/pages/device/X.vue`.
 */
const pages = { group: ['@/pages/*'], message: 'Only screens import from pages.' }
/**
 * Under `paths` the whole import text must be equal, so a module whose path merely begins like
 * this still passes.
 */
const wholeTable = { name: '@/common/translation', message: 'Device screens open faster with base-translation.' }

export default ts.config(
  { ignores: ['dist', '.cache', 'node_modules', 'test-results', 'public'] },
  ...ts.configs.recommended,
  ...vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      'vue/multi-word-component-names': 'off',
      'vue/no-mutating-props': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-expressions': 'off',
      'no-console': ['error', { allow: ['debug', 'warn', 'error'] }],
      'max-len': ['warn', { code: 120, ignoreStrings: true, ignoreTemplateLiterals: true }],
    },
  },
  { files: ['scripts/**'], rules: { 'no-console': 'off' } },
  {
    // One way down: screens, controls, behaviour, ground. What two features need moves up.
    files: ['src/**/*.{ts,vue}'],
    ignores: ['src/pages/**', 'src/**/*.test.ts'],
    rules: { 'no-restricted-imports': ['error', { patterns: [pages] }] },
  },
  {
    files: [
      'src/{api,core,router}/**',
      'src/components/{TitleBar,LoadingView,LoadFailed}.vue',
      'src/components/device/**',
    ],
    ignores: ['src/**/*.test.ts'],
    // This takes the place of the rule above, so it repeats it.
    rules: { 'no-restricted-imports': ['error', { patterns: [pages], paths: [wholeTable] }] },
  },
  {
    files: ['src/pages/device/{*,tarn/*,pavo/PavoFrame}.vue'],
    rules: { 'no-restricted-imports': ['error', { paths: [wholeTable] }] },
  },
)
