import { useHasLeft } from './useHasLeft'
import { oneAtATime } from '@/common/one-at-a-time'
import { setBadRequest } from '@/core/store'

/**
 * Sends what a resident has entered or decided, once at a time:
 *
 *     const submit = useSubmit(() => feedback.create(form), () => $replace('FeedbackSuccess'))
 *
 * `next` leads on to another screen, and runs only while this one is still there; what must happen in any case belongs
 * to `send`. Until the other screen has come, a further tap leads on again but sends nothing again.
 * A `send` that gives false has not come to sending.
 * The request layer has told of a failure, and everything entered stays for the next try.
 */
export function useSubmit<Args extends unknown[], Result>(
  send: (...args: Args) => Promise<Result>,
  next?: (result: Exclude<Result, false>) => void,
) {
  const hasLeft = useHasLeft()

  let sent: { result: Exclude<Result, false> } | undefined

  return oneAtATime(async (...args: Args) => {
    try {
      const result = sent ? sent.result : await send(...args)
      if (!next || result === false) return
      sent = { result: result as Exclude<Result, false> }
      if (!hasLeft()) next(sent.result)
    } catch (failure) {
      if (failure instanceof Error) console.error(failure)
      // The view that a lost request brings up would rebuild the screen, without what was entered.
      setBadRequest(false)
    }
  })
}
