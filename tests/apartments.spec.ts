/*
 * Walks through certifying, listing, defaulting and unbinding apartments, and through choosing an
 * area, a city or a community. The small locators at the top find rows and buttons by their
 * visible text, and most tests are written in terms of them. Backend handlers can be replaced in
 * the middle of a test, so one and the same tap first fails and then succeeds. Calls to the native
 * app are counted as well, since it has to learn of a changed apartment and of a view that is to
 * close.
 */
import type { Page } from '@playwright/test'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

/**
 * With the status ALREADY the button for certifying opens the form. With NONE, as in a later test,
 * it calls popIdentifyView instead.
 */
const resident = { account: { identifyVerifyStatus: 'ALREADY', mobilePhone: '13800000001' } }
/**
 * A refusal by the backend. Its desc is the text the tests then expect in the toast.
 */
const failure = { code: 'SYS_0001', desc: '系统繁忙' }
const identify = 'POST /users/assets/identify'

const form = (page: Page) => page.locator('.certification')
/**
 * Looks for the label within the form only and matches part of the text, so the row is still found
 * once a chosen value stands beside the label.
 */
const row = (page: Page, label: string) => form(page).locator('.card-row').filter({ hasText: label })
/**
 * The name must match in full; otherwise '201' would also find a button whose name merely contains
 * it.
 */
const option = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const done = (page: Page) => option(page, '完成').tap()

test('the flat that is certified is the one that was meant, among two communities of one name', async ({
  phone,
  page,
}) => {
  // Triples the time limit, as this test passes through many choosers and toasts.
  test.slow()
  // The names are the same in both communities, and only the ids tell them apart: a level appends
  // '1' to the id of its parent. The second community leads from 2 over 21 and 211 to apartment
  // 2111, the first one to 1111.
  phone.backend('GET /users/communities', ok({ elements: ['1', '2'].map((id) => ({ id, name: '和风花园' })) }))
  phone.backend('GET /users/groups', ({ query }) => ok([{ id: `${query.get('communityId')}1`, name: '一期' }]))
  phone.backend('GET /users/buildings', ({ query }) => ok([{ id: `${query.get('groupId')}1`, name: '2栋' }]))
  phone.backend('GET /users/apartments', ({ query }) => ok([{ id: `${query.get('buildingId')}1`, name: '201' }]))
  await phone.open('/apartment/list', { appInfo: resident })
  await option(page, '认证房屋').tap()
  // Without a community there is nothing to list flats for, so the row answers with a toast and
  // opens no chooser.
  await row(page, '房屋').tap()
  await phone.toast('请先选择社区')

  await row(page, '社区').tap()
  await option(page, '切换城市').tap()
  await option(page, '望潮市').tap()
  await done(page)
  await expect(page.getByText('已选城市: 望潮市')).toBeVisible()
  await option(page, '和风花园').first().tap()
  await done(page)
  await expect(row(page, '社区')).toContainText('和风花园')

  // Stops at the building on purpose, so that a caller can check the state before a flat is
  // chosen. A community must be chosen first.
  async function walkToApartment() {
    await row(page, '房屋').tap()
    await option(page, '一期').tap()
    await option(page, '2栋').tap()
  }
  await walkToApartment()
  await expect(page.getByText('已选: 和风花园 / 一期 / 2栋')).toBeVisible()
  // A building is no flat: the chooser refuses to finish and stays open with the path walked so
  // far.
  await done(page)
  await phone.toast('请选择房屋')
  // The title bar takes no second tap in the same second.
  await expect(page.locator('.toast-box')).toHaveCount(0)
  await option(page, '201').tap()
  await done(page)
  await expect(row(page, '房屋')).toContainText('和风花园一期2栋201')

  // The other community has the same names all the way down.
  await row(page, '社区').tap()
  await expect(page.locator('.option-row')).toHaveCount(2)
  // One pressed row of two with the same name shows that the choice is remembered by id.
  await expect(page.locator('.option-row[aria-pressed=true]')).toHaveCount(1)
  await option(page, '和风花园').last().tap()
  await done(page)
  // Another community drops the chosen flat. If it stayed, the form would send 1111 under the
  // second community's name.
  await expect(row(page, '房屋')).toContainText('请选择')
  await walkToApartment()
  await option(page, '201').tap()
  await done(page)
  // The chooser first asks without a city, then with the code of the tapped city, and again
  // without one when it is opened the second time.
  expect(phone.sent('GET /users/communities').map(({ query }) => query.get('cityCode'))).toEqual([null, '02', null])

  await phone.write(page.getByPlaceholder('请输入姓名'), '沈晓岚')
  // The leading zeros must survive until the request, so the code has to remain a string.
  await phone.write(page.getByPlaceholder('请输入验证码'), '0042')
  await option(page, '提 交').tap()
  await phone.toast('请选择身份')
  await row(page, '身份').tap()
  await phone.lookAgain()
  await option(page, '租客').tap()
  // The envelope reports success, yet status 3 means that no record was found. The form must look
  // at the status and not only at the envelope.
  phone.backend(identify, ok({ status: 3 }))
  await option(page, '提 交').tap()
  await phone.toast('未找到认证信息，请联系物业中心')
  phone.backend(identify, ok({ status: 2 }))
  await option(page, '提 交').tap()
  await expect(page.getByText('认证成功')).toBeVisible()
  // The second request is the one with status 2. That it has index 1 also shows that the tap
  // without an identity sent nothing.
  expect(phone.sent(identify)[1].body).toEqual({
    name: '沈晓岚',
    userType: 2,
    mobilePhone: '13800000001',
    smsCode: '0042',
    assetsType: 0,
    assetsId: '2111',
    type: 0,
  })

  // The next form starts empty apart from the phone number, which belongs to the account and not
  // to the apartment.
  await option(page, '认证其他房屋').tap()
  await expect(row(page, '社区')).toContainText('请选择')
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('')
  await expect(row(page, '手机号')).toContainText('13800000001')
  // One call for two submissions: the attempt that found no record must not announce an apartment.
  expect(await phone.called('refreshApartment')).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('我的房屋')).toBeVisible()
})

test('a form that the native app opened keeps what was typed, and closes the web view on back', async ({
  phone,
  page,
}) => {
  phone.backend('POST /users/smsCode', failure)
  await phone.open('/apartment/certification', { appInfo: resident })
  await phone.write(page.getByPlaceholder('请输入姓名'), '沈晓岚')
  await option(page, '发送验证码').tap()
  await phone.toast('系统繁忙')
  // A failed request must not start the countdown, or the resident would have to wait before
  // trying again.
  await expect(option(page, '发送验证码')).toBeEnabled()
  phone.backend('POST /users/smsCode', ok())
  await option(page, '发送验证码').tap()
  // While the countdown runs, the button's label is a number of seconds such as 59s, and it takes
  // no tap.
  await expect(page.getByText(/^\d+s$/)).toBeDisabled()
  expect(phone.sent('POST /users/smsCode')[1].body).toEqual({ mobilePhone: '13800000001', type: 5 })

  await row(page, '社区').tap()
  await expect(option(page, '切换城市')).toBeVisible()
  // The first back closes the chooser and returns to the form with its text. The second one finds
  // no screen of the web view beneath the form, so the view itself closes.
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('沈晓岚')
  expect(await phone.called('finishView')).toHaveLength(0)
  await phone.native((shell) => shell.pressBack())
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
})

test('the current apartment is left for the next one', async ({ phone, page }) => {
  // Ids 1 to 3 belong to flats 101 to 301, and index 0 makes 101 the default.
  const homes = ['101', '201', '301'].map((fullName, index) => ({
    id: String(index + 1),
    fullName,
    communityName: '和风花园',
    isDefault: !index,
  }))
  phone.backend('GET /users/userAssets', ok({ elements: homes }))
  await phone.open('/apartment/list', { appInfo: resident })
  const card = (name: string) => page.locator('.apartment-card').filter({ hasText: name })
  const unbind = async (name: string) => {
    await card(name).getByText('解绑').tap()
    await option(page, '确定').tap()
  }

  await card('201').getByText('设为默认').tap()
  await expect(card('201')).toContainText('已为默认')
  // Choosing a new default must take the mark from the old one, not just add a second.
  await expect(page.getByText('已为默认')).toHaveCount(1)
  await expect.poll(() => phone.called('refreshApartment')).toHaveLength(1)

  // 201 is the default when it goes, so the first flat left, 101, is made the default by a request
  // of its own.
  await unbind('201')
  await expect(card('101')).toContainText('已为默认')
  await expect(card('201')).toHaveCount(0)
  await expect.poll(() => phone.called('refreshApartment')).toHaveLength(2)
  // Nobody may act in the name of an apartment that is gone.
  expect(phone.sent('PUT /users/userAssets/1')[0].headers).not.toHaveProperty('userapartmentid')
  // Both changes so far were applied to the list on the screen without loading it again.
  expect(phone.sent('GET /users/userAssets')).toHaveLength(1)

  // Unbinding 101 succeeds, but making 301 the next default fails. The card still has to go and
  // the native app still has to be told, as the apartment is gone in either case.
  phone.backend('PUT /users/userAssets/3', failure)
  await unbind('101')
  await phone.toast('系统繁忙')
  await expect(page.locator('.apartment-card')).toHaveCount(1)
  await expect.poll(() => phone.called('refreshApartment')).toHaveLength(3)

  // From here on a renewed reading of the list agrees that no apartment is left.
  phone.backend('GET /users/userAssets', ok({ elements: [] }))
  await card('301').getByText('解绑').tap()
  await expect(page.getByText('确认解绑和风花园301?')).toBeVisible()
  await option(page, '确定').tap()
  await expect(page.getByText('还没有房屋')).toBeVisible()
})

test('a default that is still being chosen is not overruled by unbinding the former one', async ({ phone, page }) => {
  const homes = ['101', '201', '301'].map((fullName, index) => ({ id: `${index + 1}`, fullName, isDefault: !index }))
  phone.backend('GET /users/userAssets', ok({ elements: homes }))
  let answer = () => {}
  // Keeps the choice of 301 as the default pending until answer() is called.
  phone.backend('PUT /users/userAssets/3', () => new Promise((resolve) => (answer = () => resolve(ok()))))
  await phone.open('/apartment/list', { appInfo: resident })
  const card = (name: string) => page.locator('.apartment-card').filter({ hasText: name })
  await card('301').getByText('设为默认').tap()
  // Only once the request has come in does answer hold the resolver; called earlier it would do
  // nothing and the test would hang.
  await expect.poll(() => phone.sent('PUT /users/userAssets/3')).toHaveLength(1)
  // Back is pressed while the request is pending, and the list is still there for the next tap.
  await phone.native((shell) => shell.pressBack())

  await card('101').getByText('解绑').tap()
  await option(page, '确定').tap()
  // Unbinding the former default has to wait, because it is not settled yet which flat is the
  // default.
  await phone.toast('请稍等')
  answer()
  await expect(card('301')).toContainText('已为默认')
  // The list can't be loaded anew from here on, so what the cards show must come from what the
  // screen already knows.
  phone.backend('GET /users/userAssets', () => new Promise(() => {}))
  await card('101').getByText('解绑').tap()
  await option(page, '确定').tap()
  await expect(card('101')).toHaveCount(0)
  await expect(card('301')).toContainText('已为默认')
  // By the rule of the test before, 201 would follow 101 as the default. It must not, as 301 has
  // been chosen meanwhile.
  expect(phone.sent('PUT /users/userAssets/2')).toEqual([])
})

test('the question about one apartment outlasts the news of another default', async ({ phone, page }) => {
  const homes = ['101', '201', '301'].map((fullName, index) => ({ id: `${index + 1}`, fullName, isDefault: !index }))
  phone.backend('GET /users/userAssets', ok({ elements: homes }))
  await phone.open('/apartment/list', { appInfo: resident })
  const card = (name: string) => page.locator('.apartment-card').filter({ hasText: name })
  await card('201').getByText('设为默认').tap()
  await expect(card('201')).toContainText('已为默认')
  await card('301').getByText('解绑').tap()
  // The native app reports flat 201 as the current one while the question about 301 is open. The
  // confirmation must still unbind 3, the flat that was asked about.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } }))
  await phone.arrived()
  await option(page, '确定').tap()
  await expect.poll(() => phone.sent('POST /users/assets/3:unbind')).toHaveLength(1)
  // The list is loaded anew once nobody is asked any more.
  await expect.poll(() => phone.sent('GET /users/userAssets').length).toBeGreaterThan(1)
})

/**
 * Fills in the whole form and submits it, without waiting for the outcome. It needs an open, empty
 * form, and the community has to come before the flat.
 */
async function certify(phone: Phone) {
  const { page } = phone
  await row(page, '社区').tap()
  await option(page, '和风花园').tap()
  await done(page)
  await row(page, '房屋').tap()
  // Group, building and flat in this order, as a level is offered only after its parent has been
  // tapped.
  for (const name of ['一期', '1栋', '101']) await option(page, name).tap()
  await done(page)
  await phone.write(page.getByPlaceholder('请输入姓名'), '沈晓岚')
  await phone.write(page.getByPlaceholder('请输入验证码'), '0042')
  await row(page, '身份').tap()
  await option(page, '业主').tap()
  await option(page, '提 交').tap()
}

test('a first apartment that arrives while the next one is being chosen takes nothing away', async ({ phone, page }) => {
  phone.backend(identify, ok({ status: 2 }))
  // Starts without any apartment, so the one certified here is the resident's first.
  await phone.open('/apartment/certification', { appInfo: { ...resident, asset: null } })
  await certify(phone)
  await option(page, '认证其他房屋').tap()
  await phone.write(page.getByPlaceholder('请输入姓名'), '许文舟')
  await row(page, '社区').tap()
  // Makes sure that the chooser is open and filled, so that the new apartment arrives in the
  // middle of the choice.
  await expect(option(page, '松林里')).toBeVisible()
  await phone.native((shell) => shell.handOver({ asset: { id: '1', fullName: '101' } }))
  await option(page, '松林里').tap()
  await done(page)
  await expect(row(page, '社区')).toContainText('松林里')
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('许文舟')
})

test('whoever signs in next certifies with their own phone, and finds nothing of the former account', async ({
  phone,
  page,
}) => {
  // Signed in, but without a phone number, so a code has nowhere to go.
  const nobody = { account: { id: '1', identifyVerifyStatus: 'ALREADY' } }
  await phone.open('/apartment/certification', { appInfo: nobody })
  const code = option(page, '发送验证码')
  await code.tap()
  await phone.toast('缺少手机号，请联系管理员')
  await page.getByPlaceholder('请输入姓名').fill('沈晓岚')
  // The same id with a phone number added is still the same person, so the typed name stays.
  await phone.native((shell) => shell.handOver({ account: { id: '1', mobilePhone: '13800000001' } }))
  await expect(row(page, '手机号')).toContainText('13800000001')
  await code.tap()
  await expect(page.getByText(/^\d+s$/)).toBeDisabled()
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('沈晓岚')

  // Another id is another person: the name is wiped and the number replaced.
  await phone.native((shell) => shell.handOver({ account: { id: '2', mobilePhone: '13800000002' } }))
  await expect(row(page, '手机号')).toContainText('13800000002')
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('')
  // The countdown started by the former account must not block this tap. The two numbers below
  // also show that the first tap, made without a phone number, sent nothing.
  await code.tap()
  await expect
    .poll(() => phone.sent('POST /users/smsCode').map(({ body }) => body.mobilePhone))
    .toEqual(['13800000001', '13800000002'])
})

test('an apartment that is certified after the resident has left reaches the native app', async ({ phone, page }) => {
  let answer = () => {}
  // Holds the certification back until the resident has left the form.
  phone.backend(identify, () => new Promise((resolve) => (answer = () => resolve(ok({ status: 2 })))))
  await phone.open('/apartment/list', { appInfo: resident })
  await option(page, '认证房屋').tap()
  await certify(phone)
  await expect.poll(() => phone.sent(identify)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('我的房屋')).toBeVisible()
  answer()
  // The result counts although its screen is gone: the native app is told, and the list stays
  // where it is.
  await expect.poll(() => phone.called('refreshApartment')).toHaveLength(1)
  await expect(page.getByText('我的房屋')).toBeVisible()
})

test('who has not shown who they are is asked to, and certifies nothing', async ({ phone, page }) => {
  await phone.open('/apartment/list', { appInfo: { account: { identifyVerifyStatus: 'NONE' } } })
  await option(page, '认证房屋').tap()
  await expect.poll(() => phone.called('popIdentifyView')).toHaveLength(1)
  await expect(page).toHaveURL(/apartment\/list/)
})

test('a record tells why it was refused, and opens', async ({ phone, page }) => {
  await phone.open('/apartment/certification/record')
  // Only the refused record gives a reason; the others must not show an empty one.
  await expect(page.getByText('驳回原因：')).toHaveCount(1)
  await page.getByText('已驳回').tap()
  await expect(page.getByText('认证详情')).toBeVisible()
  await expect.poll(() => phone.sent('GET /users/identify/records/3')).toHaveLength(1)
})

const cities = 'GET /users/recommendedProperties/cities'
/**
 * What is handed over for the whole country: a name without any id.
 */
const country = { id: null, name: '全国', pinyin: null, firstLetter: null }
const here = { id: '2', name: '望潮市', pinyin: 'wangchao' }

// A city in the address counts only if its full name is on offer: 望潮市 is found, while 望潮 falls
// back to the whole country, as does a list that fails to load.
for (const { title, query, reply, tapped, handed } of [
  { title: 'the city around the phone', query: '?city=望潮市', reply: ok({ list: [here] }), handed: [[here]] },
  { title: 'the whole country for a city not on offer', query: '?city=望潮', reply: ok({ list: [here] }), handed: [[country]] },
  { title: 'the whole country when the cities fail to load', query: '?city=望潮市', reply: failure, handed: [[country]] },
  { title: 'the tapped city', query: '', reply: ok({ list: [here] }), tapped: '望潮市', handed: [[here]] },
]) {
  test(`an area is chosen: ${title}`, async ({ phone, page }) => {
    phone.backend(cities, reply)
    await phone.open(`/area/areaChoose${query}`)
    // Waits until something is chosen. Finishing earlier would close the view without handing over
    // a city, as the next test shows.
    await expect(page.locator('[aria-pressed=true]')).toHaveCount(1)
    if (tapped) await option(page, tapped).tap()
    await done(page)
    await expect.poll(() => phone.called('finishView')).toHaveLength(1)
    expect(await phone.called('chooseCityArea')).toEqual(handed)
  })
}

test('nothing is handed over before anything is chosen', async ({ phone, page }) => {
  // The cities never arrive, so no choice is ever made. Finishing must still close the view
  // instead of trapping the resident.
  phone.backend(cities, () => new Promise(() => {}))
  await phone.open('/area/areaChoose')
  await done(page)
  await expect.poll(() => phone.called('finishView')).toHaveLength(1)
  expect(await phone.called('chooseCityArea')).toEqual([])
})

test('a finger on the letters finds the city, and a search leaves only what is meant', async ({ phone, page }) => {
  // One city for each of 22 initials in pinyin, from 安 under A to 郑 under Z. The last letter of
  // the index therefore leads to 郑云市, which starts below the visible part.
  const names = [...'安北成大鄂福广杭济昆洛绵南平青日上天武西银郑'].map((first) => `${first}云市`)
  const cities = names.map((name, id) => ({ id: String(id), code: `0${id}`, name }))
  // Lists of the backend may have holes.
  phone.backend('GET /areas', ok({ elements: [null, ...cities, null] }))
  await phone.open('/apartment/select/city')
  await expect(option(page, '郑云市')).not.toBeInViewport()
  await page.locator('.letter').last().tap()
  await expect(option(page, '郑云市')).toBeInViewport()
  await page.getByPlaceholder('请输入城市名称').fill('成')
  await expect(page.locator('.option-row')).toHaveText(['成云市'])
})

test('a community far down a long list is scrolled to, or searched for', async ({ phone, page }) => {
  // Rows are drawn in portions of 50: scrolling to the last one gives 100, and the next time the
  // remaining 20 make 120.
  const elements = Array.from({ length: 120 }, (_, id) => ({ id: String(id), name: `${id}号花园` }))
  phone.backend('GET /users/communities', ok({ elements }))
  await phone.open('/apartment/select/community')
  const rows = page.locator('.option-row')
  await expect(rows).toHaveCount(50)
  for (const shown of [100, 120]) {
    await rows.last().scrollIntoViewIfNeeded()
    await expect(rows).toHaveCount(shown)
  }
  await page.getByPlaceholder('请输入社区名称').fill('119')
  await expect(rows).toHaveText(['119号花园'])
  await page.getByPlaceholder('请输入社区名称').fill('月湾')
  await expect(page.getByText('暂无社区数据')).toBeVisible()
  // Scrolling and searching both work on the list that was loaded once.
  expect(phone.sent('GET /users/communities')).toHaveLength(1)
})
