import type { Component } from 'vue'
import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { browserMoved, completeArguments } from './memory'
import { routes, type RouteName } from './routes'
import { white_status_bar } from './special-nav-set'
import { viewPlugin } from '@/common/plugins'

export type Screens = Record<RouteName, () => Promise<{ default: Component }>>

/** Only what an address can hold goes into it; records travel beside it, in memory. */
const stringifyQuery = (query: Record<string, unknown> = {}) =>
  Object.entries(query)
    .filter(([, value]) => ['string', 'number', 'boolean'].includes(typeof value))
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&')

const firstSegment = (path: string) => /^#?\/?([^/?]*)/.exec(path)![1].toLowerCase()

const further: RouteRecordRaw[] = []

let table: Screens

/** Says what is shown at each address, before the first one is looked up. */
export function setScreens(screens: Screens) {
  table = screens
  const opened = firstSegment(window.location.hash)
  for (const route of routes) {
    const record = { ...route, component: screens[route.name] } as RouteRecordRaw
    if (firstSegment(route.path) === opened) router.addRoute(record)
    else further.push(record)
  }
  router.addRoute({ path: '/:path(.*)*', name: 'NotFound', component: screens.NotFound })
}

export const screenFiles = (name: RouteName) => table[name]()

/** Compiling all paths would hold up the first screen, so the others' wait for the first step from it. */
export function addFurtherRoutes() {
  further.splice(0).forEach((record) => router.addRoute(record))
}

// The native app may set another address at any time. This must hear of it before the router does, which moreover
// doesn't listen until the first screen stands.
window.addEventListener('popstate', (event) => {
  browserMoved(event)
  addFurtherRoutes()
  if (!router.currentRoute.value.matched.length) router.replace(window.location.hash.slice(1)).catch(() => {})
})

export const router = createRouter({ history: createWebHashHistory(), stringifyQuery, routes: [] })

router.beforeEach((to) => {
  completeArguments(to)
  const isWhite = white_status_bar.includes(to.name as RouteName)
  setTimeout(() => viewPlugin.changeStatusBarColor(isWhite), 500)
})
