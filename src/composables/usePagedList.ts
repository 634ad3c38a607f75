import { reactive } from 'vue'
import { reportFault } from '@/common/helpers/report-fault'
import type { ApiResponse, PagedResult } from '@/api/types'

/** A reply of the backend as it came, or the rows that the caller made of one. */
type Page<T> = ApiResponse<PagedResult<T>> | T[]

export interface PagedList<T> {
  items: T[]
  /** The next page to ask for; pages count from 0. */
  page: number
  loading: boolean
  /** Whether the last load failed. What was listed before stays listed. */
  failed: boolean
  /** Whether any load has succeeded so far. */
  loaded: boolean
  /** Whether nothing more is to be expected. New rows may still come: a pull on the end asks again. */
  finished: boolean
  readonly isEmpty: boolean
  /** Loads from the start. Never rejects; so does `more`. */
  refresh(): Promise<void>
  more(): Promise<void>
}

interface Options {
  /** Waits for the first `refresh` instead of loading at once. */
  lazy?: boolean
  /** Never asks for a page beyond the number of pages that the backend names. */
  endsAtTotal?: boolean
  /** An empty page is asked for again, until it brings rows. */
  repeatsEmptyPage?: boolean
}

/**
 * Pages a list: `const list = usePagedList((page) => messageApi.get({ page, size: 20 }))`, drawn by
 * `<pull-scroll-view :list="list" pull-down pull-up page-name="Messages">`.
 */
export function usePagedList<T>(fetchPage: (page: number) => Promise<Page<T>>, options: Options = {}): PagedList<T> {
  let latestLoad = 0

  const list = reactive({
    items: [],
    page: 0,
    loading: false,
    failed: false,
    loaded: false,
    finished: false,
    get isEmpty() {
      return this.loaded && !this.items.length
    },
    refresh: () => load(0),
    async more() {
      if (list.loading || (options.endsAtTotal && list.finished)) return
      await load(list.page)
    },
  }) as PagedList<T>

  async function load(page: number) {
    const thisLoad = ++latestLoad
    list.loading = true
    list.failed = false
    try {
      const reply = await fetchPage(page)
      if (thisLoad === latestLoad) take(page, reply)
    } catch (error) {
      reportFault(error)
      if (thisLoad === latestLoad) list.failed = true
    } finally {
      if (thisLoad === latestLoad) list.loading = false
    }
  }

  function take(page: number, reply: Page<T>) {
    const result: Partial<PagedResult<T>> = Array.isArray(reply) ? { elements: reply } : (reply.result ?? {})
    const rows = result.elements ?? []
    list.items = page ? [...list.items, ...rows] : rows
    list.page = !rows.length && options.repeatsEmptyPage ? page : page + 1
    list.finished = !rows.length || (!!result.totalPages && page + 1 >= result.totalPages)
    list.loaded = true
  }

  if (!options.lazy) load(0)
  return list
}
