import { getGraphemeLength, truncateToGraphemeLength } from '@/common/global'

const widest = 20

/** Chinese characters take the room of two letters, an emoji that of four. */
const widthOf = (name: string) => name.split('').reduce((width, unit) => width + (unit < '\u0800' ? 1 : 2), 0)

/** As much of a name as devices can carry, without half a character at its end. */
export function fitDeviceName(name: string) {
  // No unit is narrower than 1, so what lies further back can't fit.
  let kept = name.slice(0, widest + 1)
  while (widthOf(kept) > widest) kept = truncateToGraphemeLength(kept, getGraphemeLength(kept) - 1)
  return kept
}
