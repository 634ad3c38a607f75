/*
 * Fetches the directory's categories and its entries, both as paged results; `typeId` is optional,
 * so leaving it out sends the entry query without a category filter.
 */
import { http } from '@/api/http-engine'
import type { PagedResult, Paging } from '@/api/types'

export interface ConvenienceCategory {
  id: string
  name: string
}

export interface ConvenienceInfo {
  id: string
  name: string
  address?: string
  firstPhone?: string
  secondPhone?: string
}

export default {
  getCategories: () => http.get<PagedResult<ConvenienceCategory>>('/users/yellowpages/types'),
  getConvenienceInfoList: (params: Paging & { typeId?: string }) =>
    http.get<PagedResult<ConvenienceInfo>>('/users/yellowpages', { params }),
}
