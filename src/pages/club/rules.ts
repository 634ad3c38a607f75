import type {
  AppointmentStatus,
  BusyTime,
  SmartspaceAppointment as Booking,
  SmartspaceRule,
} from '@/api/model/smart-club-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation, type TextKey } from '@/common/translation'
import { dateToDateString } from '@/core/filter'

const halfHour = 1_800_000
const hour = 3_600_000

/** When a booking's doors open. They close at its end. */
const entryBegin = ({ appointmentBeginTime }: Booking) => appointmentBeginTime - halfHour

export const isTooEarlyToEnter = (booking: Booking, now = Date.now()) => now < entryBegin(booking)

/** A length of time in hours: 1.5. */
export const hoursText = (begin: number, end: number) => ((end - begin) / hour).toFixed(1)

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
export function isRenewable({ appointmentEndTime: end, ruleData: rule }: Booking, busyTimes: BusyTime[]) {
  const clock = (time: number) => dateToDateString(time, 'HH:mm')
  const isBusyFrom = (time: number) => busyTimes.some(({ beginTime }) => beginTime === clock(time))
  // Midnight is the end of one day and the start of the next.
  const closesAt = rule?.openEndTime === '24:00' ? '00:00' : rule?.openEndTime
  return !isBusyFrom(end) && !(rule?.enableCleanTime && isBusyFrom(end + halfHour)) && clock(end) !== closesAt
}

const weekdays = ['', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期天']

/** The open days, those in a row drawn together, and the hours: 星期一至星期三,星期五 09:00-22:00. */
export function openTimeText({ openWeekdays, openBeginTime, openEndTime }: SmartspaceRule) {
  const runs: number[][] = []
  for (const day of openWeekdays.map(Number).sort()) {
    const run = runs[runs.length - 1]
    if (run && day === run[run.length - 1] + 1) run.push(day)
    else runs.push([day])
  }
  const nameOf = (day: number) => weekdays[day] ?? ''
  const days = runs.map((run) =>
    run.length > 1 ? nameOf(run[0]) + translation.weekday_to + nameOf(run[run.length - 1]) : nameOf(run[0]),
  )
  return format(translation.smart_club_open_time, { time: `${days} ${openBeginTime}-${openEndTime}` })
}

const refundTips = [
  ['beforeStartRefundRatio', 'smartclub_introduction_refund_tip_1'],
  ['afterStartRefundRatio', 'smartclub_introduction_refund_tip_2'],
  ['unusedRefundRatio', 'smartclub_introduction_refund_tip_3'],
] as const

/** What a cancellation costs, by when it comes. */
export const refundTexts = (rule?: SmartspaceRule) =>
  refundTips
    .filter(([field]) => rule?.[field])
    .map(([field, text]) => format(translation[text], { ratio: rule![field] }))

/** Whether a package's buyers are told of refunds. As long as the rule isn't known, they may have to be. */
export const needRefundNotice = (rule?: SmartspaceRule, price?: number) =>
  !rule || (price !== 0 && refundTips.some(([field]) => rule[field] !== 0))
