import { keepInSight } from '@/api/failures'
import neighborhood, { type Topic } from '@/api/model/neighborhood-api'
import type { ApiFailure } from '@/api/types'
import { responseCodeOfBLACKLIST } from '@/common/constants'
import { reportFault } from '@/common/helpers/report-fault'
import { store } from '@/core/store'
import { trackLike } from '../forum-events'
import { tellLists } from '../tell-lists'

/** An answer may come twice, or after the topic has been loaded anew with the like in it. */
export function setLike(topic: Topic, isLike: boolean) {
  if (Boolean(topic.isLike) === isLike) return false
  topic.isLike = isLike
  topic.likeCount = Math.max(0, (topic.likeCount ?? 0) + (isLike ? 1 : -1))
  return true
}

/** Likes a topic or takes the like back. Topic and lists change with the answer. */
export function useTopicLike(
  topic: () => Topic,
  visitEntrance: () => string,
  { done, refused }: { done?: () => void; refused: () => void },
) {
  let isCanLikeReq = true

  return async function likeReq() {
    if (!isCanLikeReq) return
    isCanLikeReq = false
    setTimeout(() => (isCanLikeReq = true), 1500)
    const { id, isLike: wasLiked } = topic()
    const isLike = !wasLiked
    try {
      await neighborhood.setNHTopicLike({ id, isLike, userNickName: store.appInfo.account?.nickName })
    } catch (failure) {
      reportFault(failure)
      keepInSight(failure)
      if ((failure as ApiFailure).code === responseCodeOfBLACKLIST) refused()
      return
    }
    if (setLike(topic(), isLike) && isLike) trackLike(topic(), visitEntrance())
    tellLists('LikeRefresh', topic())
    done?.()
  }
}
