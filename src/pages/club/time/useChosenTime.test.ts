/*
 * Checks that a kept time is offered again only for its own space and, for a renewal, only if it
 * begins exactly when the renewal does.
 */
import { expect, it } from 'vitest'
import { keepTime, useChosenTime } from './useChosenTime'

it.each([
  ['the space that it was chosen for', '3', undefined, true],
  ['another space', '4', undefined, false],
  ['a renewal that begins then', '3', 1000, true],
  ['a renewal that begins later', '3', 2000, false],
])('a chosen time and %s', (_, space, renewStartTime, isOffered) => {
  keepTime('3', 1000, 3_601_000)
  expect(Boolean(useChosenTime(space, renewStartTime).time.value)).toBe(isOffered)
})
