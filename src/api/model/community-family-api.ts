/*
 * Manages the members of a resident's household and the applications of people who want to join
 * it. Members are reached under `/users/members`. Applications are listed from
 * `/users/identify/member/records` but read and reviewed one at a time under
 * `/users/identify/records`, by their own id.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging, Query, Time } from '@/api/types'

export interface FamilyMember {
  id: string
  name: string
  mobilePhone?: string
  /** 0 owner, 1 family member, 2 tenant. */
  type: number
  avatarKey?: string
  avatar?: string
  leaseStartTime?: Time
  leaseExpiredTime?: Time
}

export interface FamilyMemberRequest {
  name: string
  mobilePhone: string
  smsCode: string
  /**
   * Has to be passed even when there is none, as null; leaving it out doesn't compile.
   */
  identifycode: string | null
  /** 1: family member. */
  type: number
}

/** Somebody asks to be registered in the owner's house. */
export interface ResidenceApplication {
  id: string
  userName: string
  mobilePhone: string
  /** 0 owner, 1 family member, 2 tenant. */
  userType: number
  communityName: string
  assetsFullName: string
  /** The backend calls this time, and the reason below, by either name. */
  createdTime?: number
  submitTime?: Time
  verifyTime?: Time
  /**
   * The owner's decision is a word while the estate's `verifyStatus` is a number, so the two can't
   * be compared directly.
   */
  ownerReviewStatus: 'wait' | 'success' | 'fail'
  /** The estate's decision: 1 pending, 2 approved, 3 refused. */
  verifyStatus: number
  failureMsg?: string
  errorMsg?: string
}

export default {
  getFamilyList: (params: Paging) => http.get<PagedResult<FamilyMember>>('/users/members', { params }),
  getFamilyDetail: (id: string) => http.get<FamilyMember>(apiPath`/users/members/${id}`),
  addFamily: (params: FamilyMemberRequest) => http.post('/users/members', params),
  removeFamily: (id: string) => http.delete(apiPath`/users/members/${id}`),
  // Sends no body; the id in the path is the only thing taken from the argument.
  updateFamilyFace: ({ id }: { id: string }) => http.put(apiPath`/users/members/${id}/face`),
  getFamilyFace: (familyId: string, params?: Query) =>
    http.get(apiPath`/users/members/${familyId}/face`, { params }),
  // The id serves twice: in the path and, with whatever else `params` holds, in the body.
  updateFamily: (params: { userApartmentId: string }) =>
    http.put(apiPath`/users/members/${params.userApartmentId}`, params),
  // Sends the same request as `removeFamily`; only the shape of the argument differs.
  unbindFamily: ({ id }: { id: string }) => http.delete(apiPath`/users/members/${id}`),
  getApplications: (params: Paging & { verifyStatus?: number }) =>
    http.get<PagedResult<ResidenceApplication>>('/users/identify/member/records', { params }),
  // The result may be null even when the call succeeds, so check it before use.
  getApplicationDetail: ({ id }: { id: string }) =>
    http.get<ResidenceApplication | null>(apiPath`/users/identify/records/${id}`),
  /** `accept` 1 approves, 2 refuses with a reason. */
  optApplication: (id: string, userAssetsId: string | undefined, accept: 1 | 2, reason?: string) =>
    http.post(apiPath`/users/identify/records/${id}:review`, {
      isPassed: accept,
      ...(reason && { reviewResult: reason }),
      ...(userAssetsId && { userAssetsId }),
    }),
}
