/*
 * Checks how levels round to quarters.
 */
import { expect, test } from 'vitest'
import { getBatteryIcon } from './battery'

// 37.4 / 25 is 1.496 and gives 1, 37.5 / 25 gives 2. -13 rounds to -1 and 120 to 5, where no icon
// lies.
test.each([
  ['', 'none'],
  ['0', 'low'],
  ['-12', 'low'],
  ['12.4', 'low'],
  ['37.4', 'low'],
  ['37.5', 'half'],
  ['62.4', 'half'],
  ['62.5', 'three-quarters'],
  ['87.5', 'full'],
  ['100', 'full'],
  ['120', undefined],
  ['-13', undefined],
  ['?', undefined],
])('a level of "%s" is drawn as %s', (percent, icon) => {
  expect(getBatteryIcon(percent, true)).toBe(icon)
})

test('an offline sensor has no level', () => {
  expect(getBatteryIcon('80', false)).toBe('none')
})
