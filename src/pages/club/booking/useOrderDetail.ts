import { computed, type Ref, ref, watch } from 'vue'
import smartClub, { type SmartspaceAppointment } from '@/api/model/smart-club-api'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useShownBusEvent } from '@/composables/useBusEvent'
import { useCountdown } from '@/composables/useCountdown'
import { useHasLeft } from '@/composables/useHasLeft'
import { useRecord } from '@/composables/useRecord'
import { useSubmit } from '@/composables/useSubmit'
import { startWaiting } from '@/router/errands'
import { $jumpTo, leaveScreen } from '@/router/navigation'
import { clockText, looks, stateOf } from './order-states'
import { cancelTerms, needsRule } from './refund'

const usualTimeToPay = 600
const secondsToPay = ({ remainingPaymentTime }: SmartspaceAppointment) =>
  Math.max(Math.round((remainingPaymentTime ?? 0) / 1000), 0)

/** A booking, the time left to pay it, and its cancellation. */
export function useOrderDetail(id: string, isPaying: Ref<boolean>) {
  const order = useRecord(async () => (await smartClub.getAppointmentDetail(id)).result)
  useShownBusEvent('doneLate', order.refresh)
  const space = useRecord(async () => (await smartClub.getSmartClubDetail(order.data!.smartspaceId)).result, {
    lazy: true,
  })
  watch(() => order.data?.smartspaceId, (smartspaceId) => smartspaceId && space.refresh())
  const state = computed(() => order.data && stateOf(order.data))
  /** The space may be gone, or on its way. */
  const rule = computed(() => space.data?.smartspaceRule ?? order.data?.ruleData)

  /** The resident may just have paid, or have left to do so: the web view sleeps while the cashier is in front. */
  async function lookUp() {
    order.data = (await smartClub.getAppointmentDetail(id)).result
    return order.data
  }

  const tellCancelled = () => $toast.txt(translation.smartclub_subtitle_3)
  const hasLeft = useHasLeft()
  const cancelUnpaid = useSubmit(async () => {
    const booking = await lookUp()
    if (hasLeft() || booking?.appointmentStatus !== 'WAIT_PAY') return false
    const seconds = secondsToPay(booking)
    // The phone's clock has been set.
    if (seconds) {
      start(seconds)
      return false
    }
    await smartClub.cancelAppointment(id)
  }, leaveScreen, tellCancelled)
  const { left, start, stop } = useCountdown(() => {
    // Who is on the way to the cashier may still pay.
    if (isPaying.value) start(1)
    else cancelUnpaid()
  })

  let isCounting = false
  watch(
    () => order.data,
    (booking) => {
      if (!booking) return
      if (booking.appointmentStatus !== 'WAIT_PAY') return stop()
      if (isCounting) return
      isCounting = true
      start(booking.remainingPaymentTime == null ? usualTimeToPay : Math.max(secondsToPay(booking), 1))
    },
  )

  /** As of now: a payment may have arrived, and the fee rises, while the screen is open. */
  async function termsNow() {
    const booking = await lookUp()
    const now = booking && stateOf(booking)
    if (!now || !looks[now].buttons.includes('cancel')) return undefined
    if (needsRule(now, booking.totalPrice) && !space.data) {
      await space.refresh()
      if (space.failed && !rule.value) return undefined
    }
    return cancelTerms(now, booking.totalPrice, rule.value)
  }
  const terms = ref({ ratio: 0, question: '' })

  const askToCancel = useSubmit(async (showQuestion: () => void) => {
    const now = await termsNow()
    if (!now) return
    terms.value = now
    showQuestion()
  })

  const confirmCancel = useSubmit(
    async (showQuestion: () => void) => {
      const isAwaited = startWaiting()
      const now = await termsNow()
      if (!now || !isAwaited()) return false
      if (now.ratio !== terms.value.ratio) {
        terms.value = now
        showQuestion()
        return false
      }
      if (!now.ratio) await smartClub.cancelAppointment(id)
      return now.ratio
    },
    (ratio) => {
      if (ratio) $jumpTo('Acknowledgement', '', { id, ratio })
      // With an argument it would be another home than the kept one.
      else $jumpTo('SmartClub')
    },
    (ratio) => ratio || tellCancelled(),
  )

  return {
    order,
    rule,
    state,
    timeLeft: computed(() => clockText(left.value)),
    question: computed(() => terms.value.question),
    askToCancel,
    confirmCancel,
  }
}
