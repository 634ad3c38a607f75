/*
 * Turns the days and slots that can be booked for a work order into short texts for the resident.
 * A day is parsed first and then named by its distance from today or by its weekday; a missing
 * day, hour or count of places is shown as the default text.
 */
import type { AppointmentDay, AppointmentSlot } from '@/api/model/work-order-api'
import { legibleTranslation as translation } from '@/common/translation'
import { dateToDateString, toTime } from '@/core/filter'

/**
 * Indexed by getDay(), which counts from 0 for Sunday, so Sunday has to stand first.
 */
const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** The backend writes days as YYYYMMDD, at times as a number. */
const toDate = (date: AppointmentDay['date']) =>
  new Date(toTime(String(date).replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3')))

function nameOfDay(date: Date) {
  const today = new Date()
  // The Date constructor rolls over: day 32 of a month with 31 days is the first of the next one,
  // so the ends of months and years need no case of their own.
  const tomorrow = new Date(today.getFullYear(), today.getMonth(), today.getDate() + 1)
  if (date.toDateString() === today.toDateString()) return '今天'
  return date.toDateString() === tomorrow.toDateString() ? '明天' : weekdays[date.getDay()]
}

export function getDateString({ date }: Pick<AppointmentDay, 'date'>) {
  const day = date ? toDate(date) : new Date(NaN)
  return Number.isNaN(day.getTime()) ? translation.default : `${dateToDateString(day, 'M-DD')}（${nameOfDay(day)}）`
}

const hours = ({ startTime, endTime }: AppointmentSlot) =>
  `${startTime ?? translation.default}~${endTime ?? translation.default}`

/** The lines of a slot; without a count of places nobody knows whether it can be had. */
export function getTimeDotAndRemainString(slot: AppointmentSlot): string[] {
  // The loose comparison catches undefined as well as null, while 0 goes on to be shown as full.
  if (slot.remaining == null) return [translation.default]
  return slot.remaining === 0 ? [hours(slot), '已约满'] : [hours(slot)]
}

export const describeSlot = ({ date }: AppointmentDay, slot: AppointmentSlot) =>
  `${dateToDateString(toDate(date), 'M月D日')} ${hours(slot)}`
