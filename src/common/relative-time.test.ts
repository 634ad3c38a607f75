import { expect, it, vi } from 'vitest'
import { midnight } from './helpers/midnight'
import { relativeTime } from './relative-time'

it.each([
  [new Date(2024, 2, 1, 0, 5).getTime(), '今天 00:05'],
  [String(new Date(2024, 2, 1, 23, 59).getTime()), '今天 23:59'],
  [new Date(2024, 1, 29, 23, 59).getTime(), '昨天 23:59'],
  [new Date(2024, 1, 28, 9, 5).getTime(), '2024-02-28 09:05'],
  [new Date(2024, 2, 2).getTime(), '2024-03-02 00:00'],
  [null, ''],
  ['', ''],
])('%s reads "%s"', (time, text) => {
  vi.setSystemTime(new Date(2024, 2, 1, 9))
  expect(relativeTime(time, 'YYYY-MM-DD HH:mm')).toBe(text)
})

it('counts days across the end of a year', () => {
  expect(midnight(3, new Date(2024, 11, 30, 18))).toBe(new Date(2025, 0, 2).getTime())
})
