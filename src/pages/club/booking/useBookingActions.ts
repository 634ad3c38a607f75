import { ref } from 'vue'
import payment from '@/api/model/payment-api'
import smartClub, { type SmartspaceAppointment as Booking } from '@/api/model/smart-club-api'
import { priceText } from '@/common/money'
import { PayOrderStatus } from '@/common/pay-order'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useSubmit } from '@/composables/useSubmit'
import { eventBus } from '@/core/event-bus'
import { dateToDateString } from '@/core/filter'
import { fetchScreens } from '@/router/errands'
import { whileLoading } from '@/router/screen-area'
import { keepTime } from '../time/useChosenTime'
import { followPayment, jumpToPay, type OpenScreen } from './jump-to-pay'
import { type CardTap, isCancelled, isRenewable, isTooEarlyToEnter } from './rules'

/**
 * Everything that can be done about a booking: `act('renew', booking)`. The screen also draws
 * `<renewal-dialog v-model="nowOrder" @rebook="rebook" />`, for bookings that can't be renewed.
 */
export function useBookingActions(open: OpenScreen) {
  const nowOrder = ref<Booking>()

  /** Its time to be paid may have run out since it was listed: nobody must pay for it then. */
  async function isGone(id: string) {
    const { result } = await whileLoading(() => smartClub.getAppointmentDetail(id))
    if (!result || !isCancelled(result.appointmentStatus)) return false
    $toast.txt(translation.smartclub_subtitle_3)
    eventBus.emit('doneLate')
    return true
  }

  const pay = useSubmit(
    async ({ id, orderNo, totalPrice }: Pick<Booking, 'id' | 'orderNo' | 'totalPrice'>) => {
      await fetchScreens('PayResult')
      const { result } = orderNo ? await whileLoading(() => payment.getPayOrderDetails(orderNo)) : {}
      const { orderId = '', requestSn = '', orderStatus } = result ?? {}
      const order = { amount: priceText(totalPrice), orderId, smartspaceAppointmentId: id, requestSn }
      const isPaid = orderStatus === PayOrderStatus.paid || orderStatus === PayOrderStatus.awaitingCredit
      if (!isPaid && (await isGone(id))) return false
      return { order, isPaid }
    },
    // The booking may have been paid since it was listed.
    ({ order, isPaid }) => (isPaid ? followPayment(order, open) : jumpToPay(order, open)),
  )

  const rebook = ({ smartspaceId }: Booking) => open('ClubBrief', { id: smartspaceId })

  /** It may have been extended since it was listed, and end later. The rule stays the one that its screen goes by. */
  async function lookUp(listed: Booking): Promise<Booking> {
    const { result } = listed.id ? await smartClub.getAppointmentDetail(listed.id) : {}
    return { ...listed, ...result, ruleData: listed.ruleData }
  }

  /** Minutes by which a booking can be extended; 0 when it can't be. */
  async function longestRenewal(booking: Booking) {
    const { id, smartspaceId, packageData, appointmentBeginTime } = booking
    if (!id || !smartspaceId || !packageData?.id) return 0
    const longest = (await smartClub.getRenewalTime(id)).result?.renewalAppointmentTime ?? 0
    if (longest <= 0) return 0
    const { result } = await smartClub.getAppointTime(smartspaceId, {
      isRenewal: true,
      appointmentId: id,
      appointmentTime: dateToDateString(appointmentBeginTime, 'YYYY-MM-DD'),
    })
    return isRenewable(booking, result?.appointmentTimeList) ? longest : 0
  }

  const renew = useSubmit(
    async (listed: Booking) => {
      if (Date.now() < listed.appointmentBeginTime) {
        $toast.txt(translation.smartclub_not_open)
        return false
      }
      return whileLoading(async () => {
        const booking = await lookUp(listed)
        return { booking, renewAppointmentMaxTime: await longestRenewal(booking) }
      })
    },
    ({ booking, renewAppointmentMaxTime }) => {
      if (!renewAppointmentMaxTime) {
        nowOrder.value = booking
        return false
      }
      // A time that was chosen for another booking must not be taken for the renewal's.
      keepTime(booking.smartspaceId, booking.appointmentEndTime)
      return open('PackageDetail', {
        smartclubId: booking.smartspaceId,
        packageId: booking.packageData.id,
        orderId: booking.id,
        renewStartTime: booking.appointmentEndTime,
        renewAppointmentMaxTime,
      })
    },
  )

  function showCode(booking: Booking) {
    if (isTooEarlyToEnter(booking)) $toast.txt(translation.smartclub_not_open)
    else if (!booking.deviceDataList) $toast.txt(translation.smartclub_code_tip)
    else open('EntranceCode', { id: booking.id })
  }

  const review = ({ id, smartspaceId, smartspaceData }: Booking) =>
    open('Evaluation', {
      smartClubId: smartspaceId,
      smartClubName: smartspaceData?.name,
      smartspaceAppointmentId: id,
    })

  const actions: Record<CardTap, (booking: Booking) => unknown> = {
    open: ({ id }) => open('OrderDetail', { id }),
    pay,
    rebook,
    renew,
    code: showCode,
    review,
  }
  return { nowOrder, rebook, pay, act: (tap: CardTap, booking: Booking) => void actions[tap](booking) }
}
