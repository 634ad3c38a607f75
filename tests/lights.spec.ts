/*
 * These tests drive the light, curtain, dimmer and sensor screens through a simulated device. A
 * test sets what the device will report, opens a screen, then taps or drags and lets time go by
 * with `pass`. What the screen shows is compared with the commands it sent and the polls it made.
 * A new value in `device.values` reaches the screen through a later poll, so the order of setting,
 * passing and expecting matters. The recurring question is how long the screen trusts its own last
 * command over what a poll says.
 */
import type { Page } from '@playwright/test'
import { controlPath, Device, propertiesPath } from './device'
import { putFinger } from './finger'
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const power = (page: Page) => page.getByRole('switch')
const knob = (page: Page) => page.getByRole('slider')

/** Where on the screen a share of the slider's line lies. */
async function line(page: Page) {
  // The box is measured once, so take it after the screen is laid out; a hidden bar has no box and
  // the destructuring throws.
  const { x, y, width, height } = (await page.locator('.percent-slider-bar').boundingBox())!
  // With x = 20 and width = 200, `at(0.5)` gives 120. Shares are not clamped: `at(1.2)` gives 260,
  // beyond the end of the line, which the dimmer test relies on.
  return { y: y + height / 2, at: (share: number) => x + share * width }
}

for (const gateway of ['', 'gateway']) {
  test(`a light obeys at once and shows what it really does with a later poll, ${gateway || 'without gateway'}`, async ({
    phone, page, baseURL,
  }) => {
    const device = new Device(phone)
    const hosts = new Set<string>()
    // Listening starts before the screen is opened, so its first requests count too.
    page.on('request', (request) => {
      // Requests to other addresses do not match, and the empty array then leaves `host`
      // undefined.
      const [, host] = /\/(api|gateway)\/smarthome/.exec(request.url()) ?? []
      if (host) hosts.add(host)
    })
    // This stays '0' throughout the test although the last command says '1'. The gap between the
    // two shows whether the screen is displaying its own command or the polled truth.
    device.values = { PowerSwitch: '0' }
    await device.open('/simpleLights', {}, { appInfo: { gateway: gateway && `${baseURL}/${gateway}`, sn: 'G1' } })
    await expect(power(page)).not.toBeChecked()

    await power(page).tap()
    await expect(power(page)).toBeChecked()
    // The lamp button toggles just as the switch does: after the first '1' these taps send '0' and
    // '1', so the screen ends switched on.
    await page.getByRole('button', { name: 'lamp' }).tap()
    await page.getByRole('button', { name: 'lamp' }).tap()
    await expect.poll(() => device.commands()).toEqual([['PowerSwitch', '1'], ['PowerSwitch', '0'], ['PowerSwitch', '1']])

    // One poll is left out, whatever the number of commands; the next is believed.
    await device.pass(10)
    expect(device.polls()).toEqual([1, 1])
    await expect(power(page)).toBeChecked()
    await device.pass(6)
    await expect(power(page)).not.toBeChecked()
    expect(device.polls()).toEqual([1, 2])
    // A single entry means that no matching request took the other route, neither polls nor
    // commands.
    expect([...hosts]).toEqual([gateway || 'api'])
  })
}

test('on a slow network a switched light keeps its new state until it has been asked anew', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '0' }
  await device.open('/simpleLights')
  const late: (() => void)[] = []
  // Each request gets a promise that stays open until its entry in `late` is called, so the test
  // decides when an answer arrives.
  const slowly = (result: object) => () => new Promise<object>((resolve) => late.push(() => resolve(ok(result))))
  // The slow answers are installed after opening, so that the first reading is not held up by
  // them.
  phone.backend(propertiesPath, slowly({ deviceProperty: [{ identifier: 'PowerSwitch', value: '0' }] }))
  phone.backend(controlPath, slowly({}))

  // Time passes before the tap as well, to have a reading under way that knows nothing of the
  // command.
  await device.pass(16)
  await power(page).tap()
  await expect.poll(() => device.commands()).toHaveLength(1)
  await device.pass(16)
  // The answers are released in the order they were asked for. Iterating an array also visits
  // entries pushed during the loop, so a request that starts meanwhile is answered too.
  for (const answer of late) {
    answer()
    await phone.arrived()
    await expect(power(page)).toBeChecked()
  }
  // From here on answers come at once, and the '0' they carry is from a reading newer than the
  // command, so it counts.
  phone.backend(propertiesPath, ok({ deviceProperty: [{ identifier: 'PowerSwitch', value: '0' }] }))
  await device.pass(16)
  await expect(power(page)).not.toBeChecked()
})

test('an unreachable light takes no taps until a poll finds it again', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '1' }
  await device.open('/simpleLights')
  await expect(page.getByText('在线')).toBeVisible()
  // The place is noted for raw taps later. `locator.tap()` would wait for the switch to become
  // enabled, whereas a touch at a point goes through whatever the state.
  const { x, y } = (await power(page).boundingBox())!

  device.isReachable = false
  await device.pass(10)
  await expect(page.getByText('离线')).toBeVisible()
  await page.touchscreen.tap(x + 20, y + 20)
  await device.pass(10)
  // The first count went on from 1 to 3 over the two waits, while the second stood still: offline,
  // one kind of poll continues and the other rests.
  expect(device.polls()).toEqual([3, 1])
  expect(device.commands()).toEqual([])

  device.isReachable = true
  await device.pass(10)
  await expect(page.getByText('在线')).toBeVisible()
  await page.touchscreen.tap(x + 20, y + 20)
  // The value read was '1', so a tap that works asks for '0'. It is also the sole command, which
  // shows that the tap made while offline was not kept for later.
  await expect.poll(() => device.commands()).toEqual([['PowerSwitch', '0']])
})

test('a light that was opened offline is read as soon as it answers; its pen leads to the editor', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '1' }
  // The address parameters are strings and partly contradict the device: `isOpen` says 'false'
  // while the value is '1', and the reading wins. The name 'null' must not turn up as a title.
  await device.open('/simpleLights', { isOnline: '1', isOpen: 'false', name: 'null' })
  await expect(power(page)).toBeChecked()
  await expect(page.locator('.title-bar-title')).toHaveText('')
  await page.locator('.title-bar-right').tap()
  await expect
    .poll(async () => (await phone.called('isRootView')).at(-1))
    .toEqual([{ isRoot: 0, pageName: 'DeviceEditor' }])
})

test('a curtain follows the finger, goes when it lifts, and is left alone for two polls', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { Location: '37.6' }
  await device.open('/curtain', { type: '3' })
  // 37.6 is rounded for display, but the finger below is put at the unrounded 0.376, where the
  // knob should be.
  await expect(page.getByText('38%')).toBeVisible()

  const { y, at } = await line(page)
  const finger = await putFinger(page, at(0.376), y)
  await finger.slideTo(at(0.6))
  await finger.slideTo(at(0.8))
  await expect(page.getByText('80%')).toBeVisible()
  // The display has followed to 80% by now, so an empty list shows that moving alone sends
  // nothing.
  expect(device.commands()).toEqual([])
  await finger.lift()
  // The position goes out as the number 80, though the device reports positions as strings;
  // `toEqual` would reject '80'.
  await expect.poll(() => device.commands()).toEqual([['Location', 80]])

  // 55 differs from the commanded 80, so the text tells which of the two the screen believes.
  device.values = { Location: '55' }
  await device.pass(16)
  expect(device.polls()).toEqual([1, 1])
  await expect(page.getByText('80%')).toBeVisible()
  await device.pass(16)
  await expect(page.getByText('55%')).toBeVisible()

  for (const name of ['close', 'stop', 'open']) await page.getByRole('button', { name, exact: true }).tap()
  // The first command is the 80 from the drag and is cut off here.
  await expect.poll(() => device.commands().slice(1)).toEqual([['Close', 1], ['Stop', 1], ['Open', 1]])
  device.status = 1
  await device.pass(20)
  await expect(knob(page)).toBeHidden()
  await expect(page.locator('.curtain-picture')).toBeVisible()
})

test('a curtain that only runs from end to end has no slider and no stop', async ({ phone, page }) => {
  await new Device(phone).open('/curtain', { type: '30' })
  await expect(page.getByRole('button', { name: 'open', exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: 'stop' })).toBeHidden()
  await expect(knob(page)).toBeHidden()
})

test('a dimmer sends where the finger or mouse lets go, and nothing for a touch that was taken away', async ({ phone, page }) => {
  const device = new Device(phone)
  // Brightness runs to 255: 74 / 255 is about 0.29, hence 29%, and the full 100% is sent as 255
  // below.
  device.values = { PowerSwitch: '1', Brightness: '74' }
  await device.open('/dimmingLights')
  await expect(page.getByText('29%')).toBeVisible()

  const { y, at } = await line(page)
  const lost = await putFinger(page, at(0.29), y)
  await lost.slideTo(at(0.5))
  // A cancelled touch leaves the display at 50% but sends no command; the command list after the
  // mouse drag would reveal one.
  await lost.lose()
  await expect(page.getByText('50%')).toBeVisible()
  await page.mouse.move(at(0.5), y)
  await page.mouse.down()
  await page.mouse.move(at(0.7), y)
  // This lies beyond the end of the line, and the value stops at 100%.
  await page.mouse.move(at(1.2), y)
  await page.mouse.up()
  await expect(page.getByText('100%')).toBeVisible()
  await expect.poll(() => device.commands()).toEqual([['Brightness', 255]])

  await power(page).tap()
  // With the power off the slider must ignore the finger: the text stays at 100%, and the power
  // command remains the last in the list.
  const idle = await putFinger(page, at(1), y)
  await idle.slideTo(at(0.2))
  await idle.lift()
  await expect(page.getByText('100%')).toBeVisible()
  await expect.poll(() => device.commands()).toEqual([['Brightness', 255], ['PowerSwitch', '0']])
})

test('a sensor hides its battery level while it is offline', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { BatteryLevel: '0' }
  await device.open('/generalSensor')
  // The match is exact because '0%' is also part of '100%'. A level of zero is a real reading and
  // must not be taken for a missing one.
  await expect(page.getByText('0%', { exact: true })).toBeVisible()
  device.status = 0
  await device.pass(10)
  await expect(page.getByText('--%')).toBeVisible()
  device.status = 2
  await device.pass(10)
  await expect(page.getByText('0%', { exact: true })).toBeVisible()
})
