// Some of the browser tests alone, beside whatever else runs: npm run screens -- work-orders
import './install.mjs'
import { rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { ensureChromium } from './chromium.mjs'
import { run } from './run.mjs'

const port = await new Promise((resolve) => {
  const server = createServer().listen(0, '127.0.0.1', () => {
    const { port } = server.address()
    server.close(() => resolve(port))
  })
})
const env = { CHROMIUM: ensureChromium(), RELEASE_PORT: String(port), RELEASE_DIR: `.cache/release-${port}` }

process.on('exit', () => rmSync(env.RELEASE_DIR, { recursive: true, force: true }))

run('Release build', 'vite/bin/vite.js', ['build', '--logLevel=warn'], env)
run('Screens', '@playwright/test/cli.js', ['test', ...process.argv.slice(2), `--output=.cache/results-${port}`], env)
