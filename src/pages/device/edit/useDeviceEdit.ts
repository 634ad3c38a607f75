/*
 * Holds the device record for an edit screen, sends changes of it to the backend and hands the
 * record back on leaving.
 */
import { reactive } from 'vue'
import device from '@/api/model/device-api'
import { dataPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { useArguments } from '@/composables/useArguments'
import type { DeviceInfo } from '@/composables/useDeviceScreen'
import { useHandBack } from '@/composables/useHandBack'
import { useKeptInput } from '@/composables/useKeptInput'
import { useSubmit } from '@/composables/useSubmit'
import { leaveScreen } from '@/router/navigation'

/** What the rename and zone screens share: the editor's record, saving a change of it, and the way back. */
export function useDeviceEdit() {
  const { device: record } = useArguments<{ device: DeviceInfo }>()
  // Without a passed device the screen gets an empty record, whose `id` is undefined.
  const deviceInfo = reactive(record ?? ({} as DeviceInfo))
  let updated = false

  useKeptInput()
  useHandBack(() => ({ device: deviceInfo, ...(updated && { redict: true }) }))

  // The steps after the request run only if it succeeds, so a rejected change leaves the record as
  // it was. `changes` is for callers whose record needs other fields than those sent.
  const modify = useSubmit(
    async (sent: { name?: string; zoneId?: string }, success: string, changes: Partial<DeviceInfo> = sent) => {
      await device.modifyDevice({ deviceId: deviceInfo.id, ...sent })
      updated = true
      $toast.txt(success)
      Object.assign(deviceInfo, changes)
      dataPlugin.refreshDevices()
    },
    leaveScreen,
  )

  return { deviceInfo, modify }
}
