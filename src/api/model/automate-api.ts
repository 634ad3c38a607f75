import { http } from '@/api/http-engine'
import type { PagedResult, Query } from '@/api/types'

export interface Automation {
  id: string
  name: string
  actions?: unknown
  condition?: unknown
}

export interface Scene {
  id: string
  name: string
  /** Number of the scene's picture. */
  icon: number
  protocol?: number
  zoneId?: string
  /** 0: the resident may not use the scene's zone. */
  zoneEnable?: number
  actions?: unknown
}

export default {
  getAutomateList: (params?: Query) => http.get<PagedResult<Automation>>('/smarthome/reactors', { params }),
  getSceneList: (params?: Query) => http.get<PagedResult<Scene>>('/smarthome/scenes', { params }),
}
