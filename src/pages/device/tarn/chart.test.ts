/*
 * Checks the chart's axes, ticks, colours and line against the real table of readings, so a
 * changed limit there shows up here.
 */
import { expect, test } from 'vitest'
import { colorStops, linePath, nearest, type Point, timeText, timeTicks, toPoints, valueSpan, valueTicks } from './chart'
import { levelAt, type Reading, readings } from './readings'

const reading = (id: Reading['id']) => readings.find((one) => one.id === id)!
/**
 * The index serves as the time, which makes the expected points easy to read.
 */
const records = (...values: (number | string)[]) => values.map((value, index) => ({ startTime: index, value }))
const names = { level_excellent: 'A', level_good: 'B', level_middle: 'C', level_poor: 'D' }

// Halves go away from zero, so -0.25 becomes -0.3. A value without a number drops its whole point.
test('points keep their order and get the decimals of their reading', () => {
  expect(toPoints(reading('ch2o'), records('0.04567', 0.0005))).toEqual([[0, 0.046], [1, 0.001]])
  expect(toPoints(reading('temperature'), records('23.25', -0.25, 'none'))).toEqual([[0, 23.3], [1, -0.3]])
})

// Temperature ends at 25.7 + 10, rounded up to 36. For co2 a least value of 420.4 lowers the start
// to 420, while 650 leaves it at 450. The 500 of pm10 doesn't stretch its axis.
test.each<[Reading['id'], number[], number, number]>([
  ['temperature', [18.2, 25.7], 0, 36],
  ['humidity', [40, 60], 0, 100],
  ['co2', [420.4, 900], 420, 1201],
  ['co2', [650, 700], 450, 1201],
  ['ch2o', [0.02], 0, 0.15],
  ['pm10', [500], 0, 181],
])('the axes of %s for %j run from %d to %d', (id, values, from, to) => {
  expect(valueSpan(reading(id), records(...values))).toEqual([from, to])
})

// A span of 36 takes steps of 10, the first size that gives at most five: 36 / 5 is 7.2, 36 / 10
// is 3.6. Without a medium mark pm10 has three ticks.
test.each<[Reading['id'], [number, number], string[]]>([
  ['temperature', [0, 36], ['0', '10', '20', '30']],
  ['humidity', [0, 100], ['0%', '20%', '40%', '60%', '80%', '100%']],
  ['co2', [420, 1201], ['A 600', 'B 800', 'C 1000', 'D 1200']],
  ['pm10', [0, 181], ['A 50', 'B 150', 'D 180']],
])('%s names its ticks', (id, span, texts) => {
  expect(valueTicks(reading(id), span, names).map(({ left, right }) => `${left} ${right}`.trim())).toEqual(texts)
})

test('times read as the range asks', () => {
  const time = new Date(2024, 2, 7, 9, 5).getTime()
  expect([timeText(time, 'day'), timeText(time, 'year')]).toEqual(['09:05', '3/7'])
  expect(timeTicks([0, 100])).toEqual([0, 25, 50, 75, 100])
})

// These are the limits of the line, not those that rate a single reading: 0.0495 is already good
// here.
test.each<[Reading['id'], number, string]>([
  ['ch2o', 0.049, 'level_excellent'],
  ['ch2o', 0.0495, 'level_good'],
  ['ch2o', 0.08, 'level_middle'],
  ['ch2o', 0.1, 'level_poor'],
  ['pm25', 15, 'level_excellent'],
  ['pm25', 75, 'level_middle'],
  ['voc', 199.1, 'level_poor'],
  ['co2', 600, 'level_good'],
  ['co2', 1000, 'level_poor'],
  ['pm10', 50, 'level_good'],
  ['pm10', 150, 'level_poor'],
])('the line of %s at %d is %s', (id, value, level) => {
  expect(levelAt(reading(id).levels!.bands, value)).toBe(level)
})

// 150 lies at 0.25 from the top and 50 at 0.75; half the line's width adds 0.006 to each. Every
// offset comes twice, which makes the colour change sharp.
test('the line changes its colour at the limits, from the top down', () => {
  const stops = colorStops(reading('pm10').levels!.bands, [0, 200])
  expect(stops.map(({ offset, color }) => [offset.toFixed(2), color])).toEqual([
    ['0.26', '#f65b49'],
    ['0.26', '#FBD94F'],
    ['0.76', '#FBD94F'],
    ['0.76', '#5ED451'],
  ])
})

// The second stretch is flat, so the tangent at the middle point is 0 and the curve doesn't rise
// above 10 before levelling off.
test('a line passes through every point and stays between their values', () => {
  const points: Point[] = [[0, 0], [50, 10], [100, 10]]
  expect(linePath(points, [0, 100], [0, 10])).toBe(
    'M0.0 1000.0C166.7 1000.0 333.3 0.0 500.0 0.0C666.7 0.0 833.3 0.0 1000.0 0.0',
  )
})

// At 0.3 the middle point is 0.2 away and the first 0.3, so the middle one wins.
test('a finger finds the nearest point', () => {
  const points: Point[] = [[0, 1], [50, 2], [100, 3]]
  expect([0.2, 0.3, 0.9].map((place) => nearest(points, place, [0, 100])[1])).toEqual([1, 2, 3])
})
