import type { DeviceVersions, UpgradeProgress, UpgradeStatus } from '@/api/model/device-api'

/** What is known of a device's firmware; nothing until the backend has answered. */
export type Firmware = Partial<DeviceVersions>

/** For so long after a start the backend may still report how the attempt before it ended. */
const ignoreUpgradeVersionProgressRequestTime = 5000

const hasFailed = (status: UpgradeStatus) => status === 'UPGRADE_FAIL' || status === 'UPGRADE_TIMEOUT'

/** What a progress reply says of the upgrade under way, by how long after its start it was asked for. */
export function progressOfThisUpgrade(reply: UpgradeProgress, askedAfter: number): UpgradeProgress {
  if (hasFailed(reply.upgradeStatus) && askedAfter <= ignoreUpgradeVersionProgressRequestTime) {
    return { progress: 0, upgradeStatus: 'UPGRADE_ING' }
  }
  // The upgrade has been ordered, and the device hasn't taken it up yet.
  if (reply.upgradeStatus === 'UPGRADE_PENDING') return { ...reply, upgradeStatus: 'UPGRADE_ING' }
  return reply
}
