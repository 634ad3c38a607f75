import type { SmartspaceRule } from '@/api/model/smart-club-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'
import type { DetailState } from './order-states'

/** What a cancellation withholds and gives back, in whole fen that add up to the price. */
export function refundOf(totalPrice: number | undefined, ratio: number) {
  if (totalPrice == null) return {}
  // Percentages may have fractions, which binary numbers don't hold: 29 * 1.1 falls short of 31.9.
  const fee = Math.floor((Math.round(ratio * 100) * totalPrice) / 10_000)
  return { fee, refund: totalPrice - fee }
}

const terms: Partial<Record<DetailState, [ratio: keyof SmartspaceRule, text: string]>> = {
  tooEarly: ['beforeStartRefundRatio', translation.smartclub_cancel_tip_2],
  soon: ['afterStartRefundRatio', translation.smartclub_cancel_tip_3],
  begun: ['unusedRefundRatio', translation.smartclub_cancel_tip_4],
  notUsed: ['unusedRefundRatio', translation.smartclub_cancel_tip_4],
}

/** Of a free booking, and before it is paid, nothing can be withheld, whatever the space's rule says. */
export const needsRule = (state: DetailState, totalPrice: number) => totalPrice !== 0 && state in terms

/** The percentage that a cancellation withholds now, and the question that names it. */
export function cancelTerms(state: DetailState, totalPrice: number, rule?: SmartspaceRule) {
  const [field, text] = terms[state] ?? []
  const ratio = field && needsRule(state, totalPrice) ? Number(rule?.[field]) || 0 : 0
  return { ratio, question: ratio ? format(text!, { ratio }) : translation.smartclub_cancel_tip_1 }
}
