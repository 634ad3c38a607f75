import { legibleTranslation as translation } from './base-translation'
import { midnight } from './helpers/midnight'
import { dateFormat, toTime } from '@/core/filter'

/**
 * When something was announced: 今天 09:05, 昨天 23:59, and any other day by the pattern; "" for no time.
 * The forum counts minutes and hours instead: `timestampNeighBorhoodFormat`.
 */
export function relativeTime(time: Parameters<typeof toTime>[0], pattern: string) {
  const day = midnight(0, toTime(time))
  if (day === midnight()) return `${translation.time_today} ${dateFormat([time, 'HH:mm'])}`
  if (day === midnight(-1)) return `${translation.time_yesterday} ${dateFormat([time, 'HH:mm'])}`
  return dateFormat([time, pattern])
}
