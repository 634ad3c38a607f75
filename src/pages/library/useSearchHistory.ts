import { ref } from 'vue'
import { parseJson } from '@/common/helpers/parse-json'
import { dataPlugin } from '@/common/plugins'
import { type Search, withSearch } from './search-history'

const fileName = 'book_search_history'

/** Recent searches, which the native app keeps beyond the web view. */
export function useSearchHistory() {
  const history = ref<Search[]>([])
  const isRead = new Promise<void>((resolve) => {
    const take = (answer: string) => {
      const kept = parseJson<unknown>(answer, [])
      if (Array.isArray(kept)) history.value = kept.filter((search) => search?.name)
      resolve()
    }
    dataPlugin.readDataFromCache(fileName, take, () => resolve())
  })

  function write(searches: Search[]) {
    history.value = searches
    dataPlugin.saveDataToCache(fileName, searches)
  }

  /** What was written earlier is not lost to a search that comes before it has been read. */
  async function remember(name: string) {
    await isRead
    if (name !== history.value[0]?.name) write(withSearch(history.value, name))
  }

  return { history, remember, clear: () => write([]) }
}
