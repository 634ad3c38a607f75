import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import type { Plugin } from 'vite'
import { defineConfig } from 'vitest/config'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/**
 * The ground of all screens is one file, not twenty. Lists and dialogs stay out of it however many screens use them,
 * and so do the texts of the community services: a light switch needs none.
 */
const ground = /src.(api|common|composables|core|router|components.device)/
const serviceTexts = (id: string) => /src.common.(texts.zh|translation)/.test(id) && !/texts.zh.base/.test(id)
const groups = [
  { name: 'texts', test: serviceTexts, minShareCount: 2, priority: 2, includeDependenciesRecursively: false },
  { name: 'shared', test: ground, minShareCount: 8, priority: 1 },
]

/**
 * Asks newer web views to compile a file while it is still arriving. They would otherwise compile it function by
 * function while the resident waits, which takes longer than everything else in an opening.
 */
const compileAhead: Plugin = {
  name: 'compile-ahead',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) {
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
      }
    },
  },
}

/** What the development server prints leads to the phone: the bare system shows no screen before it is told one. */
const leadToPhone: Plugin = {
  name: 'lead-to-phone',
  configureServer(server) {
    const print = server.printUrls
    server.printUrls = () => {
      for (const addresses of Object.values(server.resolvedUrls ?? {}) as string[][]) {
        addresses.splice(0, addresses.length, ...addresses.map((address) => new URL('preview/', address).href))
      }
      print()
    }
  },
}

export default defineConfig(({ command, mode }) => ({
  base: './',
  plugins: [vue(), icons({ compiler: 'vue3', scale: 1 }), compileAhead, leadToPhone],
  resolve: { alias: { '@': at('./src') } },
  define: {
    __DEBUG__: JSON.stringify(command === 'serve' && mode !== 'test'),
    __VUE_OPTIONS_API__: 'false',
  },
  // Browser tests write there while somebody looks at the preview.
  server: { watch: { ignored: ['**/.cache/**', '**/test-results/**'] } },
  build: {
    outDir: process.env.RELEASE_DIR ?? 'dist',
    emptyOutDir: true,
    target: ['chrome80', 'safari13.1'],
    cssTarget: ['chrome80', 'safari13.1'],
    assetsInlineLimit: 2048,
    modulePreload: { polyfill: false },
    reportCompressedSize: false,
    rolldownOptions: { output: { codeSplitting: { groups } } },
  },
  test: { include: ['src/**/*.test.ts', 'preview/**/*.test.ts'], environment: 'node' },
}))
