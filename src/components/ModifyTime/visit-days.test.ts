import { afterEach, expect, it, vi } from 'vitest'
import { nextDays, partsAfter } from './visit-days'

afterEach(() => vi.useRealTimers())

it.each([
  ['2024-02-28T23:59', '2024.', ['02', '03'], '2024.02.', ['28', '29']],
  ['2023-02-28T00:00', '2023.', ['02', '03'], '2023.03.', ['01', '02', '03', '04', '05', '06']],
  ['2024-12-28T12:00', '2025.', ['01'], '2025.01.', ['01', '02', '03']],
])('offers the week that begins on %s', (now, year, months, month, dates) => {
  vi.useFakeTimers({ now: new Date(now) })
  const days = nextDays(7)
  expect(days).toHaveLength(7)
  expect(partsAfter(days, year)).toEqual(months)
  expect(partsAfter(days, month)).toEqual(dates)
})
