import { explainNoData, keepInSight } from '@/api/failures'
import { translation } from '@/common/base-translation'
import { oneAtATime } from '@/common/helpers/one-at-a-time'
import { reportFault } from '@/common/helpers/report-fault'
import { $toast } from '@/common/toast'
import { eventBus } from '@/core/event-bus'
import { startErrand } from '@/router/errands'

/**
 * Sends what a resident has entered or decided, once at a time:
 *
 *     const submit = useSubmit(() => feedback.create(form), () => $replace('FeedbackSuccess'))
 *
 * From the tap until the next screen has come, only the way back answers. `next` leads to that screen. Who goes back
 * before it has come is told by `late` what was done all the same. What must happen in any case belongs to `send`. When
 * the next screen is lost, a further tap leads on again but sends nothing again. A `next` after which the screen may
 * stay, such as one that opens the cashier, gives false then.
 * A `send` that gives false has not come to sending.
 * The request layer has told of a failure, and everything entered stays for the next try.
 */
export function useSubmit<Args extends unknown[], Result>(
  send: (...args: Args) => Promise<Result>,
  next?: (result: Exclude<Result, false>) => void | false | Promise<boolean>,
  late?: (result: Exclude<Result, false>) => void,
) {
  let isAwaited = () => true
  const submit = oneAtATime(async (...args: Args) => {
    const errand = startErrand()
    isAwaited = errand.isAwaited
    try {
      const sent = await send(...args)
      if (sent === false) return
      const result = sent as Exclude<Result, false>
      const isKnown = errand.isAwaited() && (!next || (await errand.leadOn(() => next(result))))
      if (isKnown) return
      late?.(result)
      eventBus.emit('doneLate')
    } catch (failure) {
      reportFault(failure)
      explainNoData(failure)
      // The view that a lost request brings up would rebuild the screen, without what was entered.
      keepInSight(failure)
    } finally {
      errand.end()
    }
  })
  function trySubmit(...args: Args) {
    // Who has gone back sees nothing of what is still on its way, and would wait in vain for the next thing.
    if (submit.busy.value && !isAwaited()) $toast.loading(translation.please_waiting)
    return submit(...args)
  }
  return Object.assign(trySubmit, { busy: submit.busy })
}
