/*
 * Plays a resident on the feedback, activity, useful numbers and other service screens, while the
 * phone fixture stands in for the backend and the native app. A test sets an endpoint's reply with
 * phone.backend, opens a path, taps through the screen and then checks the texts shown or the
 * requests kept by phone.sent. A later phone.backend call for the same endpoint replaces the
 * earlier reply, so its place between the taps decides which request meets it. The table at the
 * end runs one shared test over screens whose backend has nothing to give.
 */
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const send = 'POST /users/feedback'
const activities = 'GET /users/activities'

test('a feedback with a picture that fails first is sent once, and the next form is empty', async ({ phone, page }) => {
  await phone.open('/feedback')
  const submit = page.getByRole('button', { name: '提交' })
  await submit.tap()
  await phone.toast('请输入反馈内容')
  await phone.write(page.getByPlaceholder('请描述'), '门铃\n不响')
  await submit.tap()
  await phone.toast('请选择反馈类型')
  await page.getByRole('button', { name: '意见建议' }).tap()
  await page.locator('.picture-grid button').first().tap()
  // The one tap before added two pictures, indexes 0 and 1. Picture 1 now fails, so the form has
  // one stored key to remember for the next attempt.
  await phone.native((shell) => (shell.failingUploads = [1]))
  await submit.tap()
  await phone.toast(/上传/)
  await phone.native((shell) => (shell.failingUploads = []))
  phone.backend(send, 'lost')
  await submit.tap()
  await phone.toast(/404/)
  phone.backend(send, ok())
  await submit.tap()
  await expect(page.getByText('感谢您的反馈')).toBeVisible()
  // The line break typed into the field is gone from the content. The body is expected twice
  // because phone.sent also keeps the request that was lost; the attempt stopped by the failed
  // upload sent none.
  const body = { type: 'advice', content: '门铃不响', imageKeyList: ['picture-0', 'picture-1'], version: '1.0.0' }
  expect(phone.sent(send).map((request) => request.body)).toEqual([body, body])
  // What was stored once isn't sent again.
  const uploads = (await phone.called('uploadImages')) as [{ index: number }[]][]
  expect(uploads.map(([pictures]) => pictures.map(({ index }) => index))).toEqual([[0, 1], [1]])
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByPlaceholder('请描述')).toHaveValue('')
})

test('activities follow the search, the tab and the apartment, whatever answers late', async ({ phone, page }) => {
  const homes = [
    { id: '1', type: 0, communityName: '和风花园', communityId: '1', fullName: '1801' },
    { id: '2', type: 1, communityName: '松林里', communityId: '2', fullName: '302' },
    { id: '3', type: 2, communityName: '月湾', communityId: '3', fullName: '5' },
  ]
  phone.backend('GET /users/userAssets', ok({ elements: homes }))
  let answerLate = () => {}
  phone.backend(activities, async ({ query, headers }) => {
    // The title repeats what the request asked for, so a text on the screen tells which request
    // filled it. Community 2 with the search 茶 and status 3 gives "2 茶 3"; without a search two
    // spaces stay side by side.
    const title = `${headers['community-id']} ${query.get('title') ?? ''} ${query.get('status') ?? 'all'}`
    // An unfiltered request for community 1 hangs here until answerLate runs, when community 2 is
    // already on the screen and must stay there.
    if (title === '1  all') await new Promise<void>((resolve) => (answerLate = resolve))
    return ok({ elements: [{ title, status: 'END', address: '广场', startTime: 1, endTime: 0 }], totalElements: 1 })
  })
  await phone.open('/activity/activities/false')
  await page.getByRole('button', { name: '和风花园' }).tap()
  // The home of type 2 is not offered, while those of types 0 and 1 are.
  await expect(page.getByText('月湾')).toHaveCount(0)
  await page.getByRole('button', { name: '松林里' }).tap()
  await expect(page.getByText('2  all')).toBeVisible()
  answerLate()
  await phone.arrived()
  await expect(page.getByText('2  all')).toBeVisible()

  const field = page.getByPlaceholder('请输入关键词')
  await field.fill('茶')
  await field.press('Enter')
  await expect(page.getByText('2 茶 all')).toBeVisible()
  // Filling the field and pressing Enter make one request with a title between them, so typing
  // alone does not search.
  expect(phone.sent(activities).filter(({ query }) => query.get('title'))).toHaveLength(1)
  await page.getByRole('tab', { name: '已取消' }).tap()
  await expect(page.getByText('2 茶 3')).toBeVisible()
  // Clearing drops the title but keeps status 3 of the chosen tab.
  await page.getByRole('button', { name: '清空' }).tap()
  await expect(page.getByText('2  3')).toBeVisible()
})

test('what was found for another text goes with it, and a lost search is repeated', async ({ phone, page }) => {
  phone.backend(activities, ({ query }) => ok({ elements: [{ title: `找到${query.get('title') ?? ''}`, status: 'END' }] }))
  await phone.open('/activity/activities/false')
  await expect(page.getByText('找到', { exact: true })).toBeVisible()
  const field = page.getByPlaceholder('请输入关键词')
  await field.fill('茶')
  phone.backend(activities, 'lost')
  await field.press('Enter')
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.getByText('找到')).toHaveCount(0)
  phone.backend(activities, ({ query }) => ok({ elements: [{ title: `找到${query.get('title')}`, status: 'END' }] }))
  // The text is the same as in the lost search, and Enter has to ask again all the same.
  await field.press('Enter')
  await expect(page.getByText('找到茶')).toBeVisible()
  await phone.native((shell) => shell.handOver())
  await expect(field).toHaveValue('茶')
  await expect(page.getByText('找到茶')).toBeVisible()
})

test('useful numbers: each category has its page, and tells of its own loss', async ({ phone, page }) => {
  // Both categories bear the same name, so only the id tells them apart. last() picks b, whose
  // list is lost at first.
  const named = (id: string) => ({ id, name: '维修' })
  phone.backend('GET /users/yellowpages/types', ok({ elements: [named('a'), named('b')] }))
  const list = 'GET /users/yellowpages'
  const entry = (name: string) => ok({ elements: [{ name, firstPhone: '1', secondPhone: '2' }], totalPages: 1 })
  phone.backend(list, ({ query }) => (query.get('typeId') === 'b' ? 'lost' : entry(query.get('typeId') ?? '全部条目')))
  await phone.open('/convenienceInfo')
  await expect(page.getByText('全部条目')).toBeVisible()
  await page.getByRole('tab', { name: '维修' }).last().tap()
  phone.backend(list, entry('后来'))
  await page.getByRole('button', { name: '重试' }).tap()
  await page.getByRole('button', { name: '立即拨号' }).last().tap()
  await expect(page.getByRole('button', { name: '2', exact: true })).toBeVisible()
})

/**
 * A second way for the backend to say that there is nothing, next to a success whose result is
 * null.
 */
const nothing = { code: 'SYS_0070', desc: '暂无数据', result: {} }
for (const [request, reply, path, words] of [
  ['GET /users/housekeepers', ok(null), '/housekeeper', '还没有配置管家'],
  ['GET /users/housekeepers', nothing, '/housekeeper', '还没有配置管家'],
  ['GET /users/yellowpages/types', nothing, '/convenienceInfo', '暂无便民信息'],
  ['POST /smarthome/physicalDevices', nothing, '/deviceEditor', '无线AC管理模块'],
  ['GET /users/communities/configs', nothing, '/neighborhood', '当前社区暂未开通邻里圈'],
  ['GET /users/workorders/7', ok(null), '/workOrderNewDetail?id=7', '还没有数据'],
  ['GET /users/workorders/7', ok(null), '/appraiseWorkOrder?id=7&sourceType=4', '还没有数据'],
] as const) {
  // The code belongs in the title because /housekeeper is tried with both replies, and Playwright
  // refuses two tests of the same title in a file.
  test(`${path} says in its own words that there is nothing (${reply.code})`, async ({ phone, page }) => {
    phone.backend(request, reply)
    await phone.open(path)
    await expect(page.getByText(words)).toBeVisible()
    await expect(page.getByRole('button', { name: '发布帖子' })).toHaveCount(0)
  })
}
