import { computed, reactive } from 'vue'
import { type AppInfo, type Asset, defaultAppInfo } from './app-info'
import { eventBus } from './event-bus'
import { removeContained } from '@/common/utils'

export type Transition = 'turn-on' | 'turn-off'

/** The one state that all screens share. */
export const store = reactive({
  /** How the next screen change moves. */
  states: 'turn-on' as Transition,
  /** Requests on their way that the loading overlay waits for, as base address and path. */
  curRequestSet: [] as string[],
  /** Whether one of them, or of those that ended with them, failed. */
  hasFailedRequest: false,
  badRequest: false,
  /** Counts the screens shown so far. A request belongs to the one that was shown when it was sent. */
  shownScreens: 0,
  isLoadAppInfo: false,
  appInfo: defaultAppInfo() as AppInfo,
  /** What a screen keeps for its next visit. */
  dataCache: {} as Record<string, unknown>,
  smartclubAppointmentBeginTime: 0,
  smartclubAppointmentEndTime: 0,
  /** The space that the time was chosen for. */
  smartclubAppointmentSpace: '',
  ac: {} as { acIp?: string },
})

export const hasRequest = computed(() => store.curRequestSet.length > 0)

export function setTransition(name: Transition) {
  store.states = name
}

export function updateAppInfo(info: AppInfo) {
  const { h5TemporaryApartmentId, tempApartment } = store.appInfo
  store.appInfo = h5TemporaryApartmentId ? { ...info, tempApartment } : info
  store.isLoadAppInfo = true
  eventBus.emit('onRefresh')
}

export function updateKeyboardHeight({ keyboardHeight }: { keyboardHeight: number }) {
  store.appInfo.keyboardHeight = keyboardHeight
}

export function startRequest(address: string) {
  if (!store.curRequestSet.length) store.hasFailedRequest = false
  store.curRequestSet.push(address)
}

/** A request is begun with its whole address and ended with its path alone, so containment is the match. */
export function endRequest(path: string, clear = false) {
  removeContained(store.curRequestSet, clear ? '' : path)
}

export function setBadRequest(bad: boolean) {
  store.badRequest = bad
}

export function setDefaultAirDetectorId(defaultAirDetectorId: number | string) {
  store.appInfo.extendsInfo = { defaultAirDetectorId }
}

export function setTemporaryApartment(apartment: Partial<Asset>) {
  store.appInfo.h5TemporaryApartmentId = apartment.id
  store.appInfo.asset = { ...store.appInfo.asset, communityId: apartment.communityId }
  store.appInfo.tempApartment = apartment
}

export function updateHouseInfo(house: Record<string, unknown>) {
  store.appInfo.house = house
}

export function setDataCache(values: Record<string, unknown>) {
  Object.assign(store.dataCache, values)
}
