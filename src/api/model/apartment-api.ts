import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging, Time } from '@/api/types'
import type { Asset } from '@/core/app-info'

/** 0 owner, 1 family member, 2 tenant. */
export type ResidentType = number

/** What a resident is bound to; the chosen one becomes the app's current asset as it is. */
export interface UserAsset extends Asset {
  id: string
  isDefault?: boolean
  assetsType?: number
  areaName?: string
}

export interface CertificationRequest {
  name: string
  userType: ResidentType
  mobilePhone: string
  smsCode: string
  /** 0 apartment, 1 parking space. */
  assetsType: number
  assetsId: string
  /** 0 by the community, 1 by a device's code. */
  type: number
}

export interface CertificationRecord {
  id: string
  communityName?: string
  assetsFullName?: string
  userType: ResidentType
  submitTime?: Time
  verifyTime?: Time
  /** 1 pending, 2 approved, 3 refused. */
  verifyStatus: number
  errorMsg?: string
}

export interface Area {
  id: string
  code: string
  name: string
}

export interface Community {
  id: string
  code?: string
  name: string
}

/** A group of buildings, a building or an apartment: one step on the way to an apartment. */
export interface Place {
  id: string
  name: string
}

type AreaQuery = {
  /** Absent: China. */
  countryCode?: string
  /** 1 province, 2 city, 3 district. */
  deep?: number
  parentId?: string
  hasProjects?: boolean
}

export default {
  /** `assetsType` 0 apartments, 1 parking spaces; `functionCode` only assets that have the function. */
  getAssetList: (params?: { assetsType?: number; functionCode?: string | null }) =>
    http.get<PagedResult<UserAsset>>('/users/userAssets', { params }),
  /** Answers 2 when certified at once, 3 when the resident is unknown, else a review follows. */
  setAssetIdentify: (params: CertificationRequest) =>
    http.post<{ status: number }>('/users/assets/identify', params),
  changeUserAsset: ({ id }: { id: string }) => http.put(apiPath`/users/userAssets/${id}`),
  unbindUserAsset: ({ id }: { id: string }) => http.post(apiPath`/users/assets/${id}:unbind`),
  getIdentifyRecordList: (params: Paging) =>
    http.get<PagedResult<CertificationRecord>>('/users/identify/records', { params }),
  getIdentifyRecordDetail: ({ id }: { id: string }) =>
    http.get<CertificationRecord>(apiPath`/users/identify/records/${id}`),
  getCityList: (params?: AreaQuery) => http.get<PagedResult<Area>>('/areas', { params }),
  getCommunityList: (params: Paging & { cityCode?: string }) =>
    http.get<PagedResult<Community>>('/users/communities', { params }),
  getGroupList: (params: { communityId: string }) => http.get<Place[]>('/users/groups', { params }),
  getBuildList: (params: { groupId: string }) => http.get<Place[]>('/users/buildings', { params }),
  getApartmentList: (params: { buildingId: string }) => http.get<Place[]>('/users/apartments', { params }),
}
