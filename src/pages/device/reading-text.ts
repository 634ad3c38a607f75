import { roundHalfUp } from '@/common/helpers/round'

/** A reading as the screen shows it; `none` while there is no number. */
export function readingText(
  reading: string | undefined,
  decimals = 0,
  { round = roundHalfUp, none = '--' }: { round?: typeof roundHalfUp; none?: string } = {},
) {
  const number = Number.parseFloat(reading ?? '')
  return Number.isNaN(number) ? none : String(round(number, decimals))
}
