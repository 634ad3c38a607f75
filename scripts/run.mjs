import { spawn, spawnSync } from 'node:child_process'

const heading = (title) => `\n— ${title}`

/** Runs one of the project's tools; the first failure ends everything. */
export function run(title, tool, args = [], env = {}) {
  console.log(heading(title))
  const { status } = spawnSync(process.execPath, [`node_modules/${tool}`, ...args], {
    stdio: 'inherit',
    env: { ...process.env, ...env },
  })
  if (status !== 0) process.exit(status ?? 1)
}

/** Prints what the tool said in one piece when it ends, so that tools at work beside each other stay legible. */
function runQuietly(title, tool, args) {
  const child = spawn(process.execPath, [`node_modules/${tool}`, ...args], { stdio: ['ignore', 'pipe', 'pipe'] })
  const output = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (data) => output.push(data))
  return new Promise((resolve) => {
    child.on('close', (status) => {
      console.log(heading(title))
      process.stdout.write(Buffer.concat(output))
      resolve(status === 0)
    })
  })
}

/** Runs several of the project's tools at the same time, and tells whether all succeeded. */
export async function runTogether(tools) {
  const successes = await Promise.all(tools.map((tool) => runQuietly(...tool)))
  return !successes.includes(false)
}
