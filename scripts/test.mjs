// Everything that must hold before a change lands: npm test
import './install.mjs'
import { ensureChromium } from './chromium.mjs'
import { run } from './run.mjs'

const CHROMIUM = ensureChromium()

run('Types', 'vue-tsc/bin/vue-tsc.js', ['--noEmit'])
run('Style', 'eslint/bin/eslint.js', ['.', '--max-warnings=0'])
run('Rules', 'vitest/vitest.mjs', ['run'])
run('Release build', 'vite/bin/vite.js', ['build', '--logLevel=warn'])
run('Screens', '@playwright/test/cli.js', ['test'], { CHROMIUM })
