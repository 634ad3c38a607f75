import { watch } from 'vue'
import { holdScreen } from '@/router/screen-area'

/** Keeps a new context of the same apartment from building the screen anew, for as long as `isNeeded` says so. */
export function useHeldWhile(isNeeded: () => boolean) {
  watch(isNeeded, (needed, _, onCleanup) => needed && onCleanup(holdScreen()), { immediate: true })
}
