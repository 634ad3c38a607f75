import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

// The one without windows does the same work in half the time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe']
const usual = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

/** The Chromium to test with: the one named by CHROMIUM, else the first one found. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  const candidates = names.flatMap((name) => folders.map((folder) => join(folder, name)))
  return [...candidates, ...usual].find((path) => existsSync(path))
}

const succeeds = (command, args) => spawnSync(command, args, { stdio: 'inherit' }).status === 0

function missingPackages() {
  const isQuick = process.env.CHROMIUM || findChromium()?.endsWith(names[0])
  const hasChineseFont = existsSync('/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc')
  return [...(isQuick ? [] : [names[0]]), ...(hasChineseFont ? [] : ['fonts-noto-cjk'])]
}

/** Finds Chromium. Where that takes no questions it installs the quick one first; if that fails, any other will do. */
export function ensureChromium() {
  const isDebianRoot = existsSync('/etc/debian_version') && process.getuid?.() === 0
  const missing = isDebianRoot ? missingPackages() : []
  if (missing.length) {
    console.log(`Installing ${missing.join(' and ')} …`)
    const quiet = ['-qq', '-o', 'Dpkg::Use-Pty=0']
    succeeds('apt-get', ['update', ...quiet])
    // One by one: a system that lacks one of them still gets the other.
    for (const name of missing) succeeds('apt-get', ['install', '-y', '--no-install-recommends', ...quiet, name])
  }
  const path = findChromium()
  if (path) return path
  console.error('The browser tests need Chromium. Install it, or name its path in the variable CHROMIUM.')
  process.exit(1)
}
