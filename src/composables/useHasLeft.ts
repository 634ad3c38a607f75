import { onBeforeUnmount } from 'vue'

/** Tells late answers whether their screen is gone for good. A kept screen that is merely hidden isn't. */
export function useHasLeft() {
  let hasLeft = false
  onBeforeUnmount(() => (hasLeft = true))
  return () => hasLeft
}
