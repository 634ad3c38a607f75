import ad from '@/api/model/ad-api'
import type { MessageRecord } from '@/api/model/message-api'
import robot from '@/api/model/robot-api'
import type { ApiResponse } from '@/api/types'
import { viewPlugin } from '@/common/plugins'
import { toastFailure } from '@/common/toast'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { $jumpTo } from '@/router/navigation'
import { whileLoading } from '@/router/screen-area'
import { destinationOf } from './notice-routes'
import { readTapped } from './payload'

/** The request layer keeps silent about an order that is gone. */
async function findRobotOrder(orderNo: string) {
  try {
    return await robot.getRobotAppointmentDetail(orderNo)
  } catch (failure) {
    toastFailure(failure)
    throw failure
  }
}

/** Opens what a tapped notice is about: a screen of ours, or one of the native app. */
export function useNoticeOpening() {
  /** Opens what must be looked up first, unless the resident has gone elsewhere in the meantime. */
  const openFound = useSubmit(
    async (find: () => Promise<ApiResponse<object | null>>, open: (found: object | null) => void) => {
      const shownScreen = store.shownScreens
      const { result } = await whileLoading(find)
      if (shownScreen === store.shownScreens) open(result)
    },
  )

  return (notice: MessageRecord) => {
    const subject = readTapped(notice)?.msgDetail
    const destination = subject && destinationOf(notice.messageCode, subject)
    if (!destination) return

    if ('screen' in destination) {
      $jumpTo(destination.screen, destination.params, destination.query)
    } else if ('webPage' in destination) {
      viewPlugin.jumpPage({ view: 'webView', data: destination.webPage })
    } else if ('advertId' in destination) {
      openFound(
        () => ad.getDetail({ adId: destination.advertId }),
        (advert) => viewPlugin.jumpPage({ view: 'Built-inBrowser', data: advert ?? {} }),
      )
    } else {
      const id = destination.robotOrderNo
      openFound(
        () => findRobotOrder(id),
        () => $jumpTo('RobotServiceDetail', null, { id, prevName: 'Messages' }),
      )
    }
  }
}
