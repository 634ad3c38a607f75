/*
 * Follows an invitation from the form through sharing to its cancellation, and then opens existing
 * ones from the list. Both tests build the backend's replies with invitation(), which fills in a
 * complete record and lets a test change single fields. The first test moves the browser's clock
 * over midnight and the turn of the year, so its steps depend on their order. What the resident's
 * taps lead to is checked in the request bodies and in the share calls to the native app.
 */
import type { Invitation } from '@/api/model/visitor-api'
import { ok } from '@/core/mock/envelope'
import { expect, type Phone, test } from './phone'

/**
 * A date with a time but no zone is read as local time, so this is midnight where the test runs.
 * The date alone would be read as UTC.
 */
const day = (text: string) => new Date(`${text}T00:00`).getTime()

/**
 * By default the invitation is good for one day: it ends 1000 ms before midnight of 2025-01-01,
 * which is 23:59:59 on 2024-12-31. The phone number is masked, as the second test needs.
 */
const invitation = (changes: Partial<Invitation> = {}): Invitation => ({
  id: 7,
  name: '苏予安',
  mobilePhone: '138****0002',
  number: 2,
  startTime: day('2024-12-31'),
  expireTime: day('2025-01-01') - 1000,
  createTime: day('2024-12-30'),
  createUser: '林小满',
  communityName: '和风花园',
  apartmentFullName: '1801',
  shareUri: '/share/visitor/7',
  isExpired: false,
  ...changes,
})

const invite = 'POST /users/inviteRecord'

async function fillIn(phone: Phone) {
  const { page } = phone
  await phone.write(page.getByLabel('访客姓名'), '苏予安')
  await phone.write(page.getByLabel('手机号'), '13800000002')
}

test('a form that was open at midnight invites for no day that is over', async ({ phone, page }) => {
  phone.backend(invite, ok(invitation()))
  await page.clock.install({ time: new Date('2024-12-30T23:58') })
  await phone.open('/visitor/invitations')
  await page.getByRole('button', { name: '邀请访客' }).tap()
  await fillIn(phone)
  await page.getByLabel('访客人数').fill('16')
  await expect(page.getByLabel('访客人数')).toHaveValue('15')
  const chooseDay = page.getByRole('button', { name: '* 有效日期' })
  const confirm = page.getByRole('button', { name: '确定' })
  await chooseDay.tap()
  await confirm.tap()
  await expect(chooseDay).toContainText('2024.12.30')

  // 180,000 ms are three minutes, which takes the clock from 23:58 to 00:01 on 2024-12-31. The day
  // chosen above is now over, and submitting has to ask for another.
  await page.clock.fastForward(180_000)
  const submit = page.getByRole('button', { name: '邀请', exact: true })
  await submit.tap()
  await phone.toast('请选择有效日期')
  await chooseDay.tap()
  await expect(page.locator('.away-0')).toHaveText(['2024', '12', '31'])

  // Another year begins with its own first month and day.
  const wheels = page.locator('.picker-custom')
  await wheels.nth(0).getByText('2025').tap()
  await expect(page.locator('.away-0')).toHaveText(['2025', '01', '01'])
  await wheels.nth(2).getByText('03').tap()
  await expect(page.locator('.away-0')).toHaveText(['2025', '01', '03'])
  // Today is the last day of 2024, so that year has one day left to offer. Going back to it has to
  // pull month and day from 01 and 03 to 12 and 31.
  await wheels.nth(0).getByText('2024').tap()
  await expect(page.locator('.away-0')).toHaveText(['2024', '12', '31'])
  await confirm.tap()
  // Two quick clicks, yet the list of requests below holds a single invitation.
  await submit.dblclick()

  await expect(page.getByText('提交成功')).toBeVisible()
  expect(phone.sent(invite).map(({ body }) => body)).toEqual([
    {
      name: '苏予安',
      phone: '13800000002',
      number: 15,
      plateNumber: null,
      startTime: day('2024-12-31'),
      expireTime: day('2025-01-01') - 1000,
    },
  ])

  const address = new URL('/share/visitor/7', page.url()).href
  await page.getByRole('button', { name: '分享' }).tap()
  expect(await phone.called('share')).toEqual([
    [
      {
        shareType: 2,
        content: `尊敬的苏予安,林小满邀请您于2024-12-31(当天)到访和风花园1801,请点击获取通行凭证:${address}`,
        phone: '138****0002',
        contentType: 'text/plain',
        url: address,
      },
    ],
  ])
  await page.getByRole('button', { name: '作废' }).tap()
  await confirm.tap()
  await expect(page).toHaveURL(/invitations$/)
  expect(phone.sent('POST /users/inviteRecord/7:cancel')).toHaveLength(1)
})

test('each invitation opens its own, and a message goes to the whole number only', async ({ phone, page }) => {
  const over = invitation({ id: 8, name: '叶知远', status: '2' })
  // Pages after the first are empty, so the two invitations do not repeat when the list asks for
  // more.
  phone.backend('GET /users/inviteRecord', ({ query }) =>
    ok({ elements: query.get('page') === '0' ? [invitation(), over] : [] }),
  )
  await phone.open('/visitor/invitations')
  await page.getByText('叶知远').tap()
  await expect(page.getByText('访客详情')).toBeVisible()
  await expect(page.locator('dl').getByText('已失效')).toBeVisible()
  await expect(page.getByRole('button', { name: /作废|短信/ })).toHaveCount(0)
  await phone.native((shell) => shell.pressBack())

  await page.getByText('苏予安').tap()
  const sms = page.getByRole('button', { name: '短信' })
  // The list knows the masked number only. The message needs the whole one from this request, and
  // when it is lost nothing may be shared.
  phone.backend('GET /users/inviteRecord/7', 'lost')
  await sms.tap()
  await phone.toast('获取手机号失败，请稍后再试')
  expect(await phone.called('share')).toEqual([])
  phone.backend('GET /users/inviteRecord/7', ok(invitation({ mobilePhone: '13800000002' })))
  await sms.tap()
  await expect.poll(() => phone.called('share')).toMatchObject([[{ shareType: 1, phone: '13800000002' }]])
})
