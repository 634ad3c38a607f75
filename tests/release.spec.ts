/*
 * Checks what shows only in a built release: how its scripts and styles depend on each other, in
 * which order they load, and what happens when one is lost. The first test reads the built files
 * from disk, and the others watch or disturb the requests of a page in the browser. At the end,
 * batches of tests visit the address of each route in three languages and gather the faults, so
 * that one failure lists them all.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from './phone'
import { addressOf, groups } from '../preview/screens'
import { type RouteName, routes } from '@/router/routes'

// What a failure lists tells more than a trace, which would take longer than all the openings.
test.use({ trace: 'off' })

test('no two scripts wait for each other', () => {
  const folder = `${process.env.RELEASE_DIR ?? 'dist'}/assets`
  // Finds static imports from the same folder. A dynamic `import(` doesn't match, because a
  // bracket follows the word instead of a quote; such an import doesn't keep a script from
  // running.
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
  // Takes away the scripts that wait for nothing, round by round. If a imports b, b goes first and
  // then a. If they import each other, neither is ever ready, and both names are left for the
  // failure to list.
  for (let ready = canRun(); ready.length; ready = canRun()) ready.forEach(([file]) => waiting.delete(file))
  expect([...waiting.keys()]).toEqual([])
})

/**
 * Drops the folders and the eight characters of the hash: `/assets/ground-Ab12_x-9.js` becomes
 * `ground.js`.
 */
const fileName = (address: string) => address.replace(/^.*\/|-[\w-]{8}(?=\.\w+$)/g, '')

test('the files of the opened screen travel with the page, each once', async ({ phone, page }) => {
  const asked: string[] = []
  page.on('request', (request) => asked.push(fileName(request.url())))
  let letIn = () => {}
  await page.route('**/ground-*.js', async (route) => {
    await new Promise<void>((go) => (letIn = go))
    await route.continue()
  })
  // Not awaited, as the opening can't end while the ground script is held back. The files of the
  // screen must be asked for during that time, which shows that the ground script isn't what asks
  // for them.
  const opened = phone.open('/airCondition?address=a1&deviceId=1&name=空调&isOnline=true&isOpen=true')
  await expect.poll(() => asked).toEqual(expect.arrayContaining(['ground.js', 'AirCondition.js', 'device.css']))
  letIn()
  await opened
  await expect(page.getByText('空调')).toBeVisible()
  const files = asked.filter((name) => /\.(js|css)$/.test(name))
  // A set keeps each name once, so the lists differ as soon as a file was asked for twice.
  expect(files).toEqual([...new Set(files)])
})

test('a screen has the last word on how its shared controls look', async ({ phone, page }) => {
  // Among rules of equal weight the later sheet wins, so the screen's own styles have to be the
  // last in the document.
  const latestStyles = () => page.evaluate(() => [...document.styleSheets].pop()!.href!)
  await phone.open('/robotServiceDetail?id=1')
  await expect(page.getByText('订单编号')).toBeVisible()
  expect(fileName(await latestStyles())).toBe('RobotServiceDetail.css')
  // Changing the hash doesn't reload the page, so the second screen must get its styles behind
  // those that are already there.
  await page.evaluate(() => (location.hash = '#/bookInfo?bookId=1'))
  await expect(page.getByText('馆藏信息')).toBeVisible()
  expect(fileName(await latestStyles())).toBe('BookInfo.css')
})

// iOS never loads a script again whose import has failed, so that no import may begin before its files are there.
for (const lost of ['PermissionsMemberList.js', 'lists.js', 'lists.css']) {
  test(`a screen whose ${lost} was lost opens at the next tap`, async ({ phone, page }) => {
    const errors: string[] = []
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()))
    const files = `**/${lost.replace('.', '-*.')}`
    await page.route(files, (route) => route.abort())
    await phone.open('/permissionsMemberList', { isEarly: true })
    const again = page.getByRole('button', { name: '刷新' })
    await again.waitFor()
    await page.unroute(files)
    await again.tap()
    await expect(page.getByText('沈晓岚')).toBeVisible()
    // The browser reports the aborted request itself, as ERR_FAILED. Apart from that, exactly one
    // error is allowed.
    expect(errors.filter((text) => !text.includes('ERR_FAILED'))).toEqual([expect.stringContaining('Lost on the way')])
  })
}

for (const [file, loss] of [
  ['MemberPermissionsDetail-*.js', 'is lost'],
  ['MemberPermissionsDetail-*.js', 'is refused'],
  ['MemberPermissionsDetail-*.css', 'is lost'],
]) {
  test(`a further screen whose ${file} ${loss} opens at the next tap`, async ({ phone, page }) => {
    await phone.open('/permissionsMemberList')
    // The list has to be there before the route is set, since the loss concerns the next screen
    // alone.
    await page.getByText('沈晓岚').waitFor()
    await page.route(`**/${file}`, (route) => (loss === 'is lost' ? route.abort() : route.fulfill({ status: 503 })))
    await page.getByText('沈晓岚').tap()
    await phone.toast('页面加载失败')
    await page.unroute(`**/${file}`)
    await page.getByText('沈晓岚').tap()
    await expect(page.getByRole('switch', { name: '客厅' })).toBeVisible()
  })
}

const entries = Object.values(groups).flat()
/** Screens that the native app never opens itself are opened by their address all the same when a web view reloads. */
const addressFor = (name: RouteName) => addressOf(entries.find((entry) => entry.name === name) ?? { name, title: '' })

/** Runs in the page. A screen whose records can't travel in an address may have little more than its way back. */
function isShown(name: string) {
  const latest = window.nativeShell.called('isRootView').at(-1)?.[0] as { pageName: string } | undefined
  // During a transition two screens can be in the page. The one that is leaving must not count.
  const screen = document.querySelector<HTMLElement>('.screen:not(.turn-on-leave-active)')
  const isFound = screen?.querySelector('svg, img, button') && !screen.innerText.includes('该功能暂不开放')
  return latest?.pageName === name && isFound
}

const addressesPerTest = 24
test.describe.configure({ timeout: 120_000 })
for (const language of ['cn', 'en', 'zh-TW']) {
  // Fifty routes, for example, would give tests of 24, 24 and 2 addresses in each language.
  for (let first = 0; first < routes.length; first += addressesPerTest) {
    const some = routes.slice(first, first + addressesPerTest)
    test(`opens in ${language}, from ${some[0].path} on`, async ({ phone, page }) => {
      const faults: string[] = []
      // The listeners put this path in front of a fault, so it has to change before the address
      // does.
      let opened = '/'
      page.on('pageerror', (error) => faults.push(`${opened}: ${error.message}`))
      page.on('console', (message) => message.type() === 'error' && faults.push(`${opened}: ${message.text()}`))

      await phone.open('/', { appInfo: { language } })
      await page.locator('.screen').waitFor({ timeout: 10_000 }).catch(() => faults.push('nothing opens'))
      expect(faults).toEqual([])
      for (const { name, path } of some) {
        opened = path
        await page.evaluate((address) => (location.hash = address), addressFor(name))
        // A screen that fails is noted and the visit goes on, so that the last check lists all
        // faults of the batch.
        await page
          .waitForFunction(isShown, name, { timeout: 10_000 })
          .catch(() => faults.push(`${path}: shows nothing of its own`))
        await phone.arrived()
      }
      expect(faults).toEqual([])
    })
  }
}
