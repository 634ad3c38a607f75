/*
 * Plays through what happens to a club booking once it has been made: paying late or twice,
 * cancelling with a fee, entering, reviewing. Tests script the backend by route with
 * phone.backend, where a later reply for a route replaces the earlier one, then tap through a
 * screen and count what went out with phone.sent and phone.called. A reply that is a function is
 * worked out at the request, so a test can change a variable or hold the answer back. Where a test
 * moves time, the page's clock is installed before the screen opens.
 */
import { expect, type Phone, test } from './phone'
import { scan } from './scanner'
import { ok } from '@/core/mock/envelope'

const minute = 60_000
const noon = new Date(2026, 4, 6, 12).getTime()
const detail = 'GET /users/smartspace/appointments/7'
const cancel = 'POST /users/smartspace/appointments/7:cancel'
const rule = { beforeStartRefundRatio: 10, afterStartRefundRatio: 30, unusedRefundRatio: 100 }

/**
 * Begins 31 minutes after noon, one minute outside the last half hour with its higher fee, so
 * moving the clock by two minutes changes the fee. The price of 1001 fen makes rounding show. The
 * changes are spread last and win over the defaults, which describe a paid booking.
 */
const bookingOf = (changes: object) => ({
  id: '7',
  orderNo: 'NO-7',
  appointmentStatus: 'WAIT_USED',
  appointmentBeginTime: noon + 31 * minute,
  appointmentEndTime: noon + 91 * minute,
  totalPrice: 1001,
  createdTime: noon,
  smartspaceId: 's',
  smartspaceData: { name: '羽毛球馆' },
  packageData: { id: 'p', name: '单人练习' },
  deviceDataList: [{}],
  ...changes,
})
const space = (phone: Phone, reply: object) => phone.backend('GET /users/smartspace/s', reply)

test.describe('the time to pay ends', () => {
  const unpaid = { appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 3 * minute }

  // The end of the countdown doesn't cancel by itself: the page asks for the booking again and
  // goes by the time left in that reply. First the backend still grants three minutes, so the
  // countdown starts over; then it says 0, and the booking is cancelled and the view closed.
  test('an unpaid booking is cancelled', async ({ phone, page }) => {
    phone.backend(detail, ok(bookingOf(unpaid)))
    phone.backend(cancel, ok())
    await page.clock.install({ time: noon })
    await phone.open('/orderDetail?id=7')
    await expect(page.getByText(/剩余支付时间：00:0[23]/)).toBeVisible()
    // The phone's clock has been set forward.
    await page.clock.fastForward(3 * minute)
    await expect.poll(() => phone.sent(detail)).toHaveLength(2)
    await expect(page.getByText(/剩余支付时间：00:0[23]/)).toBeVisible()
    expect(phone.sent(cancel)).toHaveLength(0)
    phone.backend(detail, ok(bookingOf({ ...unpaid, remainingPaymentTime: 0 })))
    await page.clock.fastForward(3 * minute)
    await expect.poll(() => phone.sent(cancel)).toHaveLength(1)
    await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  })

  // The second look finds the default WAIT_USED in one case and fails in the other. Neither says
  // that the booking is unpaid with no time left, so nothing is cancelled, and the failed look
  // doesn't replace the page with an error.
  for (const [name, later] of [
    ['just paid', ok(bookingOf({}))],
    ['asked for in vain', 'lost'],
  ] as const) {
    test(`a booking that was ${name} is not`, async ({ phone, page }) => {
      phone.backend(detail, ok(bookingOf(unpaid)))
      await page.clock.install({ time: noon })
      await phone.open('/orderDetail?id=7')
      await expect(page.getByText(/剩余支付时间/)).toBeVisible()
      phone.backend(detail, later)
      await page.clock.fastForward(3 * minute)
      await expect.poll(() => phone.sent(detail).length).toBeGreaterThan(1)
      await phone.arrived()
      await expect(page.getByText('页面加载失败')).toHaveCount(0)
      expect(phone.sent(cancel)).toHaveLength(0)
    })
  }
})

test('a booking whose time ends on the way to the cashier is cancelled only if that refuses', async ({ phone, page }) => {
  phone.backend(detail, ok(bookingOf({ appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 10_000 })))
  phone.backend(cancel, ok())
  // Holding the bill back keeps the payment on its way while the ten seconds run out. Until the
  // request has come in, answer does nothing, hence the poll for that request before it is called;
  // otherwise the payment would hang.
  let answer = () => {}
  phone.backend('GET /users/bills/orders/NO-7', async () => {
    await new Promise<void>((resolve) => (answer = resolve))
    return ok({ orderId: 'o', requestSn: 'sn', orderStatus: 0 })
  })
  await page.clock.install({ time: noon })
  await phone.open('/orderDetail?id=7')
  await phone.native((shell) => shell.answer('jumpToWXMiniProgram', { fail: '未安装' }))
  await page.getByRole('button', { name: '去支付' }).tap()
  await expect.poll(() => phone.sent('GET /users/bills/orders/NO-7')).toHaveLength(1)
  phone.backend(detail, ok(bookingOf({ appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 0 })))
  await page.clock.runFor(10_000)
  await phone.arrived()
  // The countdown has ended, yet the booking isn't asked for again while the payment is pending.
  // The cancellation follows once the cashier has refused.
  expect(phone.sent(detail)).toHaveLength(1)
  answer()
  await phone.toast('未安装')
  await page.clock.runFor(1000)
  await expect.poll(() => phone.sent(cancel)).toHaveLength(1)
})

// An unpaid booking is cancelled after a single question, with no fee screen in between, and the
// home must come back with the orders tab still selected.
test('who cancels comes back to the home as it was left', async ({ phone, page }) => {
  const unpaid = bookingOf({ appointmentStatus: 'WAIT_PAY' })
  phone.backend('GET /users/smartspace/appointments', ok({ elements: [unpaid] }))
  phone.backend(detail, ok(unpaid))
  phone.backend(cancel, ok())
  await phone.open('/smartClub')
  const orders = page.getByRole('tab', { name: '我的订单' })
  await orders.tap()
  await page.getByText('订购套餐').first().tap()
  await page.getByRole('button', { name: '取消预约' }).tap()
  await phone.lookAgain()
  await page.getByRole('button', { name: '不预约了' }).tap()
  await expect(orders).toHaveAttribute('aria-selected', 'true')
  expect(phone.sent(cancel)).toHaveLength(1)
})

test('nothing is cancelled behind the back of who leaves while the booking is asked for', async ({ phone, page }) => {
  const unpaid = ok(bookingOf({ appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 3 * minute }))
  phone.backend('GET /users/smartspace/appointments', ok({ elements: [bookingOf({})] }))
  phone.backend(detail, unpaid)
  await page.clock.install({ time: noon })
  await phone.open('/evaluationSuccess')
  await page.getByText('羽毛球馆').tap()
  await expect(page.getByText(/剩余支付时间/)).toBeVisible()
  let answerLate = () => {}
  // Holds the look made at the end of the countdown until the screen has been left, so that its
  // reply arrives with the detail gone.
  phone.backend(detail, async () => {
    await new Promise<void>((resolve) => (answerLate = resolve))
    return unpaid
  })
  await page.clock.fastForward(3 * minute)
  await expect.poll(() => phone.sent(detail)).toHaveLength(2)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText(/剩余支付时间/)).toHaveCount(0)
  // Listening starts before the reply is released, or the response could slip by. The pattern ends
  // at the id and so doesn't match the cancellation, whose address goes on with :cancel.
  const answered = page.waitForResponse(/appointments\/7$/)
  answerLate()
  await answered
  await phone.arrived()
  expect(phone.sent(cancel)).toHaveLength(0)
  await expect(page.getByText('评价成功')).toBeVisible()
})

// Bill status 1 keeps the cashier shut although the booking still says WAIT_PAY. Tapping cancel
// later looks the booking up again, finds it paid and names the fee, while the screen still shows
// the old status.
test('a booking that was paid since it was shown is neither paid again nor cancelled for free', async ({ phone, page }) => {
  const unpaid = bookingOf({ appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 3 * minute })
  phone.backend('GET /users/bills/orders/NO-7', ok({ orderId: 'o', requestSn: 'sn', orderStatus: 1 }))
  phone.backend(detail, ok(unpaid))
  // The space is gone, but not the terms on which it was booked.
  space(phone, { code: 'SYS_0070' })
  await page.clock.install({ time: noon })
  await phone.open('/orderDetail?id=7')
  await page.getByRole('button', { name: '去支付' }).tap()
  await expect(page.getByText('支付中')).toBeVisible()
  expect(await phone.called('jumpToWXMiniProgram')).toEqual([])

  await page.getByRole('button', { name: '查看订单' }).tap()
  await expect(page.getByRole('heading', { name: '待支付' })).toBeVisible()
  // The space answers with an error, so the terms come from the booking's own ruleData. At noon
  // the begin is 31 minutes off, hence 10%.
  phone.backend(detail, ok(bookingOf({ ruleData: rule })))
  await page.getByRole('button', { name: '取消预约' }).tap()
  await expect(page.getByText('支付金额价格10%')).toBeVisible()
})

// The second number is the expected count of cashier calls and, as 0 is falsy, also picks the
// title. Both statuses end on the screen that waits for the payment.
for (const [orderStatus, cashiers] of [[2, 1], [4, 0]]) {
  const opens = cashiers ? 'opens the cashier' : 'is not paid again'
  test(`an unpaid booking whose payment has status ${orderStatus} ${opens}`, async ({ phone, page }) => {
    phone.backend('GET /users/bills/orders/NO-7', ok({ orderId: 'o', requestSn: 'sn', orderStatus }))
    phone.backend(detail, ok(bookingOf({ appointmentStatus: 'WAIT_PAY', remainingPaymentTime: 3 * minute })))
    await phone.open('/orderDetail?id=7')
    await page.getByRole('button', { name: '去支付' }).tap()
    await expect(page.getByText('支付中')).toBeVisible()
    expect(await phone.called('jumpToWXMiniProgram')).toHaveLength(cashiers)
  })
}

test('nobody pays for a booking that was cancelled since it was listed', async ({ phone, page }) => {
  let booking = bookingOf({ appointmentStatus: 'WAIT_PAY' })
  phone.backend('GET /users/smartspace/appointments', () => ok({ elements: [booking] }))
  phone.backend(detail, () => ok(booking))
  // Status 2 would open the cashier, as the test above shows, so it is the fresh look at the
  // booking that has to stop the payment.
  phone.backend('GET /users/bills/orders/NO-7', ok({ orderId: 'o', requestSn: 'sn', orderStatus: 2 }))
  await phone.open('/clubOrder')
  const pay = page.getByRole('button', { name: '去支付' })
  await expect(pay).toBeVisible()
  booking = bookingOf({ appointmentStatus: 'PAY_TIMEOUT' })
  await pay.tap()
  await phone.toast(/预约已取消/)
  await expect(page.getByRole('button', { name: '再次预约' })).toBeVisible()
  expect(await phone.called('jumpToWXMiniProgram')).toEqual([])
})

// One step back from the cancellation leads to the detail, two lead to the list. Either must show
// the old status first and change when the late reply comes, without being opened anew.
for (const [place, stepsBack] of [['detail', 1], ['list', 2]] as const) {
  test(`a booking that is cancelled only after going back shows so in the ${place}`, async ({ phone, page }) => {
    // No clock is installed here, so the begin follows the real time: an hour ahead, clear of the
    // last half hour.
    const appointmentBeginTime = Date.now() + 60 * minute
    let booking = bookingOf({ appointmentBeginTime, appointmentEndTime: appointmentBeginTime + 60 * minute })
    phone.backend('GET /users/smartspace/appointments', () => ok({ elements: [booking] }))
    phone.backend(detail, () => ok(booking))
    space(phone, ok({ id: 's', smartspaceRule: rule }))
    let answer = () => {}
    phone.backend(cancel, async () => {
      await new Promise<void>((resolve) => (answer = resolve))
      // Changed before the reply is returned, so a screen that looks again on hearing it finds the
      // new status.
      booking = { ...booking, appointmentStatus: 'CANCEL' }
      return ok()
    })
    await phone.open('/smartClub')
    await page.getByRole('tab', { name: '我的订单' }).tap()
    await page.getByText('订购套餐').first().tap()
    await page.getByRole('button', { name: '取消预约' }).tap()
    await phone.lookAgain()
    await page.getByRole('button', { name: '不预约了' }).tap()
    await page.getByRole('button', { name: '取消预约订单' }).tap()
    await expect.poll(() => phone.sent(cancel)).toHaveLength(1)

    const status = page.locator(place === 'list' ? '.booking-status' : '.order-title')
    for (let step = 0; step < stepsBack; step++) {
      await phone.native((shell) => shell.pressBack())
      await phone.lookAgain()
    }
    await expect(status).toHaveText('待使用')
    await phone.arrived()
    answer()
    await expect(status).toHaveText('已取消')
  })
}

test('a cancellation names the fee of the moment and gives back the rest, to the fen', async ({ phone, page }) => {
  phone.backend(detail, ok(bookingOf({})))
  space(phone, { code: 'SYS_0001', desc: '系统繁忙' })
  await page.clock.install({ time: noon })
  await phone.open('/orderDetail?id=7')
  const ask = page.getByRole('button', { name: '取消预约' })
  await ask.tap()
  await phone.toast('系统繁忙')
  await expect(page.getByRole('button', { name: '不预约了' })).toHaveCount(0)

  space(phone, ok({ id: 's', smartspaceRule: rule }))
  await ask.tap()
  await expect(page.getByText('支付金额价格10%')).toBeVisible()
  // The half hour before the begin has come while the question was open.
  await page.clock.setSystemTime(noon + 2 * minute)
  // With 29 minutes left, the agreement to 10% no longer counts: the question comes back with 30%
  // and needs a second yes.
  await page.getByRole('button', { name: '不预约了' }).tap()
  await expect(page.getByText('支付金额价格30%')).toBeVisible()
  await page.waitForTimeout(400)
  await page.getByRole('button', { name: '不预约了' }).tap()
  // 30% of 1001 fen is 300.3, kept as 300, so 701 are given back and both amounts add up to the
  // price.
  await expect(page.getByText('￥7.01')).toBeVisible()
  await page.getByRole('button', { name: '明细' }).tap()
  await expect(page.getByText('￥3.00')).toBeVisible()
  phone.backend(cancel, ok())
  await page.getByRole('button', { name: '取消预约订单' }).tap()
  await expect(page.getByRole('heading', { name: '待使用' })).toBeVisible()
  expect(phone.sent(cancel)).toHaveLength(1)
})

test('a fee that has risen is agreed to before the cancellation, which is offered once', async ({ phone, page }) => {
  let booking = bookingOf({})
  phone.backend(detail, () => ok(booking))
  phone.backend(cancel, () => {
    booking = bookingOf({ appointmentStatus: 'WAIT_REFUND' })
    return ok()
  })
  space(phone, ok({ id: 's', smartspaceRule: rule }))
  await page.clock.install({ time: noon })
  await phone.open('/orderDetail?id=7')
  await page.getByRole('button', { name: '取消预约' }).tap()
  await phone.lookAgain()
  await page.getByRole('button', { name: '不预约了' }).tap()
  await expect(page.getByText('￥9.01')).toBeVisible()
  await page.clock.setSystemTime(noon + 2 * minute)
  const confirm = page.getByRole('button', { name: '取消预约订单' })
  // Neither tap may cancel: the first finds that the fee has gone from 10% to 30% and shows the
  // new refund, and the second, coming at once, must not pass for agreement to it.
  await confirm.dblclick()
  await phone.toast(/30%/)
  await expect(page.getByText('￥7.01')).toBeVisible()
  expect(phone.sent(cancel)).toHaveLength(0)
  await page.clock.runFor(1000)
  await confirm.tap()
  await expect(page.getByText('待退款')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('退款金额')).toBeVisible()
  await expect(confirm).toHaveCount(0)
})

test('an entrance code that fails is asked for again, and scanners read it', async ({ phone, page }) => {
  const code = 'POST /open/publics/access/qrcode:refresh'
  phone.backend(detail, ok(bookingOf({})))
  phone.backend(code, 'lost')
  await phone.open('/entranceCode?id=7')
  await expect(page.getByText('获取失败')).toBeVisible()
  // A month and an hour of one digit, with minutes and seconds below ten, show the format: only
  // the latter two are padded.
  const expiredTime = new Date(2025, 0, 15, 9, 5, 7).getTime()
  phone.backend(code, ok({ content: 'door-7', expiredTime }))
  await page.getByRole('button', { name: '刷新' }).tap()
  await expect(page.getByText('于2025-1-15 9:05:07过期')).toBeVisible()
  expect(await scan(page.locator('.entrance-code img'))).toBe('door-7')
  expect(phone.sent(code)[0].body).toEqual({ resourceId: '7', resourceType: 1 })
})

test('a review with a picture that fails first is sent once', async ({ phone, page }) => {
  const send = 'POST /users/smartspace/comments'
  phone.backend(send, ok())
  await page.clock.install({ time: noon })
  await phone.open('/evaluation?smartClubId=s&smartClubName=球馆&smartspaceAppointmentId=7')
  const publish = page.getByRole('button', { name: '发布' })
  await expect(publish).toBeVisible()
  // With the clock standing still, the gap between the first taps is what runFor adds, not the
  // speed of the test: 1.2 seconds is still too soon. The later taps on the button get at least 2
  // seconds.
  await page.clock.pauseAt(noon + minute)
  await publish.tap()
  await phone.toast('请选择使用满意度')
  await page.clock.runFor(1200)
  await publish.tap()
  await phone.toast('点击过快，请稍后再试')
  await page.clock.resume()
  await page.clock.resume()
  await page.getByRole('button', { name: '4' }).tap()
  await page.locator('.picture-grid button').first().tap()
  await page.getByText('相册').tap()
  // A failed upload holds the whole review back, so that tap ends in a message. Once uploads work
  // again, the next tap sends one review with both pictures.
  await phone.native((shell) => (shell.failingUploads = [0]))
  await page.clock.runFor(2000)
  await publish.tap()
  await phone.toast(/上传/)
  await phone.native((shell) => (shell.failingUploads = []))
  await page.clock.runFor(2000)
  await publish.tap()
  await expect(page.getByText('评价成功')).toBeVisible()
  expect(phone.sent(send).map(({ body }) => body)).toEqual([
    {
      smartspaceId: 's',
      score: 4,
      content: '',
      imageKeys: ['picture-0', 'picture-1'],
      smartspaceAppointmentId: '7',
    },
  ])
})

test('the native list opens everything in web views of its own', async ({ phone, page }) => {
  const over = { appointmentStatus: 'FINISH', appointmentBeginTime: 1, appointmentEndTime: 2 }
  // The & and # check that the address is encoded: put in raw, the name would end before the &.
  const booking = bookingOf({ ...over, smartspaceData: { name: '球馆 & 吧#1' } })
  phone.backend('GET /users/smartspace/appointments', ok({ elements: [booking] }))
  await phone.open('/clubOrder')
  await page.getByRole('button', { name: '评价', exact: true }).tap()
  const [[target]] = (await phone.called('jumpPage')) as [[{ view: string; data: { path: string } }]]
  const [path, query] = target.data.path.split('?')
  expect([target.view, path]).toEqual(['cordovaView', 'Evaluation'])
  expect(new URLSearchParams(query).get('smartClubName')).toBe('球馆 & 吧#1')
})
