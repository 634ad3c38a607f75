import type { MessageRecord } from '@/api/model/message-api'
import { parseJson } from '@/common/helpers/parse-json'
import { $toast } from '@/common/toast'

/** What a notice is about; each kind fills its own members. */
export interface Subject {
  id?: string
  userAssetsId?: string
  cardNo?: string
  orderNo?: string
  linkUrl?: string
  needAuth?: boolean
  // Of the forum:
  topicId?: string
  content?: string
  contentResume?: string
  createAvatarKey?: string
  createAvatarUrl?: string
}

export const readPayload = ({ payload }: MessageRecord) => parseJson<{ msgDetail?: Subject } | null>(payload, null)

/** The same for a tap, which can't lead anywhere from a notice without a payload. */
export function readTapped(notice: MessageRecord) {
  if (!notice.payload) $toast.txt('payload类型错误')
  return readPayload(notice)
}
