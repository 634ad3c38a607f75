/*
 * These tests cover monthly parking: adding and removing cars, choosing a lot, recharging, paying,
 * and asking for an invoice. Each replaces the backend routes it cares about and then compares the
 * screen with the requests that were recorded. Many hold an answer back or let it fail, to check
 * that late, missing or empty replies neither overwrite a newer choice nor start an action twice.
 * Where a test replaces an answer in the middle, the wait that follows lets the screen take up the
 * new one before the next step.
 */
import type { Page } from '@playwright/test'
import { drag } from './finger'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const day = 24 * 3_600_000
/**
 * A string matches any part of the name, ignoring case; use a pattern or an exact match where one
 * label contains another.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

/**
 * Plates are entered on the page's own key sheet, one tap for each character, so a slot must have
 * been tapped before to open it.
 */
async function type(page: Page, plate: string) {
  for (const key of plate) await page.locator('.key-sheet').getByRole('button', { name: key, exact: true }).tap()
}

/** A list with one car; cars that are added join it. */
function keepCars(phone: Phone) {
  // The list belongs to this call: calling `keepCars` again starts over with one car and forgets
  // what was added.
  const cars = [{ id: '1', carNumber: '粤B00066', parkingName: '会所', remainderDay: 8 }]
  // The answer is built at each request, so cars added or removed since then are included.
  phone.backend('GET /users/cars', () => ok({ elements: cars }))
  phone.backend('POST /users/cars', ({ body }) => {
    cars.push({ id: '2', carNumber: body.carNumber, parkingName: '南门', remainderDay: 0 })
    return ok({ id: '2' })
  })
  // The car with id 1 stands first, so `shift` removes the right one; the comma then yields the
  // answer.
  phone.backend('DELETE /users/cars/1', () => (cars.shift(), ok()))
}

test('a car is added once its plate is whole, and is listed from then on', async ({ phone, page }) => {
  keepCars(phone)
  await phone.open('/parkingList')
  // The lot must be known before a car is added, because its id goes along as `parkId`.
  await expect(button(page, /^停车场/)).toHaveText(/东区/)

  const add = button(page, '查询并充值')
  const slots = page.locator('.car-number-input > .plate-box')
  await slots.first().tap()
  // Seven characters fill the plate as far as the 4, leaving the eighth place empty.
  await type(page, '粤BD1234')
  // Going by the plate that results, box 8 takes the eighth character and box 5 holds the fifth,
  // counted from one. The 5 goes to the end, then the 2 is deleted, which leaves 粤BD1_345.
  await slots.nth(8).tap()
  await type(page, '5')
  await slots.nth(5).tap()
  await button(page, 'delete').tap()
  // Seven characters, and yet a gap.
  await expect(add).toBeDisabled()
  // The 7 fills the gap and the plate becomes 粤BD17345, as the requests below confirm.
  await type(page, '7')
  await button(page, '关闭').tap()
  await expect(add).toBeEnabled()

  phone.backend('POST /users/cars', { code: 'CAR_0001', desc: '该车辆未办理月租' })
  await add.tap()
  await expect(page.getByRole('alert')).toHaveText('该车辆未办理月租')
  // The refusal is replaced by a handler that accepts the car and adds it to the list.
  keepCars(phone)
  // A double click may add the car once: the two requests expected below are the refused one and
  // this one.
  await add.dblclick()
  await expect(button(page, '请选择充值时长')).toBeVisible()
  expect(phone.sent('POST /users/cars').map(({ body }) => body)).toEqual(
    Array(2).fill({ parkId: '1', carNumber: '粤BD17345' }),
  )

  await phone.native((shell) => shell.pressBack())
  // The car can show up here because the list has been asked for again after it was added.
  await expect(page.locator('.car-summary').getByText('粤BD17345')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
})

test('a lot chosen without a position stays chosen when the cars are loaded anew', async ({ phone, page }) => {
  // With no position to be had, the lot is preselected by the community instead.
  await phone.open('/parkingList', { answers: { getLocationInfo: { fail: '' } } })
  const lot = button(page, /^停车场/)
  await expect(lot).toHaveText(/东区/)
  await lot.tap()
  await button(page, '手动选择').tap()
  await expect(page.getByText('无法获取当前位置')).toBeVisible()
  await button(page, '和风花园南门地面停车场').tap()
  await button(page, '完成').tap()
  await expect(lot).toHaveText(/南门/)

  // The chooser must have gone before the drag, or the drag would land on it and not on the list.
  await expect(page.getByText('全部停车场')).toHaveCount(0)
  await drag(page, { x: 180, y: 110 }, { x: 180, y: 300 })
  // Just the requests with a community id serve the preselection: one on opening, one after the
  // pull.
  const preselections = () => phone.sent('GET /users/parkings').filter(({ query }) => query.has('communityId'))
  await expect.poll(() => preselections().length).toBe(2)
  // The second preselection must have been answered before the lot is checked, or the test would
  // pass too early.
  await phone.arrived()
  await expect(lot).toHaveText(/南门/)
})

test('cars tell how long they are paid for, and can be removed', async ({ phone, page }) => {
  const expireTime = String(new Date(2024, 0, 31).getTime())
  // The remaining days come as a string, as a number and not at all; the last shows a dash. The
  // expiry date is printed only for the car that has one.
  const cars = [{ remainderDay: '7', expireTime }, { remainderDay: 8 }, {}]
  phone.backend('GET /users/cars', ok({ elements: cars.map((car, id) => ({ ...car, id: String(id) })) }))
  phone.backend('DELETE /users/cars/0', { code: 'CAR_0002', desc: '暂时无法删除' })
  await phone.open('/parkingList')
  const terms = page.locator('.car-term')
  await expect(terms).toHaveText(['2024-01-31到期 剩余7天', '剩余8天', '剩余-天'])
  // The colours mark the limit: 7 days are still a warning, 8 are not.
  await expect(terms.getByText('7', { exact: true })).toHaveCSS('color', 'rgb(246, 91, 73)')
  await expect(terms.getByText('8', { exact: true })).toHaveCSS('color', 'rgb(92, 206, 221)')

  // The button in the row merely opens the dialog, and the one inside it confirms. `place` counts
  // the rows still shown.
  const remove = async (place: number) => {
    await button(page, '删除').nth(place).tap()
    await page.getByRole('dialog').getByRole('button', { name: '删除' }).tap()
  }
  await remove(0)
  await phone.toast('暂时无法删除')
  await expect(terms).toHaveCount(3)
  phone.backend('DELETE /users/cars/0', ok())
  // The first row goes each time, so the cars leave in the order 0, 1, 2.
  for (const left of [2, 1, 0]) {
    await remove(0)
    await expect(terms).toHaveCount(left)
  }
  await expect(page.getByText('暂无车辆')).toBeVisible()
  // Removed cars vanish from the screen without the list being fetched again.
  expect(phone.sent('GET /users/cars')).toHaveLength(1)
})

test('a rental is recharged and invoiced, in spite of a lost price and a lost poll', async ({ phone, page }) => {
  const options = [{ rechargeNumber: '1', rechargeUnit: 'Month', rechargeLabel: '一个月' }]
  phone.backend('GET /users/cars/1/rules/recharge', ok({ id: 5, rechargeOption: options }))
  const price = 'POST /users/cars:calculateAmount'
  // A successful answer without data counts as a failed price, just as a lost one does further
  // down.
  phone.backend(price, ok(null))
  phone.backend('POST /users/cars/order', ok({ orderId: '77', amount: 12345, requestSn: 'first' }))
  // Paid 89 days ago, the order can still be invoiced; the old record in a later test is past
  // that.
  const order = { orderAmount: 12345, requestSn: 'second', orderPayTime: Date.now() - 89 * day }
  const poll = 'GET /users/bills/orders/77'
  phone.backend(poll, ok({ ...order, orderStatus: 0 }))

  await phone.open('/parkingRecharge?id=1')
  const option = button(page, '一个月')
  await option.tap()
  await phone.toast('失败')
  phone.backend(price, 'lost')
  await option.tap()
  await phone.toast(/404/)
  // Without a price there is nothing to pay, so the button stays disabled although the option was
  // tapped.
  await expect(button(page, '请选择充值时长')).toBeDisabled()
  // Amounts are in hundredths: 12345 is shown as ¥123.45 and goes to the cashier as 123.45.
  phone.backend(price, ok({ rechargeNumber: 12345, endTime: '2024-02-01' }))
  await option.tap()
  // The double click must create one order, which the single body below confirms.
  await button(page, '¥123.45充值').dblclick()

  await expect(page.getByText('待支付')).toBeVisible()
  expect(phone.sent('POST /users/cars/order').map(({ body }) => body)).toEqual([
    { carId: '1', ruleId: 5, ...options[0], payMode: 1, payMethod: 2 },
  ])
  phone.backend(poll, 'lost')
  await phone.toast(/404/)
  await expect(page.getByText('待支付')).toBeVisible()
  phone.backend(poll, ok({ ...order, orderStatus: 0, requestSn: 'third' }))
  // The count is taken after the new answer is installed. A larger one means that a poll has been
  // sent which brings the serial 'third'.
  const polls = phone.sent(poll).length
  await expect.poll(() => phone.sent(poll).length).toBeGreaterThan(polls)
  await phone.arrived()
  await button(page, '继续支付').tap()
  const cashier = (await phone.called('jumpToWXMiniProgram')).map(([record]) => (record as { path: string }).path)
  // The first payment uses the serial from creating the order, the second the one from the latest
  // poll. The 'second' of the earlier polls must not appear.
  expect(cashier).toEqual([
    'pages/pay/car/car-pay?amount=123.45&requestSn=first&token=resident-token&appid=10000001',
    '/pages/pay/car/car-pay?amount=123.45&requestSn=third&token=resident-token&appid=10000001',
  ])

  phone.backend(poll, ok({ ...order, orderStatus: 1 }))
  await expect(page.getByText('充值成功')).toBeVisible()
  await expect(page.getByText('订单详情')).toHaveCount(0)
  await button(page, '开具发票').tap()
  await expect(page.getByText('123.45元')).toBeVisible()
  const title = page.getByRole('textbox').first()
  await expect(title).toHaveAttribute('placeholder', '请输入发票抬头')

  const post = 'POST /users/bills/orders/invoices'
  phone.backend(post, 'lost')
  await page.getByLabel('纳税人识别号').fill('91440300')
  await button(page, '提 交').tap()
  await phone.toast(/404/)
  await title.fill('林')
  // Filling and emptying the title marks it as touched. The placeholder disappears, and the next
  // request carries an empty title where the first had none.
  await title.fill('')
  await expect(title).toHaveAttribute('placeholder', '')
  phone.backend(post, ok({ invoiceUrl: 'https://invoice.example.com/77' }))
  await button(page, '提 交').dblclick()
  await button(page, '查看发票').tap()
  expect(await phone.called('OpenURLWithBrowser')).toEqual([['https://invoice.example.com/77']])
  const request = {
    orderNo: '77',
    type: 1,
    customerTaxCode: '91440300',
    customerAddressPhone: '',
    customerBankAccount: '',
    email: '',
    apartmentFullName: '3栋1单元1801',
  }
  // `toEqual` treats an undefined title like a missing one. Two bodies in all mean that the double
  // click submitted once.
  expect(phone.sent(post).map(({ body }) => body)).toEqual([request, { ...request, title: '' }])
})

test('the price on the button always belongs to the option that is marked', async ({ phone, page }) => {
  const answers: (() => void)[] = []
  phone.backend(
    'POST /users/cars:calculateAmount',
    ({ body }) => new Promise((resolve) => answers.push(() => resolve(ok({ rechargeNumber: body.rechargeNumber })))),
  )
  await phone.open('/parkingRecharge?id=1')
  await expect(button(page, '七个月')).toHaveCount(0)
  await button(page, '更多').tap()
  await button(page, '七个月').tap()
  await button(page, '两个月').tap()
  await expect.poll(() => answers.length).toBe(2)
  // The newer request is answered first. The older answer, released afterwards, must not replace
  // its price.
  answers[1]()
  await expect(button(page, '¥2充值')).toBeEnabled()
  answers[0]()
  await phone.arrived()
  await expect(button(page, '¥2充值')).toBeEnabled()
  await expect(button(page, '两个月')).toHaveAttribute('aria-pressed', 'true')
})

/**
 * Each row gives what the cache holds, an answer that replaces reading it, if any, and whether the
 * prompt is expected.
 */
const prompts: [caches: Record<string, string>, read: object | undefined, isAsked: boolean][] = [
  [{}, undefined, true],
  [{}, { success: '' }, false],
  [{ ParkingSelect13800000001: 'true' }, undefined, false],
]
for (const [caches, read, isAsked] of prompts) {
  // The title takes the replaced answer if there is one, else the cache, which gives each of the
  // three tests a name of its own.
  const known = JSON.stringify(read ?? caches)
  test(`without a position, ${known} ${isAsked ? 'brings' : 'spares'} the prompt`, async ({ phone, page }) => {
    // Spreading undefined adds nothing, so the usual way of reading the cache stays in place for
    // rows without an answer.
    const answers = { getLocationInfo: { fail: '' }, ...(read && { readDataFromCache: read as { success: string } }) }
    await phone.open('/parkingSelect', { caches, answers })
    await expect(page.getByText('无法获取当前位置')).toBeVisible()
    await expect(page.getByRole('dialog')).toHaveCount(isAsked ? 1 : 0)
    if (isAsked) return
    // Asking for the position by hand brings the prompt even where it was spared on opening.
    await button(page, '重新定位').tap()
    await expect(page.getByRole('dialog')).toBeVisible()
  })
}

test('the position is asked for until the phone answers', async ({ phone, page }) => {
  await phone.open('/parkingSelect', { answers: { getLocationInfo: { fail: '' } } })
  await button(page, '去设置').tap()
  expect(await phone.called('jumpPage')).toEqual([[{ view: 'permissionSettings', data: {} }]])
  const asked = async () => (await phone.called('getLocationInfo')).length
  // The requests repeat by themselves while the phone reports failure.
  await expect.poll(asked).toBe(3)
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // An answer counts as such even when it holds no position: asking stops, and no search by
  // coordinates follows.
  await phone.native((shell) => shell.answer('getLocationInfo', { success: null }))
  await expect.poll(asked).toBe(4)
  // A pause in real time gives a further request the chance to show up; checking at once would
  // prove nothing.
  await page.waitForTimeout(2300)
  expect(await asked()).toBe(4)
  expect(phone.sent('GET /users/parkings').filter(({ query }) => query.has('longitude'))).toEqual([])
})

test('lots are looked for by the bare position', async ({ phone, page }) => {
  const getLocationInfo = { success: { longitude: 114.05, latitude: 22.54, address: '深圳市福田区1号' } }
  await phone.open('/parkingSelect', { answers: { getLocationInfo } })
  // The lot appears twice, once among those nearby and once in the full list.
  await expect(button(page, '和风花园会所停车场')).toHaveCount(2)
  const queries = phone.sent('GET /users/parkings').map(({ query }) => String(query))
  // The address that came with the position is left out of the query, and the nearby search asks
  // for ten lots instead of twenty.
  expect(queries).toEqual(['page=0&size=20', 'longitude=114.05&latitude=22.54&page=0&size=10'])
})

test('what an older search found does not answer a newer one', async ({ phone, page }) => {
  const answers: Record<string, () => void> = {}
  phone.backend('GET /users/parkings', ({ query }) => {
    const name = query.get('name')
    // Queries without a name are not held back here.
    if (!name) return undefined
    return new Promise((resolve) => (answers[name] = () => resolve(ok({ elements: [{ id: name, name: `${name}门` }] }))))
  })
  await phone.open('/parkingSelect')
  const field = page.getByPlaceholder('请输入停车场名称')
  for (const name of ['东', '西']) {
    await field.fill(name)
    await field.press('Enter')
    // The first search must be under way before the second is typed, so that both are open at the
    // same time.
    await expect.poll(() => Object.keys(answers)).toContain(name)
  }
  answers['西']()
  await button(page, '西门').tap()
  // The older result arrives after a lot from the newer one has been chosen, and must disturb
  // neither list nor choice.
  answers['东']()
  await phone.arrived()
  await expect(button(page, '西门')).toHaveAttribute('aria-pressed', 'true')
  await button(page, '取消').tap()
  await expect(page.getByText('附近停车场')).toBeVisible()
  await field.tap()
  await expect(button(page, '取消')).toBeVisible()
  // Cancelling has cleared the field, so the search starts empty.
  await expect(field).toHaveValue('')
  // Nothing has been asked yet, so there is nothing to try again.
  await expect(button(page, '重试')).toHaveCount(0)
})

test('a past payment is found in the records, and is too old for an invoice', async ({ phone, page }) => {
  await phone.open('/parkingRechargeRecords')
  const paid = page.getByRole('button').filter({ hasText: '已支付' })
  await expect(paid).toContainText('有效期：2022-11-10 至 2022-12-09 (1个月)')
  await paid.tap()
  await expect(page.getByText('-300 元')).toBeVisible()
  await expect(page.getByText('1天')).toBeVisible()
  await button(page, '开具发票').tap()
  // A payment from 2022 is too old, so the tap gives a refusal instead of the form.
  await expect(page.getByText('暂不支持线上开票')).toBeVisible()
})

test('an order that is the first page of its web view closes it', async ({ phone, page }) => {
  const billJPGUrl = 'https://invoice.example.com/1.jpg'
  phone.backend('GET /users/bills/orders/1', ok({ orderStatus: 1, orderAmount: 1, billJPGUrl }))
  await phone.open('/parkingRechargeDetail?id=1&isRoot=true')
  // The order already has a picture of its invoice, so the button offers to view it rather than to
  // request one.
  await button(page, '查看开票').tap()
  expect(await phone.called('OpenURLWithBrowser')).toEqual([[billJPGUrl]])
  await phone.native((shell) => shell.pressBack())
  // With `isRoot` there is no earlier page to return to, so going back closes the web view.
  expect(await phone.called('finishView')).toEqual([['']])
})

test('without its record no car is recharged, until a further try brings it', async ({ phone, page }) => {
  phone.backend('GET /users/cars/1', 'lost')
  await phone.open('/parkingRecharge?id=1')
  const retry = button(page, '重试')
  await expect(retry).toBeVisible()
  // The pattern asks for names that end with 充值, which leaves out 请选择充值时长.
  await expect(button(page, /充值$/)).toHaveCount(0)
  phone.backend('GET /users/cars/1', ok({ id: '1', carNumber: '粤B00066' }))
  await retry.tap()
  await expect(page.getByText('粤B00066')).toBeVisible()
  await expect(button(page, '请选择充值时长')).toBeVisible()
})

test('an order that the backend has nothing to tell of yet is followed to its payment', async ({ phone, page }) => {
  const order = 'GET /users/bills/orders/77'
  // An empty answer offers a retry, yet polling goes on by itself, so the payment appears without
  // a tap.
  phone.backend(order, ok(null))
  await phone.open('/parkingRechargeDetail?id=77')
  await expect(button(page, '重试')).toBeVisible()
  await expect.poll(() => phone.sent(order).length).toBeGreaterThan(1)
  phone.backend(order, ok({ orderStatus: 1, orderAmount: 100 }))
  await expect(page.getByText('充值成功')).toBeVisible()
})

test('a lot that was tapped stays chosen when the context is handed over again', async ({ phone, page }) => {
  const getLocationInfo = { success: { longitude: 114.05, latitude: 22.54 } }
  await phone.open('/parkingSelect', { answers: { getLocationInfo } })
  // The lot can be listed twice, nearby and in the full list, hence the first.
  const lot = button(page, '和风花园南门地面停车场').first()
  await lot.tap()
  await phone.native((shell) => shell.handOver())
  // The lot is marked already, so the expectation would hold at once. The pause gives the handover
  // time to have an effect.
  await page.waitForTimeout(500)
  await expect(lot).toHaveAttribute('aria-pressed', 'true')
})
