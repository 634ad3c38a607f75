/*
 * Keeps the demonstration home as plain records and carries state between it and the device
 * screens. A device goes out as the query its screen opens with, and comes back as a session
 * record that is applied to the matching device in place. Tabs share the same device objects, so a
 * change shows in each tab that lists the device.
 */
import { readSession, writeSession } from '@/common/session'
import { legibleTranslation } from '@/common/translation'
import { wholeNumber } from '@/common/helpers/whole-number'

export interface DemoDevice {
  id: number
  name: string
  zoneName: string
  type: 'light' | 'aircondition'
  isOpen: boolean
  isOnline: boolean
  /** Air conditioners: set temperature, mode, fan speed. */
  properties?: unknown[]
}

/** How a device screen hands its state back to the home. */
export interface HandBack {
  /**
   * May be a number or text, and is turned into a whole number before it is compared.
   */
  id: unknown
  isOpen: boolean
  value?: unknown[]
}

/**
 * Each call makes new records. Room names are fixed in the language of that moment, and devices
 * belong to a room by that very text, so both lists must come from the same call.
 */
export function createDemoHome() {
  const { living_room: living, master_bedroom: master, second_bedroom: second } = legibleTranslation
  // Spreading `false` adds nothing, so a light has no `properties` key, while an air conditioner
  // starts with 23 degrees and neither mode nor fan speed.
  const device = (id: number, name: string, zoneName: string, type: DemoDevice['type'], isOpen = true): DemoDevice => ({
    id,
    name,
    zoneName,
    type,
    isOpen,
    isOnline: true,
    ...(type === 'aircondition' && { properties: [23] }),
  })
  const zoneArray = [living, master, second]
  const deviceArray = [
    device(1, '客厅主灯', living, 'light'),
    device(2, '主卧主灯', master, 'light'),
    device(3, '客厅空调', living, 'aircondition'),
    device(4, '主卧空调', second, 'aircondition'),
    device(5, '次卧主灯', second, 'light', false),
    device(6, '床头灯', master, 'light'),
  ]
  return { zoneArray, deviceArray }
}

/** One tab for all rooms and one a room, over the same records. */
export const tabsOf = ({ zoneArray, deviceArray }: ReturnType<typeof createDemoHome>) => [
  { subtitle: legibleTranslation.all_room, pageData: deviceArray },
  ...zoneArray.map((zone) => ({
    subtitle: zone,
    pageData: deviceArray.filter(({ zoneName }) => zoneName === zone),
  })),
]

const units = { light: 'percentage_symbol', aircondition: 'temperature_symbol' } as const

export function getDeviceValue({ type, isOnline, isOpen, properties }: DemoDevice) {
  const value = properties?.[0]
  // A first property of 0 shows nothing, just like a missing one.
  return isOnline && isOpen && value ? `${value}${legibleTranslation[units[type]]}` : ''
}

/** What a device's screen is opened with. */
export function queryOf({ id, name, zoneName, isOnline, isOpen, type, properties = [] }: DemoDevice) {
  const query = { address: id, deviceId: id, name, zoneName, isOnline, isOpen }
  if (type === 'light') return query
  // `||` also turns 0, false and empty text into null; [23] gives 23, null, null.
  const [temperature, model, fanSpeedLevel] = [0, 1, 2].map((position) => properties[position] || null)
  return { ...query, temperature, model, fanSpeedLevel }
}

const handBackKey = 'deviceProperties'

export const setSessionDeviceProperties = (record: HandBack) => writeSession(handBackKey, record)

/** Takes over what a device screen has left, once. */
export function getDevicePropertiesBySession(devices: DemoDevice[]) {
  // Without a record the id is missing, and no device matches.
  const record = readSession<Partial<HandBack>>(handBackKey) ?? {}
  // Removed before the search, so a record that fits no device can't turn up again on the next
  // visit.
  sessionStorage.removeItem(handBackKey)
  const device = devices.find(({ id }) => id === wholeNumber(record.id))
  if (!device) return
  // Overwritten in any case: a record without `isOpen` switches the device off. The properties
  // change only for a list that holds something.
  device.isOpen = Boolean(record.isOpen)
  if (Array.isArray(record.value) && record.value.length) device.properties = record.value
}
