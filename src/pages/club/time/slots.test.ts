/*
 * Follows a booking time through the picker: days are listed, a day is cut into half hours, busy
 * times are laid over them, taps build a run, and the run becomes timestamps. Days and slots
 * depend on the current time, so each test that lists them first sets the fake clock.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { midnight } from '@/common/helpers/midnight'
import { chosenTime, dateList, openTimeList, refusalText, runBetween, shortfall, slotsOf, tapSlot, withBusyTimes } from './slots'

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

/**
 * A date and time without a zone is read as local, which matches the local midnights that the days
 * are built from.
 */
const at = (text: string) => vi.setSystemTime(new Date(text))
const workdays = ['1', '2', '3', '4', '5']

// The 4 days include today. A rule counts Sunday as 7 where the platform says 0, so the weekday
// has to be converted before the two are compared.
it('lists the days from today, across New Year', () => {
  at('2027-12-31T12:00')
  const days = dateList({ preMaxOrderDay: 4, openWeekdays: workdays })
  expect(days.map(({ date, dayOfWeek, isCanClick }) => `${date} ${dayOfWeek} ${isCanClick}`)).toEqual([
    '12-31 周五 true',
    '01-01 周六 false',
    '01-02 周日 false',
    '01-03 周一 true',
  ])
  // The date text has no year, so only the timestamp shows that the list has moved on to 2028.
  expect(days[3].time).toBe(new Date('2028-01-03T00:00').getTime())
})

// All three days are workdays, so only the renewal closes them. On the day before, just the second
// is open; one minute after the end, none is.
it('renews only on the day on which the booking ends, and not after it has ended', () => {
  const end = new Date('2027-06-02T15:00').getTime()
  const openDays = () =>
    dateList({ preMaxOrderDay: 3, openWeekdays: workdays }, end).map(({ isCanClick }) => isCanClick)
  at('2027-06-01T12:00')
  expect(openDays()).toEqual([false, true, false])
  at('2027-06-02T15:01')
  expect(openDays()).toEqual([false, false, false])
})

// Begins are rounded up and the closing time down to half hours: 08:15 to 09:45 leaves 08:30 to
// 09:30. At 21:40 the next begin is 22:00, which is already closing time. The current time counts
// only for today. Hours that run past midnight list nothing, as their end lies before their begin.
it.each([
  ['21:20', 0, '09:00', '22:00', '21:30-22:00'],
  ['21:40', 0, '09:00', '22:00', ''],
  ['23:40', 0, '09:00', '24:00', ''],
  ['21:20', 1, '08:15', '09:45', '08:30-09:00 09:00-09:30'],
  ['21:20', 1, '23:00', '24:00', '23:00-23:30 23:30-24:00'],
  ['21:20', 1, '22:00', '02:00', ''],
])('at %s, in %d days, open from %s to %s: %s', (now, days, openBeginTime, openEndTime, listed) => {
  at(`2027-06-01T${now}`)
  const slots = openTimeList(midnight(days), { openBeginTime, openEndTime })
  expect(slots.map(({ beginTime, endTime }) => `${beginTime}-${endTime}`).join(' ')).toBe(listed)
})

/** Nine to twelve, with some half hours taken. */
function morning(...busy: string[]) {
  // Eight is before opening, so all six half hours are listed.
  at('2027-06-01T08:00')
  const slots = openTimeList(midnight(), { openBeginTime: '09:00', openEndTime: '12:00' })
  const busyTimes = slots.map((slot) => ({ ...slot, status: 'ALREADY_USED' as const }))
  // A busy time marks a slot only if both begin and end match, so the busy times are made from the
  // slots themselves.
  return withBusyTimes(slots, busyTimes.filter(({ beginTime }) => busy.includes(beginTime)))
}

describe('a tap', () => {
  const first = { maxTime: 120, cleanTime: 0, isRenewal: false }
  const renewal = { ...first, maxTime: 60, isRenewal: true }
  const cleaned = { ...first, cleanTime: 30 }

  // Each row gives the limits, the taken slots, the run before, the tapped slot, and the run after
  // it with any refusal. A run names the begins of its first and last slot, so 09:00-10:30 is four
  // slots, or 120 minutes. A tap on 11:30 would make six, so the run is cut back to the fourth.
  // Cleaning looks at the slots after the run and doesn't count towards the longest time; past the
  // day's last slot there is nothing to check.
  it.each([
    ['begins', first, [], '', '10:00', '10:00'],
    ['drops a lone start', first, [], '10:00', '10:00', ''],
    ['extends', first, [], '09:00', '10:00', '09:00-10:00'],
    ['shrinks', first, [], '09:00-10:30', '10:00', '09:00-10:00'],
    ['falls back to the start', first, [], '09:00-10:30', '09:00', '09:00'],
    ['begins earlier', first, [], '10:00-11:00', '09:30', '09:30'],
    ['can not reach over a taken slot', first, ['10:00'], '09:00', '11:00', '09:00 occupied'],
    ['is cut to the longest time', first, [], '09:00', '11:30', '09:00-10:30 too-long'],
    ['keeps a renewal where it starts', renewal, [], '10:00', '10:00', '10:00'],
    ['leaves what lies before a renewal', renewal, [], '10:00', '09:30', '10:00'],
    ['is cut to the longest renewal', renewal, [], '10:00', '11:00', '10:00-10:30 too-long'],
    ['leaves no time to clean', cleaned, ['10:30'], '', '10:00', ' cleaning'],
    ['leaves no time to clean after a run', cleaned, ['10:30'], '09:00', '10:00', '09:00 cleaning'],
    ['may take the last slot of the day', cleaned, [], '', '11:30', '11:30'],
    ['has the longest time whole, however long cleaning takes', { ...first, cleanTime: 60 }, [], '09:00', '10:30', '09:00-10:30'],
    ['does not drop a renewal for want of cleaning', { ...renewal, cleanTime: 30 }, ['10:30'], '10:00', '10:00', '10:00 cleaning'],
  ])('%s', (_, limits, busy, before, tapped, after) => {
    const [start, end] = before.split('-')
    const { run, refusal } = tapSlot(morning(...busy), { start: start || undefined, end }, tapped, limits)
    const text = [run.start, run.end].filter(Boolean).join('-')
    expect(refusal ? `${text} ${refusal}` : text).toBe(after)
  })

  // The text for a first booking shows hours without forced decimals, the other two with one
  // decimal.
  it('says by how many hours it went too far', () => {
    expect(refusalText('too-long', first)).toBe('智慧会所最多可预约2小时')
    expect(refusalText('too-long', renewal)).toContain('只能续约1.0小时')
    expect(refusalText('cleaning', cleaned)).toContain('预留0.5小时')
  })
})

// Nothing chosen is reported before the length is checked. Two slots are exactly 60 minutes, and
// that is enough.
it('asks for at least the shortest time', () => {
  const slots = morning()
  expect(shortfall([], 60)).toBe('请选择预约时间段')
  expect(shortfall(slots.slice(0, 1), 60)).toBe('智慧会所需预约大于1小时，请继续选择时间')
  expect(shortfall(slots.slice(0, 2), 60)).toBe('')
})

// The slots from 22:30 to 24:00 make three half hours. An end of 24:00 rolls over to midnight of 1
// January, and going back one slot from there gives 23:30, the begin of the last slot, so the same
// run is found.
it('hands over a run that ends with the year, and finds it again', () => {
  at('2027-12-30T12:00')
  const day = midnight(1)
  const slots = openTimeList(day, { openBeginTime: '22:00', openEndTime: '24:00' })
  const { appointmentBeginTime, appointmentEndTime, totalTime } = chosenTime(day, slots.slice(1))
  expect(new Date(appointmentBeginTime)).toEqual(new Date('2027-12-31T22:30'))
  expect(new Date(appointmentEndTime)).toEqual(new Date('2028-01-01T00:00'))
  expect(totalTime).toBe(1.5)
  expect(slotsOf(slots, runBetween(appointmentBeginTime, appointmentEndTime))).toEqual(slots.slice(1))
})
