import type { Room, WorkOrderRequest } from '@/api/model/work-order-api'
import { legibleTranslation as translation } from '@/common/translation'
import { RepairType } from './work-order'

/** One question by which a report is classified. Its key tells which list answers it. */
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
}

/** The screen's own types: indoor orders are classified differently by the two systems that may handle them. */
export const EntryId = { indoor: 1, outdoor: 2, smartIndoor: 3 } as const

const noChoice = { selectItemId: null, selectItemContent: null }

export function createMetadata(): RepairEntry[] {
  const { inspection_position, inspection_items, problem_type } = translation
  const { resident_apartment, repair_items, repair_classification } = translation
  const legacy = [inspection_position, inspection_items, problem_type]
  const smart = [resident_apartment, repair_items, repair_classification, problem_type]
  const stepsFrom = (firstKey: number, titles: string[]) =>
    titles.map((value, position) => ({ key: firstKey + position, value, ...noChoice }))
  return [
    { repairTypeId: EntryId.indoor, repairTypeDesc: '室内', inspectionItemsSteps: stepsFrom(100, legacy) },
    { repairTypeId: EntryId.outdoor, repairTypeDesc: '室外', inspectionItemsSteps: [] },
    { repairTypeId: EntryId.smartIndoor, repairTypeDesc: '室内', inspectionItemsSteps: stepsFrom(103, smart) },
  ]
}

/** What the community takes reports of, indoor first. */
export function offeredTypes(allMetadata: RepairEntry[], repairTypes: number[], isSmart: boolean): RepairEntry[] {
  const indoorId = isSmart ? EntryId.smartIndoor : EntryId.indoor
  const offered = [repairTypes.includes(1) && indoorId, repairTypes.includes(2) && EntryId.outdoor]
  return offered.flatMap((id) => allMetadata.find(({ repairTypeId }) => repairTypeId === id) ?? [])
}

/** A step is open once the one before it has a choice. */
export const isEnable = (steps: InspectionStep[], position: number) =>
  position === 0 || steps[position - 1].selectItemId !== null

/** Another choice makes those after it meaningless. */
export function chooseItem(steps: InspectionStep[], position: number, { id, name }: Room) {
  if (steps[position].selectItemId === id) return
  Object.assign(steps[position], { selectItemId: id, selectItemContent: name })
  for (const later of steps.slice(position + 1)) Object.assign(later, noChoice)
}

const choices = ({ inspectionItemsSteps }: RepairEntry) => inspectionItemsSteps.map((step) => step.selectItemId)

/** The customer-service system books an appointment, and needs to know for what. */
export function isEnableSubmit(entry: RepairEntry | undefined, timeId: string | null) {
  if (entry?.repairTypeId !== EntryId.smartIndoor) return Boolean(entry)
  return timeId !== null && choices(entry).every((id) => id !== null)
}

interface Report {
  content: string
  timeId: string | null
  imageKeys: string[]
}

/** The report in the words of the system that will handle it. */
export function toRequest(entry: RepairEntry, { content, timeId, imageKeys }: Report): WorkOrderRequest {
  const report = { type: 1, content } as const
  if (entry.repairTypeId === EntryId.outdoor) return { ...report, repairType: RepairType.outdoor, imageKeys }
  const indoor = { ...report, repairType: RepairType.indoor }
  if (entry.repairTypeId === EntryId.indoor) {
    const [checkItemPartId, checkItemId, problemTypeId] = choices(entry)
    return { ...indoor, checkItemPartId, checkItemId, problemTypeId, imageKeys }
  }
  const [roomId, checkItemPartId, checkItemId, problemTypeId] = choices(entry)
  return { ...indoor, roomId, checkItemPartId, checkItemId, problemTypeId, timeId, imageKeys }
}
