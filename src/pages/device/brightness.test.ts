/*
 * Checks the way from a device's value to the fraction, the percent shown and the value sent back.
 */
import { expect, test } from 'vitest'
import { toDeviceValue, toFraction, toWholePercent } from './brightness'

// Each step rounds down, so a value may come back lower: 7400 / 255 is 29.02, which makes 0.29,
// and 255 × 0.29 is 73.95, sent as 73.
test.each([
  ['0', 0, 0, 0],
  ['2', 0, 0, 0],
  ['3', 0.01, 1, 2],
  ['74', 0.29, 29, 73],
  ['74.9', 0.29, 29, 73],
  ['128', 0.5, 50, 127],
  ['146', 0.57, 57, 145],
  ['150', 0.58, 58, 147],
  ['254', 0.99, 99, 252],
  ['255', 1, 100, 255],
])('a device at %s stands at %d, shows %d %% and would be sent %d', (value, fraction, percent, sent) => {
  expect(toFraction(value)).toBe(fraction)
  expect(toWholePercent(fraction)).toBe(percent)
  expect(toDeviceValue(fraction)).toBe(sent)
})

test('every whole percent shows as itself', () => {
  const percents = Array.from({ length: 101 }, (_, percent) => percent)
  expect(percents.map((percent) => toWholePercent(percent / 100))).toEqual(percents)
})

// 255 × 0.295 is 75.225, hence 75.
test('between two hundredths the percent stays on the lower, the device gets the finer value', () => {
  expect([toWholePercent(0.295), toDeviceValue(0.295)]).toEqual([29, 75])
})

test.each([undefined, '', 'off'])('%s is no brightness', (value) => {
  expect(toFraction(value)).toBeUndefined()
})
