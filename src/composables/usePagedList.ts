import { reactive } from 'vue'
import { useTryAgain } from './useTryAgain'
import { keepInSight, noDataIsEmpty } from '@/api/failures'
import type { ApiResponse, PagedResult } from '@/api/types'
import { reportFault } from '@/common/helpers/report-fault'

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
  /** Forgets the rows, and any that are on their way: the next `refresh` asks another question. */
  clear(): void
  /** Loads from the start. Never rejects, and neither does `more`. */
  refresh(): Promise<void>
  /** Loads the next page, or once more what failed to load. */
  more(): Promise<void>
  /** Takes out rows that are no more, and tells how many were listed. */
  remove(isGone: (row: T) => boolean): number
}

interface Options<T> {
  /** Waits for the first `refresh` instead of loading at once. */
  lazy?: boolean
  /** Never asks for a page beyond the last one that the backend names, nor for any when it names none. */
  endsAtTotal?: boolean
  /** An empty page is asked for again, until it brings rows. */
  repeatsEmptyPage?: boolean
  /** Tells rows apart where new ones push others onto the next page: those are not listed twice. */
  rowId?: (row: T) => unknown
}

/**
 * Pages a list: `const list = usePagedList((page) => messageApi.get({ page, size: 20 }))`, drawn by
 * `<pull-scroll-view :list="list" pull-down pull-up page-name="Messages">`. Rows are keyed by position: some lists hold
 * one id several times.
 */
export function usePagedList<T>(fetchPage: (page: number) => Promise<Page<T>>, options: Options<T> = {}): PagedList<T> {
  let latestLoad = 0
  let latestPage = 0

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
    clear() {
      latestLoad++
      Object.assign(list, { items: [], page: 0, loading: false, failed: false, loaded: false, finished: false })
    },
    refresh: () => load(0),
    async more() {
      if (list.loading) return
      if (list.failed) await load(latestPage)
      else if (!options.endsAtTotal || !list.finished) await load(list.page)
    },
    remove(isGone) {
      const { items, page } = list
      list.items = items.filter((row) => !isGone(row))
      const count = items.length - list.items.length
      // The rows behind have moved up, onto pages that have been read.
      if (count) list.page = Math.floor((page * list.items.length) / items.length)
      return count
    },
  }) as PagedList<T>

  async function load(page: number) {
    const thisLoad = ++latestLoad
    latestPage = page
    list.loading = true
    list.failed = false
    try {
      const reply = await fetchPage(page).catch(noDataIsEmpty)
      if (thisLoad === latestLoad) take(page, reply)
    } catch (error) {
      reportFault(error)
      // The list itself tells what it lacks, and leaves the rest of the screen in reach.
      if (list.loaded || options.lazy) keepInSight(error)
      if (thisLoad === latestLoad) list.failed = true
    } finally {
      if (thisLoad === latestLoad) list.loading = false
    }
  }

  function take(page: number, reply: Page<T> | ApiResponse<undefined>) {
    const result: Partial<PagedResult<T>> = Array.isArray(reply) ? { elements: reply } : (reply.result ?? {})
    const rows = result.elements ?? []
    list.items = page ? [...list.items, ...rows.filter(isNew)] : rows
    list.page = !rows.length && options.repeatsEmptyPage ? page : page + 1
    list.finished = !rows.length || isLast(result)
    list.loaded = true
  }

  function isNew(row: T) {
    const { rowId } = options
    return !rowId || !list.items.some((listed) => rowId(listed) === rowId(row))
  }

  function isLast({ totalPages, totalElements = 0 }: Partial<PagedResult<T>>) {
    if (totalPages) return list.page >= totalPages
    return Boolean(options.endsAtTotal) && list.items.length >= totalElements
  }

  useTryAgain(() => list.failed && list.more())
  if (!options.lazy) load(0)
  return list
}
