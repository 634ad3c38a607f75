import type { RouteLocationRaw } from 'vue-router'
import { type Absent, type Arguments, destination } from './destination'
import { thinkAgain } from './errands'
import { addFurtherRoutes, router } from './index'
import type { RouteName } from './routes'
import { screenArea } from './screen-area'
import { protals } from './special-nav-set'
import { type NativePage, viewPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { eventBus } from '@/core/event-bus'
import { setBadRequest, setTransition, store } from '@/core/store'

export const notOpenYet = '该功能暂不开放'

/** A refused move changes nothing. The root view tells of a screen that can't be fetched. */
function move(go: typeof router.push, to: { name: RouteName; query: Arguments } | { path: string; query: Arguments }) {
  addFurtherRoutes()
  try {
    go(to as RouteLocationRaw).catch(() => {})
  } catch {
    $toast.txt(notOpenYet)
  }
}

let openedAt = -Infinity

/** A page of the native app's over this screen, which stays: that is what false says. */
export function openNativePage(page: NativePage): false {
  // A double tap would open two, and the resident would have to leave both.
  if (performance.now() - openedAt < 1000) return false
  openedAt = performance.now()
  viewPlugin.jumpPage(page)
  return false
}

/** One of our own screens in a further web view. The native app knows some addresses with a capital letter. */
export function openWebView(name: RouteName, query: Arguments = {}, isCapital = false): false {
  addFurtherRoutes()
  const { fullPath } = router.resolve({ name, query } as RouteLocationRaw)
  const path = (isCapital ? fullPath[1].toUpperCase() : fullPath[1]) + fullPath.slice(2)
  return openNativePage({ view: 'cordovaView', data: { path } })
}

/** One screen forward. */
export function $jumpTo(
  name: RouteName | Absent,
  params?: Arguments | Absent,
  query?: Arguments | Absent,
  event?: Event,
  path?: string,
) {
  setTransition('turn-on')
  if (name) move(router.push, destination(name, params, query))
  else if (path) move(router.push, { path, query: { ...(query || {}) } })
  event?.preventDefault()
}

/** The next screen takes the place of this one. */
export function $replace(
  name: RouteName,
  params?: Arguments | Absent,
  query?: Arguments | Absent,
  disableTranstion = false,
  event?: Event,
) {
  if (!disableTranstion) setTransition('turn-on')
  move(router.replace, destination(name, params, query))
  event?.preventDefault()
}

function prepareBack() {
  setBadRequest(false)
  setTransition('turn-off')
}

/** The entry of the history that is being left: the browser takes its time for a step. */
let leftEntry: unknown

/** One step back, whatever the screen. */
export function $goback() {
  prepareBack()
  // An impatient second press is meant for the same screen.
  if (leftEntry && leftEntry === window.history.state) return
  leftEntry = window.history.state
  router.back()
}

/** Whether nothing lies behind the shown screen in this web view. */
export const isFirstPage = () => !window.history.state?.back

/** Leaves the shown screen: the first page of a web view closes it, and gives false, since no other screen comes. */
export function leaveScreen(): void | false {
  if (!isFirstPage()) return $goback()
  viewPlugin.finishView()
  return false
}

/** What the back key and the title bar's arrow do, unless the shown screen takes them over with `useBackKey`. */
export function $back() {
  thinkAgain()
  prepareBack()
  const name = router.currentRoute.value.name as RouteName
  // No screen is there yet to say what back means on it.
  if (!screenArea.isReady) leaveScreen()
  else if (eventBus.all.get('interceptBack')?.length) eventBus.emit('interceptBack')
  else if (protals.includes(name)) viewPlugin.finishView()
  else leaveScreen()
}

/** Several steps through the history; negative ones lead back. */
export function $go(index: number) {
  if (index < 0) prepareBack()
  if (index) router.go(index)
}

/** Whether the native app is the international edition. */
export const $isAbroad = () => (store.appInfo.bundleId ?? '').startsWith('com.vantrel.quorinintl')
