import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import type { Plugin, Rolldown } from 'vite'
import { defineConfig } from 'vitest/config'
import { fetchAheadPlugin } from './scripts/fetch-ahead.ts'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

const serviceTexts = at('./src/common/translation.ts')

function needsServiceTexts(id: string, context: Rolldown.ChunkingContext, seen = new Set<string>()): boolean {
  if (id === serviceTexts) return true
  if (seen.has(id)) return false
  seen.add(id)
  return context.getModuleInfo(id)!.importedIds.some((imported) => needsServiceTexts(imported, context, seen))
}

/**
 * One file for shared modules and all that they import, less what the files before it hold. Such files never import a
 * later one, so that no two of them can wait for each other, however many screens use a module. What needs the texts
 * of the community services stays out: a light switch needs none of them.
 */
const layer = (name: string, modules: RegExp): Rolldown.CodeSplittingGroup => ({
  debugName: name,
  name: (id, context) => (modules.test(id) && !needsServiceTexts(id, context) ? name : null),
})

const layers = [
  layer('ground', /src.(main|composables|components.device.(DeviceFrame|SwitchLayout|LampPicture))/),
  layer('device', /src.components.device/),
  layer('dialogs', /src.components.dialog/),
  layer('lists', /src.components.(list|empty|\w+.vue)/),
  layer('forms', /src.components.(form|picture)/),
  { name: 'texts', test: serviceTexts },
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
  plugins: [vue(), icons({ compiler: 'vue3', scale: 1 }), compileAhead, fetchAheadPlugin, leadToPhone],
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
    modulePreload: {
      polyfill: false,
      // The page knows what a script takes along.
      resolveDependencies: (file) => [file],
    },
    reportCompressedSize: false,
    rolldownOptions: {
      output: { codeSplitting: { groups: layers } },
      // The viewer of PDF documents has one for Node.js, which no browser comes to.
      checks: { eval: false },
    },
  },
  test: {
    include: ['src/**/*.test.ts', 'preview/**/*.test.ts'],
    environment: 'node',
    // Files stay apart from each other without a process for each.
    pool: 'vmThreads',
  },
}))
