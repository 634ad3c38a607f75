import type { ObjectDirective } from 'vue'

/** Every guarded element there is, those of kept-alive screens included. */
const pointDoms = new Set<HTMLElement>()
const asleep = new Set<HTMLElement>()

const guards = new WeakMap<HTMLElement, (event: Event) => void>()

/**
 * After a tap on one guarded element, all of them drop taps for a second, or for the milliseconds given.
 * Belongs on the element that handles the tap: a dropped tap would otherwise reach the handler around it.
 */
export const preventReClick: ObjectDirective<HTMLElement, number | undefined> = {
  // Vue adds the element's own handlers after this, so the guard hears every tap first.
  created(element, { value }) {
    const guard = (event: Event) => {
      if (asleep.has(element)) {
        event.stopImmediatePropagation()
        event.preventDefault()
        return
      }
      pointDoms.forEach((guarded) => asleep.add(guarded))
      setTimeout(() => asleep.clear(), value || 1000)
    }
    guards.set(element, guard)
    element.addEventListener('click', guard, true)
    pointDoms.add(element)
  },
  unmounted(element) {
    element.removeEventListener('click', guards.get(element)!, true)
    pointDoms.delete(element)
    asleep.delete(element)
  },
}
