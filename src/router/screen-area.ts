import { computed, nextTick, reactive, watch } from 'vue'
import type { RouteLocationNormalized } from 'vue-router'
import { router } from './index'
import { apartmentOf, forgetResults, hasSubject, isReturned, keepArguments, nameApartment, stepsBack } from './memory'
import type { RouteName } from './routes'
import { keepAliveComponents, no_reload, protals } from './special-nav-set'
import { translation } from '@/common/base-translation'
import { dataPlugin, viewPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { isDebugModel } from '@/core/config'
import { eventBus } from '@/core/event-bus'
import { hasRequest, setBadRequest, setTransition, store } from '@/core/store'

/** Whose data the screens show. A guest has no apartment, only a community that is being looked at. */
function apartment() {
  const { asset, guestCommunity } = store.appInfo
  return asset?.id ? String(asset.id) : `guest ${guestCommunity?.id}`
}

/** Whether a screen was opened with something of another apartment: it would act in the name of the current one. */
const isFormer = (route: RouteLocationNormalized, whose = apartment()) =>
  whose !== apartment() && !whose.startsWith('guest ') && hasSubject(route)

/** What the root view draws: the one shown screen, the kept ones and the loading overlay. */
export const screenArea = reactive({
  isRouterAlive: true,
  /** Only a change of screens slides: the first screen and a rebuilt one are simply there. */
  slides: false,
  /** Whether the native app has said who looks at the screens, and the texts of their language are there. */
  isReady: isDebugModel,
  /** The one that the kept screens belong to. */
  apartment: apartment(),
  /** The first or next screen is being fetched. */
  isOpening: true,
  /** Counts how often a screen was opened from itself, which is another one all the same. */
  reopened: 0,
  keepAlives: [...keepAliveComponents] as string[],
  loading: false,
  loadingContent: '',
  /** Who shows and hides the overlay: 0 the root view, 1 the screen shows and the root view hides, 2 the screen. */
  loadingMode: 0 as 0 | 1 | 2,
})

interface FirstLoading {
  loading: boolean
  failed: boolean
}

/** The lists and records in whose place the shown screen draws their shape, or what went wrong. */
const firstLoads = reactive(new Set<FirstLoading>())

/** Whether the shown screen says by itself that something is on its way. */
export const hasShape = computed(() => [...firstLoads].some(({ loading, failed }) => loading && !failed))

export function startFirstLoad(list: FirstLoading) {
  firstLoads.add(list)
  return () => void firstLoads.delete(list)
}

/** The room for a screen, measured once, so that a keyboard doesn't change layouts. */
export const screenHeight = typeof document === 'undefined' ? 0 : document.documentElement.clientHeight

/** Tells the root view's screens apart. A kept one stays the same, however often its address is opened. */
export function keyOf({ name, meta, fullPath }: RouteLocationNormalized) {
  const isKept = meta.keepAlive || keepAliveComponents.includes(name as RouteName)
  return isKept ? fullPath : `${String(name)} ${screenArea.reopened}`
}

const shownName = () => router.currentRoute.value.name as RouteName

/** The apartments that the holds on the shown screen are for. */
const holds = new Map<symbol, unknown>()

const isHeld = () => [...holds.values()].includes(apartment())
let isReloadDue = false

/**
 * Keeps the shown screen from being built anew, until it is let go or the resident has moved to another apartment.
 * What was put off is made up for, unless the resident has left.
 */
export function holdScreen() {
  const hold = Symbol('hold')
  holds.set(hold, apartment())
  return () => {
    holds.delete(hold)
    // Who goes back lets go a moment before the step, and is to see the screen slide out as it was.
    setTimeout(() => isReloadDue && !isHeld() && reload(), 300)
  }
}

/**
 * For which apartment a former one's screens are being left, from the first step back on or while the native app closes
 * the web view: neither may be asked for twice.
 */
let leftFor = ''

/** Goes back to the last screen that may stay in the current apartment. */
function leaveFormer() {
  leftFor = apartment()
  const steps = stepsBack(({ route, apartment }) => !isFormer(route, apartment))
  if (!steps) return viewPlugin.finishView()
  Object.assign(screenArea, { slides: false, isRouterAlive: false })
  router.go(-steps)
}

/** Takes a former one's screen away, in whose place the next address has already been set. */
function giveWay() {
  leftFor = apartment()
  Object.assign(screenArea, { slides: false, isRouterAlive: false })
}

/** The screen that was asked for last: a resident may tap on while one is still being fetched. */
let latest = router.currentRoute.value

/** Whether the screen of an address that the native app has set is still to come. */
let isFollowed = false

/**
 * Builds the shown screen anew. Kept screens are only shown again, and some are never touched; but nothing stays of
 * another apartment. Whatever stays tries again what it couldn't load.
 */
export async function reload() {
  if (leftFor === apartment()) return
  leftFor = ''
  const shown = router.currentRoute.value
  const address = window.history.state?.current
  // A tap on something of the former apartment leads nowhere now; what the native app has opened comes all the same.
  // Only that has its address already.
  if (address !== latest.fullPath && isFormer(latest, screenArea.apartment)) {
    latest = shown
    screenArea.isOpening = false
  }
  // An address that was set a moment ago may not have been told yet.
  if (isFormer(shown, screenArea.apartment)) return isFollowed || !address ? giveWay() : leaveFormer()
  const isFixed =
    screenArea.isRouterAlive && no_reload.includes(shownName()) && screenArea.apartment === apartment()
  isReloadDue = !isFixed && isHeld()
  if (!isFixed && !isReloadDue) {
    forgetResults()
    Object.assign(screenArea, { slides: false, isRouterAlive: false, apartment: apartment() })
    store.shownScreens++
    await nextTick()
    screenArea.isRouterAlive = true
  }
  eventBus.emit('tryAgain')
}

/** Once the context that the native app hands over is in force: builds the first screen, or the shown one anew. */
export function takeContext() {
  if (screenArea.isReady) return reload()
  screenArea.apartment = apartment()
  nameApartment(screenArea.apartment)
  screenArea.isReady = true
}

export function showLoadingDialog(content = '') {
  screenArea.loadingContent = content
  screenArea.loading = true
}

export function dismissLoadingDialog() {
  screenArea.loading = false
}

/** What the shown screen waits for with an overlay of its own. */
const waits = new Set<symbol>()

/** Shows the loading overlay, with its text, from now until `run` has ended: `whileLoading(() => upload(), text)`. */
export async function whileLoading<T>(run: () => Promise<T>, content = ''): Promise<T> {
  const wait = Symbol('wait')
  waits.add(wait)
  showLoadingDialog(content)
  try {
    return await run()
  } finally {
    // Nobody waits any more on a screen that has been left, and the overlay may be the next one's.
    if (waits.delete(wait) && !waits.size) dismissLoadingDialog()
  }
}

export function setLoadingMode(mode: 0 | 1 | 2) {
  screenArea.loadingMode = mode
  // The root view would never hide what it shows for a request of the screen before.
  if (mode === 2 && !waits.size) dismissLoadingDialog()
}

/** Shows the overlay for a screen's first load alone: later ones show in its list. */
export function showFirstLoading() {
  setLoadingMode(1)
  showLoadingDialog()
}

/** Lets a kept screen go, so that its next visit starts anew. */
export function clearKeepAlive(name: string) {
  screenArea.keepAlives = screenArea.keepAlives.filter((kept) => kept !== name)
}

/** Runs before the entering screen is built, so that what it sets then stays. */
function onRouteChange(to: RouteLocationNormalized, from: RouteLocationNormalized) {
  if (isReturned() && isFormer(to, apartmentOf(to))) {
    screenArea.isRouterAlive = false
    return leaveFormer()
  }
  if (leftFor) {
    leftFor = ''
    screenArea.apartment = apartment()
  }
  keepArguments(to, screenArea.apartment)
  // The view tells of a screen before this one.
  setBadRequest(false)
  setTimeout(() => setTransition('turn-on'), 100)
  screenArea.slides = from.matched.length > 0 && screenArea.isRouterAlive
  setLoadingMode(0)
  waits.clear()
  isReloadDue = false
  store.shownScreens++
  screenArea.isRouterAlive = true
  // What a screen has said of its own work is no longer true of the next one.
  if (!hasRequest.value) dismissLoadingDialog()
  const [entering, leaving] = [String(to.name), String(from.name)]
  if (to.meta.keepAlive && !screenArea.keepAlives.includes(entering)) screenArea.keepAlives.push(entering)
  if (entering === leaving) screenArea.reopened++
  if (from.meta.keepAlive && (to.meta.deepth ?? Infinity) < (from.meta.deepth ?? -Infinity)) clearKeepAlive(leaving)
  viewPlugin.isRootView({ isRoot: protals.includes(to.name as RouteName) ? 1 : 0, pageName: entering })
}

/** Starts the root view's part in navigation and loading; it ends with the page. */
export function watchScreens() {
  function arrived(to: RouteLocationNormalized) {
    if (to === latest) screenArea.isOpening = isFollowed = false
  }
  window.addEventListener('popstate', ({ state }) => (isFollowed = !state))
  router.beforeEach((to) => {
    latest = to
    screenArea.isOpening = true
    // A tap takes its place.
    isFollowed = window.history.state?.current === to.fullPath && !isReturned()
  })
  router.beforeResolve((to) => to === latest)
  router.afterEach((to, from, failure) => {
    arrived(to)
    if (!failure) onRouteChange(to, from)
  })
  router.onError((error, to, from) => {
    console.error(error)
    if (to !== latest) return
    arrived(to)
    if (!from.matched.length) return setBadRequest(true)
    $toast.txt(translation.view_loading_failed)
    // An address that the native app has set stands there before its screen does, and could not be set again.
    // The screen before it is still there; or it was a former apartment's, from which the step leads further back.
    if (window.history.state?.current === to.fullPath && !isReturned()) {
      router.options.history.go(-1, !screenArea.isRouterAlive)
    }
  })
  watch(hasRequest, (busy) => {
    if (waits.size) return
    if (busy && screenArea.loadingMode === 0) showLoadingDialog()
    if (!busy && screenArea.loadingMode < 2) dismissLoadingDialog()
  })
  eventBus.on('showLoading', (shown) => (screenArea.loading = Boolean(shown)))
  eventBus.on('setLoadingMode', setLoadingMode)
  eventBus.on('onMultiPageRefresh', (record) => {
    const { name, path } = router.currentRoute.value
    dataPlugin.onMultiPageRefresh({ ...record, pageName: name, pagePath: path })
  })
}
