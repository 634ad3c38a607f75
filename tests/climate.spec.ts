/*
 * Drives the screens for climate devices, dimming lights and curtains against a simulated device
 * and compares the commands it receives with what the screen shows. A tap shows at once, and a
 * later poll replaces it with what the device reports. Many tests hold back or lose an answer to
 * see which side wins in between. Changes to the device's values reach the screen only when time
 * is moved on far enough for a poll.
 */
import type { Page } from '@playwright/test'
import { controlPath, Device, propertiesPath, statusPath } from './device'
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/**
 * Returns the pending assertion, so a caller has to await it.
 */
const isChosen = (page: Page, name: string) => expect(button(page, name)).toHaveAttribute('aria-pressed', 'true')

/**
 * The native app's answer about a device, cut down to the bounds of its set point. The path of
 * nested keys is the one the screen reads.
 */
const model = (min: number, max: number) => ({
  getDeviceProperty: {
    success: { properties: [{ identifier: 'TemperatureSet', type: { range: { min, max } } }] },
  },
})

test('an air conditioner shows each tap at once and the device at the polls', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { TemperatureSet: '30', PowerSwitch: '1', WorkMode: '0', Windspeed: '2', WindDirection: '12' }
  await device.open('/airCondition', { type: '73' }, { answers: model(18, 31) })
  const setPoint = page.locator('.degrees')
  await expect(setPoint).toHaveText('30℃')
  await isChosen(page, '制冷')

  // The usual bounds hold until the device's own are known, and a refused tap doesn't ask for them.
  await button(page, 'plus').click()
  expect(await phone.called('getDeviceProperty')).toEqual([])
  // The step to 29 is accepted and makes the screen ask for the device's own bounds, 18 to 31. Of
  // the four taps that follow, two reach 30 and 31 and the other two are refused, which is why the
  // commands end at 31.
  await button(page, 'minus').click()
  await expect(setPoint).toHaveText('29℃')
  for (let tap = 0; tap < 4; tap++) await button(page, 'plus').click()
  await expect(setPoint).toHaveText('31℃')
  expect(await phone.called('getDeviceProperty')).toEqual([
    [{ address: 'a1', accessMode: 1, productId: '', deviceType: 73 }],
  ])

  await button(page, '制热').click()
  await button(page, '高').click()
  // Two buttons bear this name, one for the mode and one for the flap. The last one is the flap,
  // as the WindDirection command below confirms.
  await button(page, '自动').last().click()
  await isChosen(page, '高')
  // Set points are sent as numbers, modes and speeds as strings.
  const commands: [string, string | number][] = [
    ['TemperatureSet', 29],
    ['TemperatureSet', 30],
    ['TemperatureSet', 31],
    ['WorkMode', '1'],
    ['Windspeed', '3'],
    ['WindDirection', '10'],
  ]
  await expect.poll(() => device.commands()).toEqual(commands)

  // The tick at 10 s is skipped; at 16 s the screen learns what the device made of it.
  device.values.TemperatureSet = '27.8'
  await device.pass(10)
  await isChosen(page, '制热')
  await device.pass(6)
  await expect(setPoint).toHaveText('27℃')
  await isChosen(page, '制冷')

  await page.getByRole('switch').click()
  await expect(setPoint).toBeHidden()
  await expect(button(page, 'plus')).toBeHidden()
  await expect(button(page, '制热')).toBeDisabled()
  commands.push(['PowerSwitch', '0'])
  await expect.poll(() => device.commands()).toEqual(commands)

  device.values.PowerSwitch = '0'
  device.isReachable = false
  await device.pass(20)
  await expect(page.getByText('离线')).toBeVisible()
  // Forced, as Playwright would otherwise wait for a switch that takes no tap. The list of
  // commands must not grow while the device is offline.
  await page.getByRole('switch').click({ force: true })
  await expect(page.getByRole('switch')).toHaveAttribute('aria-checked', 'false')
  expect(device.commands()).toEqual(commands)
})

test('an air conditioner comes back from its editor and from a new context as it was left', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { TemperatureSet: '20', PowerSwitch: '1', Windspeed: '3' }
  await device.open('/airCondition', { type: '73' })
  const setPoint = page.locator('.degrees')
  await expect(setPoint).toHaveText('20℃')
  await button(page, 'minus').click()
  await expect(setPoint).toHaveText('19℃')

  // With both readings lost, whatever the screen shows after coming back can only be what it
  // remembered.
  for (const path of [statusPath, propertiesPath]) phone.backend(path, 'lost')
  await page.clock.resume()
  await page.locator('.title-bar-right').click()
  await page.locator('.device-editor').waitFor()
  await phone.native((shell) => shell.pressBack())
  await expect(setPoint).toHaveText('19℃')
  await isChosen(page, '高')
  await page.getByRole('switch').click()
  // A new language builds the screen anew. The switch must still be off afterwards, which the next
  // tap relies on.
  await phone.native((shell) => shell.handOver({ language: 'en' }))
  await expect(page.getByText('Online')).toBeVisible()
  await phone.lookAgain()
  await page.getByRole('switch', { checked: false }).click()
  // Skips the first command, the set point of 19 from the beginning.
  await expect.poll(() => device.commands().slice(1)).toEqual([['PowerSwitch', '0'], ['PowerSwitch', '1']])
  await button(page, 'plus').click()
  await expect.poll(() => device.commands().pop()).toEqual(['TemperatureSet', 20])
})

/** By path: what is tapped before the device has been read, what it then tells, and what shows it. */
const earlyTaps: [string, string[], Record<string, string>, string][] = [
  ['/airCondition', ['高'], { TemperatureSet: '20', Windspeed: '1' }, '20℃'],
  ['/airConditionSpeed5', ['关闭', '开启'], { TemperatureSet: '20', PowerSwitch: '0' }, '20°C'],
  ['/thermostat', ['plus'], { TemperatureSet: '20', Humidity: '48' }, '48'],
  ['/floorHeat', ['手动'], { TemperatureSet: '20', WorkMode: '2' }, '20℃'],
  ['/dimmingLights', ['lamp', 'lamp'], { Brightness: '74', PowerSwitch: '0' }, '29%'],
  ['/curtain', ['close'], { Location: '40' }, '40%'],
]
// The reading waits until the taps are done, and the commands are never answered. What was tapped
// must then win over the reading, while the values that were not tapped come from it.
for (const [path, taps, values, shown] of earlyTaps) {
  test(`${path}: an early tap takes nothing from the first reading, and the reading nothing from the tap`, async ({
    phone,
    page,
  }) => {
    const device = new Device(phone)
    device.values = values
    let answer = () => {}
    const isTapped = new Promise<void>((resolve) => (answer = resolve))
    phone.backend(statusPath, () => isTapped.then(() => ok({ deviceStatus: [{ status: 2 }] })))
    phone.backend(controlPath, () => new Promise<undefined>(() => {}))
    await device.open(path, { type: '3' })
    // A name may be plain text or the label of a button, so both are tried and the first match is
    // taken.
    for (const name of taps) await page.getByText(name, { exact: true }).or(button(page, name)).first().click()
    answer()
    await expect(page.getByText(shown, { exact: true }).first()).toBeVisible()
    // The device reported speed 1, yet the tapped one stays.
    if (path === '/airCondition') await isChosen(page, '高')
    // The tap came before the reading of 20, so it counted from the screen's own starting value:
    // 26 and one step make 27.
    if (path === '/thermostat') await expect(page.locator('.degrees')).toHaveText('27℃')
    if (path === '/floorHeat') await isChosen(page, '手动')
    // Two taps end at switched on, against the 0 in the reading.
    if (path === '/dimmingLights') await expect(page.getByRole('switch')).toBeChecked()
  })
}

test('fresh air keeps the mode that was tapped early, and takes its speed from the first reading', async ({
  phone,
  page,
}) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '1', WorkMode: '2', Windspeed: '3' }
  // Lost with the connection, it is asked for again once the tap has got through.
  phone.backend(statusPath, 'lost')
  await device.open('/freshAir')
  // From now on the status can be read. The device reports mode 2 and speed 3: the speed is taken
  // over as 高, while the tapped mode stays.
  phone.backend(statusPath, ok({ deviceStatus: [{ status: 2 }] }))
  await button(page, '手动').click()
  await isChosen(page, '高')
  await isChosen(page, '手动')
})

test('a screen that is built anew keeps what the device has not yet answered', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { TemperatureSet: '20', PowerSwitch: '1' }
  await device.open('/airCondition')
  await expect(page.locator('.degrees')).toHaveText('20℃')
  let answer = () => {}
  // Keeps the command for 19 unanswered while the screen is rebuilt.
  phone.backend(controlPath, () => new Promise<object>((resolve) => (answer = () => resolve(ok()))))
  await button(page, 'minus').click()
  await phone.native((shell) => shell.handOver({ language: 'en' }))
  await page.clock.runFor(1000)
  await expect(page.getByText('Online')).toBeVisible()
  // Waits until the rebuilt screen has polled again, or the check for 19 would pass before the old
  // 20 could overwrite it.
  await expect.poll(() => device.polls()).toEqual([2, 2])
  await phone.arrived()
  await expect(page.locator('.degrees')).toHaveText('19℃')
  answer()
  // Once the command is answered nothing protects the 19 any longer, and the next poll shows the
  // 20 the device still reports.
  await device.pass(16)
  await expect(page.locator('.degrees')).toHaveText('20℃')
})

test('an air conditioner without a swinging flap offers none', async ({ phone, page }) => {
  await new Device(phone).open('/airCondition', { type: '1' })
  await expect(page.getByText('风速')).toBeVisible()
  await expect(page.getByText('扫风')).toHaveCount(0)
})

test('the screen with cards waits for readings, and switches an unreachable device too', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '1', Windspeed: '5' }
  await device.open('/airConditionSpeed5')
  await expect(page.getByText('风速：超强')).toBeVisible()
  await expect(page.getByText('模式：--')).toBeVisible()
  // Without a known set point there is nothing to count from, so the tap neither shows a number
  // nor sends a command.
  await button(page, 'plus').click()
  await expect(page.getByText('--°C').first()).toBeVisible()

  device.values = { PowerSwitch: '1', Windspeed: '2', WorkMode: '2', TemperatureSet: '22' }
  await device.pass(16)
  await expect(page.getByText('风速：中速')).toBeVisible()
  await button(page, 'plus').click()
  await button(page, '超静').click()
  await expect(page.getByText('23°C').first()).toBeVisible()
  await expect(page.getByText('风速：超静')).toBeVisible()

  // Offline, the readings turn to dashes and a step is ignored, but the power button still sends.
  // Its label 开启 names the present state, so the tap sends 0.
  device.isReachable = false
  await device.pass(20)
  await expect(page.getByText('风速：--')).toBeVisible()
  await button(page, 'plus').click()
  await page.getByText('开启').click()
  await expect.poll(() => device.commands()).toEqual([
    ['TemperatureSet', 23],
    ['Windspeed', '4'],
    ['PowerSwitch', '0'],
  ])
})

test('the screen with two speeds names neither a third one nor a set point of 0', async ({ phone, page }) => {
  const device = new Device(phone)
  // Speed 2 has a name on the screen with cards, but none here, and a set point of 0 counts as not
  // known.
  device.values = { PowerSwitch: '1', Windspeed: '2', WorkMode: '4', TemperatureSet: '0' }
  await device.open('/airConditionSpeed2')
  await expect(page.getByText('模式：自动')).toBeVisible()
  await expect(page.locator('.headline')).toHaveText('--°C')
  await expect(page.getByText('风速：--')).toBeVisible()
})

for (const path of ['/thermostat', '/windTurbine']) {
  test(`${path} goes up to 42 degrees when nothing is known of the device`, async ({ phone, page }) => {
    const device = new Device(phone)
    device.values = { TemperatureSet: '41', PowerSwitch: '1', Humidity: '0', Windspeed: '4' }
    // The question about the bounds fails, so the screen has to rely on its own. The first tap
    // goes from 41 to 42 and the second is refused, which leaves a single command.
    await device.open(path, {}, { answers: { getDeviceProperty: { fail: '' } } })
    await expect(page.locator('.degrees')).toHaveText('41℃')
    await button(page, 'plus').click()
    await button(page, 'plus').click()
    await expect(page.locator('.degrees')).toHaveText('42℃')

    const commands: [string, string | number][] = [['TemperatureSet', 42]]
    if (path === '/thermostat') {
      // A humidity of 0 is shown as unknown, like the set point of 0 above.
      await expect(page.locator('.humidity')).toHaveText('--%')
    } else {
      await button(page, '中').click()
      await isChosen(page, '中')
      commands.push(['Windspeed', '2'])
    }
    await expect.poll(() => device.commands()).toEqual(commands)
  })
}

test('floor heating takes mode and set point while it is switched off', async ({ phone, page }) => {
  const device = new Device(phone)
  // Mode 2 is the automatic one, which hides the steps, and 32 is the upper bound here.
  device.values = { PowerSwitch: '0', WorkMode: '2', TemperatureSet: '32' }
  await device.open('/floorHeat')
  await isChosen(page, '自动')
  await expect(button(page, 'minus')).toBeHidden()

  await button(page, '手动').click()
  // Refused at 32 and so not sent; the minus after it gives the 31 in the commands.
  await button(page, 'plus').click()
  await button(page, 'minus').click()
  await expect.poll(() => device.commands()).toEqual([
    ['WorkMode', '1'],
    ['TemperatureSet', 31],
  ])
})

test('floor heating without modes takes no step before its set point is known', async ({ phone, page }) => {
  const device = new Device(phone)
  await device.open('/floorHeat', { type: '35' })
  const setPoint = page.locator('.degrees')
  await expect(button(page, '手动')).toBeHidden()
  await button(page, 'plus').click()
  await expect(setPoint).toHaveText('--℃')

  // This type has no modes, so the reported mode 2 must not hide the steps as it does in the test
  // above.
  device.values = { TemperatureSet: '20', WorkMode: '2' }
  await device.pass(16)
  await expect(setPoint).toHaveText('20℃')
  await button(page, 'plus').click()
  await expect.poll(() => device.commands()).toEqual([['TemperatureSet', 21]])
  // This screen passes the type on as the string '35', while the air conditioner sends the number
  // 73.
  expect(await phone.called('getDeviceProperty')).toMatchObject([[{ deviceType: '35' }]])
})

test('fresh air takes a speed in manual mode alone', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { PowerSwitch: '1', WorkMode: '1', Windspeed: '1' }
  await device.open('/freshAir')
  await isChosen(page, '低')
  // Remembers where the speed button is while it can be seen, since the mode chosen next hides it.
  const speed = (await button(page, '高').boundingBox())!

  await button(page, '时段').click()
  // Clicks the bare spot, as a locator would wait for a visible button. No speed command may come
  // between the two modes.
  await page.mouse.click(speed.x + speed.width / 2, speed.y + speed.height / 2)
  await expect(button(page, '高')).toBeHidden()
  await button(page, '手动').click()
  await button(page, '高').click()
  await expect.poll(() => device.commands()).toEqual([
    ['WorkMode', '3'],
    ['WorkMode', '1'],
    ['Windspeed', '3'],
  ])
})

test('fresh air without modes always takes a speed', async ({ phone, page }) => {
  const device = new Device(phone)
  // On a device with modes, 3 is the timed one and hides the speeds. This type has no modes, so
  // the value must have no effect.
  device.values = { PowerSwitch: '1', WorkMode: '3' }
  await device.open('/freshAir', { type: '29' })
  await expect(button(page, '高')).toBeVisible()
  await expect(page.getByText('模式')).toHaveCount(0)
})
