/*
 * Checks rounding and the placeholder.
 */
import { expect, test } from 'vitest'
import { readingText } from './reading-text'

// Halves go up, also below zero: -2.5 reads -2. Trailing zeros vanish, so 12.0 reads 12.
test.each([
  ['23.5', 0, '24'],
  ['-2.5', 0, '-2'],
  ['-0.4', 0, '0'],
  ['12.25', 1, '12.3'],
  ['12.0', 1, '12'],
  ['0.125', 2, '0.13'],
  ['0', 1, '0'],
  ['', 0, '--'],
  [undefined, 0, '--'],
  ['n/a', 0, '--'],
])('%s with %d decimals reads %s', (reading, decimals, text) => {
  expect(readingText(reading, decimals)).toBe(text)
})
