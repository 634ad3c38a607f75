import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from './phone'
import { addressOf, groups } from '../preview/screens'
import { coming, screens } from '@/pages/screens'
import { type RouteName, routes } from '@/router/routes'

// What a failure lists tells more than a trace, which would take longer than all the openings.
test.use({ trace: 'off' })

test('no two scripts wait for each other', () => {
  const folder = `${process.env.RELEASE_DIR ?? 'dist'}/assets`
  const importsOf = (file: string) =>
    [...readFileSync(`${folder}/${file}`, 'utf8').matchAll(/\b(?:from|import)\s*["'`]\.\/([^"'`]+\.js)/g)].map(
      ([, imported]) => imported,
    )
  const waiting = new Map(
    readdirSync(folder)
      .filter((file) => file.endsWith('.js'))
      .map((file) => [file, importsOf(file)]),
  )
  // A script runs once all that it imports has run. A ring never does, nor does what needs it.
  const canRun = () => [...waiting].filter(([, imports]) => !imports.some((file) => waiting.has(file)))
  for (let ready = canRun(); ready.length; ready = canRun()) ready.forEach(([file]) => waiting.delete(file))
  expect([...waiting.keys()]).toEqual([])
})

const notOpenYet = '该功能暂不开放'
const entries = Object.values(groups).flat()
/** Screens that the native app never opens itself are opened by their address all the same when a web view reloads. */
const addressFor = (name: RouteName) => addressOf(entries.find((entry) => entry.name === name) ?? { name, title: '' })

/** Runs in the page. A screen whose records can't travel in an address may have little more than its way back. */
function isShown([name, text]: string[]) {
  const latest = window.nativeShell.called('isRootView').at(-1)?.[0] as { pageName: string } | undefined
  const screen = document.querySelector<HTMLElement>('.screen:not(.turn-on-leave-active)')
  return latest?.pageName === name && screen?.querySelector('svg') && screen.innerText.includes(text)
}

const addressesPerTest = 24
test.describe.configure({ timeout: 120_000 })
for (const language of ['cn', 'en', 'zh-TW']) {
  for (let first = 0; first < routes.length; first += addressesPerTest) {
    const some = routes.slice(first, first + addressesPerTest)
    test(`opens in ${language}, from ${some[0].path} on`, async ({ phone, page }) => {
      const faults: string[] = []
      let opened = '/'
      page.on('pageerror', (error) => faults.push(`${opened}: ${error.message}`))
      page.on('console', (message) => message.type() === 'error' && faults.push(`${opened}: ${message.text()}`))

      await phone.open('/', { appInfo: { language } })
      await page.locator('.screen').waitFor({ timeout: 10_000 }).catch(() => faults.push('nothing opens'))
      expect(faults).toEqual([])
      for (const { name, path } of some) {
        opened = path
        await page.evaluate((address) => (location.hash = address), addressFor(name))
        const text = screens[name] === coming ? notOpenYet : ''
        await page
          .waitForFunction(isShown, [name, text], { timeout: 10_000 })
          .catch(() => faults.push(`${path}: shows nothing of its own`))
        await phone.arrived()
      }
      expect(faults).toEqual([])
    })
  }
}
