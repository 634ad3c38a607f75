// Everything that must hold before a change lands: npm test
import './install.mjs'
import { runTogether } from './run.mjs'

const isSound = await runTogether([
  ['Types', 'vue-tsc/bin/vue-tsc.js', ['--noEmit']],
  ['Style', 'eslint/bin/eslint.js', ['.', '--max-warnings=0']],
  ['Rules', 'vitest/vitest.mjs', ['run']],
])
if (isSound) await import('./screens.mjs')
else process.exitCode = 1
