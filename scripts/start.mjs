// A phone in the browser, with the system in debug mode: npm start
import './install.mjs'
import { run } from './run.mjs'

run('Starting', 'vite/bin/vite.js', ['--open', '/preview/', ...process.argv.slice(2)])
