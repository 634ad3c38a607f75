/*
 * Decides whether a repair report can be sent and shapes it for its kind of repair. Choices are
 * read by position, so the order of the inspection steps decides which id lands in which field.
 * toRequest doesn't check completeness, which is left to isEnableSubmit.
 */
import type { WorkOrderRequest } from '@/api/model/work-order-api'
import { EntryId, type RepairEntry } from './inspection'

interface Report {
  entry?: RepairEntry
  content: string
  timeId: string | null
  imageKeys: string[]
}

const choices = ({ inspectionItemsSteps }: RepairEntry) => inspectionItemsSteps.map((step) => step.selectItemId)

/** The customer-service system books an appointment, and needs to know for what. */
export function isEnableSubmit({ entry, timeId }: Pick<Report, 'entry' | 'timeId'>) {
  // For the other kinds an entry is enough, even with choices still open.
  if (entry?.repairTypeId !== EntryId.smartIndoor) return Boolean(entry)
  return timeId !== null && choices(entry).every((id) => id !== null)
}

export function toRequest({ entry, content, timeId, imageKeys }: Report & { entry: RepairEntry }): WorkOrderRequest {
  const report = { type: 1, content } as const
  if (entry.repairTypeId === EntryId.outdoor) return { ...report, repairType: 2, imageKeys }
  if (entry.repairTypeId === EntryId.indoor) {
    // These steps have no room, so the first choice is already the part.
    const [checkItemPartId, checkItemId, problemTypeId] = choices(entry)
    return { ...report, repairType: 1, checkItemPartId, checkItemId, problemTypeId, imageKeys }
  }
  // Here the room comes first and shifts the rest by one place.
  const [roomId, checkItemPartId, checkItemId, problemTypeId] = choices(entry)
  return { ...report, repairType: 1, roomId, checkItemPartId, checkItemId, problemTypeId, timeId, imageKeys }
}
