/*
 * Follows a topic from the editor to the forum's list, with its themes, pictures, group and vote.
 * The field's text is checked while suggestions, an input method and a colouring layer work on it,
 * and the requests show what was really published. Other tests lose, refuse or delay answers and
 * check that the editor keeps what was written and doesn't publish twice. Tests that begin with
 * `openEditor` can go back to the list and look for the topic there; the others open the editor
 * directly.
 */
import type { Page } from '@playwright/test'
import { openInputMethod } from './input-method'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const create = 'POST /users/forums/topics'
const createVotes = 'POST /users/votes'

const text = (page: Page) => page.getByPlaceholder('分享新鲜事…')
const publish = (page: Page) => page.getByRole('button', { name: '发布', exact: true })
const group = (page: Page, name: string) => page.locator('.topic-groups').getByRole('button', { name })
const complete = (page: Page) => page.getByRole('button', { name: '完成', exact: true })
/**
 * Exact, because 选项1 would otherwise match 选项10 as well.
 */
const option = (page: Page, place: number) => page.getByPlaceholder(`选项${place}`, { exact: true })

/** The title bar takes one tap a second, and a topic one try in one and a half. */
const pause = (page: Page) => page.waitForTimeout(1600)

/**
 * Enters through the forum, so that the list lies behind the editor. The wait for the focus lets a
 * test type at once.
 */
async function openEditor(phone: Phone, page: Page) {
  await phone.open('/neighborhood', { caches: { is_popup_convention: 'true' } })
  await page.getByRole('button', { name: '发布帖子' }).tap()
  await expect(text(page)).toBeFocused()
}

/**
 * Leaves the vote editor open with a question and two options; the caller decides whether to
 * complete it or to go back.
 */
async function writeVote(phone: Phone) {
  const { page } = phone
  await page.getByRole('button', { name: '投票', exact: true }).tap()
  await phone.write(page.getByPlaceholder('请输入投票问题'), '周末做什么？')
  await phone.write(option(page, 1), '羽毛球')
  await phone.write(option(page, 2), '爬山')
}

test('a topic with themes, pictures and a vote is published once, after a picture that failed', async ({ phone, page }) => {
  phone.backend(createVotes, ok({ id: 'v1' }))
  await openEditor(phone, page)
  await phone.write(text(page), '周末去哪 ')
  await text(page).pressSequentially('#周末')
  await page.getByRole('button', { name: '#周末约球' }).tap()
  // The chosen theme replaces the half-typed `#周末` and ends with a space, so that further typing
  // doesn't become part of it.
  await expect(text(page)).toHaveValue('周末去哪 #周末约球 ')
  await expect(text(page)).toBeFocused()

  // Without suggestions the word can only become a new theme. The `!` typed after it is refused
  // with a toast and doesn't stay in the text.
  phone.backend('GET /users/forums/themes', ok({ elements: [] }))
  await page.getByRole('button', { name: '话题' }).tap()
  await text(page).pressSequentially('会所!')
  await phone.toast('话题仅支持中文、字母和数字')
  await page.getByRole('button', { name: '新话题' }).tap()
  await page.keyboard.press('Enter')
  await page.keyboard.type('见')
  // Enter right after the theme leaves no line break behind: the 见 follows the theme's space.
  await expect(text(page)).toHaveValue('周末去哪 #周末约球 #会所 见')

  await writeVote(phone)
  await complete(page).tap()
  await expect(page.getByText('投票：周末做什么？')).toBeVisible()
  await expect(text(page)).toHaveValue('周末去哪 #周末约球 #会所 见')
  await page.getByRole('button', { name: '图片', exact: true }).tap()
  await expect(page.locator('.picture-open')).toHaveCount(2)

  // The button has to be ready again before each try, or the tap would be swallowed and the
  // expected toast would not come.
  await pause(page)
  await publish(page).tap()
  await phone.toast('请选择帖子类型')
  await group(page, '邻里互助').tap()
  await phone.native((shell) => void (shell.failingUploads = [0]))
  await pause(page)
  await publish(page).tap()
  await phone.toast('图片上传失败，请重试')
  expect(phone.sent(create)).toHaveLength(0)

  await phone.native((shell) => void (shell.failingUploads = []))
  await pause(page)
  await publish(page).tap()
  await expect(page.getByText('提交成功')).toBeVisible()
  // The themes are sent twice, within the content and as a list without their `#`. The failed try
  // has left no request, so there is one body.
  expect(phone.sent(create).map(({ body }) => body)).toEqual([
    {
      topicTypeId: '2',
      pictureKeyList: ['picture-0', 'picture-1'],
      communityId: '57',
      content: '周末去哪 #周末约球 #会所 见',
      themeTitleList: ['周末约球', '会所'],
      voteId: 'v1',
    },
  ])
  const uploads = (await phone.called('uploadImages')) as { index: number; code: string }[][][]
  // The second try uploads picture 0 alone: picture 1 kept the key from the first.
  expect(uploads.map(([list]) => list.map(({ index, code }) => `${code} ${index}`))).toEqual([
    ['FOURM 0', 'FOURM 1'],
    ['FOURM 0'],
  ])
  const [event] = (await phone.called('sendCdpData')).slice(-1)
  // Takes the entries at places 5 to 8, so the order of the fields in the event matters here, not
  // just their values.
  expect(Object.entries(JSON.parse(event[0] as string)).slice(5, 9)).toEqual([
    ['publisherContent', '周末去哪 #周末约球 #会所 见'],
    ['publisherNickname', '小满'],
    ['publisherPhoto', 'picture-0|picture-1'],
    ['publisherAvatar', ''],
  ])

  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-cell', { hasText: '会所 见' })).toBeVisible()
})

test('what an input method composes is seen, and neither cut nor cleaned before it is a word', async ({ phone, page }) => {
  await phone.open('/createTopic')
  // 398 characters and the `#` make 399, which leaves room for one more within 400.
  await text(page).fill(`${'好'.repeat(398)}#`)
  await page.getByRole('button', { name: '#周末约球' }).waitFor()
  const inputMethod = await openInputMethod(page)
  // Counted after the suggestions for the bare `#` have come, so that their request isn't taken
  // for one caused by composing.
  const asked = phone.sent('GET /users/forums/themes').length
  await inputMethod.compose("zhou'mo")
  await expect(page.locator('.topic-layer')).toContainText("#zhou'mo")
  // The text is now 406 characters long and holds an apostrophe, which no theme may. Both have to
  // be borne until the word is finished, since changing the field would disturb the input method.
  await expect(text(page)).toHaveValue(/#zhou'mo$/)
  expect(phone.sent('GET /users/forums/themes')).toHaveLength(asked)

  await inputMethod.finish('周末')
  // Now the limit applies: of 周末 only 周 fits, as 398 + 1 + 1 = 400. The search then asks for what
  // is left, not for the whole word.
  await expect(text(page)).toHaveValue(`${'好'.repeat(398)}#周`)
  await expect.poll(() => phone.sent('GET /users/forums/themes').slice(-1)[0].query.get('title')).toBe('周')
})

test('a theme chosen before its word is finished takes the place of the word', async ({ phone, page }) => {
  await phone.open('/createTopic')
  await text(page).fill('去 #')
  const inputMethod = await openInputMethod(page)
  await page.getByRole('button', { name: '#周末约球' }).waitFor()
  await inputMethod.compose("zhou'mo")
  await page.getByRole('button', { name: '#周末约球' }).tap()
  // The unfinished `zhou'mo` must be gone completely, with no letters of it left behind the theme.
  await expect(text(page)).toHaveValue('去 #周末约球 ')
})

test('a theme put in front of a text takes nothing from it, however the text goes on', async ({ phone, page }) => {
  await phone.open('/createTopic')
  // Begins with characters that a theme may hold and follows the new `#` without a space, so it
  // could easily be taken for a part of the theme.
  const invitation = '今晚八点在小区门口的广场跳舞，欢迎大家都来参加'
  await phone.write(text(page), invitation)
  await text(page).press('Control+Home')
  await page.keyboard.type('#')
  const inputMethod = await openInputMethod(page)
  await inputMethod.compose('huo')
  await inputMethod.finish('活动')
  const suggestions = page.locator('.theme-select, .theme-input')
  await expect(suggestions).toBeVisible()

  await text(page).press('Control+End')
  await inputMethod.compose('lai')
  // The caret is far from the `#` now. Suggestions still open here would treat the end of the
  // invitation as the word to replace.
  await expect(suggestions).toHaveCount(0)
  await inputMethod.finish('来')
  await page.keyboard.type('！')
  await expect(text(page)).toHaveValue(`#活动${invitation}来！`)
})

test('the coloured text lies under the caret, line by line', async ({ phone, page }) => {
  await phone.open('/createTopic')
  // The last line break matters: a text field shows an empty line after it, while an ordinary
  // element doesn't by itself. Without that line the layer would be shorter than the field.
  await text(page).fill(`#周末约球\n${'会所二楼 badminton '.repeat(12)}#新手\n`)
  const heights = () =>
    page.locator('.topic-writing').evaluateAll((all) => all.map(({ scrollHeight, scrollTop }) => [scrollHeight, scrollTop]))
  await text(page).evaluate((field) => (field.scrollTop = 1000))
  // The layer follows the field.
  await expect(async () => {
    const [layer, field] = await heights()
    // Makes sure that the text really scrolls; at 0 the two would agree without proving anything.
    expect(field[1]).toBeGreaterThan(0)
    expect(layer).toEqual(field)
  }).toPass()
})

test('a lost connection, a refused picture and a ban take nothing from the editor', async ({ phone, page }) => {
  const groups = 'GET /users/forums/topics/types'
  phone.backend(groups, 'lost')
  await phone.open('/createTopic?typeId=1&typeName=x')
  const retry = page.getByRole('button', { name: '重试' })
  await retry.waitFor()
  phone.backend(groups, () => undefined)
  await retry.tap()
  // The group is found by the id 1 in the address; the name given there, x, plays no part in what
  // is shown.
  await expect(group(page, '闲置转让')).toHaveAttribute('aria-pressed', 'true')
  await phone.write(text(page), '出一盆绿萝')
  await page.getByRole('button', { name: '图片', exact: true }).tap()
  await expect(page.locator('.picture-open')).toHaveCount(2)

  // One failed try: it waits until exactly one more request has been sent, and then finds the text
  // in place and no failure screen over it. Its pause also readies the button for the next try.
  const tryWith = async (reply: Parameters<Phone['backend']>[1]) => {
    phone.backend(create, reply)
    const tries = phone.sent(create).length
    await publish(page).tap()
    await expect.poll(() => phone.sent(create).length).toBe(tries + 1)
    await pause(page)
    await expect(text(page)).toHaveValue('出一盆绿萝')
    await expect(page.locator('.load-failed')).toBeHidden()
  }
  await tryWith('lost')
  await tryWith({ code: 'ZELQ_FORUM_1011', desc: '图片违规', details: [{ message: 'picture-1' }] })
  // The refusal names a picture by its key, and the tile that was uploaded under `picture-1` has
  // to bear the mark.
  await expect(page.locator('.picture-tile').nth(1).locator('.failed-mark')).toBeVisible()
  await tryWith({ code: 'FORUM_ACCOUNT_IN_BLACKLIST', desc: '' })
  await expect(page.getByText('您已被限制发布')).toBeVisible()
  // Going back closes the dialog about the ban first.
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('dialog')).toHaveCount(0)
  // Three tries, one upload: the keys are kept from try to try.
  expect(await phone.called('uploadImages')).toHaveLength(1)
})

test('a topic answered while the vote editor is open is listed, and not published again', async ({ phone, page }) => {
  let answer = () => {}
  phone.backend(create, ({ body }) =>
    new Promise((resolve) => (answer = () => resolve(ok({ ...body, id: '9', createUserNickName: '小满', createdTime: 1 })))),
  )
  // Holds back the script of the vote editor. The topic editor therefore stays in front after the
  // tap on 投票 and can still be published from.
  let deliver = () => {}
  const delivered = new Promise<void>((resolve) => (deliver = resolve))
  await page.route(/CreateVote.*js/, async (route) => {
    await delivered
    await route.continue()
  })
  await openEditor(phone, page)
  await phone.write(text(page), '出一盆绿萝')
  await group(page, '邻里互助').tap()
  await page.getByRole('button', { name: '投票', exact: true }).tap()
  await publish(page).tap()
  await expect.poll(() => phone.sent(create)).toHaveLength(1)
  await pause(page)
  // The first request is still open. Even after the pause, a second tap only gets the toast.
  await publish(page).tap()
  await phone.toast('点击过快，请稍后再试')
  deliver()
  await page.getByPlaceholder('请输入投票问题').waitFor()
  // The answer comes while the vote editor covers the topic. Its success has to wait there until
  // the user comes back, and must not be lost.
  answer()
  await phone.arrived()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('提交成功')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.locator('.topic-cell', { hasText: '出一盆绿萝' })).toHaveCount(1)
  expect(phone.sent(create)).toHaveLength(1)
})

test('what is written after a second thought stays, and a given up vote is in no topic', async ({ phone, page }) => {
  const answers: (() => void)[] = []
  // Each request adds its own release to `answers`, in the order of arrival: 0 is the vote, 1 the
  // topic. A release can't be called before its request has come, hence the polls on the length.
  const answerLate = (reply: object) => () => new Promise<object>((resolve) => answers.push(() => resolve(reply)))
  phone.backend(createVotes, answerLate(ok({ id: 'v1' })))
  phone.backend(create, answerLate(ok({ id: '9', createUserId: 'lin-xiaoman', content: null })))
  await openEditor(phone, page)
  await writeVote(phone)
  await complete(page).tap()
  await expect.poll(() => answers.length).toBe(1)
  // Leaves the vote editor before the vote is confirmed. The id that arrives afterwards must not
  // be tied to the topic, which is checked on the body below.
  await phone.native((shell) => shell.pressBack())
  answers[0]()
  await phone.arrived()

  await group(page, '邻里互助').tap()
  await phone.write(text(page), '出一盆绿萝')
  await pause(page)
  await publish(page).tap()
  await expect.poll(() => answers.length).toBe(2)
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '留在当前页面' }).tap()
  await text(page).fill('出两盆绿萝，还有花盆')
  answers[1]()
  await phone.toast('提交成功')
  // The topic was sent with the first text. Its success must not clear the second one, which was
  // written while the request was under way.
  await expect(text(page)).toHaveValue('出两盆绿萝，还有花盆')
  expect(phone.sent(create)[0].body).not.toHaveProperty('voteId')

  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '离开' }).tap()
  // The answer had neither content nor a nickname, so the list has to show the text as it was
  // sent, not the later draft, with the user's own name.
  await expect(page.locator('.topic-cell', { hasText: '出一盆绿萝' })).toContainText('小满')
})

test('a topic can be published after the native app has lost its pictures', async ({ phone, page }) => {
  await phone.open('/createTopic?typeId=1', { answers: { uploadImages: 'silence' } })
  await phone.write(text(page), '出一盆绿萝')
  await page.getByRole('button', { name: '图片', exact: true }).tap()
  await pause(page)
  await publish(page).tap()
  await expect.poll(() => phone.called('uploadImages')).toHaveLength(1)
  // Going back while the upload hangs asks before leaving. Staying must free the editor from that
  // upload, or the next try would wait for it as well.
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '留在当前页面' }).tap()
  await phone.native((shell) => {
    shell.answer('uploadImages', { success: [0, 1].map((index) => ({ index, key: `picture-${index}` })) })
  })
  await pause(page)
  await publish(page).tap()
  await expect(page.getByText('提交成功')).toBeVisible()
})

test('a vote keeps its options in order, and survives a lost connection', async ({ phone, page }) => {
  await phone.open('/createTopic')
  await writeVote(phone)
  await page.getByRole('button', { name: '添加选项' }).tap()
  await phone.write(option(page, 3), '在家休息')
  await option(page, 1).tap()
  await page.locator('.vote-input-item').first().getByRole('button', { name: '删除' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect(option(page, 3)).toHaveCount(0)
  // The second option moves up and takes the first place; no gap is left.
  await expect(option(page, 1)).toHaveValue('爬山')

  await page.getByRole('button', { name: '多选' }).tap()
  // Turning down the confirmation leaves the vote at a single choice. It takes the second round to
  // change it.
  await page.getByRole('button', { name: '取消' }).tap()
  await expect(page.getByRole('button', { name: '单选' })).toHaveAttribute('aria-pressed', 'true')
  await page.getByRole('button', { name: '多选' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '自定义' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()

  phone.backend(createVotes, 'lost')
  await complete(page).tap()
  await phone.toast('请求超时')
  await expect(page.getByPlaceholder('请输入投票问题')).toHaveValue('周末做什么？')
  phone.backend(createVotes, ok({ id: 'v1' }))
  // Long enough for the title bar to accept the next tap.
  await page.waitForTimeout(1100)
  await complete(page).tap()
  await expect(page.getByText('投票：周末做什么？')).toBeVisible()
  // The lost request is recorded too, at 0, so the successful one is at 1.
  const { body } = phone.sent(createVotes)[1]
  // The places are counted anew after the deletion, from 0 and without a gap. Two is the number of
  // options that are left.
  expect(body).toMatchObject({
    voteSelectType: 'MULTI',
    voteSelectMaxCount: 2,
    voteOptionList: [
      { optionContent: '爬山', seq: 0 },
      { optionContent: '在家休息', seq: 1 },
    ],
  })
  expect(body.endTime).toBeGreaterThan(body.beginTime)

  // A vote alone is no reason to ask before leaving; a text is.
  await text(page).fill('去哪')
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '留在当前页面' }).tap()
  await text(page).fill('')
  await phone.native((shell) => shell.pressBack())
  // The editor was opened directly, with no screen of the app behind it, so going back closes the
  // native view. With the text emptied, nothing asks first.
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
})

test('the group picker hands its choice to the editor', async ({ phone, page }) => {
  await phone.open('/neighborhoodSelectGroup?id=1&name=x')
  await page.getByRole('button', { name: '宠物之家' }).tap()
  await complete(page).tap()
  // Changing only the hash keeps the page loaded, as a change of screens within the app does.
  await page.evaluate(() => (location.hash = '#/createTopic'))
  await expect(page.locator('.topic-groups [aria-pressed=true]')).toHaveText('宠物之家')
  // Once the editor has the choice, nothing of it may stay in the session storage, where a later
  // topic could pick it up.
  expect(await page.evaluate(() => sessionStorage.length)).toBe(0)
})
