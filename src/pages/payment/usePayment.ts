import { computed, ref } from 'vue'
import payment from '@/api/model/payment-api'
import { handOver, unpayable } from '@/common/cashier'
import { viewPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { useBackKey } from '@/composables/useBackKey'
import { usePagedList } from '@/composables/usePagedList'
import { useSubmit } from '@/composables/useSubmit'
import { division } from '@/core/filter'
import { fetchScreens, startWaiting } from '@/router/errands'
import { $jumpTo } from '@/router/navigation'
import { type BilledApartment, groupBills, orderFor, totalOf } from './bills'

interface Options {
  /** Of the apartment that is being handed over, whose bills alone are listed. */
  centerAssetId?: string | null
  /** What is chosen of bills that have just arrived. */
  prepare?: (apartments: BilledApartment[]) => BilledApartment[]
  /** The backend needs a moment to hear of a payment. */
  settle: () => Promise<void>
}

/** Unpaid bills, and the way from choosing some of them to the screen that follows their payment, or back. */
export function usePayment({ centerAssetId, prepare = (apartments) => apartments, settle }: Options) {
  const ofApartment = centerAssetId === undefined ? undefined : { apartmentDataCenterId: centerAssetId }
  const bills = usePagedList(
    async () => {
      const { result } = await payment.getApartmentBills(ofApartment)
      return prepare(groupBills(result?.elements ?? []))
    },
    { lazy: true },
  )
  // When they are lost, the records of payments must stay in reach.
  bills.refresh()
  const total = computed(() => totalOf(bills.items))

  const isConfirming = ref(false)
  useBackKey(() => {
    if (isConfirming.value) isConfirming.value = false
    else viewPlugin.finishView()
  })

  /** From the moment the cashier has opened only the result tells whether there is anything left to pay. */
  const isFollowed = ref(false)

  const order = useSubmit(
    async () => {
      // While the cashier is in front the web view may sleep, and lose what it asks for.
      await fetchScreens('PaymentResult')
      const { result } = await payment.createPayOrder({ ...orderFor(bills.items), ...ofApartment })
      if (result?.orderId) return result
      $toast.txt(unpayable)
      return false
    },
    async ({ orderId, amount, requestSn }) => {
      const orderAmount = division(amount)
      const isAwaited = startWaiting()
      const isComing = await handOver('property', { amount: orderAmount, requestSn }, async () => {
        isFollowed.value = true
        await settle()
        $jumpTo('PaymentResult', null, { orderAmount, orderId, ...(centerAssetId && { centerAssetId }) })
      })
      // Who has gone back may have chosen anew, and be confirming that.
      if (!isComing && isAwaited()) {
        isConfirming.value = false
        bills.refresh()
      }
      return isComing
    },
  )

  return { bills, total, isConfirming, isFollowed, order }
}
