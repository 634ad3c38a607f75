import { http } from '@/api/http-engine'

export interface City {
  id: string
  name: string
  [field: string]: unknown
}

export default {
  getCityList: () => http.get<{ list: City[] }>('/users/recommendedProperties/cities'),
}
