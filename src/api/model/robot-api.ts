/*
 * Books and tracks appointments with a delivery robot. `getRobotConfig` supplies working hours and
 * time slots, a slot's start and end go into `appointmentRobot`, and the resulting orders are read
 * back through the list or detail call. An order has both an `id` and an `orderNo`, and the calls
 * differ in which one they need.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging } from '@/api/types'

export interface RobotConfig {
  robotStatus: 'ONLINE' | 'OFFLINE' | 'ABNORMAL'
  chargeStatus: 'CHARGING' | 'UNCHARGED'
  /** Percent. */
  currentPower: number
  /**
   * Null or absent means no figure was given, which is not the same as 0.
   */
  waitingNumber?: number | null
  workTimeList: RobotWorkTime[]
  appointmentTimeList: RobotTimeSlot[]
}

/**
 * Working hours are text, while the slots below use numbers, so the two cannot be compared
 * directly.
 */
export interface RobotWorkTime {
  /** 1 Monday to 7 Sunday. */
  weekday: number
  workStartTime: string
  workEndTime: string
}

export interface RobotTimeSlot {
  appointmentStartTime: number
  appointmentEndTime: number
  remainingNumber: number
}

export type RobotAppointmentStatus =
  | 'ORDER_SUCCESS'
  | 'ROBOT_ARRIVING'
  | 'ROBOT_ARRIVED'
  | 'ROBOT_TAKE_TIMEOUT'
  | 'ORDER_FINISH'
  | 'ORDER_CANCELED'
  | 'ABNORMAL'
  | 'ORDER_FAIL'

/**
 * Cancelling and reading the detail go by `orderNo`; deleting goes by `id`.
 */
export interface RobotAppointment {
  id: string
  orderNo: string
  bookerName?: string
  bookerId?: string
  mobilePhone?: string
  communityName: string
  apartmentName: string
  startTime: number
  endTime: number
  status: RobotAppointmentStatus
  /**
   * Text may carry leading zeros that a number loses: '0123' becomes 123.
   */
  verifyCode?: string | number | null
  /** When the resident called the robot. */
  createdTime: number
}

export interface RobotAppointmentDetail extends RobotAppointment {
  robotLeaveTime?: number
  /** Orders still ahead of this one. */
  waitNumber?: number | null
  orderHistoryDataList?: { status: RobotAppointmentStatus; time: number }[]
}

export default {
  appointmentRobot: (params: { appointmentStartTime: number; appointmentEndTime: number }) =>
    http.post('/users/robot/appointment', params),
  cancelAppointmentRobot: (params: { orderNo: string }) =>
    http.post('/users/robot:cancelAppointment', params),
  getRobotConfig: () => http.get<RobotConfig>('/users/robot/config'),
  // `type` is required, so showing both kinds takes two queries.
  getRobotAppointments: (params: Paging & { type: 'ROBOT_SEND' | 'ROBOT_TAKE_OUT' }) =>
    http.get<PagedResult<RobotAppointment>>('/users/robot/appointment', { params }),
  deleteRobotAppointment: (id: string) => http.delete(apiPath`/users/robot/appointment/${id}`),
  // The result may be null, so check it before reading the status.
  getRobotAppointmentDetail: (orderNo: string) =>
    http.get<RobotAppointmentDetail | null>(apiPath`/users/robot/appointment/${orderNo}`),
}
