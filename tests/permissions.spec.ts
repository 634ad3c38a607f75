/*
 * Checks the screens on which an owner grants zones to a member, through the `phone` fixture. The
 * reply for zones depends on the query: with `familyUserAssetsId` it lists what the member may
 * use, without it what the owner has to give. Held replies show what a switch does before the
 * backend has answered.
 */
import { expect, test } from './phone'
import { ok } from '@/core/mock/envelope'

const permission = 'PUT /smarthome/zones/1/permission'

test('the owner opens a member and switches a zone on a slow backend', async ({ phone, page }) => {
  phone.backend('GET /smarthome/zones', ({ query }) => {
    // The owner has the first two, the member the last two. Only the owner's zones get a switch,
    // so the garage is left out and the bedroom alone is on.
    const [living, bedroom, garage] = ['客厅', '主卧', '车库'].map((name, index) => ({ id: String(index + 1), name }))
    return ok({ elements: query.get('familyUserAssetsId') ? [bedroom, garage] : [living, bedroom] })
  })
  await phone.open('/permissionsMemberList')
  await expect(page.getByText('沈晓岚')).toBeVisible()
  // The owner needs no permission.
  await expect(page.getByText('林小满')).toHaveCount(0)
  await page.getByText('沈晓岚').tap()

  const living = page.getByRole('switch', { name: '客厅' })
  await expect(page.getByRole('switch')).toHaveText(['客厅', '主卧'])
  await expect(living).not.toBeChecked()
  await expect(page.getByRole('switch', { name: '主卧' })).toBeChecked()

  // Each request adds its resolver, so the length counts requests. Three quick taps must yield
  // one, and the switch moves only when that one is answered.
  const replies: ((reply: object) => void)[] = []
  phone.backend(permission, () => new Promise<object>((resolve) => replies.push(resolve)))
  await living.tap()
  await living.tap()
  await living.tap()
  await expect.poll(() => replies.length).toBe(1)
  await expect(living).not.toBeChecked()
  replies[0](ok())
  await expect(living).toBeChecked()
  expect(phone.sent(permission).map(({ body }) => body)).toEqual([{ id: '1', familyUserAssetsId: '1', enable: 1 }])

  await living.tap()
  await expect.poll(() => replies.length).toBe(2)
  replies[1]({ code: 'SYS_0001', desc: '系统繁忙' })
  await phone.toast('系统繁忙')
  // A refused change leaves the switch as it was.
  await expect(living).toBeChecked()
  expect(phone.sent(permission)[1].body.enable).toBe(0)
})

test('a zone withdrawn while going back is withdrawn when the member is opened again', async ({ phone, page }) => {
  let allowed = [{ id: '1', name: '客厅' }]
  let answer = () => {}
  phone.backend('GET /smarthome/zones', ({ query }) =>
    ok({ elements: query.get('familyUserAssetsId') ? allowed : [{ id: '1', name: '客厅' }] }),
  )
  // The zone disappears only when the reply is released, so a load answered before that still
  // lists it.
  phone.backend(permission, () => new Promise((resolve) => (answer = () => ((allowed = []), resolve(ok())))))
  await phone.open('/permissionsMemberList')
  await page.getByText('沈晓岚').tap()
  await page.getByRole('switch', { name: '客厅' }).tap()
  await expect.poll(() => phone.sent(permission)).toHaveLength(1)
  await phone.native((shell) => shell.pressBack())
  await expect(page.getByRole('switch')).toHaveCount(0)
  await page.getByText('沈晓岚').tap()
  // The member has been loaded again while the change is still open; the switch must end up off
  // all the same.
  await expect.poll(() => phone.sent('GET /users/members/1').length).toBeGreaterThan(1)
  answer()
  await expect(page.getByRole('switch', { name: '客厅' })).not.toBeChecked()
})

test('zones that could not be loaded can be asked for again', async ({ phone, page }) => {
  phone.backend('GET /smarthome/zones', { code: 'SYS_0001', desc: '系统繁忙' })
  await phone.open('/memberPermissionsDetail/1')
  await expect(page.getByText('沈晓岚')).toBeVisible()
  phone.backend('GET /smarthome/zones', ok({ elements: [{ id: '1', name: '客厅' }] }))
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByRole('switch', { name: '客厅' })).toBeChecked()
})
