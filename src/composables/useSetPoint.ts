import { ref } from 'vue'
import type { DeviceScreen } from './useDeviceScreen'
import { DeviceProperties } from '@/api/model/device-api'
import { parseJson } from '@/common/parse-json'
import { dataPlugin } from '@/common/plugins'
import { wholeNumber } from '@/common/whole-number'

interface DeviceModel {
  properties?: { identifier: string; type?: { range?: { min?: number | string; max?: number | string } } }[]
}

export interface SetPointOptions {
  /** Until the device has been read; without it the screen shows no number and takes no step. */
  initial?: number
  min: number
  max: number
  /** Whether the buttons act; screens that hide them while they don't need no test. */
  isEnabled?: () => boolean
}

/** The temperature that the resident wishes, one degree a tap, within what the native app says of the device. */
export function useSetPoint({ deviceInfo, submitCommon }: DeviceScreen, options: SetPointOptions) {
  const temperature = ref<number | undefined>(options.initial)
  let bounds = { min: options.min, max: options.max }
  let rangeSet = false

  /** Asked for with the first step, which is judged by the usual bounds. */
  function initTemperatureRange() {
    if (rangeSet) return
    rangeSet = true
    const { address, type } = deviceInfo
    const usual = () => (bounds = { min: options.min, max: options.max })
    dataPlugin.getDeviceProperty(address, 1, type, (answer) => {
      const { properties } = parseJson<DeviceModel>(answer, {})
      const range = properties?.find(({ identifier }) => identifier === 'TemperatureSet')?.type?.range
      const [min, max] = [wholeNumber(range?.min), wholeNumber(range?.max)]
      if (!Number.isNaN(min) && !Number.isNaN(max)) bounds = { min, max }
    }, usual)
  }

  function step(by: 1 | -1) {
    const current = temperature.value
    if (current === undefined || options.isEnabled?.() === false) return
    if (by > 0 ? current >= bounds.max : current <= bounds.min) return
    initTemperatureRange()
    temperature.value = current + by
    submitCommon(DeviceProperties.TemperatureSet, temperature.value)
  }

  return {
    temperature,
    /** For the property's value as the device reports it. */
    readTemperature(value: string) {
      const degrees = wholeNumber(value)
      temperature.value = Number.isNaN(degrees) ? undefined : degrees
    },
    plusTemperature: () => step(1),
    minusTemperature: () => step(-1),
  }
}
