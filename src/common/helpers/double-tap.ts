const within = { time: 300, distance: 25 }

/** A screen, or what lies over it. */
const layerOf = (target: EventTarget | null) => (target as Element).closest?.('[role=dialog], [role=alertdialog], .screen')

/**
 * Drops the second half of a double tap when the first has changed what lies under the finger: it would close the
 * dialog that has just opened, or press a button that a closing one has uncovered.
 */
export function guardDoubleTaps() {
  let last: { time: number; x: number; y: number; layer?: Element | null } | undefined

  window.addEventListener(
    'click',
    (event) => {
      // Keys and scripts click without a place.
      if (!event.detail) return
      const { timeStamp: time, clientX: x, clientY: y, target } = event
      const layer = layerOf(target)
      const isRepeated =
        last && time - last.time < within.time && Math.hypot(x - last.x, y - last.y) < within.distance
      if (isRepeated && layer !== last!.layer) {
        event.stopImmediatePropagation()
        event.preventDefault()
      } else last = { time, x, y, layer }
    },
    true,
  )
}
