/*
 * Reports two moments of an order to event tracking: its opening once finished, and its appraisal.
 * Both apply to smart orders alone and share the fields that describe the order and the resident's
 * room.
 */
import type { WorkOrderDetail } from '@/api/model/work-order-api'
import type { Id } from '@/api/types'
import { currentProject, trackEvent } from '@/common/cdp/event'
import { getStatusText, OrderStatus } from '@/components/workorder/order-status'
import { store } from '@/core/store'
import type { EvaluationForm } from './evaluation'
import { isSmart } from './order-detail'
import { getRepairTypeText } from './work-order'

/** What both records say of the order and of who looks at it. */
function about(id: Id, { repairType, status }: WorkOrderDetail) {
  // Without a chosen asset the event still goes out, with room and room_id undefined.
  const { id: room_id, fullName: room } = store.appInfo.asset ?? {}
  return {
    work_sheet_id: id,
    work_sheet_type: getRepairTypeText(repairType!),
    status: getStatusText(status),
    room,
    room_id,
    ...currentProject(),
  }
}

/** Of interest is who comes back to a finished order, and who then appraises it. */
export function trackOpened(id: Id, order: WorkOrderDetail) {
  if (!isSmart(order) || order.status !== OrderStatus.completed) return
  trackEvent('cdp_event_name_work_order_detail_open_page_action', {
    ...about(id, order),
    source: order.source,
    view_work_sheet_time: Date.now(),
    currentBuilding: store.appInfo.asset?.id,
  })
}

/**
 * Texts are joined by a dash in the order of the form. The rate is the mean of the stars, so
 * scores of 5 and 4 are reported as 4.5.
 */
export function trackAppraised(id: Id, order: WorkOrderDetail, { scores, texts }: EvaluationForm) {
  if (!isSmart(order)) return
  trackEvent('cdp_event_name_work_order_detail_close_order_action', {
    ...about(id, order),
    work_admin: '',
    evaluate_content: texts.map(({ content }) => content).join('-'),
    evaluate_time: Date.now(),
    evaluate_rate: scores.reduce((sum, { score }) => sum + score, 0) / scores.length,
  })
}
