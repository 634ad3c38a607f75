/*
 * Loads the elevators as soon as it is called, takes up the one kept from an earlier visit and
 * asks whether it is online. A pick by the resident is stored first and then follows the same path
 * through `choose`, the one place that sets the choice.
 */
import { ref } from 'vue'
import { keepInSight, noDataIsEmpty } from '@/api/failures'
import community from '@/api/model/community-api'
import { parseJson } from '@/common/helpers/parse-json'
import { reportFault } from '@/common/helpers/report-fault'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'

export interface ElevatorOption {
  text: string
  /** Its position in the list. */
  value: number
  id: string
}

/** The choice outlives the visit. */
const storageKey = 'elevator_floorInfo'

/** The elevators of the apartment, the chosen one, and whether that one can be reached. */
export function useElevatorChoice() {
  const elevators = ref<ElevatorOption[]>([])
  const chosen = ref<ElevatorOption>()
  const isOnline = ref(true)
  // Numbers the choices so that late answers can be told apart. If A is choice 1 and B choice 2,
  // A's answer finds 1 against 2 and is dropped.
  let latestChoice = 0

  async function choose(elevator: ElevatorOption) {
    // Set before the status is known; until the answer comes, `isOnline` still holds its former
    // value.
    chosen.value = elevator
    const thisChoice = ++latestChoice
    try {
      const { result } = await community.getElevatorStatus({ elevatorId: elevator.id })
      // Another one may have been chosen meanwhile.
      if (thisChoice === latestChoice) isOnline.value = result?.onlineStatus === 'ONLINE'
    } catch (failure) {
      reportFault(failure)
      keepInSight(failure)
      // A failed request leaves `isOnline` as it was.
      if (thisChoice === latestChoice) $toast.txt(translation.elevator_call_offline2)
    }
  }

  function chooseAndKeep(elevator: ElevatorOption) {
    const { text, value, id } = elevator
    localStorage.setItem(storageKey, JSON.stringify({ text, value, id }))
    choose(elevator)
  }

  function startWithKept() {
    // A sole elevator is taken whatever was kept, and isn't stored.
    if (elevators.value.length === 1) return choose(elevators.value[0])
    const kept = parseJson<ElevatorOption | null>(localStorage.getItem(storageKey), null)
    // Compared by id, since positions may shift between loads. If the kept one is no longer
    // listed, nothing is chosen.
    const listed = elevators.value.find(({ id }) => id === kept?.id)
    // Shown by the name under which the resident chose it.
    if (listed) choose({ ...listed, text: kept!.text || listed.text })
  }

  async function load() {
    try {
      const { result } = await community.callElevatorList().catch(noDataIsEmpty)
      elevators.value = (result?.elements ?? []).map(({ id, name }, value) => ({ text: name, value, id }))
      startWithKept()
    } catch (failure) {
      reportFault(failure)
      isOnline.value = false
    }
  }
  load()

  return { elevators, chosen, isOnline, chooseAndKeep }
}
