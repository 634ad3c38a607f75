import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { comingScreens } from './coming-screens'
import { browserMoved, completeArguments, keepArguments } from './memory'
import { routes, type RouteName } from './routes'
import { screens } from './screens'
import { white_status_bar } from './special-nav-set'
import { viewPlugin } from '@/common/plugins'

const coming: readonly RouteName[] = comingScreens
const screenOf = (name: RouteName) =>
  screens[coming.includes(name) ? 'NotFound' : (name as keyof typeof screens)]

/** Only what an address can hold goes into it; records travel beside it, in memory. */
const stringifyQuery = (query: Record<string, unknown> = {}) =>
  Object.entries(query)
    .filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value))
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&')

const record = (route: (typeof routes)[number]) => ({ ...route, component: screenOf(route.name) }) as RouteRecordRaw

const firstSegment = (path: string) => /^#?\/?([^/?]*)/.exec(path)![1].toLowerCase()
const opened = firstSegment(window.location.hash)
const isOpened = (route: (typeof routes)[number]) => firstSegment(route.path) === opened

const further = routes.filter((route) => !isOpened(route))

/** Compiling all paths would hold up the first screen, so the others' wait for the first step from it. */
export function addFurtherRoutes() {
  further.splice(0).forEach((route) => router.addRoute(record(route)))
}

// The native app may set another address at any time. This must hear of it before the router does, which moreover
// doesn't listen until the first screen stands.
window.addEventListener('popstate', (event) => {
  browserMoved(event)
  addFurtherRoutes()
  if (!router.currentRoute.value.matched.length) router.replace(window.location.hash.slice(1)).catch(() => {})
})

export const router = createRouter({
  history: createWebHashHistory(),
  stringifyQuery,
  routes: [
    ...routes.filter(isOpened).map(record),
    { path: '/:path(.*)*', name: 'NotFound', component: screens.NotFound },
  ],
})

router.beforeEach((to) => {
  completeArguments(to)
  const isWhite = white_status_bar.includes(to.name as RouteName)
  setTimeout(() => viewPlugin.changeStatusBarColor(isWhite), 500)
})

router.afterEach((to, _from, failure) => {
  if (!failure) keepArguments(to)
})
