type Count = number | string

/** The envelope of a reply that went well. */
export const ok = (result: unknown = {}, desc = '') => ({ code: '0', desc, result })

/** A page as most lists come. The counts are whatever the backend says, not the number of elements. */
export const page = (elements: unknown, totalElements: Count, totalPages: Count = 1, currentPage: Count = 0) =>
  ok({ elements, totalElements, totalPages, currentPage })

/** The other form of a list, with its counts in a record of their own. */
export const countedApart = (elements: unknown, totalElements: string, totalPages: string, size = '0') =>
  ok({ elements, page: { size, totalElements, totalPages, currentPage: '1' } })
