// How long a resident waits for a screen opened cold, against an empty page of the same framework: npm run bench
import './install.mjs'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { chromium } from '@playwright/test'
import vue from '@vitejs/plugin-vue'
import { build } from 'vite'
import { ensureChromium } from './chromium.mjs'

/**
 * The text that both pages are timed by: the empty page renders it, and a screen gets it through
 * the address below, so a measured screen has to show the device's name.
 */
const name = '客厅'
const device = `?address=a&deviceId=1&name=${name}&isOnline=true&isOpen=true`
const rounds = 15
const folder = '.cache/bench'
/**
 * Holds for each screen by itself: gzipped scripts and styles, without the HTML.
 */
const maxKilobytes = 90

/** As many times the empty page's time may pass over 4G. */
const screens = { light: { path: '/simpleLights', target: 1.3 }, 'air conditioner': { path: '/airCondition', target: 1.5 } }

/**
 * In bytes, as the browser's network emulation counts bytes per second: 131,072, so 9 megabits
 * come to 1,179,648.
 */
const megabit = 1024 * 1024 / 8
const networks = {
  'at once': undefined,
  '4G': { offline: false, latency: 60, downloadThroughput: 9 * megabit, uploadThroughput: 4 * megabit },
}

/**
 * Vue, the router and one line of text. The catch-all route answers any address, `#/` among them.
 */
const emptyPage = {
  'index.html': '<!doctype html><div id="app"></div><script type="module" src="./main.js"></script>',
  'main.js': `
    import { createApp, h } from 'vue'
    import { createRouter, createWebHashHistory, RouterView } from 'vue-router'
    const page = { render: () => h('p', '${name}') }
    const router = createRouter({ history: createWebHashHistory(), routes: [{ path: '/:all(.*)*', component: page }] })
    createApp({ render: () => h(RouterView) }).use(router).mount('#app')`,
}

/**
 * The screens are built with the project's own configuration, the empty page without it, so it
 * names its plugin and targets itself. Its `outDir` is relative to its `root`: `../empty` ends up
 * as `.cache/bench/empty`.
 */
async function buildBoth() {
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(`${folder}/source`, { recursive: true })
  for (const [name, text] of Object.entries(emptyPage)) writeFileSync(`${folder}/source/${name}`, text)
  await build({ logLevel: 'warn', build: { outDir: `${folder}/screen` } })
  await build({
    configFile: false,
    root: `${folder}/source`,
    base: './',
    plugins: [vue()],
    logLevel: 'warn',
    build: { outDir: '../empty', emptyOutDir: true, target: ['chrome80', 'safari13.1'], modulePreload: { polyfill: false } },
  })
}

/**
 * Also the list of what is served: any other ending gets a 404.
 */
const types = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' }

/** Serves both, compressed, and counts what scripts and styles weigh on the way. */
async function serve() {
  const served = { bytes: 0 }
  // Each file is read and compressed once; later rounds are answered from memory.
  const compressed = new Map()
  const read = (path) => {
    if (!compressed.has(path)) compressed.set(path, gzipSync(readFileSync(join(folder, path))))
    return compressed.get(path)
  }
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url, 'http://localhost')
    const type = types[extname(pathname)]
    // Requests to the backend fail at once, so the time holds no wait for data.
    if (pathname.startsWith('/api') || !type) return response.writeHead(404).end()
    const body = read(pathname)
    if (type !== 'text/html') served.bytes += body.length
    response.writeHead(200, { 'content-type': type, 'content-encoding': 'gzip' }).end(body)
  })
  // Port 0 lets the system choose, so the address can be read only after listening has begun.
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve))
  return { server, served, address: `http://127.0.0.1:${server.address().port}` }
}

/** The native app's word comes as soon as the system can take it. */
function handOverAtOnce() {
  const appInfo = { token: 'resident', server: '/api', language: 'cn', fontSize: 'normal', statusBarHeight: 25 }
  let take
  // Catches the moment when the page assigns its entry point. The answer waits for a microtask, so
  // the assignment is finished before the entry is called.
  Object.defineProperty(window, 'excJSAction', {
    get: () => take,
    set(entry) {
      take = entry
      Promise.resolve().then(() => entry('updateRequestArgs', appInfo))
    },
  })
}

/** A spinner is no answer yet: what counts is the first frame with the expected text. */
function timeFirstText(text) {
  // Watches the whole document, as `#app` doesn't exist yet when this runs.
  new MutationObserver((_, observer) => {
    if (!document.getElementById('app')?.textContent.includes(text)) return
    observer.disconnect()
    // A frame callback runs before painting; the timeout inside it moves the reading behind that.
    // The clock counts from the start of the navigation.
    requestAnimationFrame(() => setTimeout(() => (window.firstText = performance.now())))
  }).observe(document, { childList: true, subtree: true, characterData: true })
}

/**
 * A new context brings an empty cache, which makes every opening a cold one.
 */
async function openCold(browser, address, network) {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  if (network) {
    await session.send('Network.enable')
    await session.send('Network.emulateNetworkConditions', network)
  }
  // Both must be registered before `goto`, or they would miss the page's own scripts.
  await page.addInitScript(handOverAtOnce)
  await page.addInitScript(timeFirstText, name)
  await page.goto(address, { waitUntil: 'commit' })
  // A question to the page would take its time from the page's own work, so the first one comes when all is over.
  let time
  // Gives up after eight waits, 9.6 seconds in all.
  for (let waits = 0; !time && waits < 8; waits++) {
    await page.waitForTimeout(1200)
    time = await page.evaluate(() => window.firstText)
  }
  if (!time) throw new Error(`The page shows no text of the screen: ${address}`)
  await context.close()
  return time
}

/**
 * Sorts a copy. Of 15 times it takes the one at index 7, the eighth.
 */
const median = (times) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)]

await buildBoth()
const { server, served, address } = await serve()
const browser = await chromium.launch({ executablePath: ensureChromium() })
const pages = { empty: `${address}/empty/index.html#/` }
for (const [title, { path }] of Object.entries(screens)) pages[title] = `${address}/screen/index.html#${path}${device}`

const times = {}
const kilobytes = {}
// Taken in turn, so that whatever else the machine does meets all alike. The first round warms the browser up.
for (let round = 0; round <= rounds; round++) {
  for (const [speed, network] of Object.entries(networks)) {
    for (const [title, url] of Object.entries(pages)) {
      // Reset before each opening, so the sum belongs to one page alone; the last round's weight
      // is the one reported.
      served.bytes = 0
      const time = await openCold(browser, url, network)
      kilobytes[title] = served.bytes / 1024
      if (round > 0) ((times[speed] ??= {})[title] ??= []).push(time)
    }
  }
}
await browser.close()
server.close()

for (const [speed, taken] of Object.entries(times)) {
  const empty = median(taken.empty)
  console.log(`\n${speed}: an empty page shows its text after ${empty.toFixed(0)} ms`)
  for (const [title, { target }] of Object.entries(screens)) {
    const ratio = median(taken[title]) / empty
    // 800 ms for the empty page and 1,000 ms for the lights make 1.25, within 1.3. The ratio at
    // once is only printed.
    const isLate = speed === '4G' && ratio > target
    const isHeavy = kilobytes[title] > maxKilobytes
    // Sets the code without leaving, so the remaining results are still printed.
    if (isLate || isHeavy) process.exitCode = 1
    console.log(`  ${title}: ${ratio.toFixed(2)} times that, ${kilobytes[title].toFixed(1)} KB`)
  }
}
console.log(`\nTargets over 4G: ${Object.values(screens).map(({ target }) => target).join(' and ')}; ${maxKilobytes} KB`)
