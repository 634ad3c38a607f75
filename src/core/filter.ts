import { legibleTranslation as translation } from '@/common/base-translation'

type Time = number | string | Date | null | undefined

const second = 1000
const minute = 60 * second
const hour = 60 * minute
const day = 24 * hour

const localTime = /^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})(?:[T ](\d{1,2}):(\d{1,2})(?::(\d{1,2}))?(?:\.\d+)?)?$/

/** Epoch milliseconds of a time that comes as number, digits or date text; NaN when it is none of them. */
export function toTime(value: Time): number {
  const number = Number(value)
  if (!Number.isNaN(number) || typeof value !== 'string') return number
  // Web views disagree on how to read a date text without a zone; the backend means the time on the wall.
  const [, year, month, date, hours, minutes, seconds] = localTime.exec(value) ?? []
  if (!year) return Date.parse(value)
  return new Date(+year, +month - 1, +date, +(hours ?? 0), +(minutes ?? 0), +(seconds ?? 0)).getTime()
}

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** Fills YYYY, MM, M, DD, D, HH, H, mm and ss in local time; "" for what is no time. */
export function dateToDateString(time: number | Date, pattern: string): string {
  const date = new Date(time)
  if (Number.isNaN(date.getTime())) return ''
  const fields: Record<string, string | number> = {
    YYYY: date.getFullYear(),
    MM: twoDigits(date.getMonth() + 1),
    M: date.getMonth() + 1,
    DD: twoDigits(date.getDate()),
    D: date.getDate(),
    HH: twoDigits(date.getHours()),
    H: date.getHours(),
    mm: twoDigits(date.getMinutes()),
    ss: twoDigits(date.getSeconds()),
  }
  return pattern.replace(/YYYY|MM?|DD?|HH?|mm|ss/g, (token) => String(fields[token]))
}

/** A time of 0 is one that was never set. */
export const dateFormat = ([time, pattern]: [Time, string]) => dateToDateString(toTime(time) || NaN, pattern)

/** A period; the side of a time that was never set stays open. */
export function datesFormat([from, to, pattern]: [Time, Time, string]) {
  const [begin, end] = [dateFormat([from, pattern]), dateFormat([to, pattern])]
  return begin || end ? `${begin}-${end}` : ''
}

export const dayOfWeekCN = (time: number | Date) =>
  ['星期天', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'][new Date(time).getDay()] ?? '未知'

/** How long ago, as the forum says it; "" for no time. */
export function timestampNeighBorhoodFormat(time?: number | null): string {
  if (!time) return ''
  const now = Date.now()
  const passed = now - time
  if (passed < minute) return translation.time_now
  if (passed < hour) return Math.floor(passed / minute) + translation.time_seconds
  const isToday = new Date(time).toDateString() === new Date(now).toDateString()
  if (isToday) return Math.floor(passed / hour) + translation.time_hours
  return dateToDateString(time, 'M月D日')
}

/** The days, the hours within the day or the minutes within the hour of a duration. */
export function timeTransform([duration, unit]: [number, string]): number {
  if (!duration) return duration
  if (unit === 'd') return Math.floor(duration / day)
  if (unit === 'h') return Math.floor(duration / hour) % 24
  if (unit === 'm') return Math.floor(duration / minute) % 60
  return duration
}

export function timeDiffNow([start, unit, timeOut]: [number, string, number]): number {
  if (!start) return start
  const left = start + timeOut - Date.now()
  if (!(left > 0)) return 0
  return ['d', 'h', 'm'].includes(unit) ? timeTransform([left, unit]) : start
}

export const dateYMDHMS = (text: string) => text && String(text).slice(0, 19).replace('T', ' ')
export const dateYMD = (text: string) => text && String(text).slice(0, 10)
export const dateMDChinese = (text: string) => text && `${String(text).slice(5, 10).replace('-', '月')}日`

/** From fen to yuan. */
export const division = (fen: number) => fen / 100

interface Coupon {
  couponBatch: { type: { id: number }; price: number; discount: number }
}

function payable(yuan: number, coupon?: Coupon | null) {
  const { type, price, discount } = coupon?.couponBatch ?? {}
  if (type?.id === 0) return yuan - price! / 100
  return type?.id === 1 ? (yuan * discount!) / 100 : yuan
}

/** The smaller of what is left to pay after the coupon and the amount, in fen. */
export function calculateCreditAmount([yuan, coupon, amount, divisor]: [
  yuan: number,
  coupon?: Coupon | null,
  amount?: number,
  divisor?: number,
]): number {
  const fen = Math.min(payable(yuan, coupon) * 100, amount || 0)
  return divisor ? fen / divisor : Math.round(fen)
}
