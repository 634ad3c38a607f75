import { type Ref, ref, watch } from 'vue'
import { isPromptDue } from './prompt-day'
import { dataPlugin } from '@/common/plugins'
import { useHeldScreen } from '@/composables/useHeldScreen'

/** Whether the prompt for a waiting upgrade is open. The phone keeps for each device when it was last shown. */
export function useUpgradePrompt(keyFileName: string, isUpgradePending: Ref<boolean>) {
  const isShowUpgradeDialog = ref(false)
  const valueFileName = { time: Date.now(), count: 1 }

  function getIsShowUpgradeDialog() {
    dataPlugin.readDataFromCache(
      keyFileName,
      (kept) => (isShowUpgradeDialog.value = isPromptDue(kept, new Date())),
      // Nothing is kept of a device that was never prompted for.
      () => (isShowUpgradeDialog.value = true),
    )
  }

  watch(isUpgradePending, (isPending) => isPending && getIsShowUpgradeDialog(), { flush: 'post' })
  watch(isShowUpgradeDialog, (isShown) => isShown && dataPlugin.saveDataToCache(keyFileName, valueFileName))
  // A screen built anew would not prompt again until tomorrow.
  useHeldScreen(() => isShowUpgradeDialog.value)

  return isShowUpgradeDialog
}
