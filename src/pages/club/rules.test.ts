/*
 * Checks which buttons a booking card offers, when a running booking can be renewed, and how
 * opening days and refund terms are worded. Bookings and rules are built from small defaults that
 * each case overrides. The card cases pass their own current time, so they need no fake clock.
 */
import { describe, expect, it } from 'vitest'
import type { AppointmentStatus, CommentStatus, SmartspaceAppointment, SmartspaceRule } from '@/api/model/smart-club-api'
import { cardActions, isRenewable, needRefundNotice, openTimeText, refundTexts } from './rules'

const minute = 60_000
/**
 * Built from local date parts, since the renewal cases compare the end with clock texts such as
 * 10:30.
 */
const begin = new Date(2025, 0, 5, 9).getTime()
const end = new Date(2025, 0, 5, 10, 30).getTime()

const booking = (appointmentStatus: AppointmentStatus, more: Partial<SmartspaceAppointment> = {}) =>
  ({ appointmentStatus, appointmentBeginTime: begin, appointmentEndTime: end, ...more }) as SmartspaceAppointment

// The edges matter here. Entry opens strictly after 08:30, so the code is missing at 08:30 and
// there at 08:31. A booking not yet used can be rebooked only after its begin, not at it. At the
// end itself the code is gone, and a finished booking may be reviewed unless it has a comment.
it.each([
  ['WAIT_PAY', begin, 'pay'],
  ['CANCEL', begin, 'rebook'],
  ['NOT_USED', end, 'rebook'],
  ['WAIT_REVIEW', begin, ''],
  ['WAIT_USED', begin - 31 * minute, ''],
  ['WAIT_USED', begin - 30 * minute, ''],
  ['WAIT_USED', begin - 29 * minute, '+code'],
  ['WAIT_USED', begin, '+code'],
  ['WAIT_USED', begin + 1, 'rebook+code'],
  ['WAIT_USED', end, 'rebook'],
  ['IN_USE', end - 1, 'renew+code'],
  ['IN_USE', end, ''],
  ['FINISH', end - 1, '+code'],
  ['FINISH', end, 'rebook+review'],
  ['FINISH', end, 'rebook', 'ALREADY_COMMENT'],
  ['REFUND_FAIL', end, ''],
] as const)('offers for %s at %d: "%s"', (status, now, offered, commentStatus?: CommentStatus) => {
  const { left, right } = cardActions(booking(status, { commentStatus }), now)
  // The plus marks the right side, so +code means that the left side is empty.
  expect((left ?? '') + (right ? `+${right}` : '')).toBe(offered)
})

const rule = (changes: Partial<SmartspaceRule> = {}) =>
  ({
    openWeekdays: [],
    openBeginTime: '09:00',
    openEndTime: '22:00',
    beforeStartRefundRatio: 0,
    afterStartRefundRatio: 0,
    unusedRefundRatio: 0,
    ...changes,
  }) as SmartspaceRule

describe('a running booking', () => {
  // Only the begin of a busy time is compared, so its end can stay empty.
  const busy = (beginTime: string) => [{ beginTime, endTime: '', status: 'ALREADY_USED' as const }]

  // The booking ends at 10:30. With cleaning time the half hour from 11:00 must be free too, which
  // is why the same busy time gives two answers.
  it.each([
    ['goes on when all is free', [], rule(), true],
    ['ends where the next begins', busy('10:30'), rule(), false],
    ['has half an hour before the next', busy('11:00'), rule(), true],
    ['leaves no time to clean before the next', busy('11:00'), rule({ enableCleanTime: true }), false],
    ['ends with the opening hours', [], rule({ openEndTime: '10:30' }), false],
  ])('%s', (_, busyTimes, ruleData, renewable) => {
    expect(isRenewable(booking('IN_USE', { ruleData }), busyTimes)).toBe(renewable)
  })

  // The end reads as 00:00 on the clock, while the rule says 24:00. Both must count as the same
  // moment, or a renewal would be offered past closing.
  it('ends with opening hours that last till midnight', () => {
    const late = booking('IN_USE', { appointmentEndTime: new Date(2025, 0, 6).getTime() })
    expect(isRenewable({ ...late, ruleData: rule({ openEndTime: '24:00' }) }, [])).toBe(false)
  })
})

// Sunday is 7, so it sorts last and never joins Monday. The first case becomes the runs 1 to 3, 5
// and 7.
it.each([
  [['5', '7', '1', '2', '3'], '星期一至星期三,星期五,星期天 09:00-22:00'],
  [['7', '1'], '星期一,星期天 09:00-22:00'],
  [[], ' 09:00-22:00'],
])('names the open days %j', (openWeekdays, text) => {
  expect(openTimeText(rule({ openWeekdays }))).toBe(`开放时间：${text}`)
})

// Notice and lines can differ: a missing ratio is not 0, so it calls for the notice but yields no
// line. The lines take no account of the price.
it.each([
  ['an unknown rule', undefined, 100, true, 0],
  ['no fee at all', rule(), 100, false, 0],
  ['a fee', rule({ unusedRefundRatio: 20 }), 100, true, 1],
  ['a free package', rule({ unusedRefundRatio: 20 }), 0, false, 1],
  ['a ratio that is missing', rule({ unusedRefundRatio: undefined }), 100, true, 0],
])('tells of refunds with %s', (_, given, price, isTold, lines) => {
  expect(needRefundNotice(given, price)).toBe(isTold)
  expect(refundTexts(given)).toHaveLength(lines)
})
