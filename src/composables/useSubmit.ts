import { whileShown } from './useShown'
import { explainNoData, keepInSight } from '@/api/failures'
import { oneAtATime } from '@/common/helpers/one-at-a-time'
import { reportFault } from '@/common/helpers/report-fault'
import { holdScreen } from '@/router/screen-area'

/**
 * Sends what a resident has entered or decided, once at a time:
 *
 *     const submit = useSubmit(() => feedback.create(form), () => $replace('FeedbackSuccess'))
 *
 * `next` leads on to another screen, and runs only while this one is shown; what must happen in any case belongs to
 * `send`. Until the other screen has come, a further tap leads on again but sends nothing again.
 * A `send` that gives false has not come to sending.
 * The request layer has told of a failure, and everything entered stays for the next try.
 */
export function useSubmit<Args extends unknown[], Result>(
  send: (...args: Args) => Promise<Result>,
  next?: (result: Exclude<Result, false>) => void,
) {
  // A screen may send at once, before it has been mounted.
  let isShown = true
  let letGo = () => {}
  let sent: { result: Exclude<Result, false> } | undefined
  whileShown(() => {
    isShown = true
    return () => {
      isShown = false
      sent = undefined
      letGo()
    }
  })

  return oneAtATime(async (...args: Args) => {
    // A screen built anew would show what is just being changed, and could send it again.
    if (isShown && !sent) letGo = holdScreen()
    try {
      const result = sent ? sent.result : await send(...args)
      if (!next || result === false || !isShown) return
      sent = { result: result as Exclude<Result, false> }
      next(sent.result)
    } catch (failure) {
      reportFault(failure)
      explainNoData(failure)
      // The view that a lost request brings up would rebuild the screen, without what was entered.
      keepInSight(failure)
    } finally {
      // Once `next` has been called, the screen is on its way out.
      if (!sent) letGo()
    }
  })
}
