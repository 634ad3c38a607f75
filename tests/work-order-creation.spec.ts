/*
 * Files repair orders through the creation form and tries what can come between: lost connections,
 * failed uploads, double taps, leaving early and a new context from the native app. The small
 * helpers at the top find the open dialog, the submit button and the rows, and walk through the
 * steps of a choice. The form asks for a room or for a part to check, depending on the community's
 * configuration, so legacyCommunity has to run before the form is opened. Many tests end by
 * counting the creation requests, since filing twice or too early is what they guard against.
 */
import { expect, type Phone, test } from './phone'
import type { Page } from '@playwright/test'

const create = 'POST /users/workorders'

/**
 * Restricting this to visible dialogs lets the same helper serve whichever dialog is open, and
 * makes toBeHidden work once it has closed.
 */
const dialog = (page: Page) => page.getByRole('dialog').filter({ visible: true })
const submit = (page: Page) => page.getByRole('button', { name: '提 交' })
const row = (page: Page, title: string) => page.locator('.card-row', { hasText: title })

async function takeSteps(page: Page, firstRow: string, items: string[]) {
  await row(page, firstRow).tap()
  // exact matters because Playwright otherwise accepts a part of the name, and an item could match
  // a longer one as well.
  for (const item of items) await dialog(page).getByRole('button', { name: item, exact: true }).tap()
  await dialog(page).getByRole('button', { name: '确定' }).tap()
}

async function addPictures(page: Page) {
  await page.getByRole('button', { name: '上传图片' }).tap()
  await dialog(page).getByText('相册').tap()
  // The album hands over two pictures. Waiting for both keeps a later submission from starting
  // with fewer.
  await expect(page.locator('.picture-open')).toHaveCount(2)
}

/** A community whose indoor orders need no appointment. */
const legacyCommunity = (phone: Phone) =>
  phone.backend('GET /users/communities/configs', { code: '0', result: { elements: [] } })

test('an indoor order is classified, booked and filed, after a picture that failed was sent again', async ({
  phone,
  page,
}) => {
  await phone.open('/createNewWorkOrder')
  await expect(submit(page)).toBeDisabled()
  await takeSteps(page, '房间', ['厨房', '给排水', '水槽', '漏水'])
  await expect(row(page, '报修分类')).toContainText('水槽')
  await row(page, '预约时间').tap()
  await dialog(page).getByRole('button', { name: '10:00~11:00' }).tap()
  await expect(dialog(page).getByRole('button', { name: '已约满' }).first()).toBeDisabled()
  await dialog(page).getByText('确定').tap()
  await expect(row(page, '预约时间')).toContainText('8月1日 10:00~11:00')
  await phone.write(page.getByRole('textbox'), '水槽下面漏水')
  await addPictures(page)

  await phone.native((shell) => void (shell.failingUploads = [1]))
  await submit(page).tap()
  await phone.toast('图片上传失败，请重试')
  expect(phone.sent(create)).toHaveLength(0)

  await phone.native((shell) => void (shell.failingUploads = []))
  await submit(page).tap()
  await expect(page).toHaveURL(/workOrderResult/)
  await expect(page.getByText('提交成功')).toBeVisible()
  const uploads = (await phone.called('uploadImages')) as { index: number }[][][]
  // The second attempt sends picture 1 alone; the key of picture 0 is kept from the first and
  // still comes first in the order below.
  expect(uploads.map(([list]) => list.map(({ index }) => index))).toEqual([[0, 1], [1]])
  expect(phone.sent(create).map(({ body }) => body)).toEqual([
    {
      type: 1,
      content: '水槽下面漏水',
      repairType: 1,
      roomId: '-5',
      checkItemPartId: '1',
      checkItemId: '11',
      problemTypeId: '101',
      timeId: '101',
      imageKeys: ['picture-0', 'picture-1'],
    },
  ])
  // The filed order leaves this note behind. No list has been opened since to take it; in
  // work-orders.spec.ts the same note makes the list load again when the resident returns to it.
  expect(await page.evaluate(() => sessionStorage.getItem('CreateWorkOrder'))).toBe('{"name":"CreateWorkOrder"}')
})

test('a lost connection takes nothing from the form, and is made good where it happened', async ({ phone, page }) => {
  legacyCommunity(phone)
  phone.backend('GET /users/workorders/metadata', 'lost')
  await phone.open('/createNewWorkOrder')
  const text = page.getByRole('textbox')
  await phone.write(text, '楼道灯不亮')
  // Returning undefined gives the endpoint back its ordinary reply, so the retry succeeds while
  // the typed text has to stay.
  phone.backend('GET /users/workorders/metadata', () => undefined)
  await page.getByRole('button', { name: '重试' }).tap()

  phone.backend('GET /users/workorders/metadata/checkItemPart', 'lost')
  await row(page, '检查部位').tap()
  phone.backend('GET /users/workorders/metadata/checkItemPart', () => undefined)
  await dialog(page).getByRole('button', { name: '重试' }).tap()
  await dialog(page).getByRole('button', { name: '电气' }).tap()
  // The button may still say that it is loading the next step. Either form of it is tapped, and
  // the choice ends at the part, which is why checkItemId is null in the request.
  await dialog(page).getByRole('button', { name: '加载中' }).or(dialog(page).getByText('确定')).tap()
  await addPictures(page)

  phone.backend(create, 'lost')
  await submit(page).tap()
  await phone.toast('404, 请求超时')
  await expect(text).toHaveValue('楼道灯不亮')
  await expect(row(page, '检查部位')).toContainText('电气')
  await expect(page.locator('.load-failed')).toBeHidden()

  phone.backend(create, () => undefined)
  await submit(page).tap()
  await expect(page).toHaveURL(/workOrderResult/)
  // Both pictures were stored before the order was lost, so the second submission uploads nothing.
  expect(await phone.called('uploadImages')).toHaveLength(1)
  expect(phone.sent(create)[1].body).toMatchObject({ checkItemPartId: '2', checkItemId: null, content: '楼道灯不亮' })
})

test('a second tap files no second order; one answered after leaving moves nobody', async ({ phone, page }) => {
  let answer = () => {}
  // The order stays unanswered until answer is called, which keeps the form busy during the second
  // tap and while the resident leaves.
  phone.backend(create, () => new Promise((resolve) => (answer = () => resolve(undefined))))
  await phone.open('/workOrderList')
  await page.getByRole('button', { name: '我要报事报修' }).tap()
  await page.getByRole('radio', { name: '室外' }).tap()
  await submit(page).tap()
  await submit(page).tap()
  await expect(page.getByText('创建工单中')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page).toHaveURL(/workOrderList/)
  answer()
  await expect.poll(() => phone.sent('GET /users/workorders')).toHaveLength(2)
  await expect(page).toHaveURL(/workOrderList/)
  expect(phone.sent(create)).toHaveLength(1)
})

test('an order whose result screen can not be fetched has still been filed, and is not filed again', async ({
  phone,
  page,
}) => {
  await page.route(/WorkOrderResult.*js/, (route) => route.abort())
  await phone.open('/createNewWorkOrder')
  await page.getByRole('radio', { name: '室外' }).tap()
  await submit(page).tap()
  await phone.toast('页面加载失败')
  // The first toast has to be gone, or the check after the second tap would be met by the old one.
  await expect(page.locator('.toast-box')).toHaveCount(0)
  await submit(page).tap()
  await phone.toast('页面加载失败')
  expect(phone.sent(create)).toHaveLength(1)
})

test('who goes back while the pictures are on their way files nothing', async ({ phone, page }) => {
  legacyCommunity(phone)
  await phone.open('/workOrderList')
  await page.getByRole('button', { name: '我要报事报修' }).tap()
  await addPictures(page)
  await phone.native((shell) => {
    const stored = new Promise((resolve) => document.addEventListener('stored', resolve))
    // The upload finishes when the test fires the event, and it then reports both pictures as
    // stored. Nothing but the resident's leaving can therefore stop the order from being filed.
    shell.answer('uploadImages', () => stored.then(() => ({ success: '[{"key":"a","index":0},{"key":"b","index":1}]' })))
  })
  await submit(page).tap()
  await expect(page.getByText('正在上传图片')).toBeVisible()
  await phone.native((shell) => shell.pressBack())
  await expect(page).toHaveURL(/workOrderList/)
  await page.evaluate(() => document.dispatchEvent(new Event('stored')))
  await expect(page.getByText('正在上传图片')).toBeHidden()
  expect(phone.sent(create)).toHaveLength(0)
})

test('a late word on the handling system changes the steps, also in the open dialog', async ({ phone, page }) => {
  let answer = () => {}
  phone.backend('GET /users/communities/configs', () => new Promise((resolve) => (answer = () => resolve(undefined))))
  await phone.open('/createNewWorkOrder')
  await row(page, '检查部位').tap()
  await dialog(page).getByRole('button', { name: '给排水' }).tap()
  await expect(dialog(page).getByRole('button', { name: '水龙头' })).toBeVisible()
  // Until now the form offered the steps that start with a part. The answer brings the steps that
  // start with a room, so 厨房 appears in the open dialog and 给排水 becomes the step after it.
  answer()
  await dialog(page).getByRole('button', { name: '厨房' }).tap()
  await expect(dialog(page).getByRole('button', { name: '给排水' })).toBeVisible()
  await dialog(page).getByRole('button', { name: '重置' }).tap()
  // Resetting leaves 厨房 chosen. Confirming now takes over the room alone, and the order can't be
  // submitted without the remaining steps.
  await expect(dialog(page).getByRole('button', { name: '厨房' })).toHaveClass(/chosen/)
  await dialog(page).getByText('确定').tap()
  await expect(row(page, '检查部位')).toBeHidden()
  await expect(row(page, '房间')).toContainText('厨房')
  await expect(submit(page)).toBeDisabled()
})

test('a double tap on an item goes on by one step, and the dialog opens where it is tapped', async ({ phone, page }) => {
  await phone.open('/createNewWorkOrder')
  await row(page, '房间').tap()
  await dialog(page).getByRole('button', { name: '厨房' }).dblclick()
  await expect(dialog(page).getByRole('button', { name: '电气' })).toBeVisible()
  // One step after 房间 is 报修项; a second tap that counted would have chosen something there and
  // moved on.
  await expect(dialog(page).locator('.current')).toHaveText('报修项')
  // A tap beside the dialog closes it. Opened again from the row 房间, it starts at that step and
  // not where it was left.
  await page.touchscreen.tap(20, 60)
  await expect(dialog(page)).toBeHidden()
  await row(page, '房间').tap()
  await expect(dialog(page).locator('.current')).toHaveText('房间')
})

test('a double tap on a closing dialog presses nothing under it', async ({ phone, page }) => {
  await phone.open('/createNewWorkOrder')
  await page.getByRole('radio', { name: '室外' }).tap()
  // With a disabled button the missing request at the end would prove nothing.
  await expect(submit(page)).toBeEnabled()
  await page.getByRole('button', { name: '上传图片' }).tap()
  const cancel = (await dialog(page).getByRole('button', { name: '取消' }).boundingBox())!
  const button = (await submit(page).boundingBox())!
  const x = cancel.x + 60
  // The middle of the strip that both buttons share: the lower of the two tops and the higher of
  // the two bottoms. Tops at 600 and 610 with bottoms at 650 and 654 give (610 + 650) / 2 = 630, a
  // point inside both.
  const y = (Math.max(cancel.y, button.y) + Math.min(cancel.y + cancel.height, button.y + button.height)) / 2
  await page.touchscreen.tap(x, y)
  await page.touchscreen.tap(x, y)
  await expect(dialog(page)).toHaveCount(0)
  await phone.arrived()
  expect(phone.sent(create)).toHaveLength(0)
})

test('a word from the native app takes nothing from the form, unless the resident has moved', async ({
  phone,
  page,
}) => {
  await phone.open('/createNewWorkOrder')
  await takeSteps(page, '房间', ['厨房'])
  await phone.write(page.getByRole('textbox'), '水槽下面漏水')
  await addPictures(page)
  await phone.native((shell) => shell.handOver({ fontSize: 'big' }))
  await expect(page.locator('html')).toHaveAttribute('data-theme', 'big')
  await expect(page.getByRole('textbox')).toHaveValue('水槽下面漏水')
  await expect(row(page, '房间')).toContainText('厨房')
  await expect(page.locator('.picture-open')).toHaveCount(2)

  // Another apartment id empties the form, whereas the larger font before left everything in
  // place. The rest of the asset is copied, so the move is the sole difference.
  await phone.native((shell) => shell.handOver({ asset: { ...shell.appInfo.asset!, id: 'other', fullName: '9栋902' } }))
  await expect(row(page, '当前房屋')).toContainText('9栋902')
  await expect(page.getByRole('textbox')).toHaveValue('')
  await expect(row(page, '房间')).not.toContainText('厨房')
})
