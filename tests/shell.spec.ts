/*
 * Checks the frame around the screens: the context handed over by the native app, how screens are
 * fetched, entered and left, and what becomes of requests that are lost or refused. The tests open
 * a path, then use shell.handOver for a new context, shell.pressBack for the back key or
 * location.hash for a further address. Results are read from the page, from the calls the native
 * side received (phone.called) and from the requests the backend received (phone.sent). Where
 * timing matters, a route handler or a backend promise holds the answer until the test lets it go.
 */
import { expect, type Phone, type SentRequest, test } from './phone'

const notOpenYet = '该功能暂不开放'
const light = '/simpleLights?address=a1&deviceId=1&name=客厅灯&zoneName=客厅&isOnline=true&isOpen=true'

test('shows nothing until the native app has handed over who looks', async ({ phone, page }) => {
  await phone.open('/no/such/screen', { appInfo: null })
  // toBeHidden also holds for an element that does not exist, so the test waits for the root of
  // the app before it looks for the missing text.
  await expect(page.locator('#app')).toBeAttached()
  await expect(page.getByText(notOpenYet)).toBeHidden()

  await phone.native((shell) => shell.handOver({ statusBarHeight: 44, fontSize: 'big' }))
  await expect(page.getByText(notOpenYet)).toBeVisible()
  await expect(page.locator('html')).toHaveAttribute('data-theme', 'big')
  // The bar makes room for the status bar: of the 89 px, 44 were handed over and 45 are left for
  // the rest.
  await expect(page.locator('.title-bar')).toHaveCSS('height', '89px')
  expect((await phone.called('isRootView')).at(-1)).toEqual([{ isRoot: 1, pageName: 'NotFound' }])
})

test('waits visibly, and can be left, while the texts of a language are on their way', async ({ phone, page }) => {
  // A handler that neither continues, fulfils nor aborts leaves the request pending, so the
  // English texts stay on their way for the whole test.
  await page.route('**/translation-en*.js', () => {})
  await phone.open('/workOrderNewDetail?id=7', { isEarly: true, appInfo: { language: 'en' } })
  await expect(page.getByRole('status')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  expect(await phone.called('finishView')).toHaveLength(1)
})

test('shows the device of a further address on the same screen', async ({ phone, page }) => {
  await phone.open(light)
  await expect(page.locator('.title-bar')).toContainText('客厅灯')
  // Changing the hash loads no new document, so the running app has to take over the arguments.
  // Each replace changes the first match: the address becomes a2 and the name 卧室灯, while the zone
  // 客厅 stays as it is.
  await page.evaluate((hash) => (location.hash = hash), light.replace('a1', 'a2').replace('客厅灯', '卧室灯'))
  await expect(page.getByText('客厅灯')).toHaveCount(0)
  await expect(page.locator('.title-bar')).toHaveText('卧室灯')
  await page.getByRole('switch').tap()
  await expect.poll(() => phone.sent('POST /smarthome/devices/a2/control')).toHaveLength(1)
})

test('a screen that arrives late, after the resident has gone elsewhere, leaves no trace', async ({ phone, page }) => {
  let letIn = () => {}
  await page.route('**/CreateNewWorkOrder*.js', async (route) => {
    await new Promise<void>((go) => (letIn = go))
    await route.continue()
  })
  await phone.open('/workOrderList')
  await page.getByRole('button', { name: '我要报事报修' }).tap()
  await expect(page.getByRole('status')).toBeVisible()
  await page.getByRole('link').first().tap()
  await expect(page.getByText('报修记录详情')).toBeVisible()
  // Listening starts before letIn, as a response that came earlier would be missed.
  const arrived = page.waitForResponse('**/CreateNewWorkOrder*.js')
  letIn()
  await arrived
  await expect(page.locator('.loading-view')).toHaveCount(0)
  // A count of 0 can hold just because the late screen has not been dealt with yet, so it is
  // checked once more after a pause.
  await page.waitForTimeout(300)
  await expect(page.locator('.loading-view')).toHaveCount(0)
})

test('closes the web view from an entry screen and from the first page of any other', async ({ phone, page }) => {
  for (const path of ['/no/such/screen', '/permissionsMemberList', '/workOrderNewDetail?id=1', '/workOrderResult?id=1']) {
    await phone.open(path)
    await expect(page.locator('.title-bar')).toBeVisible()
    await phone.native((shell) => shell.pressBack())
    expect(await phone.called('finishView'), path).toEqual([['']])
    // The paths differ in the hash alone, and going straight from one to the next would not load
    // the page again. The blank page in between gives each round a new start, which the single
    // finishView call expected per round relies on.
    await page.goto('about:blank')
  }
})

test('opens a screen whatever the letter case of its path', async ({ phone, page }) => {
  await phone.open('/WORKOrderNewDetail?id=1')
  await expect(page.locator('.title-bar')).toBeVisible()
  expect((await phone.called('isRootView')).at(-1)).toEqual([{ isRoot: 0, pageName: 'WorkOrderNewDetail' }])
})

test('reports the status bar colour once for a navigation', async ({ phone }) => {
  await phone.open('/no/such/screen')
  await expect.poll(() => phone.called('changeStatusBarColor')).toEqual([[{ isWhite: false }]])
})

/**
 * Calls are kept in order, so the last isRootView tells which screen stands now. Before the first
 * report this is undefined, and expect.poll simply asks again.
 */
const shownPage = async (phone: Phone) => (await phone.called('isRootView')).at(-1)

test('takes a further address from the native app, before the first screen stands and after', async ({ phone, page }) => {
  let letIn = () => {}
  const asked = new Promise<void>((resolve) =>
    page.route('**/SimpleLights*.js', async (route) => {
      // Although resolve comes first, letIn is set by the time the test gets past asked: the
      // executor below runs at once, and the waiting test continues only afterwards.
      resolve()
      await new Promise<void>((go) => (letIn = go))
      await route.continue()
    }),
  )
  let loads = 0
  page.on('load', () => loads++)
  await phone.open(light)
  await asked
  // The context and the further address both arrive while the first screen is still held back.
  // Once let in, that screen must not win over the newer address.
  await phone.native((shell) => shell.handOver())
  await page.evaluate(() => (location.hash = '/permissionsMemberList'))
  letIn()
  await expect.poll(() => shownPage(phone)).toEqual([{ isRoot: 1, pageName: 'PermissionsMemberList' }])
  await page.evaluate(() => (location.hash = '/scene/chooseActionType'))
  await expect.poll(() => shownPage(phone)).toEqual([{ isRoot: 1, pageName: 'ChooseActionType' }])
  // The counter was attached before the opening, so the 1 is the opening itself and neither
  // address reloaded the document.
  expect(loads).toBe(1)
})

test('a first screen that could not be fetched is fetched again', async ({ phone, page }) => {
  await page.route('**/SimpleLights*.js', (route) => route.abort())
  await phone.open(light, { isEarly: true })
  await expect(page.getByText('页面加载失败')).toBeVisible()
  await page.unroute('**/SimpleLights*.js')
  await page.getByRole('button', { name: '刷新' }).tap()
  await expect(page.getByRole('switch')).toBeVisible()
})

test('a double tap on the back arrow leads one screen back', async ({ phone, page }) => {
  await phone.open(light)
  await page.locator('.title-bar-right').tap()
  await page.locator('[data-row=name]').tap()
  await page.getByRole('textbox').waitFor()
  // Two screens exist while one gives way to the other. Waiting for a single one lets the last
  // turn end before the next is slowed down to 1 s.
  await expect(page.locator('.screen')).toHaveCount(1)
  await page.addStyleTag({ content: '.screen { transition-duration: 1s !important }' })
  const { x, y } = (await page.getByRole('button', { name: 'back' }).boundingBox())!
  await page.touchscreen.tap(x + 20, y + 20)
  // By then the arrow of the screen below lies under the finger.
  await page.waitForFunction(() => document.querySelector('.turn-off-leave-active')!.getBoundingClientRect().left > 60)
  await page.touchscreen.tap(x + 20, y + 20)
  await expect(page.locator('.screen')).toHaveCount(1)
  // Light, editor and name field were opened in that order. One step back is the editor; a second
  // step would have ended at the light.
  expect(await shownPage(phone)).toEqual([{ isRoot: 0, pageName: 'DeviceEditor' }])
})

test('speaks the language of a new context, builds the screen anew once and keeps its arguments', async ({ phone, page }) => {
  // Repeated status requests would blur the exact counts of 1 and 2 below, so both intervals are
  // set to 0.
  await phone.open(light, { appInfo: { basic: { deviceStatusFetchInterval: 0, deviceIdentifierFetchInterval: 0 } } })
  await expect(page.getByText('在线')).toBeVisible()
  const status = 'POST /smarthome/devices/status/realtime'
  await expect.poll(() => phone.sent(status).length).toBe(1)

  await phone.native((shell) => shell.handOver({ language: 'en' }))
  await expect(page.getByText('Online')).toBeVisible()
  await expect(page.getByText('客厅灯')).toBeVisible()
  await expect.poll(() => phone.sent(status).length).toBe(2)
  await expect(page.getByText('在线')).toBeHidden()
})

test('a new language waits for an answer that is on its way', async ({ phone, page }) => {
  let answer = () => {}
  // The reply is held until answer is called. Its code X differs from the 0 that the order below
  // succeeds with, so the second load at the end comes from the new language and not from a
  // cancelled order.
  phone.backend('POST /users/workorders/1:revoke', () =>
    new Promise((resolve) => (answer = () => resolve({ code: 'X', desc: '系统繁忙' }))),
  )
  phone.backend('GET /users/workorders/1', { code: '0', result: { id: '1', status: 1, source: 2, repairType: 2 } })
  await phone.open('/workOrderNewDetail?id=1')
  await page.getByRole('button', { name: '取消' }).tap()
  await page.getByRole('button', { name: '确认取消' }).tap()
  await expect.poll(() => phone.sent('POST /users/workorders/1:revoke')).toHaveLength(1)
  await phone.native((shell) => shell.handOver({ language: 'en' }))
  await phone.arrived()
  // A second load at this point would mean that the screen was rebuilt while the cancellation was
  // still under way.
  expect(phone.sent('GET /users/workorders/1')).toHaveLength(1)
  answer()
  await expect.poll(() => phone.sent('GET /users/workorders/1')).toHaveLength(2)
})

test('a request says who asks; a lost one covers the screen until the resident refreshes', async ({ phone, page }) => {
  const members = 'GET /users/members'
  phone.backend(members, 'lost')
  await phone.open('/permissionsMemberList')
  const refresh = page.getByRole('button', { name: '刷新' })
  await expect(refresh).toBeVisible()
  await phone.toast('404, 请求超时')
  expect(phone.sent(members)[0].headers).toMatchObject({
    authorization: 'resident-token',
    userapartmentid: '1801',
    'community-id': '57',
    'customer-id': '84',
    language: 'cn',
    apiversion: '1.0',
  })

  phone.backend(members, { code: '0', result: { elements: [] } })
  await refresh.tap()
  await expect(refresh).toBeHidden()
  await page.getByRole('button', { name: 'back' }).tap()
  expect(await phone.called('finishView')).toEqual([['']])
})

test('what an expired sign-in kept from loading comes with the new one, also where nothing is built anew', async ({
  phone,
  page,
}) => {
  const members = 'GET /users/members'
  const types = 'GET /users/workorders/metadata'
  // For the fresh token this returns undefined, which leaves the request to the backend's ordinary
  // reply; the member and the types expected below come from there.
  const signedIn = (request: SentRequest) =>
    request.headers.authorization === 'fresh' ? undefined : { code: 'SYS_0051', desc: '登录已过期' }
  phone.backend(members, signedIn)
  phone.backend(types, signedIn)

  await phone.open('/permissionsMemberList')
  await expect(page.getByText('重试')).toBeVisible()
  await phone.native((shell) => shell.handOver({ token: 'fresh' }))
  await expect(page.getByText('沈晓岚')).toBeVisible()

  await page.goto('about:blank')
  await phone.open('/createNewWorkOrder')
  await phone.write(page.getByRole('textbox'), '水槽下面漏水')
  await expect(page.getByText('重试')).toBeVisible()
  // This form holds typed text, so the types that were refused have to arrive without the screen
  // being built again.
  await phone.native((shell) => shell.handOver({ token: 'fresh' }))
  await expect(page.getByRole('radio').first()).toBeVisible()
  await expect(page.getByRole('textbox')).toHaveValue('水槽下面漏水')
})

test('a covered screen comes back with the next answer; a lost command covers nothing', async ({ phone, page }) => {
  const covering = page.locator('.load-failed')
  phone.backend('GET /users/members', 'lost')
  await phone.open('/permissionsMemberList')
  await expect(covering).toBeVisible()
  phone.backend('GET /users/members', () => undefined)
  await phone.native((shell) => shell.handOver())
  await expect(covering).toBeHidden()
  await expect(page.getByText('沈晓岚')).toBeVisible()

  await page.goto('about:blank')
  phone.backend('POST /smarthome/devices/a1/control', 'lost')
  await phone.open(light)
  await page.getByRole('switch').tap()
  await phone.toast('404, 请求超时')
  // The second tap needs a switch that nothing covers, and it has to send a command of its own.
  await page.getByRole('switch').tap()
  await expect.poll(() => phone.sent('POST /smarthome/devices/a1/control')).toHaveLength(2)
  await expect(covering).toHaveCount(0)
})

test('a signed-out request is signed and names nobody', async ({ phone }) => {
  await phone.open(light, { appInfo: { token: '', gateway: 'http://192.0.2.7/gateway' } })
  await expect.poll(() => phone.requests.length).toBeGreaterThan(0)
  const { headers } = phone.requests[0]
  expect(headers.xsign).toMatch(/^[0-9A-F]{32}$/)
  expect(headers.xunixtime).toBe(headers.requestid)
  expect(headers).not.toHaveProperty('authorization')
  expect(headers).not.toHaveProperty('password')
})
