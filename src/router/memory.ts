import type { RouteLocationNormalized } from 'vue-router'
import type { RouteName } from './routes'
import { of_no_apartment } from './special-nav-set'

type Arguments = Record<string, unknown>

/**
 * The screens of this web view by their place in the history. An address holds only texts, so a step back would bring
 * a screen its numbers as texts and no records at all. An address that the native app sets shares the place of the
 * screen before it.
 */
const visited = new Map<string, Place>()
interface Place {
  route: RouteLocationNormalized
  back?: string | null
  /** Whose data it showed. */
  apartment: string
}
const position = () => Number(window.history.state?.position ?? 0)
const place = ({ fullPath }: { fullPath: string }) => `${position()} ${fullPath}`

let isStep = false
let isReturn = false
/** What the screen that is being left hands over, and what the shown one was handed. */
let given: Arguments = {}
let handedBack: Arguments = {}

/** Before a navigation that the browser began: a step through the history, or an address that the native app set. */
export function browserMoved({ state }: PopStateEvent) {
  isStep = state !== null
  // A step that led to no screen is taken back, which is no navigation.
  setTimeout(() => (isStep = false))
}

/** Leaves results for whichever screen is shown next. */
export function handBack(results: Arguments) {
  given = results
}

/** Before a navigation: a step through the history brings back what the screen had; others have their own arguments. */
export function completeArguments(to: RouteLocationNormalized) {
  isReturn = isStep
  if (isStep) Object.assign(to.query, visited.get(place(to))?.route.query)
  isStep = false
}

/** Whether a step through the history has led to the shown screen, rather than another screen or the native app. */
export const isReturned = () => isReturn

/** After a navigation: the place is the shown screen's now. */
export function keepArguments(to: RouteLocationNormalized, apartment: string) {
  visited.set(place(to), { route: to, back: window.history.state?.back, apartment })
  handedBack = given
  given = {}
}

/** What the native app has opened before it said for which apartment belongs to that one. */
export function nameApartment(apartment: string) {
  visited.forEach((place) => (place.apartment = apartment))
}

/** Results count once: a screen that is built anew, or stepped back to later, doesn't get them again. */
export function forgetResults() {
  handedBack = {}
}

/** What a screen was opened with, and over it what the screen before it has handed back. */
export const argumentsOf = ({ query, params }: RouteLocationNormalized): Arguments => ({
  ...query,
  ...params,
  ...handedBack,
})

/** Whether the screen was opened with a record of an apartment, or with the id of one. A device's is its address. */
export const hasSubject = ({ name, query, params }: RouteLocationNormalized) =>
  !of_no_apartment.includes(name as RouteName) &&
  Object.entries({ ...query, ...params }).some(
    ([name, value]) => value && (typeof value === 'object' || /(id|no|address)$/i.test(name)),
  )

/** Whose data the screen showed when it was last here. */
export const apartmentOf = (route: RouteLocationNormalized) => visited.get(place(route))?.apartment

/** How many steps lead from the shown screen back to one that is `wanted`; 0 when there is none. */
export function stepsBack(wanted: (place: Place) => boolean) {
  let back = window.history.state?.back
  for (let steps = 1; back; steps++) {
    const before = visited.get(`${position() - steps} ${back}`)
    if (!before) return 0
    if (wanted(before)) return steps
    back = before.back
  }
  return 0
}
