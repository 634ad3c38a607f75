/*
 * Drives the dialog that leads a resident through the classification of a report, one list per
 * step. A choice is written into the entry's steps, clears the later ones and, after a short
 * pause, moves on to the next step, whose list is requested under the item just chosen. Lists are
 * stored inside the item tree, so going back to an earlier choice finds them already filled.
 */
import { computed, onBeforeUnmount, reactive, type Ref, ref } from 'vue'
import { chooseItem, firstSteps, type InspectionItem, itemsOf, type RepairEntry } from './inspection'
import workOrder from '@/api/model/work-order-api'
import { $toast } from '@/common/toast'
import { translation } from '@/common/translation'
import type { ListState } from '@/components/ShortListState.vue'

/** The same three requests serve both systems, one step apart; each takes the choice of the step before. */
const requests: Record<number, (parentId: string) => ReturnType<typeof workOrder.getWorkOrderRoomList>> = {
  100: () => workOrder.getWorkOrderCheckItemPart(),
  101: (checkItemPartId) => workOrder.getWorkOrderCheckItem({ checkItemPartId }),
  102: (checkItemId) => workOrder.getWorkOrderProblemType({ checkItemId }),
  103: () => workOrder.getWorkOrderRoomList(),
  104: (roomId) => workOrder.getWorkOrderCheckItemPart({ roomId }),
  105: (checkItemPartId) => workOrder.getWorkOrderCheckItem({ checkItemPartId }),
  106: (checkItemId) => workOrder.getWorkOrderProblemType({ checkItemId }),
}

/** The resident sees the choice light up before the next list takes its place. */
const pause = 200

/** The dialog in which a report is classified, step by step. */
export function useInspectionSteps(entry: Readonly<Ref<RepairEntry | undefined>>) {
  const curStepKey = ref<number>(firstSteps.legacy)
  const isDialogShown = ref(false)
  // States belong to the list itself, not to the step: under another parent item the same step has
  // another list with a state of its own.
  const listStates = reactive(new Map<InspectionItem[], ListState>())
  // The timer of the pending move to the next step.
  let advance = 0

  const steps = computed(() => entry.value?.inspectionItemsSteps ?? [])
  const position = computed(() => steps.value.findIndex(({ key }) => key === curStepKey.value))
  const curStep = computed(() => steps.value[position.value])
  // With no open list this is a fresh empty array, which has no state in the map.
  const items = computed(() => (entry.value && itemsOf(entry.value, curStepKey.value)) ?? [])
  const listState = computed(() => listStates.get(items.value))

  /** The reply goes to the list it was asked for, whatever is chosen by then. */
  async function loadItems(key: number) {
    // Taken before the request, so that a late reply still fills the branch it belongs to.
    const list = entry.value && itemsOf(entry.value, key)
    // Nothing to do while the step before lacks a choice, or when the list is filled or on its
    // way. A failed or empty list passes and is asked for again.
    if (!list || list.length || listStates.get(list) === 'loading') return
    // A first step, 100 or 103, finds no step before it, and its request ignores the argument.
    const parentId = steps.value.find((step) => step.key === key - 1)?.selectItemId ?? ''
    listStates.set(list, 'loading')
    try {
      const { result } = await requests[key](parentId)
      const found = result?.list ?? []
      // Items are pushed into the existing array; a new one would be unknown to both the tree and
      // the map of states.
      list.push(...found.map(({ id, name }) => ({ id, name, subList: [] })))
      listStates.set(list, 'loaded')
      if (!found.length) $toast.txt(translation.return_list_data_is_empty)
    } catch {
      listStates.set(list, 'failed')
    }
  }

  function moveTo(key: number) {
    // Otherwise a move still pending from an earlier tap would carry the resident on from the step
    // just opened.
    clearTimeout(advance)
    curStepKey.value = key
  }

  function showSelectInspectionItemsDialog(key: number) {
    loadItems(key)
    isDialogShown.value = true
    // Back is always possible, forward only from a step with a choice: at 101 without one, a tap
    // on 102 leaves the dialog at 101.
    if (key <= curStepKey.value || curStep.value?.selectItemId != null) moveTo(key)
  }

  function selectInspectionItem(item: InspectionItem) {
    chooseItem(steps.value, curStepKey.value, item)
    clearTimeout(advance)
    // A second tap within the pause starts it anew, so the dialog moves on once.
    advance = window.setTimeout(clickRightButton, pause)
  }

  function clickRightButton() {
    const next = steps.value[position.value + 1]
    // After the last step the dialog stays until it is confirmed or closed.
    if (!next) return
    loadItems(next.key)
    moveTo(next.key)
  }

  // Returns to the first step but keeps the choices made.
  const clickComDiaResetAction = () => moveTo(steps.value[0].key)

  function clickComDiaConfirmAction() {
    isDialogShown.value = false
  }

  function clickMaskCloseComDialogCallback() {
    // Closed on an unanswered step, the dialog falls back to the one before: from 101 to 100.
    if (curStep.value?.selectItemId === null && position.value > 0) moveTo(steps.value[position.value - 1].key)
  }

  /** The community's system is known late, and may ask for other steps than those begun. */
  function restart(firstKey: number) {
    moveTo(firstKey)
    if (isDialogShown.value) loadItems(firstKey)
  }

  onBeforeUnmount(() => clearTimeout(advance))

  return {
    curStepKey,
    isDialogShown,
    steps,
    curStep,
    items,
    listState,
    retry: () => loadItems(curStepKey.value),
    showSelectInspectionItemsDialog,
    selectInspectionItem,
    clickComDiaResetAction,
    clickComDiaConfirmAction,
    clickMaskCloseComDialogCallback,
    restart,
  }
}

export type InspectionSteps = ReturnType<typeof useInspectionSteps>
