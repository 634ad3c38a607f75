// Some of the browser tests alone, beside whatever else runs: npm run screens -- work-orders
import './install.mjs'
import { rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { ensureChromium } from './chromium.mjs'
import { run } from './run.mjs'

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer().on('error', () => resolve(false))
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)))
  })

/**
 * The release takes one port, the controls' gallery the next. They lie below those that the system deals out, one of
 * which could be gone again before a server has started.
 */
async function freePorts() {
  const port = 10_000 + 2 * Math.floor(Math.random() * 10_000)
  return (await isFree(port)) && (await isFree(port + 1)) ? port : freePorts()
}

const port = await freePorts()
const env = { CHROMIUM: ensureChromium(), RELEASE_PORT: String(port), RELEASE_DIR: `.cache/release-${port}` }

process.on('exit', () => rmSync(env.RELEASE_DIR, { recursive: true, force: true }))

run('Release build', 'vite/bin/vite.js', ['build', '--logLevel=warn'], env)
run('Screens', '@playwright/test/cli.js', ['test', ...process.argv.slice(2), `--output=.cache/results-${port}`], env)
