/*
 * Checks which row a wheel of ten rows, each 28 high, settles on for a given offset.
 */
import { expect, test } from 'vitest'
import { rowAt } from './row-at'

test.each([
  ['at rest on the first row', 0, 0],
  ['just under half a row', 13, 0],
  ['exactly half-way', 2.5 * 28, 2],
  ['just past half-way', 2.51 * 28, 3],
  ['pulled beyond the first row', -60, 0],
  ['pushed beyond the last row', 12 * 28, 9],
])('%s', (_, offset, row) => {
  // 70 / 28 - 0.5 is exactly 2, so half-way stays on row 2; 2.51 rows round up to 3.
  expect(rowAt(offset, 28, 10)).toBe(row)
})

test('a wheel without rows stays at its start', () => {
  // With no rows the upper limit is -1, and the outer limit of 0 has to win.
  expect(rowAt(100, 28, 0)).toBe(0)
})
