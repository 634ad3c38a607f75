/*
 * Drives the booking of a club space from the picker through price, order and cashier to the
 * result of the payment, and its renewal. Common backend replies are laid down before each test
 * with the clock at 12:10, inside the default booking of 11:00 to 13:00, and tests replace those
 * they need. The payment screen looks up the state at intervals of five seconds, so tests run the
 * clock on by 5000 to get the next look. Held and 'lost' replies play a slow and a failing
 * backend.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from './phone'
import type { AppointmentStatus, Smartspace, SmartspaceAppointment, SmartspaceRule } from '@/api/model/smart-club-api'
import { ok, page as pageOf } from '@/core/mock/envelope'

/**
 * A date with a time but no zone is read as local time, so the browser has to share the zone of
 * the test process for the slots to match.
 */
const at = (clock: string, day = '2027-06-01') => new Date(`${day}T${clock}`).getTime()

const rule: SmartspaceRule = {
  preMaxOrderDay: 7,
  openWeekdays: ['1', '2', '3', '4', '5', '6', '7'],
  openBeginTime: '09:00',
  openEndTime: '22:00',
  firstAppointmentMinTime: 60,
  firstAppointmentMaxTime: 120,
  renewAppointmentMaxTime: 60,
  enableCleanTime: false,
  cleanTime: 0,
  beforeStartRefundRatio: 12,
  afterStartRefundRatio: 0,
  unusedRefundRatio: 0,
}

const space: Smartspace = {
  id: '3',
  name: '羽毛球馆',
  location: '会所二层',
  needAppointment: true,
  smartspaceRule: rule,
}

const booking = (changes: Partial<SmartspaceAppointment> = {}): SmartspaceAppointment => ({
  id: '7',
  orderNo: 'no-7',
  appointmentStatus: 'IN_USE',
  appointmentBeginTime: at('11:00'),
  appointmentEndTime: at('13:00'),
  totalPrice: 12000,
  createdTime: at('09:00'),
  smartspaceId: '3',
  smartspaceData: { name: '羽毛球馆' },
  packageData: { id: '5', name: '双人对打' },
  ruleData: rule,
  deviceDataList: [],
  ...changes,
})

const create = 'POST /users/smartspace/appointments'
const busy = (beginTime: string, endTime: string) => ({ beginTime, endTime, status: 'ALREADY_USED' })

// Runs ahead of a test's own replies, which can therefore override these. The valuation says 12000
// whatever period is asked for. The order's reply carries serial sn-1 and the bill sn-2, which
// tells a payment taken up again from the first attempt.
test.beforeEach(async ({ phone, page }) => {
  await page.clock.install({ time: at('12:10') })
  phone.backend('GET /users/smartspace/3', ok(space))
  phone.backend('GET /users/smartspace/packages', pageOf([{ id: '5', name: '双人对打', price: 6000 }], 1))
  phone.backend('GET /users/smartspace/packages/5', ok({ id: '5', name: '双人对打', price: 6000 }))
  phone.backend('GET /users/smartspace/3/appointment/time', ok({ appointmentTimeList: [busy('14:30', '15:00')] }))
  phone.backend('POST /users/smartspace/appointments:valuation', ok({ totalPrice: 12000 }))
  const created = { amount: 12000, orderId: 'pay-1', requestSn: 'sn-1', smartspaceAppointmentId: '7' }
  phone.backend(create, ok(created))
  phone.backend('POST /users/smartspace/appointments/7:renewal', ok(created))
  phone.backend('GET /users/smartspace/appointments/7', ok(booking()))
  phone.backend('GET /users/bills/orders/no-7', ok({ orderId: 'pay-1', requestSn: 'sn-2', orderStatus: 0 }))
})

/**
 * The confirmation takes its period from the address, so a test can start there without the
 * picker. 13:30 to 15:00 makes the 1.5 hours here and the 90 minutes sent to the valuation.
 */
const times = `beginTime=${at('13:30')}&endTime=${at('15:00')}&totalTime=1.5`
const confirmation = `/orderConfirmation?smartclubId=3&packageId=5&${times}`
/**
 * Names match as substrings, and the trailing ~ keeps a time that ends a slot from being taken for
 * one that begins it.
 */
const slot = (picker: Locator, begin: string) => picker.getByRole('button', { name: `${begin}~` })

test('a resident books a package and pays, through a refused cashier and a lost poll', async ({ phone, page }) => {
  let status: AppointmentStatus = 'WAIT_PAY'
  phone.backend('GET /users/smartspace/appointments/7', () => ok(booking({ appointmentStatus: status })))
  await phone.open('/clubBrief?id=3')
  await page.getByRole('button', { name: '预约', exact: true }).tap()

  const picker = page.getByRole('dialog')
  const next = picker.getByRole('button', { name: '下一步' })
  await expect(slot(picker, '14:30')).toBeDisabled()
  await phone.lookAgain()
  // One tap picks 13:30 to 14:00, half of the 60 minutes that the rule demands. Stretching it over
  // the 15:00 slot would cross 14:30 to 15:00, which is taken. With the 14:00 slot it ends at
  // 14:30, just where the taken time begins, and that is allowed.
  await slot(picker, '13:30').tap()
  await next.tap()
  await phone.toast('智慧会所需预约大于1小时，请继续选择时间')
  await slot(picker, '15:00').tap()
  await phone.toast(/部分已被占用/)
  await slot(picker, '14:00').tap()
  await expect(picker).toContainText('06-01 13:30-14:30')
  await next.tap()

  const submit = page.getByRole('button', { name: '提交订单' })
  await expect(page.getByText('￥120.00')).toHaveCount(2)
  // A refused cashier leaves the order standing. Paying later must not create another: it fetches
  // the bill and opens the cashier with the new serial, so one order and two cashier calls are
  // expected.
  await phone.native((shell) => shell.answer('jumpToWXMiniProgram', { fail: '未安装' }))
  await submit.tap()
  await phone.toast('未安装')
  await phone.native((shell) => shell.answer('jumpToWXMiniProgram', { success: '' }))
  // The booking stands, and is paid from where it can be seen.
  await page.getByRole('button', { name: '去支付' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  expect(phone.sent(create).map(({ body }) => body)).toEqual([
    {
      smartspaceId: '3',
      smartspacePackageId: '5',
      appointmentBeginTime: at('13:30'),
      appointmentEndTime: at('14:30'),
      totalPrice: 12000,
      payMode: 1,
      payMethod: 1,
    },
  ])
  const order = 'amount=120.00&orderId=pay-1&smartspaceAppointmentId=7&requestSn='
  const cashier = (serial: string) => [
    { userName: expect.anything(), path: expect.stringContaining(`?${order}${serial}&`) },
  ]
  expect(await phone.called('jumpToWXMiniProgram')).toEqual([cashier('sn-1'), cashier('sn-2')])

  // A failed look shows a message but leaves the screen waiting, and the next one can still report
  // success. The function has to be registered again below because 'lost' has taken its place.
  phone.backend('GET /users/smartspace/appointments/7', 'lost')
  await page.clock.runFor(5000)
  await phone.toast(/404/)
  await expect(page.getByText('支付中')).toBeVisible()
  status = 'WAIT_USED'
  phone.backend('GET /users/smartspace/appointments/7', () => ok(booking({ appointmentStatus: status })))
  await page.clock.runFor(5000)
  await expect(page.getByText('支付成功')).toBeVisible()
  await expect(page.getByText('￥120.00')).toBeVisible()
})

test('back from a payment, nothing can be booked for the apartment that was left meanwhile', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace/appointments/7', ok(booking({ appointmentStatus: 'WAIT_PAY' })))
  await phone.open('/smartClub')
  await expect(page.locator('.title-bar')).toBeVisible()
  // Setting the hash moves the running app on without loading it anew, so the home stays behind it
  // in the history.
  await page.evaluate((address) => (location.hash = address), confirmation)
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  // The new apartment doesn't disturb the wait for the payment, but going back must close the view
  // instead of returning to a confirmation made out for the former one.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } }))
  await expect(page.getByText('支付中')).toBeVisible()
  await page.evaluate(() => history.back())
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  await expect(page.getByRole('button', { name: '提交订单' })).toHaveCount(0)
})

// An unknown price isn't zero, so 免费 must not appear. A tap on submit then fetches the price
// instead of ordering, as the resident hasn't seen it yet; the next tap would be the one to order.
test('no price is shown, and nothing booked, before the price is known', async ({ phone, page }) => {
  phone.backend('POST /users/smartspace/appointments:valuation', { code: 'SYS_0001', desc: '系统繁忙' })
  await phone.open(confirmation)
  await phone.toast('系统繁忙')
  await expect(page.getByText('免费')).toHaveCount(0)
  await expect(page.getByRole('button', { name: '费用明细' })).toBeDisabled()

  phone.backend('POST /users/smartspace/appointments:valuation', ok({ totalPrice: 9000 }))
  const submit = page.getByRole('button', { name: '提交订单' })
  await submit.tap()
  await expect(page.getByText('￥90.00')).toHaveCount(2)
  expect(phone.sent(create)).toEqual([])
  expect(phone.sent('POST /users/smartspace/appointments:valuation').map(({ body }) => body.appointmentTime)).toEqual([
    90, 90,
  ])
})

// A null amount counts as unknown, not as 0, so the cashier opens. A reply with no data at all
// leaves nothing to pay with, though the slot may be booked, so the resident is led to the orders
// to look.
test('a booking whose reply lacks an amount is no free one, and one without a word is to be looked up', async ({
  phone,
  page,
}) => {
  const holed = { amount: null, orderId: 'pay-1', requestSn: 'sn-1', smartspaceAppointmentId: '7' }
  phone.backend(create, ok(holed))
  await phone.open(confirmation)
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  expect(await phone.called('jumpToWXMiniProgram')).toHaveLength(1)

  await phone.native((shell) => shell.pressBack())
  phone.backend(create, ok(null))
  await page.getByRole('button', { name: '提交订单' }).tap()
  await phone.toast(/我的订单/)
  await expect(page.getByRole('tab', { name: '我的订单' })).toBeVisible()
})

test('who goes back while a slot is being booked hears of the booking, and chooses anew', async ({ phone, page }) => {
  let answer = () => {}
  phone.backend(create, async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    return ok({ amount: 12000, orderId: 'pay-1', requestSn: 'sn-1', smartspaceAppointmentId: '7' })
  })
  await phone.open('/clubBrief?id=3')
  await page.getByRole('button', { name: '预约', exact: true }).tap()
  const picker = page.getByRole('dialog')
  await phone.lookAgain()
  await slot(picker, '13:30').tap()
  await slot(picker, '14:00').tap()
  // Choosing goes on, whatever the native app hands over.
  await phone.native((shell) => shell.handOver())
  await expect(picker).toContainText('13:30-14:30')
  await picker.getByRole('button', { name: '下一步' }).tap()
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect.poll(() => phone.sent(create)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  // The choice is kept while the order is pending. Once it succeeds, a message points to the
  // orders, the chosen slot is cleared, and no cashier opens over the screen that the resident
  // went back to.
  await expect(page.getByText('06-01 13:30')).toBeVisible()
  answer()
  await phone.toast(/我的订单/)
  await expect(page.getByText('06-01 13:30')).toHaveCount(0)
  expect(await phone.called('jumpToWXMiniProgram')).toEqual([])
})

test('who comes again before a slot is booked joins its order', async ({ phone, page }) => {
  let answer = () => {}
  phone.backend(create, async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    return ok({ amount: 12000, orderId: 'pay-1', requestSn: 'sn-1', smartspaceAppointmentId: '7' })
  })
  await phone.open('/packageDetail?smartclubId=3&packageId=5')
  const picker = page.getByRole('dialog')
  // Waits for the price before submitting, since a tap without a known price fetches it and orders
  // nothing.
  const submit = async () => {
    await picker.getByRole('button', { name: '下一步' }).tap()
    await expect(page.getByText('￥120.00')).toHaveCount(2)
    await page.getByRole('button', { name: '提交订单' }).tap()
  }
  await page.getByRole('button', { name: '立即预约' }).tap()
  await phone.lookAgain()
  await slot(picker, '13:30').tap()
  await slot(picker, '14:00').tap()
  await submit()
  await expect.poll(() => phone.sent(create)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  // The slots aren't tapped again, as the choice has outlived going back. The second submission is
  // for the same period, joins the request still held, and goes on to the payment with its reply.
  await page.getByRole('button', { name: '立即预约' }).tap()
  await phone.lookAgain()
  await submit()
  // Nothing tells from outside that the second order has joined the first.
  await phone.lookAgain()
  answer()
  await expect(page.getByText('支付中')).toBeVisible()
  expect(phone.sent(create)).toHaveLength(1)
})

test('a renewal that a refused cashier left unpaid is paid, not ordered again', async ({ phone, page }) => {
  // The id is a number here, while orderId in the address is text, so a strict comparison of the
  // raw values would take them for two bookings.
  const renewed = { amount: 12000, orderId: 'pay-1', requestSn: 'sn-1', smartspaceAppointmentId: 7 }
  phone.backend('POST /users/smartspace/appointments/7:renewal', ok(renewed))
  phone.backend('GET /users/bills/orders/pay-1', ok({ orderId: 'pay-1', requestSn: 'sn-2', orderStatus: 0 }))
  await phone.open(`${confirmation}&orderId=7`)
  await phone.native((shell) => shell.answer('jumpToWXMiniProgram', { fail: '未安装' }))
  await page.getByRole('button', { name: '提交订单' }).tap()
  await phone.toast('未安装')
  await phone.native((shell) => shell.answer('jumpToWXMiniProgram', { success: '' }))
  // The handover must not make the confirmation forget its unpaid renewal: the second tap pays
  // that one, and the renewal goes out once.
  await phone.native((shell) => shell.handOver())
  await phone.lookAgain()
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  expect(phone.sent('POST /users/smartspace/appointments/7:renewal')).toHaveLength(1)
})

// The reply names booking 8 and not the renewed 7, so that booking's own status tells whether it
// was paid, and the bill isn't asked.
test('a renewal that is a booking of its own is paid when that booking is', async ({ phone, page }) => {
  const created = { amount: 12000, orderId: 'pay-8', requestSn: 'sn-8', smartspaceAppointmentId: '8' }
  phone.backend('POST /users/smartspace/appointments/7:renewal', ok(created))
  phone.backend('GET /users/smartspace/appointments/8', ok(booking({ id: '8', appointmentStatus: 'WAIT_USED' })))
  await phone.open(`${confirmation}&orderId=7`)
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  await page.clock.runFor(5000)
  await expect(page.getByText('支付成功')).toBeVisible()
  expect(phone.sent('GET /users/bills/orders/pay-8')).toEqual([])
})

test('an impatient second tap, while the space is on its way, is not told that it has no times', async ({ phone, page }) => {
  // Collects the resolvers of both requests for the space, so that the second tap falls while
  // neither has been answered. A space not yet known must not be read as one without times.
  const answers: (() => void)[] = []
  phone.backend('GET /users/smartspace/3', async () => {
    await new Promise<void>((resolve) => answers.push(resolve))
    return ok(space)
  })
  await phone.open('/packageDetail?smartclubId=3&packageId=5')
  const book = page.getByRole('button', { name: '立即预约' })
  await book.tap()
  await expect.poll(() => answers).toHaveLength(2)
  await phone.lookAgain()
  await book.tap()
  await phone.lookAgain()
  answers.splice(0, 2).forEach((answer) => answer())
  await expect(page.getByRole('dialog')).toBeVisible()
  await expect(page.locator('.toast')).toHaveCount(0)
})

test('packages that could not be loaded are asked for again', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace/packages', { code: 'SYS_0001', desc: '系统繁忙' })
  await phone.open('/clubBrief?id=3')
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  phone.backend('GET /users/smartspace/packages', pageOf([{ id: '5', name: '双人对打', price: 6000 }], 1))
  await retry.tap()
  await expect(page.getByText('双人对打')).toBeVisible()
})

test('a running booking is renewed from its end', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace/appointments', pageOf([booking()], 1))
  phone.backend('GET /users/smartspace/appointments/7/renewalTime', ok({ renewalAppointmentTime: 60 }))
  await phone.open('/smartClub')
  await page.getByRole('tab', { name: '我的订单' }).tap()
  const renew = page.getByRole('tabpanel').first().getByRole('button', { name: '续约' })
  await renew.tap()
  await page.getByRole('button', { name: '立即预约' }).tap()

  const picker = page.getByRole('dialog').first()
  await expect(slot(picker, '13:00')).toHaveAttribute('aria-pressed', 'true')
  // A renewal begins where the booking ends, so tapping the earlier 12:30 changes nothing. The
  // 14:00 slot would stretch it to 14:30, 90 minutes against the 60 granted; with the dialog
  // dismissed, the range stands at the permitted hour.
  await slot(picker, '12:30').tap()
  await expect(picker).toContainText('13:00-13:30')
  await slot(picker, '14:00').tap()
  await page.getByRole('button', { name: '取消' }).last().tap()
  await expect(picker).toContainText('13:00-14:00')
  await picker.getByRole('button', { name: '下一步' }).tap()
  await page.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  const [{ body }] = phone.sent('POST /users/smartspace/appointments/7:renewal')
  expect([body.appointmentBeginTime, body.appointmentEndTime]).toEqual([at('13:00'), at('14:00')])

  // The renewed booking runs all the while.
  phone.backend('GET /users/smartspace/appointments/7', ok(booking()))
  // The booking is IN_USE before and after the payment, so its status can't tell and the bill
  // decides: 0 keeps the screen waiting, 1 ends it. The amount shown is the bill's 6000, not the
  // order's 12000.
  const payment = 'GET /users/bills/orders/pay-1'
  phone.backend(payment, ok({ orderStatus: 0 }))
  await page.clock.runFor(5000)
  await expect.poll(() => phone.sent(payment)).toHaveLength(1)
  await phone.arrived()
  await expect(page.getByText('支付中')).toBeVisible()
  phone.backend(payment, ok({ orderStatus: 1, orderAmount: 6000 }))
  await page.clock.runFor(5000)
  await expect(page.getByText('￥60.00')).toBeVisible()
})

test('what was done in a web view over the native list is known there', async ({ phone, page }) => {
  const records = 'GET /users/smartspace/appointments'
  phone.backend(records, pageOf([booking()], 1))
  phone.backend('GET /users/smartspace/appointments/7/renewalTime', ok({ renewalAppointmentTime: 60 }))
  await phone.open('/clubOrder')
  const renew = page.getByRole('button', { name: '续约' })
  await expect(renew).toBeVisible()
  // Extended by an hour, as the list doesn't know yet.
  phone.backend('GET /users/smartspace/appointments/7', ok(booking({ appointmentEndTime: at('14:00') })))
  await renew.tap()
  // Renewing looks the booking up first, so the address carries the new end of 14:00 and not the
  // 13:00 of the list. As text, the nested arguments can be searched in one go.
  await expect
    .poll(async () => JSON.stringify(await phone.called('jumpPage')))
    .toContain(`renewStartTime=${at('14:00')}&renewAppointmentMaxTime=60`)

  const finished = { appointmentStatus: 'FINISH', appointmentEndTime: at('12:00') } as const
  phone.backend(records, pageOf([booking(finished)], 1))
  // Becoming visible is the list's cue to load again, and the event is sent by hand here. Changing
  // the tab asks again as well, which is how the review becomes known below.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  const review = page.getByRole('button', { name: '评价', exact: true })
  await expect(review).toBeVisible()
  phone.backend(records, pageOf([booking({ ...finished, commentStatus: 'ALREADY_COMMENT' })], 1))
  await page.getByRole('tab', { name: '全部' }).tap()
  await expect(review).toHaveCount(0)
})

// With no renewal time in the reply, the picker isn't offered; booking anew leads to the page of
// the space instead.
test('a booking without a word on its renewal can only be booked anew', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace/appointments', pageOf([booking()], 1))
  phone.backend('GET /users/smartspace/appointments/7/renewalTime', ok({}))
  await phone.open('/smartClub')
  await page.getByRole('tab', { name: '我的服务' }).tap()
  await page.getByRole('button', { name: '续约' }).last().tap()
  await page.getByRole('button', { name: '重新预约' }).tap()
  await expect(page.getByText('会所详情')).toBeVisible()
})

test('the running booking is looked up at every whole minute, while it is looked at', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace/appointments', pageOf([booking()], 1))
  await phone.open('/smartClub')
  await page.getByRole('tab', { name: '我的服务' }).tap()
  await expect(page.getByText('06/01 11:00至06/01 13:00')).toBeVisible()
  // The orderField parameter sets the look-ups of the running booking apart from other requests to
  // the same route.
  const lookUps = async () => {
    await phone.arrived()
    return phone.sent('GET /users/smartspace/appointments').filter(({ query }) => query.has('orderField')).length
  }
  expect(await lookUps()).toBe(1)
  // Stops two seconds before the minute: nothing goes out at 12:10:59, one look-up at 12:11:00 and
  // another at 12:12:00. With a different tab in front, two more minutes pass without one.
  await page.clock.pauseAt(at('12:10:58'))
  await page.clock.runFor(1000)
  expect(await lookUps()).toBe(1)
  await page.clock.runFor(1000)
  expect(await lookUps()).toBe(2)
  await page.clock.runFor(60_000)
  expect(await lookUps()).toBe(3)
  await page.getByRole('tab', { name: '智慧会所' }).tap()
  await page.clock.runFor(120_000)
  expect(await lookUps()).toBe(3)
})

test('the home is not covered for what the screen before it was waiting for', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace', ok({ elements: [space] }))
  let answer = () => {}
  phone.backend('GET /users/smartspace/packages', async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    return pageOf([], 0)
  })
  await phone.open('/smartClub')
  await page.getByText('会所二层').tap()
  await expect(page.getByText('会所详情')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('会所详情')).toHaveCount(0)
  // The reply comes after the screen that asked for it has gone, and neither the wait nor its end
  // may leave the notice over the home.
  answer()
  await phone.arrived()
  await expect(page.getByText('请稍等')).toHaveCount(0)
})

test('the home shows the spaces of the community that the resident has moved to', async ({ phone, page }) => {
  phone.backend('GET /users/smartspace', ok({ elements: [{ ...space, name: '游泳池' }] }))
  await phone.open('/smartClub')
  await expect(page.getByText('游泳池')).toBeVisible()
  phone.backend('GET /users/smartspace', ok({ elements: [{ ...space, name: '阅览室' }] }))
  // The handover alone has to fetch the spaces again and drop those of the former community.
  await phone.native((shell) => shell.handOver({ asset: { id: '9', communityId: '9' } }))
  await expect(page.getByText('阅览室')).toBeVisible()
  await expect(page.getByText('游泳池')).toHaveCount(0)
})

test.describe('how a payment went', () => {
  // CANCEL doesn't tell by itself how the payment went: with a payTime the booking had been paid,
  // without one it had not.
  const cases: [string, Partial<SmartspaceAppointment>, string][] = [
    ['cancelled and never paid', { appointmentStatus: 'CANCEL' }, '支付失败'],
    ['cancelled after it was paid', { appointmentStatus: 'CANCEL', payTime: 1 }, '支付成功'],
    ['too late', { appointmentStatus: 'PAY_TIMEOUT' }, '支付失败'],
  ]
  for (const [name, changes, text] of cases) {
    test(name, async ({ phone, page }) => {
      phone.backend('GET /users/smartspace/appointments/7', ok(booking(changes)))
      // An amount of 0.00 is still waited for, unlike the plain 0 below, so the result comes from
      // the look after five seconds.
      await phone.open('/payResult?id=7&orderAmount=0.00')
      await expect(page.getByText('支付中')).toBeVisible()
      await page.clock.runFor(5000)
      await expect(page.getByText(text)).toBeVisible()
    })
  }

  // With 0 there is nothing to wait for. The clock runs past the five-second mark to show that no
  // look is made.
  test('free', async ({ phone, page }) => {
    await phone.open('/payResult?id=7&orderAmount=0')
    await expect(page.getByText('支付成功')).toBeVisible()
    await page.clock.runFor(6000)
    await phone.arrived()
    expect(phone.sent('GET /users/smartspace/appointments/7')).toEqual([])
  })
})
