/*
 * Drives the /scanBind screen against a scripted backend and a scripted native shell, both reached
 * through the phone fixture. A code travels from the address, or from the native scan, into a
 * pre-authorisation request, and its acceptance enables the button that sends the confirmation.
 * Replies are set before the step that asks for them, since opening the screen already sends the
 * first request. The tests then compare request bodies, request counts and native calls with what
 * the page shows.
 */
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const code = 'qrcode://nvr?str=7&type=6&communityId=1'
const screen = `/scanBind?qrcode=${encodeURIComponent(code)}`
const preAuth = 'POST /users/qrcode:perAuth'
const auth = 'POST /users/qrcode:auth'
const accepted = ok()

/**
 * Gives one reply per call and then repeats the last, because the index is capped at length - 1:
 * with ('lost', accepted) the first call gets 'lost', and the second, third and later ones get
 * accepted.
 */
const answers = (...replies: (object | 'lost')[]) => {
  let next = 0
  return () => replies[Math.min(next++, replies.length - 1)]
}

test('a scanned device is confirmed once its code has been accepted, and a failed confirmation can be repeated', async ({
  phone,
  page,
}) => {
  // A promise runs its executor at once, so accept is the real resolver before the backend is
  // asked. Until it is called the request hangs and the button has to stay disabled.
  let accept = () => {}
  const slowly = new Promise<void>((resolve) => (accept = resolve))
  phone.backend(preAuth, () => slowly.then(() => accepted))
  phone.backend(auth, answers('lost', accepted))
  await phone.open(screen)

  const confirm = page.getByRole('button', { name: '确认登录' })
  const room = page.getByText('和风花园 3栋1单元1801')
  await expect(confirm).toBeDisabled()
  await expect(room).toBeHidden()
  accept()
  await expect(room).toBeVisible()
  expect(phone.sent(preAuth).map(({ body }) => body)).toEqual([{ qrcode: code }])

  await confirm.tap()
  await phone.toast('请求超时')
  expect(await phone.called('finishView')).toEqual([])
  // Right after a tap the button drops the next one.
  await expect(async () => {
    // The count is checked before the tap, so a retry sends nothing further once the second
    // request is recorded; a third would make toHaveLength(2) fail for good.
    if (phone.sent(auth).length < 2) await confirm.tap()
    expect(phone.sent(auth)).toHaveLength(2)
  }).toPass()
  await expect.poll(() => phone.called('finishView')).toEqual([['']])
  expect(phone.sent(auth)[1].body).toEqual({ qrcode: code })

  // The native app may show the closed web view again.
  await expect(async () => {
    if (phone.sent(auth).length < 3) await confirm.tap()
    expect(phone.sent(auth)).toHaveLength(3)
  }).toPass()
})

test('an outdated code is scanned anew; codes of another kind are passed over', async ({ phone, page }) => {
  // Installed before the page opens, so that the timers the page starts are the ones runFor moves.
  await page.clock.install()
  phone.backend(preAuth, accepted)
  await phone.open('/scanBind?qrcode=first')
  await expect(page.getByRole('button', { name: '确认登录' })).toBeEnabled()
  // A code without a type gets '&type=6' appended, while the full code in the first test, which
  // has it already, is sent unchanged.
  expect(phone.sent(preAuth)[0].body).toEqual({ qrcode: 'first&type=6' })

  await page.clock.runFor(60_000)
  await expect(page.getByText('二维码已失效，请重新扫码')).toBeVisible()
  await expect(page.getByText('和风花园 3栋1单元1801')).toBeVisible()

  const scanAgain = page.getByRole('button', { name: '重新扫码' })
  await scanAgain.tap()
  expect(phone.sent(preAuth)).toHaveLength(1)
  await page.clock.runFor(1000)
  await phone.native((shell) => shell.answer('gotoScanView', { success: 'qrcode://nvr?str=8&type=6&communityId=1' }))
  await scanAgain.tap()
  await expect(page.getByRole('button', { name: '确认登录' })).toBeEnabled()
  await expect(page.getByText('二维码已失效，请重新扫码')).toBeHidden()
  expect(phone.sent(preAuth)[1].body.qrcode).toContain('str=8')
})

test('a code counts although the native app hands over its context during the scan', async ({ phone, page }) => {
  phone.backend(preAuth, ({ body }) => (body.qrcode.includes('str=8') ? accepted : { code: 'SYS_0072', desc: '' }))
  await phone.open(screen)
  await phone.native((shell) => {
    // Holds the scan result back until a 'scanned' event, so that the handover falls between the
    // start of the scan and its end.
    const scanned = new Promise((resolve) => document.addEventListener('scanned', resolve))
    shell.answer('gotoScanView', () => scanned.then(() => ({ success: 'qrcode://nvr?str=8&type=6&communityId=1' })))
  })
  await page.getByRole('button', { name: '重新扫码' }).tap()
  await expect.poll(() => phone.called('gotoScanView')).toHaveLength(1)
  await phone.native((shell) => shell.handOver())
  // The second request goes out while the scan is still open, which shows that the handover has
  // taken effect before the result is released.
  await expect.poll(() => phone.sent(preAuth)).toHaveLength(2)
  await page.evaluate(() => document.dispatchEvent(new Event('scanned')))
  await expect(page.getByRole('button', { name: '确认登录' })).toBeEnabled()
})

test('each refusal says what is wrong and offers the way on', async ({ phone, page }) => {
  const refusals: [code: string, text: string, button: string][] = [
    ['SYS_0072', '二维码已失效，请重新扫码', '重新扫码'],
    ['ZELQ_ESTATE_GATEWAY_NOT_MATCH_TO_APARTMENT', '无法登录该设备', '返回'],
    ['ZELQ_ESTATE_GATEWAY_IS_BIND', '该设备已绑定房屋，无法重复登录', '返回'],
    ['ZELQ_SMARTHOME_1007', '设备已离线', '联系管家'],
  ]
  for (const [code, text, button] of refusals) {
    // The tags in desc have to appear as text in the toast; rendered as HTML they would vanish and
    // the lookup would fail.
    phone.backend(preAuth, { code, desc: `<b>${code}</b>` })
    await phone.open(screen)
    await expect(page.getByText(text), code).toBeVisible()
    await phone.toast(`<b>${code}</b>`)
    await expect(page.getByRole('button', { name: '确认登录' })).toHaveCount(0)
    await expect(page.getByRole('button', { name: button, exact: true })).toBeEnabled()
    await page.goto('about:blank')
  }
})

test('without an apartment nothing is asked, and in a language without words the buttons still work', async ({
  phone,
  page,
}) => {
  await phone.open(screen, { appInfo: { asset: null, language: 'en' } })
  await expect(page.getByText('您还没有房屋，请先认证房屋')).toBeVisible()
  await page.getByRole('button', { name: '返回' }).tap()
  expect(await phone.called('finishView')).toEqual([['']])
  expect(phone.sent(preAuth)).toEqual([])
})
