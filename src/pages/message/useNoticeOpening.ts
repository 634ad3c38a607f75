import ad from '@/api/model/ad-api'
import type { MessageRecord } from '@/api/model/message-api'
import robot from '@/api/model/robot-api'
import { viewPlugin } from '@/common/plugins'
import { toastFailure } from '@/common/toast'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { $jumpTo } from '@/router/navigation'
import { whileLoading } from '@/router/screen-area'
import { destinationOf } from './notice-routes'
import { readTapped } from './payload'

/** Opens what a tapped notice is about: a screen of ours, or one of the native app. */
export function useNoticeOpening() {
  const openAdvert = useSubmit(async (adId: string) => {
    const shownScreen = store.shownScreens
    const { result } = await whileLoading(() => ad.getDetail({ adId }))
    if (shownScreen === store.shownScreens) viewPlugin.jumpPage({ view: 'Built-inBrowser', data: result })
  })

  const openRobotOrder = useSubmit(
    async (id: string) => {
      try {
        await whileLoading(() => robot.getRobotAppointmentDetail(id))
        return id
      } catch (failure) {
        // The request layer keeps silent about an order that is gone.
        toastFailure(failure)
        throw failure
      }
    },
    (id) => $jumpTo('RobotServiceDetail', null, { id, prevName: 'Messages' }),
  )

  return (notice: MessageRecord) => {
    const subject = readTapped(notice)?.msgDetail
    const destination = subject && destinationOf(notice.messageCode, subject)
    if (!destination) return
    if ('screen' in destination) $jumpTo(destination.screen, destination.params, destination.query)
    else if ('advertId' in destination) openAdvert(destination.advertId)
    else if ('robotOrderNo' in destination) openRobotOrder(destination.robotOrderNo)
    else viewPlugin.jumpPage({ view: 'webView', data: destination.webPage })
  }
}
