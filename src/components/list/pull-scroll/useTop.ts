import { onBeforeUnmount, onMounted, type Ref, ref } from 'vue'

/** The element's distance from the top of the page, whatever slides it sideways at the moment. */
function topOf(element: HTMLElement) {
  let top = 0
  for (let at: Element | null = element; at instanceof HTMLElement; at = at.offsetParent) top += at.offsetTop
  return top
}

/** Where an element begins: at its first showing, and now. An element on a hidden tab has no place yet. */
export function useTop(element: Ref<HTMLElement | undefined>) {
  const firstTop = ref<number>()
  const top = ref<number>()

  function measure() {
    if (!element.value?.offsetParent) return
    top.value = topOf(element.value)
    firstTop.value ??= top.value
  }

  const observer = new ResizeObserver(() => requestAnimationFrame(measure))
  onMounted(() => {
    measure()
    observer.observe(element.value!)
  })
  onBeforeUnmount(() => observer.disconnect())

  return { firstTop, top, measure }
}
