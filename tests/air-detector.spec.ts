/*
 * Plays an air detector's backend and checks what two detector screens make of its readings and
 * its history. A test sets values or handlers before it opens the screen, then moves time or taps,
 * and finally counts the requests. Several handlers hold their answer back until the test releases
 * it, which fixes the order in which answers arrive.
 */
import { Device, propertiesPath } from './device'
import { expect, test } from './phone'

const dayPath = 'GET /smarthome/data/sensor/statistic/day/property'
const yearPath = 'GET /smarthome/data/sensor/statistic/property'
const nothing = '没有找到数据'

test('a detector shows what its type measures, keeps it while offline and can be made the default', async ({ phone, page }) => {
  const device = new Device(phone)
  // The screen rounds: 23.5 becomes 24, 45.4 becomes 45, 612.25 becomes 612.3 and 0.125 becomes
  // 0.13. PM10 is delivered too, but this type has no card for it.
  device.values = { Temperature: '23.5', Humidity: '45.4', CO2: '612.25', HCHO: '0.125', PM10: '9' }
  await device.open('/airDetector', { type: '16' })
  await expect(page.locator('.room-climate')).toHaveText('24°C室内温度45%室内湿度')
  await expect(page.locator('.air-card')).toHaveText(['甲醛浓度0.13ppm', '二氧化碳浓度612.3ppm'])

  device.isReachable = false
  await device.pass(10)
  await expect(page.getByText('离线')).toBeVisible()
  await expect(page.locator('.air-card').first()).toHaveText('甲醛浓度0.13ppm')
  await page.getByText('设为默认').tap()
  await expect(page.getByText('默认设备')).toBeVisible()
  expect(await phone.called('chooseAirDetector')).toEqual([[{ defaultAirDetectorId: '7' }]])
})

test('a detector with history tells how good the air is and has been', async ({ phone, page }) => {
  const device = new Device(phone)
  // Readings one hour apart, newest first: history(700, 900) puts 700 one hour ago and 900 two
  // hours ago.
  const history = (...values: number[]) =>
    values.map((value, index) => ({ startTime: Date.now() - 3_600_000 * (index + 1), value }))
  const empty = { code: '0', result: { dataList: [] } }
  phone.backend(yearPath, 500)
  // CO2 alone has a history. The tab that is open at first asks for Temperature and so shows the
  // text for no data.
  phone.backend(dayPath, ({ query }) =>
    query.get('identifier') === 'CO2' ? { code: '0', result: { dataList: history(700, 900) } } : empty,
  )
  // A half is rounded upwards, so -2.5 becomes -2 and not -3. The empty PM25 must read as unknown,
  // not as 0 with a good level.
  device.values = { Temperature: '-2.5', Humidity: '45.4', CO2: '1000', PM25: '', PM10: '1' }
  await device.open('/airDetectorTarn', { type: '14' })
  await expect(page.locator('.room-climate')).toHaveText('-2°C室内温度45%室内湿度')
  await expect(page.locator('.level-item')).toHaveText(['PM2.5--ug/m³ --', 'CO₂1000ppm 差'])
  await expect(page.getByText(nothing)).toBeVisible()

  const tab = (name: string) => page.locator('.history-tab', { hasText: name })
  await tab('CO₂').tap()
  // The axis labels run together in the text: 600, 800, 1000 and 1200, which enclose the readings
  // 700 and 900.
  await expect(page.locator('.chart-values.is-right')).toHaveText('60080010001200')
  await page.locator('.chart-plot').tap()
  await expect(page.locator('.chart-tooltip')).toHaveText('900ppm')

  // A failed year leaves the chart empty, and the day is drawn from memory also while the device is offline.
  device.status = 1
  await device.pass(10)
  await expect(page.getByText('离线')).toBeVisible()
  await page.getByText('近一年').tap()
  await expect(page.getByText(nothing)).toBeVisible()
  await page.getByText('近24小时').tap()
  await expect(page.locator('.chart-line')).toBeVisible()
  await tab('温度').tap()
  // Going back to the 24 hours asks nothing, as the CO2 history is kept. Temperature is asked for
  // twice because its first answer was empty.
  await expect.poll(() => phone.sent(dayPath).map(({ query }) => query.get('identifier'))).toEqual(['Temperature', 'CO2', 'Temperature'])
  expect(phone.sent(yearPath)).toHaveLength(1)
  expect(phone.sent(propertiesPath)).toHaveLength(1)
})

test('a history that comes late is kept for the reading it was asked for', async ({ phone, page }) => {
  const device = new Device(phone)
  let answerTemperature = () => {}
  // The promise runs its callback at once, so answerTemperature is the real resolver before the
  // screen opens.
  const asked = new Promise<void>((resolve) => (answerTemperature = resolve))
  phone.backend(dayPath, async ({ query }) => {
    const isTemperature = query.get('identifier') === 'Temperature'
    // Holds back the temperature alone, so the humidity that is asked for later is answered first.
    if (isTemperature) await asked
    return { code: '0', result: { dataList: [{ startTime: Date.now() - 3_600_000, value: isTemperature ? 21 : 55 }] } }
  })
  await device.open('/airDetectorTarn', { type: '13' })
  await page.locator('.history-tab', { hasText: '湿度' }).tap()
  await expect(page.locator('.chart-values').first()).toContainText('100%')
  // The temperature arrives while the humidity tab is open. It must be filed under its own
  // reading, where the next tap finds it without a third request.
  answerTemperature()
  await page.locator('.history-tab', { hasText: '温度' }).tap()
  await expect(page.locator('.chart-values').first()).toContainText('30')
  expect(phone.sent(dayPath)).toHaveLength(2)
})

test('a lost history hides no reading', async ({ phone, page }) => {
  const device = new Device(phone)
  device.values = { Temperature: '21' }
  // Does nothing until the history request has come in and the handler has put the resolver here.
  let lose = () => {}
  phone.backend(dayPath, () => new Promise((resolve) => (lose = () => resolve('lost'))))
  await device.open('/airDetectorTarn', { type: '13' })
  await expect(page.getByText('21').first()).toBeVisible()
  // While the answer is pending the chart must not yet claim that there is no data.
  await expect(page.getByText(nothing)).toHaveCount(0)
  lose()
  await phone.toast('404, 请求超时')
  await expect(page.getByText(nothing)).toBeVisible()
  await device.pass(1)
  await expect(page.locator('.load-failed')).toHaveCount(0)
})
