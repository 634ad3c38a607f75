/*
 * Works out which repair types can be reported here and which one is selected. The types and the
 * community's configuration are requested side by side, and either reply may come first; the
 * offered entries are derived from both, and a watcher adjusts the selection when they change.
 */
import { computed, reactive, ref, watch } from 'vue'
import { createMetadata, EntryId, offeredTypes } from './inspection'
import { isSmartFlavour } from './work-order'
import community, { type CommunityConfig, keys } from '@/api/model/community-api'
import workOrder from '@/api/model/work-order-api'
import { showLoadingDialog } from '@/core/screen-area'

/** Which reports the community takes, and which of them this one is. */
export function useRepairType() {
  const allMetadata = reactive(createMetadata())
  // Undefined until a reply names the types.
  const repairTypes = ref<number[]>()
  const workorderConfig = ref<CommunityConfig['values'] | null>(null)
  const currentSelectType = ref<number | null>(null)
  const hasFailed = ref(false)

  const allTypes = computed(() =>
    offeredTypes(allMetadata, repairTypes.value ?? [], isSmartFlavour(workorderConfig.value)),
  )
  const selected = computed(() => allMetadata.find(({ repairTypeId }) => repairTypeId === currentSelectType.value))

  // Compared as text such as "3,2", so a recalculation with the same ids doesn't undo the
  // resident's own selection.
  const offeredIds = computed(() => allTypes.value.map(({ repairTypeId }) => repairTypeId))
  watch(
    () => offeredIds.value.join(),
    () => {
      const byPreference = [EntryId.smartIndoor, EntryId.indoor, EntryId.outdoor]
      // Once the configuration turns 1 into 3, the selection moves to 3. With nothing offered it
      // stays as it was.
      currentSelectType.value = byPreference.find((id) => offeredIds.value.includes(id)) ?? currentSelectType.value
    },
  )

  async function loadRepairTypes() {
    try {
      // Every type's metadata names all types.
      const { result } = await workOrder.getWorkOrderMetadata({ repairType: 1 })
      repairTypes.value = result.repairTypes
    } catch {
      // The request layer has told of it.
    }
    // Types known from an earlier load still count, even if this request failed.
    hasFailed.value = !repairTypes.value
  }

  async function loadConfig() {
    const config = await community.getConfigs(keys.ConfigCodeWorkOrder).catch(() => undefined)
    if (config) workorderConfig.value = config.values ?? {}
  }

  function load() {
    hasFailed.value = false
    showLoadingDialog()
    loadRepairTypes()
    loadConfig()
  }

  return { workorderConfig, allTypes, currentSelectType, selected, hasFailed, load }
}
