import { watch } from 'vue'
import { useHeldScreen } from './useHeldScreen'
import { whileShown } from './useShown'
import { setBadRequest, store } from '@/core/store'

/**
 * For forms: nothing builds the screen anew, without what was entered. The request layer's toast tells of a lost
 * request, and the screen offers to try again where it happened.
 */
export function useKeptInput() {
  // The native app may hand over its context at any moment, also while the resident picks a picture.
  useHeldScreen()
  whileShown(() => watch(() => store.badRequest, (bad) => bad && setBadRequest(false), { flush: 'sync' }))
}
