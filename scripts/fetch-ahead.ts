import { readFileSync } from 'node:fs'
import { basename } from 'node:path'
import type { Plugin, Rolldown } from 'vite'
import { routes } from '../src/router/routes.ts'

/**
 * Runs in the page before any script of the system, in the oldest web views just as it is written here. It asks for
 * the files of the opened screen right away, so that they travel together with the ground of all screens.
 *
 * The first files are those that are imported on demand; `needs` tells by number what each takes along, `screens` which
 * of them is shown at an address.
 */
function fetchAhead(folder: string, files: string[], needs: number[][], screens: Record<string, number>) {
  const base = new URL(folder, location.href).href
  const arrivals: Record<string, Promise<unknown>> = {}
  // The first screen's files travel as links, which are used as they arrive; when one is lost, the page is loaded anew.
  let isFirst = true

  const ask = (address: string) =>
    new Promise((arrived, lost) => {
      const isStyle = /css$/.test(address)
      if (!isStyle && !isFirst) {
        // A web view remembers a lost preload for as long as the page lives, and asks for that address never again.
        fetch(address)
          .then((reply) => (reply.ok ? reply.arrayBuffer() : Promise.reject()))
          .then(arrived, lost)
        // Nobody waits for ever on a silent network; what still arrives is there for the next try.
        setTimeout(lost, 20000)
        return
      }
      const link = document.createElement('link')
      link.rel = isStyle ? 'stylesheet' : 'preload'
      if (!isStyle) link.as = 'script'
      link.crossOrigin = ''
      link.href = address
      link.onload = arrived
      link.onerror = () => {
        link.remove()
        lost()
      }
      // Behind the ground's style sheet, which may still have to be read.
      document.documentElement.appendChild(link)
      // Should a web view never tell how it went, the import finds out.
      setTimeout(arrived, 10000)
    }).catch(() => {
      delete arrivals[address]
      throw new Error(`Lost on the way: ${address}`)
    })
  const fetchFile = (address: string) => (arrivals[address] = arrivals[address] || ask(address))

  window.fetchScript = (address) => {
    const needed = needs[files.indexOf(address.slice(base.length))] || []
    return Promise.all([address, ...needed.map((file) => base + files[file])].map(fetchFile))
  }

  let path = location.hash.slice(1).split('?')[0].toLowerCase()
  while (path && !(path in screens)) path = path.slice(0, path.lastIndexOf('/'))
  if (path) window.fetchScript(base + files[screens[path]]).catch(() => {})
  isFirst = false
}

/**
 * On iOS a script whose import failed once never loads again in the same web view, nor does what imports it. So an
 * import waits until all its files are there; one that was lost is simply asked for anew at the next try. This takes
 * the place of the function that the build wraps around every `import()`.
 */
const importFetched = `export const __vitePreload = (load, [script], importer) =>
  window.fetchScript(new URL(script, importer).href).then(load)`

/** The build gives each script a list of all that it imports on demand, which the page has already. */
function dropLists(code: string) {
  const list = /^const __vite__mapDeps=.*?(\[.*?\]).*\n/m.exec(code)
  if (!list) return code
  const files: string[] = JSON.parse(list[1])
  return code
    .replace(list[0], '')
    .replace(/__vite__mapDeps\(\[(\d+).*?\]\)/g, (_, first) => JSON.stringify([files[first]]))
}

/** The screens by their addresses without parameters, as the table of screens names them. */
function screenModules() {
  const table = readFileSync('src/pages/screens.ts', 'utf8').matchAll(/(\w+):\s*\(\)\s*=>\s*import\(\s*'\.(.+?)'/g)
  const modules = new Map([...table].map(([, name, file]) => [name, file]))
  return routes.map(({ name, path }) => {
    if (!modules.has(name)) throw new Error(`No file is found for the screen ${name}`)
    return [path.split('/:')[0].toLowerCase(), `/src/pages${modules.get(name)}`]
  })
}

/** What `fetchAhead` is called with. */
function describe(bundle: Rolldown.OutputBundle) {
  const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
  function withImports(fileName: string, found = new Set<string>()) {
    const chunk = chunks.find((chunk) => chunk.fileName === fileName)
    if (!chunk || found.has(fileName)) return found
    found.add(fileName)
    // A screen's styles come last: they have the last word on the controls that it uses.
    chunk.imports.forEach((imported) => withImports(imported, found))
    chunk.viteMetadata?.importedCss.forEach((style) => found.add(style))
    return found
  }
  const entry = chunks.find((chunk) => chunk.isEntry)!.fileName
  const atStart = withImports(entry)

  const onDemand = new Set(chunks.flatMap(({ dynamicImports }) => dynamicImports))
  const files = [...onDemand]
  const numberOf = (file: string) => (files.includes(file) ? files.indexOf(file) : files.push(file) - 1)
  const needs = [...onDemand].map((script) =>
    [...withImports(script)].filter((file) => file !== script && !atStart.has(file)).map(numberOf),
  )
  const screens = screenModules().map(([path, module]) => {
    const { fileName } = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(module))!
    return [path, files.indexOf(fileName)]
  })
  const folder = entry.slice(0, -basename(entry).length)
  return [folder, files.map((file) => basename(file)), needs, Object.fromEntries(screens)]
}

/** Fetches every file before the script that needs it runs, and those of the first screen with the page. */
export const fetchAheadPlugin: Plugin = {
  name: 'fetch-ahead',
  apply: 'build',
  enforce: 'pre',
  load: (id) => (id === '\0vite/preload-helper.js' ? importFetched : null),
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      for (const file of Object.values(bundle)) if (file.type === 'chunk') file.code = dropLists(file.code)
    },
  },
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle }) {
      const values = describe(bundle!).map((value) => JSON.stringify(value))
      // Behind a style sheet it would wait for that.
      return html.replace('<link rel="stylesheet"', (link) => `<script>(${fetchAhead})(${values})</script>\n    ${link}`)
    },
  },
}

declare global {
  interface Window {
    /** Resolves when the script and all that it imports are there. */
    fetchScript(address: string): Promise<unknown>
  }
}
