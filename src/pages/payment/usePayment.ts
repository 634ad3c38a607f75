import { computed, ref, watch } from 'vue'
import payment, { type NewPayOrder } from '@/api/model/payment-api'
import { openCashier } from '@/common/cashier'
import { viewPlugin } from '@/common/plugins'
import { useBackKey } from '@/composables/useBackKey'
import { usePagedList } from '@/composables/usePagedList'
import { useSubmit } from '@/composables/useSubmit'
import { division } from '@/core/filter'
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

  /** The cashier may never answer. Until it does or the dialog is closed, nothing is ordered a second time. */
  const isAtCashier = ref(false)
  const stopFreeing = watch(isConfirming, () => (isAtCashier.value = false))

  const order = useSubmit(async () => {
    if (isAtCashier.value) return
    const { result } = await payment.createPayOrder({ ...orderFor(bills.items), ...ofApartment })
    isAtCashier.value = true
    pay(result)
  })

  /** Leads to the result wherever the resident is by then: the money may have been paid. */
  async function pay({ orderId, amount, requestSn }: NewPayOrder) {
    const orderAmount = division(amount)
    if (await openCashier('property', { amount: orderAmount, requestSn })) {
      // From here on only the result tells whether there is anything left to pay.
      stopFreeing()
      isAtCashier.value = true
      await settle()
      $jumpTo('PaymentResult', null, { orderAmount, orderId, ...(centerAssetId && { centerAssetId }) })
    } else {
      isConfirming.value = false
      bills.refresh()
    }
  }

  return { bills, total, isConfirming, isOrdering: computed(() => order.busy.value || isAtCashier.value), order }
}
