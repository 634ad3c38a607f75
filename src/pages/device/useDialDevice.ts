import { DeviceProperties } from '@/api/model/device-api'
import { useDeviceScreen } from '@/composables/useDeviceScreen'
import { useSetPoint } from '@/composables/useSetPoint'

const { TemperatureSet, PowerSwitch, Humidity, WindDirection, IcWorkMode, Windspeed } = DeviceProperties

/** Devices with one dial are asked for the same, whatever their screens show of it. */
export function useDialDevice() {
  const device = useDeviceScreen({
    type: 'number',
    properties: [TemperatureSet, PowerSwitch, Humidity, WindDirection, IcWorkMode, Windspeed],
  })
  return { device, setPoint: useSetPoint(device, { initial: 26, min: 16, max: 42 }) }
}
