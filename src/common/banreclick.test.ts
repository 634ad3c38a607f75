/*
 * Runs the directive's hooks by hand on bare event targets, with fake timers in place of the
 * one-second wait. The guard is attached before the click handler, as in Vue, so it can stop a tap
 * first.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { DirectiveBinding, VNode } from 'vue'
import { preventReClick } from './banreclick'

afterEach(() => vi.useRealTimers())

type Hook = (element: HTMLElement, binding: DirectiveBinding, vnode: VNode, previous: null) => void

function guardedButton() {
  const element = new EventTarget() as HTMLElement
  const run = (hook: unknown, value?: number) =>
    (hook as Hook)(element, { value } as DirectiveBinding, {} as VNode, null)
  run(preventReClick.created)
  const onClick = vi.fn()
  element.addEventListener('click', onClick)
  return {
    onClick,
    tap: () => element.dispatchEvent(new Event('click', { cancelable: true })),
    leave: () => run(preventReClick.unmounted),
  }
}

it('drops taps on all guarded elements for a second after one', () => {
  vi.useFakeTimers()
  const [first, second] = [guardedButton(), guardedButton()]
  first.tap()
  first.tap()
  second.tap()
  // Created after the first tap, it isn't among the elements put to sleep, so its own tap counts.
  const late = guardedButton()
  late.tap()
  expect([first, second, late].map(({ onClick }) => onClick.mock.calls.length)).toEqual([1, 0, 1])
  vi.advanceTimersByTime(1000)
  second.tap()
  expect(second.onClick).toHaveBeenCalledTimes(1)
  // The tap before put it to sleep; unmounting removes the guard, so the next tap passes at once.
  second.leave()
  second.tap()
  expect(second.onClick).toHaveBeenCalledTimes(2)
})
