/*
 * Checks how times and days are read from bracketed text, shown again and toggled, including what
 * unreadable input turns into.
 */
import { expect, test } from 'vitest'
import { daysFrom, nameOfDays, timesFrom, timeText, toggleDay } from './time-condition'

test.each([
  ['[08:05]', '08:05'],
  ['[16:00-17:00]', '16:00-17:00'],
  ['[0:5]', '00:05'],
  ['08:05', '08:05'],
  ['[]', '09:30'],
  [undefined, '09:30'],
  ['[24:00]', '09:30'],
  ['[soon]', '09:30'],
  ['[08:00-later]', '08:00-09:30'],
])('the time %s opens as %s', (given, shown) => {
  expect(timeText(timesFrom(given))).toBe(shown)
})

// Empty entries must go before the conversion, as Number('') would add a day 0. The 9 stays: the
// range isn't checked.
test.each([
  ['[3, 1,2]', [3, 1, 2]],
  ['[]', []],
  [undefined, []],
  ['[1,x,,9]', [1, 9]],
])('the days %s', (given, days) => {
  expect(daysFrom(given)).toEqual(days)
})

test('days find their place in the week, and some lists have a name', () => {
  const week = [5, 7, 1, 2, 3, 4].reduce(toggleDay, [])
  expect(week).toEqual([1, 2, 3, 4, 5, 7])
  expect(nameOfDays(week)).toBeUndefined()
  // Toggling returns a new list, so week still holds six days for each check below.
  expect(nameOfDays(toggleDay(week, 7))).toBe('workday')
  expect(nameOfDays(toggleDay(week, 6))).toBe('everyday')
  expect(toggleDay(week, 3)).toEqual([1, 2, 4, 5, 7])
})
