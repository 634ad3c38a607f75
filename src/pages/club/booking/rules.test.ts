/*
 * Checks which buttons a booking's card offers at a given time, and whether a running booking can
 * be extended. Both parts build on one booking from 9:00 to 10:30 local time; the first varies
 * status and clock, the second the busy times and the space's rule.
 */
import { describe, expect, it } from 'vitest'
import type { AppointmentStatus, CommentStatus, SmartspaceAppointment, SmartspaceRule } from '@/api/model/smart-club-api'
import { cardActions, isRenewable } from './rules'

const minute = 60_000
const begin = new Date(2025, 0, 5, 9).getTime()
const end = new Date(2025, 0, 5, 10, 30).getTime()

const booking = (appointmentStatus: AppointmentStatus, more: Partial<SmartspaceAppointment> = {}) =>
  ({ appointmentStatus, appointmentBeginTime: begin, appointmentEndTime: end, ...more }) as SmartspaceAppointment

// The limits are strict: exactly 30 minutes before the begin there is no code yet, and at the end
// it is gone. For WAIT_USED, rebooking starts a millisecond after the begin.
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
  // Right actions carry a plus, so '+code' is the right side alone and 'rebook' the left alone.
  expect((left ?? '') + (right ? `+${right}` : '')).toBe(offered)
})

const rule = (changes: Partial<SmartspaceRule> = {}) => ({ openEndTime: '22:00', ...changes }) as SmartspaceRule

describe('a running booking', () => {
  // isRenewable reads beginTime only, so the end can stay empty.
  const busy = (beginTime: string) => [{ beginTime, endTime: '', status: 'ALREADY_USED' as const }]

  it.each([
    ['goes on when all is free', [], rule(), true],
    ['ends where the next begins', busy('10:30'), rule(), false],
    ['has half an hour before the next', busy('11:00'), rule(), true],
    ['leaves no time to clean before the next', busy('11:00'), rule({ enableCleanTime: true }), false],
    ['ends with the opening hours', [], rule({ openEndTime: '10:30' }), false],
  ])('%s', (_, busyTimes, ruleData, renewable) => {
    expect(isRenewable(booking('IN_USE', { ruleData }), busyTimes)).toBe(renewable)
  })

  it('ends with opening hours that last till midnight', () => {
    // This end reads as 00:00 on the clock, which isRenewable matches by turning a closing time of
    // 24:00 into 00:00.
    const late = booking('IN_USE', { appointmentEndTime: new Date(2025, 0, 6).getTime() })
    expect(isRenewable({ ...late, ruleData: rule({ openEndTime: '24:00' }) }, [])).toBe(false)
  })
})
