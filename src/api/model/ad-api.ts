import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, Query } from '@/api/types'

export default {
  get: (params?: Query) => http.get('/users/ads', { params }),
  /** The native app's browser takes the advert as it comes. */
  getDetail: ({ adId }: { adId: Id }) => http.get<Record<string, unknown>>(apiPath`/users/ads/${adId}`),
}
