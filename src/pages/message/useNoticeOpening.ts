import ad from '@/api/model/ad-api'
import type { MessageRecord } from '@/api/model/message-api'
import robot from '@/api/model/robot-api'
import type { ApiResponse } from '@/api/types'
import { useSubmit } from '@/composables/useSubmit'
import { $jumpTo, openNativePage } from '@/router/navigation'
import { whileLoading } from '@/router/screen-area'
import { destinationOf } from './notice-routes'
import { readTapped } from './payload'

/** Opens what a tapped notice is about: a screen of ours, or one of the native app. */
export function useNoticeOpening() {
  /** Opens what must be looked up first, unless the resident has gone elsewhere in the meantime. */
  const openFound = useSubmit(
    async (find: () => Promise<ApiResponse<object | null>>, open: (found: object | null) => void | false) => {
      const { result } = await whileLoading(find)
      return () => open(result)
    },
    (openIt) => openIt(),
  )

  return (notice: MessageRecord) => {
    const subject = readTapped(notice)?.msgDetail
    const destination = subject && destinationOf(notice.messageCode, subject)
    if (!destination) return

    if ('screen' in destination) {
      $jumpTo(destination.screen, destination.params, destination.query)
    } else if ('webPage' in destination) {
      openNativePage({ view: 'webView', data: destination.webPage })
    } else if ('advertId' in destination) {
      openFound(
        () => ad.getDetail({ adId: destination.advertId }),
        (advert) => openNativePage({ view: 'Built-inBrowser', data: advert ?? {} }),
      )
    } else {
      const id = destination.robotOrderNo
      openFound(
        () => robot.getRobotAppointmentDetail(id),
        () => $jumpTo('RobotServiceDetail', null, { id, prevName: 'Messages' }),
      )
    }
  }
}
