import { DAY, lastYear, yesterday } from './moments'
import { whole } from './random'

const series = (count: number, start: number, step: number) =>
  Array.from({ length: count }, (_, index) => ({
    startTime: start + index * step,
    endTime: start + (index + 1) * step,
    value: whole(1, 100),
  }))

export const daySeries = () => series(49, yesterday, DAY / 48)

export const yearSeries = () => series(366, lastYear, DAY)
