/*
 * Checks the countdown on fake timers, moving the system clock apart from them to imitate sleep
 * and a clock that is set back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCountdown } from './useCountdown'

const onEnd = vi.fn()
/**
 * Shared by all tests; once stopped it runs nothing more, so the test that stops it has to come
 * last.
 */
const scope = effectScope()

beforeEach(() => {
  vi.useFakeTimers()
  onEnd.mockClear()
})
afterEach(() => vi.useRealTimers())

const countdown = () => scope.run(() => useCountdown(onEnd))!

test('counts by the clock, also over the time that the web view has slept', () => {
  const { left, start } = countdown()
  start(50)
  expect(left.value).toBe(50)
  vi.advanceTimersByTime(1000)
  expect(left.value).toBe(49)
  vi.setSystemTime(Date.now() + 30_400)
  vi.advanceTimersByTime(1000)
  expect(left.value).toBe(18)
  // 32.4 seconds have gone by, leaving 17.6, shown as 18. The next tick comes after 600 ms, and
  // the rest fall on whole seconds.
  vi.advanceTimersByTime(17_600)
  expect([left.value, onEnd.mock.calls.length]).toEqual([0, 1])
})

test('gains no time from a clock that is set back', () => {
  const { left, start } = countdown()
  start(50)
  vi.setSystemTime(Date.now() - 3_600_000)
  vi.advanceTimersByTime(10_000)
  // The first tick after the jump is held at 50, and nine more lead to 41.
  expect(left.value).toBeGreaterThan(38)
  expect(left.value).toBeLessThan(42)
})

test('begins anew, and ends without a word when stopped or left', () => {
  const { left, start, stop } = countdown()
  start(2)
  vi.advanceTimersByTime(1500)
  start(2)
  vi.advanceTimersByTime(1500)
  expect(left.value).toBe(1)
  stop()
  expect(left.value).toBe(0)
  start(2)
  scope.stop()
  vi.advanceTimersByTime(5000)
  expect(onEnd).not.toHaveBeenCalled()
})
