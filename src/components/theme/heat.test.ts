/*
 * Checks the short form of a heat at each change of unit, including that 19,999 is cut to 1.9 and
 * not rounded to 2.
 */
import { expect, it } from 'vitest'
import { getThemeHeatNumber } from './heat'

it.each([
  [undefined, '--'],
  ['2', '--'],
  [0, '0'],
  [9999, '9999'],
  [10_000, '1万'],
  [19_999, '1.9万'],
  [123_456, '12.3万'],
  [99_999_999, '9999.9万'],
  [100_000_000, '9999万+'],
])('writes the heat %s as %s', (heat, text) => expect(getThemeHeatNumber(heat)).toBe(text))
