type Count = number | string

/** Type arguments name the record that the screens read; a reply may carry more than that. */
export const ok = <T = unknown>(result: T = {} as T, desc = '') => ({ code: '0', desc, result })

/** A page as most lists come. The counts are whatever the backend says, not the number of elements. */
export const page = <T = unknown>(
  elements: T[] | (() => T[]),
  totalElements: Count,
  totalPages: Count = 1,
  currentPage: Count = 0,
) => ok({ elements, totalElements, totalPages, currentPage })

/** The other form of a list, with its counts in a record of their own. */
export const countedApart = <T = unknown>(elements: T[], totalElements: string, totalPages: string, size = '0') =>
  ok({ elements, page: { size, totalElements, totalPages, currentPage: '1' } })
