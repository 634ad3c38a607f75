/*
 * Exercises the gallery's lists, dialogs, text fields and tabs with fingers, a mouse and an input
 * method. Most list tests note where the first row rests, pull it, and then compare its place and
 * text with those before. Dialog tests read from the page what the owner was told. The gallery is
 * loaded afresh before each test; two tests reload it once more, because what they install has to
 * be there when the page starts.
 */
import { expect, type Page, test } from '@playwright/test'
import { installNativeShell } from '../preview/native-shell'
import { settings } from '@/settings'
import { drag as dragFinger, putFinger } from './finger'
import { openInputMethod } from './input-method'

test.beforeEach(({ page }) => page.goto('/preview/gallery.html'))

const open = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/**
 * All drags run straight along x = 180, so only the two heights matter: a larger second one pulls
 * down, a smaller one scrolls on.
 */
const drag = (page: Page, fromY: number, toY: number, whileHeld?: () => Promise<void>) =>
  dragFinger(page, { x: 180, y: fromY }, { x: 180, y: toY }, whileHeld)

/** Of a word that stands there for half a second only, a busy machine sees nothing unless the page itself notes it. */
const saysSuccess = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        // Runs only when elements or text nodes come or go, so the promise has to be started
        // before the pull and awaited after it.
        const look = () => document.body.textContent!.includes('更新成功') && resolve()
        new MutationObserver(look).observe(document.body, { childList: true, subtree: true })
      }),
  )

const firstRow = (page: Page) => page.locator('.row').first()
const topOf = async (page: Page) => (await firstRow(page).boundingBox())!.y

test('a pull follows the finger, refreshes, says so and comes to rest', async ({ page }) => {
  await open(page, 'rows')
  // The number behind the dot tells which request brought the row: 1 for the first load, 2 after
  // one refresh or for the second page.
  await expect(firstRow(page)).toHaveText('第1条 · 1')
  const resting = await topOf(page)
  // Deliberately not awaited here: awaiting it before the drag would wait for a message that only
  // the drag brings about.
  const success = saysSuccess(page)
  // Checked while the finger is still down: the row must have moved by more than 80 of the 200
  // pixels.
  await drag(page, 200, 400, async () => expect(await topOf(page)).toBeGreaterThan(resting + 80))
  await success
  await expect(firstRow(page)).toHaveText('第1条 · 2')
  await expect.poll(() => topOf(page)).toBe(resting)
})

test('a short pull does nothing, and neither does letting go of it over a row', async ({ page }) => {
  await open(page, 'rows')
  const resting = await topOf(page)
  // Sixty pixels are too few for a refresh, so the number stays 1. The finger also comes up over a
  // row, which must not open its dialog.
  await drag(page, 200, 260)
  await expect.poll(() => topOf(page)).toBe(resting)
  await expect(firstRow(page)).toHaveText('第1条 · 1')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a pull ends although its row is redrawn away under the finger', async ({ page }) => {
  await open(page, 'rows')
  const resting = await topOf(page)
  // Touch events keep going to the element on which the touch began, even after it has left the
  // document. The list must therefore learn of the finger's end although that row is gone.
  await drag(page, 200, 300, () => firstRow(page).evaluate((row) => row.replaceWith(row.cloneNode(true))))
  await expect.poll(() => topOf(page)).toBe(resting)
})

test('a second finger during a pull leaves the list where it belongs', async ({ page }) => {
  await open(page, 'rows')
  const resting = await topOf(page)
  const finger = await putFinger(page, 180, 200)
  for (const y of [220, 260, 300]) await finger.slideTo(180, y)
  expect(await topOf(page)).toBeGreaterThan(resting)
  // The second finger lands 100 pixels below the first, and the list must neither stay pulled nor
  // refuse the next pull.
  await finger.joinedBy({ x: 240, y: 400 })
  await finger.lift()
  await expect.poll(() => topOf(page)).toBe(resting)
  await drag(page, 200, 400)
  await expect(firstRow(page)).toHaveText('第1条 · 2')
})

test('scrolling loads page after page, once each, and stays where it is', async ({ page }) => {
  await open(page, 'rows')
  await expect(page.locator('.row')).toHaveCount(12)
  await drag(page, 600, 100)
  await expect(page.locator('.row')).toHaveCount(24)
  const last = page.getByText('第24条 · 2')
  // Bringing row 24 into view asks for the third page. The row must still be in view afterwards,
  // so the added rows may not shift the scroll position.
  await last.scrollIntoViewIfNeeded()
  await expect(page.locator('.row')).toHaveCount(36)
  await expect(last).toBeInViewport()
  await page.getByText('第36条 · 3').scrollIntoViewIfNeeded()
  // The page lists each page number it was asked for, in order. A page loaded twice would appear
  // twice and fail the exact match.
  await expect(page.getByText('0 1 2 3', { exact: true })).toBeVisible()
  // Here the list is scrolled far down, so the same downward drag scrolls back.
  await drag(page, 150, 600)
  await expect(page.getByText('第36条 · 3')).not.toBeInViewport()
})

test('a mouse pulls as well, without opening the row under it', async ({ page }) => {
  await open(page, 'rows')
  await firstRow(page).hover()
  await page.mouse.down()
  // The steps produce moves in between, as a real mouse does; a single jump would not resemble a
  // drag.
  await page.mouse.move(180, 450, { steps: 10 })
  await page.mouse.up()
  await expect(firstRow(page)).toHaveText('第1条 · 2')
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('a failed refresh claims no success and keeps the rows; the end offers another try', async ({ page }) => {
  await open(page, 'failing later')
  await expect(firstRow(page)).toHaveText('第1条 · 1')
  await drag(page, 200, 400)
  // Waiting for the retry button first makes sure that the refresh has failed; before that, the
  // missing success message would prove nothing.
  await expect(page.locator('.gallery-screen').getByRole('button', { name: '重试' })).toBeAttached()
  await expect(page.getByText('更新成功')).toHaveCount(0)
  await expect(firstRow(page)).toHaveText('第1条 · 1')
})

test('a list that could not be loaded at all can be tried again', async ({ page }) => {
  await open(page, 'failing')
  await page.locator('.gallery-screen').getByRole('button', { name: '重试' }).tap()
  // Page 0 was asked for twice: once by the failed load and once by the retry.
  await expect(page.getByText('0 0')).toBeVisible()
})

test('what stands above a list stays while the list fails, is empty and has rows', async ({ page }) => {
  await open(page, 'under a head')
  const head = page.locator('.row').getByText('head')
  const retry = page.locator('.gallery-screen').getByRole('button', { name: '重试' })
  await expect(head).toBeInViewport()
  // The requests bring a failure, then an empty list after the retry, then rows after the pull,
  // which is why the first row carries a 3.
  await retry.waitFor()
  await expect(head).toBeInViewport()
  await retry.tap()
  await page.getByText('暂无记录').waitFor()
  await expect(head).toBeInViewport()
  await drag(page, 200, 400)
  await page.getByText('第1条 · 3').waitFor()
  await expect(head).toBeInViewport()
})

test('without a list, pulls end with the requests of the current screen', async ({ page }) => {
  await open(page, 'without a list')
  const success = saysSuccess(page)
  await drag(page, 200, 400)
  await success
  await expect(page.getByText('更新成功')).toHaveCount(0)
  await drag(page, 500, 300)
  // Both drags are told by name in the order they came, the pull as down and the scroll as up.
  await expect(page.getByText('down up', { exact: true })).toBeVisible()
})

test('a dialog opened by a row covers the whole screen', async ({ page }) => {
  await open(page, 'rows')
  // Scrolls first, so that the dialog is opened from a list that no longer stands at its start.
  await drag(page, 600, 300)
  await page.locator('.row').nth(5).tap()
  const whole = { x: 0, y: 0, width: 375, height: 667 }
  expect(await page.getByRole('dialog').boundingBox()).toEqual(whole)
  // Pulling over the open dialog must not move it along with the list beneath.
  await drag(page, 200, 400, async () => expect(await page.getByRole('dialog').boundingBox()).toEqual(whole))
})

/**
 * Measured from the upper left corner of the dialog element, a spot near the edge where its
 * content does not lie.
 */
const mask = { position: { x: 5, y: 60 } }

for (const name of ['BaseDialog', 'CommonDialog', 'BottomDialog', 'SlidingDisappearBottomDialog']) {
  test(`${name} closes by its mask alone`, async ({ page }) => {
    await open(page, name)
    const dialog = page.getByRole('dialog')
    // A tap on the content comes first, to show that it does not reach the mask.
    await dialog.getByText(name).tap()
    await expect(dialog).toBeVisible()
    await dialog.tap(mask)
    await expect(dialog).toBeHidden()
    await expect(page.getByText(`${name} closed`)).toBeVisible()
  })
}

test('BaseSheetDialog stays open under a tap on the mask', async ({ page }) => {
  await open(page, 'BaseSheetDialog')
  const dialog = page.getByRole('dialog')
  await dialog.tap(mask)
  await expect(dialog).toBeVisible()
  await dialog.getByRole('button').tap()
  await expect(dialog).toBeHidden()
})

test('CommonBottomDialog tells what closed it and keeps what was entered', async ({ page }) => {
  const dialog = page.getByRole('dialog')
  await open(page, 'CommonBottomDialog')
  await dialog.getByRole('textbox').fill('typed')
  await dialog.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('CommonBottomDialog: confirm')).toBeVisible()
  await open(page, 'CommonBottomDialog')
  // The text was confirmed, not cancelled, and still stands there when the dialog is opened again.
  await expect(dialog.getByRole('textbox')).toHaveValue('typed')
  await dialog.tap(mask)
  await expect(page.getByText('CommonBottomDialog: cancel')).toBeVisible()
})

for (const [label, event] of [['取消', 'cancel'], ['确定', 'confirm']]) {
  test(`LandscapeDialog is closed when its owner hears ${event}`, async ({ page }) => {
    await open(page, 'LandscapeDialog')
    const dialog = page.getByRole('dialog')
    // Must change nothing; if the mask closed the dialog, the button in the next step could not be
    // tapped.
    await dialog.tap(mask)
    await dialog.getByRole('button', { name: label }).tap()
    await expect(page.getByText(`${event}, open: false`)).toBeVisible()
    await expect(dialog).toHaveCount(0)
  })
}

test('names in a question are text, whatever they hold', async ({ page }) => {
  await open(page, 'LandscapeDialog, long')
  // The tags are matched as visible characters; were the name put in as markup, they would vanish
  // from the text.
  const question = page.getByText('“<i>滨江花园</i>三期')
  await expect(question).toBeVisible()
  // innerText follows the layout as rendered, so the line break is one that the reader sees.
  expect(await question.innerText()).toContain('\nhttps://')
})

test('residents barred from the forum are led to somebody who can help', async ({ page }) => {
  // An init script takes effect only at the next load, and the page is already open by now, hence
  // the reload.
  await page.addInitScript(installNativeShell)
  await page.reload()
  await open(page, 'ConsultDialog')
  const dialog = page.getByRole('dialog')
  await dialog.tap(mask)
  await dialog.getByRole('button', { name: '去咨询' }).tap()
  await expect(dialog).toHaveCount(0)
  // One inner list per call, holding its arguments, so this also proves that the shell was called
  // just once.
  expect(await page.evaluate(() => window.nativeShell.called('jumpPage'))).toEqual([
    [{ view: 'webView', data: { linkUrl: settings.consultUrl, needAuth: true } }],
  ])
})

test('a primary button answers one tap once, and none while disabled', async ({ page }) => {
  const buttons = page.locator('.red-gradient-button')
  await buttons.nth(0).tap()
  // Without force, Playwright would wait for the button to become enabled; forced, the tap is
  // really sent and must not be counted.
  await buttons.nth(1).tap({ force: true })
  await buttons.nth(2).tap({ force: true })
  await expect(page.getByText('RedGradientButton: 1')).toBeVisible()
})

test('a word can be composed beyond the limit of a text, if it then fits', async ({ page }) => {
  const field = page.getByPlaceholder('请输入内容').first()
  // Eighteen characters of the twenty allowed. The five letters of zhong make 23 for a while, but
  // the finished 中 makes only 19, so nothing may be cut during composition.
  await field.fill('十八'.repeat(9))
  const inputMethod = await openInputMethod(page)
  await inputMethod.compose('zhong')
  await inputMethod.finish('中')
  await expect(field).toHaveValue(`${'十八'.repeat(9)}中`)
  await expect(page.getByText('19/20')).toBeVisible()
})

test('where a text is cut, the caret stays', async ({ page }) => {
  const field = page.getByPlaceholder('请输入内容').first()
  await field.fill('12345678901234567890')
  await field.press('Home')
  // The field is full, so each new letter pushes one off the end. A caret that jumped to the end
  // after the first cut would put the b in the wrong place.
  await page.keyboard.type('ab')
  await expect(field).toHaveValue('ab123456789012345678')

  const oneLine = page.getByPlaceholder('说点什么...')
  await oneLine.fill('end')
  await oneLine.press('Home')
  // Both line breaks are dropped, and the caret must end up behind second, where the exclamation
  // mark then goes.
  await page.keyboard.insertText('first\nsecond\n')
  await page.keyboard.type('!')
  await expect(oneLine).toHaveValue('firstsecond!end')
})

test('a text grows to its last row, and then scrolls', async ({ page }) => {
  const field = page.getByPlaceholder('说点什么...')
  const height = async () => (await field.boundingBox())!.height
  const isScrolled = () => field.evaluate((one) => one.scrollHeight > one.clientHeight)
  expect(await height()).toBe(44)
  await field.fill('长'.repeat(60))
  expect(await height()).toBeGreaterThan(75)
  expect(await isScrolled()).toBe(false)
  const threeRows = await height()
  // Sixty characters already fill the three rows, so a hundred leave the height as it is and only
  // make the text scroll.
  await field.fill('长'.repeat(100))
  expect(await height()).toBe(threeRows)
  expect(await isScrolled()).toBe(true)
})

test('a tab tapped right after the glide to another is the next one chosen', async ({ page }) => {
  // The clock has to be in place before the page sets its timers, so the page is loaded again.
  await page.clock.install()
  await page.reload()
  const tabs = page.locator('.tab-pages').first()
  const tab = (position: number) => tabs.getByRole('tab').nth(position)
  await tabs.scrollIntoViewIfNeeded()
  // The clock can only be paused at a moment still to come, therefore one second ahead of the
  // page's present time.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)
  await tab(2).tap()
  await expect(tabs.getByRole('tabpanel').last()).toBeInViewport({ ratio: 0.99 })
  // A bare click event skips Playwright's waiting for a resting element, so the second choice
  // follows the first glide at once.
  await tab(0).dispatchEvent('click')
  // The first glide is taken for ended while the second has hardly begun.
  await page.clock.runFor(150)
  await expect(tabs.getByRole('tabpanel').first()).toBeInViewport({ ratio: 0.99 })
  await expect(tab(0)).toHaveAttribute('aria-selected', 'true')
})

test('of many tabs the chosen one is in sight', async ({ page }) => {
  const tabs = page.locator('.tab-pages').nth(1)
  await tabs.scrollIntoViewIfNeeded()
  // The browser limits the value to the furthest position, so this lands on the last page without
  // a tab being tapped; the tab has to follow.
  await tabs.locator('.tab-pager').evaluate((pager) => (pager.scrollLeft = pager.scrollWidth))
  await expect(tabs.getByRole('tab').last()).toHaveAttribute('aria-selected', 'true')
  await expect(tabs.getByRole('tab').last()).toBeInViewport({ ratio: 0.99 })
})
