/*
 * Wraps the smart-home endpoints in small functions that return the promise of an `http` call and
 * add no error handling of their own. Arguments of a GET go under `params`, those of a POST or PUT
 * are passed directly as the body, and ids that belong in the URL are filled in through `apiPath`.
 * The lookups of physical and infrared devices differ: they consult `store.appInfo` first and send
 * a request only when it has no answer. Both routes give the same `result` shape, so callers need
 * not know which one was taken.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { ApiResponse, Id, PagedResult, Paging } from '@/api/types'
import type { PhysicalDevice } from '@/core/app-info'
import { store } from '@/core/store'

export * from './device-properties'
export type { PhysicalDevice }

export interface Device {
  id: string
  address: string
  name: string
  type: number
  productId?: string
  protocol?: number
  zoneId?: string
  zoneName?: string
  /** 0: the resident may not use the device's zone. */
  zoneEnable?: number
}

export interface Zone {
  id: string
  name: string
}

/**
 * `address` is a list despite its singular name, so one query can cover several devices.
 */
export interface StatusQuery {
  address: string[]
  protocol?: number
}

export interface StatusValue {
  address?: string
  /** One of `DeviceStatus`. */
  status: number
}

/**
 * Each entry pairs a device with one property, so reading two properties of one device takes two
 * entries with the same address.
 */
export interface PropertyQuery {
  properties: { address: string; identifier: string }[]
}

/** Values always arrive as text. */
export interface PropertyValue {
  /**
   * Match answers on address and identifier together, since different devices can report the same
   * identifier.
   */
  address?: string
  identifier: string
  value: string
}

/**
 * A value may be sent as a number or boolean but is read back as text, so convert before
 * comparing: 50 sent is '50' in a `PropertyValue`, and '50' === 50 is false.
 */
export interface DeviceCommand {
  address: string
  identifier: string
  value: string | number | boolean
}

export type StatisticsQuery = {
  /** Address of the device. */
  target: string
  identifier: string
  startTime: number
  endTime: number
  statisticType?: number
  /** Minutes a point stands for. */
  intervalTime?: number
}

/**
 * `value` can be a number or text; convert it before doing sums, as '2' + 3 gives '23'.
 */
export interface StatisticsPoint {
  startTime: number
  endTime?: number
  value: number | string
}

/**
 * Shared by `DeviceVersions` and `UpgradeProgress`, so a new state has to be handled wherever
 * either is shown.
 */
export type UpgradeStatus =
  | 'UPGRADE_NONE'
  | 'UPGRADE_PENDING'
  | 'UPGRADE_ING'
  | 'UPGRADE_SUCCESS'
  | 'UPGRADE_FAIL'
  | 'UPGRADE_TIMEOUT'

export interface DeviceVersions {
  upgradeStatus: UpgradeStatus
  version: string
  currentVersion: string
  upgradeDesc: string
  /** In KB; -1 without an upgrade. */
  fileSize: number
  /**
   * The upgrade and progress calls below require a number of this name.
   */
  channel: number
}

export interface UpgradeProgress {
  /** Percent. */
  progress: number
  upgradeStatus: UpgradeStatus
}

/**
 * The wrapper around physical devices, used for backend answers and for the one built from the
 * store, so that both read alike.
 */
type PhysicalDevices = { physicalDevices: PhysicalDevice[] }

export default {
  getDeviceList: () => http.get<PagedResult<Device>>('/smarthome/devices'),
  getZoneTimesList: () => http.get('/smarthome/event/zonetimes'),
  getDeviceInfo: (deviceId: string) => http.get<Device>(apiPath`/smarthome/devices/${deviceId}`),
  getBrandList: (deviceTypeId: Id) => http.get('/smarthome/rcs/brandList', { params: { deviceTypeId } }),
  /** `enable` 1 lets the member use the zone, 0 takes it away. */
  updateZonePermission: (params: { id: string; familyUserAssetsId: string; enable: number }) =>
    http.put(apiPath`/smarthome/zones/${params.id}/permission`, params),
  getCityList: () => http.get('/smarthome/rcs/brandRemoteRels/cityList'),
  getProviderList: (regionId: Id) =>
    http.get('/smarthome/rcs/brandRemoteRels/serviceProviderList', { params: { regionId } }),
  deleteDevice: (deviceId: string) => http.delete(apiPath`/smarthome/devices/${deviceId}`),
  getDeviceStatus: (params: StatusQuery) =>
    http.post<{ deviceStatus: StatusValue[] }>('/smarthome/devices/status/realtime', params),
  getDeviceProperties: (params: PropertyQuery) =>
    http.post<{ deviceProperty: PropertyValue[] }>('/smarthome/devices/properties/realtime', params),
  // The points come in `dataList` here, whereas the year's statistic returns a `PagedResult`; the
  // two answers cannot be read by the same code.
  getStatisticForDay: (params: StatisticsQuery) =>
    http.get<{ dataList: StatisticsPoint[] }>('/smarthome/data/sensor/statistic/day/property', { params }),
  getStatisticForYear: (params: StatisticsQuery) =>
    http.get<PagedResult<StatisticsPoint>>('/smarthome/data/sensor/statistic/property', { params }),
  // Takes commands for several devices in one request; `sendCommand` below addresses a single
  // device through the URL.
  sendCommands: (params: { devices: DeviceCommand[] }) => http.post('/smarthome/devices/control', params),
  // The address is used twice, in the path and in the body, because the whole object is sent on.
  sendCommand: (params: DeviceCommand) =>
    http.post(apiPath`/smarthome/devices/${params.address}/control`, params),
  // `name` and `zoneId` are both optional, so a caller can rename a device or move it without
  // supplying the other value.
  modifyDevice: (params: { deviceId: string; name?: string; zoneId?: string }) =>
    http.put(apiPath`/smarthome/devices/${params.deviceId}`, params),
  getZoneList: (params?: Paging & { familyUserAssetsId?: string }) =>
    http.get<PagedResult<Zone>>('/smarthome/zones', { params }),
  addDevice: (params: object) => http.post<{ device: Device }>('/smarthome/devices', params),
  getPhysicalDeviceList: (params: object) => http.post<PhysicalDevices>('/smarthome/physicalDevices', params),
  // Posts to the same path as `getPhysicalDeviceList` but without a body, so no filter is sent.
  getPhysicalDeviceList1: () => http.post<PhysicalDevices>('/smarthome/physicalDevices'),
  /** The native app already knows most devices of the home; only the others are asked for. */
  getPhysicalDevices: async (params: { address: string[] }): Promise<ApiResponse<PhysicalDevices>> => {
    // Only the first address is compared with the app's list. A missing list, or an empty
    // `address`, finds nothing and falls through to the request. With A known, ['A'] is answered
    // from the store and ['B'] is posted.
    const known = store.appInfo.physicalDevice?.find(({ address }) => address === params.address[0])
    // The local answer carries `result` alone, without the `code` that a backend response may
    // have.
    if (known) return { result: { physicalDevices: [known] } }
    return http.post<PhysicalDevices>('/smarthome/physicalDevices', params)
  },
  getApPhysicalDevices: (params: object) => http.post<PhysicalDevices>('/smarthome/physicalDevices', params),
  getColoredLampPhysicalDevices: (params: object) =>
    http.post<PhysicalDevices>('/smarthome/coloredLamp/physicalDevices', params),
  // Same endpoint as the other physical device calls; the body's `parent` is what sets this query
  // apart.
  getSubPhysicalDevices: (params: { parent: string }) =>
    http.post<PhysicalDevices>('/smarthome/physicalDevices', params),
  getIrDevice: async (): Promise<ApiResponse<PagedResult<PhysicalDevice>>> => {
    const elements = store.appInfo.irDevice
    // An empty array is truthy in JavaScript, so [] counts as an answer and gives no elements
    // without a request. Only a missing list leads to the backend; testing the length instead
    // would ask again in homes without infrared devices.
    if (elements) return { result: { elements } }
    return http.get<PagedResult<PhysicalDevice>>('/smarthome/infraredDevices')
  },
  // Looks up test codes by brand. `getSTBRemote` uses the same path but identifies the remote by
  // service provider and region instead.
  getRemote: (deviceTypeId: Id, brandId: Id) =>
    http.get('/smarthome/rcs/remoteRels/remote/testCodes', { params: { deviceTypeId, brandId } }),
  getSTBRemote: (deviceTypeId: Id, serviceProviderId: Id, regionId: Id) =>
    http.get('/smarthome/rcs/remoteRels/remote/testCodes', {
      params: { deviceTypeId, serviceProviderId, regionId },
    }),
  checkIrCode: (params: object) => http.post('/smarthome/devices/ircheckcode', params),
  checkCirCode: (params: object) => http.post('/smarthome/services/circheckcode', params),
  getChildList: (params: { id: string }) => http.get(apiPath`/smarthome/device/parent/${params.id}/childs`),
  // The parent's id selects the path and also travels in the body; `states` may be left out.
  getChildDeviceStatus: (params: { id: string; states?: { address: string }[] }) =>
    http.post(apiPath`/smarthome/device/parent/${params.id}/childs/status/realtime`, params),
  getChildDeviceProperties: (params: { id: string }) =>
    http.post(apiPath`/smarthome/device/parent/${params.id}/childs/properties/realtime`, params),
  sendChildCommand: (params: { id: string; address?: string }) =>
    http.post(apiPath`/smarthome/devices/parent/${params.id}/childs/control`, params),
  rebootDevice: (params: object) => http.post('/smarthome/devices/reboot', params),
  resetDevice: (params: object) => http.post('/smarthome/devices/restorefactorysettings', params),
  checkBindedDevice: (params: object) => http.post('/smarthome/devices/bind/check', params),
  // Takes the id of a request, not of a device.
  getDeviceCreateStats: (requestId: Id) =>
    http.get('/smarthome/devices/createStatus', { params: { requestId } }),
  modifyDevices: (params: object) => http.put('/smarthome/devices', params),
  compositeDevices: (params: object) => http.post('/smarthome/compositeDevices', params),
  getDeviceVersions: (id: string) => http.get<DeviceVersions>(apiPath`/smarthome/devices/${id}/versions`),
  postDeviceVersionUpgrade: (params: { id: string; channel: number }) =>
    http.post(apiPath`/smarthome/devices/${params.id}/upgrade`, params),
  // Takes the same id and channel as `postDeviceVersionUpgrade`; it reads the progress once, so a
  // caller that wants to follow an upgrade has to repeat it.
  getDeviceVersionUpgradeProgress: (params: { id: string; channel: number }) =>
    http.get<UpgradeProgress>(apiPath`/smarthome/devices/${params.id}/upgrade/progress`, { params }),
}
