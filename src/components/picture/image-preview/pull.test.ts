/*
 * Checks when a dragged picture counts as pulled shut, by feeding the distance beyond its ends
 * into the decision. The rows come in pairs on either side of a limit.
 */
import { expect, test } from 'vitest'
import { beyondEnds, isPulledShut } from './pull'

test.each([
  ['a short picture pulled down by 45', 0, 45, 0, false],
  ['a short picture pulled down by 46', 0, 46, 0, true],
  ['a short picture pushed up by 40', 0, -40, 0, false],
  ['a short picture pushed up by 41', 0, -41, 0, true],
  ['a tall picture read to its end', 0, -340, 300, false],
  ['a tall picture pushed beyond its end', 0, -341, 300, true],
  ['a tall picture scrolled back to its top', 200, 245, 300, false],
  ['a tall picture pulled beyond its top', 200, 246, 300, true],
])('%s', (_, scrollTop, dragged, range, isShut) => {
  // Scrolled to 200 and dragged by 245, the picture is 45 beyond its top, which is not yet enough;
  // 246 is.
  expect(isPulledShut(beyondEnds(scrollTop, dragged, range))).toBe(isShut)
})
