import { computed, ref, watch } from 'vue'
import smartClub from '@/api/model/smart-club-api'
import { useCountdown } from '@/composables/useCountdown'
import { useHasLeft } from '@/composables/useHasLeft'
import { useRecord } from '@/composables/useRecord'
import { useSubmit } from '@/composables/useSubmit'
import { $jumpTo, leaveScreen } from '@/router/navigation'
import { clockText, stateOf } from './order-states'
import { cancelTerms, needsRule } from './refund'

const usualTimeToPay = 600

/** A booking, the time left to pay it, and its cancellation. */
export function useOrderDetail(id: string) {
  const order = useRecord(async () => (await smartClub.getAppointmentDetail(id)).result)
  const space = useRecord(async () => (await smartClub.getSmartClubDetail(order.data!.smartspaceId)).result, {
    lazy: true,
  })
  const state = computed(() => order.data && stateOf(order.data))

  const hasLeft = useHasLeft()
  /** The resident may just have paid, or have left to do so: the web view sleeps while the cashier is in front. */
  const cancelUnpaid = useSubmit(async () => {
    await order.refresh()
    if (hasLeft() || order.failed || order.data?.appointmentStatus !== 'WAIT_PAY') return false
    await smartClub.cancelAppointment(id)
  }, leaveScreen)
  const { left, start, stop } = useCountdown(cancelUnpaid)

  let isCounting = false
  watch(
    () => order.data,
    (booking) => {
      if (!booking) return
      if (!space.data) space.refresh()
      if (booking.appointmentStatus !== 'WAIT_PAY') return stop()
      if (isCounting) return
      isCounting = true
      const { remainingPaymentTime } = booking
      start(remainingPaymentTime == null ? usualTimeToPay : Math.max(Math.round(remainingPaymentTime / 1000), 1))
    },
  )

  /** As of now: the fee rises while the screen is open. */
  const termsNow = () =>
    cancelTerms(stateOf(order.data!)!, order.data!.totalPrice, space.data?.smartspaceRule)
  const terms = ref({ ratio: 0, question: '' })

  const askToCancel = useSubmit(async (showQuestion: () => void) => {
    if (needsRule(stateOf(order.data!)!, order.data!.totalPrice) && !space.data) {
      await space.refresh()
      if (!space.data) return
    }
    terms.value = termsNow()
    showQuestion()
  })

  const cancelFree = useSubmit(
    () => smartClub.cancelAppointment(id),
    () => $jumpTo('SmartClub', '', { id: order.data!.smartspaceId }),
  )

  function confirmCancel(showQuestion: () => void) {
    const { ratio } = termsNow()
    if (ratio !== terms.value.ratio) askToCancel(showQuestion)
    else if (ratio) $jumpTo('Acknowledgement', '', { id, ratio })
    else cancelFree()
  }

  return {
    order,
    space,
    state,
    timeLeft: computed(() => clockText(left.value)),
    question: computed(() => terms.value.question),
    askToCancel,
    confirmCancel,
  }
}
