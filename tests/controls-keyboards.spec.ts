/*
 * Types on the on-screen keyboards of the gallery with simulated fingers and reads the outcome
 * from the fields and from texts on the page. Keys are looked up in whichever sheet is visible, so
 * the same helpers serve the plate, identity number and car number inputs. The tests cover which
 * keys are offered, where a correction lands, when a keyboard opens or closes, and how a held
 * delete key stops.
 */
import { type Locator, type Page, expect, test } from '@playwright/test'
import { putFinger } from './finger'

test.use({ viewport: { width: 320, height: 568 } })

/**
 * Only visible sheets count, so a count of 0 means closed and 1 means that no second keyboard is
 * open.
 */
const keys = (page: Page) => page.locator('.key-sheet:visible')
const key = (page: Page, name: string) => keys(page).getByRole('button', { name, exact: true })

async function middleOf(one: Locator) {
  const { x, y, width, height } = (await one.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** As a quick thumb does: it slides a little, and never waits for the screen. */
async function type(page: Page, text: string) {
  // The place is measured anew for each character, because the layout can change between two of
  // them, as it does after the province.
  for (const character of text) {
    const { x, y } = await middleOf(key(page, character))
    const thumb = await putFinger(page, x - 6, y + 8)
    await thumb.slideTo(x + 6, y - 8)
    await thumb.lift()
  }
}

/**
 * Returns the finger still pressed down; the caller decides whether it is lifted, lost or slid
 * away.
 */
async function hold(page: Page, name: string, time: number) {
  const { x, y } = await middleOf(key(page, name))
  const thumb = await putFinger(page, x, y)
  await page.waitForTimeout(time)
  return thumb
}

test.beforeEach(({ page }) => page.goto('/preview/gallery.html'))

test.describe('a form', () => {
  const boxes = (page: Page) => page.locator('#plateinput .plate-box')
  const field = (page: Page) => page.locator('#idcardinput')
  // The brackets make the blanks count: the text is compared exactly, and empty places of the
  // eight are blanks.
  const plate = (page: Page, text: string) => expect.poll(() => page.getByTestId('plate').textContent()).toBe(`[${text}]`)

  test.beforeEach(({ page }) => page.getByText('Form with keyboards').tap())

  test('takes a plate as fast as a thumb types it, and corrections in its middle', async ({ page }) => {
    await boxes(page).nth(0).tap()
    await type(page, '粤')
    await expect(key(page, '1')).toBeDisabled()
    // Its key lies where the province's did.
    await type(page, 'F12345')
    await plate(page, '粤F12345 ')
    await expect(boxes(page).nth(8)).toHaveClass(/selected-layout-new/)

    // Box 5 holds the fifth character, since box 2 holds none. The O leaves no trace and does not
    // move the selection on, so K replaces the 3 and box 6 comes next.
    await boxes(page).nth(5).tap()
    await type(page, 'OK')
    await plate(page, '粤F12K45 ')
    await expect(boxes(page).nth(6)).toHaveClass(/ selected-layout/)
    await expect(page.getByText('whole: true')).toBeVisible()
  })

  test('gives a begun plate back whole', async ({ page }) => {
    await boxes(page).nth(0).tap()
    await type(page, '京A1')
    // Two characters follow the province, yet three deletes leave 京 standing and bring the
    // province keys back.
    for (let tap = 0; tap < 3; tap++) await key(page, 'delete').tap()
    await plate(page, '京       ')
    await expect(key(page, '京')).toBeVisible()
    await boxes(page).nth(1).tap()
    // Box 1 is already empty, so this delete takes the character before it, the province.
    await key(page, 'delete').tap()
    await plate(page, '        ')
    await expect(page.getByText('none: true')).toBeVisible()
  })

  test('has one keyboard open at a time, below the field it is for', async ({ page }) => {
    const isAbove = async (one: Locator) => {
      // The lower edge of the field may touch the sheet's upper edge but not pass it. Callers poll
      // this, as the layout may still be moving after the tap.
      const [{ y, height }, sheet] = [(await one.boundingBox())!, (await keys(page).boundingBox())!]
      return y + height <= sheet.y
    }
    await boxes(page).nth(3).tap()
    await expect.poll(() => isAbove(boxes(page).nth(3))).toBe(true)
    await field(page).tap()
    await expect(keys(page)).toHaveCount(1)
    await expect(page.locator('#plateinput .selected-layout')).toHaveCount(0)
    await expect.poll(() => isAbove(field(page))).toBe(true)
    await boxes(page).nth(0).tap()
    await expect(keys(page)).toHaveCount(1)
    await expect(key(page, '京')).toBeVisible()

    // Box 0 is already selected, and a second tap on it closes the keyboard.
    await boxes(page).nth(0).tap()
    await expect(keys(page)).toHaveCount(0)
    await boxes(page).nth(4).tap()
    await key(page, 'close').tap()
    await expect(keys(page)).toHaveCount(0)
    await expect(page.locator('#plateinput .selected-layout')).toHaveCount(0)
    await boxes(page).nth(4).tap()
    await page.locator('.keyboard-form').getByPlaceholder('姓名').tap()
    await expect(keys(page)).toHaveCount(0)
  })

  test('takes an identity number, and corrections at the caret', async ({ page }) => {
    await field(page).tap()
    // The 5 is the nineteenth character; a full number of eighteen takes no more.
    await type(page, '11010119900101123X5')
    await expect(field(page)).toHaveValue('11010119900101123X')
    const caretTo = (place: number) =>
      field(page).evaluate((input: HTMLInputElement, caret) => input.setSelectionRange(caret, caret), place)

    // With the caret at 3, delete takes the 0 and leaves 11|101…. The 2 fills the gap and the 3
    // finds no room, giving 112101…. The next delete takes that same 2, which proves that the
    // caret stayed behind it.
    await caretTo(3)
    await key(page, 'delete').tap()
    await type(page, '23')
    await expect(field(page)).toHaveValue('11210119900101123X')
    await key(page, 'delete').tap()
    await type(page, '34')
    await expect(field(page)).toHaveValue('11310119900101123X')
    await caretTo(0)
    // Nothing stands before the caret, so nothing may go.
    await key(page, 'delete').tap()
    await expect(field(page)).toHaveValue('11310119900101123X')

    await page.getByRole('button', { name: '清空' }).tap()
    await expect(field(page)).toHaveValue('')
    const [left, right] = [await middleOf(key(page, '4')), await middleOf(key(page, '6'))]
    const thumb = await putFinger(page, left.x, left.y)
    // The second finger comes down while the first still rests on 4; both digits must arrive, in
    // the order of touching.
    await thumb.joinedBy(right)
    await thumb.lift()
    await expect(field(page)).toHaveValue('46')

    // The blank and the hyphen are dropped first, which leaves nineteen characters, and then the
    // last x is cut off.
    await field(page).fill('110101 19900101-123Xx')
    await expect(field(page)).toHaveValue('11010119900101123X')
  })

  test('deletes for as long as the key is held', async ({ page }) => {
    await field(page).tap()
    await type(page, '1234567890')
    const length = async () => (await field(page).inputValue()).length

    const lifted = await hold(page, 'delete', 1250)
    await expect(key(page, 'delete')).toHaveCSS('background-color', 'rgb(200, 201, 204)')
    await lifted.lift()
    await expect(key(page, 'delete')).toHaveCSS('background-color', 'rgb(255, 255, 255)')
    const left = await length()
    // Of ten digits, one to three may be gone after 1250 ms; the range leaves room for a slow
    // machine.
    expect(left).toBeGreaterThan(6)
    expect(left).toBeLessThan(10)
    // Long enough for a repeat that survived the release to show itself.
    await page.waitForTimeout(700)
    expect(await length()).toBe(left)

    // The touch is taken away instead of lifted. Neither the 650 ms of holding nor the loss may
    // delete anything.
    const lost = await hold(page, 'delete', 650)
    await lost.lose()
    await page.waitForTimeout(700)
    expect(await length()).toBe(left)

    const slid = await hold(page, 'delete', 650)
    await slid.slideTo(20, 20)
    await page.waitForTimeout(700)
    await slid.lift()
    expect(await length()).toBe(left)

    // This finger is never lifted. The close key gets a bare click event, so that the keyboard
    // goes away while delete is still held, and the deleting must end with it.
    await hold(page, 'delete', 650)
    await key(page, 'close').dispatchEvent('click')
    await page.waitForTimeout(700)
    expect(await length()).toBe(left)
  })
})

test('an input with keyboards of its own leads through a plate and back', async ({ page }) => {
  const slots = page.locator('.car-number-input > .plate-box')
  const told = (text: string) => expect(page.getByRole('heading', { name: 'CarNumberInput' })).toHaveText(text)
  const title = 'CarNumberInput: '
  // Slot 2 takes no character, so tapping it opens nothing. The number at the end of the heading
  // is 254 while the keyboard is open and 0 while it is not.
  await slots.nth(2).tap()
  await told(`${title}, 0`)
  await slots.nth(0).tap()
  await told(`${title}, 254`)
  await type(page, '粤')
  await expect(key(page, '1')).toBeDisabled()
  await type(page, 'Z1234')
  await expect(key(page, 'O')).toHaveCount(0)
  await type(page, '学')
  await told(`${title}粤 粤Z 粤Z1 粤Z12 粤Z123 粤Z1234 粤Z1234学, 254`)
  await expect(key(page, '港')).toBeDisabled()

  await slots.nth(4).tap()
  // Slot 4 holds the 2, and each delete then takes the character before: 2, 1, Z, 粤. The fifth
  // finds nothing left to take, repeats the same text and closes the keyboard.
  for (const left of ['粤Z134学', '粤Z34学', '粤34学', '34学', '34学']) {
    await key(page, 'delete').tap()
    await expect(page.getByRole('heading', { name: 'CarNumberInput' })).toHaveText(new RegExp(` ${left}, \\d+$`))
  }
  await expect(keys(page)).toHaveCount(0)
  await expect(page.getByRole('heading', { name: 'CarNumberInput' })).toHaveText(/, 0$/)
})

test('a double tap on the last key does not reach what the keyboard has covered', async ({ page }) => {
  await page.locator('.car-number-input > .plate-box').nth(8).tap()
  const place = await middleOf(key(page, 'G'))
  await page.evaluate(() => {
    // Writes one letter per click into the title: k for a click inside a key sheet, s for one
    // anywhere else.
    window.addEventListener('click', ({ target }) => (document.title += (target as Element).closest('.key-sheet') ? 'k' : 's'))
    document.title = ''
  })
  // Taps by coordinates, since a locator would wait for a key that the first tap has already
  // removed.
  await page.touchscreen.tap(place.x, place.y)
  await page.touchscreen.tap(place.x, place.y)
  await expect(keys(page)).toHaveCount(0)
  // After this pause the same place must answer again, and the last tap adds the s.
  await page.waitForTimeout(350)
  expect(await page.title()).toBe('k')
  await page.touchscreen.tap(place.x, place.y)
  await expect(page).toHaveTitle('ks')
})
