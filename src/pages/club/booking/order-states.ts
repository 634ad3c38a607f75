/*
 * Turns a booking and the clock into what its detail shows. stateOf comes first: it maps the
 * status to a state, splitting WAIT_USED by time and FINISH by whether a review exists. That state
 * then picks an entry of looks, from which the subtitle and the rows of past events are built; the
 * title goes by the bare status. Nothing here is kept between calls, so a state holds only for the
 * moment it was computed.
 */
import type { SmartspaceAppointment as Booking } from '@/api/model/smart-club-api'
import { legibleTranslation as translation, type TextKey } from '@/common/translation'
import { dateFormat } from '@/core/filter'
import { type BookingAction, isTooEarlyToEnter, statusText } from './rules'

/** How the detail shows a booking: its status, and for some what the clock makes of it. */
export type DetailState =
  | 'waitPay'
  | 'payTimeout'
  | 'cancelled'
  | 'waitReview'
  | 'tooEarly'
  | 'soon'
  | 'begun'
  | 'notUsed'
  | 'inUse'
  | 'toReview'
  | 'reviewed'
  | 'waitRefund'
  | 'refunding'
  | 'refunded'
  | 'refundFailed'

/**
 * Gives undefined for a status that neither the cases nor the table know, so callers must check
 * before they look anything up in looks.
 */
export function stateOf(booking: Booking, now = Date.now()): DetailState | undefined {
  const { appointmentStatus: status, appointmentBeginTime, commentStatus } = booking
  switch (status) {
    case 'WAIT_USED':
      // This must come first: after the begin isTooEarlyToEnter is false as well, and the booking
      // would pass for soon.
      if (now >= appointmentBeginTime) return 'begun'
      // At the very moment it is still too early.
      return isTooEarlyToEnter(booking, now - 1) ? 'tooEarly' : 'soon'
    case 'FINISH':
      return commentStatus === 'ALREADY_COMMENT' ? 'reviewed' : 'toReview'
    default:
      return (
        {
          WAIT_PAY: 'waitPay',
          PAY_TIMEOUT: 'payTimeout',
          CANCEL_PAY: 'cancelled',
          CANCEL: 'cancelled',
          WAIT_REVIEW: 'waitReview',
          NOT_USED: 'notUsed',
          IN_USE: 'inUse',
          WAIT_REFUND: 'waitRefund',
          IN_REFUND: 'refunding',
          REFUND_SUCCESS: 'refunded',
          REFUND_FAIL: 'refundFailed',
        } as const
      )[status]
  }
}

type Picture = 'clock' | 'cross' | 'tick'
type Button = BookingAction | 'cancel'
type Event = keyof typeof events

/**
 * Each key is the booking's field that holds the time, and its value the label of the row.
 * satisfies checks the keys against Booking yet keeps them literal, so that Event is exactly this
 * list.
 */
const events = {
  createdTime: 'smartclub_created_time',
  payTime: 'smartclub_pay_time',
  cancelTime: 'smartclub_cancel_appointment_time',
  refundSubmitTime: 'smartclub_begin_refund_time',
  refundTime: 'smartclub_refund_time',
  commentTime: 'smartclub_comment_time',
} as const satisfies Partial<Record<keyof Booking, TextKey>>

interface Look {
  picture?: Picture
  subtitle: TextKey
  isRed?: boolean
  /** One or two; the last is the one to go for. */
  buttons: Button[]
  /** What has happened, after the booking itself. */
  further: Event[]
}

/**
 * The buttons do more than show: useOrderDetail goes on with a cancellation only if the state's
 * list includes 'cancel', so taking it out here also blocks the cancelling.
 */
export const looks: Record<DetailState, Look> = {
  waitPay: { picture: 'clock', subtitle: 'smartclub_subtitle_1', buttons: ['cancel', 'pay'], further: [] },
  payTimeout: { picture: 'cross', subtitle: 'smartclub_subtitle_2', buttons: ['rebook'], further: ['cancelTime'] },
  cancelled: { picture: 'cross', subtitle: 'smartclub_subtitle_3', buttons: ['rebook'], further: ['cancelTime'] },
  waitReview: { subtitle: 'smartclub_subtitle_4', buttons: [], further: ['payTime'] },
  tooEarly: { subtitle: 'smartclub_subtitle_5', isRed: true, buttons: ['cancel'], further: ['payTime'] },
  soon: { subtitle: 'smartclub_subtitle_6', isRed: true, buttons: ['cancel', 'code'], further: ['payTime'] },
  begun: { subtitle: 'smartclub_subtitle_7', isRed: true, buttons: ['cancel', 'code'], further: ['payTime'] },
  notUsed: { subtitle: 'smartclub_subtitle_8', isRed: true, buttons: ['cancel', 'rebook'], further: ['payTime'] },
  inUse: { subtitle: 'smartclub_subtitle_9', buttons: ['renew', 'code'], further: ['payTime'] },
  toReview: { subtitle: 'smartclub_subtitle_10', buttons: ['rebook', 'review'], further: ['payTime'] },
  reviewed: { subtitle: 'smartclub_subtitle_11', buttons: ['rebook'], further: ['payTime', 'commentTime'] },
  waitRefund: {
    subtitle: 'smartclub_subtitle_16',
    buttons: [],
    further: ['payTime', 'cancelTime', 'refundSubmitTime'],
  },
  refunding: {
    picture: 'clock',
    subtitle: 'smartclub_subtitle_12',
    buttons: [],
    further: ['payTime', 'cancelTime', 'refundSubmitTime', 'refundTime'],
  },
  refunded: {
    picture: 'tick',
    subtitle: 'smartclub_subtitle_13',
    buttons: ['rebook'],
    further: ['payTime', 'cancelTime', 'refundSubmitTime', 'refundTime'],
  },
  refundFailed: {
    picture: 'cross',
    subtitle: 'smartclub_subtitle_14',
    buttons: [],
    further: ['payTime', 'cancelTime', 'refundSubmitTime'],
  },
}

/**
 * tooEarly, soon and begun share one title, as they are one status.
 */
export const titleOf = ({ appointmentStatus }: Booking) => statusText(appointmentStatus)

/** What is said below the title; the time left to pay comes from the screen's own clock. */
export function subtitleOf(state: DetailState, { reviewReason, refundTime }: Booking, timeLeft: string): string {
  const text = translation[looks[state].subtitle]
  if (state === 'waitPay') return text + timeLeft
  if (state === 'refundFailed') return text + (reviewReason ?? '')
  if (state !== 'refunded') return text
  // A reason takes the place of the date; without one, the subtitle from looks is not used at all.
  if (reviewReason) return text + reviewReason
  return dateFormat([refundTime, 'MM月DD日 HH:mm']) + translation.smartclub_subtitle_13_refund
}

/** 00:09:59; hours may need more than two digits. */
export const clockText = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':')

/**
 * The rows keep the order of further and are not sorted by time. A free booking has no payment to
 * tell of, so its payTime row is dropped whichever state lists it.
 */
export const eventRows = (state: DetailState, booking: Booking): [label: string, time: string][] =>
  (['createdTime', ...looks[state].further] as Event[])
    .filter((event) => event !== 'payTime' || booking.totalPrice > 0)
    .map((event) => [translation[events[event]], dateFormat([booking[event], 'YYYY-MM-DD HH:mm:ss'])])
