import { DAY, lastYear, yesterday } from './moments'

/** Whole numbers from 1 to 100; formaldehyde lives in hundredths. */
const rounded = (value: number) => (value < 1 ? Number(value.toFixed(3)) : Math.min(Math.round(value), 100))

/** Swings gently about the usual reading, as the air of a room does. */
const series = (count: number, start: number, step: number, usual: number) =>
  Array.from({ length: count }, (_, index) => ({
    startTime: start + index * step,
    endTime: start + (index + 1) * step,
    value: rounded(usual * (1 + 0.1 * Math.sin((index / count) * 2 * Math.PI) + 0.1 * Math.random())),
  }))

export const daySeries = (usual: number) => series(49, yesterday, DAY / 48, usual)

export const yearSeries = (usual: number) => series(366, lastYear, DAY, usual)
