import { reactive } from 'vue'
import { airProperties } from './air-readings'
import type { DeviceProperty } from '@/api/model/device-api'
import { useDeviceScreen } from '@/composables/useDeviceScreen'

/** A device that is only read: its latest readings as it reported them, by their property's identifier. */
export function useAirDetector() {
  const readings = reactive<Record<string, string>>({})
  const read = (property: DeviceProperty): [DeviceProperty, (value?: string) => void] => [
    property,
    (value) => (readings[property.identifier] = value ?? ''),
  ]
  const device = useDeviceScreen({ type: 'number', properties: airProperties.map(read) })
  return { device, readings }
}
