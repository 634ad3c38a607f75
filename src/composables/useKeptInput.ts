import { watch } from 'vue'
import { setBadRequest, store } from '@/core/store'

/**
 * For forms: the view that a lost request raises would build the screen anew, without what was entered. The request
 * layer's toast tells of the failure, and the screen offers to try again where it happened.
 */
export function useKeptInput() {
  watch(() => store.badRequest, (bad) => bad && setBadRequest(false), { flush: 'sync' })
}
