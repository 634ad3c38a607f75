/*
 * Polls for an upgrade's progress and writes the reported state into the firmware record it was
 * given. That state in turn drives the polling: a tick runs every second while the record says
 * upgrading, and a reply with another state ends it.
 */
import { ref, watch } from 'vue'
import type { DeviceVersionsState } from './useDeviceVersions'
import { keepInSight } from '@/api/failures'
import device, { type UpgradeProgress } from '@/api/model/device-api'
import { oneAtATime } from '@/common/helpers/one-at-a-time'

/** Follows an upgrade for as long as it runs and the screen is there. `judge` has a say in what a reply means. */
export function useUpgradeProgress(
  id: string,
  { deviceVersions, isDeviceVersionUpgrading }: DeviceVersionsState,
  judge: (reply: UpgradeProgress, sentAt: number) => UpgradeProgress = (reply) => reply,
) {
  /** Percent. */
  const curUpgradePrograss = ref(0)
  // Raised by a reply and lowered by the next tick, which then sends nothing. With quick replies
  // only every second tick asks.
  let recentlyProgressRequest = false

  const requestGetDeviceVersionUpgradeProgress = oneAtATime(async () => {
    // Taken before the request leaves, since `judge` goes by when a reply was asked for, not when
    // it came.
    const sentAt = Date.now()
    const { channel = -1 } = deviceVersions.value
    const reply = await device.getDeviceVersionUpgradeProgress({ id, channel }).catch(keepInSight)
    if (!reply?.result?.upgradeStatus) return
    recentlyProgressRequest = true
    const { progress, upgradeStatus } = judge(reply.result, sentAt)
    curUpgradePrograss.value = progress ?? curUpgradePrograss.value
    // Any state but `UPGRADE_ING` makes the watcher below clear its interval.
    deviceVersions.value.upgradeStatus = upgradeStatus
  })

  function tick() {
    if (!recentlyProgressRequest) requestGetDeviceVersionUpgradeProgress()
    recentlyProgressRequest = false
  }

  watch(
    isDeviceVersionUpgrading,
    (isUpgrading, _, onCleanup) => {
      if (!isUpgrading) return
      const upgradeInterval = window.setInterval(tick, 1000)
      onCleanup(() => window.clearInterval(upgradeInterval))
    },
    { immediate: true },
  )

  return { curUpgradePrograss, requestGetDeviceVersionUpgradeProgress }
}
