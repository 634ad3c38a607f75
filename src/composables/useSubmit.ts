import { onBeforeUnmount } from 'vue'
import { oneAtATime } from '@/common/one-at-a-time'
import { setBadRequest } from '@/core/store'

/**
 * Sends what a resident has entered or decided, once at a time:
 *
 *     const submit = useSubmit(() => feedback.create(form), () => $replace('FeedbackSuccess'))
 *
 * `next` runs only while the screen is still there; what must happen in any case belongs to `send`.
 * The request layer has told of a failure, and everything entered stays for the next try.
 */
export function useSubmit<Args extends unknown[], Result>(
  send: (...args: Args) => Promise<Result>,
  next?: (result: Result) => void,
) {
  let hasLeft = false
  onBeforeUnmount(() => (hasLeft = true))

  return oneAtATime(async (...args: Args) => {
    try {
      const result = await send(...args)
      if (!hasLeft) next?.(result)
    } catch (failure) {
      if (failure instanceof Error) console.error(failure)
      // The view that a lost request brings up would rebuild the screen, without what was entered.
      setBadRequest(false)
    }
  })
}
