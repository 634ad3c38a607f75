/*
 * Checks when a search field reports its text and when it searches, while a word is still being
 * composed and after it is finished. The page's heading is the witness: it shows the text heard
 * and, behind it, a count that rises with each search.
 */
import { expect, test } from '@playwright/test'

test('a search field takes finished words, without their outer blanks, and searches when Enter is let go', async ({
  page,
}) => {
  await page.goto('/preview/gallery.html')
  const field = page.getByPlaceholder('请输入书名')
  const heard = (text: string) =>
    expect(page.getByRole('heading', { name: /^SearchField/ })).toHaveText(`SearchField: ${text}`)
  // Composition cannot be produced with Playwright's own keyboard, so these events go through the
  // DevTools protocol, which needs a Chromium browser.
  const keyboard = await page.context().newCDPSession(page)
  await field.click()

  await keyboard.send('Input.imeSetComposition', { text: 'hong', selectionStart: 4, selectionEnd: 4 })
  await expect(field).toHaveValue('hong')
  await heard('“” 0')
  // The Enter that ends a word arrives as the keyboard's own key, and is let go as an Enter.
  await keyboard.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Process', windowsVirtualKeyCode: 229 })
  await keyboard.send('Input.insertText', { text: '红楼' })
  // No Enter went down before this one comes up, so the count has to stay 0.
  await keyboard.send('Input.dispatchKeyEvent', { type: 'keyUp', key: 'Enter', windowsVirtualKeyCode: 13 })
  await heard('“红楼” 0')

  await field.press('Space')
  await expect(field).toHaveValue('红楼 ')
  await page.keyboard.down('Enter')
  await heard('“红楼” 0')
  await page.keyboard.up('Enter')
  await heard('“红楼” 1')
  await field.blur()
  await expect(field).toHaveValue('红楼')

  const clear = page.getByRole('button', { name: '清空' })
  await clear.click()
  await expect(field).toHaveValue('')
  await heard('“” 1')

  await field.click()
  await keyboard.send('Input.imeSetComposition', { text: 'meng', selectionStart: 4, selectionEnd: 4 })
  // Cleared in mid-composition, the field must not bring “meng” back when 3 is typed.
  await clear.click()
  await expect(field).toHaveValue('')
  await page.keyboard.type('3')
  await heard('“3” 1')
})
