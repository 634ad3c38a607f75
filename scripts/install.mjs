// Installs the packages when they are missing or older than the list of them.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync, utimesSync } from 'node:fs'

const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`This needs Node.js 20.19 or newer; here is ${process.versions.node}.`)
  process.exit(1)
}

const installed = 'node_modules/.package-lock.json'
const changed = (file) => statSync(file).mtimeMs

if (!existsSync(installed) || changed(installed) < Math.max(changed('package.json'), changed('package-lock.json'))) {
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['install', '--no-fund', '--no-audit', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
  // npm leaves the file alone when nothing was missing.
  utimesSync(installed, new Date(), new Date())
}
