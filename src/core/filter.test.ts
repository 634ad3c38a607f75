/*
 * Checks how times, durations and amounts become text or numbers, mostly through tables of input
 * and expected result. Dates are built from local parts or from texts without a zone, so the
 * expected texts hold in whatever time zone the tests run. Cases that depend on the present freeze
 * the clock first, and the hook below restores the real one after each test.
 */
import { afterEach, expect, it, vi } from 'vitest'
import {
  calculateCreditAmount,
  dateFormat,
  dateMDChinese,
  datesFormat,
  dateYMDHMS,
  dayOfWeekCN,
  timeDiffNow,
  timestampNeighBorhoodFormat,
  timeTransform,
} from './filter'
import { speak } from '@/common/texts/text-table'

afterEach(() => vi.useRealTimers())

const second = 1000
const hour = 3600 * second

it.each<[Parameters<typeof dateFormat>[0][0], string, string]>([
  [new Date(2024, 2, 7, 8, 5, 9).getTime(), 'YYYY-MM-DD HH:mm:ss', '2024-03-07 08:05:09'],
  [String(new Date(2024, 2, 7, 8).getTime()), 'M月D日HH点', '3月7日08点'],
  [new Date(2024, 2, 7, 8).getTime(), 'H:mm', '8:00'],
  ['2024-03-07 08:05:09', 'YYYY.M.DD HH:mm', '2024.3.07 08:05'],
  ['2024-03-07T08:05:09.000', 'HH:mm', '08:05'],
  [0, 'YYYY', ''],
  [null, 'YYYY', ''],
  ['', 'YYYY', ''],
  [undefined, 'YYYY', ''],
  ['soon', 'YYYY', ''],
])('writes the time %s as %s', (time, pattern, text) => {
  expect(dateFormat([time, pattern])).toBe(text)
})

// A time in the future counts as just now. At 01:30 one hour back is 00:30, still today; two hours
// back is 23:30 on the day before, so the date is written instead.
it.each([
  [-5 * second, '刚刚'],
  [59 * second, '刚刚'],
  [60 * second, '1分钟前'],
  [3599 * second, '59分钟前'],
  [hour, '1小时前'],
  [2 * hour, '3月6日'],
])('tells how long ago %i ms were, at half past one in the morning', (passed, text) => {
  vi.useFakeTimers({ now: new Date(2024, 2, 7, 1, 30) })
  expect(timestampNeighBorhoodFormat(Date.now() - passed)).toBe(text)
})

it('tells minutes from hours in a language that has no words for them', () => {
  speak({})
  vi.useFakeTimers({ now: new Date(2024, 2, 7, 13, 30) })
  // `hour / 12` is 5 minutes. Five hours before 13:30 is 08:30 on the same day, hence hours and no
  // date.
  expect([0, hour / 12, 5 * hour].map((passed) => timestampNeighBorhoodFormat(Date.now() - passed))).toEqual([
    '刚刚',
    '5分钟前',
    '5小时前',
  ])
  speak(undefined)
})

it.each<[Parameters<typeof datesFormat>[0][0], Parameters<typeof datesFormat>[0][0], string]>([
  ['2024-03-07', '2025-03-06', '2024.3.07-2025.3.06'],
  ['2024-03-07', null, '2024.3.07-'],
  [0, undefined, ''],
])('writes a period from %s to %s', (from, to, text) => {
  expect(datesFormat([from, to, 'YYYY.M.DD'])).toBe(text)
})

it('takes durations and texts apart', () => {
  vi.useFakeTimers({ now: 1e12 })
  // 3,725,000 ms are 1 h 2 min 5 s: the minutes within the hour are 2.
  expect(timeTransform([3_725_000, 'm'])).toBe(2)
  const start = 1e12 - hour
  // Begun an hour ago with 27.5 h to run, 26.5 h are left: 1 day, 2 hours, 30 minutes. An unknown
  // unit gives back `start`, and a period of 5 ms is long over, so 0.
  const left = (unit: string, timeOut = 27.5 * hour) => timeDiffNow([start, unit, timeOut])
  expect([left('d'), left('h'), left('m'), left('x'), left('h', 5)]).toEqual([1, 2, 30, start, 0])
  expect([dayOfWeekCN(new Date(2024, 2, 10)), dayOfWeekCN(NaN)]).toEqual(['星期天', '未知'])
  expect([dateYMDHMS('2024-03-07T08:05:09.000'), dateMDChinese('2024-03-07')]).toEqual(['2024-03-07 08:05:09', '03月07日'])
})

// 10 yuan are 1000 fen, capped by the third item. Coupon type 0 takes 300 fen off, leaving 700;
// type 1 leaves 80 percent, 800. A divisor of 100 turns 1000 into 10, and without an amount the
// result is 0.
it.each<[Parameters<typeof calculateCreditAmount>[0], number]>([
  [[10, null, 500], 500],
  [[10, null, 2000], 1000],
  [[10, null, 2000, 100], 10],
  [[10, { couponBatch: { type: { id: 0 }, price: 300, discount: 0 } }, 2000], 700],
  [[10, { couponBatch: { type: { id: 1 }, price: 0, discount: 80 } }, 2000], 800],
  [[10], 0],
])('credits %j', (args, fen) => {
  expect(calculateCreditAmount(args)).toBe(fen)
})
