import { dateToDateString } from '@/core/filter'
import { midnight } from '@/common/helpers/midnight'

/** Today and the days after it, as "YYYY.MM.DD". */
export const nextDays = (count: number) =>
  Array.from({ length: count }, (_, later) => dateToDateString(midnight(later), 'YYYY.MM.DD'))

/** What a wheel offers: the part after `start` of all days that begin with it, once each. */
export const partsAfter = (days: string[], start: string) => [
  ...new Set(days.filter((day) => day.startsWith(start)).map((day) => day.slice(start.length).split('.')[0])),
]
