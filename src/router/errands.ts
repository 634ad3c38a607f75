import { ref, watch } from 'vue'
import { screenFiles } from './index'
import type { RouteName } from './routes'
import { holdScreen, screenArea, whileLoading } from './screen-area'
import { translation } from '@/common/base-translation'
import { $toast } from '@/common/toast'
import { store } from '@/core/store'

/** What a resident has sent off and waits for on the shown screen. */
interface Errand {
  /** The button that was tapped. It may have something to say to a second tap. */
  button?: Element | null
  /** Leads on once more, when the next screen was lost. */
  again?: () => void
  /** Tells whether the next screen has come. */
  end: (hasCome?: boolean) => void
}

const errands = new Set<Errand>()
/** What is being tapped right now. */
let tapped: Element | null = null
const secondThoughts = ref(0)

/** The resident goes back, or another screen is shown: what was waited for leads nowhere any more. */
export function thinkAgain(hasCome = false) {
  secondThoughts.value++
  errands.forEach(({ end }) => end(hasCome))
}

/**
 * From a tap on: `const isAwaited = startWaiting()` tells later whether the resident still waits, having neither gone
 * back nor been shown another screen, be they here again or not.
 */
export function startWaiting() {
  const before = secondThoughts.value
  return () => before === secondThoughts.value
}

/**
 * Has the files of screens that must open later, when the network may be gone. Rejects when one is lost, which the
 * resident is told, and when the resident has gone back meanwhile: nothing may be sent then.
 */
export async function fetchScreens(...names: RouteName[]) {
  const isAwaited = startWaiting()
  try {
    await whileLoading(() => Promise.all(names.map(screenFiles)))
  } catch (loss) {
    if (isAwaited()) $toast.txt(translation.view_loading_failed)
    throw loss
  }
  if (!isAwaited()) return Promise.reject()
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
  let ended: ((hasCome: boolean) => void) | undefined
  const errand: Errand = {
    button: tapped,
    end(hasCome = false) {
      errands.delete(errand)
      letGo()
      ended?.(hasCome)
    },
  }
  errands.add(errand)
  const typedInto = document.activeElement as HTMLElement | null
  if (typedInto?.matches('input, textarea')) typedInto.blur()

  /**
   * Until the next screen has come; tells whether the resident has seen how it went. `go` gives false when the shown
   * screen stays, and promises true when the next one comes wherever the resident is by then.
   */
  async function leadOn(go: () => unknown) {
    const isOver = new Promise<boolean>((resolve) => (ended = resolve))
    const led = go()
    if (!(led instanceof Promise)) errand.again = go
    const leads = await led
    return leads === false ? isAwaited() : (await isOver) || leads === true
  }

  return { isAwaited, leadOn, end: errand.end }
}

/** Keeps taps from a screen that is waiting for what was sent. */
export function guardErrands() {
  // Another apartment takes the shown screen away, which isn't how the next one comes.
  watch(() => store.shownScreens, () => thinkAgain(screenArea.isRouterAlive), { flush: 'sync' })
  // Another address, set by the native app, comes in place of the next screen.
  window.addEventListener('popstate', ({ state }) => state || thinkAgain())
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
