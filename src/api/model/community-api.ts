/*
 * Reads a community's settings and reaches what its residents share, such as calls, alarms and
 * elevators. Only `getConfigs` keeps state: a map in the module holds each community's list for as
 * long as the module is loaded, so a setting changed on the backend shows up only after a reload.
 * The other methods pass straight through to `http`.
 */
import { isNoData, noDataIsEmpty } from '@/api/failures'
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'
import { store } from '@/core/store'

export interface CommunityConfig {
  id: string
  configCode: string
  name: string
  values: { vendorSystem?: string; enable?: string; phone?: string[]; [field: string]: unknown }
}

/** Codes of the community's settings. */
export const keys = {
  EstatePhone: 'CMC001',
  ExitSlipPic: 'GAPC001',
  ConfigCodeWorkOrder: 'WORKORDER',
  ForumTopic: 'FORUM_TOPIC',
} as const

export interface Elevator {
  id: string
  name: string
}

type Period = { beginTime?: number; endTime?: number }
type Floors = { beginFloorNumber: number; endFloorNumber: number }

/** Residents switch between apartments of several communities, and each community has settings of its own. */
const communityConfigs = new Map<string | undefined, CommunityConfig[]>()

async function getConfigs(key: string): Promise<CommunityConfig | undefined> {
  // Read before the request, so the list is stored under the community that was current at the
  // start, even if the resident switches while waiting.
  const { asset, guestCommunity } = store.appInfo
  // The guest community counts only when there is no asset at all. With neither, the key is
  // undefined, which the map stores like any other.
  const community = asset ? asset.communityId : guestCommunity?.id
  let configs = communityConfigs.get(community)
  if (!configs) {
    const reply = await http.get<PagedResult<CommunityConfig>>('/users/communities/configs').catch(noDataIsEmpty)
    // No data counts as an empty list and is stored, so the community isn't asked again; a reply
    // that merely lacks its list fails the next check.
    configs = isNoData(reply) ? [] : reply.result?.elements
    // Thrown before the map is written, so nothing is kept and the next call asks again.
    if (!Array.isArray(configs)) throw reply
    communityConfigs.set(community, configs)
  }
  // Codes can repeat and the last one wins: of A, B, A, asking for A gives the third. `filter`
  // makes a new array, so `pop` leaves the stored list whole; without a match the result is
  // undefined.
  return configs.filter(({ configCode }) => configCode === key).pop()
}

export default {
  getConfigs,
  getCallRecords: (params: Paging & Period & { status?: number }) =>
    http.get<PagedResult<unknown>>('/users/publics/calls', { params }),
  getRecordImage: (iotRecordId: string, params: { communityGatewayIotId: string }) =>
    http.get(apiPath`/users/publics/calls/${iotRecordId}/picture`, { params }),
  getAlarmRecords: (params: Paging & Period) =>
    http.get<PagedResult<unknown>>('/users/publics/alarm/record', { params }),
  getCurrentDeploys: () => http.get('/users/publics/current/deploys'),
  /** `mode` 0 disarmed, 1 at home, 2 away, 3 night; only disarming takes the password. */
  setDeploys: (params: { mode: number; password?: string }) => http.put('/users/publics/deploys', params),
  getAlarmStatistics: (params: { startTime: number; endTime: number }) =>
    http.get('/users/publics/alarm/record/statistics', { params }),
  getCurrentHouseElevatorList: () => http.get<PagedResult<Elevator>>('/users/publics/elevators'),
  getCurrentHouseCommonCallElevatorList: (params: Paging) =>
    http.get<PagedResult<unknown>>('/users/publics/elevators/shortcuts', { params }),
  callElevatorImmediately: (id: string, params: Floors) =>
    http.post(apiPath`/users/publics/elevators/${id}/calls`, params),
  callElevatorList: () => http.get<PagedResult<Elevator>>('/users/publics/elevators'),
  callElevator: (params: { id: string; direction: 'UP' | 'DOWN' }) =>
    http.post('/users/publics/elevators:call', params),
  getElevatorStatus: (params: { elevatorId: string }) =>
    http.get<{ onlineStatus: string }>('/users/publics/elevators/onlineStatus', { params }),
  qrCodePreAuth: (params: { qrcode: string }) => http.post('/users/qrcode:perAuth', params),
  qrCodeAuth: (params: { qrcode: string }) => http.post('/users/qrcode:auth', params),
  // Makes the same call as `callElevatorImmediately`, but takes the id inside `params`, so it goes
  // out in the body as well as in the path.
  callElevatorImmediatelyOther: (params: Floors & { id: string }) =>
    http.post(apiPath`/users/publics/elevators/${params.id}/calls`, params),
  deleteCallElevator: (id: string) => http.delete(apiPath`/users/publics/elevators/shortcuts/${id}`),
  createCommonCallElevator: (params: {
    name: string
    elevatorId: string
    startFloor: number
    startFloorName: string
    endFloor: number
    endFloorName: string
  }) => http.post('/users/publics/elevators/shortcuts', params),
}
