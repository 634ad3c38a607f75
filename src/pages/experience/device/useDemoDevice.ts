import { onBeforeUnmount, ref } from 'vue'
import { setSessionDeviceProperties } from '../demo-home'
import { useArguments } from '@/composables/useArguments'
import { useHeldScreen } from '@/composables/useHeldScreen'

interface DemoQuery {
  deviceId: number | string
  name: string
  zoneName: string
  isOnline: boolean | string
  isOpen: boolean | string
}

/**
 * A device that lives on its screen only. What the resident leaves it in goes back to the demonstration home, which
 * reads it as soon as it is shown again: hence before this screen is taken down.
 */
export function useDemoDevice(trueFlags: unknown[], valueToHandBack?: () => unknown[]) {
  const { deviceId: id, name, zoneName, ...query } = useArguments<DemoQuery>()
  const isOnline = trueFlags.includes(query.isOnline)
  const isTurnOn = ref(trueFlags.includes(query.isOpen))

  // Built anew, the screen would begin from what it was opened with.
  useHeldScreen()
  onBeforeUnmount(() => setSessionDeviceProperties({ id, isOpen: isTurnOn.value, value: valueToHandBack?.() }))

  return {
    deviceInfo: { id, name: name === 'null' ? '' : name, zoneName },
    isOnline,
    isTurnOn,
    switchPower: () => (isTurnOn.value = !isTurnOn.value),
  }
}

export type DemoDeviceScreen = Pick<ReturnType<typeof useDemoDevice>, 'deviceInfo' | 'isOnline'>
