import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, PagedResult, Paging, Time } from '@/api/types'

export type MessageCategory = 'OTHER' | 'BULLETIN' | 'SMARTHOME' | 'FORUM_TOPIC'

export interface MessageRecord {
  id: string
  title: string
  content: string
  /** 0 also counts as unread. */
  isRead: boolean | number
  /** Decides where the message leads. */
  messageCode: string | number
  /** JSON text; its `msgDetail` names what the message is about. */
  payload?: string
  picture?: string
  pictureKey?: string
  createtime: Time
}

export interface UnreadSummary {
  messageCatagory: MessageCategory
  newestMessage?: string
  unReadCount: number
  newestMessageTime?: number
}

export default {
  get: (params: Paging & { messageCatagory?: string }) =>
    http.get<PagedResult<MessageRecord>>('/messages', { params }),
  getMessageDetail: (params: { id: string }) =>
    http.get<MessageRecord>(apiPath`/messages/${params.id}`, { params }),
  getUnReadCount: () => http.get('/messages/unReadCount'),
  /** `type` 1 notices, 2 reminders, 3 forum, 4 bulletins. */
  read: (params: { type: number; ids: string[] }) => http.put('/messages/isRead', params),
  /** `code` names the kind of push message: "16" for passing vehicles. */
  getUsersConfig: (params: { code: Id }) =>
    http.get<{ list: { isEnable: boolean }[] }>(apiPath`/push/types/${params.code}/usersConfig`, { params }),
  updateUsersConfig: (params: { code: Id; isEnable: boolean }) =>
    http.put(apiPath`/push/types/${params.code}/usersConfig`, params),
  getUnReadInfo: (params: { messageCatagories: MessageCategory[] }) =>
    http.get<PagedResult<UnreadSummary> | null>('/messages/unRead/info', { params }),
}
