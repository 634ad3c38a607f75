import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const order = 'POST /users/bills/orders'
const detail = 'GET /users/bills/orders/20221109160500001'

/**
 * The month is year and month without a separator, so '201912' is looked for as 2019年12月 on the
 * screen. Amounts are whole hundredths of a yuan: 10000 is shown as ￥100.
 */
const bill = (apartmentId: string, month: string, billAmount: number) => ({
  apartmentId,
  apartmentFullName: `${apartmentId}栋1801`,
  communityName: '和风花园',
  month,
  billAmount,
  chargeItemName: '物业管理费',
  contractNo: '1',
  chargeItemID: '01',
})
/**
 * The amounts are chosen so that a sum tells which bills are in it: 321920 + 7 = 321927 is shown
 * as 3219.27, and 10000 + 7 as 100.07.
 */
const [newest, oldest, neighbour] = [bill('3', '202001', 10000), bill('3', '201912', 321920), bill('5', '201911', 7)]

/**
 * A later call replaces the earlier reply as a whole, so a test can change what is owed between
 * two loads.
 */
const owe = (phone: Phone, ...bills: object[]) => phone.backend('GET /users/bills/properties', ok({ elements: bills }))
const status = (orderStatus: number | null, more = {}) => ok({ orderStatus, ...more })

test('bills of two apartments are paid once, and seen as paid through a lost and a late answer', async ({
  phone,
  page,
}) => {
  const lines: string[] = []
  page.on('console', (message) => lines.push(message.text()))
  // Installed before the screen opens, so that the timers it starts obey `runFor`.
  await page.clock.install()
  owe(phone, newest, neighbour, oldest)
  phone.backend(order, ok({ orderId: '20221109160500001', amount: 321927, requestSn: 'sn-1' }))
  await phone.open('/onlinePayment')

  const pay = page.getByRole('button', { name: '确认缴费' })
  await expect(pay).toBeDisabled()
  await page.getByRole('button', { name: '5栋1801', exact: true }).tap()
  await page.getByText('3栋1801').tap()
  await page.getByRole('button', { name: '2019年12月', exact: true }).tap()
  await expect(page.getByText('合计：￥3219.27')).toBeVisible()
  await pay.tap()
  await expect(page.getByText('3219.27元')).toBeVisible()
  // The double tap here and the forced tap after the cashier was called both try to order a second
  // time; the comparison of all sent orders below allows only one.
  await page.getByRole('button', { name: '确定' }).dblclick()

  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  const [[{ path }]] = (await phone.called('jumpToWXMiniProgram')) as [[{ path: string }]]
  expect(path).toMatch(/^pages\/pay\/pay\/pay\?amount=3219.27&requestSn=sn-1&token=resident-token&appid=\d{8}$/)
  await page.getByRole('button', { name: '确定' }).tap({ force: true })
  // Waits until a second order, had one been sent, would be recorded. Without it the comparison
  // could pass too early.
  await phone.arrived()
  // The bills go out grouped by apartment, not in the order of tapping: the neighbour's was chosen
  // first but comes last, since apartment 3 leads the loaded list.
  expect(phone.sent(order).map(({ body }) => body)).toEqual([
    { totalAmount: '321927', orderType: 1, payMode: 1, payMethod: 2, billList: [oldest, neighbour] },
  ])

  await page.clock.runFor(2000)
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  // The first question about the order gets no reply. That may cost a toast, but must not replace
  // the waiting screen with a load error.
  phone.backend(detail, 'lost')
  await page.clock.runFor(5000)
  await phone.toast(/请求超时/)
  await expect(page.getByText('页面加载失败')).toHaveCount(0)

  let answerLate = () => {}
  // The second question stays open until `answerLate` is called. Its promise keeps its own
  // resolver, so replacing the reply below affects later questions only.
  phone.backend(detail, () => new Promise((resolve) => (answerLate = () => resolve(status(0)))))
  await page.clock.runFor(5000)
  await expect.poll(() => phone.sent(detail)).toHaveLength(2)
  phone.backend(detail, status(1, { payTypeName: '微信支付', orderPayTime: '2022-11-09 16:05:30' }))
  await page.clock.runFor(5000)
  // The old answer says 0, not paid, and is released after the reply for new questions has become
  // 1. It must not keep the screen from ending at success.
  answerLate()
  await phone.arrived()
  await page.clock.runFor(5000)
  await expect(page.getByText('缴费成功')).toBeVisible()
  await expect(page.getByText('￥3219.27')).toBeVisible()
  // Once the payment is seen as paid the asking has to stop: 20 more seconds may not add a single
  // request to this count.
  const asked = phone.sent(detail).length
  await page.clock.runFor(20_000)
  await phone.arrived()
  expect(phone.sent(detail)).toHaveLength(asked)

  const events = (await phone.called('sendCdpData')).map(([text]) => JSON.parse(text as string))
  expect(events).toEqual([
    expect.objectContaining({ payStatus: '已支付', payPrice: 3219.27, payWay: '微信支付', projectId: '1801' }),
  ])
  // The token is part of the path handed to the cashier, so it passes through the code under test,
  // but it must not show up in the console.
  expect(lines.join()).not.toContain('resident-token')

  // Only the unpaid bill is still owed. Going back must load the bills anew, drop the paid
  // apartment and start with an empty choice.
  owe(phone, newest)
  await page.getByRole('button', { name: '返回' }).tap()
  await expect(page.getByText('合计：￥0')).toBeVisible()
  await expect(page.getByText('5栋1801')).toHaveCount(0)
})

test('lost records leave the bills in reach, and lost bills can be loaded again', async ({ phone, page }) => {
  phone.backend('GET /users/bills/orders', 'lost')
  phone.backend('GET /users/bills/properties', 'lost')
  await phone.open('/onlinePayment')
  // Both requests fail, so the search for the button is limited to the first tab panel, the one
  // with the bills.
  const retry = page.getByRole('tabpanel').first().getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  owe(phone, newest)
  await retry.tap()
  await page.getByRole('button', { name: '全选' }).tap()
  await expect(page.getByText('合计：￥100')).toBeVisible()
})

test('when the cashier does not open, the bills come back with nothing chosen', async ({ phone, page }) => {
  owe(phone, neighbour, newest)
  await phone.open('/onlinePayment', { answers: { jumpToWXMiniProgram: { fail: '未安装微信' } } })
  // Opens the second apartment in the list. The end of the test checks that it is still the open
  // one after the order of the list has changed.
  await page.getByText('3栋1801').tap()
  await page.getByRole('button', { name: '全选' }).tap()
  await page.getByRole('button', { name: '确认缴费' }).tap()
  // Another apartment is the first now; the one that was open still is.
  let answer = () => {}
  const bills = ok({ elements: [newest, neighbour] })
  // Holds back the reload that follows the failed cashier, which leaves time to tap the payment
  // button while the old choice is still on the screen.
  phone.backend('GET /users/bills/properties', () => new Promise((resolve) => (answer = () => resolve(bills))))
  const confirm = page.getByRole('button', { name: '确定' })
  await confirm.tap()
  await phone.toast('未安装微信')
  // Who is quicker than the bills must not order nothing.
  await page.getByRole('button', { name: '确认缴费' }).tap()
  answer()
  await expect(page.getByText('合计：￥0')).toBeVisible()
  // The confirmation was opened with bills chosen, and the reload has emptied the choice under it.
  // It has to be disabled then, or it would send an order without bills.
  await expect(confirm).toBeDisabled()
  await page.getByRole('button', { name: '取消' }).tap()
  // The reloaded list has apartment 3 first. Being expanded must follow the apartment and not the
  // position, otherwise the last entry would be the open one.
  await expect(page.getByRole('button', { name: /和风花园/ }).first()).toHaveAttribute('aria-expanded', 'true')
  await expect(page.getByRole('button', { name: /和风花园/ }).last()).toHaveAttribute('aria-expanded', 'false')
})

test('who goes back from a silent cashier keeps what they choose and confirm since', async ({ phone, page }) => {
  await page.clock.install()
  owe(phone, neighbour, newest)
  phone.backend(order, ok({ orderId: '7', amount: 7, requestSn: 'sn' }))
  await phone.open('/onlinePayment', { answers: { jumpToWXMiniProgram: 'silence' } })
  const pay = page.getByRole('button', { name: '确认缴费' })
  await page.getByRole('button', { name: '5栋1801', exact: true }).tap()
  await pay.tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  // Going back ends the wait for the cashier, which has given no answer. What is chosen from here
  // on belongs to the resident and may not be reset by that earlier payment.
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '3栋1801', exact: true }).tap()
  await pay.tap()
  // Gives timers left over from the first payment the time to fire. The confirmation must still be
  // open with both bills, 7 + 10000 = 10007 or 100.07, and the bills must not have been loaded
  // again.
  await page.clock.runFor(6000)
  await phone.arrived()
  await expect(page.getByText('100.07元')).toBeVisible()
  expect(phone.sent('GET /users/bills/properties')).toHaveLength(1)
})

test('nobody can pay less than nothing', async ({ phone, page }) => {
  // The credit outweighs the debt: -500 + 7 = -493, shown as -4.93.
  owe(phone, bill('3', '202001', -500), neighbour)
  await phone.open('/onlinePayment')
  await page.getByRole('button', { name: '全选' }).tap()
  await expect(page.getByText('合计：￥-4.93')).toBeVisible()
  await expect(page.getByRole('button', { name: '确认缴费' })).toBeDisabled()
})

test('a paid order is found in the records and invoiced; the bills wait as they were left', async ({ phone, page }) => {
  const invoices = 'POST /users/bills/orders/invoices'
  await phone.open('/onlinePayment')
  await page.getByRole('button', { name: '全选' }).tap()
  await page.getByRole('tab', { name: '支付记录' }).tap()
  // Makes the code of another screen fail to load. The navigation then ends in a toast and the
  // records stay usable, as the next tap shows.
  await page.route('**/BookInfo-*.js', (route) => route.abort())
  await page.evaluate(() => (location.hash = '#/bookInfo'))
  await phone.toast('页面加载失败')
  await page.getByRole('button', { name: /垃圾清运费.*￥300/ }).tap()

  await expect(page.getByText('2022-11-23 至 2022-12-22').first()).toBeVisible()
  await page.getByRole('button', { name: '开 票' }).tap()
  await page.getByRole('radio', { name: '收据' }).tap()
  // The spaces around the number are deliberate: the field must keep them after a failed request,
  // and the request must carry them unchanged.
  await phone.write(page.getByPlaceholder('请输入纳税人识别号'), ' 91440300 ')
  phone.backend(invoices, 'lost')
  const submit = page.getByRole('button', { name: '提 交' })
  await submit.tap()
  await phone.toast(/请求超时/)
  await expect(page.getByPlaceholder('请输入纳税人识别号')).toHaveValue(' 91440300 ')

  phone.backend(invoices, ok({ invoiceUrl: 'https://invoice.example.com/1' }))
  // A double tap on a working backend may add one request only. Together with the lost one that
  // makes the two equal bodies compared below.
  await submit.dblclick()
  await page.getByRole('button', { name: '查看' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  expect(await phone.called('OpenURLWithBrowser')).toEqual([['https://invoice.example.com/1']])
  expect(phone.sent(invoices).map(({ body }) => body)).toEqual(
    Array(2).fill({
      orderNo: '20221109160500002',
      type: 2,
      title: '林小满',
      customerTaxCode: ' 91440300 ',
      customerAddressPhone: '',
      customerBankAccount: '',
      email: '',
      apartmentFullName: '3栋1单元1801',
    }),
  )

  for (const title of ['电子开票', '订单详情', '在线缴费']) {
    await phone.native((shell) => shell.pressBack())
    // Waiting for the whole title to be in view makes sure that one step back has finished before
    // the next one is taken.
    await expect(page.locator('.title-bar-title', { hasText: title })).toBeInViewport({ ratio: 1 })
  }
  await expect(page.getByRole('button', { name: /垃圾清运费/ })).toBeInViewport()
  await page.getByRole('tab', { name: '待缴费信息' }).tap()
  await expect(page.getByRole('button', { name: '全选' })).toHaveAttribute('aria-pressed', 'true')
})

// JSON drops `undefined`, so in the first case the reply has no such field at all, while `null`
// reaches the screen as null. The two must lead to different buttons.
for (const [billJPGUrl, label, isEnabled] of [
  [undefined, '开 票', true],
  [null, '正在开票中', false],
  ['', '-', false],
  ['https://invoice.example.com/1', '查看开票', true],
] as const) {
  test(`an order whose invoice is ${billJPGUrl} offers "${label}"`, async ({ phone, page }) => {
    let answer = () => {}
    // One promise gates the reply, so the button can be seen disabled before the order is known. A
    // request made after `answer` is replied to at once.
    const loaded = new Promise<void>((resolve) => (answer = resolve))
    phone.backend('GET /users/bills/orders/7', () => loaded.then(() => status(1, { orderAmount: 1999, billJPGUrl })))
    await phone.open('/paidBillDetail?id=7&isRoot=true')
    const button = page.locator('.base-bottom-long-button')
    await expect(button).toBeDisabled()
    answer()
    await expect(page.getByText('19.99元')).toBeVisible()
    await expect(button).toHaveText(label)
    await expect(button).toBeEnabled({ enabled: isEnabled })
    await phone.native((shell) => shell.pressBack())
    expect(await phone.called('finishView')).toEqual([['']])
  })
}

test('at hand-over everything is chosen, and can be paid on site instead', async ({ phone, page }) => {
  await phone.open('/onlinePaymentNew?apartmentId=9&supportSkip=true&paymentType=1')
  await expect(page.getByText('合计：￥4268.64')).toBeVisible()
  // The apartment in the address is passed on under another name, both when bills are loaded and
  // in the order below.
  expect(phone.sent('GET /users/bills/properties')[0].query.toString()).toBe('apartmentDataCenterId=9')
  await page.getByRole('button', { name: '现场缴费' }).tap()
  // Limited to the dialog because the screen behind it has a button with the same name. Choosing
  // to pay online after all must leave the view open.
  await page.getByRole('dialog').getByRole('button', { name: '线上缴费' }).tap()
  expect(await phone.called('finishView')).toEqual([])

  await page.clock.install()
  await page.getByRole('button', { name: '线上缴费' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  expect(phone.sent(order)[0].body).toMatchObject({ totalAmount: '426864', apartmentDataCenterId: '9' })
  await page.clock.runFor(2000)
  await page.getByRole('button', { name: '返回' }).tap()
  // The earlier check found no such call, so this one comes from the return button on the result
  // screen. It closes the view and hands the native app a status.
  expect(await phone.called('finishView')).toEqual([[{ status: 0 }]])
})

test('the cashier in two steps asks the order for its serial, and ends with its screen', async ({ phone, page }) => {
  await page.clock.install()
  // The address below has no serial, so the one sent to the cashier can only come from this reply.
  phone.backend('GET /users/bills/orders/7', status(0, { requestSn: 'sn-7' }))
  await phone.open('/paymentStep1?orderId=7&orderAmount=128.5&payee=和风物业')
  const begin = page.getByRole('button', { name: '立即支付' })
  await begin.tap()
  await expect(page.getByText('秒后将自动取消订单')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(begin).toBeInViewport()
  // Longer than the countdown of 50 seconds. A countdown whose screen has been left must not close
  // the view.
  await page.clock.runFor(60_000)
  expect(await phone.called('finishView')).toEqual([])

  await begin.tap()
  // Opening the step again starts the countdown from the beginning.
  await expect(page.getByText('50秒后将自动取消订单')).toBeVisible()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  expect(JSON.stringify(await phone.called('jumpToWXMiniProgram'))).toContain('?amount=128.5&requestSn=sn-7&')
  await page.clock.runFor(1000)
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  // The countdown would have run out by now. It must not take the result screen away while the
  // payment is still being asked about.
  await page.clock.runFor(60_000)
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(begin).toBeInViewport()
})

test('the result comes also when the phone slept over the end of the countdown', async ({ phone, page }) => {
  await page.clock.install()
  await phone.open('/paymentStep1?orderId=7&orderAmount=128.5&requestSn=sn-7')
  await page.getByRole('button', { name: '立即支付' }).tap()
  await expect(page.getByText('50秒后将自动取消订单')).toBeVisible()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  await page.clock.runFor(500)
  // Unlike `runFor`, `fastForward` fires a due timer at most once, as when a device wakes from
  // sleep. The jump of 60 seconds goes past both the countdown of 50 and the moment at which the
  // result screen was due.
  await page.clock.fastForward(60_000)
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('button', { name: '立即支付' })).toBeInViewport()
})

test('a payment is followed though another apartment is handed over meanwhile', async ({ phone, page }) => {
  await phone.open('/paymentStep1?orderId=7&orderAmount=128.5&requestSn=sn-7')
  await page.getByRole('button', { name: '立即支付' }).tap()
  await page.getByRole('button', { name: '确认支付' }).tap()
  await expect.poll(() => phone.called('jumpToWXMiniProgram')).toHaveLength(1)
  // The function is turned into text and run in the page, so it cannot use variables of the test.
  // Only the id of the asset changes; the payment under way must still reach its result screen.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '2' } }))
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  expect(await phone.called('finishView')).toEqual([])
})

test('property fees and parking rentals open each in a web view of its own', async ({ phone, page }) => {
  await phone.open('/propertyPayment')
  await page.getByRole('button', { name: /物业管理费.*计费时间：2022-11-10 至 2022-12-9/ }).tap()
  await expect
    .poll(() => phone.called('jumpPage'))
    .toEqual([[{ view: 'cordovaView', data: { path: 'paidBillDetail?id=20221109160500001&isRoot=true' } }]])
  expect(phone.sent('GET /users/bills/orders')[0].query.toString()).toBe('orderStatus=1&page=0&size=20')

  await page.evaluate(() => (location.hash = '/monthlyCarRentalPayment'))
  await expect(page.getByText('有效期：2022-11-10 至 2022-12-9（1个月）').first()).toBeVisible()
  // The screen was reached from another one in the same page, yet going back closes the view,
  // because it is the root of its web view.
  await phone.native((shell) => shell.pressBack())
  expect(await phone.called('finishView')).toHaveLength(1)
})

test('an invoice without fonts of its own is legible, even if its reader was lost once', async ({ phone, page }) => {
  // The character codes as hexadecimal digits, four for each letter: 53d1 and 7968. The encoding
  // named in the font below reads them as two-byte codes.
  const text = [...'发票'].map((letter) => letter.charCodeAt(0).toString(16)).join('')
  const content = `BT /F 99 Tf 60 600 Td <${text}> Tj ET`
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>',
    `<</Length ${content.length}>>stream\n${content}\nendstream`,
    '<</Type/Font/Subtype/Type0/BaseFont/Song/Encoding/UniGB-UCS2-H/DescendantFonts[6 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType0/BaseFont/Song/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 4>>/FontDescriptor 7 0 R>>',
    '<</Type/FontDescriptor/FontName/Song/Flags 6>>',
  ]
  // An object's number is its position in the list plus one. The references such as `4 0 R` depend
  // on it, so a new object belongs at the end.
  const body = objects.map((object, index) => `${index + 1} 0 obj${object}\nendobj\n`).join('')
  const pdf = `%PDF-1.4\n${body}trailer<</Root 1 0 R>>`
  await page.route('**/invoice.pdf', (route) => route.fulfill({ contentType: 'application/pdf', body: pdf }))
  // Started before the screen opens and awaited only later, so that the response cannot be missed.
  // The file does not embed its font, so the reader has to fetch this character map.
  const characters = page.waitForResponse(/UniGB-UCS2-H/)
  await page.route('**/pdf.worker*', (route) => route.abort())
  await phone.open('/onlinePayment/invoicePDF?pdfPath=/invoice.pdf')
  const retry = page.getByRole('button', { name: '重试' })
  // Its reader is large, and busy phones take their time over it.
  const patience = { timeout: 15_000 }
  await expect(retry).toBeVisible(patience)
  await page.unroute('**/pdf.worker*')
  await retry.tap()
  expect((await characters).ok()).toBe(true)
  const darkDots = () =>
    page.locator('canvas').evaluate((canvas: HTMLCanvasElement) => {
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
      // Each dot has four values: red, green, blue and alpha. The filter stops at the alpha values
      // and counts those that are not 0 and follow a blue below 99, so black text counts, while
      // white paper and an empty canvas do not.
      return data.filter((value, index) => index % 4 === 3 && value && data[index - 1] < 99).length
    })
  await expect.poll(darkDots, patience).toBeGreaterThan(300)
})

test('an order is invoiced once, though its form was left and opened again meanwhile', async ({ phone, page }) => {
  const invoices = 'POST /users/bills/orders/invoices'
  phone.backend('GET /users/bills/orders/7', status(1))
  let answer = () => {}
  const issued = ok({ invoiceUrl: 'https://invoice.example.com/7' })
  phone.backend(invoices, () => new Promise((resolve) => (answer = () => resolve(issued))))
  await phone.open('/paidBillDetail?id=7')
  const submit = page.getByRole('button', { name: '提 交' })
  await page.getByRole('button', { name: '开 票' }).tap()
  // The order's reply has no amount, and the form shows a placeholder for it instead of a number.
  await expect(page.locator('.money')).toHaveText('--')
  await submit.tap()
  await expect.poll(() => phone.sent(invoices)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '开 票' }).tap()
  // The first request is still open. This tap has to join it: a second request would show in the
  // count below, and would also replace `answer`, leaving the first without a reply.
  await submit.tap()
  answer()
  await expect(page.getByText('操作成功')).toBeVisible()
  expect(phone.sent(invoices)).toHaveLength(1)
})

test('who has left the invoice form hears of the invoice, and stays where they are', async ({ phone, page }) => {
  const invoices = 'POST /users/bills/orders/invoices'
  phone.backend('GET /users/bills/orders/8', status(1))
  let answer = () => {}
  phone.backend(invoices, () => new Promise((resolve) => (answer = () => resolve(ok({})))))
  await phone.open('/paidBillDetail?id=8')
  await page.getByRole('button', { name: '开 票' }).tap()
  await page.getByRole('button', { name: '提 交' }).tap()
  await expect.poll(() => phone.sent(invoices)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByText('总金额')).toBeInViewport()
  answer()
  // The form is gone when the answer comes, so a toast brings the news, and the order's details
  // stay in view instead of giving way to the success screen.
  await phone.toast('开票成功')
  await expect(page.getByText('总金额')).toBeInViewport()
})

test('no invoice is asked for while its result could not be shown', async ({ phone, page }) => {
  const invoices = 'POST /users/bills/orders/invoices'
  phone.backend('GET /users/bills/orders/7', status(1))
  await phone.open('/paidBillDetail?id=7')
  await page.getByRole('button', { name: '开 票' }).tap()
  let lose = () => {}
  // Keeps the code of the success screen on its way until `lose` is called. The form must wait for
  // that code before it asks for an invoice.
  await page.route('**/InvoiceSuccess-*.js', (route) => void (lose = () => route.abort()))
  const submit = page.getByRole('button', { name: '提 交' })
  await submit.tap()
  await expect(page.getByText('请稍等')).toBeVisible()
  lose()
  await phone.toast('页面加载失败')
  await page.unroute('**/InvoiceSuccess-*.js')
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '开 票' }).tap()
  await submit.tap()
  await expect(page.getByText('操作成功')).toBeVisible()
  // The second try has reached success with a request of its own, so a count of one proves that
  // the first try sent none.
  expect(phone.sent(invoices)).toHaveLength(1)
})

test('a payment that was seen as paid stays so when the context is handed over again', async ({ phone, page }) => {
  await page.clock.install()
  phone.backend('GET /users/bills/orders/7', status(1))
  await phone.open('/paymentResult?orderId=7&orderAmount=128.5')
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  await page.clock.runFor(5000)
  await expect(page.getByText('缴费成功')).toBeVisible()
  // The same context once more. It must neither start the query over nor report the payment a
  // second time.
  await phone.native((shell) => shell.handOver())
  await page.clock.runFor(5000)
  await phone.arrived()
  await expect(page.getByText('缴费成功')).toBeVisible()
  expect(await phone.called('sendCdpData')).toHaveLength(1)
})

test('an order without a number is not paid, since nobody could follow it', async ({ phone, page }) => {
  owe(phone, newest)
  // The order succeeds, but its reply carries no number to ask for later. The cashier must stay
  // closed and the confirmation can be used again.
  phone.backend(order, ok(null))
  await phone.open('/onlinePayment')
  await page.getByRole('button', { name: '全选' }).tap()
  await page.getByRole('button', { name: '确认缴费' }).tap()
  const confirm = page.getByRole('button', { name: '确定' })
  await confirm.tap()
  await phone.toast('该订单暂时无法支付')
  await expect(confirm).toBeEnabled()
  expect(await phone.called('jumpToWXMiniProgram')).toEqual([])
})

test('each try in two steps has a serial of its own, and none follows a payment', async ({ phone, page }) => {
  phone.backend('GET /users/bills/orders/7', status(0, { requestSn: 'second' }))
  const answers = { jumpToWXMiniProgram: { fail: '未安装微信' } }
  await phone.open('/paymentStep1?orderId=7&orderAmount=128.5&requestSn=first', { answers })
  await page.getByRole('button', { name: '立即支付' }).tap()
  const pay = page.getByRole('button', { name: '确认支付' })
  // The first try uses the serial from the address. After it has failed, the second asks the order
  // for a fresh one.
  for (const serial of ['first', 'second']) {
    await pay.tap()
    await expect
      .poll(async () => JSON.stringify((await phone.called('jumpToWXMiniProgram')).pop()))
      .toContain(`requestSn=${serial}&`)
  }
  // The order turns out to be paid before the third try. The tap leads to the result, and the
  // calls to the cashier stay at two, so 'third' is never used.
  phone.backend('GET /users/bills/orders/7', status(1, { requestSn: 'third' }))
  await pay.tap()
  await expect(page.getByText('支付结果查询中')).toBeVisible()
  expect(await phone.called('jumpToWXMiniProgram')).toHaveLength(2)
})
