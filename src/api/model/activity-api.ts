import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'

export interface Activity {
  id?: string
  title: string
  status: 'NOT_STARTED' | 'ALREADY_STARTED' | 'END' | 'CANCELED'
  address: string
  startTime: number
  /** 0: the activity has no end. */
  endTime: number
  pictureUrl?: string
  pictureKey?: string
  contentUrl?: string
}

export type ActivityQuery = Paging & {
  /** "true" for the resident's own activities. */
  isOwner: string
  /** 0 not started, 1 under way, 2 ended, 3 cancelled. */
  status?: number
  title?: string
}

export default {
  getList: (params: ActivityQuery) => http.get<PagedResult<Activity>>('/users/activities', { params }),
  getDetail: (activityId: string) => http.get<Activity>(apiPath`/users/activities/${activityId}`),
}
