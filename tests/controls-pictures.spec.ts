/*
 * Drives the pickers, the picture upload and the picture viewer of the gallery page through a real
 * browser, with touch strokes and mouse drags. A test acts on a control and then reads the result
 * from the page, where a heading shows the value that a wheel or a form control has told. What
 * would go to the phone goes to `window.nativeShell` instead, which records the calls by name and
 * can be told beforehand how to reply. Replies and failures therefore have to be set before the
 * tap that triggers them. The page is loaded anew before a test, so recorded calls start from
 * nothing.
 */
import { type Locator, type Page, expect, test } from '@playwright/test'
import { drag } from './finger'

test.beforeEach(async ({ page }) => {
  await page.goto('/preview/gallery.html')
})

/**
 * `x` and `y` are distances from the middle of the element in pixels, so `{ y: -70 }` is a stroke
 * of 70 pixels upwards. `whileHeld` is handed on to `drag`, for checks that have to be made before
 * the finger lifts.
 */
async function stroke(page: Page, on: Locator, { x = 0, y = 0 }, whileHeld?: () => Promise<void>) {
  // The box is measured relative to the viewport, so the scrolling has to come first; a box taken
  // earlier would point to the wrong place.
  await on.scrollIntoViewIfNeeded()
  const box = (await on.boundingBox())!
  const start = { x: box.x + box.width / 2, y: box.y + box.height / 2 }
  await drag(page, start, { x: start.x + x, y: start.y + y }, whileHeld)
}

test.describe('wheels', () => {
  const heading = (page: Page, text: string) =>
    expect(page.getByRole('heading', { name: text, exact: true })).toBeVisible()
  const chosen = (wheel: Locator) => wheel.locator('.away-0')

  /** How far the chosen row's middle is from the middle of the wheel. */
  const offCentre = (wheel: Locator) =>
    wheel.evaluate((element) => {
      const middle = (one: Element) => {
        const { top, height } = one.getBoundingClientRect()
        return top + height / 2
      }
      // A row above the middle counts like one below it. With the wheel's middle at 190 and the
      // row's at 191 the result is 1, which already fails the checks for less than 1.
      return Math.abs(middle(element.querySelector('.away-0')!) - middle(element))
    })

  test('a finger turns a wheel, which comes to rest on a row and tells it', async ({ page }) => {
    const wheel = page.locator('.month .wheel')
    await heading(page, 'PickerCustom: 5')
    await expect(chosen(wheel)).toHaveText('6月')
    await stroke(page, wheel, { y: -70 })
    await expect(chosen(wheel)).not.toHaveText('6月')
    // Another row can be the chosen one while the wheel is still moving, so its rest is awaited
    // before the month is read.
    await expect.poll(() => offCentre(wheel)).toBeLessThan(1)
    // `parseInt` drops the sign after the digits: `5月` gives 5, and the heading counts from zero,
    // so it has to show 4.
    const month = parseInt(await chosen(wheel).innerText())
    await heading(page, `PickerCustom: ${month - 1}`)

    // The pull goes far beyond the first row, and the wheel has to stop there instead of running
    // past its end.
    await stroke(page, wheel, { y: 400 })
    await expect(chosen(wheel)).toHaveText('1月')
    await heading(page, 'PickerCustom: 0')

    // Here the value changes from outside the wheel, which has to turn to the row by itself.
    await page.getByText('To April').tap()
    await expect(chosen(wheel)).toHaveText('4月')
    await heading(page, 'PickerCustom: 3')
    expect(await offCentre(wheel)).toBeLessThan(1)
  })

  test('a mouse drags a wheel, and a tap brings a row to the middle', async ({ page }) => {
    const wheel = page.locator('.hour')
    await wheel.scrollIntoViewIfNeeded()
    const box = (await wheel.boundingBox())!
    // A row comes to 33.75 pixels, so the drag of 2.3 rows below is about 78 pixels, which ends
    // between two rows.
    const [x, y, row] = [box.x + box.width / 2, box.y + box.height / 2, 0.09 * 375]
    await page.mouse.move(x, y)
    await page.mouse.down()
    await page.mouse.move(x, y - 2.3 * row, { steps: 5 })
    // Checked while the button is still down: the value is told during the drag and not first at
    // its end.
    await heading(page, 'Timepicker: 11')
    await page.mouse.up()
    await wheel.getByText('13', { exact: true }).click()
    await heading(page, 'Timepicker: 13')
    await expect(chosen(wheel)).toHaveText('13')
  })

  test('a sheet that opens shows the wheel on its row, and later where it was left', async ({ page }) => {
    const sheet = page.getByRole('dialog')
    const wheel = sheet.locator('.wheel')
    await page.getByText('Choose an elevator').tap()
    await expect(chosen(wheel)).toHaveText('1号客梯')
    await wheel.getByText('3号客梯').tap()
    await expect(chosen(wheel)).toHaveText('3号客梯')
    // Cancelling tells `取消` instead of a row, yet the wheel keeps its place, as the second opening
    // shows.
    await sheet.getByText('取消').tap()
    await heading(page, 'DataPicker: 取消')

    await page.getByText('Choose an elevator').tap()
    await expect(chosen(wheel)).toHaveText('3号客梯')
    // Read once, without polling: the reopened wheel has to stand on its row already, not glide
    // there.
    expect(await offCentre(wheel)).toBeLessThan(1)
    await sheet.getByText('确定').tap()
    await heading(page, 'DataPicker: 3号客梯')
    await expect(sheet).toBeHidden()
  })
})

test.describe('pictures', () => {
  /** The numbers of the pictures in each upload. */
  const numbers = async (page: Page) => {
    // `called` gives one list of arguments for each recorded call. The first argument of an upload
    // is the list of pictures, so two uploads become something like `[[0, 1, 2], [1, 2]]`.
    const uploads = await page.evaluate(() => window.nativeShell.called('uploadImages'))
    return uploads.map(([list]) => (list as { index: number }[]).map(({ index }) => index))
  }
  const pick = async (page: Page, source: string) => {
    await page.locator('.picture-add').tap()
    await page.getByRole('dialog').getByText(source).tap()
  }

  test('failed uploads are told and marked, and only those pictures are sent again', async ({ page }) => {
    // The album yields two pictures and the camera one. With three the form is full and the tile
    // for adding goes away.
    await pick(page, '相册')
    await expect(page.locator('.picture-open')).toHaveCount(2)
    await pick(page, '拍照')
    await expect(page.locator('.picture-open')).toHaveCount(3)
    await expect(page.locator('.picture-add')).toBeHidden()

    // The entries are picture numbers, not a count: pictures 1 and 2 fail while picture 0 gets
    // through.
    await page.evaluate(() => (window.nativeShell.failingUploads = [1, 2]))
    await page.getByText('Upload').tap()
    await expect(page.locator('.toast')).toHaveText('图片上传失败，请重试')
    await expect(page.locator('.picture-tile .failed-mark')).toHaveCount(2)
    // Opens the third picture. The marks are counted over the pages of the preview, so both failed
    // pictures have to carry one there too.
    await page.locator('.picture-open').nth(2).tap()
    await expect(page.locator('.image-preview')).toContainText('3 / 3')
    await expect(page.locator('.image-preview .failed-mark')).toHaveCount(2)
    await page.locator('.image-preview').tap()
    await expect(page.locator('.image-preview')).toBeHidden()

    await page.evaluate(() => (window.nativeShell.failingUploads = []))
    await page.getByText('Upload').tap()
    await expect(page.getByText(': picture-0 picture-1 picture-2')).toBeVisible()
    await expect(page.locator('.picture-tile .failed-mark')).toBeHidden()
    // The second upload leaves out picture 0, whose key from the first one still appears in the
    // text above.
    expect(await numbers(page)).toEqual([[0, 1, 2], [1, 2]])
  })

  test('after a removal numbers go on, and the album is asked for what is left', async ({ page }) => {
    await pick(page, '相册')
    await page.locator('.picture-remove').first().tap()
    await expect(page.locator('.picture-open')).toHaveCount(1)
    // The button for removal belongs to a picture that opens on a tap, so its tap must not open
    // the preview as well.
    await expect(page.locator('.image-preview')).toBeHidden()
    await pick(page, '相册')
    await expect(page.locator('.picture-open')).toHaveCount(3)
    const asked = await page.evaluate(() => window.nativeShell.called('getImages'))
    // The limit is what still fits: 3 at first, and 3 - 1 = 2 once a single picture is left. It
    // travels as JSON text.
    expect(asked).toEqual([['{"limit":3}'], ['{"limit":2}']])
    await page.getByText('Upload').tap()
    // The first pick made 0 and 1, and 0 was removed. The next two become 2 and 3, so a number is
    // not given out twice.
    await expect.poll(() => numbers(page)).toEqual([[1, 2, 3]])
  })

  test('an upload that fails as a whole, leaves a picture out or can not be read is no success', async ({ page }) => {
    await pick(page, '相册')
    // The first reply fails both pictures. The second has a key for picture 0 and leaves out
    // picture 1. The third can not be read as a list, so picture 1 stays failed.
    const replies = [{ fail: 'no network' }, { success: [{ index: 0, key: 'a' }] }, { success: 'oops' }]
    for (const [round, reply] of replies.entries()) {
      // The function runs in the page and can not see the variables of the test, so the reply is
      // passed as an argument.
      await page.evaluate((one) => window.nativeShell.answer('uploadImages', one), reply)
      await page.getByText('Upload').tap()
      await expect(page.locator('.picture-tile .failed-mark')).toHaveCount(round ? 1 : 2)
      await expect(page.locator('.toast')).toHaveText('图片上传失败，请重试')
    }
    await expect.poll(() => numbers(page)).toEqual([[0, 1], [0, 1], [1]])
    // Nothing follows the colon: the key that picture 0 did get is not told as long as picture 1
    // is missing.
    await expect(page.getByRole('heading', { name: /FormPictures/ })).toHaveText(/: $/)
  })
})

test.describe('the viewer', () => {
  const viewer = (page: Page) => page.locator('.image-preview')

  test('a tall picture is read to its end, and a pull beyond it closes once the finger lifts', async ({ page }) => {
    await page.getByText('with numbers').tap()
    await expect(viewer(page)).toContainText('2 / 5')
    const tall = viewer(page).locator('.preview-page').nth(1)
    await stroke(page, tall, { y: -300 })
    // The first stroke has to scroll inside the picture. Only because it does can the second one
    // reach the end and pull beyond it.
    await expect.poll(() => tall.evaluate((one) => one.scrollTop)).toBeGreaterThan(200)
    // The check runs while the finger is down, so a viewer that closes in the middle of the pull
    // fails here.
    await stroke(page, tall, { y: -400 }, () => expect(viewer(page)).toBeVisible())
    await expect(viewer(page)).toBeHidden()
  })

  test('a stroke sideways turns one page, and an address is found by its key', async ({ page }) => {
    await page.getByText('with numbers').tap()
    await stroke(page, viewer(page), { x: -250 })
    await expect(viewer(page)).toContainText('3 / 5')
    // A finger that catches the page while it still glides moves it from there, which may be less than a page.
    const third = viewer(page).locator('.preview-page').nth(2)
    await expect.poll(() => third.evaluate((one) => one.getBoundingClientRect().left)).toBe(0)
    await stroke(page, viewer(page), { x: -250 })
    await expect(viewer(page)).toContainText('4 / 5')
    const found = viewer(page).locator('.preview-page').nth(3).locator('img')
    // `naturalWidth` stays 0 until an image has loaded, so a value above 0 shows that the address
    // found for the key really leads to a picture.
    await expect.poll(() => found.evaluate((one: HTMLImageElement) => one.naturalWidth)).toBeGreaterThan(0)
  })

  test('saving tells what the phone says, once for two taps', async ({ page }) => {
    await page.getByText('with dashes').tap()
    await viewer(page).getByRole('button', { name: '保存' }).tap()
    await viewer(page).getByRole('button', { name: '保存' }).tap()
    await expect(page.locator('.toast')).toHaveText('已保存到相册')
    // Counted after the toast, when the saving has been answered; the second tap must not have
    // started another download.
    expect(await page.evaluate(() => window.nativeShell.called('downloadImages').length)).toBe(1)
    await expect(viewer(page)).toBeVisible()
  })
})
