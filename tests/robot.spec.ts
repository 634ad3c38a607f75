/*
 * Follows a resident who calls a delivery robot, from choosing a slot to cancelling or deleting
 * the order. `robotOf` sets up a backend around one order object, which the tests change to move
 * the robot on; the page learns of it by a push, by asking again in time, or after its own
 * requests. Many tests lose or delay a reply, because the order may have changed all the same and
 * the page must find that out instead of calling twice. The clock is set before the page opens
 * wherever the day and the slots matter.
 */
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const hour = 3_600_000
/**
 * Months count from zero, so this is the 6th of May at noon, in the time zone of the test process.
 */
const noon = new Date(2026, 4, 6, 12).getTime()
/**
 * `begin` counts hours from noon: `slot(2)` is 14:00 to 15:00 today and `slot(26)` the same hour
 * tomorrow. A slot with a remaining number of 0 is full.
 */
const slot = (begin: number, remainingNumber = 2) => ({
  appointmentStartTime: noon + begin * hour,
  appointmentEndTime: noon + (begin + 1) * hour,
  remainingNumber,
})
/**
 * The slot at 13:00 is full, so the screen starts with the one at 14:00 today. A test that books
 * tomorrow's slot can thus tell a kept choice from the default.
 */
const config = {
  robotStatus: 'ONLINE',
  chargeStatus: 'UNCHARGED',
  currentPower: 90,
  waitingNumber: 0,
  workTimeList: [{ weekday: 1, workStartTime: '09:00', workEndTime: '21:00' }],
  appointmentTimeList: [slot(1, 0), slot(2), slot(26)],
}
const book = 'POST /users/robot/appointment'
const cancel = 'POST /users/robot:cancelAppointment'

/** A backend with one order, whose status the test moves on. */
function robotOf(phone: Phone, status: string) {
  // Has two keys that must not be mixed up: the record's `id` is used for deleting, `orderNo` for
  // the detail and for cancelling.
  const order = {
    id: 'record-1',
    orderNo: 'NO-1',
    status,
    communityName: '和风花园',
    apartmentName: '1801',
    createdTime: noon - 24 * hour,
    startTime: noon + 2 * hour,
    endTime: noon + 3 * hour,
    verifyCode: null as string | null,
    waitNumber: 3,
    orderHistoryDataList: [{ status: 'ORDER_SUCCESS', time: noon }],
  }
  phone.backend('GET /users/robot/config', ok(config))
  // Answers are made on each request from the returned object, so a test can change `order` at any
  // time without setting the reply again.
  phone.backend('GET /users/robot/appointment', () => ok({ elements: [order], totalPages: 1 }))
  phone.backend('GET /users/robot/appointment/NO-1', () => ok(order))
  return order
}

test('a resident chooses a slot, is refused, calls, follows the robot and cancels', async ({ phone, page }) => {
  // Fixes what the page takes for the present but lets its timers run on.
  await page.clock.setFixedTime(noon)
  const order = robotOf(phone, 'ORDER_FINISH')
  await phone.open('/robotService')
  await page.getByText('5月06日 14:00-15:00').tap()
  await page.getByRole('button', { name: '明天(05-07)' }).tap()
  await page.getByRole('button', { name: '14:00~15:00 剩余' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('已选择预约时间')).toBeVisible()

  phone.backend(book, { code: 'ROBOT_1', desc: '该时段已约满' })
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await phone.toast('该时段已约满')
  // The refusal must not reset the choice to the default slot of today.
  await expect(page.getByText('5月07日 14:00-15:00')).toBeVisible()

  // The pause keeps the call under way long enough for the next tap on the button, which must not
  // open a second question.
  phone.backend(book, async () => {
    await new Promise((resolve) => setTimeout(resolve, 300))
    order.status = 'ORDER_SUCCESS'
    return ok()
  })
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await expect(page.getByRole('button', { name: '确认呼叫' })).toHaveCount(0)
  await expect(page.getByText('前面还有 3 单')).toBeVisible()
  const window = { appointmentStartTime: noon + 26 * hour, appointmentEndTime: noon + 27 * hour }
  // One body is of the refused call and one of the accepted call. Both hold the chosen slot of
  // tomorrow, 26 hours after noon.
  expect(phone.sent(book).map(({ body }) => body)).toEqual([window, window])

  // The order changes before the push, as the code 4711 is found only in the order and the push
  // brings just a status.
  Object.assign(order, { status: 'ROBOT_ARRIVING', verifyCode: '4711' })
  await phone.native((shell) => shell.push('changeRobotStatus', '"ROBOT_ARRIVING"'))
  await expect(page.getByText('4711')).toBeVisible()
  await expect(page.getByRole('button', { name: '呼叫机器人' })).toHaveCount(0)

  Object.assign(order, { status: 'ORDER_SUCCESS', verifyCode: null })
  // The status comes here as a bare word and above as JSON with quotes. The page has to understand
  // both.
  await phone.native((shell) => shell.push('changeRobotStatus', 'ORDER_SUCCESS'))
  await page.getByRole('button', { name: '取消预约' }).tap()
  phone.backend(cancel, () => ((order.status = 'ORDER_CANCELED'), ok()))
  // The button on the page and the one in the question have the same name. The one in the question
  // comes later in the document.
  await page.getByRole('button', { name: '取消预约' }).last().tap()
  await expect(page.getByText('空闲中，可立即呼叫')).toBeVisible()
  expect(phone.sent(cancel).map(({ body }) => body)).toEqual([{ orderNo: 'NO-1' }])
})

test('a slot that is chosen while the robot is being asked stays chosen, and is what the call books', async ({
  phone,
  page,
}) => {
  await page.clock.setFixedTime(noon)
  robotOf(phone, 'ORDER_FINISH')
  // A robot that idles heeds no push.
  phone.backend('GET /users/robot/config', ok({ ...config, waitingNumber: 5 }))
  let answer = () => {}
  let isAsked = false
  await phone.open('/robotService')
  await page.getByText('5月06日 14:00-15:00').tap()
  // Set only after the screen has opened, so that the question caused by the push is the one that
  // hangs.
  phone.backend('GET /users/robot/config', async () => {
    isAsked = true
    await new Promise<void>((resolve) => (answer = resolve))
    return ok({ ...config, waitingNumber: 5 })
  })
  await page.getByRole('button', { name: '明天(05-07)' }).tap()
  await page.getByRole('button', { name: '14:00~15:00 剩余' }).tap()
  await phone.native((shell) => shell.push('changeRobotStatus', 'ORDER_FINISH'))
  // Makes sure that the question is under way before the slot is confirmed. Otherwise the answer
  // might come first and the test would prove nothing.
  await expect.poll(() => isAsked).toBe(true)
  await page.getByRole('button', { name: '确定' }).tap()
  answer()
  await phone.arrived()
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await phone.toast('呼叫成功')
  // 26 hours after noon is tomorrow's slot. A choice overwritten by the late answer would give
  // today's, 2 hours after noon.
  expect(phone.sent(book)[0].body.appointmentStartTime).toBe(noon + 26 * hour)
})

test('a refused call says why, also where the native app wants to hear of no failure', async ({ phone, page }) => {
  await page.clock.setFixedTime(noon)
  robotOf(phone, 'ORDER_FINISH')
  phone.backend(book, { code: 'ROBOT_1', desc: '该时段已约满' })
  await phone.open('/robotService', { appInfo: { showToast: false } })
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await phone.toast('该时段已约满')
})

for (const lost of ['call', 'look at the orders'] as const) {
  test(`after a lost ${lost} nobody calls a second robot: the orders are read first`, async ({ phone, page }) => {
    await page.clock.setFixedTime(noon)
    const order = robotOf(phone, 'ORDER_FINISH')
    await phone.open('/robotService')
    await expect(page.getByText('5月06日 14:00-15:00')).toBeVisible()
    // The order is made in both cases. What gets lost is either the reply to the call or, after a
    // good reply, the look at the orders that follows.
    phone.backend(book, () => {
      phone.backend('GET /users/robot/appointment', 'lost')
      order.status = 'ORDER_SUCCESS'
      return lost === 'call' ? 'lost' : ok()
    })
    await page.getByRole('button', { name: '呼叫机器人' }).tap()
    await page.getByRole('button', { name: '确认呼叫' }).tap()
    if (lost !== 'call') await phone.toast('呼叫成功')
    const again = page.getByRole('button', { name: '重试' })
    await expect(again).toBeVisible()
    // As long as the orders are unknown there must be no button for calling, since an order may
    // already exist.
    await expect(page.getByRole('button', { name: '呼叫机器人' })).toHaveCount(0)
    phone.backend('GET /users/robot/appointment', () => ok({ elements: [order] }))
    await again.tap()
    await expect(page.getByText('前面还有 3 单')).toBeVisible()
    expect(phone.sent(book)).toHaveLength(1)
  })
}

test('a call or a cancellation of which only the reply is lost shows, and the robot is followed', async ({ phone, page }) => {
  // Installs a clock that the test can move, because the page is to ask again by its own timer.
  await page.clock.install({ time: noon })
  const order = robotOf(phone, 'ORDER_FINISH')
  // Gives a handler that carries out the change and then loses the reply, so the page can learn
  // the outcome only by reading the orders.
  const arrivesAs = (status: string) => () => ((order.status = status), 'lost' as const)
  phone.backend(book, arrivesAs('ORDER_SUCCESS'))
  phone.backend(cancel, arrivesAs('ORDER_CANCELED'))
  await phone.open('/robotService')
  await page.getByText('5月06日 14:00-15:00').tap()
  await page.getByRole('button', { name: '14:00~15:00 剩余' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await expect(page.getByText('前面还有 3 单')).toBeVisible()
  order.waitNumber = 2
  // Just over a minute passes without any push, and the page must have asked again by itself.
  await page.clock.runFor(61_000)
  await expect(page.getByText('前面还有 2 单')).toBeVisible()

  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('button', { name: '取消预约' }).last().tap()
  await expect(page.getByText('空闲中，可立即呼叫')).toBeVisible()
})

test('an order that is cancelled or deleted behind its resident’s back is known where they are by then', async ({
  phone,
  page,
}) => {
  await page.clock.setFixedTime(noon)
  const order = robotOf(phone, 'ORDER_SUCCESS')
  let answer = () => {}
  // Each request puts its own release into `answer`. It is therefore called once the request has
  // been seen, and before the next one replaces it.
  const late = () => new Promise<object>((resolve) => (answer = () => resolve(ok())))
  phone.backend(cancel, late)
  phone.backend('DELETE /users/robot/appointment/record-1', late)

  await phone.open('/robotService')
  await page.getByRole('button', { name: '预约成功', exact: true }).tap()
  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('button', { name: '取消预约' }).last().tap()
  await expect.poll(() => phone.sent(cancel)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('前面还有 3 单')).toBeVisible()
  // The order changes before the answer is let go, because the screen reads the orders again when
  // the answer arrives.
  order.status = 'ORDER_CANCELED'
  answer()
  await expect(page.getByText('空闲中，可立即呼叫')).toBeVisible()

  await page.getByText('更多').tap()
  await page.getByRole('button', { name: '预约时间: 2026-05-06' }).tap()
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '删除' }).last().tap()
  await expect.poll(() => phone.sent('DELETE /users/robot/appointment/record-1')).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '预约时间: 2026-05-06' }).waitFor()
  // The list must be empty before the deletion is confirmed, as the confirmation is what makes the
  // screen ask for it.
  phone.backend('GET /users/robot/appointment', ok({ elements: [] }))
  answer()
  await expect(page.getByText('暂无服务记录')).toBeVisible()
})

test('the detail shows a cancellation of which only the reply is lost', async ({ phone, page }) => {
  const order = robotOf(phone, 'ORDER_SUCCESS')
  // The page gets no confirmation, so the heading can change only if the detail is read again.
  phone.backend(cancel, () => ((order.status = 'ORDER_CANCELED'), 'lost'))
  await phone.open('/robotServiceDetail?id=NO-1')
  await page.getByRole('button', { name: '取消预约' }).tap()
  await page.getByRole('button', { name: '取消预约' }).last().tap()
  await expect(page.getByRole('heading', { name: '预约已取消' })).toBeVisible()
})

test('a new context of the same apartment takes away neither the chosen time nor the news', async ({ phone, page }) => {
  await page.clock.install({ time: noon })
  const order = robotOf(phone, 'ORDER_FINISH')
  await phone.open('/robotService')
  await page.getByText('5月06日 14:00-15:00').tap()
  await page.getByRole('button', { name: '明天(05-07)' }).tap()
  // The first new context comes while the choice is half made, with tomorrow open but no slot
  // taken. Another one follows after the slot is confirmed.
  await phone.native((shell) => shell.handOver())
  await page.getByRole('button', { name: '14:00~15:00 剩余' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await phone.native((shell) => shell.handOver())
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  phone.backend(book, () => ((order.status = 'ORDER_SUCCESS'), ok()))
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await expect(page.getByText('前面还有 3 单')).toBeVisible()
  expect(phone.sent(book)[0].body.appointmentStartTime).toBe(noon + 26 * hour)

  await phone.native((shell) => shell.handOver())
  order.status = 'ROBOT_ARRIVED'
  // The timer that follows the robot has to live on after the new context, as no push announces
  // the arrival here.
  await page.clock.runFor(61_000)
  await expect(page.getByRole('button', { name: '机器人已到达', exact: true })).toBeVisible()
})

test('a chosen time outlasts the late word of an order that was deleted before', async ({ phone, page }) => {
  await page.clock.setFixedTime(noon)
  robotOf(phone, 'ORDER_FINISH')
  let answer = () => {}
  const remove = 'DELETE /users/robot/appointment/record-1'
  phone.backend(remove, () => new Promise((resolve) => (answer = () => resolve(ok()))))
  await phone.open('/robotService')
  await page.getByRole('button', { name: '预约时间: 2026-05-06' }).tap()
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '删除' }).last().tap()
  await expect.poll(() => phone.sent(remove)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await page.getByText('5月06日 14:00-15:00').tap()
  await page.getByRole('button', { name: '明天(05-07)' }).tap()
  await page.getByRole('button', { name: '14:00~15:00 剩余' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // Counted before the answer is let go. One request more afterwards shows that the deletion was
  // heard and the orders were read again, and only then is the call made.
  const asked = phone.sent('GET /users/robot/appointment').length
  answer()
  await expect.poll(() => phone.sent('GET /users/robot/appointment').length).toBe(asked + 1)
  await phone.arrived()
  await page.getByRole('button', { name: '呼叫机器人' }).tap()
  await page.getByRole('button', { name: '确认呼叫' }).tap()
  await phone.toast('呼叫成功')
  expect(phone.sent(book)[0].body.appointmentStartTime).toBe(noon + 26 * hour)
})

test('without the orders nothing is called: the screen says what it lacks and tries again', async ({ phone, page }) => {
  await page.clock.setFixedTime(noon)
  // There is an order in the backend, but the page can't know of it while the question is lost,
  // and so must not offer a call.
  robotOf(phone, 'ORDER_SUCCESS')
  const orders = 'GET /users/robot/appointment'
  phone.backend(orders, 'lost')
  await phone.open('/robotService')
  const again = page.getByRole('button', { name: '重试' })
  await expect(again).toBeVisible()
  await expect(page.getByRole('button', { name: '呼叫机器人' })).toHaveCount(0)
  phone.backend(orders, ok({ elements: [] }))
  await again.tap()
  await expect(page.getByText('暂无服务记录')).toBeVisible()
})

test('an ended order is deleted by its record, and a lost question leaves the shown one', async ({ phone, page }) => {
  const order = robotOf(phone, 'ROBOT_ARRIVED')
  await phone.open('/robotService')
  await page.getByText('更多').tap()
  await page.getByRole('button', { name: '预约时间: 2026-05-06' }).tap()
  await expect(page.getByRole('heading', { name: '机器人已到达' })).toBeVisible()

  phone.backend('GET /users/robot/appointment/NO-1', 'lost')
  // The push makes the page ask for the order, and that reply is lost. A notice is enough: the
  // order already shown must stay.
  await phone.native((shell) => shell.push('changeRobotStatus', 'ORDER_FINISH'))
  await phone.toast(/404/)
  await expect(page.getByText('NO-1')).toBeVisible()
  await expect(page.getByText('页面加载失败')).toHaveCount(0)

  // Deleting is for ended orders, so the status has to change and be read again before the button
  // is tapped.
  order.status = 'ORDER_FINISH'
  phone.backend('GET /users/robot/appointment/NO-1', () => ok(order))
  await phone.native((shell) => shell.push('changeRobotStatus', 'ORDER_FINISH'))
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '删除' }).last().tap()
  await expect(page.getByText('服务记录')).toBeVisible()
  expect(phone.sent('DELETE /users/robot/appointment/record-1')).toHaveLength(1)
})

test('an order that is gone has an empty page', async ({ phone, page }) => {
  // This code says that there is no such order, which leads to a page of its own and not to a
  // failure to load.
  phone.backend('GET /users/robot/appointment/9', { code: 'SYS_0070', desc: '' })
  await phone.open('/robotServiceDetail?id=9')
  await expect(page.getByText('暂无订单信息')).toBeVisible()
})
