/*
 * Lists a resident's bulletins page by page, fetches one with its content and marks several as
 * read in one call.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging, Time } from '@/api/types'

export interface Bulletin {
  id: string
  title: string
  brief?: string
  picture?: string
  createTime?: Time
  publishTime?: Time
  /** 0: unread. */
  isRead?: number
  /** Markup; only in the detail. */
  content?: string
}

export default {
  get: (params: Paging) => http.get<PagedResult<Bulletin>>('/users/bulletins', { params }),
  getDetail: ({ bulletinId }: { bulletinId: string }) =>
    http.get<Bulletin>(apiPath`/users/bulletins/${bulletinId}`),
  // Takes a list, so a single bulletin goes in as a one-element array.
  read: (params: { bulletinIds: string[] }) => http.put('/users/bulletins/isRead', params),
}
