/*
 * Checks how names are cut to a width of 20, with and without `Intl.Segmenter`.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { fitDeviceName } from './device-name'

const letters = (count: number) => 'a'.repeat(count)

// The stubbed `Intl` would otherwise carry over into the next test, and the last one here needs
// the real one.
afterEach(() => vi.unstubAllGlobals())

/**
 * Taken before any stubbing; undefined where the runtime has none.
 */
const { Segmenter: ownSegmenter } = Intl as { Segmenter?: unknown }

describe.each([['newer phones', ownSegmenter], ['older phones', undefined]])('%s', (_, Segmenter) => {
  test.each([
    ['twenty letters fit', letters(20), letters(20)],
    ['the twenty-first goes', letters(21), letters(20)],
    ['ten Chinese characters fit', '灯'.repeat(10), '灯'.repeat(10)],
    ['the eleventh goes', '灯'.repeat(11), '灯'.repeat(10)],
    ['eighteen letters and one fit', `${letters(18)}灯`, `${letters(18)}灯`],
    ['nineteen letters leave no room for one', `${letters(19)}灯`, letters(19)],
    ['the last character of width one', '\u07ff'.repeat(21), '\u07ff'.repeat(20)],
    ['the first of width two', '\u0800'.repeat(11), '\u0800'.repeat(10)],
    ['an emoji takes four', `${letters(16)}💡`, `${letters(16)}💡`],
    ['and is never halved', `${letters(17)}💡`, letters(17)],
    ['a long pasted text', '灯'.repeat(5000), '灯'.repeat(10)],
    ['blanks count', '   ', '   '],
  ])('%s', (_name, typed, kept) => {
    vi.stubGlobal('Intl', { ...Intl, Segmenter })
    expect(fitDeviceName(typed)).toBe(kept)
  })
})

// Three emojis of width 4 and two joiners of width 2 make 16. With twelve letters that is 28, and
// cutting inside the emoji would leave a different picture.
test('an emoji joined of several stays whole or goes', () => {
  expect(fitDeviceName(`${letters(12)}👨‍👩‍👧`)).toBe(letters(12))
})
