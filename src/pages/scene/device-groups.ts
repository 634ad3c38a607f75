import type { Device, Zone } from '@/api/model/device-api'

/** Who makes a device available: the platform itself, or that of another maker. */
const own = 0
const partner = 1

const camera = '11000'

/** The devices that a scene or automation may use. */
export const usableDevices = (devices: Device[], { isOwnOnly = false, isAbroad = false }) =>
  devices.filter(
    ({ protocol, productId }) =>
      (protocol === own || (protocol === partner && !isOwnOnly)) && !(isAbroad && productId === camera),
  )

export interface DeviceGroup {
  /** Absent for the devices without a zone, which come first. */
  zone?: Zone
  rows: { device: Device; label: string }[]
}

/** Zones without a device are left out; so are devices of an unknown zone, and those that the resident may not use. */
export function groupByZone(devices: Device[], zones: Zone[]): DeviceGroup[] {
  const within = (zone?: Zone) => devices.filter(({ zoneId }) => (zone ? zoneId === zone.id : !zoneId))
  const unplaced = within().map((device) => ({ device, label: device.name || device.address }))
  return [
    ...(unplaced.length ? [{ rows: unplaced }] : []),
    ...zones
      .map((zone) => ({ zone, devices: within(zone) }))
      .filter((group) => group.devices.length)
      .map((group) => ({
        zone: group.zone,
        rows: group.devices
          .filter(({ zoneEnable }) => zoneEnable !== 0)
          .map((device) => ({ device, label: device.name ?? '' })),
      })),
  ]
}
