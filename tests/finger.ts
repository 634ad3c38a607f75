/*
 * Plays touches through the browser's debugging protocol, which Playwright offers for Chromium
 * only. `putFinger` sets a finger down and returns its further moves; `drag` uses them for a whole
 * gesture.
 */
import type { Page } from '@playwright/test'

interface Point {
  x: number
  y: number
}

/** A real finger: the browser itself tells scrolling from tapping, and the system can take its touch away. */
export async function putFinger(page: Page, x: number, y: number) {
  const session = await page.context().newCDPSession(page)
  type Kind = 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel'
  const touch = (type: Kind, ...points: Point[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: points.map((point, id) => ({ ...point, id })) })
  await touch('touchStart', { x, y })
  return {
    slideTo: (toX: number, toY = y) => touch('touchMove', { x: toX, y: toY }),
    joinedBy: (other: Point) => touch('touchStart', { x, y }, other),
    lift: () => touch('touchEnd'),
    lose: () => touch('touchCancel'),
  }
}

/**
 * Slides in 12 equal steps and ends exactly on `to`: from 0 to 120 it passes 10, 20 and so on.
 * `whileHeld` runs before the finger is lifted, so a caller can check the state in mid-drag.
 */
export async function drag(page: Page, from: Point, to: Point, whileHeld = async () => {}) {
  const finger = await putFinger(page, from.x, from.y)
  for (let step = 1; step <= 12; step++) {
    await finger.slideTo(from.x + ((to.x - from.x) * step) / 12, from.y + ((to.y - from.y) * step) / 12)
    await page.waitForTimeout(8)
  }
  await whileHeld()
  await finger.lift()
}
