import { computed, type Ref, ref, watch } from 'vue'

/**
 * For a sheet or dialog that nobody asked for: `<div :style="useUncalled(isShown)">`. Taps in its first half second are
 * meant for what it covers, and still reach that.
 */
export function useUncalled(isShown: Ref<boolean>) {
  const isReady = ref(false)
  watch(
    isShown,
    (shown, _, onCleanup) => {
      isReady.value = false
      if (!shown) return
      const timer = setTimeout(() => (isReady.value = true), 500)
      onCleanup(() => clearTimeout(timer))
    },
    { immediate: true },
  )
  return computed(() => (isReady.value ? undefined : { pointerEvents: 'none' as const }))
}
