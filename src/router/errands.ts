import { ref, watch } from 'vue'
import { holdScreen, screenArea } from './screen-area'
import { translation } from '@/common/base-translation'
import { $toast } from '@/common/toast'
import { store } from '@/core/store'

/** What a resident has sent off and waits for on the shown screen. */
interface Errand {
  /** The button that was tapped. It may have something to say to a second tap. */
  button?: Element | null
  /** Leads on once more, when the next screen was lost. */
  again?: () => void
  end: () => void
}

const errands = new Set<Errand>()
/** What is being tapped right now. */
let tapped: Element | null = null
const secondThoughts = ref(0)

/** The resident goes back, or another screen is shown: what was waited for leads nowhere. */
export function thinkAgain() {
  secondThoughts.value++
  errands.forEach(({ end }) => end())
}

/**
 * From a tap on: `const isAwaited = startWaiting()` tells later whether the resident still waits, having neither gone
 * back nor been shown another screen, be they here again or not.
 */
export function startWaiting() {
  const before = secondThoughts.value
  return () => before === secondThoughts.value
}

/** Comes when the resident waits no more: for what the native app may never answer. */
export const secondThought = () =>
  new Promise<void>((resolve) => watch(secondThoughts, () => resolve(), { once: true, flush: 'sync' }))

/**
 * Until it ends, the shown screen is neither built anew nor changed by the resident, who sees what was sent. Only what
 * is marked `data-way-back` answers, the back key, and the same button.
 */
export function startErrand() {
  const isAwaited = startWaiting()
  const letGo = holdScreen()
  // The last try's failure would stand over this one's success.
  $toast.clear()
  let ended = () => {}
  const errand: Errand = {
    button: tapped,
    end() {
      errands.delete(errand)
      letGo()
      ended()
    },
  }
  errands.add(errand)
  const typedInto = document.activeElement as HTMLElement | null
  if (typedInto?.matches('input, textarea')) typedInto.blur()

  /** Until the next screen has come; `go` gives false when it leads nowhere after all. */
  async function leadOn(go: () => unknown) {
    const isOver = new Promise<void>((resolve) => (ended = resolve))
    const led = go()
    if (!(led instanceof Promise)) errand.again = go
    if ((await led) !== false) await isOver
  }

  return { isAwaited, leadOn, end: errand.end }
}

/** Keeps taps from a screen that is waiting for what was sent. */
export function guardErrands() {
  watch(() => store.shownScreens, thinkAgain, { flush: 'sync' })
  window.addEventListener(
    'click',
    (event) => {
      const button = (event.target as Element).closest('button')
      if (button?.matches('[data-way-back]')) return thinkAgain()
      if (!errands.size) {
        tapped = button
        setTimeout(() => (tapped = null))
        return
      }
      const lost = [...errands].find(({ again }) => again)
      if (lost && !screenArea.isOpening) lost.again!()
      else if (!screenArea.loading) $toast.loading(translation.please_waiting)
      if (!lost && button && [...errands].some((errand) => errand.button === button)) return
      event.stopImmediatePropagation()
      event.preventDefault()
    },
    true,
  )
  window.addEventListener(
    'focus',
    ({ target }) => errands.size && (target as HTMLElement).matches?.('input, textarea') && (target as HTMLElement).blur(),
    true,
  )
}
