/*
 * Plays the household of an apartment and the applications to join it, from the side of an owner
 * and of residents with fewer rights. Small fake backends keep their records in memory and change
 * them on a request, so that a screen shows a change only if it reads again. The tests follow
 * members being removed and added, and applications being accepted or denied. Several of them hold
 * back or lose a reply, to see that what was typed outlasts it.
 */
import type { FamilyMember, ResidenceApplication } from '@/api/model/community-family-api'
import { ok } from '@/core/mock/envelope'
import { expect, type Phone, test } from './phone'

/**
 * The changes are spread last and therefore win over the defaults. Whoever gives no phone number
 * shares the default one, which ends in 0002.
 */
const member = (changes: Partial<FamilyMember>): FamilyMember => ({
  id: '1',
  name: '沈晓岚',
  type: 1,
  mobilePhone: '13800000002',
  ...changes,
})

/** A household that a removal changes. */
function keepHousehold(phone: Phone) {
  let members = [
    member({ id: '3', name: '许文舟', type: 2, leaseStartTime: '2024-03-05', leaseExpiredTime: '2025-03-04' }),
    member({ id: '4', name: '来客', type: 3 }),
    member({ id: '1' }),
    member({ id: '2', name: '林小满', type: 0, mobilePhone: '' }),
  ]
  // A function instead of a ready reply, so that each request sees the list as it is after a
  // removal.
  phone.backend('GET /users/members', () => ok({ elements: members }))
  phone.backend('DELETE /users/members/1', () => ((members = members.filter(({ id }) => id !== '1')), ok()))
}

test('an owner removes a family member, and is sent to the office for a tenant', async ({ phone, page }) => {
  keepHousehold(phone)
  await phone.open('/resident/residentList')
  const cards = page.getByRole('button', { name: /林小满|沈晓岚|许文舟|来客/ })
  // The backend gives tenant, guest, family member and owner. The screen sorts them the other way
  // round and leaves out the guest, hence three cards and the count of 3. The owner has no number,
  // so no last digits are shown.
  await expect(cards).toHaveText([/林小满业主/, /沈晓岚尾号0002家庭成员/, /许文舟尾号00022024.03.05-2025.03.04租客/])
  await expect(page.getByText('住户(3)')).toBeVisible()

  await cards.nth(2).tap()
  await expect(page.getByText('2024.3.05-2025.3.04')).toBeVisible()
  await page.getByRole('button', { name: '移除' }).tap()
  // The button is there for a tenant too, but leads to this notice instead of the question that a
  // family member gets.
  await phone.toast('无法移除租客，请联系物业中心')
  await phone.native((shell) => shell.pressBack())

  await cards.nth(1).tap()
  await page.getByRole('button', { name: '移除' }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  await phone.toast('移除成功')
  await expect(page.getByText('住户(2)')).toBeVisible()
  await expect(page).toHaveURL(/residentList$/)
})

// A role comes as a number or as a word in any case. None of these three may manage the household.
for (const type of [1, 'TENANT', 'guest']) {
  test(`a resident of role ${type} sees the household and manages nothing`, async ({ phone, page }) => {
    keepHousehold(phone)
    await phone.open('/resident/residentList', { appInfo: { asset: { id: '1', fullName: '1801', type } } })
    await page.getByText('沈晓岚').tap()
    // The checks below are about things that don't happen and would pass at once, so the test
    // first waits for a sign that the page is at work.
    await expect.poll(() => phone.called('sendCdpData')).toHaveLength(1)
    await expect(page).toHaveURL(/residentList$/)
    await expect(page.getByRole('button', { name: /审核记录|添加住户/ })).toHaveCount(0)
    expect(phone.sent('GET /users/identify/member/records')).toEqual([])
  })
}

test('an owner in words adds a member, and finds an empty form for the next', async ({ phone, page }) => {
  await phone.open('/resident/residentList', { appInfo: { asset: { id: '1', fullName: '1801', type: 'Owner' } } })
  await page.getByRole('button', { name: '添加住户' }).tap()
  const submit = page.getByRole('button', { name: '提交' })
  await submit.tap()
  await phone.toast('姓名不能为空')
  await phone.write(page.getByLabel('姓名'), '沈晓岚')
  await page.getByRole('button', { name: '发送验证码' }).tap()
  await phone.toast('请输入家庭成员手机号')
  await phone.write(page.getByLabel('手机号'), '13800000002')
  await page.getByRole('button', { name: '发送验证码' }).tap()
  await phone.write(page.getByLabel('验证码', { exact: true }), '0012')

  const post = 'POST /users/members'
  // The first attempt fails and must leave the form filled. The double click then has to send one
  // request, so that two posts are expected in all.
  phone.backend(post, 'lost')
  await submit.tap()
  await phone.toast(/404/)
  await expect(page.getByLabel('姓名')).toHaveValue('沈晓岚')
  phone.backend(post, ok())
  await submit.dblclick()
  await page.getByRole('button', { name: '再次添加' }).tap()

  await expect(page.getByLabel('姓名')).toHaveValue('')
  await expect(page.getByRole('button', { name: '发送验证码' })).toBeEnabled()
  // The tap without a phone number sent nothing. In the post the code stays text, as its leading
  // zeros would be lost in a number.
  expect(phone.sent('POST /users/smsCode').map(({ body }) => body)).toEqual([{ mobilePhone: '13800000002', type: 3 }])
  expect(phone.sent(post).map(({ body }) => body)).toEqual(
    Array(2).fill({ name: '沈晓岚', mobilePhone: '13800000002', smsCode: '0012', identifycode: null, type: 1 }),
  )
  // What is reported about the use of the screen must not contain the code from the text message.
  expect(JSON.stringify(await phone.called('sendCdpData'))).not.toContain('0012')
})

/** Two applications that wait for the owner. */
function keepApplications(phone: Phone) {
  const waiting = (id: string, userName: string) =>
    ({
      id,
      userName,
      mobilePhone: '',
      userType: 1,
      communityName: '和风花园',
      assetsFullName: '1801',
      submitTime: 1611123938000,
      ownerReviewStatus: 'wait',
      verifyStatus: 1,
    }) as ResidenceApplication
  const applications = [waiting('1', '<b>程清和</b>'), waiting('2', '顾一诺')]
  // Only the first page, which is number 0, has records. The empty ones after it let the paging
  // come to an end.
  phone.backend('GET /users/identify/member/records', ({ query }) =>
    ok({ elements: query.get('page') === '0' ? applications : [] }),
  )
  phone.backend('GET /users/identify/records/2', () => ok(applications[1]))
  // Changes the very object that the list hands out, so the next read shows the new state.
  phone.backend('POST /users/identify/records/1:review', () => ((applications[0].ownerReviewStatus = 'success'), ok()))
  phone.backend('POST /users/identify/records/2:review', () => {
    // The reason comes from the backend's record and differs from what the test types later.
    // Seeing 不认识 on the screen thus shows that the record was read again.
    Object.assign(applications[1], { ownerReviewStatus: 'fail', verifyStatus: 3, errorMsg: '不认识' })
    return ok()
  })
}

test('an owner accepts one application and denies another with a reason', async ({ phone, page }) => {
  keepApplications(phone)
  await phone.open('/resident/application')
  await page.getByRole('button', { name: '同意' }).first().tap()
  const dialog = page.getByRole('dialog')
  // The tags in the name must appear as plain characters and not turn into markup.
  await expect(dialog.getByText('确认同意<b>程清和</b>成为和风花园1801的家庭成员吗？')).toBeVisible()
  await dialog.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('待物业审核')).toBeVisible()
  expect(phone.sent('POST /users/identify/records/1:review')[0].body).toEqual({ isPassed: 1 })

  await page.getByText('顾一诺').tap()
  await expect(page.getByText('审核详情')).toBeVisible()
  await expect(page.getByText('手机号')).toHaveCount(0)
  await page.getByRole('button', { name: '拒绝' }).tap()
  const reason = page.getByRole('textbox')
  const confirm = page.getByRole('button', { name: '确定' })
  // A reason made of spaces counts as none.
  await reason.fill('  ')
  await confirm.tap()
  await phone.toast('请输入驳回原因')

  // The thirtieth unit would be the first half of the emoji.
  await reason.fill(`${'不'.repeat(10)}\n${'认'.repeat(19)}👍识`)
  // The line break is dropped, which leaves 10 + 19 = 29 units. The emoji takes two more, 30 and
  // 31, and so goes as a whole with what follows it.
  const sent = '不'.repeat(10) + '认'.repeat(19)
  await expect(reason).toHaveValue(sent)
  await confirm.tap()
  await expect(page.getByText('驳回原因：不认识')).toBeVisible()
  await expect(page.getByRole('button', { name: '拒绝' })).toHaveCount(0)
  expect(phone.sent('POST /users/identify/records/2:review')[0].body).toEqual({ isPassed: 2, reviewResult: sent })
})

test('a reason outlasts a refusal, and a notice leads back to the native app', async ({ phone, page }) => {
  keepApplications(phone)
  // Replaces the reply that `keepApplications` has just set, so this has to come after it.
  phone.backend('POST /users/identify/records/2:review', { code: 'SYS_0070', desc: '申请已撤回' })
  await phone.open('/resident/applicationDetail?id=2&userAssetsId=9')
  await page.getByRole('button', { name: '拒绝' }).tap()
  await phone.write(page.getByRole('textbox'), '不认识')
  await page.getByRole('button', { name: '确定' }).tap()
  await phone.toast('申请已撤回')
  await expect(page.getByRole('textbox')).toHaveValue('不认识')
  await phone.native((shell) => shell.pressBack())
  // The detail was opened directly, without a web screen before it, so one step back closes the
  // view.
  expect(await phone.called('finishView')).toEqual([['']])
})

test('a reason outlasts a new context, and a late answer about somebody else', async ({ phone, page }) => {
  keepApplications(phone)
  let answer = () => {}
  // The reply waits until the test calls `answer`, which lets another dialog be opened in the
  // meantime.
  phone.backend('POST /users/identify/records/1:review', () => new Promise((resolve) => (answer = () => resolve(ok()))))
  await phone.open('/resident/application')
  const reason = page.getByRole('textbox')
  const confirm = page.getByRole('button', { name: '确定' })
  await page.getByRole('button', { name: '拒绝' }).first().tap()
  await phone.write(reason, '不认识')
  await confirm.tap()
  await expect.poll(() => phone.sent('POST /users/identify/records/1:review')).toHaveLength(1)
  await page.getByRole('button', { name: '取消' }).tap()

  await page.getByRole('button', { name: '拒绝' }).last().tap()
  await reason.fill('已经搬走')
  await confirm.tap()
  // The first review is still under way, so the second isn't sent yet and its dialog stays open.
  await phone.toast('请稍等')
  await phone.native((shell) => shell.handOver())
  answer()
  await phone.arrived()
  // The late answer belongs to the first applicant. It may end the waiting but neither close this
  // dialog nor empty its field.
  await expect(reason).toHaveValue('已经搬走')
  await expect(page.getByText('请稍等')).toHaveCount(0)
  await confirm.tap()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  expect(phone.sent('POST /users/identify/records/2:review')[0].body.reviewResult).toBe('已经搬走')
})
