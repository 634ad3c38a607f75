import { expect, test } from './phone'

const notOpenYet = '该功能暂不开放'

test('shows nothing until the native app has handed over who looks', async ({ phone, page }) => {
  await phone.open('/no/such/screen', { appInfo: null })
  await expect(page.locator('#app')).toBeAttached()
  await expect(page.getByText(notOpenYet)).toBeHidden()

  await phone.native((shell) => shell.handOver({ statusBarHeight: 44, fontSize: 'big' }))
  await expect(page.getByText(notOpenYet)).toBeVisible()
  await expect(page.locator('html')).toHaveAttribute('data-theme', 'big')
  await expect(page.locator('.title-bar')).toHaveCSS('height', '89px')
  expect((await phone.called('isRootView')).at(-1)).toEqual([{ isRoot: 1, pageName: 'NotFound' }])
})

test('closes the web view from an entry screen and from the first page of any other', async ({ phone, page }) => {
  for (const path of ['/no/such/screen', '/topicInfo?id=1', '/robotServiceRecords']) {
    await phone.open(path)
    await expect(page.getByText(notOpenYet)).toBeVisible()
    await phone.native((shell) => shell.pressBack())
    expect(await phone.called('finishView'), path).toEqual([['']])
    await page.goto('about:blank')
  }
})

test('opens a screen whatever the letter case of its path', async ({ phone, page }) => {
  await phone.open('/OrderDetail?id=5')
  await expect(page.getByText(notOpenYet)).toBeVisible()
  expect((await phone.called('isRootView')).at(-1)).toEqual([{ isRoot: 0, pageName: 'OrderDetail' }])
})

test('reports the status bar colour once for a navigation', async ({ phone }) => {
  await phone.open('/no/such/screen')
  await expect.poll(() => phone.called('changeStatusBarColor')).toEqual([[{ isWhite: false }]])
})
