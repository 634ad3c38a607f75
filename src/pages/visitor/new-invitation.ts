import type { InvitationRequest } from '@/api/model/visitor-api'
import { midnight } from '@/common/helpers/midnight'
import { legibleTranslation as translation } from '@/common/translation'
import { getByteLen } from '@/common/utils'
import { mobile } from '@/common/validate'

export interface Entries {
  inviteeName: string
  phoneNumber: string
  visitorCount: string | number
  /** When the day of the visit begins. */
  dateTime?: number
}

const mostVisitors = 15

/** The nearest number of visitors that is allowed; a text that is no number stays until it is sent. */
export function fitCount(typed: string | number) {
  if (Number(typed) < 0) return 1
  return Number(typed) > mostVisitors ? mostVisitors : typed
}

/** What is wrong with the entries, the first thing first; "" when they can be sent. */
export function wrongEntry({ inviteeName, phoneNumber, visitorCount, dateTime }: Entries) {
  if (getByteLen(inviteeName) > 20) return translation.visitor_create_prompt_name_big
  if (!mobile(phoneNumber)) return translation.visitor_create_prompt_phone_err
  const isCount = /^\d+$/.test(String(visitorCount)) && +visitorCount > 0 && +visitorCount <= mostVisitors
  if (visitorCount && !isCount) return translation.visitor_create_prompt_people_num
  // The day may have ended while the form was open.
  if (!dateTime || dateTime < midnight()) {
    return translation.visitor_invitation_date_select_tip + translation.visitor_invitations_exp
  }
  return ''
}

export const toRequest = ({ inviteeName, phoneNumber, visitorCount, dateTime }: Entries): InvitationRequest => ({
  name: inviteeName,
  phone: phoneNumber,
  number: visitorCount,
  plateNumber: null,
  startTime: dateTime!,
  expireTime: dateTime! + (24 * 60 * 60 - 1) * 1000,
})
