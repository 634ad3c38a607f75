import { type Band, type Level, levelColors, type Reading } from './readings'
import type { Range } from './statistics'
import type { StatisticsPoint } from '@/api/model/device-api'
import { roundHalfAway } from '@/common/helpers/round'
import { dateToDateString } from '@/core/filter'

/** Time and value. */
export type Point = [time: number, value: number]
export type Span = [from: number, to: number]

const numberOf = ({ value }: StatisticsPoint) => Number.parseFloat(String(value))
const hasNumber = (record: StatisticsPoint) => !Number.isNaN(numberOf(record))

/** Values get one decimal; formaldehyde lives in thousandths. */
export const toPoints = ({ id }: Reading, records: StatisticsPoint[]): Point[] =>
  records
    .filter(hasNumber)
    .map((record) => [record.startTime, roundHalfAway(numberOf(record), id === 'ch2o' ? 3 : 1)])

/** From where to where the value axes run, by the values as the backend sent them. */
export function valueSpan({ id, levels }: Reading, records: StatisticsPoint[]): Span {
  const values = records.filter(hasNumber).map(numberOf)
  const [least, most] = [Math.min(...values), Math.max(...values)]
  if (id === 'humidity') return [0, 100]
  if (!levels) return [0, Math.ceil(most + 10)]
  if (id !== 'co2') return [0, levels.maxYValue]
  return [least < 600 ? Math.floor(least) : 450, levels.maxYValue]
}

export interface Tick {
  at: number
  left: string
  right: string
}

const steps = [1, 2, 5, 10, 20, 50, 100]

/** `names` are what the axis calls the four levels. */
export function valueTicks({ id, levels }: Reading, [from, to]: Span, names: Record<Level, string>): Tick[] {
  if (levels) {
    const { excellent, good, medium, poor } = levels
    const marks: [number | undefined, Level][] = [
      [excellent, 'level_excellent'],
      [good, 'level_good'],
      [medium, 'level_middle'],
      [poor, 'level_poor'],
    ]
    return marks.flatMap(([at, level]) => (at === undefined ? [] : { at, left: names[level], right: String(at) }))
  }
  const step = steps.find((size) => (to - from) / size <= 5) ?? 1000
  const count = Math.floor((to - from) / step) + 1
  return Array.from({ length: count }, (_, index) => {
    const at = from + index * step
    return { at, left: id === 'humidity' ? `${at}%` : String(at), right: '' }
  })
}

export const timeText = (time: number, range: Range) => dateToDateString(time, range === 'day' ? 'HH:mm' : 'M/D')

/** Both ends and what lies evenly between them. */
export const timeTicks = ([from, to]: Span) => [0, 1, 2, 3, 4].map((quarter) => from + ((to - from) * quarter) / 4)

/** The side of the square in which lines are drawn, whatever the shape of the chart. */
export const side = 1000

export const across = (value: number, [from, to]: Span) => (value - from) / (to - from)

/** What lies beyond the axes runs along their end, so that an alarming value doesn't leave the chart. */
export const upwards = (value: number, span: Span) => 1 - Math.min(Math.max(across(value, span), 0), 1)

/** A smooth line through all points that never swings beyond their values. */
export function linePath(points: Point[], times: Span, values: Span) {
  const xy = points.map(([time, value]) => [side * across(time, times), side * upwards(value, values)])
  const slopes = xy.slice(1).map(([x, y], index) => (y - xy[index][1]) / (x - xy[index][0] || 1))
  const tangents = xy.map((_, index) => {
    const [before, after] = [slopes[index - 1] ?? 0, slopes[index] ?? 0]
    return before * after > 0 ? (2 * before * after) / (before + after) : 0
  })
  const text = (...numbers: number[]) => numbers.map((number) => number.toFixed(1)).join(' ')
  return xy.reduce((path, [x, y], index) => {
    if (!index) return `M${text(x, y)}`
    const [fromX, fromY] = xy[index - 1]
    const third = (x - fromX) / 3
    const controls = [fromX + third, fromY + third * tangents[index - 1], x - third, y - third * tangents[index]]
    return `${path}C${text(...controls, x, y)}`
  }, '')
}

/** Half the width of the drawn line: with it a line that runs right on a limit has one colour. */
const halfLine = 6

/** Colours from the chart's top to its bottom, in its own square. */
export function colorStops(bands: Band[], values: Span) {
  const edges = [...bands].reverse().map(([level, end, isEndIncluded], index, all) => {
    const offset = side * (1 - across(end, values)) + (isEndIncluded ? -halfLine : halfLine)
    return { offset: Math.min(Math.max(offset / side, 0), 1), above: all[index - 1]?.[0] ?? 'level_poor', below: level }
  })
  return edges.flatMap(({ offset, above, below }) => [
    { offset, color: levelColors[above] },
    { offset, color: levelColors[below] },
  ])
}

/** The point whose time is nearest to a place on the time axis, from 0 to 1. */
export function nearest(points: Point[], place: number, times: Span) {
  const distance = ([time]: Point) => Math.abs(across(time, times) - place)
  return points.reduce((best, point) => (distance(point) < distance(best) ? point : best))
}
