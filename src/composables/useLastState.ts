import { onBeforeUnmount } from 'vue'
import { router } from '@/router'

/**
 * What the screen knows when it is taken down is what it starts from when it is built anew or stepped back to, over
 * what it was opened with. An address newly set by the native app starts from its own query.
 */
export function useLastState(state: () => Record<string, unknown>) {
  const { query } = router.currentRoute.value
  onBeforeUnmount(() => Object.assign(query, state()))
}
