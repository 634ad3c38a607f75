import { http } from '@/api/http-engine'

export interface City {
  /** Null stands for the entire country. */
  id: string | null
  name: string
  [field: string]: unknown
}

export default {
  getCityList: () => http.get<{ list: City[] }>('/users/recommendedProperties/cities'),
}
