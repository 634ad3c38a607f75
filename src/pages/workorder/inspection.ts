import { translation } from '@/common/translation'

/** One thing to choose, with what can be chosen below it once that was asked for. */
export interface InspectionItem {
  id: string
  name: string
  subList: InspectionItem[]
}

export interface InspectionStep {
  key: number
  value: string
  selectItemId: string | null
  selectItemContent: string | null
}

export interface RepairEntry {
  repairTypeId: number
  repairTypeDesc: string
  inspectionItemsSteps: InspectionStep[]
  checkItemParts: InspectionItem[]
}

/** The screen's own types: indoor orders are classified differently by the two systems that may handle them. */
export const EntryId = { indoor: 1, outdoor: 2, smartIndoor: 3 } as const

export const firstSteps = { legacy: 100, smart: 103 } as const

const entry = (repairTypeId: number, repairTypeDesc: string, firstKey = 0, titles: string[] = []): RepairEntry => ({
  repairTypeId,
  repairTypeDesc,
  inspectionItemsSteps: titles.map((value, position) => ({
    key: firstKey + position,
    value,
    selectItemId: null,
    selectItemContent: null,
  })),
  checkItemParts: [],
})

export function createMetadata(): RepairEntry[] {
  const { inspection_position, inspection_items, problem_type } = translation
  const { resident_apartment, repair_items, repair_classification } = translation
  const legacy = [inspection_position, inspection_items, problem_type]
  const smart = [resident_apartment, repair_items, repair_classification, problem_type]
  return [
    entry(EntryId.indoor, '室内', firstSteps.legacy, legacy),
    entry(EntryId.outdoor, '室外'),
    entry(EntryId.smartIndoor, '室内', firstSteps.smart, smart),
  ]
}

/** What the community takes reports of, indoor first. */
export function offeredTypes(allMetadata: RepairEntry[], repairTypes: number[], isSmart: boolean): RepairEntry[] {
  const indoorId = isSmart ? EntryId.smartIndoor : EntryId.indoor
  const offered = [repairTypes.includes(1) && indoorId, repairTypes.includes(2) && EntryId.outdoor]
  return offered.flatMap((id) => allMetadata.find(({ repairTypeId }) => repairTypeId === id) ?? [])
}

/** What a step lets choose from; nothing while the step before it has no choice. */
export function itemsOf({ inspectionItemsSteps, checkItemParts }: RepairEntry, key: number) {
  let items: InspectionItem[] | undefined = checkItemParts
  for (const step of inspectionItemsSteps) {
    if (step.key >= key) break
    items = items?.find(({ id }) => id === step.selectItemId)?.subList
  }
  return items
}

export const isEnable = (steps: InspectionStep[], position: number) =>
  position === 0 || steps[position - 1].selectItemId !== null

/** Another choice makes those after it meaningless. */
export function chooseItem(steps: InspectionStep[], key: number, { id, name }: Pick<InspectionItem, 'id' | 'name'>) {
  const step = steps.find((one) => one.key === key)
  if (!step || step.selectItemId === id) return
  Object.assign(step, { selectItemId: id, selectItemContent: name })
  clearCurStepAfterSelectData(steps, key)
}

function clearCurStepAfterSelectData(steps: InspectionStep[], key: number) {
  for (const step of steps) {
    if (step.key > key) Object.assign(step, { selectItemId: null, selectItemContent: null })
  }
}
