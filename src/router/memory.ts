import type { RouteLocationNormalized } from 'vue-router'

type Arguments = Record<string, unknown>

/**
 * The screens of this web view by their place in the history. An address holds only texts, so a step back would bring
 * a screen its numbers as texts and no records at all. An address that the native app sets shares the place of the
 * screen before it.
 */
const visited = new Map<string, RouteLocationNormalized>()
const place = ({ fullPath }: RouteLocationNormalized) => `${window.history.state?.position ?? 0} ${fullPath}`

let isStep = false
let results: Arguments = {}

/** Before a navigation that the browser began: a step through the history, or an address that the native app set. */
export function browserMoved({ state }: PopStateEvent) {
  isStep = state !== null
}

/** Leaves arguments for whichever screen is shown next. They win over what it was opened with. */
export function handBack(given: Arguments) {
  results = given
}

/** Before a navigation: a step through the history brings back what the screen had; others have their own arguments. */
export function completeArguments(to: RouteLocationNormalized) {
  Object.assign(to.query, isStep && visited.get(place(to))?.query, results)
  isStep = false
  results = {}
}

/** After a navigation: the place is the shown screen's now. */
export function keepArguments(to: RouteLocationNormalized) {
  visited.set(place(to), to)
}
