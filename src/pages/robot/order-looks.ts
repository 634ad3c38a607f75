/*
 * Words an order for its detail: `orderLook` goes by the status the order has now, `historyText`
 * by a status out of its history. Both take times from `reachedAt`, which finds the first history
 * entry of a status; only the line for ORDER_SUCCESS is dated by `createdTime` instead.
 */
import type { Component } from 'vue'
import IconDone from '~icons/ph/check-circle-duotone'
import IconCancelled from '~icons/ph/x-circle-duotone'
import { leaveTips, queueTips, reachedAt, type Tips } from './robot-state'
import type { RobotAppointmentDetail, RobotAppointmentStatus } from '@/api/model/robot-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'
import { dateFormat } from '@/core/filter'

/**
 * `head` comes with the statuses still under way and `isEnded` with the ended ones, never both
 * together; `unknown` has neither.
 */
interface OrderLook {
  title: string
  tips: Tips
  icon?: Component
  isCancelled?: boolean
  /** What is going on now, above the history. */
  head?: string
  /** It can be deleted, and the robot called again. */
  isEnded?: boolean
}

/**
 * The same object is returned for a missing order and for an unlisted status, so callers must not
 * change it.
 */
const unknown: OrderLook = { title: '----', tips: ['----'] }

/** How the detail shows an order, by its status. */
export function orderLook(order?: RobotAppointmentDetail): OrderLook {
  if (!order) return unknown
  // A function, so that the history is searched only for statuses whose tip holds a time.
  const withTime = (text: string): Tips => [format(text, { time: reachedAt(order, order.status) })]
  switch (order.status) {
    case 'ORDER_SUCCESS': {
      const title = translation.robot_detail_success
      return { icon: IconDone, title, tips: queueTips(order.waitNumber), head: title }
    }
    case 'ROBOT_ARRIVING':
      return {
        title: translation.robot_robot_arriving,
        tips: [translation.robot_details_arriving_tip],
        head: translation.robot_details_timeline_arriving,
      }
    case 'ROBOT_ARRIVED':
      return {
        icon: IconDone,
        title: translation.robot_robot_arrived,
        tips: leaveTips(order.robotLeaveTime),
        head: translation.robot_details_timeline_wait,
      }
    case 'ROBOT_TAKE_TIMEOUT':
      return { title: translation.robot_take_timeout, tips: withTime(translation.robot_details_leave), isEnded: true }
    case 'ORDER_FINISH':
      return {
        icon: IconDone,
        title: translation.robot_take_final,
        tips: withTime(translation.robot_details_take_success),
        isEnded: true,
      }
    // These two differ in the tip alone: ABNORMAL gets a fixed sentence, ORDER_CANCELED one with
    // the time it was reached.
    case 'ORDER_CANCELED':
    case 'ABNORMAL':
      return {
        icon: IconCancelled,
        isCancelled: true,
        title: translation.robot_take_canceled,
        tips:
          order.status === 'ABNORMAL'
            ? [translation.robot_details_reappoint]
            : withTime(translation.robot_details_cancel_call),
        isEnded: true,
      }
    default:
      return unknown
  }
}

/** One line of the history. */
export function historyText(order: RobotAppointmentDetail, status: RobotAppointmentStatus): string {
  // Looked up by the `status` passed in, not by `order.status`: an order now at ORDER_FINISH still
  // tells here when it reached ROBOT_ARRIVING.
  const time = reachedAt(order, status)
  switch (status) {
    case 'ORDER_SUCCESS':
      return `${translation.robot_calltime}：${dateFormat([order.createdTime, 'YYYY-MM-DD HH:mm:ss'])}`
    case 'ROBOT_ARRIVING':
      return translation.robot_arrivingtime + time
    case 'ROBOT_ARRIVED':
      return translation.robot_arrivedtime + time
    case 'ROBOT_TAKE_TIMEOUT':
      return translation.robot_leavetime + time
    case 'ORDER_FINISH':
      return translation.robot_finaltime + time
    case 'ORDER_CANCELED':
    case 'ABNORMAL':
      return `${translation.robot_details_btn_cancel}：${time}`
    default:
      return '--:--'
  }
}
