/*
 * Checks that the prompt goes by the calendar day and not by hours passed.
 */
import { expect, test } from 'vitest'
import { isPromptDue } from './prompt-day'

/**
 * Months count from 0, so 4 is May.
 */
const at = (day: number, hour: number) => new Date(2024, 4, day, hour)
const kept = (time: unknown) => JSON.stringify({ time, count: 1 })

// A record without a usable time gives an invalid date, which equals no day and is due. Unreadable
// text gives no record and isn't.
test.each([
  ['earlier today', kept(at(10, 0).getTime()), false],
  ['later today', kept(at(10, 23).getTime()), false],
  ['as text', kept(String(at(10, 1).getTime())), false],
  ['yesterday, an hour ago', kept(at(9, 23).getTime()), true],
  ['tomorrow: the clock was turned back', kept(at(11, 0).getTime()), true],
  ['no usable time', kept('yesterday'), true],
  ['no time', '{}', true],
  ['nothing kept', '', false],
  ['no JSON', 'today', false],
])('%s', (_, record, isDue) => {
  expect(isPromptDue(record, at(10, 0))).toBe(isDue)
})
