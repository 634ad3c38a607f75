// Some of the browser tests alone, beside whatever else runs: npm run screens -- work-orders
import './install.mjs'
import { rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { ensureChromium } from './chromium.mjs'
import { run } from './run.mjs'

/** Two ports in a row that nobody listens on: the release takes one, the controls' gallery the next. */
async function freePorts() {
  const listen = (port) =>
    new Promise((resolve) => {
      const server = createServer().on('error', () => resolve(undefined))
      server.listen(port, '127.0.0.1', () => resolve(server))
    })
  const first = await listen(0)
  const { port } = first.address()
  const second = await listen(port + 1)
  await Promise.all([first, second].map((server) => server && new Promise((resolve) => server.close(resolve))))
  return second ? port : freePorts()
}

const port = await freePorts()
const env = { CHROMIUM: ensureChromium(), RELEASE_PORT: String(port), RELEASE_DIR: `.cache/release-${port}` }

process.on('exit', () => rmSync(env.RELEASE_DIR, { recursive: true, force: true }))

run('Release build', 'vite/bin/vite.js', ['build', '--logLevel=warn'], env)
run('Screens', '@playwright/test/cli.js', ['test', ...process.argv.slice(2), `--output=.cache/results-${port}`], env)
