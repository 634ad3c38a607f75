interface Pulls {
  /** Whether pulling down does anything at all, and whether it does right now. */
  hasPullDown: boolean
  canPullDown(): boolean
  pulledDown(distance: number): void
  letGo(): void
  /** The finger went well beyond the end of the content. */
  pulledUp(): void
}

const beyondEnd = 60
/** The browser keeps the first pixels of a move to itself; without them the content doesn't jump. */
const heldBack = 15

type Press = MouseEvent | TouchEvent

const pointOf = (event: Press) => ('touches' in event ? event.touches[0] : event)

export const isAtEnd = (scroller: HTMLElement, ahead = 0) =>
  scroller.scrollHeight - scroller.scrollTop - scroller.clientHeight <= ahead + 1

/** A list or text box inside the content that is scrolled itself takes the gesture. */
function isInnerScrolled(from: EventTarget | null, scroller: HTMLElement) {
  for (let element = from as HTMLElement | null; element && element !== scroller; element = element.parentElement) {
    if (element.scrollTop > 0) return true
  }
  return false
}

/** A dialog that a row has opened lies within the content, but does not move with it. */
function isInDialog(from: EventTarget | null, scroller: HTMLElement) {
  const dialog = (from as Element).closest('[role=dialog]')
  return dialog !== null && scroller.contains(dialog)
}

/** Tells pulls beyond the ends of a natively scrolled element from its scrolling, for finger and mouse. */
export function watchPulls(scroller: HTMLElement, pulls: Pulls) {
  let start: { x: number; y: number; canPull: boolean } | undefined
  let kind: 'down' | 'scroll' | 'across' | undefined
  let endReachedAt: number | undefined
  let isWaitingAtTop: boolean | undefined

  function press(event: Press) {
    const { clientX: x, clientY: y } = pointOf(event)
    const canPull = pulls.hasPullDown && pulls.canPullDown() && scroller.scrollTop <= 0
    start = { x, y, canPull: canPull && !isInnerScrolled(event.target, scroller) }
    kind = endReachedAt = undefined
  }

  function move(event: Press) {
    if (!start) return
    const { clientX: x, clientY: y } = pointOf(event)
    if (!kind) {
      const [across, down] = [Math.abs(x - start.x), y - start.y]
      if (!across && !down) return
      kind = across > Math.abs(down) ? 'across' : down > 0 && start.canPull && event.cancelable ? 'down' : 'scroll'
      start.y += Math.min(heldBack, Math.max(0, down))
    }
    if (kind === 'down') {
      event.preventDefault()
      pulls.pulledDown(Math.max(0, y - start.y))
    }
    if (kind === 'scroll') watchEnd(y)
  }

  function watchEnd(y: number) {
    if (!isAtEnd(scroller)) endReachedAt = undefined
    else if (endReachedAt === undefined) endReachedAt = y
    else if (endReachedAt - y > beyondEnd) {
      endReachedAt = -Infinity
      pulls.pulledUp()
    }
  }

  function release() {
    if (kind === 'down') pulls.letGo()
    start = kind = undefined
  }

  function touchStart(event: TouchEvent) {
    // A second finger changes nothing about what the first has begun.
    if (event.touches.length > 1 || isInDialog(event.target, scroller)) return
    press(event)
    // A row that is redrawn away under the finger still hears the finger leave; the list doesn't.
    event.target!.addEventListener('touchend', release)
    event.target!.addEventListener('touchcancel', release)
  }

  function mouseDown(event: MouseEvent) {
    if (event.button || isInDialog(event.target, scroller)) return
    press(event)
    window.addEventListener('mousemove', move)
    window.addEventListener('mouseup', mouseUp, { once: true })
  }

  function mouseUp() {
    window.removeEventListener('mousemove', move)
    if (kind === 'down') {
      // Letting go of a pull isn't a tap on the row under it.
      const swallow = (event: Event) => event.stopPropagation()
      window.addEventListener('click', swallow, { capture: true, once: true })
      setTimeout(() => window.removeEventListener('click', swallow, true))
    }
    release()
  }

  /** Only at its top must a list make the browser wait for our word; elsewhere scrolling is all its own. */
  function updateWaiting() {
    const isAtTop = pulls.hasPullDown && scroller.scrollTop <= 0
    if (isAtTop === isWaitingAtTop) return
    isWaitingAtTop = isAtTop
    scroller.removeEventListener('touchmove', move)
    scroller.addEventListener('touchmove', move, { passive: !isAtTop })
  }

  updateWaiting()
  scroller.addEventListener('scroll', updateWaiting, { passive: true })
  scroller.addEventListener('touchstart', touchStart, { passive: true })
  scroller.addEventListener('mousedown', mouseDown)
}
