import type { Ref } from 'vue'

/** Fingers scroll by themselves, a mouse doesn't: this drags a scroller that comes to rest on snap points. */
export function useMouseDrag(scroller: Ref<HTMLElement | undefined>) {
  let grip: { x: number; y: number; left: number; top: number } | undefined
  let isDragged = false

  function pointerdown({ pointerType, button, clientX, clientY }: PointerEvent) {
    const element = scroller.value
    if (pointerType !== 'mouse' || button !== 0 || !element) return
    grip = { x: clientX, y: clientY, left: element.scrollLeft, top: element.scrollTop }
    isDragged = false
  }

  function pointermove({ pointerId, clientX, clientY }: PointerEvent) {
    const element = scroller.value
    if (!grip || !element) return
    const [x, y] = [clientX - grip.x, clientY - grip.y]
    if (!isDragged) {
      if (Math.hypot(x, y) < 4) return
      isDragged = true
      element.setPointerCapture(pointerId)
      element.style.scrollSnapType = 'none'
      element.style.scrollBehavior = 'auto'
    }
    element.scrollLeft = grip.left - x
    element.scrollTop = grip.top - y
  }

  function pointerup() {
    const element = scroller.value
    grip = undefined
    if (!isDragged || !element) return
    // With the snap points back, the browser itself glides to the nearest.
    element.style.scrollBehavior = 'smooth'
    element.style.scrollSnapType = ''
    setTimeout(() => (element.style.scrollBehavior = ''), 400)
  }

  /** The click that ends a drag is no tap on what lies there. */
  function click(event: MouseEvent) {
    if (isDragged) event.stopPropagation()
    isDragged = false
  }

  return { pointerdown, pointermove, pointerup, pointercancel: pointerup, click }
}
