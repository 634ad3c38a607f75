/*
 * Turns the two review states of an application into the text and look of its label.
 */
import type { ResidenceApplication } from '@/api/model/community-family-api'
import { legibleTranslation as translation } from '@/common/translation'

/** How far an application has come: the owner decides first, then the property office. */
export function statusOf({ ownerReviewStatus, verifyStatus }: ResidenceApplication) {
  const pending = { text: translation.resident_application_pending, look: 'status-pending' } as const
  const atOffice = { text: translation.resident_application_estate_pending, look: 'status-pending' } as const
  const accepted = { text: translation.resident_application_accepted, look: 'status-accepted' } as const
  const denied = { text: translation.resident_application_denied, look: 'status-denied' } as const

  if (ownerReviewStatus === 'wait') return pending
  if (ownerReviewStatus === 'fail') return denied
  // `verifyStatus` counts only once the owner has agreed: 2 gives `accepted`, and a value outside
  // 1 to 3 finds no key and gives undefined.
  if (ownerReviewStatus === 'success') return { 1: atOffice, 2: accepted, 3: denied }[verifyStatus]
  return undefined
}
