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

/**
 * How many commands each device was sent, and how many of them were answered, by its address: a screen that is built
 * anew goes on with what the one before it has begun.
 */
const commandsTo: Record<string, { sent: number; answered: number }> = {}

const seconds = (period: number | undefined, usual: number) => (Number.isFinite(period) ? period! : usual) * 1000

/**
 * Runs a device screen: takes the device from the query, keeps its state fresh and sends commands. A command shows at
 * once. The next poll is left out, as are all until the command is answered. What a device answers that had not yet
 * settled when it was asked, or was told something since, counts only where nothing was known.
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
  /** Whether the device has told of its properties on this screen. */
  let isRead = false
  const commands = (commandsTo[deviceInfo.address] ??= { sent: 0, answered: 0 })
  const isSettled = () => !recentlyOperate && commands.answered === commands.sent

  /** Gives whether the answer may take the place of what the screen shows. */
  function ask() {
    const { sent } = commands
    const wasSettled = isSettled()
    return () => wasSettled && sent === commands.sent
  }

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
  async function loadDeviceStatus(isFirst = false): Promise<boolean> {
    const isValid = ask()
    try {
      const { result } = await device.getDeviceStatus({ address: [deviceInfo.address], ...options.statusQuery })
      const first = result?.deviceStatus?.[0]
      if (first && (isFirst || isValid())) isOnline.value = first.status === DeviceStatus.online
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
    const isValid = ask()
    const reply = await device.getDeviceProperties(getDeviceQuery()).catch(() => undefined)
    if (!reply) return
    isRead = true
    const wanted = isValid() ? properties : properties.filter(({ identifier }) => !(identifier in known))
    for (const { identifier, value } of reply.result?.deviceProperty ?? []) {
      if (wanted.some((property) => property.identifier === identifier)) take(identifier, value)
    }
  }

  async function loadDeviceInfo() {
    if (await loadDeviceStatus(true)) loadDeviceProperties()
  }

  const timers: number[] = []
  function poll(period: number, read: () => void) {
    if (period <= 0) return
    const tick = () => {
      if (recentlyOperate > 0) recentlyOperate--
      else if (isSettled()) read()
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
    commands.sent++
    known[identifier] = String(value)
    const command = device.sendCommand({ identifier, value, address: deviceInfo.address })
    command.catch(keepInSight).then(() => {
      commands.answered++
      // The first reading was lost, and until the next poll the screen would go on from values of its own.
      if (!isRead) loadDeviceInfo()
    })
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
