/*
 * Turns a package's sales count and its goods' charge rules into display texts. Raw minutes and
 * counts are scaled and rounded here, prices go through the shared money helper, and the results
 * fill translated templates.
 */
import type { PackageGood } from '@/api/model/smart-club-api'
import { format } from '@/common/helpers/format'
import { roundHalfUp } from '@/common/helpers/round'
import { yuanText } from '@/common/money'
import { legibleTranslation as translation } from '@/common/translation'

/**
 * Rounding comes first because toFixed works on the stored binary value: 87 minutes are 1.45
 * hours, which it alone would show as 1.4.
 */
const oneDecimal = (value: number) => roundHalfUp(value, 1).toFixed(1)
/**
 * Zero minutes are a known length and give 0.0; only null and undefined get the default text.
 */
const hoursText = (minutes?: number) => (minutes == null ? translation.default_text : oneDecimal(minutes / 60))

/** How often a package has been sold; nothing while that isn't known. */
export function salesText(saleVolumn?: number) {
  if (saleVolumn == null) return ''
  return saleVolumn < 10_000
    ? format(translation.smartclub_introduction_sale, { saleVolumn })
    : format(translation.smartclub_introduction_ten_thousand_sale, { saleVolumn: oneDecimal(saleVolumn / 10_000) })
}

/** What one of a package's goods costs: once, or by time. */
export function chargeText({ chargeType, chargeRuleData }: PackageGood) {
  const charge = chargeRuleData ?? {}
  // Any other charge type is worded as a charge by time.
  if (chargeType === 'ONE_TIME') return translation.CNY + yuanText(charge.price)
  const { initialHours, initialPrice, additionalHours, additionalPrice } = charge
  return format(translation.smartclub_introduction_rule, {
    initialHours: hoursText(initialHours),
    initialPrice: yuanText(initialPrice),
    additionalHours: hoursText(additionalHours),
    additionalPrice: yuanText(additionalPrice),
  })
}
