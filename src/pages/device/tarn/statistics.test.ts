/*
 * Checks the time windows asked for a device's history against moments built in local time, the
 * way the code under test reckons them. Comparing entries instead of objects makes the order of
 * the fields part of the check.
 */
import { expect, test } from 'vitest'
import { dayQuery, oneYearBefore, yearQuery } from './statistics'

/**
 * Takes months from 1, where `Date` counts them from 0.
 */
const at = (...parts: [number, number, number, number?, number?]) => {
  const [year, month, ...rest] = parts
  return new Date(year, month - 1, ...rest).getTime()
}

test('a day reaches back to the same time yesterday, in averages of ten minutes', () => {
  const now = at(2024, 3, 15, 14, 30)
  expect(Object.entries(dayQuery('a1', 'CO2', now))).toEqual([
    ['statisticType', 3],
    ['intervalTime', 10],
    ['target', 'a1'],
    ['identifier', 'CO2'],
    ['startTime', at(2024, 3, 14, 14, 30)],
    ['endTime', now - 1],
  ])
})

test('a year holds whole days and ends yesterday', () => {
  expect(Object.entries(yearQuery('a1', 'CO2', at(2024, 3, 15, 14, 30)))).toEqual([
    ['target', 'a1'],
    ['identifier', 'CO2'],
    ['startTime', at(2023, 3, 15)],
    ['endTime', at(2024, 3, 15) - 1],
  ])
})

test('a year before the leap day is the last day of that February', () => {
  expect(oneYearBefore(at(2024, 2, 29, 9))).toBe(at(2023, 2, 28, 9))
})
