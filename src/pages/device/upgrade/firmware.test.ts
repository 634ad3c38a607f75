/*
 * Checks how a progress reply is read by the milliseconds between the start of an upgrade and the
 * request. Early failures and time-outs turn into a running upgrade at 0 percent, while the other
 * states keep their progress.
 */
import { expect, test } from 'vitest'
import { progressOfThisUpgrade } from './firmware'
import type { UpgradeStatus } from '@/api/model/device-api'

// The reply carries 60 in each row, so an expected 0 shows that it was overruled. 5000 still
// counts as early, 5001 doesn't.
test.each<[string, UpgradeStatus, number, UpgradeStatus, number]>([
  ['an early failure is the last attempt’s', 'UPGRADE_FAIL', 4900, 'UPGRADE_ING', 0],
  ['so is an early time-out, at the very end too', 'UPGRADE_TIMEOUT', 5000, 'UPGRADE_ING', 0],
  ['asked for before the start was known', 'UPGRADE_FAIL', -20, 'UPGRADE_ING', 0],
  ['a later failure counts', 'UPGRADE_FAIL', 5001, 'UPGRADE_FAIL', 60],
  ['a later time-out counts', 'UPGRADE_TIMEOUT', 5100, 'UPGRADE_TIMEOUT', 60],
  ['an early success counts', 'UPGRADE_SUCCESS', 10, 'UPGRADE_SUCCESS', 60],
  ['running', 'UPGRADE_ING', 10, 'UPGRADE_ING', 60],
  ['waiting for the device', 'UPGRADE_PENDING', 9000, 'UPGRADE_ING', 60],
  ['no upgrade any more', 'UPGRADE_NONE', 10, 'UPGRADE_NONE', 60],
])('%s', (_, reported, askedAfter, upgradeStatus, progress) => {
  const reply = { progress: 60, upgradeStatus: reported }
  expect(progressOfThisUpgrade(reply, askedAfter)).toEqual({ progress, upgradeStatus })
})
