import type { WorkOrderDetail } from '@/api/model/work-order-api'
import { getContentOrDefault } from '@/common/global'
import { legibleTranslation as translation } from '@/common/translation'
import { OrderStatus } from '@/components/workorder/order-status'
import { getRepairTypeText, HandlingSystem } from './work-order'

export const isSmart = ({ source }: WorkOrderDetail) => source === HandlingSystem.smartCustomer

/** What the order's state asks of the resident: to wait, to appraise, or to come back for that later. */
export function stateCard(order: WorkOrderDetail): 'waiting' | 'appraisal' | 'opening' | undefined {
  const { status, supportEvaluate, evaluateOpenTime } = order
  if (status === OrderStatus.pending || status === OrderStatus.processing) return 'waiting'
  if (status !== OrderStatus.completed) return undefined
  if (!isSmart(order) || supportEvaluate) return 'appraisal'
  return evaluateOpenTime ? 'opening' : undefined
}

/** The first entry only says that the order was filed. */
export const latestOpinion = ({ flowDtoList: steps }: WorkOrderDetail) =>
  getContentOrDefault(steps && steps.length > 1 ? steps[0].processOpinions : '')

export function getTime({ date, startTime, endTime }: WorkOrderDetail) {
  if (!date || !startTime || !endTime) return translation.default_text
  const [, month, day] = date.split('-')
  return `${month}月${day}日 ${startTime}~${endTime}`
}

type Fact = [label: string, value: string]

/** How the order was classified, in the words of the system that handles it. */
export function classification(order: WorkOrderDetail): Fact[] {
  const { roomName, checkItemPartName: part, checkItemName: item, problemTypeName: problem, source } = order
  const facts: [string, string | undefined][] = [[translation.type, getRepairTypeText(order.repairType!)]]
  if (source === HandlingSystem.inspection) {
    facts.push([translation.inspection_position, part], [translation.inspection_items, item])
    facts.push([translation.problem_type, problem])
  }
  if (isSmart(order)) {
    facts.push([translation.resident_apartment, roomName], [translation.repair_items, part])
    facts.push([translation.repair_classification, item], [translation.problem_type, problem])
    facts.push([translation.appointment_time, getTime(order)])
  }
  return facts.map(([label, value]) => [label, getContentOrDefault(value) as string])
}
