/*
 * Fetches the price of a tapped option and keeps both in one record, so that a screen can't show
 * one option with the price of another. A tap goes through pick, which notes the option and then
 * refreshes the record under the loading display.
 */
import carApi, { type RechargeOption } from '@/api/model/car-api'
import type { Id } from '@/api/types'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useRecord } from '@/composables/useRecord'
import { whileLoading } from '@/router/screen-area'

/** The option that the resident has picked, always together with its own price. */
export function useQuote(carId: string, ruleId: () => Id | undefined) {
  let tapped: RechargeOption | undefined

  const quote = useRecord(
    async () => {
      // Taken before the request: a later tap may change tapped while the price is on its way.
      const option = tapped!
      const { rechargeNumber, rechargeUnit } = option
      const { result } = await carApi.getUersCarAmount({ carId, rechargeNumber, rechargeUnit, ruleId: ruleId() })
      if (result?.rechargeNumber == null) {
        $toast.txt(translation.failed)
        throw new Error('No price came for this option')
      }
      return { option, price: result }
    },
    { lazy: true },
  )

  async function pick(option: RechargeOption) {
    // Tapping the same option again asks anew only after a failure.
    if (option === tapped && !quote.failed) return
    tapped = option
    await whileLoading(quote.refresh)
  }

  return { quote, pick }
}
