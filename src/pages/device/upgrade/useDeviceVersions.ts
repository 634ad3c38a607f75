import { computed, ref } from 'vue'
import type { Firmware } from './firmware'
import device from '@/api/model/device-api'
import { keepInSight } from '@/api/failures'

/** A device's firmware record. One that is handed over changes in place: a rebuilt screen goes on with it. */
export function useDeviceVersions(id: string, known: Firmware = {}) {
  const deviceVersions = ref(known)
  const isIn = (status: Firmware['upgradeStatus']) => computed(() => deviceVersions.value.upgradeStatus === status)

  return {
    deviceVersions,
    isDeviceVersionUpgradePending: isIn('UPGRADE_PENDING'),
    isDeviceVersionUpgrading: isIn('UPGRADE_ING'),
    isDeviceVersionUpgradeCompleted: isIn('UPGRADE_SUCCESS'),
    isDeviceVersionUpgradeFailed: isIn('UPGRADE_FAIL'),
    isDeviceVersionUpgradeTimeout: isIn('UPGRADE_TIMEOUT'),
    /** After a failure nothing is known of the firmware, and nothing offered; the device works all the same. */
    async requestGetDeviceVersions() {
      const reply = await device.getDeviceVersions(id).catch(keepInSight)
      if (reply?.result) deviceVersions.value = reply.result
    },
  }
}

export type DeviceVersionsState = ReturnType<typeof useDeviceVersions>
