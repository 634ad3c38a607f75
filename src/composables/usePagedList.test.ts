/*
 * Runs `usePagedList` against a backend that is answered by hand, so that a test can look at the
 * list while a load is under way and settle loads in any order. Where `slowBackend` is used,
 * `calls` holds one entry for each page asked for, in order of asking, and `pages()` gives just
 * their numbers. The tests with plain async functions need no such control and await `refresh` or
 * `more` instead.
 */
import { expect, test, vi } from 'vitest'
import { usePagedList } from './usePagedList'
import { lost } from '@/api/failures'
import { store } from '@/core/store'

vi.mock('@/common/toast', () => ({ $toast: { txt: vi.fn() } }))

/** A backend whose answers come when the test says so. */
function slowBackend() {
  const calls: {
    page: number
    answer: (rows: string[], totalPages?: number) => Promise<void>
    fail: (failure?: unknown) => Promise<void>
  }[] = []
  // A timer fires only after the pending promise callbacks have run, so whoever awaits this finds
  // the list already updated.
  const settled = () => new Promise<void>((resolve) => setTimeout(resolve))
  const fetchPage = (page: number) =>
    new Promise<{ result: { elements: string[]; totalPages?: number } }>((resolve, reject) => {
      calls.push({
        page,
        answer: (elements, totalPages) => (resolve({ result: { elements, totalPages } }), settled()),
        fail: (failure = { code: 'INNER_2' }) => (reject(failure), settled()),
      })
    })
  return { calls, fetchPage, pages: () => calls.map(({ page }) => page) }
}

test('page 0 replaces, later pages append', async () => {
  const { calls, fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage)
  expect([list.loading, list.isEmpty]).toEqual([true, false])
  await calls[0].answer(['a', 'b'])
  list.more()
  await calls[1].answer(['c'])
  expect(list.items).toEqual(['a', 'b', 'c'])
  list.refresh()
  expect(list.items).toEqual(['a', 'b', 'c'])
  await calls[2].answer(['n'])
  expect(list.items).toEqual(['n'])
  // The refresh has set the next page back to 1, so page 1 is asked for a second time.
  list.more()
  expect(pages()).toEqual([0, 1, 0, 1])
})

test('rows that are gone cost no others', async () => {
  const { calls, fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage, { rowId: (row) => row })
  await calls[0].answer(['a', 'b', 'c'])
  list.more()
  await calls[1].answer(['d', 'e', 'f'])
  expect(list.remove((row) => row === 'none')).toBe(0)
  // Six rows from two pages become four, so the next page goes from 2 to floor(2 * 4 / 6) = 1.
  // Going on with page 2 would skip the rows that moved up.
  expect(list.remove((row) => 'be'.includes(row))).toBe(2)
  list.more()
  // Page 1 is read again and brings `f` once more; `rowId` keeps it from being listed twice.
  await calls[2].answer(['f', 'g', 'h'])
  expect(list.items).toEqual(['a', 'c', 'd', 'f', 'g', 'h'])
  list.more()
  expect(pages()).toEqual([0, 1, 1, 2])
})

test('a failed load keeps the rows and asks for the same page again', async () => {
  const { calls, fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage)
  await calls[0].answer(['a'])
  list.more()
  await calls[1].fail()
  expect(list).toMatchObject({ items: ['a'], failed: true, loading: false })
  list.more()
  await calls[2].answer(['b'])
  expect(list).toMatchObject({ items: ['a', 'b'], failed: false })
  expect(pages()).toEqual([0, 1, 1])
})

test.each([{}, { endsAtTotal: true }])('what failed is tried again, not what would follow it: %o', async (options) => {
  const { calls, fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage, options)
  await calls[0].answer(['old'], 1)
  list.refresh()
  await calls[1].fail()
  // The next page is still 1 from the first load, but the failed one was 0. The failure is looked
  // at before `finished`, so even a list that ends at its total tries again.
  list.more()
  await calls[2].answer(['new'], 1)
  expect(list.items).toEqual(['new'])
  expect(pages()).toEqual([0, 0, 0])
})

test('a lost page covers the screen only while there is nothing else to show', async () => {
  let isLost = true
  const fetchPage = async () => (isLost ? Promise.reject(lost('/users/members')) : ['a'])
  const list = usePagedList(fetchPage)
  // The first load starts on creation and its promise isn't handed out, hence the waiting.
  await vi.waitFor(() => expect(list.failed).toBe(true))
  expect(store.badRequest).toBe(true)

  // A list that the screen asks for later is one of several things on it.
  store.badRequest = false
  await usePagedList(fetchPage, { lazy: true }).refresh()
  expect(store.badRequest).toBe(false)

  isLost = false
  await list.refresh()
  isLost = true
  // Rows are listed by now, so the failure shows in `failed` alone.
  await list.more()
  expect(list.failed).toBe(true)
  expect(store.badRequest).toBe(false)
})

test('rows that new ones push onto the next page are not listed twice', async () => {
  const { calls, fetchPage } = slowBackend()
  const list = usePagedList(fetchPage, { rowId: (row) => row })
  await calls[0].answer(['c', 'b'])
  list.more()
  await calls[1].answer(['b', 'a'])
  expect(list.items).toEqual(['c', 'b', 'a'])
})

test('a refresh drops the answer it supersedes, also when that one fails or comes last', async () => {
  const { calls, fetchPage } = slowBackend()
  const list = usePagedList(fetchPage)
  await calls[0].answer(['a'])
  list.more()
  list.refresh()
  // This load is no longer the latest, so its failure may touch neither `failed` nor `loading`,
  // which belong to the refresh.
  await calls[1].fail()
  expect(list).toMatchObject({ loading: true, failed: false })
  await calls[2].answer(['new'])
  list.refresh()
  // Unlike `more`, `refresh` doesn't wait for a running load: both requests go out, as calls 3 and
  // 4, and only the later one counts.
  list.refresh()
  await calls[4].answer(['newest'])
  await calls[3].answer(['late'])
  expect(list).toMatchObject({ items: ['newest'], page: 1, loading: false })
})

test('more does nothing while a load is on its way', async () => {
  const { fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage)
  list.more()
  expect(pages()).toEqual([0])
})

// An empty page 1 finishes the list in all three cases; the options only decide what a further
// `more` asks for: page 2, page 1 again, or nothing.
test.each([
  ['goes on by default', {}, [0, 1, 2]],
  ['repeats an empty page where asked to', { repeatsEmptyPage: true }, [0, 1, 1]],
  ['stops at the end where asked to', { endsAtTotal: true }, [0, 1]],
])('beyond the end: %s', async (_name, options, asked) => {
  const { calls, fetchPage, pages } = slowBackend()
  const list = usePagedList(fetchPage, options)
  await calls[0].answer(['a'], 2)
  expect(list.finished).toBe(false)
  list.more()
  await calls[1].answer([], 2)
  expect(list.finished).toBe(true)
  list.more()
  expect(pages()).toEqual(asked)
})

// A page count outweighs a row count: with 1 page the list ends although 2 rows are fewer than 9.
// Without either, the total counts as 0, which 2 rows reach.
test.each([
  ['the last page', { totalPages: 1, totalElements: 9 }, true],
  ['a page before it', { totalPages: 2 }, false],
  ['all rows', { totalElements: 2 }, true],
  ['some of the rows', { totalElements: 3 }, false],
  ['no count at all', {}, true],
])('where the counts decide, %s', async (_name, counts, isEnd) => {
  const fetchPage = vi.fn(async () => ({ result: { elements: ['a', 'b'], ...counts } }))
  const list = usePagedList(fetchPage, { endsAtTotal: true, lazy: true })
  await list.refresh()
  await list.more()
  // Being lazy, the list asks first on `refresh`; a second call means that `more` went on.
  expect(fetchPage).toHaveBeenCalledTimes(isEnd ? 1 : 2)
})

test('rows made by the caller are listed; a mistake in making them is a failure, not a silence', async () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {})
  const list = usePagedList(async () => [1, 2].map((n) => n * 2), { lazy: true })
  expect(list.loading).toBe(false)
  await list.refresh()
  expect(list.items).toEqual([2, 4])
  const broken = usePagedList<string>(() => Promise.reject(new TypeError('x')), { lazy: true })
  await broken.refresh()
  // Nothing has ever loaded, so the list is failed rather than empty.
  expect(broken).toMatchObject({ failed: true, isEmpty: false })
  expect(report).toHaveBeenCalledOnce()
  report.mockRestore()
})
