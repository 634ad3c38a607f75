import { watch } from 'vue'
import { whileShown } from './useShown'
import { keepInSight } from '@/api/failures'
import { reportFault } from '@/common/helpers/report-fault'

/**
 * Asks again every `period` ms, first after one period, for as long as the screen is shown and `isWanted` says so:
 *
 *     usePolling(() => payment.getPayOrderDetails(id), 5000, () => status.value === 0, ({ result }) => {
 *       status.value = result.orderStatus
 *     })
 *
 * `isWanted` is followed like a computed value. One question is on its way at a time. `take` gets no answer that comes
 * after the polling has ended; a `run` that only calls a `refresh` needs no `take`. A lost question changes nothing on
 * the screen: the next one follows.
 */
export function usePolling<T>(
  run: () => Promise<T>,
  period: number,
  isWanted: () => boolean = () => true,
  take?: (answer: T) => void,
) {
  let isAsking = false

  async function ask(isOver: () => boolean) {
    if (isAsking) return
    isAsking = true
    try {
      const answer = await run()
      if (!isOver()) take?.(answer)
    } catch (failure) {
      reportFault(failure)
      keepInSight(failure)
    } finally {
      isAsking = false
    }
  }

  function begin() {
    let isOver = false
    const timer = setInterval(() => ask(() => isOver), period)
    return () => {
      isOver = true
      clearInterval(timer)
    }
  }

  whileShown(() =>
    watch(isWanted, (wanted, _, onCleanup) => wanted && onCleanup(begin()), { immediate: true }),
  )
}
