import { reactive } from 'vue'
import { airProperties } from './air-readings'
import { useDeviceScreen } from '@/composables/useDeviceScreen'

/** A device that is only read: its latest readings as it reported them, by their property's identifier. */
export function useAirDetector() {
  const device = useDeviceScreen({ type: 'number', properties: airProperties })
  const readings = reactive<Record<string, string>>({})
  for (const property of airProperties) {
    device.onReading(property, (value) => (readings[property.identifier] = value ?? ''))
  }
  return { device, readings }
}
