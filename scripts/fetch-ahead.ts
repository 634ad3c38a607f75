import { readFileSync } from 'node:fs'
import type { Plugin, Rolldown } from 'vite'
import { routes } from '../src/router/routes.ts'

/**
 * Runs in the page before any script of the system, in the oldest web views just as it is written here. It asks for
 * the files of the opened screen right away, so that they travel together with the ground of all screens.
 */
function fetchAhead(files: string[], neededAt: Record<string, number[]>) {
  const arrivals: Record<string, Promise<unknown>> = {}
  document.querySelectorAll<HTMLScriptElement & HTMLLinkElement>('script[src], link[href]').forEach(({ src, href }) => {
    arrivals[src || href] = Promise.resolve()
  })

  const fetchFile = (address: string) =>
    new Promise((arrived, lost) => {
      const link = document.createElement('link')
      const isStyle = /css$/.test(address)
      link.rel = isStyle ? 'stylesheet' : 'preload'
      if (!isStyle) link.as = 'script'
      link.crossOrigin = ''
      link.href = address
      link.onload = arrived
      link.onerror = () => {
        delete arrivals[address]
        link.remove()
        lost(new Error(`Lost on the way: ${address}`))
      }
      document.head.appendChild(link)
      // Should a web view never tell how it went, the import finds out.
      setTimeout(arrived, 10000)
    })
  window.fetchFile = (address) => (arrivals[address] = arrivals[address] || fetchFile(address))

  let path = location.hash.slice(1).split('?')[0].toLowerCase()
  while (path && !neededAt[path]) path = path.slice(0, path.lastIndexOf('/'))
  for (const file of neededAt[path] || []) window.fetchFile(new URL(files[file], location.href).href).catch(() => {})
}

/**
 * On iOS a script whose import failed once never loads again in the same web view, nor does what imports it. So an
 * import waits until all its files are there; one that was lost is simply asked for anew at the next try. This takes
 * the place of the function that the build wraps around every `import()`.
 */
const importFetched = `export const __vitePreload = (load, files = [], importer) =>
  Promise.all(files.map((file) => window.fetchFile(new URL(file, importer).href))).then(load)`

/** The screens by their addresses without parameters, as the table of screens names their files. */
function screenFiles() {
  const table = readFileSync('src/pages/screens.ts', 'utf8')
  const files = new Map([...table.matchAll(/(\w+): \(\) => import\('\.(.+)'\)/g)].map(([, name, file]) => [name, file]))
  return routes.flatMap(({ name, path }) =>
    files.has(name) ? [{ path: path.split('/:')[0].toLowerCase(), file: `/src/pages${files.get(name)}` }] : [],
  )
}

function writeTable(bundle: Rolldown.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  const withImports = (fileName: string, found = new Set<string>()) => {
    const chunk = chunks.find((chunk) => chunk.fileName === fileName)
    if (!chunk || found.has(fileName)) return found
    found.add(fileName)
    // A screen's styles come last: they have the last word on the controls that it uses.
    chunk.imports.forEach((imported) => withImports(imported, found))
    chunk.viteMetadata?.importedCss.forEach((style) => found.add(style))
    return found
  }
  const atStart = withImports(chunks.find((chunk) => chunk.isEntry)!.fileName)

  const files: string[] = []
  const numberOf = (file: string) => (files.includes(file) ? files.indexOf(file) : files.push(file) - 1)
  const neededAt = screenFiles().map(({ path, file }) => {
    const screen = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.endsWith(file)))!
    return [path, [...withImports(screen.fileName)].filter((name) => !atStart.has(name)).map(numberOf)]
  })
  return [files, Object.fromEntries(neededAt)].map((part) => JSON.stringify(part)).join()
}

/** Fetches every file before the script that needs it runs, and those of the first screen with the page. */
export const fetchAheadPlugin: Plugin = {
  name: 'fetch-ahead',
  apply: 'build',
  enforce: 'pre',
  load: (id) => (id === '\0vite/preload-helper.js' ? importFetched : null),
  transformIndexHtml: {
    order: 'post',
    handler: (_html, { bundle }) => [
      { tag: 'script', children: `(${fetchAhead})(${writeTable(bundle!)})`, injectTo: 'head' },
    ],
  },
}

declare global {
  interface Window {
    fetchFile(address: string): Promise<unknown>
  }
}
