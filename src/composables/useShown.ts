import { onActivated, onBeforeUnmount, onDeactivated, onMounted } from 'vue'

/** Runs `start` whenever the screen is shown, and what it returns when the screen is hidden or gone. */
export function whileShown(start: () => (() => void) | void) {
  let stop: (() => void) | void
  let isShown = false

  const show = () => {
    // A kept screen is both mounted and activated on its first showing.
    if (isShown) return
    isShown = true
    stop = start()
  }
  const hide = () => {
    isShown = false
    stop?.()
    stop = undefined
  }

  onMounted(show)
  onActivated(show)
  onDeactivated(hide)
  onBeforeUnmount(hide)
}
