import type { OrderStatus } from '@/api/model/payment-api'
import type { AppointmentStatus, BusyTime, SmartspaceAppointment as Booking } from '@/api/model/smart-club-api'
import { PayOrderStatus } from '@/common/pay-order'
import { legibleTranslation as translation, type TextKey } from '@/common/translation'
import { dateToDateString } from '@/core/filter'

const halfHour = 1_800_000

/** When a booking's doors open. They close at its end. */
const entryBegin = ({ appointmentBeginTime }: Booking) => appointmentBeginTime - halfHour

export const isTooEarlyToEnter = (booking: Booking, now = Date.now()) => now < entryBegin(booking)

const statusTexts: Record<AppointmentStatus, TextKey> = {
  WAIT_PAY: 'smartclub_status_wait_pay',
  PAY_TIMEOUT: 'smartclub_status_cancelled',
  CANCEL_PAY: 'smartclub_status_cancelled',
  CANCEL: 'smartclub_status_cancelled',
  WAIT_REVIEW: 'smartclub_status_wait_review',
  WAIT_USED: 'smartclub_status_wait_use',
  NOT_USED: 'smartclub_status_not_use',
  IN_USE: 'smartclub_status_finish',
  FINISH: 'smartclub_status_finish',
  WAIT_REFUND: 'smartclub_status_wait_refund',
  IN_REFUND: 'smartclub_status_refunding',
  REFUND_SUCCESS: 'smartclub_status_refund_success',
  REFUND_FAIL: 'smartclub_status_refund_fail',
}

export const statusText = (status: AppointmentStatus) => translation[statusTexts[status]] ?? ''

export const isCancelled = (status: AppointmentStatus) => ['PAY_TIMEOUT', 'CANCEL_PAY', 'CANCEL'].includes(status)

/** What has become of a booking's payment, as far as its status tells. One that was never paid is no success. */
export function paymentOutcome({ appointmentStatus: status, payTime }: Pick<Booking, 'appointmentStatus' | 'payTime'>) {
  if (status === 'WAIT_PAY') return 'waiting'
  return isCancelled(status) && !(status === 'CANCEL' && payTime) ? 'failure' : 'success'
}

/** Whether the payment may still turn out otherwise: money can arrive after its time. */
export const isPaymentOpen = (status: AppointmentStatus) => ['WAIT_PAY', 'PAY_TIMEOUT', 'CANCEL_PAY'].includes(status)

/** The status that a booking has by its payment order alone. */
export function bookingStatusOf(orderStatus?: OrderStatus | null): AppointmentStatus | undefined {
  if (orderStatus == null) return undefined
  const { unpaid, cancelled } = PayOrderStatus
  return ({ [unpaid]: 'WAIT_PAY', [cancelled]: 'CANCEL_PAY' } as const)[orderStatus] ?? 'WAIT_USED'
}

export type BookingAction = 'pay' | 'rebook' | 'renew' | 'code' | 'review'

/** Whatever a tap on a card asks for; beside its buttons it opens the booking. */
export type CardTap = BookingAction | 'open'

export const actionTexts: Record<BookingAction, TextKey> = {
  pay: 'smartclub_btn_pay',
  rebook: 'smartclub_btn_rebook',
  renew: 'smartclub_extend',
  code: 'smartclub_code',
  review: 'smartclub_btn_comment',
}

function leftAction({ appointmentStatus: status, appointmentBeginTime, appointmentEndTime }: Booking, now: number) {
  if (status === 'WAIT_PAY') return 'pay'
  if (status === 'IN_USE') return now < appointmentEndTime ? 'renew' : undefined
  const isOver =
    isCancelled(status) ||
    status === 'NOT_USED' ||
    (status === 'FINISH' && now >= appointmentEndTime) ||
    (status === 'WAIT_USED' && now > appointmentBeginTime)
  return isOver ? 'rebook' : undefined
}

function rightAction(booking: Booking, now: number) {
  const { appointmentStatus: status, appointmentEndTime, commentStatus } = booking
  const hasEntry = ['WAIT_USED', 'IN_USE', 'FINISH'].includes(status)
  if (hasEntry && now > entryBegin(booking) && now < appointmentEndTime) return 'code'
  const canReview = status === 'FINISH' && now >= appointmentEndTime && commentStatus !== 'ALREADY_COMMENT'
  return canReview ? 'review' : undefined
}

/** What a booking's card offers to do, at most one thing on each side. */
export const cardActions = (
  booking: Booking,
  now = Date.now(),
): { left?: BookingAction; right?: BookingAction } => ({
  left: leftAction(booking, now),
  right: rightAction(booking, now),
})

/** Whether a running booking can go on after its end, as far as the day's busy times and the closing hour tell. */
export function isRenewable({ appointmentEndTime: end, ruleData: rule }: Booking, busyTimes?: BusyTime[]) {
  const clock = (time: number) => dateToDateString(time, 'HH:mm')
  const isBusyFrom = (time: number) => (busyTimes ?? []).some(({ beginTime }) => beginTime === clock(time))
  // Midnight is the end of one day and the start of the next.
  const closesAt = rule?.openEndTime === '24:00' ? '00:00' : rule?.openEndTime
  return !isBusyFrom(end) && !(rule?.enableCleanTime && isBusyFrom(end + halfHour)) && clock(end) !== closesAt
}
