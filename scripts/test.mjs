// Everything that must hold before a change lands: npm test
import './install.mjs'
import { run } from './run.mjs'

run('Types', 'vue-tsc/bin/vue-tsc.js', ['--noEmit'])
run('Style', 'eslint/bin/eslint.js', ['.', '--max-warnings=0'])
run('Rules', 'vitest/vitest.mjs', ['run'])
await import('./screens.mjs')
