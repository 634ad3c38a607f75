import { expect, test } from 'vitest'
import { fractionAt } from './slider-line'

test.each([
  [50, 0],
  [100, 0],
  [159, 0.295],
  [300, 1],
  [375, 1],
])('a finger at %d px stands at %d', (x, fraction) => {
  expect(fractionAt(x, { left: 100, width: 200 })).toBeCloseTo(fraction, 10)
})

test('a line without width has only its start', () => {
  expect(fractionAt(5, { left: 5, width: 0 })).toBe(0)
})
