/*
 * Walks through the exit passes from both sides: a resident fills in two steps, uploads pictures
 * and shares or voids the pass, and a verifier scans it and lets it through. The requests that
 * reach the mocked backend are the main evidence, above all that one pass leads to one request.
 * Several tests hold back an answer, step back in the app and then release it, to see that a late
 * result neither sends, keeps nor offers something stale. `fillFirstStep` brings most of the
 * resident tests to the second step.
 */
import type { Page } from '@playwright/test'
import { expect, type Phone, test } from './phone'
import { ok } from '@/core/mock/envelope'

const create = 'POST /users/gate/access'
const check = 'PUT /users/gate/access/7:check'

/**
 * The backend's record of a pending pass. Its id is the 7 in the `check` path and in the scanned
 * codes, so these have to change together.
 */
const pass = {
  id: '7',
  status: 'PENDING_STATUS',
  communityName: '和风花园',
  assetsFullName: '1801',
  createUserPhone: '138****0001',
  decodeCreateUserPhone: '13800000001',
  carryType: 'CARRY_OUT',
  reason: '搬家',
  gateAccessGoodsList: [{ name: '书架', count: 2 }],
  shareUri: 'share/7',
  checkProcessViewList: [],
}

/**
 * Only the sheet in sight is searched, because the identity number and the plate both use one. The
 * exact name keeps a key from matching a longer label that contains it.
 */
const key = (page: Page, name: string) => page.locator('.key-sheet:visible').getByRole('button', { name, exact: true }).tap()
const submit = (page: Page) => page.getByRole('button', { name: '提交' })

/**
 * Expects the first step to be on screen and ends by tapping through to the second. The identity
 * number and the plate have no plain typing: their characters are tapped one by one on the
 * screen's own keys.
 */
async function fillFirstStep(phone: Phone, plate = '粤B12345') {
  const { page } = phone
  await phone.write(page.getByPlaceholder('请输入姓名'), '江河')
  await phone.write(page.getByPlaceholder(/手机号/).first(), '13800000002')
  await page.getByPlaceholder('请输入身份证号').tap()
  for (const character of '11010119900101001X') await key(page, character)
  await page.locator('#plateinput button').first().tap()
  for (const character of plate) await key(page, character)
  // Right after a key, a tap beside the keyboard counts as a slip.
  await page.waitForTimeout(500)
  await page.getByRole('radio', { name: '搬出' }).tap()
  // The tap on the radio button has to close the keyboard as well, or the sheet would still lie
  // over the buttons that follow.
  await expect(page.locator('.key-sheet:visible')).toHaveCount(0)
  await page.getByRole('button', { name: '搬家' }).tap()
  await page.getByRole('button', { name: '下一步' }).tap()
}

test('a resident asks for a pass once, for the day on which it is sent, and shares it', async ({ phone, page }) => {
  // Months count from 0, so this is 31 December 2026, 23:58. The form is begun on one day and sent
  // on the next.
  const evening = new Date(2026, 11, 31, 23, 58)
  await page.clock.install({ time: evening })
  await phone.open('/exitNote/list', { appInfo: { asset: { id: '5', isGateAccessVerifier: 0 } } })
  await page.getByRole('button', { name: '申请放行条' }).tap()
  await fillFirstStep(phone)

  await phone.write(page.getByPlaceholder('请输入物品名称'), ' 书架')
  const count = page.locator('.goods-count')
  await count.fill('1000')
  // The count is held between 1 and 999: 1000 becomes 999, and an emptied field becomes 1.
  await expect(count).toHaveValue('999')
  await count.fill('')
  await expect(count).toHaveValue('1')
  // What is typed next takes the place of that 1.
  await page.keyboard.type('12')
  await expect(count).toHaveValue('12')
  // One more than the 12 just typed, hence the 13 in the request below.
  await page.getByRole('button', { name: 'plus' }).tap()
  await page.locator('.picture-grid button').first().tap()
  // Makes the picture with index 1 fail. The pass must not be created with only a part of its
  // pictures.
  await phone.native((shell) => (shell.failingUploads = [1]))
  await submit(page).tap()
  await phone.toast(/上传/)
  expect(phone.sent(create)).toHaveLength(0)

  await phone.native((shell) => (shell.failingUploads = []))
  // Four minutes later it is 1 January 2027, and the pass must be valid for this day, not for the
  // one on which the form was opened.
  await page.clock.setSystemTime(new Date(2027, 0, 1, 0, 2))
  // The answer takes 300 ms in the test process, untouched by the page's clock. This leaves the
  // first request open while the second tap comes.
  phone.backend(create, async () => {
    await new Promise((resolve) => setTimeout(resolve, 300))
    return ok({ shareUri: 'share/7' })
  })
  await submit(page).tap()
  await submit(page).tap()
  await expect(page.getByText('放行条申请成功')).toBeVisible()
  // Two taps, one request. The validity runs from midnight to the last millisecond of the same
  // day, which is the start of 2 January minus 1. These dates are built in the time zone of the
  // test process, so the browser has to share it.
  expect(phone.sent(create).map(({ body }) => body)).toEqual([
    {
      userAssetsId: '5',
      createUserPhone: '13800000001',
      effectTime: new Date(2027, 0, 1).getTime(),
      expireTime: new Date(2027, 0, 2).getTime() - 1,
      carrier: '江河',
      carrierPhone: '13800000002',
      carrierCertificateNumber: '11010119900101001X',
      carrierPlateNumber: '粤B12345',
      carryType: 'CARRY_OUT',
      reason: '搬家',
      gateAccessGoodsList: [{ name: ' 书架', count: 13 }],
      pictureKeyList: ['picture-0', 'picture-1'],
    },
  ])

  await page.getByRole('button', { name: '分享到微信' }).tap()
  await expect.poll(() => phone.called('shareMiniToWx')).toHaveLength(1)
  const [[card]] = (await phone.called('shareMiniToWx')) as [[Record<string, string>]]
  // The backend gives a relative `shareUri`; the card needs a full address, built on the page's
  // own origin.
  expect(card).toMatchObject({ title: '', webPageUrl: new URL('/share/7', page.url()).href })
  expect(card.img).toMatch(/^data:image\/jpeg/)

  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '申请放行条' }).tap()
  await expect(page.getByPlaceholder('请输入姓名')).toHaveValue('')
})

test('the keypad of a small phone leaves the identity number in sight', async ({ phone, page }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await phone.open('/exitNote/createExitNoteStep1')
  const number = page.getByPlaceholder('请输入身份证号')
  await number.tap()
  await key(page, '1')
  const bottom = async () => (await number.boundingBox())!.y + 44
  const keypad = (await page.locator('.key-sheet:visible').boundingBox())!.y
  // Polled, since the field may still be moving up after the key was tapped. The top of the keypad
  // is measured once and has to stay where it is.
  await expect.poll(bottom).toBeLessThan(keypad)
  // The same wait as in `fillFirstStep`: sooner, the tap on 清空 would pass for a slip beside the
  // keypad.
  await page.waitForTimeout(500)
  await page.getByRole('button', { name: '清空' }).first().tap()
  await expect(number).toHaveValue('')
})

test('a phone number that is pasted in front of another takes its place', async ({ phone, page }) => {
  await phone.open('/exitNote/createExitNoteStep1')
  const number = page.getByPlaceholder(/手机号/).first()
  await number.pressSequentially('139')
  await number.press('Home')
  // Inserted in one go at the start, as a paste is. Simply joined, the field would hold
  // 13900005678139.
  await page.keyboard.insertText('13900005678')
  await expect(number).toHaveValue('13900005678')
})

/**
 * The scanner's answer is laid down before the tap that asks for it. The text goes in as an
 * argument because a function run in the page can't see the variables of the test.
 */
async function scan(phone: Phone, text: string) {
  await phone.page.evaluate((code) => window.nativeShell.answer('gotoScanView', { success: code }), text)
  await phone.page.getByRole('button', { name: '扫码核验' }).tap()
}

test('a verifier scans a pass, is refused, and lets it through once', async ({ phone, page }) => {
  // Shared by both handlers below: a check that succeeds changes it, and from then on the pass is
  // read as let through.
  let status = pass.status
  phone.backend('GET /users/gate/access/7', () => ok({ ...pass, status }))
  await phone.open('/exitNote/list', { appInfo: { asset: { id: '5', communityId: '1', isGateAccessVerifier: 1 } } })
  // The apartment belongs to community 1 and this code names 2, so the pass must not open. The
  // next code, for community 1, does.
  await scan(phone, 'qrcode://nvr?str=7&type=6&communityId=2')
  await phone.toast('该二维码不属于当前社区')
  await scan(phone, 'qrcode://nvr?str=7&type=5&communityId=1')
  await expect(page.getByText('书架 x2')).toBeVisible()
  await page.getByRole('button', { name: 'show' }).first().tap()
  await expect(page.getByText('13800000001')).toBeVisible()

  await page.getByRole('button', { name: '确认放行' }).tap()
  // The dialog's button has the same name as the one on the screen beneath it; the dialog's comes
  // last.
  const send = page.getByRole('button', { name: '确认放行' }).last()
  // The line break has to be gone from the reason that is sent, as the two bodies below show.
  await phone.write(page.getByPlaceholder('请输入核验说明'), '数量\n一致')
  phone.backend(check, { code: 'SYS_0001', desc: '系统繁忙' })
  await send.tap()
  await phone.toast('系统繁忙')
  phone.backend(check, () => ((status = 'PASSED_STATUS'), ok()))
  await send.tap()
  await expect(page.getByText('提交成功')).toBeVisible()
  // Counted once, without the retries of an expectation: the old refusal must already be gone when
  // the success appears.
  expect(await page.getByText('系统繁忙').count()).toBe(0)
  // The refused try and the repeated one carry the same reason, so the refusal did not cost the
  // verifier the text.
  expect(phone.sent(check).map(({ body }) => body)).toEqual([{ reason: '数量一致' }, { reason: '数量一致' }])

  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('button', { name: '确认放行' })).toBeDisabled()
  await page.goForward()
  // Counted before the return to the list, so that a scanner opening by itself there would show as
  // one call more.
  const scans = (await phone.called('gotoScanView')).length
  await page.getByRole('button', { name: '返回列表' }).tap()
  await expect(page.getByRole('button', { name: '扫码核验' })).toBeVisible()
  expect(await phone.called('gotoScanView')).toHaveLength(scans)
})

test('a resident voids a pending pass', async ({ phone, page }) => {
  phone.backend('GET /users/gate/access/7', ok(pass))
  phone.backend('PUT /users/gate/access/7:cancel', ok())
  await phone.open('/exitNote/info?id=7', { appInfo: { asset: { id: '5' } } })
  await expect(page.getByRole('img', { name: '待核验' })).toBeVisible()
  await page.getByRole('button', { name: '作废' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  // The mocked pass goes on saying it is pending, so the new state must come from the cancelling
  // itself, not from reading the pass again.
  await expect(page.getByRole('img', { name: '已失效' })).toBeVisible()
  await expect(page.getByRole('button', { name: '作废' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: '分享到微信' })).toHaveCount(0)
})

test('who goes back while the pictures travel sends nothing before asking again', async ({ phone, page }) => {
  phone.backend(create, ok({ shareUri: 'share/7' }))
  await phone.open('/exitNote/createExitNoteStep1')
  await phone.native((shell) => {
    // The function runs inside the page, so it builds its answer there: each picture gets a key
    // made from its index, 0 giving `key-0`.
    const stored = (list: { index: number }[]) => ({ success: list.map(({ index }) => ({ index, key: `key-${index}` })) })
    const arrived = new Promise((resolve) => document.addEventListener('pictures arrive', resolve))
    // The upload stays open until the test dispatches `pictures arrive` on the document, which
    // leaves time to go back and change the goods.
    shell.answer('uploadImages', (list: { index: number }[]) => arrived.then(() => stored(list)))
  })
  await fillFirstStep(phone)
  const goods = page.getByPlaceholder('请输入物品名称')
  await phone.write(goods, '书架')
  await page.locator('.picture-grid button').first().tap()
  await submit(page).tap()
  await expect.poll(() => phone.called('uploadImages')).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await page.getByRole('button', { name: '下一步' }).tap()
  await goods.fill('')
  await phone.write(goods, '书桌')
  await page.evaluate(() => document.dispatchEvent(new Event('pictures arrive')))
  await phone.arrived()
  // The first submit was given up by going back. Its pictures arriving now must not send the old
  // form, nor the new goods before they are submitted.
  expect(phone.sent(create)).toEqual([])
  await submit(page).tap()
  await expect(page.getByText('放行条申请成功')).toBeVisible()
  expect(phone.sent(create).map(({ body }) => [body.gateAccessGoodsList, body.pictureKeyList])).toEqual([
    [[{ name: '书桌', count: 1 }], ['key-0', 'key-1']],
  ])
  // The keys that came late are used for the second submit, so the same pictures don't travel
  // twice.
  expect(await phone.called('uploadImages')).toHaveLength(1)
})

test('a pass that is made after a step back leaves no goods to the next one', async ({ phone, page }) => {
  let answer = () => {}
  // `answer` gets its real work only when the request reaches the handler. Called before that, it
  // would do nothing, hence the poll for one sent request further down.
  phone.backend(create, () => new Promise((resolve) => (answer = () => resolve(ok({ shareUri: 'share/7' })))))
  await phone.open('/exitNote/createExitNoteStep1')
  await fillFirstStep(phone)
  const goods = page.getByPlaceholder('请输入物品名称')
  await phone.write(goods, '书架')
  await submit(page).tap()
  await expect.poll(() => phone.sent(create)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('button', { name: '下一步' })).toBeVisible()
  answer()
  await phone.toast('放行条申请成功')
  await page.getByRole('button', { name: '下一步' }).tap()
  await expect(goods).toHaveValue('')
})

test('a pass whose next screen was lost leaves no goods to the next one either', async ({ phone, page }) => {
  await phone.open('/exitNote/createExitNoteStep1')
  await fillFirstStep(phone)
  const goods = page.getByPlaceholder('请输入物品名称')
  await goods.fill('书架')
  // Blocks the script of the third step, so the pass is created but its success screen can't load.
  // The route has to be in place before the submit.
  await page.route('**/CreateExitNoteStep3-*.js', (route) => route.abort())
  await submit(page).tap()
  await phone.toast('页面加载失败')
  await phone.native((shell) => shell.pressBack())
  // The success that couldn't be shown is told after the step back, and the goods are cleared with
  // it. Otherwise the resident might send the same pass again.
  await phone.toast('放行条申请成功')
  await page.getByRole('button', { name: '下一步' }).tap()
  await expect(goods).toHaveValue('')
})

test('a province alone, which has no key to delete it, counts as no plate', async ({ phone, page }) => {
  phone.backend(create, ok({ shareUri: 'share/7' }))
  await phone.open('/exitNote/createExitNoteStep1')
  await fillFirstStep(phone, '粤')
  await phone.write(page.getByPlaceholder('请输入物品名称'), '书架')
  await submit(page).tap()
  await expect(page.getByText('放行条申请成功')).toBeVisible()
  expect(phone.sent(create)[0].body.carrierPlateNumber).toBeNull()
})

test('the scanner opens by itself once, not again for another apartment', async ({ phone }) => {
  const appInfo = { asset: { id: '5', communityId: '1', isGateAccessVerifier: 1 } }
  await phone.open('/exitNote/list?isScan=true', { appInfo, answers: { gotoScanView: 'silence' } })
  await expect.poll(() => phone.called('gotoScanView')).toHaveLength(1)
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: '6' } }))
  // The second reading of the list shows that the new apartment has been taken in. Only then does
  // a single scanner call prove anything.
  await expect.poll(() => phone.sent('GET /users/gate/access').length).toBe(2)
  expect(await phone.called('gotoScanView')).toHaveLength(1)
})

test('a pass whose check ends after a step back is offered to nobody again', async ({ phone, page }) => {
  phone.backend('GET /users/gate/access/7', ok(pass))
  let answer = () => {}
  phone.backend(check, () => new Promise((resolve) => (answer = () => resolve(ok()))))
  await phone.open('/exitNote/info?id=7', { appInfo: { asset: { id: '5', isGateAccessVerifier: 1 } } })
  const letThrough = page.getByRole('button', { name: '确认放行' })
  await letThrough.tap()
  await phone.write(page.getByPlaceholder('请输入核验说明'), '一致')
  await letThrough.last().tap()
  await expect.poll(() => phone.sent(check)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('img', { name: '待核验' })).toBeVisible()
  // The check ends while the info screen is in front again. The mocked pass still reads as
  // pending, so the screen has to take the new state from this answer.
  answer()
  await expect(page.getByRole('img', { name: '已放行' })).toBeVisible()
  await expect(letThrough).toHaveCount(0)
})
