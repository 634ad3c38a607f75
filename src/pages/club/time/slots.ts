import type { BusyTime, SmartspaceRule } from '@/api/model/smart-club-api'
import { format } from '@/common/helpers/format'
import { midnight } from '@/common/helpers/midnight'
import { legibleTranslation as translation } from '@/common/translation'
import { dateFormat, dateToDateString } from '@/core/filter'

const slotMinutes = 30

const minutesOf = (clock: string) => {
  const [hours, minutes] = clock.split(':').map(Number)
  return hours * 60 + minutes
}

const clockOf = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** Local time of a day; 24:00 is the next day's midnight. */
const timeAt = (day: number, clock: string) => new Date(day).setHours(0, minutesOf(clock), 0, 0)

export interface Day {
  /** Days from today. */
  id: number
  /** Its first moment. Month and day alone would be ambiguous around New Year. */
  time: number
  date: string
  dayOfWeek: string
  isCanClick: boolean
}

const monthDay = (time: number) => dateToDateString(time, 'MM-DD')

/**
 * The days that can be booked ahead. A renewal goes on where the booking ends, so only that day is open to it, and none
 * once the booking is over: what is left of the day would be another booking.
 */
export function dateList(
  { preMaxOrderDay, openWeekdays }: Pick<SmartspaceRule, 'preMaxOrderDay' | 'openWeekdays'>,
  renewStartTime?: number,
): Day[] {
  const isOpen = (day: number) =>
    !renewStartTime || (renewStartTime > Date.now() && midnight(0, renewStartTime) === day)
  return Array.from({ length: preMaxOrderDay ?? 0 }, (_, id) => {
    const time = midnight(id)
    const weekday = new Date(time).getDay()
    return {
      id,
      time,
      date: monthDay(time),
      dayOfWeek: ['周日', '周一', '周二', '周三', '周四', '周五', '周六'][weekday],
      isCanClick: (openWeekdays ?? []).map(Number).includes(weekday || 7) && isOpen(time),
    }
  })
}

export interface Slot {
  beginTime: string
  endTime: string
  /** Why it can't be had. */
  status?: BusyTime['status']
}

type OpenHours = Pick<SmartspaceRule, 'openBeginTime' | 'openEndTime'>

/** A day's half hours; today's begin with the next one. */
export function openTimeList(day: number, { openBeginTime, openEndTime }: OpenHours): Slot[] {
  if (!openBeginTime || !openEndTime) return []
  const now = new Date()
  const earliest = day === midnight() ? now.getHours() * 60 + now.getMinutes() : 0
  const end = Math.floor(minutesOf(openEndTime) / slotMinutes) * slotMinutes
  const slots: Slot[] = []
  let begin = Math.ceil(Math.max(minutesOf(openBeginTime), earliest) / slotMinutes) * slotMinutes
  for (; begin < end; begin += slotMinutes) {
    slots.push({ beginTime: clockOf(begin), endTime: clockOf(begin + slotMinutes) })
  }
  return slots
}

export const withBusyTimes = (slots: Slot[], busyTimes: BusyTime[]): Slot[] =>
  slots.map((slot) => {
    const isIt = ({ beginTime, endTime }: BusyTime) => beginTime === slot.beginTime && endTime === slot.endTime
    return { ...slot, status: busyTimes.find(isIt)?.status }
  })

/** An unbroken run, by the begins of its first and last slot. One of a single slot has no end yet. */
export interface Run {
  start?: string
  end?: string
}

export const slotsOf = (slots: Slot[], { start, end = start }: Run) =>
  start ? slots.filter(({ beginTime }) => beginTime >= start && beginTime <= end!) : []

/** The run that lies between two times of a day. */
export const runBetween = (begin: number, end: number): Run => {
  const start = dateToDateString(begin, 'HH:mm')
  const last = dateToDateString(end - slotMinutes * 60_000, 'HH:mm')
  return { start, end: last === start ? undefined : last }
}

export interface Limits {
  /** The longest run, in minutes. */
  maxTime: number
  /** Minutes that must stay free after a run, if any. */
  cleanTime: number
  /** The run goes on from a booking, so its start stays. */
  isRenewal: boolean
}

export interface Tapped {
  run: Run
  /** Why the run is not what the resident has tapped. */
  refusal?: 'occupied' | 'cleaning' | 'too-long'
}

function move({ start, end }: Run, tapped: string, isRenewal: boolean): Run {
  if (!start) return { start: tapped }
  if (tapped > start) return { start, end: tapped }
  if (tapped === start) return end || isRenewal ? { start } : {}
  return isRenewal ? { start, end } : { start: tapped }
}

export const isBusy = ({ status }: Slot) => status === 'ALREADY_USED' || status === 'CLEAN_TIME'

export function tapSlot(slots: Slot[], before: Run, tapped: string, limits: Limits): Tapped {
  const { maxTime, cleanTime, isRenewal } = limits
  const run = move(before, tapped, isRenewal)
  const chosen = slotsOf(slots, run)
  if (!chosen.length) return { run }
  if (chosen.some(isBusy)) return { run: { start: run.start }, refusal: 'occupied' }

  // The last slot of the day has the night to be cleaned in.
  const lastToClean = slots.indexOf(chosen[chosen.length - 1]) + Math.ceil(cleanTime / slotMinutes)
  if (cleanTime && isBusy(slots[Math.min(lastToClean, slots.length - 1)])) {
    return { run: run.end || isRenewal ? { start: run.start } : {}, refusal: 'cleaning' }
  }

  if (chosen.length * slotMinutes <= maxTime) return { run }
  const last = chosen[Math.floor(maxTime / slotMinutes) - 1]?.beginTime
  return { run: { start: run.start, end: last === run.start ? undefined : last }, refusal: 'too-long' }
}

/** Lengths of time as texts name them: 2, 1.5. */
export const hoursOf = (minutes: number) => minutes / 60

/** A length of time in hours: 1.5. */
export const hoursText = (begin?: number | null, end?: number | null) =>
  begin && end ? ((end - begin) / 3_600_000).toFixed(1) : translation.default_text

export const timeText = (time: number | null | undefined, pattern: string) =>
  dateFormat([time, pattern]) || translation.default_text

/** 09:00-22:00, or as much as is known of it. */
export function periodText(from?: string, to?: string) {
  const unknown = translation.default_text
  if (from && to) return `${from}-${to}`
  return from || to ? `${from || unknown} - ${to || unknown}` : unknown
}

export const refusalText = (refusal: NonNullable<Tapped['refusal']>, { maxTime, cleanTime, isRenewal }: Limits) => {
  if (refusal === 'occupied') return translation.smartclub_choose_non_compliance_time
  if (refusal === 'cleaning') {
    return format(translation.smartclub_choose_cleaning_up_time, { time: hoursOf(cleanTime).toFixed(1) })
  }
  return isRenewal
    ? format(translation.smartclub_renew_appointment_max_time_tips, { time: hoursOf(maxTime).toFixed(1) })
    : format(translation.smartclub_choose_max_appointment_time, { time: hoursOf(maxTime) })
}

/** Why the chosen slots can't be booked; empty when they can. */
export function shortfall(chosen: Slot[], minTime: number) {
  if (!chosen.length) return translation.smartclub_choose_empty_time
  if (chosen.length * slotMinutes >= (minTime ?? 0)) return ''
  return format(translation.smartclub_choose_min_appointment_time, { time: hoursOf(minTime) })
}

/** What the picker hands over. */
export interface ChosenTime {
  appointmentBeginTime: number
  appointmentEndTime: number
  /** In hours. */
  totalTime: number
}

export const totalTimeOf = (chosen: Slot[]) => hoursOf(chosen.length * slotMinutes)

export const chosenTime = (day: number, chosen: Slot[]): ChosenTime => ({
  appointmentBeginTime: timeAt(day, chosen[0].beginTime),
  appointmentEndTime: timeAt(day, chosen[chosen.length - 1].endTime),
  totalTime: totalTimeOf(chosen),
})
