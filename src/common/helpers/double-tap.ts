const within = { time: 300, distance: 25 }

/** A screen, or what lies over it. All keyboards are one: quick keys go on where one gives way to another. */
function layerOf(target: EventTarget | null) {
  const layer = (target as Element).closest?.('[role=dialog], [role=alertdialog], .key-sheet, .screen')
  return layer?.matches('.key-sheet') ? 'keys' : layer
}

/**
 * Drops the second half of a double tap when the first has changed what lies under the finger: it would close the
 * dialog that has just opened, or press a button that a closing one has uncovered.
 */
export function guardDoubleTaps() {
  let last: { time: number; x: number; y: number; layer?: Element | 'keys' | null } | undefined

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
