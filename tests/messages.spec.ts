/*
 * These tests follow notices from the message centre through the lists to whatever a tap opens,
 * and check what is reported to the backend as read. Most build their notices with one helper and
 * serve them from an array that the backend handlers share, so a successful report changes what
 * the next load returns. Handlers are replaced in mid-test to make a request fail, hang or
 * succeed, and the latest one registered for a route counts. Expectations about reports rest on
 * the recorded requests, which include those that got no proper answer.
 */
import { drag } from './finger'
import { expect, type Phone, test } from './phone'
import type { MessageRecord } from '@/api/model/message-api'
import { ok, page as pageOf } from '@/core/mock/envelope'

/**
 * The same key serves to install an answer and to look up the requests that were sent.
 */
const list = 'GET /messages'
const read = 'PUT /messages/isRead'

/**
 * Code 301 gives the id 'notice-301' and the title '通知301', so two notices with one code share an
 * id. They count as read unless `changes` says otherwise, which keeps reports out of tests that
 * are not about them. `changes` comes last and can replace any field, even the payload.
 */
const notice = (code: string | number, about: object, changes: Partial<MessageRecord> = {}): MessageRecord => ({
  id: `notice-${code}`,
  title: `通知${code}`,
  content: '请查看',
  isRead: true,
  messageCode: code,
  payload: JSON.stringify({ msgDetail: about }),
  createtime: Date.now(),
  ...changes,
})

/** A backend with these notices, which keeps what is reported as read. */
function keepNotices(phone: Phone, notices: MessageRecord[]) {
  // Page 0 holds everything and later pages are empty. The array is read at each request, so
  // changes to its records show up in the next load.
  phone.backend(list, ({ query }) => pageOf(query.get('page') === '0' ? notices : [], notices.length))
  phone.backend(read, ({ body }) => {
    // The records themselves are altered, so the test's own `notices` change along with the list.
    for (const kept of notices) if (body.ids.includes(kept.id)) kept.isRead = true
    return ok()
  })
}

const reported = (phone: Phone) => phone.sent(read).map(({ body }) => body)
const pressBack = (phone: Phone) => phone.native((shell) => shell.pressBack())

test('each kind of notice opens what it is about, and the list is as it was afterwards', async ({ phone, page }) => {
  const linkUrl = 'https://estate.example.com/parcels'
  // Codes come as numbers and as strings on purpose; both must lead to their screen. Most of the
  // addresses end with `$`, so a surplus parameter fails the test.
  const screens: [MessageRecord, RegExp][] = [
    [notice(510, { id: '7' }), /certification\/record\/detail\?id=7$/],
    [notice('512', { id: '7', userAssetsId: '8' }), /applicationDetail\?id=7&userAssetsId=8$/],
    [notice('201', { id: '7' }), /bulletinDetail\/7$/],
    [notice(1502, { cardNo: '1001' }), /currentBorrowing\?cardNo=1001$/],
    [notice('105', { id: '7' }), /workOrderNewDetail\?id=7$/],
    [notice('106', { id: '7' }), /workOrderNewDetail\?id=7&sourceType=3$/],
    [notice('20027', { id: '7' }), /orderDetail\?id=7$/],
    [notice('20023', { orderNo: '7' }), /robotServiceDetail\?id=7&prevName=Messages$/],
  ]
  // These two leave the web view by a `jumpPage` call instead of a change of address, so they are
  // checked apart.
  const native = [notice('202', { id: '7' }), notice('20001', { linkUrl, needAuth: true })]
  keepNotices(phone, [...screens.map(([about]) => about), ...native])
  phone.backend('GET /users/ads/7', ok({ id: '7', title: '周末市集' }))

  await phone.open('/messages')
  await page.getByText('社区通知').tap()
  for (const [{ title }, address] of screens) {
    await page.getByText(title, { exact: true }).tap()
    await expect(page).toHaveURL(address)
    await pressBack(phone)
    await expect(page).toHaveURL(/noticeMessage/)
    // Being in the viewport, not merely present, shows that the list kept its scroll position.
    await expect(page.getByText(title, { exact: true })).toBeInViewport()
  }
  for (const [place, { title }] of native.entries()) {
    // Two quick taps must open the native page once: after the first notice one call is expected,
    // after the second two.
    await page.getByText(title, { exact: true }).tap()
    await page.getByText(title, { exact: true }).tap()
    await expect.poll(() => phone.called('jumpPage')).toHaveLength(place + 1)
    // Whoever comes back from a native page has been away longer than a double tap takes.
    await page.waitForTimeout(1000)
  }
  const opened = (await phone.called('jumpPage')).flat()
  expect(opened).toContainEqual({ view: 'webView', data: { linkUrl, needAuth: true } })
  // The title comes from the advertisement fetched from the backend, not from the notice, whose
  // payload holds just the id.
  expect(opened).toContainEqual({ view: 'Built-inBrowser', data: { id: '7', title: '周末市集' } })
  // One request for the first page after eight trips there and back means that the list was kept
  // and not loaded again.
  expect(phone.sent(list).filter(({ query }) => query.get('page') === '0')).toHaveLength(1)
})

test('a notice that arrives between two pages shows no other twice', async ({ phone, page }) => {
  // The codes run from 300 to 324, so the first page of twenty ends with 319.
  const notices = Array.from({ length: 25 }, (_, index) => notice(`${index + 300}`, {}))
  phone.backend(list, ({ query }) => {
    const start = 20 * Number(query.get('page'))
    const reply = pageOf(notices.slice(start, start + 20), notices.length, 2)
    // The newcomer is put in front after the page has been cut. Everything moves down by one, and
    // page 1, which starts at index 20, begins with 319 again.
    notices.unshift(notice('299', {}))
    return reply
  })
  await phone.open('/noticeMessage?messageCatagory=OTHER')
  await page.getByText('通知319').scrollIntoViewIfNeeded()
  // 324 is at the very end, so its presence shows that the second page has arrived. Checked before
  // that, the count for 319 would prove nothing.
  await expect(page.getByText('通知324')).toHaveCount(1)
  await expect(page.getByText('通知319')).toHaveCount(1)
})

test('what was in sight is reported once, before the list is loaded anew or left', async ({ phone, page }) => {
  // Each text has 360 characters, long enough that the five notices do not all fit on the screen
  // at once.
  const unread = { isRead: false, content: '很长的通知。'.repeat(60) }
  const notices = ['301', '302', '303', '304', '305'].map((code) => notice(code, {}, unread))
  keepNotices(phone, notices)
  // This replaces the handler that `keepNotices` has just installed. The report fails, so the
  // notices are still unread when the list is loaded anew.
  phone.backend(read, 500)
  await phone.open('/messages')
  await page.getByText('设备通知').tap()
  await expect(page.getByText('通知301')).toBeInViewport()
  await expect(page.getByText('设备通知'), 'a sliding screen takes no touch').toHaveCount(0)

  // Pulling the list down from its top loads it again.
  await drag(page, { x: 180, y: 200 }, { x: 180, y: 500 })
  await expect.poll(() => phone.sent(list).length).toBe(2)
  // The report is looked up as soon as the second load has been sent, without waiting, so it must
  // have gone out first.
  const seen = reported(phone)[0]
  expect(seen).toMatchObject({ type: 1, ids: expect.arrayContaining(['notice-301']) })
  // How many notices fit depends on the layout. The test therefore fixes just the first and the
  // last and takes the ids in between from the report itself.
  expect(seen.ids).not.toContain('notice-305')

  // Reports succeed again from here on.
  keepNotices(phone, notices)
  await page.getByText('通知301').tap()
  await expect.poll(() => reported(phone).length).toBe(2)
  await pressBack(phone)
  await pressBack(phone)
  await expect(page.getByText('公告通知')).toBeInViewport()
  await phone.arrived()
  // The tapped notice is reported on its own, then the rest of those seen on leaving. Number 301
  // must not appear a second time.
  expect(reported(phone).slice(1)).toEqual([
    { type: 1, ids: ['notice-301'] },
    { type: 1, ids: seen.ids.filter((id: string) => id !== 'notice-301') },
  ])
  // The way back led to the message centre inside the app, so the web view must stay open.
  expect(await phone.called('finishView')).toEqual([])
})

test('a list that the native app opened closes, also when the report is lost', async ({ phone, page }) => {
  // Unread is written as 0 here rather than false, and both must count as unread.
  keepNotices(phone, [notice('301', {}, { isRead: 0 })])
  phone.backend(read, 'lost')
  await phone.open('/noticeMessage?messageCatagory=OTHER')
  await expect(page.getByText('通知301')).toBeVisible()
  await page.getByRole('button', { name: 'back' }).tap()
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  // The request was recorded although its answer was lost, so the report was tried once and not
  // repeated.
  expect(reported(phone)).toEqual([{ type: 1, ids: ['notice-301'] }])
})

test('a report without an answer holds the way back for two seconds at most', async ({ phone, page }) => {
  keepNotices(phone, [notice('301', {}, { isRead: 0 })])
  // This promise never settles, so nothing but a time limit can let the screen close.
  phone.backend(read, () => new Promise(() => {}))
  await phone.open('/noticeMessage?messageCatagory=OTHER')
  await expect(page.getByText('通知301')).toBeVisible()
  await pressBack(phone)
  // Neither does a screen that is built anew meanwhile.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } }))
  // Three seconds leave some room above the two that the screen may wait. Exactly one call also
  // shows that the limit does not close it twice.
  await expect.poll(() => phone.called('finishView'), { timeout: 3000 }).toHaveLength(1)
})

test('a notice that leads nowhere says why', async ({ phone, page }) => {
  keepNotices(phone, [notice('201', {}, { payload: '' }), notice('20021', { orderNo: '9' })])
  // Notice 20021 needs a lookup by its order number before it can open. The refusal's `desc` is
  // what the user gets to see.
  phone.backend('GET /users/robot/appointment/9', { code: 'SYS_0070', desc: '订单不存在' })
  await phone.open('/noticeMessage')
  await page.getByText('通知201').tap()
  await phone.toast('payload类型错误')
  await page.getByText('通知20021').tap()
  await phone.toast('订单不存在')
  await expect(page).toHaveURL(/noticeMessage/)
})

test('forum notices open their topic, or tell that it is gone', async ({ phone, page }) => {
  const faces = { createAvatarUrl: 'https://pictures.example.com/face.png' }
  // The topic opens by `id` 7, not by `topicId` 8. The other two carry neither, and their codes
  // decide which text explains the loss: the topic or the comment.
  keepNotices(phone, [
    notice('1101', { ...faces, id: '7', topicId: '8', content: '周末打球吗' }, { isRead: false }),
    notice('1107', {}),
    notice(1108, {}),
  ])
  await phone.open('/messages')
  await page.getByText('邻里圈').tap()
  await page.getByText('通知1107').tap()
  await phone.toast('该帖子已被删除')
  await page.getByText('通知1108').tap()
  await phone.toast('该评论已被删除')
  await page.getByText('周末打球吗').tap()
  await expect(page).toHaveURL(/topicInfo\?topicId=7$/)
  // Forum notices are reported with type 3, unlike the type 1 of the other lists. The two that
  // were gone had been read before, so they are absent.
  expect(reported(phone)).toEqual([{ type: 3, ids: ['notice-1101'] }])
})

test('the message centre counts what is unread, whatever the number', async ({ phone, page }) => {
  const summary = { messageCatagory: 'OTHER', newestMessage: '快递到站', unReadCount: 150, newestMessageTime: Date.now() }
  // This category has a count but neither a message nor a time, and its button is expected to show
  // the title alone, without the 3.
  const silent = { messageCatagory: 'BULLETIN', newestMessage: '', unReadCount: 3, newestMessageTime: null }
  phone.backend('GET /messages/unRead/info', ok({ elements: [summary, silent] }))
  await phone.open('/messages')
  await expect(page.getByRole('button', { name: '社区通知' })).toHaveText(/^社区通知今天 \d\d:\d\d快递到站\s*150$/)
  await expect(page.getByRole('button', { name: '公告通知' })).toHaveText('公告通知')
  // The answer has no entry for this category, which gives the text for no data.
  await expect(page.getByRole('button', { name: '设备通知' })).toHaveText('设备通知暂无数据')
  // The four categories are sent as one parameter repeated, not as a joined string.
  expect(phone.sent('GET /messages/unRead/info')[0].query.getAll('messageCatagories')).toHaveLength(4)
})

test('a push setting that cannot be changed stays as it was', async ({ phone, page }) => {
  const change = 'PUT /push/types/16/usersConfig'
  phone.backend(change, { code: 'PUSH_1', desc: '设置失败' })
  await phone.open('/messageSetting')
  const setting = page.getByRole('switch', { name: '车辆通知提醒' })
  await expect(setting).toBeChecked()
  await setting.tap()
  await phone.toast('设置失败')
  // The refused change must leave the switch on.
  await expect(setting).toBeChecked()
  phone.backend(change, ok())
  await setting.tap()
  await expect(setting).not.toBeChecked()
  // Both tries ask for false. Had the first one flipped the switch in spite of the refusal, the
  // second would have asked for true.
  expect(phone.sent(change).map(({ body }) => body)).toEqual(Array(2).fill({ code: '16', isEnable: false }))
})
