import type { Invitation } from '@/api/model/visitor-api'
import { format } from '@/common/helpers/format'
import type { ShareRequest } from '@/common/plugins'
import { sharedPage } from '@/common/shared-page'
import { legibleTranslation as translation } from '@/common/translation'
import { dateFormat } from '@/core/filter'

export const ShareType = { sms: 1, other: 2 } as const

export const placeOf = ({ communityName, apartmentFullName }: Invitation) =>
  [communityName, apartmentFullName].join('')

/** Whether it admits nobody any more: the day is over, or it was voided. */
export const isOver = ({ isExpired, status }: Invitation) => isExpired || Number(status) === 2

/** What the visitor is sent: a text with the address of the page that opens the gate. */
export function shareRequest(invitation: Invitation, shareType: ShareRequest['shareType']): ShareRequest {
  const url = sharedPage(invitation.shareUri ?? '')
  const content = format(translation.visitor_share_template, {
    visitor: invitation.name,
    invitor: invitation.createUser,
    date: dateFormat([invitation.startTime, 'YYYY-MM-DD']),
    position: placeOf(invitation),
    url,
  })
  return { shareType, content, phone: invitation.mobilePhone, contentType: 'text/plain', url }
}
