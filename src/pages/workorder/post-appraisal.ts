/*
 * Gets the blank form for appraising a finished order and posts it once filled in. The form's
 * shape follows the repair type, and the same type must be passed again on posting, since it
 * decides how the form is turned into the request.
 */
import { noDataIsEmpty } from '@/api/failures'
import workOrder from '@/api/model/work-order-api'
import type { Id } from '@/api/types'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useSubmit } from '@/composables/useSubmit'
import { $replace } from '@/router/navigation'
import { type EvaluationForm, indoorForm, lowScore, outdoorForm, toEvaluateList } from './evaluation'
import { markChanged, RepairType, PageType } from './work-order'

/** What there is to say of a finished order. Only indoor orders are asked about item by item. */
export async function fetchForm(repairType: number): Promise<EvaluationForm> {
  if (repairType === RepairType.outdoor) return outdoorForm()
  // An unknown type gets a form without items, which isComplete never accepts.
  if (repairType !== RepairType.indoor) return indoorForm()
  const { result } = await workOrder.getWorkOrderMetadata({ repairType: RepairType.indoor }).catch(noDataIsEmpty)
  return indoorForm(result?.evaluateTypes)
}

/** Posts an appraisal; the result takes the screen's place. */
export const usePostAppraisal = (id: Id, sourceType?: number | string) =>
  useSubmit(
    async (form: EvaluationForm, repairType: number) => {
      // A rejected request leaves here, so nothing is marked as changed and no result is returned.
      await workOrder.evaluateWorkOrder(id, { evaluateList: toEvaluateList(form, repairType) })
      markChanged('AppraiseWorkOrder')
      return { sourceType, pageType: PageType.appraised, id, repairType, score: lowScore(form, repairType) }
    },
    (result) => $replace('WorkOrderResult', null, result),
    () => $toast.correct(translation.work_order_appraise_success),
  )
