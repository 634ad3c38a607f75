import type { ObjectDirective } from 'vue'
import { Click } from './click'
import type { Exposure } from './exposure'

let exposure: Promise<Exposure> | undefined

const exposureTracker = () => (exposure ??= import('./exposure').then(({ Exposure }) => new Exposure()))

/** `v-track:click`, `v-track:exposure` or both joined by "|", on an element with `track-params`. */
export const vTrack: ObjectDirective<HTMLElement> = {
  created(element, { arg = '' }) {
    const modes = arg.split('|')
    if (modes.includes('click')) Click.add(element)
    if (modes.includes('exposure')) exposureTracker().then((tracker) => tracker.add(element))
  },
}
