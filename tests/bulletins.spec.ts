/*
 * Opens bulletins whose content or answer is hostile, refused or late, and checks where the
 * resident ends up. The first test puts markup that would run script into the body and watches a
 * flag on the window. The second lets the same bulletin fail three times, the last time after the
 * resident has gone back.
 */
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const detail = 'GET /users/bulletins/1'

test('a bulletin is read without running what its markup holds, and its link opens outside', async ({ phone, page }) => {
  // The browser resolves the address and escapes its angle brackets, so b=<2> becomes b=%3C2%3E.
  // That resolved form is what the question shows and what is opened.
  const address = 'https://estate.example.com/notice?a=1&b=<2>'
  const content =
    '<p>各位住户：</p><img src="nowhere.png" onerror="window.isHarmed = true"><script>window.isHarmed = true</script>' +
    `<a href="javascript:window.isHarmed = true">点我</a><a href="${address}" onclick="window.isHarmed = true">说明</a>`
  // Months count from 0, so 4 is May. The date shown is createTime in local time, not the
  // publishTime of 1.
  const createTime = new Date(2026, 4, 6, 9, 5).getTime()
  phone.backend(detail, ok({ id: '1', title: '停水通知', createTime, publishTime: 1, content }))
  await phone.open('/bulletins')
  await page.getByText('本周六上午二期停水检修').tap()
  await expect(page.getByText('2026-05-06 09:05')).toBeVisible()

  await page.getByText('点我').tap()
  await page.getByText('说明').tap()
  const resolved = new URL(address).href
  await expect(page.getByText(resolved)).toBeVisible()
  await page.getByRole('button', { name: '取消' }).tap()
  expect(await phone.called('OpenURLWithBrowser')).toEqual([])
  await page.getByText('说明').tap()
  await page.getByRole('button', { name: '确定' }).tap()
  expect(await phone.called('OpenURLWithBrowser')).toEqual([[resolved]])
  expect(await page.evaluate(() => 'isHarmed' in window)).toBe(false)
})

test('a bulletin that cannot be had leads back by itself, but not from where the resident went', async ({ phone, page }) => {
  const withdrawn = { code: 'BULLETIN_1', desc: '公告已撤回' }
  phone.backend(detail, withdrawn)
  await phone.open('/messages')
  await page.getByText('公告通知').tap()
  const row = page.getByRole('button', { name: /停水检修.*查看详情/ })
  await row.tap()
  await phone.toast('公告已撤回')
  await expect(page).toHaveURL(/bulletinMessages/)

  // With an empty desc the screen supplies a text of its own.
  phone.backend(detail, { code: 'SYS_0070', desc: '' })
  await row.tap()
  await phone.toast('该公告已不存在')
  await expect(page).toHaveURL(/bulletinMessages/)

  let answer = () => {}
  phone.backend(detail, () => new Promise((resolve) => (answer = () => resolve(withdrawn))))
  await row.tap()
  await expect.poll(() => phone.sent(detail)).toHaveLength(3)
  await phone.native((shell) => shell.pressBack())
  await expect(page).toHaveURL(/bulletinMessages/)
  answer()
  // A fixed wait, because the point is that nothing happens. Checked at once, the address would
  // still be right even if the late refusal led back one screen too far.
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL(/bulletinMessages/)
  // Three visits mark the bulletin as read only once.
  expect(phone.sent('PUT /users/bulletins/isRead').map(({ body }) => body)).toEqual([{ bulletinIds: ['1'] }])
})
