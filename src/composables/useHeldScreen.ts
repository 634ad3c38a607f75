import { watch } from 'vue'
import { whileShown } from './useShown'
import { holdScreen } from '@/router/screen-area'

/** Keeps a new context of the same apartment from building the shown screen anew, for as long as `isNeeded` says so. */
export const useHeldScreen = (isNeeded = () => true) =>
  whileShown(() => watch(isNeeded, (needed, _, onCleanup) => needed && onCleanup(holdScreen()), { immediate: true }))
