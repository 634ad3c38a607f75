import { watch } from 'vue'
import { whileShown } from './useShown'
import { setBadRequest, store } from '@/core/store'
import { holdScreen } from '@/router/screen-area'

/**
 * For forms: nothing builds the screen anew, without what was entered. The request layer's toast tells of a lost
 * request, and the screen offers to try again where it happened.
 */
export function useKeptInput() {
  whileShown(() => {
    const unwatch = watch(() => store.badRequest, (bad) => bad && setBadRequest(false), { flush: 'sync' })
    // The native app may hand over its context at any moment, also while the resident picks a picture.
    const letGo = holdScreen()
    return () => {
      unwatch()
      letGo()
    }
  })
}
