import { expect, test } from 'vitest'
import { roundHalfAway, roundHalfUp } from './round'

test.each([
  [23.5, 0, 24, 24],
  [-2.5, 0, -2, -3],
  [-0.4, 0, 0, 0],
  [1.005, 2, 1.01, 1.01],
  [0.125, 2, 0.13, 0.13],
  [-0.125, 2, -0.12, -0.13],
  [12.25, 1, 12.3, 12.3],
  [0.04567, 3, 0.046, 0.046],
  [1e-7, 2, 0, 0],
  [NaN, 1, NaN, NaN],
])('%d to %d decimals: %d up, %d away from zero', (value, decimals, up, away) => {
  expect(roundHalfUp(value, decimals)).toBe(up)
  expect(roundHalfAway(value, decimals)).toBe(away)
})
