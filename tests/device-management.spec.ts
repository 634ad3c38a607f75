/*
 * Tests how a resident renames a device, moves it to another zone and upgrades its firmware, with
 * `phone` standing in for both the native shell and the backend. A test sets the backend's answer
 * for a path, acts on the screen, and then checks the text shown and the requests sent. Setting an
 * answer again replaces the earlier one, which is how an upgrade moves on from one stage to the
 * next. Answers can also be held back by a promise, to let the resident go back or press again
 * while a request is under way. The upgrade tests run on an installed clock, so that repeated
 * questions and daily limits need no real waiting.
 */
import type { Page } from '@playwright/test'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

/**
 * The device as the screens receive it in their address. Edits and upgrades go to `deviceId` 7,
 * switching goes to `address` a1, and `isOpen` means that the first press turns it off.
 */
const query = new URLSearchParams({
  deviceId: '7',
  address: 'a1',
  isOnline: 'true',
  isOpen: 'true',
  name: '客厅主灯',
  zoneName: '客厅',
  zoneId: '1',
})

/**
 * The last one, because the title bars of the device screen and of the editor on top of it can be
 * in the document together.
 */
const title = (page: Page) => page.locator('.title-bar-title').last()
const edit = (page: Page) => page.locator('.device-frame .title-bar-right').click()
const save = (page: Page) => page.getByRole('button', { name: '保存' }).click()

test.describe('a device', () => {
  test.beforeEach(({ phone }) => phone.open(`/simpleLights?${query}`))

  test('bears its new name once it is renamed, and is otherwise the same', async ({ phone, page }) => {
    // The second round gives the old name back, so a rename is also tried on a device that was
    // renamed just before.
    for (const name of ['走廊灯', '客厅主灯']) {
      await edit(page)
      await page.getByRole('button', { name: '设备名称' }).click()
      await page.getByRole('textbox').fill('')
      await phone.write(page.getByRole('textbox'), name)
      await save(page)
      await phone.toast('修改成功')
      await expect(page.locator('.device-frame .title-bar-title')).toHaveText(name)
      await expect(page.locator('.device-editor')).toHaveCount(0)
      // Only the name goes along with the id; a zone in the body would change more than was asked.
      // `at(-1)` takes the newest of the requests gathered over both rounds.
      expect(phone.sent('PUT /smarthome/devices/7').at(-1)!.body).toEqual({ deviceId: '7', name })
    }
    expect(await phone.called('refreshDevices')).toHaveLength(2)
    // The text joins the state and the zone without a space: `在线` and `客厅`.
    await expect(page.locator('.device-zone-name')).toHaveText('在线客厅')

    await page.getByRole('switch').click()
    // The `?.` lets the poll go on while no request has arrived yet. The lamp was on, so `0` is
    // sent.
    await expect.poll(() => phone.sent('POST /smarthome/devices/a1/control')[0]?.body.value).toBe('0')
    await phone.native((shell) => shell.pressBack())
    // A single press has to leave the device screen. Steps left over in the history from the two
    // edits would swallow it.
    expect(await phone.called('finishView')).toHaveLength(1)
  })

  test('moves to another zone', async ({ phone, page }) => {
    await edit(page)
    await page.getByRole('button', { name: '区域' }).click()
    // The zone from the address has to be marked before another one is chosen.
    await expect(page.getByRole('button', { name: '客厅', pressed: true })).toBeVisible()
    await page.getByRole('button', { name: '主卧' }).click()
    await save(page)
    await expect(page.locator('.device-zone-name')).toHaveText('在线主卧')
    expect(phone.sent('PUT /smarthome/devices/7')[0].body).toEqual({ deviceId: '7', zoneId: '2' })
  })

  test('keeps its zone when none is marked', async ({ phone, page }) => {
    // The list lacks the device's own zone, so nothing can be marked in it.
    phone.backend('GET /smarthome/zones', { code: '0', result: { elements: [{ id: '9', name: '车库' }] } })
    await edit(page)
    await page.getByRole('button', { name: '区域' }).click()
    await expect(page.getByRole('button', { name: '车库' })).toBeVisible()
    await save(page)
    await expect(page.locator('.device-zone-name')).toHaveText('在线客厅')
    // Without a mark no `zoneId` is sent at all, rather than an empty one that could take the
    // device out of its zone.
    expect(phone.sent('PUT /smarthome/devices/7')[0].body).toEqual({ deviceId: '7' })
    await edit(page)
    await page.getByRole('button', { name: '区域' }).click()
    await phone.native((shell) => shell.pressBack())
    // Back from the choice of a zone leads to the editor, not past it to the device.
    await expect(title(page)).toHaveText('设备编辑')
  })

  test('stays in the editor after a refused name, and after one saved while going back', async ({ phone, page }) => {
    // The editor also asks for this on opening. Losing the answer brings up a message, but the
    // editor has to stay usable.
    phone.backend('POST /smarthome/physicalDevices', 'lost')
    await edit(page)
    await phone.toast(/请求超时/)
    await page.getByRole('button', { name: '设备名称' }).click()
    const name = page.getByRole('textbox')
    // Eleven characters, one more than fits: the last is cut off and the first ten stay.
    await name.fill('一二三四五六七八九十一')
    await phone.toast('已超过最大限制')
    await expect(name).toHaveValue('一二三四五六七八九十')

    phone.backend('PUT /smarthome/devices/7', { code: 'X', desc: '名称重复' })
    await phone.native((shell) => shell.handOver())
    await save(page)
    await phone.toast('名称重复')
    // A refusal leaves the page open with what was typed, so that it can be corrected.
    await expect(name).toHaveValue('一二三四五六七八九十')

    let arrive = () => {}
    // The function given to a promise runs at once, so `arrive` is already set when the request
    // comes in. Until it is called, the saving stays unanswered.
    const underWay = new Promise<void>((resolve) => (arrive = resolve))
    phone.backend('PUT /smarthome/devices/7', async () => {
      await underWay
      return { code: '0' }
    })
    // Taps that follow at once are taken for slips.
    await expect(async () => {
      await save(page)
      // The refused request counts as the first, so a second one shows that the tap got through.
      expect(phone.sent('PUT /smarthome/devices/7')).toHaveLength(2)
    }).toPass()
    await phone.native((shell) => shell.pressBack())
    await expect(page.locator('.edit-device-name')).toHaveCount(0)
    // The answer comes when the page for the name is already gone. It still has to update the
    // editor, but must not take another step back, which would leave the editor too.
    arrive()
    await phone.toast('修改成功')
    await expect(page.getByRole('button', { name: '设备名称' })).toContainText('一二三四五六七八九十')
    await expect(title(page)).toHaveText('设备编辑')
  })
})

/** With an empty record in the phone's cache no waiting upgrade is offered. */
const unprompted = { caches: { 7: '' } }

test.describe('a firmware upgrade', () => {
  // A waiting upgrade. `channel` has to come back in the order, and the size of 1034 is shown as
  // 1.01MB, since 1034 / 1024 = 1.0098.
  const firmware = {
    upgradeStatus: 'UPGRADE_PENDING',
    version: '2.6.0',
    currentVersion: '2.1.0',
    fileSize: 1034,
    channel: 188,
    upgradeDesc: '更稳定',
  }
  const progressPath = 'GET /smarthome/devices/7/upgrade/progress'
  const startPath = 'POST /smarthome/devices/7/upgrade'

  // Sets what the next questions about the progress are answered; it holds until it is set again.
  const report = (phone: Phone, upgradeStatus: string, progress: number) =>
    phone.backend(progressPath, { code: '0', result: { upgradeStatus, progress } })

  test.beforeEach(async ({ phone, page }) => {
    // The fixed morning gives the daily limit a known today, and the clock has to be in place
    // before a test opens a screen.
    await page.clock.install({ time: new Date('2024-05-10T09:00:00') })
    phone.backend('GET /smarthome/devices/7/versions', { code: '0', result: firmware })
  })

  /** Lets the phone's time pass until the screen has caught up with the backend. */
  const passUntil = (page: Page, text: string) =>
    expect(async () => {
      // One try moves the page's time on by a second and then looks only briefly, so that several
      // rounds of questions pass quickly.
      await page.clock.runFor(1000)
      await expect(page.getByText(text)).toBeVisible({ timeout: 100 })
    }).toPass()

  test('runs from the editor to its success, ordered once', async ({ phone, page }) => {
    // Without the cached record the offer would come up and lie in the way of the edit button.
    await phone.open(`/waterValve?${query}`, unprompted)
    await edit(page)
    await page.clock.runFor(1000)
    // The backend still calls the upgrade waiting when it is ordered, and the screen has to show
    // it as running nevertheless.
    report(phone, 'UPGRADE_PENDING', 0)
    await page.getByRole('button', { name: 'upgrade' }).click()
    await expect(page.getByText('正在升级…')).toBeVisible()

    report(phone, 'UPGRADE_ING', 40)
    await passUntil(page, '40')
    // Compares the whole list, so a second order sent along with the repeated questions would show
    // here.
    expect(phone.sent(startPath).map(({ body }) => body)).toEqual([{ id: '7', channel: 188 }])

    report(phone, 'UPGRADE_SUCCESS', 100)
    await passUntil(page, '升级成功')
    const asked = phone.sent(progressPath).length
    await page.clock.runFor(5000)
    // After the success the questions have to stop: five more seconds may not add one.
    expect(phone.sent(progressPath)).toHaveLength(asked)

    // Changed before going back, so the editor has to ask again to show the new version instead of
    // the one it had.
    phone.backend('GET /smarthome/devices/7/versions', {
      code: '0',
      result: { ...firmware, upgradeStatus: 'UPGRADE_NONE', currentVersion: '2.6.0' },
    })
    await page.getByRole('button', { name: '返回' }).click()
    await expect(page.getByText('固件版本')).toBeVisible()
    await expect(page.locator('.device-editor')).toContainText('2.6.0')
  })

  test('is ordered once, also when the resident comes back before the answer', async ({ phone, page }) => {
    let answer = () => {}
    // `answer` does nothing until the request arrives and puts its own function there. That is why
    // the test waits for the order before calling it.
    phone.backend(startPath, () => new Promise((resolve) => (answer = () => resolve({ code: '0' }))))
    await phone.open(`/controlledLamp?${query}`)
    await page.getByRole('button', { name: '立即升级' }).click()
    await expect.poll(() => phone.sent(startPath)).toHaveLength(1)
    await phone.native((shell) => shell.handOver())
    await phone.native((shell) => shell.pressBack())
    await edit(page)
    // The resident presses again while the first order is still unanswered; this must lead to the
    // running upgrade and not to a second order.
    await page.getByRole('button', { name: 'upgrade' }).click()
    report(phone, 'UPGRADE_ING', 20)
    answer()
    await passUntil(page, '正在升级…')
    await passUntil(page, '20')
    expect(phone.sent(startPath)).toHaveLength(1)
  })

  test('that was ordered just before going back shows on the device and in its editor', async ({ phone, page }) => {
    const versions = 'GET /smarthome/devices/7/versions'
    let answer = () => {}
    phone.backend(startPath, () => new Promise((resolve) => (answer = () => resolve(ok()))))
    // The first round orders from the offer on the device screen, the second from the editor. The
    // second goes on from the screen where the first one ended.
    for (const from of ['device', 'editor']) {
      // Back to a waiting upgrade, since the first round left it as running and there would be
      // nothing to order.
      phone.backend(versions, ok(firmware))
      if (from === 'device') await phone.open(`/controlledLamp?${query}`)
      else await edit(page)
      await page.getByRole('button', { name: from === 'device' ? '立即升级' : 'upgrade' }).click()
      // The requests add up over the rounds, hence 1 and then 2.
      await expect.poll(() => phone.sent(startPath)).toHaveLength(from === 'device' ? 1 : 2)
      await phone.native((shell) => shell.pressBack())
      await page.locator(from === 'device' ? '.device-frame' : '.device-editor').waitFor()
      await phone.arrived()
      // The state changes only after the way back and just before the order is answered. What the
      // screen read on its return is therefore out of date, and it has to ask once more.
      phone.backend(versions, ok({ ...firmware, upgradeStatus: 'UPGRADE_ING' }))
      answer()
      await expect(page.getByText(from === 'device' ? '升级中' : '固件版本')).toBeVisible()
    }
  })

  test('is offered to who looks, not to who is just switching the lamp', async ({ phone, page }) => {
    let tell = () => {}
    phone.backend('GET /smarthome/devices/7/versions', () =>
      new Promise((resolve) => (tell = () => resolve({ code: '0', result: firmware }))),
    )
    await phone.open(`/controlledLamp?${query}`)
    // Measured before the offer comes up, because the tap below has to go to the place where the
    // switch was.
    const { x, y } = (await page.getByRole('switch').boundingBox())!
    await expect.poll(() => phone.sent('GET /smarthome/devices/7/versions')).toHaveLength(1)
    // With the time standing still, the tap comes at the very moment the offer appears.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)
    tell()
    await expect(page.getByText('发现新版本')).toBeVisible()
    // A tap on coordinates does not check what lies on top, just like a finger already on its way
    // to the switch.
    await page.touchscreen.tap(x + 30, y + 30)
    // The tap still reaches the lamp although the offer is visible.
    await expect.poll(() => phone.sent('POST /smarthome/devices/a1/control')).toHaveLength(1)

    // A new context waits for the answer: a screen built anew would not ask again today.
    await phone.native((shell) => shell.handOver())
    await page.clock.runFor(600)
    // `trial` checks that the button could be pressed without pressing it: after 600 milliseconds
    // the offer does take taps.
    await page.getByRole('button', { name: '立即升级' }).click({ trial: true })
    await page.getByRole('button', { name: '暂不升级' }).click()
    await page.clock.runFor(600)
    await expect(page.getByText('发现新版本')).toBeHidden()
    expect(phone.sent(startPath)).toEqual([])
  })

  test('fails, and can be tried again', async ({ phone, page }) => {
    phone.backend(startPath, 'lost')
    await phone.open(`/controlledLamp?${query}`)
    await page.getByRole('button', { name: '立即升级' }).click()
    await expect(page.getByText('升级失败')).toBeVisible()

    phone.backend(startPath, { code: '0' })
    // The backend still speaks of the attempt before.
    report(phone, 'UPGRADE_FAIL', 70)
    await page.getByRole('button', { name: '重试' }).click()
    await expect(page.getByText('正在升级…')).toBeVisible()
    await expect(page.getByText('升级失败')).toBeHidden()
    // For three seconds the old failure is not believed, so the bar stays at 0 and does not jump
    // to 70.
    await page.clock.runFor(3000)
    await expect(page.getByRole('progressbar')).toHaveAttribute('aria-valuenow', '0')

    // When the same answer keeps coming, it is taken as the result of the new attempt after all.
    await passUntil(page, '升级失败')
    await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  })

  test('runs on under lost questions and idle answers, one at a time', async ({ phone, page }) => {
    phone.backend('GET /smarthome/devices/7/versions', ok({ ...firmware, upgradeStatus: 'UPGRADE_ING' }))
    phone.backend(progressPath, 'lost')
    await phone.open(`/controlledLamp?${query}`)
    await page.getByText('升级中').click()
    await expect(page.getByText('正在升级…')).toBeVisible()
    await page.clock.runFor(1000)
    await phone.toast(/404/)
    // A lost question is worth a message, but may not replace the running upgrade with the page
    // for a failed loading.
    await expect(page.getByText('页面加载失败')).toHaveCount(0)

    // An answer without a state says nothing about the end, so the questions have to go on until
    // the 60 below is read.
    phone.backend(progressPath, ok({ progress: 50 }))
    await page.clock.runFor(2000)
    await phone.arrived()
    report(phone, 'UPGRADE_ING', 60)
    await passUntil(page, '60')

    // This promise is never resolved. The five seconds let a question go out and hang, and the ten
    // after it may not add another.
    phone.backend(progressPath, () => new Promise(() => {}))
    await page.clock.runFor(5000)
    await phone.arrived()
    const asked = phone.sent(progressPath).length
    await page.clock.runFor(10_000)
    await phone.arrived()
    expect(phone.sent(progressPath)).toHaveLength(asked)
  })

  test('is offered once a day, and followed on the device’s screen', async ({ phone, page }) => {
    // Ten minutes before midnight is just over nine hours before the test's morning. The offer has
    // to come all the same, so the calendar day counts and not a span of 24 hours.
    const yesterday = JSON.stringify({ time: new Date('2024-05-09T23:50:00').getTime(), count: 1 })
    await phone.open(`/controlledLamp?${query}`, { caches: { 7: yesterday } })
    await expect(page.getByText('发现新版本')).toBeVisible()
    await expect(page.getByText('文件大小：1.01MB')).toBeVisible()
    await page.getByRole('button', { name: '暂不升级' }).click()
    await expect(page.getByText('发现新版本')).toBeHidden()
    expect(phone.sent('POST /smarthome/devices/status/realtime')[0].body).toEqual({ address: ['a1'], protocol: 4 })

    phone.backend('GET /smarthome/devices/7/versions', {
      code: '0',
      result: { ...firmware, upgradeStatus: 'UPGRADE_ING' },
    })
    report(phone, 'UPGRADE_ING', 30)
    await phone.native((shell) => shell.handOver())
    await passUntil(page, '升级中 30%')
    await page.getByText('升级中 30%').click()
    await expect(page.getByText('正在升级…')).toBeVisible()
    // Opening the progress of an upgrade that already runs only follows it and orders nothing.
    expect(phone.sent(startPath)).toEqual([])

    phone.backend('GET /smarthome/devices/7/versions', { code: '0', result: firmware })
    await phone.native((shell) => shell.pressBack())
    // The second reading of the cache shows that the screen has considered the offer again.
    // Without this wait the check for its absence could pass too early.
    await expect.poll(() => phone.called('readDataFromCache')).toHaveLength(2)
    await expect(page.getByRole('switch')).toBeVisible()
    await expect(page.getByText('发现新版本')).toBeHidden()
  })
})

test('a partner’s lamp and valve take the values that they know', async ({ phone, page }) => {
  // The values stand in the order of the two presses, off and then on, because the address opens
  // the device switched on.
  for (const [path, identifier, values] of [
    ['controlledLamp', 'switch_1', [false, true]],
    ['waterValve', 'control', ['close', 'open']],
  ] as const) {
    await phone.open(`/${path}?${query}`, unprompted)
    const power = page.getByRole('switch', { checked: true })
    await power.click()
    // Found by its state, so the second press waits until the first has turned the switch off.
    await page.getByRole('switch', { checked: false }).click()
    await expect
      .poll(() => phone.sent('POST /smarthome/devices/a1/control').slice(-2).map(({ body }) => body))
      .toEqual(values.map((value) => ({ identifier, value, address: 'a1' })))
    // Leaves the app's document, so that the next round loads the other device from scratch.
    await page.goto('about:blank')
  }
})
