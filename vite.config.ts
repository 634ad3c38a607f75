import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import icons from 'unplugin-icons/vite'
import type { Plugin, Rolldown } from 'vite'
import { defineConfig } from 'vitest/config'

const at = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/**
 * One file for some modules and all that they import, less what earlier files hold. Such files never import a later
 * one, however many screens share a module, so that no two of them can wait for each other.
 */
function layer(name: string, ...roots: string[]): Rolldown.CodeSplittingGroup {
  const held = new Set<string>()
  function hold(id: string, context: Rolldown.ChunkingContext) {
    if (held.has(id)) return
    held.add(id)
    context.getModuleInfo(id)?.importedIds.forEach((imported) => hold(imported, context))
  }
  return {
    debugName: name,
    name(id, context) {
      if (!held.size) roots.forEach((root) => hold(at(`./src/${root}`), context))
      return held.has(id) ? name : null
    },
  }
}

const layers = [
  layer(
    'ground',
    'main.ts',
    // What even a light switch needs: nothing of the community services.
    'components/device/DeviceFrame.vue',
    'components/device/SwitchLayout.vue',
    'composables/useDeviceScreen.ts',
  ),
  layer('texts', 'common/translation.ts'),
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
    rolldownOptions: {
      output: { codeSplitting: { groups: layers } },
      // The viewer of PDF documents has one for Node.js, which no browser comes to.
      checks: { eval: false },
    },
  },
  test: { include: ['src/**/*.test.ts', 'preview/**/*.test.ts'], environment: 'node' },
}))
