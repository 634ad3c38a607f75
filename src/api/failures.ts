import { authPlugin, dataPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { translation } from '@/common/base-translation'
import { setBadRequest, store } from '@/core/store'
import { takenOverBy } from './reply'
import type { ApiFailure, ApiResponse } from './types'

function tell(text?: string) {
  if (text && store.appInfo.showToast !== false) $toast.txt(text)
}

/** What has brought up the load-failed view. */
let covering: unknown

/** No reply came. Live polls come again by themselves, so a lost one is no news. */
export function lost(path: string, screen = store.shownScreens): ApiFailure {
  const failure = { ret: 404, code: 'timeout', desc: '请求超时' }
  if (path.includes('childs') || path.includes('realtime')) return failure
  tell(`404, ${translation.request_time_out}`)
  // Neither a lacking picture nor what a screen before this one lacks is a reason to take the whole screen away.
  if (store.badRequest || path.includes('/oss/file/url') || screen !== store.shownScreens) return failure
  covering = failure
  setBadRequest(true)
  return failure
}

/** For whoever shows a failure itself, or needs to show none: the load-failed view doesn't cover the screen for it. */
export function keepInSight(failure: unknown) {
  if (failure === covering) setBadRequest(false)
}

/** What a request fails with when there is no envelope to tell why. */
export const errorRes = (desc: string): ApiFailure => ({ ret: -1, code: 'INNER_2', desc })

export function explainStatus(path: string, statusText: string) {
  if (path.includes('/smarthome/settings/host')) return tell(translation.gateway_version_too_low)
  if (store.appInfo.showToast === false) return
  dataPlugin.getErrInfoInLocalLanguage('INNER_2', (text) => {
    if (!text) tell(statusText)
    else if (!path.includes('/smarthome/config/bindstatus')) tell(text)
  })
}

export function explainCode({ code, desc }: ApiResponse) {
  const taker = takenOverBy(code)
  if (taker === 'resident') tell(desc)
  else if (taker) authPlugin[taker]()
}

/** "No data" reaches the screens without a word, for lists and records to show themselves empty. */
export const isNoData = (failure: unknown) => String((failure as ApiFailure | undefined)?.code).startsWith('SYS_0070')

/**
 * For answers of which "no data" is one, like a reply without a result:
 * `(await area.getCityList().catch(noDataIsEmpty)).result?.list ?? []`.
 */
export function noDataIsEmpty(failure: unknown): ApiResponse<undefined> {
  if (isNoData(failure)) return { ...(failure as ApiFailure), result: undefined }
  throw failure
}

/** Who has sent something needs to hear of it. */
export function explainNoData(failure: unknown) {
  if (isNoData(failure)) tell((failure as ApiFailure).desc)
}
