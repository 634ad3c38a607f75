import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'

// All amounts are in fen, all lengths of time in minutes.

/** A picture by storage key, and the part it plays: "COVER_THUMBNAIL", "MAIN_IMAGE", … */
export interface ClubImage {
  imageKey: string
  imageResourceCode: string
}

export interface SmartspaceRule {
  /** Days that can be booked ahead, today included. */
  preMaxOrderDay: number
  /** "1" Monday to "7" Sunday. */
  openWeekdays: string[]
  openBeginTime: string
  openEndTime: string
  firstAppointmentMinTime: number
  firstAppointmentMaxTime: number
  renewAppointmentMaxTime: number
  enableCleanTime: boolean
  cleanTime: number
  // Percent that a cancellation withholds: early, in the last half hour, after the begin.
  beforeStartRefundRatio: number
  afterStartRefundRatio: number
  unusedRefundRatio: number
}

export type CommentStatus = 'NO_COMMENT' | 'WAIT_COMMENT' | 'ALREADY_COMMENT'

export interface Smartspace {
  id: string
  name: string
  location: string
  labels?: string[]
  /** Otherwise the space is used without booking. */
  needAppointment: boolean
  commentStatus?: CommentStatus
  smartspaceRule?: SmartspaceRule
  imageDataList?: ClubImage[]
  packageDataList?: { name: string; price: number }[]
}

export interface ClubPackage {
  id: string
  name: string
  /** 0: free. */
  price: number
  salesVolume?: number
  /** Markup from the property office's editor. */
  note?: string
  labels?: string[]
  imageDataList?: ClubImage[]
  goodDataList?: PackageGood[]
}

export interface PackageGood {
  name?: string
  /** "ONE_TIME" costs `price`, everything else is charged by time. */
  chargeType?: string
  chargeRuleData: {
    price?: number
    initialHours?: number
    initialPrice?: number
    additionalHours?: number
    additionalPrice?: number
  }
}

export type AppointmentStatus =
  | 'WAIT_PAY'
  | 'PAY_TIMEOUT'
  | 'CANCEL_PAY'
  | 'CANCEL'
  | 'WAIT_REVIEW'
  | 'WAIT_USED'
  | 'NOT_USED'
  | 'IN_USE'
  | 'FINISH'
  | 'WAIT_REFUND'
  | 'IN_REFUND'
  | 'REFUND_SUCCESS'
  | 'REFUND_FAIL'

export interface SmartspaceAppointment {
  id: string
  /** Also the number of the booking's payment order. */
  orderNo: string
  appointmentStatus: AppointmentStatus
  commentStatus?: CommentStatus
  appointmentBeginTime: number
  appointmentEndTime: number
  /** Milliseconds left to pay. */
  remainingPaymentTime?: number
  totalPrice: number
  refundPrice?: number
  refundRatio?: number
  /** Why the property office refunds or doesn't. */
  reviewReason?: string
  createdTime: number
  payTime?: number
  cancelTime?: number
  refundSubmitTime?: number
  refundTime?: number
  commentTime?: number
  smartspaceId: string
  smartspaceData: { name: string; location?: string }
  packageData: { id: string; name?: string; price?: number }
  bookerName?: string
  bookerPhone?: string
  /** The doors that the entrance code opens. */
  deviceDataList?: unknown[]
  ruleData?: SmartspaceRule
}

export interface ClubComment {
  avatarKey?: string
  userNickName: string
  createdTime: number
  score: number
  content: string
  imageKeys?: string[]
}

export interface ClubCommentRequest {
  smartspaceId: string
  score: number
  content: string
  imageKeys: string[]
  smartspaceAppointmentId?: string
}

/** Half an hour that can't be booked. */
export interface BusyTime {
  beginTime: string
  endTime: string
  status: 'ALREADY_USED' | 'CLEAN_TIME'
}

export type BusyTimeQuery = {
  /** The day, YYYY-MM-DD. */
  appointmentTime: string
  isRenewal: boolean
  /** The booking that a renewal extends. */
  appointmentId?: string
}

export interface Valuation {
  totalPrice: number
  goodDataList?: { id: string; name: string; price: number; type: 'MATERIAL' | 'SERVICE' }[]
}

export interface AppointmentRequest {
  smartspaceId: string
  smartspacePackageId: string
  appointmentBeginTime: number
  appointmentEndTime: number
  totalPrice: number
  payMode: number
  payMethod: number
}

export interface NewAppointment {
  /** 0: nothing is left to pay. */
  amount: number
  orderId: string
  requestSn: string
  smartspaceAppointmentId: string
}

export type AppointmentQuery = Paging & {
  appointmentStatusList?: AppointmentStatus[]
  commentStatus?: CommentStatus
  orderField?: 'appointmentBeginTime'
}

export default {
  cancelAppointment: (id: string) => http.post(apiPath`/users/smartspace/appointments/${id}:cancel`),
  getSmartClubList: (params: Paging) => http.get<PagedResult<Smartspace>>('/users/smartspace', { params }),
  createSmartClubComments: (params: ClubCommentRequest) => http.post('/users/smartspace/comments', params),
  getAppointTime: (id: string, params: BusyTimeQuery) =>
    http.get<{ appointmentTimeList?: BusyTime[] }>(apiPath`/users/smartspace/${id}/appointment/time`, {
      params,
    }),
  getPackagesDetail: (id: string) => http.get<ClubPackage>(apiPath`/users/smartspace/packages/${id}`),
  getSmartClubDetail: (id: string) => http.get<Smartspace>(apiPath`/users/smartspace/${id}`),
  getPackagesList: (params: Paging & { smartspaceId: string }) =>
    http.get<PagedResult<ClubPackage>>('/users/smartspace/packages', { params }),
  getCommentList: (params: Paging & { smartspaceId: string }) =>
    http.get<PagedResult<ClubComment>>('/users/smartspace/comments', { params }),
  createAppointments: (params: AppointmentRequest) =>
    http.post<NewAppointment>('/users/smartspace/appointments', params),
  renewalAppointment: (id: string, params: AppointmentRequest) =>
    http.post<NewAppointment>(apiPath`/users/smartspace/appointments/${id}:renewal`, params),
  /** `resourceType` 1: the entrance code of a booking. */
  getQrCodeUrl: (params: { resourceId: string; resourceType: 1 }) =>
    http.post<{ content: string; expiredTime: number }>('/open/publics/access/qrcode:refresh', params),
  valuateAppointments: (params: { smartspacePackageId: string; appointmentTime: number }) =>
    http.post<Valuation>('/users/smartspace/appointments:valuation', params),
  getAppointmentRecord: (params: AppointmentQuery) =>
    http.get<PagedResult<SmartspaceAppointment>>('/users/smartspace/appointments', { params }),
  /** The longest extension still possible; 0 or less means none. */
  getRenewalTime: (id: string) =>
    http.get<{ renewalAppointmentTime?: number }>(apiPath`/users/smartspace/appointments/${id}/renewalTime`),
  getAppointmentDetail: (id: string) =>
    http.get<SmartspaceAppointment>(apiPath`/users/smartspace/appointments/${id}`),
}
