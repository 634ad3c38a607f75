import { ref } from 'vue'
import payment from '@/api/model/payment-api'
import smartClub, { type SmartspaceAppointment as Booking } from '@/api/model/smart-club-api'
import { priceText } from '@/common/money'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useSubmit } from '@/composables/useSubmit'
import { dateToDateString } from '@/core/filter'
import { store } from '@/core/store'
import { fetchScreen } from '@/router'
import { whileLoading } from '@/router/screen-area'
import { jumpToPay, type OpenScreen } from './jump-to-pay'
import { type CardTap, isRenewable, isTooEarlyToEnter } from './rules'

/**
 * Everything that can be done about a booking: `act('renew', booking)`. The screen also draws
 * `<renewal-dialog v-model="nowOrder" @rebook="rebook" />`, for bookings that can't be renewed.
 */
export function useBookingActions(open: OpenScreen) {
  const nowOrder = ref<Booking>()

  const pay = useSubmit(
    async ({ id, orderNo, totalPrice }: Booking) => {
      await fetchScreen('PayResult')
      const { orderId = '', requestSn = '' } = (await whileLoading(() => payment.getPayOrderDetails(orderNo))).result
      return { amount: priceText(totalPrice), orderId, smartspaceAppointmentId: id, requestSn }
    },
    (order) => jumpToPay(order, open),
  )

  const rebook = ({ smartspaceId }: Booking) => open('ClubBrief', { id: smartspaceId })

  /** Minutes by which a booking can be extended; 0 when it can't be. */
  async function longestRenewal(booking: Booking) {
    const { id, smartspaceId, appointmentBeginTime } = booking
    const { renewalAppointmentTime = 0 } = (await smartClub.getRenewalTime(id)).result ?? {}
    if (!(renewalAppointmentTime > 0)) return 0
    const { appointmentTimeList = [] } =
      (await smartClub.getAppointTime(smartspaceId, {
        isRenewal: true,
        appointmentId: id,
        appointmentTime: dateToDateString(appointmentBeginTime, 'YYYY-MM-DD'),
      })).result ?? {}
    return isRenewable(booking, appointmentTimeList) ? renewalAppointmentTime : 0
  }

  const renew = useSubmit(
    async (booking: Booking) => {
      if (Date.now() < booking.appointmentBeginTime) {
        $toast.txt(translation.smartclub_not_open)
        return false
      }
      return { booking, renewAppointmentMaxTime: await whileLoading(() => longestRenewal(booking)) }
    },
    ({ booking, renewAppointmentMaxTime }) => {
      if (!renewAppointmentMaxTime) {
        nowOrder.value = booking
        return false
      }
      // A time that was chosen for another booking must not be taken for the renewal's.
      store.smartclubAppointmentBeginTime = booking.appointmentEndTime
      store.smartclubAppointmentEndTime = 0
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
      smartClubName: smartspaceData.name,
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
  return { nowOrder, rebook, act: (tap: CardTap, booking: Booking) => void actions[tap](booking) }
}
