import type { CarryType, ExitNoteStatus } from '@/api/model/exit-note-api'
import type { TextKey } from '@/common/translation'
import { isIdcardNumber } from '@/components/input/idcard'
import { isNoPlate, isWholePlate } from '@/components/input/plate'

export const pictureCode = 'GATE_ACCESS_GOODS'

export const stamps: Record<ExitNoteStatus, { text: TextKey; ink: string }> = {
  PENDING_STATUS: { text: 'exit_note_pending', ink: 'var(--yellow)' },
  PASSED_STATUS: { text: 'exit_note_passed', ink: '#43b937' },
  EXPIRED_STATUS: { text: 'exit_note_expired', ink: 'var(--dark)' },
}

/** A pass holds for one day, the one on which it is asked for. */
export function dayWindow(now = new Date()) {
  const midnightIn = (days: number) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).getTime()
  return { effectTime: midnightIn(0), expireTime: midnightIn(1) - 1 }
}

export const maskPhone = (phone: string) => `${phone.slice(0, 3)}****${phone.slice(7)}`

/** What the first step asks for. */
export interface PassInfo {
  carryingPerson: string
  carryingPhoneNumber: string
  carryingIdNumber: string
  carNumber: string
  currentTypeId: CarryType | null
  applicantsPhoneNumber: string
  /** The account's own phone as it is filled in; while it stands there untouched, the whole number is meant. */
  userPhoneNumber: string
  /** The cause's name, or the resident's own words. */
  curSubjectMatterName: string
}

export const isComplete = (info: PassInfo) =>
  Boolean(
    info.carryingPerson.length >= 2 &&
      info.carryingPhoneNumber &&
      info.carryingIdNumber &&
      info.currentTypeId &&
      info.applicantsPhoneNumber &&
      info.curSubjectMatterName &&
      (isNoPlate(info.carNumber) || isWholePlate(info.carNumber)),
  )

/** The first entry that can't be right, by its label. */
export function wrongEntry(info: PassInfo): TextKey | undefined {
  if (!/^\d{11}$/.test(info.carryingPhoneNumber)) return 'carrying_persons_phone_number'
  if (!/^[\d*]{11}$/.test(info.applicantsPhoneNumber)) return 'applicants_phone_number'
  if (!isIdcardNumber(info.carryingIdNumber)) return 'carrying_persons_id_number'
  return undefined
}
