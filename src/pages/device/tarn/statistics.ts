import device, { type StatisticsPoint } from '@/api/model/device-api'

export type Range = 'day' | 'year'

export function oneDayBefore(time: number) {
  const date = new Date(time)
  return date.setDate(date.getDate() - 1)
}

/** Of the 29th of February the 28th. */
export function oneYearBefore(time: number) {
  const date = new Date(time)
  const day = date.getDate()
  date.setFullYear(date.getFullYear() - 1)
  return date.getDate() === day ? date.getTime() : date.setDate(0)
}

export function dayQuery(target: string, identifier: string, now: number) {
  return { statisticType: 3, intervalTime: 10, target, identifier, startTime: oneDayBefore(now), endTime: now - 1 }
}

export function yearQuery(target: string, identifier: string, now: number) {
  const today = new Date(now).setHours(0, 0, 0, 0)
  return { target, identifier, startTime: oneYearBefore(today), endTime: today - 1 }
}

/** The history of one reading: averages of ten minutes for the last day, or the days of the last year. */
export async function fetchHistory(range: Range, address: string, identifier: string): Promise<StatisticsPoint[]> {
  if (range === 'day') {
    const { result } = await device.getStatisticForDay(dayQuery(address, identifier, Date.now()))
    return result?.dataList ?? []
  }
  const { result } = await device.getStatisticForYear(yearQuery(address, identifier, Date.now()))
  return result?.elements ?? []
}
