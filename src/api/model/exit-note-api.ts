/*
 * Handles passes for carrying goods in or out through the gate: listing, reading, creating,
 * cancelling and checking them. A list gives the short `ExitNote`, and its `id` leads to the
 * detail and to the two actions. Creating one returns only `shareUri`, so the new pass's id has to
 * come from elsewhere, such as the list.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'

/**
 * Serves as the state of a pass and as the required filter of the list, so one query covers one
 * state.
 */
export type ExitNoteStatus = 'PENDING_STATUS' | 'PASSED_STATUS' | 'EXPIRED_STATUS'
export type CarryType = 'CARRY_IN' | 'CARRY_OUT'

/** A pass as lists show it. */
export interface ExitNote {
  id: string
  status: ExitNoteStatus
  communityName: string
  assetsFullName: string
  createdTime?: number
  effectTime: number
  reason: string
  /**
   * Names only; the counts are in the detail's `gateAccessGoodsList`.
   */
  gateAccessGoodsNameList?: string[]
  pictureKeyList?: string[]
}

/** Phone, certificate and plate arrive masked, and whole in the field of the same name with `decode`. */
export interface ExitNoteDetail extends ExitNote {
  expireTime?: number
  createUser: string
  createUserPhone: string
  decodeCreateUserPhone: string
  carrier: string
  carrierPhone: string
  decodeCarrierPhone: string
  carrierCertificateNumber: string
  decodeCarrierCertificateNumber: string
  /**
   * Both plate fields can be absent or null, so check them before display.
   */
  carrierPlateNumber?: string | null
  decodeCarrierPlateNumber?: string | null
  carryType: CarryType
  gateAccessGoodsList: GateAccessGoods[]
  /** Path of the pass's page on the backend's site. */
  shareUri: string
  checkProcessViewList: { description: string; verifyUser: string }[]
}

export interface GateAccessGoods {
  name: string
  count: number
}

export interface ExitNoteRequest {
  userAssetsId?: string
  createUserPhone?: string
  effectTime: number
  expireTime: number
  carrier: string
  carrierPhone: string
  carrierCertificateNumber: string
  /**
   * Required but nullable: a request without a plate has to say null, not leave the field out.
   */
  carrierPlateNumber: string | null
  carryType: CarryType
  reason: string
  gateAccessGoodsList: GateAccessGoods[]
  pictureKeyList: string[]
}

export interface ExitCause {
  id: string
  name: string
}

export default {
  getExitNoteList: (params: Paging & { status: ExitNoteStatus }) =>
    http.get<PagedResult<ExitNote>>('/users/gate/access', { params }),
  getExitNoteInfo: (id: string) => http.get<ExitNoteDetail>(apiPath`/users/gate/access/${id}`),
  // The action is a suffix after the id, not a further path segment, and no body is sent.
  repealExitNote: (id: string) => http.put(apiPath`/users/gate/access/${id}:cancel`),
  checkExitNote: (id: string, reason: string) =>
    http.put(apiPath`/users/gate/access/${id}:check`, { reason }),
  getExitNoteSubjectMatter: () => http.get<PagedResult<ExitCause>>('/users/gate/access/causes'),
  createExitNote: (params: ExitNoteRequest) => http.post<{ shareUri: string }>('/users/gate/access', params),
}
