import { onBeforeUnmount } from 'vue'
import { markChanged, ResultPage, SourceType } from './work-order'
import workOrder, { type WorkOrderRequest } from '@/api/model/work-order-api'
import { translation } from '@/common/translation'
import type { usePictures } from '@/composables/usePictures'
import { useSubmit } from '@/composables/useSubmit'
import { dismissLoadingDialog, showLoadingDialog } from '@/core/screen-area'
import { $replace } from '@/router/navigation'

/** Files an order with its pictures. Pictures that are stored already are not sent again by the next try. */
export function useFiling({ pictures, upload }: ReturnType<typeof usePictures>, request: () => WorkOrderRequest) {
  let hasLeft = false
  onBeforeUnmount(() => (hasLeft = true))

  async function uploadPictures() {
    if (pictures.value.length) {
      showLoadingDialog(translation.uploading_pictures)
      if (!(await upload())) return undefined
      dismissLoadingDialog()
      // Who goes back while the pictures are on their way has thought better of it.
      if (hasLeft) return undefined
    }
    return requestPostCreateWorkOrder()
  }

  async function requestPostCreateWorkOrder() {
    showLoadingDialog(translation.in_creating_a_work_order)
    try {
      const reply = await workOrder.createWorkOrder(request())
      markChanged('CreateWorkOrder')
      return reply
    } finally {
      dismissLoadingDialog()
    }
  }

  return useSubmit(uploadPictures, (reply) => {
    if (!reply) return
    const submitTime = reply.result?.submitTime
    $replace('WorkOrderResult', '', { sourceType: SourceType.list, pageType: ResultPage.filed, submitTime })
  })
}
