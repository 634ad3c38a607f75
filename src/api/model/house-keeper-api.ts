/*
 * Fetches a single housekeeper; the result may be null, so check before reading fields.
 */
import { http } from '@/api/http-engine'

export interface Housekeeper {
  id?: string
  name: string
  mobilePhone: string
  /** 0: a woman. */
  gender?: number
  avatarKey?: string | null
}

export default {
  getHouseKeepers: () => http.get<Housekeeper | null>('/users/housekeepers'),
}
