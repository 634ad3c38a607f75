import { type DeviceScreen, type DeviceScreenOptions, useDeviceScreen } from '@/composables/useDeviceScreen'

/** The partner's line of devices: the backend reaches them by a protocol of their own, and the editor knows them. */
export function usePavoDevice(properties?: DeviceScreenOptions['properties']) {
  const device: DeviceScreen = useDeviceScreen({
    properties,
    statusQuery: { protocol: 4 },
    editorQuery: () => ({ isPavo: true, isOnline: device.isOnline.value }),
  })
  return device
}
