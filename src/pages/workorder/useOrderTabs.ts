import { reactive, watch } from 'vue'
import workOrder, { type WorkOrder } from '@/api/model/work-order-api'
import { type PagedList, usePagedList } from '@/composables/usePagedList'

/** One list for all orders, and one for each status from 1 to 5 at the position of its code. */
export function useOrderTabs() {
  const all = usePagedList((page) => workOrder.getWorkOrderList({ page, size: 50 }), { lazy: true })

  /** Holds the orders that are known already until the status is asked for itself. */
  function statusTab(status: number, known: WorkOrder[] = []) {
    const tab = usePagedList((page) => workOrder.getWorkOrderList({ status, page, size: 20 }), { lazy: true })
    return Object.assign(tab, { items: known, loaded: known.length > 0 })
  }

  const tabs = reactive([all, ...[1, 2, 3, 4, 5].map((status) => statusTab(status))]) as PagedList<WorkOrder>[]

  watch(
    () => all.items,
    (orders) => {
      if (all.page > 1) return
      for (let status = 1; status < tabs.length; status++) {
        const isOnItsWay = tabs[status].loading && !tabs[status].page
        if (!isOnItsWay) tabs[status] = statusTab(status, orders.filter((order) => order.status === status))
      }
    },
  )

  /** After a change. If all orders can't be had, each status is still asked for what has become of its own. */
  async function reload() {
    await all.refresh()
    if (all.failed) for (let status = 1; status < tabs.length; status++) tabs[status] = statusTab(status)
  }

  /** Loads a tab that hasn't been since all orders were, or that failed to. */
  async function open(index: number) {
    const { page, failed, loading, refresh } = tabs[index]
    if ((!page || failed) && !loading) await refresh()
  }

  return { tabs, open, reload }
}
