/*
 * Drives the screens on which a user picks one action or condition, and checks the record that the
 * native editor gets for it. Most tests open an address, tap through the rows, wait until the view
 * has closed and only then read what was handed over. Two tables feed loops that turn a row into a
 * test. The tests after them treat what surrounds that path: typed values, choices marked in the
 * address, late or broken answers, and the back key. Where a test needs another reply from the
 * backend, it sets it before the step that asks for it.
 */
import type { Locator, Page } from '@playwright/test'
import { openInputMethod } from './input-method'
import { expect, type Phone, test } from './phone'
import { ok, page as reply } from '@/core/mock/envelope'

/** The texts that the native editor got, in which the order of the fields counts. */
const handed = async (phone: Phone, kind: 'addAction' | 'addCondition') =>
  (await phone.called(kind)).map(([record]) => record)

/**
 * Polls, since the call to the native app may come some time after the tap. Callers wait for it
 * before they use `handed`, which reads the calls once and doesn't try again.
 */
const isClosed = (phone: Phone) => expect.poll(async () => (await phone.called('finishView')).length).toBe(1)

/** The last tap is an impatient one, of which the editor must get a single record all the same. */
async function walk(page: Page, taps: string[]) {
  // The match must be exact, because one label may be part of another: after a tap on 开关 the next
  // text is 开, which would also fit 开关.
  for (const text of taps.slice(0, -1)) await page.getByText(text, { exact: true }).tap()
  await page.getByText(taps[taps.length - 1], { exact: true }).dblclick()
}

/** A title bar takes one tap a second. */
async function tapAgain(button: Locator) {
  await button.page().waitForTimeout(1000)
  await button.tap()
}

/**
 * The address that a record carries after a tap on 客厅主灯. As `selectedAddress` it marks the same
 * row.
 */
const lamp = 'a4c1380000000001'

/** From a menu to what the editor gets: the taps on the way, and the record. */
const actions: [string, string, string[], object][] = [
  [
    'a device switched',
    '/scene/chooseActionType',
    ['选择设备', '客厅主灯', '开关', '开'],
    { action: 1, targetType: 1, target: lamp, identifier: 'Switch_1', value: '1' },
  ],
  [
    'a function without a choice',
    '/auto/addAction',
    ['选择设备', '客厅主灯', '恢复默认'],
    { action: 1, targetType: 1, target: lamp, identifier: 'Reset', value: 1 },
  ],
  ['a scene', '/auto/addAction', ['执行某个场景', '离家'], { action: 1, targetType: 2, target: '2', value: '2' }],
  [
    'an automation switched off',
    '/auto/addAction',
    ['开关某条自动化', '离家关灯', '禁用'],
    { action: 1, targetType: 4, target: '2', value: '0' },
  ],
  ['no delay', '/auto/addAction', ['延时', '完成'], { action: 2, value: '0' }],
]

for (const [name, menu, taps, record] of actions) {
  test(`an action: ${name}`, async ({ phone, page }) => {
    await phone.open(menu)
    await walk(page, taps)
    await isClosed(phone)
    // Compared as text, so that types and the order of keys count as well: a switch gives `value:
    // '1'`, whereas a function without a choice gives `value: 1`.
    expect(await handed(phone, 'addAction')).toEqual([JSON.stringify(record)])
  })
}

/**
 * Spread at the head of a `propertyCondition`, so that `targetType` and `target` come first in the
 * text. Moving the spread changes the expected text.
 */
const device = { targetType: 1, target: lamp }
/**
 * Keep the order of keys in each row as it is, since it differs between kinds: a device record
 * begins with `type` and the others with `domain`, and a scene has `operator_` before `value`
 * where an automation has it after.
 */
const conditions: [string, string[], object][] = [
  [
    'a device found in a state',
    ['设备受控时', '客厅主灯', '开关', '关'],
    {
      type: 0,
      triggerType: 0,
      domain: '3',
      propertyCondition: { ...device, identifier: 'Switch_1', value: '0', operator_: '=' },
    },
  ],
  [
    'a scene',
    ['场景执行时', '回家'],
    {
      domain: '3',
      type: 0,
      triggerType: 0,
      propertyCondition: { targetType: 2, target: '1', operator_: '=', value: '1' },
    },
  ],
  [
    'an automation switched on',
    ['联动改变时', '回家开灯', '启用'],
    {
      domain: '3',
      type: 0,
      triggerType: 0,
      propertyCondition: { targetType: 4, target: '1', value: '1', operator_: '=' },
    },
  ],
  [
    'a time on working days',
    ['设置时间点/时间段', '五', '一', '日', '二', '四', '三', '日', '保存'],
    { domain: '3', type: 1, timeCondition: { day: [1, 2, 3, 4, 5], time: ['09:30'] } },
  ],
]

// The row about working days taps the days out of order, and 日 twice. The second tap takes Sunday
// back and the rest comes out sorted, as [1, 2, 3, 4, 5]. The time is the one that the wheels show
// untouched, 09:30.
for (const [name, taps, record] of conditions) {
  test(`a condition: ${name}`, async ({ phone, page }) => {
    await phone.open('/auto/addLimitation?domain=3')
    await walk(page, taps)
    await isClosed(phone)
    expect(await handed(phone, 'addCondition')).toEqual([JSON.stringify(record)])
  })
}

test('a typed value is compared as chosen, once it is in range', async ({ phone, page }) => {
  await phone.open('/auto/addLimitation?domain=3')
  await page.getByText('设备受控时').tap()
  await page.getByText('客厅主灯').tap()
  await page.getByText('温度').tap()
  const confirm = page.getByRole('button', { name: '确定' })
  // Nothing is chosen or typed yet, and the missing operator is what the screen complains about.
  await confirm.tap()
  await phone.toast('请选择操作符')
  await page.getByRole('button', { name: '选择条件' }).tap()
  await page.getByRole('button', { name: '大于等于' }).tap()
  await page.getByPlaceholder('请输入值').fill('31')
  await tapAgain(confirm)
  await phone.toast('输入参数不符合范围(16,30)')
  // The native app hands over its context at any moment.
  await phone.native((shell) => shell.handOver())
  // The operator was chosen before the new context and isn't chosen again, so `>=` in the record
  // shows that it was kept. The typed 26.5 arrives as '26', without its fraction.
  await page.getByPlaceholder('请输入值').fill('26.5')
  await tapAgain(confirm)
  await isClosed(phone)
  expect(await handed(phone, 'addCondition')).toEqual([
    JSON.stringify({
      type: 0,
      triggerType: 0,
      domain: '3',
      propertyCondition: { ...device, identifier: 'TemperatureSet', value: '26', operator_: '>=' },
    }),
  ])
})

test('a camera takes pictures', async ({ phone, page }) => {
  await phone.open('/auto/addAction')
  for (const text of ['选择设备', '客厅主灯', '抓拍次数']) await page.getByText(text).tap()
  await page.getByPlaceholder('请输入值').fill('3')
  await page.getByRole('button', { name: '确定' }).tap()
  await isClosed(phone)
  // The typed number stays text. Unlike the switch of the same device, which has `targetType` 1,
  // this function goes out with 8 and with metadata about the product.
  const target = { target: lamp, identifier: 'SnapWithTimes', value: '3' }
  expect(await handed(phone, 'addAction')).toEqual([
    JSON.stringify({ action: 1, targetType: 8, ...target, metadata: { productId: '11000', platform: 1 } }),
  ])
})

test('changing an item leads straight to it, with its choices marked, and back to the editor', async ({
  phone,
  page,
}) => {
  // Names the device, its function and the value 0, which is 关, so that a row is marked on each of
  // the three screens.
  const selected = `selectedAddress=${lamp}&selectedIdentifier=Switch_1&selectedValue=0`
  await phone.open(`/auto/addAction?edit=3&${selected}`)
  // Finds a row only while it is marked as pressed. A tap through this locator therefore checks
  // the mark as well.
  const chosen = (name: string) => page.getByRole('button', { name, exact: true, pressed: true })
  await chosen('客厅主灯').tap()
  await chosen('开关').tap()
  await expect(chosen('关')).toBeVisible()
  const back = () => phone.native((shell) => shell.pressBack())
  await back()
  await expect(chosen('开关')).toBeVisible()
  await back()
  await expect(chosen('客厅主灯')).toBeVisible()
  // Two steps back have led from the values to the functions and on to the devices, all within the
  // web view. The third step closes it, as the menu was skipped on the way in.
  expect(await phone.called('finishView')).toEqual([])
  await back()
  await isClosed(phone)
  expect(await handed(phone, 'addAction')).toEqual([])
})

test('an automation that is changed goes back with its mark', async ({ phone, page }) => {
  await phone.open('/auto/addLimitation?domain=3&edit=4&selectedAutomateId=2&selectedValue=1')
  await page.getByRole('button', { name: '离家关灯', pressed: true }).tap()
  await expect(page.getByRole('button', { name: '启用', pressed: true })).toBeVisible()
  await page.getByText('禁用').tap()
  await isClosed(phone)
  // Only the two marks from the address are compared here. Both come back as text.
  expect(JSON.parse((await handed(phone, 'addCondition'))[0] as string)).toMatchObject({ domain: '3', edit: '4' })
})

test('a period ends on the day on which it begins', async ({ phone, page }) => {
  await phone.open('/auto/addLimitation?domain=3&edit=1&time=[22:00-06:00]&day=[1, 2, 3]')
  await expect(page.getByText('周一,周二,周三')).toBeVisible()
  // 06:00 is earlier than 22:00, so the screen shows the end as lying on the next day. Saving is
  // refused for the same reason.
  await expect(page.getByText('次日')).toBeVisible()
  const save = page.getByRole('button', { name: '保存' })
  await save.tap()
  await phone.toast('结束时间不能早于或等于起始时间')
  // The third wheel, counted from zero. It moves from 06 to 12 in steps of two rows, and `.away-0`
  // is the row on which it rests.
  const endHour = page.locator('.time-picker').nth(2)
  await endHour.getByText('08').tap()
  await endHour.getByText('10').tap()
  await endHour.getByText('12').tap()
  await expect(endHour.locator('.away-0')).toHaveText('12')
  await page.getByRole('button', { name: '切换' }).tap()
  // After the switch just two wheels are left, an hour and a minute. The saved record then holds
  // the single time 09:30 and nothing of the period, while the days stay.
  await expect(page.locator('.away-0')).toHaveText(['09', '30'])
  await tapAgain(save)
  await isClosed(phone)
  const timeCondition = { day: [1, 2, 3], time: ['09:30'] }
  expect(await handed(phone, 'addCondition')).toEqual([
    JSON.stringify({ domain: '3', type: 1, edit: '1', timeCondition }),
  ])
})

test('a mark without a value counts as absent', async ({ phone, page }) => {
  await phone.open('/timer?edit&domain=7')
  await page.getByRole('button', { name: '保存' }).tap()
  await isClosed(phone)
  const timeCondition = { day: [], time: ['09:30'] }
  // There is no `edit` key in the text, although the address has the bare word. Having no day
  // chosen doesn't prevent saving and gives an empty list.
  expect(await handed(phone, 'addCondition')).toEqual([JSON.stringify({ domain: '7', type: 1, timeCondition })])
})

test('an alert goes out as typed, up to 40 letters', async ({ phone, page }) => {
  await phone.open('/auto/sendAlert?edit=0&alert=')
  const complete = page.getByRole('button', { name: '完成' })
  // With an empty text this tap must not close the screen: the counter is still there afterwards.
  await complete.tap()
  await expect(page.getByText('00/40')).toBeVisible()
  await page.getByRole('textbox').pressSequentially(' 有人按了门铃 ')
  // Six characters and the two spaces around them make 08. The spaces are counted, and they also
  // go out with the record.
  await expect(page.getByText('08/40')).toBeVisible()
  await tapAgain(complete)
  await isClosed(phone)
  // The mark '0' must survive. A check for truth on the number 0 would lose it, while a mark
  // without a value is meant to be dropped.
  expect(await handed(phone, 'addAction')).toEqual([
    JSON.stringify({ action: 1, targetType: 5, value: ' 有人按了门铃 ', edit: '0' }),
  ])
})

test('an alert that came too long is shortened letter by letter, and words count once they are composed', async ({
  phone,
  page,
}) => {
  await phone.open(`/auto/sendAlert?edit=1&alert=${'a'.repeat(42)}`)
  const field = page.getByRole('textbox')
  await field.press('End')
  await field.press('Backspace')
  await expect(page.getByText('41/40')).toBeVisible()
  // One letter has gone from 42, which leaves 41 and is still above 40. Deleting is allowed there
  // but adding isn't, so the b leaves no trace.
  await field.press('b')
  await expect(field).toHaveValue('a'.repeat(41))
  await field.fill('a')
  const inputMethod = await openInputMethod(page)
  // While the word is being composed the field already shows its letters, but the counter stays at
  // the one a. Once 门 replaces them it moves to 02.
  await inputMethod.compose('men')
  await expect(field).toHaveValue('amen')
  await expect(page.getByText('01/40')).toBeVisible()
  await inputMethod.finish('门')
  await expect(page.getByText('02/40')).toBeVisible()
})

test('devices are found by name and offered by whose they are; lost zones can be asked for again', async ({
  phone,
  page,
}) => {
  // The second device differs by its `protocol`, on which it depends whether a menu offers it. The
  // third has neither name nor zone, so its address is shown as its name.
  const devices = [
    { address: 'a', name: '台灯', type: 1, protocol: 0, zoneId: '1' },
    { address: 'b', name: '伙伴的灯', type: 1, protocol: 1, zoneId: '1' },
    { address: 'c', type: 1, protocol: 0 },
  ]
  phone.backend('GET /smarthome/devices', reply(devices, 3))
  phone.backend('GET /smarthome/zones', { code: 'SYS_0001', desc: '系统繁忙' })
  await phone.open('/auto/addAction')
  await page.getByText('选择设备').tap()
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  phone.backend('GET /smarthome/zones', ok({ elements: [{ id: '1', name: '客厅' }] }))
  await retry.tap()
  const rows = page.locator('.option-row')
  await expect(rows).toHaveText(['c', '台灯', '伙伴的灯'])
  await page.getByPlaceholder('按设备名称搜索').fill('伙伴')
  await expect(rows).toHaveText(['伙伴的灯'])

  await phone.open('/scene/addAction')
  await page.getByText('选择设备').tap()
  // The way through the scene menu leaves out the device with `protocol` 1, which the automation
  // menu offered.
  await expect(rows).toHaveText(['c', '台灯'])

  // A home that has no zones has devices all the same.
  phone.backend('GET /smarthome/zones', { code: 'SYS_0070', desc: '暂无数据' })
  // This code counts as an empty list of zones, where the other one led to a button for trying
  // again.
  await phone.open('/chooseDevice')
  await expect(rows).toHaveText(['c'])
})

test('a device without functions leads back, also when the native app answers nonsense; a late answer does nothing', async ({
  phone,
  page,
}) => {
  // The answer comes as a success whose text can't be parsed. It has to end like an empty list of
  // functions, back at the devices.
  await phone.open('/auto/addAction', { answers: { getDeviceProperty: { success: '{broken' } } })
  await page.getByText('选择设备').tap()
  await page.getByText('客厅主灯').tap()
  await phone.toast('该设备操作列表为空')
  await expect(page.getByText('客厅主灯')).toBeVisible()

  // From here on the question gets no answer, so the notice stays until the back key is pressed,
  // and must go together with its screen.
  await phone.native((shell) => shell.answer('getDeviceProperty', 'silence'))
  await page.getByText('客厅主灯').tap()
  await expect(page.getByText('请稍等')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('客厅主灯')).toBeVisible()
  await expect(page.getByText('请稍等')).toHaveCount(0)
})

test('the row chosen before is in sight on a small phone', async ({ phone, page }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  const scenes = Array.from({ length: 30 }, (_, index) => ({ id: `${index}`, name: `场景${index}`, icon: 1 }))
  phone.backend('GET /smarthome/scenes', reply(scenes, 30))
  await phone.open('/auto/chooseScene?selectedSceneId=17')
  // Being visible wouldn't be enough, as that also holds for a row that has to be scrolled to.
  // Thirty rows don't fit into a height of 568.
  await expect(page.getByText('场景17')).toBeInViewport()
})

test('an impatient back key leaves one screen', async ({ phone, page }) => {
  await phone.open('/auto/addLimitation?domain=3')
  await page.getByText('联动改变时').tap()
  await page.getByText('回家开灯').tap()
  await expect(page.getByText('启用')).toBeVisible()
  // Both presses happen in one call, so that the second comes before the page can finish the first
  // step.
  await phone.native((shell) => {
    shell.pressBack()
    shell.pressBack()
  })
  await expect(page.getByText('回家开灯')).toBeVisible()
  // A second step back might show only after the transition, so the same row is looked for once
  // more after a pause.
  await page.waitForTimeout(800)
  await expect(page.getByText('回家开灯')).toBeVisible()
})

for (const [path, choice] of [
  ['/area/areaChoose', '望潮市'],
  ['/apartment/select/city', '望潮市'],
  ['/apartment/select/community', '松林里'],
]) {
  test(`a choice at ${path} outlasts a new context`, async ({ phone, page }) => {
    await phone.open(path)
    const chosen = page.getByRole('button', { name: choice, exact: true, pressed: true })
    await page.getByRole('button', { name: choice, exact: true }).tap()
    await phone.native((shell) => shell.handOver())
    // Waits until the page has dealt with the new context. Before that, the mark could still be
    // the old one.
    await phone.arrived()
    await expect(chosen).toBeVisible()
  })
}
