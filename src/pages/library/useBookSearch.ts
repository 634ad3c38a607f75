import { onActivated, ref, watch } from 'vue'
import { allLibraries, keptLibrary, type LibraryChoice } from './current-library'
import { useSearchHistory } from './useSearchHistory'
import library from '@/api/model/library-api'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useArguments } from '@/composables/useArguments'
import { usePagedList } from '@/composables/usePagedList'

export const longestSearch = 50

/** What is searched for and where, what was found, and earlier searches. */
export function useBookSearch() {
  const { currentLibraryCode: code = null, currentLibraryName: name = '' } = useArguments()
  const currentLibrary = ref<LibraryChoice>(name ? { code, name } : allLibraries())
  // The choice may have been changed on the screen in front.
  onActivated(() => (currentLibrary.value = keptLibrary() ?? currentLibrary.value))

  const searchContent = ref('')
  const isSearched = ref(false)
  watch(searchContent, (text) => text || (isSearched.value = false))

  const wanted = () => ({ name: searchContent.value, libraryCode: currentLibrary.value.code })
  let found = wanted()
  const books = usePagedList(
    (page) => {
      found = wanted()
      return library.getBookList({ ...found, page, size: 20 })
    },
    { lazy: true },
  )

  // The next page of another search doesn't continue this one.
  const { more } = books
  books.more = () => {
    const { name, libraryCode } = wanted()
    return name === found.name && libraryCode === found.libraryCode ? more() : books.refresh()
  }

  const { history, remember, clear } = useSearchHistory()

  /** Tells whether there was anything to search for. */
  function search(text = searchContent.value) {
    searchContent.value = text
    if (!text) return $toast.txt(translation.search_content), false
    if (text.length > longestSearch) return $toast.txt(translation.library_book_search_exceed), false
    remember(text)
    isSearched.value = true
    books.clear()
    books.refresh()
    return true
  }

  return { currentLibrary, searchContent, isSearched, books, history, clear, search }
}
