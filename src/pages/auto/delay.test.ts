/*
 * Pins down that delays are cut to whole seconds and held between 0:00 and 9:59.
 */
import { expect, test } from 'vitest'
import { delayFrom } from './delay'

test.each([
  ['90000', 1, 30],
  ['599000', 9, 59],
  ['600000', 9, 59],
  ['1500', 0, 1],
  ['-1000', 0, 0],
  ['soon', 0, 0],
  [undefined, 0, 0],
])('%s', (time, minutes, seconds) => {
  expect(delayFrom(time)).toEqual({ minutes, seconds })
})
