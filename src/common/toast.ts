import { type Component, h, render } from 'vue'
import IconCorrect from '~icons/ph/check-circle-fill'
import IconLoading from '~icons/ph/circle-notch-bold'
import IconWarn from '~icons/ph/warning-circle-fill'
import IconError from '~icons/ph/x-circle-fill'
import './toast.css'

let region: HTMLElement | undefined
let timer = 0
let shown = 0

/** One toast at a time: a new one takes the place of the old, with its own time. */
function show(kind: string, icon: Component, duration: number, text: string) {
  // Many texts are lacking in two of the three languages, and a box with nothing but an icon tells nobody anything.
  if (!text) return
  if (!region) {
    region = document.createElement('div')
    region.className = 'toast'
    region.setAttribute('role', 'status')
    region.setAttribute('aria-live', 'polite')
    document.body.append(region)
  }
  const box = { key: ++shown, class: ['toast-box', kind], style: { animationDuration: `${duration}ms` } }
  render(h('div', box, [h(icon, { class: 'toast-icon' }), h('span', text)]), region)
  clearTimeout(timer)
  timer = window.setTimeout(clear, duration)
}

const clear = () => region && render(null, region)

export const $toast = {
  txt: (text: string) => show('warn', IconWarn, 2000, text),
  error: (text: string) => show('error', IconError, 1000, text),
  warn: (text: string) => show('warn', IconWarn, 1000, text),
  correct: (text: string) => show('correct', IconCorrect, 1000, text),
  loading: (text: string) => show('loading', IconLoading, 1000, text),
  /** Takes away what is no longer true. */
  clear,
}

/** Says why the backend refused, in its own words. */
export const toastFailure = (failure: unknown) => $toast.txt((failure as { desc?: string }).desc ?? '')
