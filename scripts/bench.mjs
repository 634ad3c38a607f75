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

const name = '客厅灯'
const screen = process.argv[2] ?? `/simpleLights?address=a&deviceId=1&name=${name}&isOnline=true&isOpen=true`
const rounds = 15
const folder = '.cache/bench'
const targets = { ratio: 1.3, kilobytes: 90 }

const emptyPage = {
  'index.html': '<!doctype html><div id="app"></div><script type="module" src="./main.js"></script>',
  'main.js': `
    import { createApp, h } from 'vue'
    import { createRouter, createWebHashHistory, RouterView } from 'vue-router'
    const page = { render: () => h('p', '${name}') }
    const router = createRouter({ history: createWebHashHistory(), routes: [{ path: '/:all(.*)*', component: page }] })
    createApp({ render: () => h(RouterView) }).use(router).mount('#app')`,
}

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

const types = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' }

/** Serves both, compressed, and counts what scripts and styles weigh on the way. */
async function serve() {
  const served = { bytes: 0 }
  const compressed = new Map()
  const read = (path) => {
    if (!compressed.has(path)) compressed.set(path, gzipSync(readFileSync(join(folder, path))))
    return compressed.get(path)
  }
  const server = createServer((request, response) => {
    const { pathname } = new URL(request.url, 'http://localhost')
    const type = types[extname(pathname)]
    if (pathname.startsWith('/api') || !type) return response.writeHead(404).end()
    const body = read(pathname)
    if (type !== 'text/html') served.bytes += body.length
    response.writeHead(200, { 'content-type': type, 'content-encoding': 'gzip' }).end(body)
  })
  await new Promise((resolve) => server.listen(0, '127.0.0.1', resolve))
  return { server, served, address: `http://127.0.0.1:${server.address().port}` }
}

/** The native app's word comes as soon as the system can take it. */
function handOverAtOnce() {
  const appInfo = { token: 'resident', server: '/api', language: 'cn', fontSize: 'normal', statusBarHeight: 25 }
  let take
  Object.defineProperty(window, 'excJSAction', {
    get: () => take,
    set(entry) {
      take = entry
      Promise.resolve().then(() => entry('updateRequestArgs', appInfo))
    },
  })
}

async function openCold(browser, address) {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } })
  const page = await context.newPage()
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  await page.addInitScript(handOverAtOnce)
  await page.goto(address, { waitUntil: 'commit' })
  // A question to the page would take its time from the page's own work, so the first one comes when all is over.
  let time
  for (let waits = 0; !time && waits < 5; waits++) {
    await page.waitForTimeout(1200)
    time = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]?.startTime)
  }
  const text = await page.locator('body').innerText()
  if (!time || !text.includes(name)) throw new Error(`The page shows no text of the screen: ${address}`)
  await context.close()
  return time
}

const median = (times) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)]

await buildBoth()
const { server, served, address } = await serve()
const browser = await chromium.launch({ executablePath: ensureChromium() })
const pages = { empty: `${address}/empty/index.html#/`, screen: `${address}/screen/index.html#${screen}` }
const times = { empty: [], screen: [] }
const kilobytes = {}
for (let round = 0; round <= rounds; round++) {
  for (const [name, url] of Object.entries(pages)) {
    served.bytes = 0
    const time = await openCold(browser, url)
    kilobytes[name] = served.bytes / 1024
    // The first round warms the browser up.
    if (round > 0) times[name].push(time)
  }
}
await browser.close()
server.close()

const ratio = median(times.screen) / median(times.empty)
for (const name of ['empty', 'screen']) {
  console.log(`${name}: first text after ${median(times[name]).toFixed(0)} ms, ${kilobytes[name].toFixed(1)} KB`)
}
console.log(`ratio ${ratio.toFixed(2)} (target ${targets.ratio}), weight target ${targets.kilobytes} KB`)
if (ratio > targets.ratio || kilobytes.screen > targets.kilobytes) process.exitCode = 1
