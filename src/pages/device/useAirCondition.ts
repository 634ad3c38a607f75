/*
 * Puts the work mode, fan speed and set temperature of one air conditioner on top of a single
 * device. The device has to be made first, since all three controls are built on it.
 */
import { DeviceProperties } from '@/api/model/device-api'
import { useChoice } from '@/composables/useChoice'
import { useDeviceScreen } from '@/composables/useDeviceScreen'
import { useSetPoint } from '@/composables/useSetPoint'

const { TemperatureSet, PowerSwitch, WindDirection, IcWorkMode, WorkMode, Windspeed } = DeviceProperties

/** What all air conditioners do. Until one has been read, its screen shows what it is given here. */
export function useAirCondition(initial: { temperature?: number; fanSpeed: string }) {
  const device = useDeviceScreen({
    type: 'number',
    properties: [TemperatureSet, PowerSwitch, WindDirection, IcWorkMode, Windspeed],
  })
  const { chosen: currentModel, choose: changeWorkMode } = useChoice(device, WorkMode, '-1')
  const { chosen: fanSpeedLevel, choose: fanSpeedChange } = useChoice(device, Windspeed, initial.fanSpeed)
  const setPoint = useSetPoint(device, {
    initial: initial.temperature,
    min: 16,
    max: 30,
    // A function, so the device's state is read when it is needed and not once at setup.
    isEnabled: () => device.isDeviceEnable.value,
  })
  // `setPoint` is spread early: a later key of the same name would replace one of its members.
  return { device, ...setPoint, currentModel, changeWorkMode, fanSpeedLevel, fanSpeedChange }
}
