/*
 * Canned answers for visitor invitations: one record, a list holding that record, and a reply to a
 * new invitation that lays the sent entries over the same record.
 */
import type { Invitation, InvitationRequest } from '@/api/model/visitor-api'
import { ok, page } from '../envelope'
import { today } from '../moments'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'
import { apartmentName, community, maskedPhone } from './places'

/**
 * Local start of today; adding 86,399,000 ms to it gives 23:59:59 for the expiry.
 */
const midnight = new Date(today).setHours(0, 0, 0, 0)

const invited: Invitation = {
  id: 1,
  communityName: community.communityName,
  apartmentFullName: apartmentName,
  name: '苏予安',
  plateNumber: '粤B00066',
  startTime: midnight,
  expireTime: midnight + 86_399_000,
  createUser: '林小满',
  isExpired: false,
  number: 3,
  mobilePhone: maskedPhone,
  shareUri: '/share/visitor/1',
}

const invitation: Invitation = { ...invited, createTime: midnight }

/** Comes back as it was written. */
const invite: ReplyBuilder = (request) => {
  // The request says phone where the record says mobilePhone. The other entries are spread last,
  // so what was sent wins over the canned fields.
  const { phone: mobilePhone = maskedPhone, ...entries } = sent<InvitationRequest>(request)
  return ok<Invitation>({ ...invited, mobilePhone, ...entries })
}

export const visitors: CannedReply[] = [
  ['get', '/users/inviteRecord/{id}', ok(invitation)],
  ['get', '/users/inviteRecord', page([invitation], 6)],
  ['post', '/users/inviteRecord', invite],
]
