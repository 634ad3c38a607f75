import type { ObjectDirective } from 'vue'
import { Click } from './click'
import type { Exposure } from './exposure'

let exposure: Promise<Exposure> | undefined

function trackExposure(element: HTMLElement) {
  exposure ??= import('./exposure').then(({ Exposure }) => new Exposure())
  exposure.then(
    (tracker) => tracker.add(element),
    // Lost on the way; the next element asks again.
    () => (exposure = undefined),
  )
}

/** `v-track:click`, `v-track:exposure` or both joined by "|", on an element with `track-params`. */
export const vTrack: ObjectDirective<HTMLElement> = {
  created(element, { arg = '' }) {
    const modes = arg.split('|')
    if (modes.includes('click')) Click.add(element)
    if (modes.includes('exposure')) trackExposure(element)
  },
}
