/*
 * Measures where things come to rest at the foot of the screen, next to the system's bar. Lists
 * are scrolled to their end and their last entry is compared with the top of that bar; fixed feet
 * are checked by their own box. The numbers assume a screen 667 pixels high.
 */
import type { Locator } from '@playwright/test'
import { expect, test } from './phone'
import { userAgents } from '../preview/phones'

/**
 * 667 − 34 = 633: whatever ends at 633 or higher up is clear of the bar.
 */
const barTop = 667 - 34

/**
 * `scrollHeight` is more than can be scrolled; the browser stops at the end.
 */
const scrollToEnd = (scroller: Locator) => scroller.evaluate((area) => area.scrollTo(0, area.scrollHeight))
const endOf = (element: Locator) => element.evaluate((one) => one.getBoundingClientRect().bottom)

for (const [what, path, scroller, last] of [
  ['a screen', '/library', '.screen-body', '.screen-body button'],
  ['a list', '/library/selectLibrary', '.pull-scroller', '.option-row'],
  ['a column beside a list', '/library/bookClassification', '.categories', '.category'],
]) {
  test(`the end of ${what} comes to rest above the bar`, async ({ phone, page }) => {
    await phone.open(path)
    // The entries have to be there first, or the end would be that of a list still empty.
    await expect(page.locator(last).last()).toBeVisible()
    await scrollToEnd(page.locator(scroller))
    expect(await endOf(page.locator(last).last())).toBeLessThanOrEqual(barTop)
  })
}

test('the last day that can be chosen comes to rest above the bar', async ({ phone, page }) => {
  await phone.open('/createNewWorkOrder')
  await page.getByText('预约时间').first().tap()
  await scrollToEnd(page.locator('.dates'))
  expect(await endOf(page.locator('.date').last())).toBeLessThanOrEqual(barTop)
})

test('above a foot of the screen, which keeps clear of the bar, a list leaves no room for it', async ({ phone, page }) => {
  await phone.open('/apartment/list')
  const [list, button] = [page.locator('.pull-scroller'), page.getByRole('button', { name: '认证房屋' })]
  await expect(list.locator('.row-card').last()).toBeVisible()
  await scrollToEnd(list)
  expect(await endOf(button)).toBeLessThanOrEqual(barTop)
  // The room under the last card must be less than the bar's 34 pixels, as the button beneath
  // already keeps clear of it.
  expect((await endOf(list)) - (await endOf(list.locator('.row-card').last()))).toBeLessThan(34)
})

for (const [phoneName, userAgent, safeBottomHeight, height] of [
  ['an iPhone', userAgents.iPhone, 34, 106.5],
  ['Android', userAgents.android, 0, 90],
] as const) {
  test.describe(`on ${phoneName}`, () => {
    test.use({ userAgent })

    test('the forum has its tabs at the foot, and the button for a new topic above them', async ({ phone, page }) => {
      await phone.open('/neighborhood', { appInfo: { safeBottomHeight }, caches: { is_popup_convention: 'true' } })
      const tabs = (await page.getByRole('navigation').boundingBox())!
      const publish = (await page.locator('.topic-publish').boundingBox())!
      // The tabs reach down to the edge at 667 and contain the room for the bar. On the iPhone
      // that makes them 16.5 pixels higher than on Android, not the full 34.
      expect([tabs.height, tabs.y + tabs.height]).toEqual([height, 667])
      expect(publish.y + publish.height).toBeLessThan(tabs.y)
    })
  })
}

test('a field that the keyboard half covers comes up clear of the foot and its fade', async ({ phone, page }) => {
  await phone.open('/apartment/certification')
  const [field, foot] = [page.getByPlaceholder('请输入验证码'), page.getByRole('button', { name: '提 交' })]
  await field.tap()
  const topOf = async (element: Locator) => (await element.boundingBox())!.y
  // Shrinking the screen by this much lifts the foot until only the top 8 pixels of the field
  // show. With the foot at 600 and the field at 300 it is 292, which puts the foot at 308.
  const covered = (await topOf(foot)) - (await topOf(field)) - 8
  await page.setViewportSize({ width: 375, height: 667 - Math.round(covered) })
  // As Android does once its keyboard is up.
  await field.evaluate((one) => (one as HTMLElement & { scrollIntoViewIfNeeded(): void }).scrollIntoViewIfNeeded())
  expect((await topOf(foot)) - (await endOf(field))).toBeGreaterThan(14)
})
