import { watch } from 'vue'
import { whileShown } from './useShown'
import { screenArea } from '@/core/screen-area'
import { setBadRequest, store } from '@/core/store'

/**
 * For forms: nothing builds the screen anew, without what was entered. The request layer's toast tells of a lost
 * request, and the screen offers to try again where it happened.
 */
export function useKeptInput() {
  watch(() => store.badRequest, (bad) => bad && setBadRequest(false), { flush: 'sync' })

  // The native app may hand over its context at any moment, also while the resident picks a picture.
  whileShown(() => {
    screenArea.holdsInput = true
    return () => (screenArea.holdsInput = false)
  })
  // What was entered for one apartment must not be sent for another.
  watch(() => store.appInfo.asset?.id, () => (screenArea.holdsInput = false), { flush: 'sync' })
}
