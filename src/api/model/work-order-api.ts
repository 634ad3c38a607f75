/*
 * Covers repair orders from the choices on the form to the appraisal. The form's lists depend on
 * each other: a part's id asks for its items, an item's id for its problem types, and the ids
 * picked go into a `WorkOrderRequest`. Existing orders are listed as `WorkOrder` and read in full
 * as `WorkOrderDetail`. Calls on one order put its id through `apiPath`, which leaves the path
 * empty when the id is unusable.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, PagedResult, Paging, Time } from '@/api/types'

/** 1 pending, 2 in progress, 3 completed, 4 evaluated, 5 voided, 6 returned; 0 only starts a timeline. */
export type WorkOrderStatus = number
/** 1 indoor, 2 outdoor. */
export type RepairType = number

export interface WorkOrder {
  id: Id
  status: WorkOrderStatus
  repairType?: RepairType
  content: string
  communityName: string
  apartmentFullName: string
  userName?: string
  submitTime?: Time
  /** The order may be appraised now. */
  supportEvaluate?: boolean
}

export interface WorkOrderDetail extends WorkOrder {
  /** The system that handles the order: 2 property management, 3 inspection, 5 customer service. */
  source: number
  /** The order's number in that system. */
  thirdId?: string
  /**
   * The type admits null entries. `read` in transport.ts drops them from network replies, but
   * another transport need not.
   */
  imageKeys?: (string | null)[]
  /** Newest first. */
  flowDtoList?: WorkOrderStep[]
  inspector?: string
  inspectorPhone?: string
  roomName?: string
  checkItemPartName?: string
  checkItemName?: string
  problemTypeName?: string
  date?: string
  startTime?: string
  endTime?: string
  expectedFinishedTime?: Time
  /** Absent while the order can't be appraised at all. */
  evaluateOpenTime?: Time
  supportReActivate?: boolean
}

export interface WorkOrderStep {
  status: WorkOrderStatus
  processTime: Time
  processOpinions?: string
  processor?: string
  isNewest?: boolean
}

export interface WorkOrderRequest {
  /** 1: a repair. */
  type: 1
  content: string
  repairType: RepairType
  imageKeys: string[]
  /**
   * In JSON text a null id is sent as null, while an undefined one is left out altogether.
   */
  roomId?: string | null
  checkItemPartId?: string | null
  checkItemId?: string | null
  problemTypeId?: string | null
  timeId?: string | null
}

export interface EvaluateType {
  id: Id
  name: string
  /** 1 or none asks for stars, 2 for a text. */
  type?: number
}

export interface WorkOrderMetadata {
  repairTypes: RepairType[]
  evaluateTypes?: EvaluateType[]
}

/**
 * Serves for sending and for reading back. `type` follows `EvaluateType`: 1 or none goes with
 * `score`, 2 with `content`.
 */
export interface Evaluation {
  typeId?: Id
  typeName?: string
  type?: number
  score?: number
  content?: string
}

export interface Room {
  id: string
  name: string
}

export type CheckItemPart = Room

export interface CheckItem {
  id: string
  name: string
  checkItemPartId: string
}

export interface ProblemType {
  id: string
  name: string
  checkItemId: string
}

export interface AppointmentDay {
  id: string
  /** YYYYMMDD */
  date: string | number
  appointmentHourTimeDtoList: AppointmentSlot[]
}

export interface AppointmentSlot {
  id: string
  startTime: string
  endTime: string
  /** Nothing left: the slot is full. */
  remaining?: number | null
}

/**
 * Entries lie in `list`, not in the `elements` of a `PagedResult`, so code for paged lists can't
 * read these replies.
 */
type List<T> = { list: T[] }

export default {
  // To ask for orders of any status, leave `status` undefined: `queryText` omits undefined values,
  // but writes null as an empty `status=`.
  getWorkOrderList: (params: Paging & { status?: WorkOrderStatus }) =>
    http.get<PagedResult<WorkOrder>>('/users/workorders', { params }),
  getWorkOrderDetail: (id: Id) => http.get<WorkOrderDetail>(apiPath`/users/workorders/${id}`),
  voidWorkOrder: (id: Id) => http.post(apiPath`/users/workorders/${id}:revoke`),
  // The reply is typed with the submit time alone; it gives no id by which to open the new order.
  createWorkOrder: (params: WorkOrderRequest) => http.post<{ submitTime: Time }>('/users/workorders', params),
  getWorkOrderMetadata: (params: { repairType: RepairType }) =>
    http.get<WorkOrderMetadata>('/users/workorders/metadata', { params }),
  getWorkOrderRoomList: () => http.get<List<Room>>('/users/workorders/rooms'),
  getWorkOrderCheckItemPart: (params?: { roomId?: string }) =>
    http.get<List<CheckItemPart>>('/users/workorders/metadata/checkItemPart', { params }),
  getWorkOrderCheckItem: (params: { checkItemPartId: string }) =>
    http.get<List<CheckItem>>('/users/workorders/metadata/checkItem', { params }),
  getWorkOrderProblemType: (params: { checkItemId: string }) =>
    http.get<List<ProblemType>>('/users/workorders/metadata/problemType', { params }),
  getWorkOrderTimeDotType: () => http.get<List<AppointmentDay>>('/users/workorders/appointmentTimes'),
  evaluateWorkOrder: (id: Id, params: { evaluateList: Evaluation[] }) =>
    http.post(apiPath`/users/workorders/${id}/evaluate`, params),
  getWorkOrderEvaluation: (id: Id) =>
    http.get<{ evaluateList: Evaluation[] }>(apiPath`/users/workorders/${id}/evaluate`),
  // This `desc` is a field of `result`, not the envelope's own `desc`.
  postReminderWorkOrder: (id: Id) => http.post<{ desc: string }>(apiPath`/users/workorders/${id}:urge`),
  postActivateWorkOrder: (id: Id) => http.post(apiPath`/users/workorders/${id}:activate`),
}
