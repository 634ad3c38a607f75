/*
 * Replays navigations without a router: each sets a stubbed history position and calls the memory
 * functions in the order that the router's hooks do. The record of visits outlives a test, so
 * later tests still find what earlier ones stored.
 */
import { afterEach, expect, it, vi } from 'vitest'
import type { RouteLocationNormalized } from 'vue-router'
import {
  argumentsOf,
  browserMoved,
  completeArguments,
  forgetResults,
  handBack,
  hasSubject,
  keepArguments,
  stepsBack,
} from './memory'

afterEach(() => vi.unstubAllGlobals())

const at = (position: number) => vi.stubGlobal('window', { history: { state: { position } } })

/**
 * A push looks up its arguments before the history moves on and stores them afterwards, hence the
 * two positions.
 */
function visit(fullPath: string, query: Record<string, unknown>, before: number, after: number) {
  const route = { fullPath, query } as RouteLocationNormalized
  at(before)
  completeArguments(route)
  at(after)
  keepArguments(route, 'home')
  return argumentsOf(route)
}

const open = (path: string, query: Record<string, unknown>, place: number) => visit(path, query, place - 1, place)

/** The browser arrives first, and the router reads the arguments from the address, as texts. */
function stepTo(path: string, query: Record<string, unknown>, place: number) {
  at(place)
  // A state that isn't null marks a step. A timer clears the mark, so the visit must follow at
  // once.
  browserMoved({ state: { current: path } } as PopStateEvent)
  return visit(path, query, place, place)
}

it('gives a screen of the history what it had last, and results once', () => {
  const device = { id: 1 }
  const stepToLamp = () => stepTo('/lamp?name=old', { name: 'old' }, 1)

  open('/lamp?name=old', { name: 'old', device }, 1)
  open('/editor', {}, 2)
  handBack({ name: 'new' })
  expect(stepToLamp()).toEqual({ name: 'new', device })

  // The first step back used up the result, and the lamp's stored arguments never contained it.
  expect(open('/help', {}, 2)).toEqual({})
  expect(stepToLamp()).toEqual({ name: 'old', device })

  open('/editor', {}, 2)
  handBack({ name: 'new' })
  const lamp = { fullPath: '/lamp?name=old', query: { device } } as unknown as RouteLocationNormalized
  keepArguments(lamp, 'home')
  expect(argumentsOf(lamp)).toEqual({ name: 'new', device })
  forgetResults()
  expect(argumentsOf(lamp)).toEqual({ device })
})

it('keeps what a screen had when the native app sets another address in its place', () => {
  open('/editor', { device: 1 }, 7)
  open('/topic', {}, 7)
  expect(stepTo('/editor', {}, 7)).toEqual({ device: 1 })
})

it('leaves a screen that is opened the arguments it is opened with', () => {
  open('/upgrade', { firmware: 'old' }, 8)
  stepTo('/lamp', {}, 7)
  open('/editor', {}, 8)
  // The lookup still runs at position 8, where the old firmware is stored under this same path;
  // only the missing step mark keeps it out.
  expect(open('/upgrade', { firmware: 'new' }, 9)).toEqual({ firmware: 'new' })
})

it('gives nothing to another screen at the same place', () => {
  open('/lamp', { device: 1 }, 5)
  expect(stepTo('/valve', {}, 5)).toEqual({})
})

it('finds the way back to the last screen that was opened without a record', () => {
  const places = [
    ['/orders', {}],
    ['/order?id=1', { id: '1' }],
    ['/functions?address=a1', { address: 'a1' }],
    ['/invoice', { order: {} }],
  ] as const
  places.forEach(([fullPath, query], position) => {
    vi.stubGlobal('window', { history: { state: { position, back: places[position - 1]?.[0] } } })
    keepArguments({ fullPath, query } as unknown as RouteLocationNormalized, 'home')
  })
  // From position 3, the address at 2 and the id at 1 are passed over; the orders at 0 have
  // neither, so three steps.
  expect(stepsBack(({ route }) => !hasSubject(route))).toBe(3)
  expect(stepsBack(() => false)).toBe(0)
})
