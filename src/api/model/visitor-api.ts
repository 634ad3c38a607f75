/*
 * Lists, creates, reads and cancels a resident's visitor invitations. The calls for a single
 * invitation build their path with `apiPath`, so a missing id or ".." gives an empty path rather
 * than the address of the whole list.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, PagedResult, Paging } from '@/api/types'

export interface Invitation {
  id: Id
  name: string
  /** Lists may mask it. */
  mobilePhone: string
  number: number | string
  plateNumber?: string | null
  startTime?: number
  expireTime: number
  createTime?: number
  createUser: string
  communityName: string
  apartmentFullName: string
  /** Path of the visitor's page on the backend's site. */
  shareUri?: string
  isExpired: boolean
  /** 2: admits nobody any more. */
  status?: number | string
}

export interface InvitationRequest {
  name: string
  phone: string
  number: number | string
  plateNumber: string | null
  startTime: number
  expireTime: number
}

export default {
  getInvitations: (params: Paging) => http.get<PagedResult<Invitation>>('/users/inviteRecord', { params }),
  inviteVisitor: (params: InvitationRequest) => http.post<Invitation>('/users/inviteRecord', params),
  getInvitationDetail: (id: Id) => http.get<Invitation>(apiPath`/users/inviteRecord/${id}`),
  // `void` is a reserved word: it works as a member, but destructuring needs another name for it.
  void: (id: Id) => http.post(apiPath`/users/inviteRecord/${id}:cancel`),
}
