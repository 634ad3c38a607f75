/*
 * Plays a resident of a neighbourhood forum in a browser, with a phone fixture in place of the
 * native shell and the backend. Tests set replies by route, open a page and tap through it; a
 * later reply for a route replaces the earlier one, which turns a failure into a success midway.
 * What counts is the screen and what the phone recorded, both requests and native calls. Several
 * tests keep replies in promises and release them by hand, so that an answer arrives after the
 * resident has moved on. Screens slide, so tests often wait for the old one to be gone before the
 * next tap.
 */
import type { Locator, Page } from '@playwright/test'
import { drag } from './finger'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'
import type { Topic, TopicComment } from '@/api/model/neighborhood-api'
import type { Vote } from '@/api/model/vote-api'

const barred = { code: 'FORUM_ACCOUNT_IN_BLACKLIST', desc: '' }
const busy = { code: 'SYS_0001', desc: '系统繁忙' }

/**
 * The id is part of the content, so a topic can be found by its text: id 1 reads 第1帖. Fields in
 * `more` come last and win, also over that content. The author is a neighbour by default; tests
 * that delete a topic put the resident's own id in createUserId.
 */
const topic = (id: string, more: Partial<Topic> = {}): Topic => ({
  id,
  content: `第${id}帖`,
  createUserId: 'neighbour',
  createUserNickName: '顾一诺',
  createdTime: 1,
  topicTypeId: '1',
  topicTypeName: '闲置转让',
  publishStatus: 'PUT_ON',
  ...more,
})

/** What the backend holds; both the lists and the details are served from it. */
function serve(phone: Phone, topics: Topic[], comments: TopicComment[] = []) {
  // The arrays are read when a request comes in, so a later change to them shows in the next
  // reply. Any query gets the whole list as one page; a test about paging replaces this route
  // after calling serve.
  phone.backend('GET /users/forums/topics', () => ok({ elements: topics, totalPages: 1 }))
  for (const one of topics) {
    phone.backend(`GET /users/forums/topics/${one.id}`, () => ok(one))
    phone.backend(`GET /users/forums/topics/${one.id}/comments`, () => ok({ elements: comments, totalPages: 1 }))
  }
}

/**
 * Two votes each make the total of 4 below and a share of 0.5. The index gives the id, so 爬山 is
 * option-1.
 */
const options = ['羽毛球', '爬山'].map((content, seq) => ({
  id: `option-${seq}`,
  seq,
  content,
  count: 2,
  isVoting: false,
  votePercentage: 0.5,
}))
/**
 * The end lies 90,000,000 ms, or 25 hours, after loading, so the vote is open while the tests run.
 * With a single choice, one tap on an option is enough to send the vote.
 */
const vote: Vote = {
  id: '7',
  content: '周末做什么？',
  voteSelectType: 'RADIO',
  voteSelectMaxCount: 1,
  endTime: Date.now() + 90_000_000,
  totalCount: 4,
  optionList: options,
}
/**
 * The reply to a vote for 爬山. The total moves from 4 to 5, so 共5票 on a screen proves that this
 * reply has reached it.
 */
const voted = {
  ...vote,
  totalCount: 5,
  optionList: options.map((option) => ({ ...option, count: 3, isVoting: option.content === '爬山' })),
}

/**
 * Any part of a cell's text may match, yet 第1帖 does not find 第101帖, since the characters on both
 * sides of the number are searched for too.
 */
const cell = (page: Page, text: string) => page.locator('.topic-cell', { hasText: text })
/**
 * The same entry that the home writes once the convention is dismissed. With it in the cache no
 * dialog covers the topics.
 */
const read = { caches: { is_popup_convention: 'true' } }

test.describe('the home', () => {
  test('shows the groups, the topics and once the convention', async ({ phone, page }) => {
    await phone.open('/neighborhood')
    await page.getByRole('button', { name: '我知道了' }).tap()
    await expect(page.getByText('推荐')).toBeVisible()
    expect(await phone.called('saveDataToCache')).toEqual([[{ fileName: 'is_popup_convention', data: 'true' }]])
    // The order is part of the check: the community's settings come first, because they decide
    // whether the forum is open at all.
    expect(phone.requests.map(({ path }) => path).filter((path) => /forums|configs/.test(path))).toEqual([
      '/users/communities/configs',
      '/users/forums/topics/types',
      '/users/forums/topics',
      '/users/forums/topics/convention',
    ])
    expect(phone.sent('GET /users/forums/topics')[0].query.toString()).toBe('isOwner=false&status=2&page=0&size=20')

    // A tab of the native app: only its neighbours lead away.
    await phone.native((shell) => shell.pressBack())
    // Neither back nor the tab that is already open may close the view. After 商城 exactly one call
    // is recorded, which also rules out a late one from the earlier steps.
    await page.getByRole('button', { name: '邻里圈' }).tap()
    expect(await phone.called('finishView')).toEqual([])
    await page.getByRole('button', { name: '商城' }).tap()
    expect(await phone.called('finishView')).toEqual([[{ bottomBarCode: 'shop' }]])
  })

  test('says that a community has no forum, and asks again after a lost reply', async ({ phone, page }) => {
    phone.backend('GET /users/communities/configs', 'lost')
    await phone.open('/neighborhood')
    const retry = page.getByRole('button', { name: '重试' })
    await expect(retry).toBeVisible()
    phone.backend('GET /users/communities/configs', ok({ elements: [{ configCode: 'FORUM_TOPIC', values: { enable: '0' } }] }))
    await retry.tap()
    await expect(page.getByText('当前社区暂未开通邻里圈')).toBeVisible()
    await expect(page.getByRole('button', { name: '发布帖子' })).toHaveCount(0)
    await expect(page.getByText('我的帖子')).toHaveCount(0)
    expect(phone.requests.filter(({ path }) => path.includes('forums'))).toEqual([])

    // The new setting has to be in place before the hand-over, since the change of community alone
    // makes the page ask again; nobody taps 重试 here.
    phone.backend('GET /users/communities/configs', ok({ elements: [{ configCode: 'FORUM_TOPIC', values: { enable: '1' } }] }))
    await phone.native((shell) => shell.handOver({ asset: { id: '2', communityId: '2', communityName: '海棠湾' } }))
    await expect(page.getByText('推荐')).toBeVisible()
    await expect(page.getByText('海棠湾')).toBeVisible()
  })
})

test('a like is counted once, however late and often it is answered', async ({ phone, page }) => {
  serve(phone, [topic('1', { likeCount: 3 })])
  // Each request leaves its release function here, in order of arrival, and stays pending until
  // the test calls it.
  const answers: (() => void)[] = []
  phone.backend('POST /users/forums/topics/1/likes', () => new Promise((resolve) => answers.push(() => resolve(ok()))))
  await phone.open('/neighborhood', read)
  const like = cell(page, '第1帖').getByRole('button').first()
  await expect(like).toHaveText('3')
  await like.tap()
  await like.tap()
  await page.waitForTimeout(1600)
  await like.tap()
  await expect.poll(() => answers.length).toBe(2)
  answers.forEach((answer) => answer())
  await expect(like).toHaveText('4')
  expect(phone.sent('POST /users/forums/topics/1/likes').map(({ body }) => body.isLike)).toEqual([true, true])

  await page.waitForTimeout(1600)
  // The like stands at 4 by now, and a refusal must neither raise nor lower it.
  phone.backend('POST /users/forums/topics/1/likes', barred)
  await like.tap()
  await expect(page.getByText('您已被限制点赞')).toBeVisible()
  await expect(like).toHaveText('4')
  await page.getByRole('button', { name: '去咨询' }).tap()
  expect(await phone.called('jumpPage')).toMatchObject([[{ view: 'webView', data: { needAuth: true } }]])
})

test('a topic that is opened meanwhile learns of a late like and a late comment', async ({ phone, page }) => {
  serve(phone, [topic('1', { likeCount: 3 })])
  const answers: (() => void)[] = []
  // Both routes share one queue: the like is sent first and becomes answers[0], the comment
  // answers[1].
  const late = () => new Promise<object>((resolve) => answers.push(() => resolve(ok({ id: 'c1' }))))
  phone.backend('POST /users/forums/topics/1/likes', late)
  phone.backend('POST /users/forums/topics/1/comments', late)
  await phone.open('/neighborhood', read)
  await cell(page, '第1帖').getByRole('button', { name: '3' }).tap()
  await cell(page, '第1帖').getByText('第1帖').tap()
  const shown = page.locator('.topic-info')
  await expect(shown.getByText('第1帖')).toBeVisible()
  answers[0]()
  await expect(page.locator('.comment-bar').getByRole('button', { name: '4' })).toBeVisible()

  await phone.write(page.getByRole('textbox'), '沙发')
  await page.getByRole('button', { name: '发表' }).tap()
  await expect.poll(() => answers.length).toBe(2)
  await phone.native((shell) => shell.pressBack())
  await expect(shown).toHaveCount(0)
  await cell(page, '第1帖').getByText('第1帖').tap()
  // The empty list has to be on the screen before the answer is released. The backend never lists
  // the new comment, so 沙发 can only appear because the late answer reaches a detail that was
  // opened after the comment was sent.
  await expect(shown.getByText('还没有人评论哦')).toBeVisible()
  answers[1]()
  await expect(shown.getByText('沙发')).toBeVisible()
  await expect(page.locator('.comment-bar').getByRole('button', { name: '1' })).toBeVisible()
})

test('a single pick votes, also after a refused try, and the list follows', async ({ phone, page }) => {
  serve(phone, [topic('1', { voteView: vote })])
  phone.backend('POST /users/votes/7:voting', busy)
  await phone.open('/neighborhood', read)
  await cell(page, '第1帖').getByText('第1帖').tap()
  const mountains = page.locator('.topic-info').getByRole('button', { name: '爬山' })
  // Whoever has to sign in first can pick again afterwards.
  await phone.native((shell) => shell.handOver({ token: '' }))
  await mountains.tap()
  expect(await phone.called('finishView')).toEqual([[{ isLogin: 'false' }]])
  await phone.native((shell) => shell.handOver({ token: 'new' }))
  await mountains.tap()
  await phone.toast('系统繁忙')
  // A refused pick must not stay marked, or the resident would take it for a vote.
  await expect(mountains).toHaveAttribute('aria-pressed', 'false')

  phone.backend('POST /users/votes/7:voting', ok(voted))
  await mountains.tap()
  await expect(page.getByText('共5票')).toBeVisible()
  expect(phone.sent('POST /users/votes/7:voting')[1].body).toEqual({ voteOptionIds: ['option-1'] })
  await mountains.tap()
  await phone.toast('您已投过票')

  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-info')).toHaveCount(0)
  await expect(page.getByText('共5票')).toBeVisible()
  // The list was fetched once, when the total was 4, so the 5 in it was carried over from the
  // detail and not loaded again.
  expect(phone.sent('GET /users/forums/topics')).toHaveLength(1)
})

/**
 * Each entry holds a name for the test title and the thing on the home that is tapped to leave it.
 * All of them lead to a screen that shows the same topic with its like button and its vote.
 */
const ways: [string, (page: Page) => Locator][] = [
  ['a group', (page) => page.locator('.forum-groups').getByRole('button', { name: '闲置转让' })],
  ['a theme', (page) => page.getByRole('link', { name: '#约球' })],
  ['my topics', (page) => page.getByText('我的帖子')],
  ['the topic itself', (page) => page.getByText('第1帖')],
]
for (const [place, way] of ways) {
  test(`the home knows of a like and a vote in ${place} that are answered after going back`, async ({ phone, page }) => {
    const themes = [{ themeId: '9', themeTitle: '约球' }]
    // The content names the theme so that #约球 is there as a link, which the second way taps.
    serve(phone, [topic('1', { content: '#约球 第1帖', themeDataList: themes, likeCount: 3, voteView: vote })])
    phone.backend('GET /users/forums/themes/9', ok({ id: '9', title: '约球', publishStatus: 'PUT_ON' }))
    let answerLike: (() => void) | undefined
    let answerVote: (() => void) | undefined
    phone.backend('POST /users/forums/topics/1/likes', () =>
      new Promise((resolve) => (answerLike = () => resolve(ok()))),
    )
    phone.backend('POST /users/votes/7:voting', () =>
      new Promise((resolve) => (answerVote = () => resolve(ok(voted)))),
    )
    await phone.open('/neighborhood', read)
    await way(page).tap()
    const home = page.locator('.forum-home')
    await expect(home).toHaveCount(0)
    await page.locator('.topic-actions').getByRole('button').first().tap()
    await page.getByRole('button', { name: '爬山' }).tap()
    // The two functions are set only when the handlers run. Going back earlier could leave nothing
    // to answer.
    await expect.poll(() => answerLike && answerVote).toBeTruthy()
    await phone.native((shell) => shell.pressBack())
    await expect(home).toBeVisible()
    // One screen left means that the slide is over and the screen that sent the requests is gone;
    // only then are the answers released.
    await expect(page.locator('.screen')).toHaveCount(1)
    // The vote is answered first although the like was sent first. Each answer must change its own
    // part of the topic: the votes from 4 to 5, then the likes from 3 to 4.
    answerVote!()
    await expect(home.getByText('共5票')).toBeVisible()
    answerLike!()
    await expect(home.locator('.topic-actions').getByRole('button').first()).toHaveText('4')
  })
}

test('an answer survives a lost reply, and goes to the one it is for', async ({ phone, page }) => {
  const comments = ['几点？', '在哪？'].map((content, index) => ({
    id: `c${index}`,
    content,
    createUserId: 'neighbour',
    createUserNickName: '许文舟',
    createdTime: 1,
  }))
  serve(phone, [topic('1', { commentCount: 2 })], comments)
  await phone.open('/neighborhood', read)
  await cell(page, '第1帖').getByRole('button', { name: '2' }).tap()
  await page.getByText('几点？').tap()
  const field = page.getByRole('textbox')
  await expect(field).toHaveValue('@许文舟：')
  await phone.write(field, '时间：八点')

  phone.backend('POST /users/forums/topics/1/comments', 'lost')
  await page.getByRole('button', { name: '发表' }).tap()
  await expect(page.locator('.toast')).not.toBeEmpty()
  // After a lost reply the whole text stays, address included, so that a second tap can send it
  // again.
  await expect(field).toHaveValue('@许文舟：时间：八点')

  // The reply gives the answer the resident's own id, which later earns this row its delete
  // button.
  phone.backend('POST /users/forums/topics/1/comments', ({ body }) =>
    ok({ ...body, id: 'c9', createUserId: 'lin-xiaoman', createdTime: Date.now(), replyUserNickName: '许文舟' }),
  )
  await page.getByRole('button', { name: '发表' }).tap()
  await expect(page.locator('.comment-row').first()).toContainText('回复许文舟：时间：八点')
  await expect(field).toHaveValue('')
  // Both tries send the same body: the address is cut from the content and travels as replyId
  // instead. The text has a colon of its own, 时间：八点, which must survive that cut.
  expect(phone.sent('POST /users/forums/topics/1/comments').map(({ body }) => body)).toEqual(
    Array(2).fill({ id: '1', createAvatarKey: '', createUserNickName: '小满', content: '时间：八点', replyId: 'c0' }),
  )

  // Emptied, the field is for everybody again.
  await page.getByText('在哪？').tap()
  await field.fill('')
  await phone.write(field, '大家好')
  // The refusal keeps this comment out of the list, so the counts below stay as they were. Its
  // body is still recorded, as entry 2 after the two tries above.
  phone.backend('POST /users/forums/topics/1/comments', busy)
  await page.getByRole('button', { name: '发表' }).tap()
  await phone.toast('系统繁忙')
  expect(phone.sent('POST /users/forums/topics/1/comments')[2].body).not.toHaveProperty('replyId')

  // Residents delete what they wrote, and nothing else.
  phone.backend('DELETE /users/forums/topics/comments/c9', ok())
  const remove = page.locator('.comment-row').getByRole('button', { name: '删除' })
  // The first two comments are a neighbour's, so of the three rows only c9 can be removed.
  await expect(remove).toHaveCount(1)
  await remove.tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(remove).toHaveCount(0)

  await phone.native((shell) => shell.pressBack())
  // Two comments, one written, one deleted: the home shows 2 again.
  await expect(cell(page, '第1帖').getByRole('button', { name: '2' })).toBeVisible()
})

test('comments are neither lost nor skipped, and answer only who is addressed', async ({ phone, page }) => {
  // At 20 a page, 41 comments make three pages. Only c0 is the resident's own.
  const comments: TopicComment[] = Array.from({ length: 41 }, (_, index) => ({
    id: `c${index}`,
    content: `第${index}条`,
    createUserId: index ? 'neighbour' : 'lin-xiaoman',
    createUserNickName: '许文舟',
    createdTime: 1,
  }))
  serve(phone, [topic('1')])
  let isListed = () => {}
  const listed = new Promise<void>((resolve) => (isListed = resolve))
  const list = 'GET /users/forums/topics/1/comments'
  phone.backend(list, async ({ query }) => {
    const start = 20 * Number(query.get('page'))
    // The page is cut before the wait, so the first reply shows the list as it was before the new
    // comment: c0 to c19. The comment, answered earlier, must not be lost when this reply arrives,
    // which makes 21 rows.
    const reply = ok({ elements: comments.slice(start, start + 20), totalPages: Math.ceil(comments.length / 20) })
    await listed
    return reply
  })
  phone.backend('POST /users/forums/topics/1/comments', ({ body }) => {
    comments.unshift({ ...comments[0], id: 'new', content: body.content })
    return ok({ id: 'new' })
  })
  await phone.open('/topicInfo?topicId=1')
  const field = page.getByRole('textbox')
  await phone.write(field, '沙发')
  await page.getByRole('button', { name: '发表' }).tap()
  await expect(field).toHaveValue('')
  isListed()
  const rows = page.locator('.comment-row')
  await expect(rows).toHaveCount(21)
  await expect(rows.first()).toContainText('沙发')

  phone.backend('DELETE /users/forums/topics/comments/c0', () => {
    // The new comment stands at place 0, so this takes out c0 and c1. The reply names both, and
    // both rows have to go although only one was tapped.
    comments.splice(1, 2)
    return ok({ commentIds: ['c0', 'c1'] })
  })
  await rows.nth(1).getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('第1条')).toHaveCount(0)
  await rows.last().scrollIntoViewIfNeeded()
  await expect(page.getByText('第40条')).toHaveCount(1)
  // Counted from 0, c20 stood at place 21 behind the new comment, and the deletion moves it to 19,
  // onto the first page. Going straight on with page 1 would start at c21 and skip it. Forty rows
  // are the new comment and c2 to c40.
  await expect(rows).toHaveCount(40)

  await page.getByText('第9条').tap()
  await expect(field).toHaveValue('@许文舟：')
  await field.fill('大家好')
  await page.getByRole('button', { name: '发表' }).tap()
  await expect(field).toHaveValue('')
  expect(phone.sent('POST /users/forums/topics/1/comments')[1].body).not.toHaveProperty('replyId')
})

test('a deleted topic leaves the lists, and one that never loaded stays in them', async ({ phone, page }) => {
  serve(phone, [topic('1', { createUserId: 'lin-xiaoman', pictureKeyList: ['a', 'b'] }), topic('2')])
  // A failed load does not tell whether the topic still exists, so unlike a deletion it must not
  // take it off the home.
  phone.backend('GET /users/forums/topics/2', 'lost')
  await phone.open('/neighborhood', read)
  await page.getByText('第2帖').tap()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  await expect(page.getByPlaceholder('说点什么...')).toHaveCount(0)
  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-info')).toHaveCount(0)
  await expect(page.getByText('第2帖')).toBeVisible()

  // The free place beside the pictures belongs to the topic.
  await page.locator('.topic-pictures').tap({ position: { x: 320, y: 40 } })
  phone.backend('DELETE /users/forums/topics/1', 'lost')
  const deleteTopic = async () => {
    await page.locator('.title-bar-right').last().tap()
    await page.getByRole('button', { name: '删除' }).tap()
    await page.getByRole('button', { name: '确定' }).tap()
  }
  await deleteTopic()
  await expect(page.locator('.toast')).not.toBeEmpty()
  await expect(page.locator('.topic-info')).toBeVisible()
  phone.backend('DELETE /users/forums/topics/1', ok())
  // The title bar takes one tap a second.
  await page.waitForTimeout(1000)
  await deleteTopic()
  // Nobody presses back here: a successful deletion closes the detail by itself and takes just
  // this topic from the home.
  await expect(page.getByText('第1帖')).toHaveCount(0)
  await expect(page.getByText('第2帖')).toBeVisible()
})

test('a topic whose deletion was answered by nothing is gone all the same', async ({ phone, page }) => {
  serve(phone, [topic('1', { createUserId: 'lin-xiaoman' })])
  // The deletion takes effect but its reply is lost; from then on the topic is reported as
  // deleted. The page can learn this only by asking for the topic again, and the toast shows the
  // text of that second reply.
  phone.backend('DELETE /users/forums/topics/1', () => {
    phone.backend('GET /users/forums/topics/1', { code: 'FORUM_TOPIC_IS_DELETED', desc: '帖子已删除' })
    return 'lost'
  })
  await phone.open('/neighborhood', read)
  await page.getByText('第1帖').tap()
  await expect(page.locator('.topic-info').getByText('第1帖')).toBeVisible()
  await page.locator('.title-bar-right').last().tap()
  await page.getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await phone.toast('帖子已删除')
  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-info')).toHaveCount(0)
  await expect(page.getByText('第1帖')).toHaveCount(0)
})

test('a topic that is gone costs no other, and one that comes back stays', async ({ phone, page }) => {
  // The ids run from 100 to 144, which makes pages of 20, 20 and 5.
  const topics = Array.from({ length: 45 }, (_, index) => topic(`${index + 100}`, { createUserId: 'lin-xiaoman' }))
  serve(phone, topics)
  phone.backend('GET /users/forums/topics', ({ query }) => {
    const start = 20 * Number(query.get('page'))
    return ok({ elements: topics.slice(start, start + 20), totalPages: Math.ceil(topics.length / 20) })
  })
  const gone = { code: 'FORUM_TOPIC_IS_DELETED', desc: '帖子已删除' }
  phone.backend('GET /users/forums/topics/100', gone)
  phone.backend('GET /users/forums/topics/101', gone)
  await phone.open('/neighborhood', read)
  await cell(page, '第101帖').getByText('第101帖').tap()
  await phone.toast('帖子已删除')
  await expect(page.locator('.forum-home'), 'a sliding screen takes no touch').toHaveCount(0)
  phone.backend('GET /users/forums/topics/101', ok(topics[1]))
  // Pulling down loads the topic again, and this time it is there. The home must therefore keep
  // 101 despite the earlier reply.
  await drag(page, { x: 180, y: 200 }, { x: 180, y: 500 })
  await expect(page.locator('.topic-info').getByText('第101帖')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-info')).toHaveCount(0)
  await expect(cell(page, '第101帖')).toBeVisible()

  await cell(page, '第100帖').getByText('第100帖').tap()
  await expect(page.locator('.topic-info .empty-page')).toBeVisible()
  // The backend's list now drops 100 as well, and the rest moves up by one: 120 goes from place 20
  // to 19, onto the first page. Going on with page 1 would start at 121 and lose it.
  topics.shift()
  await phone.native((shell) => shell.pressBack())
  await expect(cell(page, '第100帖')).toHaveCount(0)
  const cells = page.locator('.topic-cell')
  // More topics load as the end comes into view, so the scrolling is repeated. The short inner
  // timeout gives up early enough to scroll again.
  await expect(async () => {
    await cells.last().scrollIntoViewIfNeeded()
    await expect(cells).toHaveCount(44, { timeout: 300 })
  }).toPass()
  // A count of 44 could hide one gap and one duplicate; comparing the texts in order rules out
  // both.
  expect(await cells.locator('.topic-text').allTextContents()).toEqual(topics.map(({ content }) => content))
})

test('guests are asked to certify an apartment, and strangers to sign in', async ({ phone, page }) => {
  serve(phone, [topic('1')])
  await phone.open('/neighborhood', { ...read, answers: { getVerifyIsGueste: { success: '' } } })
  await cell(page, '第1帖').getByRole('button', { name: '点赞' }).tap()
  await expect(page.getByText('房屋认证')).toBeVisible()
  expect(phone.sent('POST /users/forums/topics/1/likes')).toEqual([])
  await page.getByRole('button', { name: '取消' }).tap()

  await phone.native((shell) => shell.handOver({ token: '' }))
  await page.getByRole('button', { name: '发布帖子' }).tap()
  expect(await phone.called('finishView')).toEqual([[{ isLogin: 'false' }]])
})

test('a group that was lost with its topics comes back with them', async ({ phone, page }) => {
  const requests = ['PUT /users/forums/topics/types/1', 'GET /users/forums/topics']
  requests.forEach((request) => phone.backend(request, 'lost'))
  await phone.open('/neighborhoodType?typeId=1&typeName=闲置转让')
  const retry = page.getByRole('button', { name: '重试' })
  await retry.waitFor()
  // A handler that returns undefined has no reply of its own and leaves the request to the phone's
  // usual one. A single tap on 重试 has to bring back both the group and its topics.
  requests.forEach((request) => phone.backend(request, () => undefined))
  await retry.tap()
  await expect(page.getByText('把用不上的好东西')).toBeVisible()
})

test('a theme leads to its topics, unless it has been taken off', async ({ phone, page }) => {
  serve(phone, [topic('1', { content: '#约球 周末', themeDataList: [{ themeId: '9', themeTitle: '约球' }] })])
  // 19,999 has to read 1.9万: the number is cut after one decimal, where rounding would give 2.0万.
  phone.backend('GET /users/forums/themes/9', ok({ id: '9', title: '约球', hot: 19_999, publishStatus: 'PUT_ON' }))
  await phone.open('/myTopic')
  await page.getByRole('link', { name: '#约球' }).tap()
  await expect(page.getByRole('heading', { name: '#约球' })).toBeVisible()
  await expect(page.getByText('1.9万')).toBeVisible()
  await expect.poll(() => phone.sent('GET /users/forums/topics').map(({ query }) => query.toString())).toEqual([
    'isOwner=true&page=0&size=20',
    'isOwner=false&themeId=9&page=0&size=20',
  ])
  // There, themes lead to the topic like the rest of its text.
  await page.locator('.topic-cell').last().getByText('#约球').tap()
  await expect(page.getByText('帖子详情')).toBeVisible()

  // The theme is taken off while the resident reads one of its topics. Coming back asks for the
  // theme again, and since it is off, no third request for topics may follow.
  phone.backend('GET /users/forums/themes/9', ok({ publishStatus: 'PUT_OFF' }))
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('该话题已下架')).toBeVisible()
  expect(phone.sent('GET /users/forums/topics')).toHaveLength(2)
})
