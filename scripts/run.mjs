import { spawnSync } from 'node:child_process'

/** Runs one of the project's tools; the first failure ends everything. */
export function run(title, tool, args = [], env = {}) {
  console.log(`\n— ${title}`)
  const { status } = spawnSync(process.execPath, [`node_modules/${tool}`, ...args], {
    stdio: 'inherit',
    env: { ...process.env, ...env },
  })
  if (status !== 0) process.exit(status ?? 1)
}
