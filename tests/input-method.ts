import type { Locator, Page } from '@playwright/test'

const chinese = /[\u4e00-\u9fa5]/

/** What turns letters into Chinese words: they stand in the field while it composes them. */
export async function openInputMethod(page: Page) {
  const session = await page.context().newCDPSession(page)
  return {
    compose: (letters: string) =>
      session.send('Input.imeSetComposition', {
        text: letters,
        selectionStart: letters.length,
        selectionEnd: letters.length,
      }),
    finish: (word: string) => session.send('Input.insertText', { text: word }),
  }
}

/**
 * Goes on writing in a field as residents do: words through an input method, everything else key by key, and one slip
 * in the middle, which they go back to.
 */
export async function write(field: Locator, text: string) {
  const page = field.page()
  const method = await openInputMethod(page)

  async function type(part: string) {
    for (const word of part.match(/[\u4e00-\u9fa5]{1,3}|[^]/gu) ?? []) {
      if (!chinese.test(word)) await page.keyboard.type(word)
      else {
        for (const letters of ['x', 'xi', "xi'h"]) await method.compose(letters)
        await method.finish(word)
      }
    }
  }
  /** Counted from the end, since a field may drop some of what is typed. */
  const putCaret = (fromEnd: number) =>
    field.evaluate((one: HTMLInputElement, after) => {
      const place = one.value.length - after
      one.setSelectionRange(place, place)
    }, fromEnd)

  await field.click()
  await putCaret(0)
  const characters = [...text]
  const middle = characters.length >> 1
  const begin = characters.slice(0, middle).join('')
  const end = characters.slice(middle + 1).join('')
  await type(begin + characters[Math.max(middle - 1, 0)] + end)
  if (!middle) return
  await putCaret(end.length)
  await page.keyboard.press('Backspace')
  await type(characters[middle])
  await putCaret(0)
}
