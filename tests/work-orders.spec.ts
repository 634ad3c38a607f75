/*
 * Covers the life of existing orders: the list with its tabs, the detail screen, appraising,
 * cancelling and urging. Most tests call keepOrder, whose backend remembers one order and changes
 * its status when it is appraised or cancelled, so a list that is loaded again shows the outcome.
 * Tests that need many orders, late answers or failures set the endpoints themselves, some of them
 * on top of keepOrder. Counting the list requests in phone.sent tells whether a list was kept or
 * loaded anew.
 */
import { expect, type Phone, test } from './phone'
import type { WorkOrderDetail } from '@/api/model/work-order-api'
import { ok } from '@/core/mock/envelope'

const order = (changes: Partial<WorkOrderDetail> = {}): WorkOrderDetail => ({
  id: '7',
  status: 3,
  source: 2,
  repairType: 2,
  communityName: '和风花园',
  apartmentFullName: '3栋1801',
  userName: '林小满',
  content: '楼道灯不亮',
  ...changes,
})

/** A backend with one order, which an appraisal or a cancellation changes. */
function keepOrder(phone: Phone, changes: Partial<WorkOrderDetail> = {}) {
  // The handlers below share this object. An appraisal sets its status to 4 and a cancellation to
  // 5, and later lists and details follow. Since it is returned, a test can build further replies
  // on the same state.
  const kept = order(changes)
  phone.backend('GET /users/workorders', ({ query }) => {
    const status = query.get('status')
    // Without a status the order is in the list; with one, only if it matches. An order of status
    // 1 is found under status=1, and once cancelled it has status 5 and that query comes back
    // empty.
    return ok({ elements: status && Number(status) !== kept.status ? [] : [{ ...kept }] })
  })
  phone.backend('GET /users/workorders/7', () => ok(kept))
  phone.backend('POST /users/workorders/7/evaluate', () => ((kept.status = 4), ok()))
  phone.backend('POST /users/workorders/7:revoke', () => ((kept.status = 5), ok()))
  return kept
}

test('a resident appraises an order from the list, in spite of a lost connection', async ({ phone, page }) => {
  keepOrder(phone)
  await phone.open('/workOrderList')
  const list = page.getByRole('tabpanel').first()
  await list.getByText('和风花园3栋1801').tap()

  // The text field appears after a score has been chosen.
  await expect(page.getByRole('textbox')).toHaveCount(0)
  await page.getByRole('button', { name: '3', exact: true }).tap()
  await phone.write(page.getByRole('textbox'), '等了两天')

  const post = 'POST /users/workorders/7/evaluate'
  const commit = page.getByRole('button', { name: '提交' })
  phone.backend(post, 'lost')
  await commit.tap()
  await phone.toast(/404/)
  await expect(page.getByRole('textbox')).toHaveValue('等了两天')
  await expect(page.getByText('页面加载失败')).toHaveCount(0)

  // Puts a working reply in place of the lost one and starts with a new order of status 3, which
  // suits, as the lost appraisal changed nothing.
  keepOrder(phone)
  await commit.dblclick()
  await expect(page.getByText('评价处理中')).toBeVisible()
  // One body is from the lost attempt and one from the double click, so the second click sent
  // nothing.
  expect(phone.sent(post).map(({ body }) => body)).toEqual(
    Array(2).fill({ evaluateList: [{ score: 3, content: '等了两天' }] }),
  )

  await page.getByRole('button', { name: '返回列表' }).tap()
  // The list shows this button because it was loaded again and the order now has status 4.
  await expect(list.getByRole('button', { name: '查看评价' })).toBeVisible()
})

test('what was said of an order can be read again', async ({ phone, page }) => {
  keepOrder(phone, { status: 4 })
  phone.backend('GET /users/workorders/7/evaluate', ok({ evaluateList: [{ score: 4, content: '很好\n谢谢' }] }))
  await phone.open('/workOrderList')
  await page.getByRole('tabpanel').first().getByRole('button', { name: '查看评价' }).tap()
  // Playwright treats a line break as a space when it compares texts, so this finds the two lines
  // of the stored appraisal.
  await expect(page.getByText('很好 谢谢')).toBeVisible()
  await expect(page.getByRole('img', { name: '4/5' })).toBeVisible()
})

test('all orders fill the tabs, and each tab asks for its own once', async ({ phone, page }) => {
  keepOrder(phone)
  await phone.open('/workOrderList')
  // The panels stand in the order of the statuses after one for all orders, so nth(3) belongs to
  // status 3. It is filled before its tab is touched and lies outside the view, hence toBeAttached
  // here and toBeInViewport once the tab is open.
  await expect(page.getByRole('tabpanel').nth(3).getByText('楼道灯不亮')).toBeAttached()
  const asked = () => phone.sent('GET /users/workorders').map(({ query }) => query.toString())
  expect(asked()).toEqual(['page=0&size=50'])

  const tab = (name: string) => page.getByRole('tab', { name })
  await tab('已完成').tap()
  await expect(page.getByRole('tabpanel').nth(3).getByText('楼道灯不亮')).toBeInViewport()
  await tab('全部').tap()
  await expect(page.getByRole('tabpanel').first().getByText('楼道灯不亮')).toBeInViewport()
  await tab('已完成').tap()
  await expect(page.getByRole('tabpanel').nth(3).getByText('楼道灯不亮')).toBeInViewport()
  // The first request takes 50 orders of any status. Opening the tab asks for its own 20, and
  // coming back to it asks for nothing more.
  expect(asked()).toEqual(['page=0&size=50', 'status=3&page=0&size=20'])
})

test('the list comes back as it was left, and reloads after a cancellation', async ({ phone, page }) => {
  keepOrder(phone, { status: 1 })
  await phone.open('/workOrderList')
  await page.getByRole('tab', { name: '待处理' }).tap()
  const panel = page.getByRole('tabpanel').nth(1)
  await panel.getByText('楼道灯不亮').tap()
  await expect(page.getByText('请耐心等待')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(panel.getByText('楼道灯不亮')).toBeInViewport()
  // These are the request for all orders and the one for the tab; the way to the detail screen and
  // back added none.
  expect(phone.sent('GET /users/workorders')).toHaveLength(2)

  await panel.getByText('楼道灯不亮').tap()
  await page.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认取消' }).tap()
  await expect(panel.getByText('暂无记录')).toBeInViewport()
  // The list has removed the note that told it to reload, so the next return would not load it
  // again.
  expect(await page.evaluate(() => sessionStorage.length)).toBe(0)
})

test('a list behind another screen is kept for its apartment alone', async ({ phone, page }) => {
  const lists = () => phone.sent('GET /users/workorders').map(({ headers }) => headers.userapartmentid)
  await phone.open('/workOrderList')
  await page.getByRole('link').first().tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
  // A handover that changes nothing, while the list lies behind another screen, must not cost the
  // kept list.
  await phone.native((shell) => shell.handOver())
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('link').first()).toBeVisible()
  expect(lists()).toEqual(['1801'])

  await page.getByRole('link').first().tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
  // With another apartment id the kept list belongs to someone else's home, and going back has to
  // load a new one under that id.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } }))
  await phone.native((shell) => shell.pressBack())
  await expect.poll(lists).toEqual(['1801', '2'])
})

test('a cancelled order leaves its tab although all orders could not be loaded anew', async ({ phone, page }) => {
  const kept = keepOrder(phone, { status: 1 })
  await phone.open('/workOrderList')
  await page.getByRole('tab', { name: '待处理' }).tap()
  const panel = page.getByRole('tabpanel').nth(1)
  await panel.getByText('楼道灯不亮').tap()
  // The list of all orders now fails, while a tab's own list still follows kept, which the
  // cancellation sets to 5. The tab therefore has to ask for itself and can't rely on the general
  // list.
  phone.backend('GET /users/workorders', ({ query }) =>
    query.get('status') ? ok({ elements: kept.status === 1 ? [kept] : [] }) : { code: 'SYS_0001', desc: '系统繁忙' },
  )
  await page.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认取消' }).tap()
  await expect(panel.getByText('暂无记录')).toBeInViewport()
})

test('a status that is looked at while all orders are loaded anew keeps its own', async ({ phone, page }) => {
  // Too old to be among the newest of all.
  const old = ok({ elements: [order({ status: 5 })] })
  let answer = () => {}
  phone.backend('GET /users/workorders', ({ query }) => (query.get('status') === '5' ? old : ok({ elements: [] })))
  await phone.open('/workOrderList')
  const panel = page.getByRole('tabpanel').last()
  await page.getByRole('tab', { name: '已作废' }).tap()
  await expect(panel.getByText('楼道灯不亮')).toBeInViewport()
  await page.getByRole('tab', { name: '全部' }).tap()
  // Fully in view means that the turn to this tab has ended, so the drag below meets a panel at
  // rest.
  await expect(page.getByRole('tabpanel').first().getByText('暂无记录')).toBeInViewport({ ratio: 1 })

  phone.backend('GET /users/workorders', ({ query }) =>
    query.get('status') ? old : new Promise((resolve) => (answer = () => resolve(ok({ elements: [] })))),
  )
  // Pulls the list down by 250 px to refresh it. The steps in between give the page the moves of a
  // drag rather than a single jump.
  await page.mouse.move(180, 200)
  await page.mouse.down()
  await page.mouse.move(180, 450, { steps: 5 })
  await page.mouse.up()
  // Those are all orders, status 5, and all orders again. The third has no answer until answer is
  // called.
  await expect.poll(() => phone.sent('GET /users/workorders')).toHaveLength(3)
  await page.getByRole('tab', { name: '已作废' }).tap()
  await expect(panel.getByText('楼道灯不亮')).toBeInViewport()
  // The late answer holds no order of status 5. It must not empty the tab, whose own list still
  // has the old one.
  answer()
  await expect.poll(() => phone.sent('GET /users/workorders')).toHaveLength(4)
  await expect(panel.getByText('楼道灯不亮')).toBeInViewport()
})

test('a list that was loaded anew goes on beyond its first page', async ({ phone, page }) => {
  // A full first page of 50, so the list has reason to ask for a second.
  const fifty = Array.from({ length: 50 }, (_, index) => order({ id: String(index) }))
  phone.backend('GET /users/workorders', ok({ elements: fifty }))
  await phone.open('/workOrderList')
  const panel = page.getByRole('tabpanel').first()
  const asked = () => phone.sent('GET /users/workorders').map(({ query }) => query.get('page'))
  const fiftieth = panel.getByText('楼道灯不亮').nth(49)
  const toEnd = () => fiftieth.scrollIntoViewIfNeeded()
  await toEnd()
  await expect.poll(asked).toEqual(['0', '1'])

  await fiftieth.tap()
  await expect(page).toHaveURL(/Detail/i)
  // Writes the note that filing an order leaves behind, so that going back loads the list again
  // without an order having to be filed.
  await page.evaluate(() => sessionStorage.setItem('CreateWorkOrder', '{"name":"CreateWorkOrder"}'))
  await phone.native((shell) => shell.pressBack())
  // Only the first three requests are compared, because the list may come back at its end and ask
  // for page 1 before the test scrolls.
  await expect.poll(() => asked().slice(0, 3)).toEqual(['0', '1', '0'])
  await toEnd()
  await expect.poll(asked).toEqual(['0', '1', '0', '1'])
})

test('a lost page covers nothing, and is asked for again once the resident does', async ({ phone, page }) => {
  const fifty = Array.from({ length: 50 }, (_, index) => order({ id: String(index) }))
  phone.backend('GET /users/workorders', ({ query }) =>
    query.get('page') === '0' ? ok({ elements: fifty }) : 'lost',
  )
  await phone.open('/workOrderList')
  const panel = page.getByRole('tabpanel').first()
  await panel.getByText('楼道灯不亮').last().scrollIntoViewIfNeeded()
  await expect(panel.getByRole('button', { name: '重试' })).toBeVisible()
  // Gives a list that repeats a lost page by itself the time to do so; the count must still be 2
  // until the button is tapped.
  await page.waitForTimeout(500)
  expect(phone.sent('GET /users/workorders')).toHaveLength(2)
  await panel.getByRole('button', { name: '重试' }).tap()
  await expect.poll(() => phone.sent('GET /users/workorders')).toHaveLength(3)
})

test('a list that the connection lost comes with one tap', async ({ phone, page }) => {
  phone.backend('GET /users/workorders', 'lost')
  await phone.open('/workOrderList')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  keepOrder(phone)
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByRole('tabpanel').first().getByText('楼道灯不亮')).toBeInViewport()
})

test('a swipe turns to the next status', async ({ phone, page }) => {
  keepOrder(phone, { status: 1 })
  await phone.open('/workOrderList')
  await expect(page.getByRole('tabpanel').first().getByText('楼道灯不亮')).toBeInViewport()
  const finger = await page.context().newCDPSession(page)
  // Playwright's touchscreen can only tap, so the swipe goes through the DevTools protocol of
  // Chromium. The negative distance moves the finger to the left, towards the next tab.
  await finger.send('Input.synthesizeScrollGesture', { x: 300, y: 400, xDistance: -250, speed: 1500 })
  await expect(page.getByRole('tab', { name: '待处理' })).toHaveAttribute('aria-selected', 'true')
  await expect(page.getByRole('tabpanel').nth(1).getByText('楼道灯不亮')).toBeInViewport()
  expect(phone.sent('GET /users/workorders')).toHaveLength(2)
})

test('an answer that comes after the resident has left reloads the list, and nothing else', async ({ phone, page }) => {
  keepOrder(phone)
  let answer = () => {}
  // This reply takes the place of the one in keepOrder, so the status stays 3. The reload is seen
  // in the number of list requests, not in the order.
  phone.backend('POST /users/workorders/7/evaluate', () => new Promise((resolve) => (answer = () => resolve(ok()))))
  await phone.open('/workOrderList')
  const list = page.getByRole('tabpanel').first()
  await list.getByText('楼道灯不亮').tap()
  await page.getByRole('button', { name: '5', exact: true }).tap()
  await page.getByRole('button', { name: '提交' }).tap()
  await expect.poll(() => phone.sent('POST /users/workorders/7/evaluate')).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(list.getByText('楼道灯不亮')).toBeInViewport()
  answer()
  await expect.poll(() => phone.sent('GET /users/workorders')).toHaveLength(2)
  await expect(page).toHaveURL(/workOrderList/)
})

test('urging twice at once urges once, and an order in smart hands tells how it goes', async ({ phone, page }) => {
  keepOrder(phone, {
    status: 2,
    source: 5,
    repairType: 1,
    flowDtoList: [
      { status: 2, processTime: 1662534632000, processOpinions: '师傅已出发' },
      { status: 1, processTime: 1662531032000 },
    ],
  })
  const urge = 'POST /users/workorders/7:urge'
  await phone.open('/workOrderNewDetail?id=7')
  await expect(page.getByText('师傅已出发').first()).toBeVisible()
  await page.getByRole('button', { name: '催单' }).dblclick()
  await phone.toast('已催单，物业会尽快处理')
  // The double click sent one request, and the toast has already confirmed it.
  expect(phone.sent(urge)).toHaveLength(1)

  await page.getByRole('button', { name: '处理中' }).tap()
  await expect(page.getByRole('dialog').getByRole('listitem')).toHaveCount(2)
  await page.getByRole('button', { name: 'close' }).tap()
  await expect(page.getByRole('dialog')).toBeHidden()
})

test('the back key closes the pictures first, then the screen', async ({ phone, page }) => {
  keepOrder(phone, { imageKeys: ['a', 'b'] })
  await phone.open('/workOrderNewDetail?id=7')
  await expect(page.locator('.picture-row img')).toHaveCount(2)
  await page.locator('.picture-row button').nth(1).tap()
  await expect(page.getByText('2 / 2')).toBeVisible()
  // One request for each of the two keys; opening the large view asks for no further addresses.
  expect(phone.sent('GET /oss/file/url')).toHaveLength(2)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('2 / 2')).toBeHidden()
  // The first press was used up by the picture view, so the native app has not been told to close
  // anything yet.
  expect(await phone.called('finishView')).toEqual([])
  await phone.native((shell) => shell.pressBack())
  expect(await phone.called('finishView')).toEqual([['']])
})

test('a push opens the appraisal with the id alone, and the way out leads to the list', async ({ phone, page }) => {
  keepOrder(phone)
  await phone.open('/appraiseWorkOrder?id=7&sourceType=4')
  const commit = page.getByRole('button', { name: '立即评价' })
  await page.getByRole('button', { name: '5', exact: true }).tap()
  // A score alone is not enough on this screen; the button waits for a text.
  await expect(commit).toBeDisabled()
  // One character more than fits: the field keeps 200 of the 201, as the counter shows.
  await page.getByRole('textbox').fill('好'.repeat(201))
  await expect(page.getByText('200/200')).toBeVisible()
  await commit.tap()
  await expect(page.getByText('评价成功')).toBeVisible()
  await page.getByRole('button', { name: '返回列表' }).tap()
  await expect(page.getByRole('tab')).toHaveCount(6)
})

test('a push for an order that nobody can appraise says so', async ({ phone }) => {
  keepOrder(phone, { status: 5 })
  await phone.open('/appraiseWorkOrder?id=7&sourceType=4')
  await phone.toast('当前工单无法评价')
})

test('an appraisal counts what a reader takes for one character', async ({ phone, page }) => {
  keepOrder(phone)
  await phone.open('/workOrderNewDetail?id=7')
  await page.getByRole('button', { name: '5', exact: true }).tap()
  const field = page.getByRole('textbox')
  // This sign consists of a thumb and a skin tone, two code points and four UTF-16 units, yet it
  // is read as one character. 199 of them leave room for one more of the three typed below,
  // although the value is then 199 × 4 + 1 = 797 units long.
  await field.fill('👍🏽'.repeat(199))
  await field.press('End')
  await field.pressSequentially('好好好')
  await expect(field).toHaveValue('👍🏽'.repeat(199) + '好')
  await expect(page.getByText('200/200')).toBeVisible()
})

test('the last of many orders scrolls clear of the button at the foot', async ({ phone, page }) => {
  const orders = Array.from({ length: 12 }, (_, id) => order({ id: String(id) }))
  phone.backend('GET /users/workorders', ({ query }) => ok({ elements: query.get('page') === '0' ? orders : [] }))
  await phone.open('/workOrderList')
  const last = page.getByRole('tabpanel').first().getByRole('link').last()
  await last.scrollIntoViewIfNeeded()
  const foot = await page.getByRole('button', { name: '我要报事报修' }).boundingBox()
  const { y, height } = (await last.boundingBox())!
  // The lower edge of the last order has to end above the upper edge of the button, or the button
  // would cover part of it.
  expect(y + height).toBeLessThan(foot!.y)
  expect(foot!.y + foot!.height).toBeLessThan(667)
})
