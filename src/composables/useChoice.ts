import { ref } from 'vue'
import type { DeviceScreen } from './useDeviceScreen'
import type { DeviceProperty } from '@/api/model/device-api'

/** One of the codes that a device knows for a property, such as its mode. A tap on the chosen one sends it again. */
export function useChoice({ onReading, submitCommon }: DeviceScreen, property: DeviceProperty, initial = '') {
  const chosen = ref(initial)
  onReading(property, (code) => (chosen.value = code))
  return {
    chosen,
    choose(code: string) {
      chosen.value = code
      submitCommon(property, code)
    },
  }
}
