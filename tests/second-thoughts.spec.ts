/*
 * Plays out what happens when the resident goes back, or the native app hands over another
 * apartment, while a reply or a screen's script is still on its way. Replies are held by promises
 * that the test settles, and scripts are delayed or aborted through page routes, so the order of
 * events is fixed and not left to timing. Holds and routes must be in place before the tap or
 * address that needs them. The outcome is read from the visible screen, the requests sent and the
 * native calls made.
 */
import type { Page } from '@playwright/test'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

/**
 * Never settles. As a route handler it leaves the script request pending, so the screen stays on
 * its way until the test ends.
 */
const slowly = () => new Promise(() => {})

/** Answers a request when the test says so. */
function hold(phone: Phone, request: string, reply: object) {
  // Each request replaces answer, so the returned function settles the latest one: after two
  // requests the first stays open. Called before a request has come, it settles nothing.
  let answer = () => {}
  phone.backend(request, () => new Promise((resolve) => (answer = () => resolve(reply))))
  return async () => {
    answer()
    await phone.arrived()
  }
}

const bill = { apartmentId: '3', apartmentFullName: '3栋1801', communityName: '和风花园', month: '202001', billAmount: 100 }
const invite = 'POST /users/inviteRecord'

for (const way of ['取消', 'the back key']) {
  test(`no cashier opens for who has thought better of paying with ${way}`, async ({ phone, page }) => {
    phone.backend('GET /users/bills/properties', ok({ elements: [bill] }))
    const answer = hold(phone, 'POST /users/bills/orders', ok({ orderId: '1', amount: 100, requestSn: 'sn-1' }))
    await phone.open('/onlinePayment')
    await page.getByText('3栋1801').tap()
    await page.getByRole('button', { name: '全选' }).tap()
    await page.getByRole('button', { name: '确认缴费' }).tap()
    await page.getByRole('button', { name: '确定' }).tap()
    await expect.poll(() => phone.sent('POST /users/bills/orders')).toHaveLength(1)
    if (way === '取消') await page.getByRole('button', { name: '取消' }).tap()
    else await phone.native((shell) => shell.pressBack())
    // The dialog has to be gone before the reply is let in, otherwise the order would arrive while
    // the resident is still paying.
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await answer()
    await page.getByRole('button', { name: '确认缴费' }).tap()
    // An enabled button in the reopened dialog shows that the abandoned order has not left it
    // busy, and the empty call list below shows that the late reply opened no cashier.
    await expect(page.getByRole('button', { name: '确定' })).toBeEnabled()
    expect(await phone.called('jumpToWXMiniProgram')).toEqual([])
  })
}

test('while the screen after a sent form is lost, nothing can be changed, and any tap leads on', async ({ phone, page }) => {
  phone.backend(invite, ok({ id: 7, name: '苏予安' }))
  await phone.open('/visitor/invitations')
  await page.getByRole('button', { name: '邀请访客' }).tap()
  await phone.write(page.getByLabel('访客姓名'), '苏予安')
  await phone.write(page.getByLabel('手机号'), '13800000002')
  await page.getByRole('button', { name: '* 有效日期' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // Aborts the script of the result screen and not the POST, so the form is sent while the screen
  // that should follow cannot load.
  await page.route('**/InvitationCreateSuccess-*.js', (route) => route.abort())
  await page.getByRole('button', { name: '邀请', exact: true }).tap()
  await phone.toast('页面加载失败')
  await page.unroute('**/InvitationCreateSuccess-*.js')
  // The tap lands on a form field but leads to the result screen. The single POST counted below
  // shows that the second attempt loads the screen without sending the form again.
  await page.getByLabel('访客姓名').tap()
  await expect(page.getByText('提交结果')).toBeVisible()
  expect(phone.sent(invite)).toHaveLength(1)
})

for (const [done, list, path, button, request] of [
  ['a removal', '/resident/residentList', '/users/members', '移除', 'DELETE /users/members/7'],
  ['a voided invitation', '/visitor/invitations', '/users/inviteRecord', '作废', 'POST /users/inviteRecord/7:cancel'],
  ['a voided pass', '/exitNote/list', '/users/gate/access', '作废', 'PUT /users/gate/access/7:cancel'],
] as const) {
  test(`the list shows ${done} that was done after the resident had gone back`, async ({ phone, page }) => {
    // One record serves the three lists. The name stands in both name and reason, so the same
    // lookup finds the row in each of them.
    const record = { id: '7', type: 1, name: '林小满', reason: '林小满', status: 'PENDING_STATUS', checkProcessViewList: [] }
    phone.backend(`GET ${path}`, ok({ elements: [record] }))
    phone.backend('GET /users/gate/access/7', ok(record))
    const answer = hold(phone, request, ok())
    await phone.open(list)
    for (const name of [/林小满/, button, '确定']) await page.getByRole('button', { name }).tap()
    await expect.poll(() => phone.sent(request)).toHaveLength(1)
    await phone.native((shell) => shell.pressBack())
    // Going back has fetched the list a second time, with the row still in it. The empty list is
    // set up only afterwards, so the row can disappear only as a result of the late answer.
    await expect.poll(() => phone.sent(`GET ${path}`)).toHaveLength(2)
    await expect(page.getByRole('button', { name: /林小满/ })).toBeVisible()
    phone.backend(`GET ${path}`, ok({ elements: [] }))
    await answer()
    await expect(page.getByText('林小满')).toHaveCount(0)
  })
}

test('a web view that closes after a decision can be used again', async ({ phone, page }) => {
  phone.backend('GET /users/workorders/1', ok({ id: '1', status: 1, source: 2, repairType: 2 }))
  phone.backend('POST /users/workorders/1:revoke', ok())
  await phone.open('/workOrderNewDetail?id=1')
  await page.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认取消' }).tap()
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  await phone.native((shell) => shell.handOver())
  // The second fetch shows that the handover has brought the closed web view back to life. The
  // backend still gives status 1, so the order can be cancelled again.
  await expect.poll(() => phone.sent('GET /users/workorders/1')).toHaveLength(2)
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByRole('button', { name: '确认取消' })).toBeVisible()
  expect(await phone.called('finishView')).toHaveLength(1)
})

test('a kept screen that is opened for another car shows that one', async ({ phone, page }) => {
  // The ids follow from the index: 粤B00066 gets '1' and 粤B00077 gets '2', which is the id in the
  // address opened below.
  const cars = ['粤B00066', '粤B00077'].map((carNumber, index) => ({ id: `${index + 1}`, carNumber, parkingName: '会所' }))
  phone.backend('GET /users/cars', ok({ elements: cars }))
  for (const car of cars) phone.backend(`GET /users/cars/${car.id}`, ok(car))
  await phone.open('/parkingList')
  await page.getByRole('button', { name: '充值' }).first().tap()
  await expect(page.getByText('粤B00066')).toBeVisible()
  // Leaves the recharge screen for another one and then returns to the same path with a different
  // id, so a screen that kept its first car would still show 粤B00066.
  await page.evaluate(() => (location.hash = '#/parkingRechargeRecords'))
  await page.evaluate(() => (location.hash = '#/parkingRecharge?id=2'))
  await expect(page.getByText('粤B00077')).toBeVisible()
})

test('what was opened for a record of the former apartment is left', async ({ phone, page }) => {
  await phone.open('/workOrderList')
  await page.getByRole('link').first().tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
  await page.evaluate(() => (location.hash = '#/workOrderNewDetail?id=2'))
  await expect.poll(() => phone.sent('GET /users/workorders/2')).toHaveLength(1)
  // Lets outstanding replies come in before the count is taken, so that slice(before) holds just
  // the requests made from the handover on.
  await phone.arrived()
  const before = phone.requests.length
  await phone.native((shell) => {
    // The second handover runs in a later task, after the promise callbacks of the first, so the
    // two contexts follow each other closely without merging into one step.
    shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } })
    setTimeout(() => shell.handOver())
  })
  await expect(page.getByText('报修记录详情')).toHaveCount(0)
  await expect(page.getByRole('link').first()).toBeVisible()
  // The digit in the pattern restricts it to single records; a fresh fetch of the list at
  // /users/workorders is allowed.
  expect(phone.requests.slice(before).filter(({ path }) => /workorders\/\d/.test(path))).toEqual([])
  expect(await phone.called('finishView')).toEqual([])
})

/**
 * Changes the apartment's id and keeps its other fields. The id is passed as an argument because
 * the inner function runs in the page, where the test's variables cannot be reached.
 */
const moveTo = (phone: Phone, id: string) =>
  phone.page.evaluate((id) => window.nativeShell.handOver({ asset: { ...window.nativeShell.appInfo.asset!, id } }), id)

test('what was tapped in the former apartment does not open in the next one', async ({ phone, page }) => {
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  await page.route('**/WorkOrderNewDetail-*.js', (route) => arrival.then(() => route.continue()))
  await phone.open('/workOrderList')
  // Starts listening before the tap, since a request made earlier than waitForRequest would be
  // missed. It is awaited after the tap, when the script is known to be under way.
  const asked = page.waitForRequest(/WorkOrderNewDetail/)
  const order = page.getByRole('link').first()
  await order.tap()
  await asked
  await moveTo(phone, '2')
  // The script is still held here, so the visible status must have gone because of the move and
  // not because the screen arrived.
  await expect(page.getByRole('status').filter({ visible: true })).toHaveCount(0)
  arrive()
  await phone.lookAgain()
  await expect(page.getByText('报修记录详情')).toHaveCount(0)
  expect(phone.requests.filter(({ path }) => /workorders\/\d/.test(path))).toEqual([])
  // The same locator finds the first order of the new list, and the tap has to work: only the
  // earlier opening was dropped, not the way to the screen.
  await order.tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
})

test('what was opened before anybody was known is gone back to', async ({ phone, page }) => {
  await phone.open('/workOrderNewDetail?id=1', { appInfo: null })
  // Counting isRootView shows that an address has been taken up, one call for the first and two
  // after the second. Both are therefore opened before the handover brings the first context.
  await expect.poll(() => phone.called('isRootView')).toHaveLength(1)
  await page.evaluate(() => (location.hash = '#/bookInfo?bookId=1'))
  await expect.poll(() => phone.called('isRootView')).toHaveLength(2)
  await phone.native((shell) => shell.handOver())
  await expect(page.getByText('馆藏信息')).toBeVisible()
  // A phone's own gesture steps back also where our arrow closes the web view.
  await page.goBack()
  await expect(page.getByText('报修记录详情')).toBeVisible()
})

test('who goes back while a further address is on its way finds the record as it was', async ({ phone, page }) => {
  await phone.open('/resident/residentList')
  await page.getByRole('button', { name: /许文舟/ }).tap()
  await expect(page.getByRole('button', { name: '移除' })).toBeVisible()
  await page.route('**/BookInfo-*.js', slowly)
  const asked = page.waitForRequest(/BookInfo/)
  await page.evaluate(() => (location.hash = '#/bookInfo?bookId=1'))
  await asked
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('status').filter({ visible: true })).toHaveCount(0)
  // A single screen element means that the change is over, so the name found next belongs to the
  // screen that stayed and not to one on its way out.
  await expect(page.locator('.screen')).toHaveCount(1)
  await expect(page.getByText('许文舟')).toBeVisible()
})

for (const fate of ['comes', 'is lost']) {
  test(`a screen that is opened together with another apartment ${fate}`, async ({ phone, page }) => {
    await phone.open('/workOrderList')
    await page.getByRole('link').first().tap()
    await expect(page.getByText('报修记录详情')).toBeVisible()
    await phone.arrived()
    const before = phone.requests.length
    if (fate === 'is lost') await page.route('**/BookInfo-*.js', (route) => route.abort())
    // Both steps share one task. The browser delivers hashchange only after this function has
    // returned, so the new apartment is handed over before that event announces the new address.
    await page.evaluate(() => {
      location.hash = '#/bookInfo?bookId=1'
      window.nativeShell.handOver({ asset: { ...window.nativeShell.appInfo.asset!, id: '2' } })
    })
    if (fate === 'comes') await expect(page.getByText('馆藏信息')).toBeVisible()
    else await expect(page.getByRole('link').first()).toBeVisible()
    await expect(page.getByText('报修记录详情')).toHaveCount(0)
    expect(phone.requests.slice(before).filter(({ path }) => /workorders\/\d/.test(path))).toEqual([])
    expect(await phone.called('finishView')).toEqual([])
  })
}

test('addresses whose screens were lost keep no place for another apartment', async ({ phone, page }) => {
  await phone.open('/workOrderList')
  await page.getByRole('link').first().tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
  await page.route('**/{BookInfo,FeedbackSuccess}-*.js', (route) => route.abort())
  // Assigning two hashes in a row adds two history entries whose screens both fail to load. The
  // move must get past both, and past the record before them, to reach the list.
  await page.evaluate(() => ['#/bookInfo?bookId=1', '#/feedbackSuccess'].forEach((hash) => (location.hash = hash)))
  await phone.toast('页面加载失败')
  await moveTo(phone, '2')
  await expect(page.getByRole('link').first()).toBeVisible()
  await expect(page.getByText('报修记录详情')).toHaveCount(0)
})

test('a bulletin that gave way to a lost screen is there again in its own apartment', async ({ phone, page }) => {
  await phone.open('/bulletinDetail/1')
  const bulletin = page.getByText('本周六上午二期停水检修').first()
  await expect(bulletin).toBeVisible()
  await page.route('**/BookInfo-*.js', (route) => route.abort())
  await page.evaluate(() => {
    location.hash = '#/bookInfo?bookId=1'
    window.nativeShell.handOver({ asset: { ...window.nativeShell.appInfo.asset!, id: '2' } })
  })
  // The bulletin was opened directly and has no list behind it, so the other apartment closes the
  // web view. Only then does the move back to 1801 follow, and the bulletin has to reappear.
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  await moveTo(phone, '1801')
  await expect(bulletin).toBeVisible()
})

test('a web view that closed for another apartment works again in its own', async ({ phone }) => {
  phone.backend('GET /users/workorders/1', ok({ id: '1', status: 1, source: 2, repairType: 2 }))
  await phone.open('/workOrderNewDetail?id=1')
  await expect.poll(() => phone.sent('GET /users/workorders/1')).toHaveLength(1)
  // The move to '2' closes the web view and the one back to '1801' fetches the record again, which
  // makes two fetches in all but still one finishView.
  for (const id of ['2', '1801']) await moveTo(phone, id)
  await expect.poll(() => phone.sent('GET /users/workorders/1')).toHaveLength(2)
  expect(await phone.called('finishView')).toHaveLength(1)
})

// The third value is the apartment the screen starts with, and the fourth is the number of
// finishView calls expected to the end. In the second row {} has no id, so '2' is the first
// apartment known and nothing has to close.
for (const [title, path, first, closed] of [
  ['closes once with a record of the former apartment', '/workOrderNewDetail?id=1', { id: '1801' }, 1],
  ['stays when the first context had no apartment yet', '/workOrderNewDetail?id=1', {}, 0],
  ['stays while it follows a payment', '/payResult?id=7&orderAmount=12', { id: '1801' }, 0],
  ["stays with the resident's own record", '/apartment/certification/record/detail?id=3', { id: '1801' }, 0],
] as const) {
  test(`another apartment: the web view ${title}`, async ({ phone, page }) => {
    await phone.open(path, { appInfo: { asset: first } })
    await expect(page.locator('.title-bar')).toBeVisible()
    // The second round hands over the same id '2' again, so the first row expects 1 and would fail
    // with 2 if the web view closed at each handover.
    for (let times = 0; times < 2; times++) {
      await moveTo(phone, '2')
      await phone.arrived()
    }
    expect(await phone.called('finishView')).toHaveLength(closed)

    // The native app may use the web view again.
    await page.evaluate(() => (location.hash = '#/orderDetail?id=9'))
    // The first fetch belongs to the new address, the second to the handover that follows. With
    // the apartment unchanged in between, the number of finishView calls has to stay as it was.
    await expect.poll(() => phone.sent('GET /users/smartspace/appointments/9')).toHaveLength(1)
    await phone.native((shell) => shell.handOver())
    await expect.poll(() => phone.sent('GET /users/smartspace/appointments/9')).toHaveLength(2)
    expect(await phone.called('finishView')).toHaveLength(closed)
  })
}

for (const [sent, path, told, next, send] of [
  [
    'a renewed loan',
    '/library',
    '续借成功',
    'BorrowingResult',
    async (page: Page) => {
      await page.getByRole('button', { name: '当前借阅' }).first().tap()
      await page.getByRole('button', { name: '续借' }).first().tap()
      await page.getByRole('button', { name: '确定' }).tap()
    },
  ],
  [
    'a feedback',
    '/feedback',
    '提交成功',
    'FeedbackSuccess',
    async (page: Page) => {
      await page.getByRole('button', { name: '功能' }).tap()
      await page.getByRole('textbox').fill('门口的灯坏了')
      await page.getByRole('button', { name: '提交' }).tap()
    },
  ],
] as const) {
  // Three cases for each of the two forms. With 'slow' the script request stays pending, with
  // 'lost' it is aborted, and either way the result screen never arrives to report the success.
  for (const [who, fate] of [
    ['goes back', 'slow'],
    ['goes back', 'lost'],
    ['moves', 'slow'],
  ]) {
    test(`who ${who} while the screen after ${sent} is ${fate} is told`, async ({ phone, page }) => {
      await phone.open(path)
      await page.route(`**/${next}-*.js`, (route) => (fate === 'lost' ? route.abort() : slowly()))
      const asked = page.waitForRequest(new RegExp(next))
      await send(page)
      await asked
      // Waits until the failure has been reported, so that the resident goes back after the loss
      // and not during the loading.
      if (fate === 'lost') await phone.toast('页面加载失败')
      if (who === 'moves') await moveTo(phone, '2')
      else await phone.native((shell) => shell.pressBack())
      // The success has to be told by a toast, because the screen that would have shown it did not
      // come.
      await phone.toast(told)
    })
  }
}

test('a payment is not ordered for who has gone back while the screen that follows it was on its way', async ({
  phone,
  page,
}) => {
  phone.backend('GET /users/bills/properties', ok({ elements: [bill] }))
  await phone.open('/onlinePayment')
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  await page.route('**/PaymentResult-*.js', (route) => arrival.then(() => route.continue()))
  await page.getByText('3栋1801').tap()
  await page.getByRole('button', { name: '全选' }).tap()
  await page.getByRole('button', { name: '确认缴费' }).tap()
  const asked = page.waitForRequest(/PaymentResult/)
  await page.getByRole('button', { name: '确定' }).tap()
  await asked
  await phone.native((shell) => shell.pressBack())
  // The script is let through only after the step back, so an order sent on its arrival would turn
  // up in the check below.
  arrive()
  await phone.lookAgain()
  expect(phone.sent('POST /users/bills/orders')).toEqual([])
})

test('a lost screen gives way to the next one, and can be opened again by its address', async ({ phone, page }) => {
  // Only changes the hash inside the loaded page, unlike phone.open, so the app has to deal with
  // the lost screen without a fresh start.
  const open = (hash: string) => page.evaluate((address) => (location.hash = address), hash)
  await page.route('**/{WorkOrderList,BookInfo}-*.js', (route) => route.abort())
  await phone.open('/workOrderList', { isEarly: true })
  await expect(page.getByText('页面加载失败')).toBeVisible()
  await open('/permissionsMemberList')
  await expect(page.getByText('沈晓岚')).toBeVisible()
  await expect(page.getByText('页面加载失败')).toHaveCount(0)

  await open('/bookInfo?bookId=1')
  await phone.toast('页面加载失败')
  await page.unroute('**/{WorkOrderList,BookInfo}-*.js')
  // Assigning the hash that is already there triggers no navigation, so this second attempt has an
  // effect only if the app withdrew the address when its screen was lost.
  await open('/bookInfo?bookId=1')
  await expect(page.getByText('馆藏信息')).toBeVisible()
})

test('who goes back sees the screen leave as it was, though a new context waits', async ({ phone, page }) => {
  const order = { id: '1', status: 1, source: 2, repairType: 2 }
  phone.backend('GET /users/workorders', ok({ elements: [order] }))
  phone.backend('GET /users/workorders/1', ok(order))
  // The function that would release the reply is not kept, so the cancellation stays open for the
  // whole test and the handover meets a screen that is still busy.
  hold(phone, 'POST /users/workorders/1:revoke', ok())
  await phone.open('/workOrderList')
  await page.getByRole('link').first().tap()
  await page.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认取消' }).tap()
  await expect.poll(() => phone.sent('POST /users/workorders/1:revoke')).toHaveLength(1)
  await phone.native((shell) => shell.handOver())
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('link').first()).toBeVisible()
  await expect(page.locator('.screen')).toHaveCount(1)
  await phone.arrived()
  // One fetch, from the first opening: a context applied to the record on its way out would make
  // it two. The wait before gives such a late request the time to be counted.
  expect(phone.sent('GET /users/workorders/1')).toHaveLength(1)
})
