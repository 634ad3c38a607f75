/** A delete key that is held goes on deleting until the finger lifts or leaves it. */
export function useHeldDelete(handleDelete: () => void) {
  let timeOutEvent: number | undefined
  let press: number | undefined
  let hasRepeated = false

  function stop() {
    clearTimeout(timeOutEvent)
    clearInterval(press)
  }

  function longPress() {
    press = window.setInterval(() => {
      hasRepeated = true
      handleDelete()
    }, 300)
  }

  function gtouchstart() {
    stop()
    hasRepeated = false
    timeOutEvent = window.setTimeout(longPress, 500)
  }

  /** No thumb lies quite still. */
  function gtouchmove({ currentTarget, targetTouches: [{ clientX, clientY }] }: TouchEvent) {
    if (!(currentTarget as Element).contains(document.elementFromPoint(clientX, clientY))) stop()
  }

  function gtouchend(event: TouchEvent) {
    stop()
    // The lift ends the deleting; it is no tap that deletes once more.
    if (hasRepeated) event.preventDefault()
  }

  return { gtouchstart, gtouchmove, gtouchend, stop }
}
