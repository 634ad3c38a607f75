import { ref } from 'vue'
import type { DeviceScreen } from './useDeviceScreen'
import { DeviceProperties } from '@/api/model/device-api'
import { dataPlugin } from '@/common/plugins'
import { type Bounds, boundsFrom, nextSetPoint } from '@/common/helpers/set-point'
import { wholeNumber } from '@/common/helpers/whole-number'

export interface SetPointOptions extends Bounds {
  /** Until the device has been read; without it the screen shows no number and takes no step. */
  initial?: number
  /** Whether the buttons act; screens that hide them while they don't need no test. */
  isEnabled?: () => boolean
}

/** The temperature that the resident wishes, one degree a tap, within what the native app says of the device. */
export function useSetPoint(device: DeviceScreen, { initial, min, max, isEnabled }: SetPointOptions) {
  const temperature = ref(initial)
  let bounds: Bounds = { min, max }
  let rangeSet = false

  function initTemperatureRange() {
    if (rangeSet) return
    rangeSet = true
    const { address, type } = device.deviceInfo
    dataPlugin.getDeviceProperty(
      address,
      1,
      type,
      (description) => (bounds = boundsFrom(description, bounds)),
      () => (bounds = { min, max }),
    )
  }

  function step(by: 1 | -1) {
    const next = nextSetPoint(temperature.value, by, bounds)
    if (next === undefined || isEnabled?.() === false) return
    // The answer comes later: the first step is judged by the usual bounds.
    initTemperatureRange()
    temperature.value = next
    device.submitCommon(DeviceProperties.TemperatureSet, next)
  }

  device.onReading(DeviceProperties.TemperatureSet, (value) => {
    const degrees = wholeNumber(value)
    temperature.value = Number.isNaN(degrees) ? undefined : degrees
  })

  return {
    temperature,
    plusTemperature: () => step(1),
    minusTemperature: () => step(-1),
  }
}

export type SetPoint = ReturnType<typeof useSetPoint>
