import { reactive } from 'vue'
import { useTryAgain } from './useTryAgain'
import { isNoData, keepInSight } from '@/api/failures'
import { reportFault } from '@/common/helpers/report-fault'

export interface LoadedRecord<T> {
  /** The last answer; a failed load leaves it as it was. */
  data: T | undefined
  loading: boolean
  failed: boolean
  /** Whether any load has been answered: without data there is none. */
  loaded: boolean
  /** Never rejects. */
  refresh(): Promise<void>
}

/**
 * Loads what a screen shows, at once or with the first `refresh`:
 * `const order = useRecord(async () => (await workOrder.get(id)).result)`.
 * `<first-load v-if="!order.data" :list="order" />` stands in until it is there, and offers another try.
 */
export function useRecord<T>(fetch: () => Promise<T>, { lazy = false } = {}): LoadedRecord<T> {
  let latestLoad = 0

  const record = reactive({ data: undefined, loading: false, failed: false, loaded: false, refresh }) as LoadedRecord<T>

  async function refresh() {
    const thisLoad = ++latestLoad
    Object.assign(record, { loading: true, failed: false })
    try {
      const data = await fetch()
      if (thisLoad === latestLoad) Object.assign(record, { data, loading: false, loaded: true })
    } catch (error) {
      reportFault(error)
      const isEmpty = record.data === undefined && isNoData(error)
      // With something to look at, the screen tells of the failure itself.
      if (record.data !== undefined || lazy) keepInSight(error)
      if (thisLoad === latestLoad) Object.assign(record, { loading: false, [isEmpty ? 'loaded' : 'failed']: true })
    }
  }

  useTryAgain(() => record.failed && record.refresh())
  if (!lazy) refresh()
  return record
}
