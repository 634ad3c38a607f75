/*
 * Walks through the demo home, whose devices and settings live without a backend, from the room
 * tabs to the device screens and back. The `phone` fixture opens a screen, plays the native side
 * and keeps what the app called and requested. The tests compare what different screens show of
 * the same device, so they change it in one place and look in another. The tabs are found by
 * position or name, and the first panel holds the devices of the whole home.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './phone'

const allRooms = (page: Page) => page.getByRole('tabpanel').first()
const tile = (page: Page, name: string) => allRooms(page).getByRole('button').filter({ hasText: name })
/**
 * The same lamp has a switch in more than one panel; `room` picks the panel by its position, with
 * 0 for the whole home.
 */
const light = (page: Page, room: number) => page.getByRole('tabpanel').nth(room).getByRole('switch', { name: '客厅主灯' })

test('what is switched on a device screen shows in every room of the home', async ({ phone, page }) => {
  await phone.open('/experienceHome')
  await expect(allRooms(page).getByRole('switch')).toHaveCount(6)
  await tile(page, '客厅主灯').tap()

  const power = page.getByRole('switch', { name: 'power' })
  await expect(page.getByText('在线')).toBeVisible()
  await power.tap()
  await page.getByRole('button', { name: 'lamp' }).tap()
  await power.tap()
  // Waits for the last change before the calls are read, since `called` gives what has been
  // recorded up to then.
  await expect(power).not.toBeChecked()
  const reported = (await phone.called('onMultiPageRefresh')).map(([record]) => record)
  // Three taps, three reports: the power button turns the lamp off, the lamp itself turns it on,
  // and the power button turns it off again.
  expect(reported.map((record) => (record as { isOpen: boolean }).isOpen)).toEqual([false, true, false])
  expect(reported[0]).toEqual({
    id: 1,
    isOpen: false,
    pageName: 'ExperienceSimpleLights',
    pagePath: '/experienceHome/simpleLights',
  })

  await phone.native((shell) => shell.pressBack())
  await expect(light(page, 0)).not.toBeChecked()
  await expect(light(page, 1)).not.toBeChecked()
  // Nothing of the device may stay behind in the session's storage once its screen is left.
  expect(await page.evaluate(() => sessionStorage.getItem('deviceProperties'))).toBeNull()

  // The tile's own switch opens nothing.
  await light(page, 0).tap()
  await expect(light(page, 1)).toBeChecked()
  await expect(page).toHaveURL(/experienceHome$/)
  // The whole visit, with its switching, has to get by without a single request.
  expect(phone.requests).toEqual([])
})

test('an air conditioner keeps its settings between visits', async ({ phone, page }) => {
  await phone.open('/experienceHome')
  await tile(page, '客厅空调').tap()
  await page.getByRole('button', { name: 'plus' }).tap()
  await page.getByRole('button', { name: 'plus' }).tap()
  await page.getByRole('button', { name: '制热' }).tap()
  await page.getByRole('button', { name: '高' }).tap()
  // The handover comes between the settings and the way back, so they have to outlast both.
  await phone.native((shell) => shell.handOver())
  await phone.native((shell) => shell.pressBack())
  await expect(tile(page, '客厅空调')).toContainText('25°C')

  await tile(page, '客厅空调').tap()
  // This screen writes the degrees as one character, the tile above as two, so the two texts are
  // not interchangeable.
  await expect(page.getByText('25℃')).toBeVisible()
  await expect(page.getByRole('button', { name: '制热' })).toHaveAttribute('aria-pressed', 'true')
  await expect(page.getByRole('button', { name: '高' })).toHaveAttribute('aria-pressed', 'true')
})

test('a pull on any room ends by itself, with the same devices', async ({ phone, page }) => {
  // Installed before the screen opens, so that its timers run on the clock that the test controls.
  await page.clock.install()
  await phone.open('/experienceHome')
  await page.getByRole('tab', { name: '次卧' }).tap()
  const room = page.getByRole('tabpanel').last()
  await expect(room).toBeInViewport({ ratio: 0.9 })
  await room.getByText('次卧主灯').hover()
  // A clock can only be paused at a time still to come, hence the extra second on top of the
  // page's own time.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)
  await page.mouse.down()
  await page.mouse.move(180, 640, { steps: 10 })
  await page.mouse.up()
  // The clock stands still since the pause, so the refresh can only end because these two seconds
  // are run through.
  await page.clock.runFor(2000)
  await expect(room.getByText('更新成功')).toBeVisible()
  await expect(room.getByRole('switch')).toHaveCount(2)
})

test('rooms are chosen by tab and by swipe, in every language', async ({ phone, page }) => {
  await phone.open('/experienceHome', { appInfo: { language: 'en' } })
  // Taken by position, as the names of the tabs may change with the language.
  const tabs = page.getByRole('tab')
  const bedLamp = page.getByRole('tabpanel').nth(2).getByText('床头灯')
  await expect(bedLamp).not.toBeInViewport()
  await tabs.nth(2).tap()
  await expect(bedLamp).toBeInViewport()
  await expect(tabs.nth(2)).toHaveAttribute('aria-selected', 'true')

  // A swipe of 300 pixels to the right goes back one room, from the third tab to the second.
  await page.mouse.move(40, 500)
  await page.mouse.down()
  await page.mouse.move(340, 500, { steps: 5 })
  await page.mouse.up()
  await expect(tabs.nth(1)).toHaveAttribute('aria-selected', 'true')

  await tabs.first().tap()
  // A double tap opens one page of the native app's.
  await page.getByText('睡眠模式').tap()
  await page.getByText('睡眠模式').tap()
  expect(await phone.called('jumpPage')).toEqual([[{ view: 'experienceScene', data: { code: 'goSleep' } }]])
})
