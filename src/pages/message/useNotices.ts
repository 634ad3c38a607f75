import { onActivated } from 'vue'
import { keepInSight } from '@/api/failures'
import type { ApiResponse, PagedResult } from '@/api/types'
import { oneAtATime } from '@/common/helpers/one-at-a-time'
import { pause } from '@/common/helpers/pause'
import { reportFault } from '@/common/helpers/report-fault'
import { useBackKey } from '@/composables/useBackKey'
import { type PagedList, usePagedList } from '@/composables/usePagedList'
import { router } from '@/router'
import { leaveScreen } from '@/router/navigation'
import { setLoadingMode, showFirstLoading, whileLoading } from '@/router/screen-area'

export interface Notice {
  id: string
  /** Only false and 0 are reported; what lacks it merely looks unread. */
  isRead?: boolean | number
}

interface Source<T> {
  get(page: number): Promise<ApiResponse<PagedResult<T>>>
  report(ids: string[]): Promise<unknown>
}

export interface Notices<T> {
  list: PagedList<T>
  /** The notice has come into sight. */
  see(notice: T): void
  /** Reports those that are unread, and shows them as read once that is known. Never rejects. */
  report(notices: T[]): Promise<void>
}

const isUnread = ({ isRead }: Notice) => isRead === false || isRead === 0

/** Notices that count as read once they have been in sight: told on the way back and before they are loaded anew. */
export function useNotices<T extends Notice>(source: Source<T>): Notices<T> {
  const seen = new Set<string>()

  const list = usePagedList<T>(
    async (page) => {
      if (!page) await reportSeen()
      const reply = await source.get(page)
      return page && !Number(reply.result?.totalElements) ? [] : reply
    },
    { lazy: true, rowId: ({ id }) => id },
  )

  function see(notice: T) {
    if (isUnread(notice)) seen.add(notice.id)
  }

  async function report(notices: T[]) {
    const unread = notices.filter(isUnread)
    if (!unread.length) return
    try {
      await source.report(unread.map(({ id }) => id))
      for (const notice of unread) notice.isRead = 1
    } catch (failure) {
      // They are reported again at the next occasion.
      reportFault(failure)
      keepInSight(failure)
    }
  }

  const reportSeen = () => report(list.items.filter(({ id }) => seen.has(id)))

  // The screen behind counts the unread ones, so it waits for the report, though not for long.
  useBackKey(
    oneAtATime(async () => {
      const left = router.currentRoute.value
      await whileLoading(() => Promise.race([reportSeen(), pause(2000)]))
      if (left === router.currentRoute.value) leaveScreen()
    }),
  )

  showFirstLoading()
  // It stays the only one, also after a notice has been opened.
  onActivated(() => setLoadingMode(1))
  list.refresh()

  return { list, see, report }
}
