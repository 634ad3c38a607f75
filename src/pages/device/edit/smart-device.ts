import type { PhysicalDevice } from '@/api/model/device-api'

export interface SmartDevice {
  name: string
  address: string
  /** The name is the carried device's own: the unit that it hangs under has to be asked for its name. */
  isUnitUnnamed?: boolean
}

/** The hardware that a device works through: an infrared transmitter, the unit it hangs under, or its own. */
export function smartDeviceOf(unit: PhysicalDevice, infraredDevices: PhysicalDevice[]): SmartDevice {
  const { name, address, parent } = unit
  if (!parent) return { name, address }
  const [transmitter] = infraredDevices.filter((infrared) => infrared.address === parent).slice(-1)
  return transmitter ? { name: transmitter.name, address: parent } : { name, address: parent, isUnitUnnamed: true }
}
