import { computed, onBeforeMount, onBeforeUnmount, onMounted, ref } from 'vue'
import { useArguments } from './useArguments'
import { useLastState } from './useLastState'
import { keepInSight } from '@/api/failures'
import device, { type DeviceProperty, DeviceProperties, DeviceStatus } from '@/api/model/device-api'
import type { ApiFailure } from '@/api/types'
import { wholeNumber } from '@/common/helpers/whole-number'
import { store } from '@/core/store'
import { $jumpTo } from '@/router/navigation'

/** The backend cannot reach the device. */
const unreachable = 'ZELQ_SMARTHOME_1011'

export interface DeviceInfo {
  id: string
  address: string
  name: string
  zoneName: string
  zoneId: string
  type: string | number
}

/** How the native app opens a device screen. Flags count only as "true". */
type DeviceQuery = Record<'deviceId' | 'address' | 'name' | 'zoneName' | 'zoneId' | 'type' | 'isOnline' | 'isOpen', string>

/** What the device has reported or was told, by property. */
type Known = Record<string, string>

export interface DeviceScreenOptions {
  /** What is asked of the device, in this order. `onReading` takes the answers. */
  properties?: DeviceProperty[]
  /** Whether the device record carries the device's type, and in which form. */
  type?: 'number' | 'text'
  /** Further fields of the status request. */
  statusQuery?: { protocol: number }
  /** Further arguments for the device editor. */
  editorQuery?: () => Record<string, unknown>
}

const seconds = (period: number | undefined, usual: number) => (Number.isFinite(period) ? period! : usual) * 1000

/**
 * Runs a device screen: takes the device from the query, keeps its state fresh and sends commands. A command shows at
 * once. The next poll is left out, as are all until the command is answered; what was asked earlier is dropped.
 */
export function useDeviceScreen({ properties = [], ...options }: DeviceScreenOptions = {}) {
  const query = useArguments<DeviceQuery & { known: Known }>()
  const deviceInfo: DeviceInfo = {
    id: query.deviceId ?? '',
    address: query.address ?? '',
    name: query.name ?? '',
    zoneName: query.zoneName ?? '',
    zoneId: query.zoneId ?? '',
    type: options.type === 'number' ? wholeNumber(query.type) : options.type === 'text' ? (query.type ?? '') : '',
  }
  const isOnline = ref(query.isOnline === 'true')
  const isTurnOn = ref(query.isOpen === 'true')
  /** How many of the coming polls read nothing. */
  let recentlyOperate = 0
  let commandsSent = 0
  let commandsAnswered = 0

  const readers: Record<string, ((value: string) => void)[]> = {}
  /** Takes each value that the device reports for a property. */
  function onReading({ identifier }: DeviceProperty, read: (value: string) => void) {
    ;(readers[identifier] ??= []).push(read)
  }
  onReading(DeviceProperties.PowerSwitch, (value) => (isTurnOn.value = value === '1'))

  const known: Known = { ...query.known }
  function take(identifier: string, value: string) {
    known[identifier] = value
    readers[identifier]?.forEach((read) => read(value))
  }
  // By then the screen has said what it reads.
  onBeforeMount(() => Object.entries(known).forEach(([identifier, value]) => take(identifier, value)))
  useLastState(() => {
    const { name, zoneName, zoneId } = deviceInfo
    return { name, zoneName, zoneId, isOnline: String(isOnline.value), isOpen: String(isTurnOn.value), known }
  })

  /** Whether the properties may be read after it. */
  async function loadDeviceStatus(): Promise<boolean> {
    const sentBefore = commandsSent
    try {
      const { result } = await device.getDeviceStatus({ address: [deviceInfo.address], ...options.statusQuery })
      if (sentBefore !== commandsSent) return false
      const first = result?.deviceStatus?.[0]
      if (first) isOnline.value = first.status === DeviceStatus.online
      return true
    } catch (failure) {
      if ((failure as ApiFailure).code === unreachable) isOnline.value = false
      return false
    }
  }

  const getDeviceQuery = () => ({
    properties: properties.map(({ identifier }) => ({ address: deviceInfo.address, identifier })),
  })

  async function loadDeviceProperties() {
    if (!isOnline.value || !properties.length) return
    const sentBefore = commandsSent
    const reply = await device.getDeviceProperties(getDeviceQuery()).catch(() => undefined)
    if (sentBefore !== commandsSent) return
    for (const { identifier, value } of reply?.result?.deviceProperty ?? []) {
      if (properties.some((asked) => asked.identifier === identifier)) take(identifier, value)
    }
  }

  async function loadDeviceInfo() {
    if (await loadDeviceStatus()) loadDeviceProperties()
  }

  const timers: number[] = []
  function poll(period: number, read: () => void) {
    if (period <= 0) return
    const tick = () => {
      if (recentlyOperate > 0) recentlyOperate--
      else if (commandsAnswered === commandsSent) read()
    }
    timers.push(window.setInterval(tick, period))
  }

  function intervalRefresh() {
    const { basic } = store.appInfo
    poll(seconds(basic?.deviceIdentifierFetchInterval, 10), loadDeviceProperties)
    poll(seconds(basic?.deviceStatusFetchInterval, 5), loadDeviceStatus)
  }

  const cleanInterval = () => timers.forEach((timer) => window.clearInterval(timer))

  onMounted(() => {
    loadDeviceInfo()
    intervalRefresh()
  })
  onBeforeUnmount(cleanInterval)

  /** The screen shows the new state before it calls this; a failed command is set right by the next poll. */
  function submitCommon({ identifier }: DeviceProperty, value: string | number | boolean, skippedPolls = 1) {
    recentlyOperate = skippedPolls
    commandsSent++
    known[identifier] = String(value)
    const command = device.sendCommand({ identifier, value, address: deviceInfo.address })
    command.catch(keepInSight).then(() => commandsAnswered++)
  }

  function switchPower() {
    isTurnOn.value = !isTurnOn.value
    submitCommon(DeviceProperties.PowerSwitch, isTurnOn.value ? '1' : '0')
  }

  const openEditor = () => $jumpTo('DeviceEditor', '', { device: deviceInfo, ...options.editorQuery?.() })

  return {
    deviceInfo,
    isOnline,
    isTurnOn,
    isDeviceEnable: computed(() => isOnline.value && isTurnOn.value),
    onReading,
    submitCommon,
    switchPower,
    openEditor,
  }
}

export type DeviceScreen = ReturnType<typeof useDeviceScreen>
