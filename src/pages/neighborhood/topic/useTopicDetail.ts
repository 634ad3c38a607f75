import { computed, onBeforeUnmount } from 'vue'
import neighborhood, { type Topic } from '@/api/model/neighborhood-api'
import type { ApiFailure } from '@/api/types'
import { useBusEvent } from '@/composables/useBusEvent'
import { useHasLeft } from '@/composables/useHasLeft'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/core/store'
import { tellLists } from '../tell-lists'
import { setLike } from './useTopicLike'

/** One topic, and what the lists learn of it once the resident leaves. */
export function useTopicDetail(id: string) {
  const record = useRecord<Topic>(load, { lazy: true })
  const hasLeft = useHasLeft()
  let isChanged = false
  let isWithdrawn = false
  /** Answered while the topic was on its way, which may lack it. */
  let latestLike: boolean | undefined
  let isLikedHere = false

  useBusEvent('topicInfoLikeRefreshByList', (liked) => {
    if (liked.id !== id) return
    if (liked === record.data) isLikedHere = true
    // A late answer to what was tapped in a list before.
    else if (isLikedHere) return
    latestLike = Boolean(liked.isLike)
    if (record.data) setLike(record.data, latestLike)
  })

  async function load() {
    latestLike = undefined
    try {
      const { result } = await neighborhood.getNHTopicInfo(id)
      isWithdrawn = false
      if (result && latestLike !== undefined) setLike(result, latestLike)
      return result
    } catch (failure) {
      if ((failure as ApiFailure).code !== 'FORUM_TOPIC_IS_DELETED') throw failure
      isWithdrawn = true
      if (hasLeft()) tellLists('Del', { id })
      return { ...record.data, id, publishStatus: 'PUT_OFF' } as Topic
    }
  }

  // A later answer may bring back what an earlier one has withdrawn.
  onBeforeUnmount(() => {
    if (isWithdrawn) tellLists('Del', { id })
    else if (isChanged) tellLists('Refresh', { ...record.data, id })
  })

  /** Residents delete what they wrote, and everything under their own topics. */
  function verifyIsMe(userId?: string) {
    const { token, account } = store.appInfo
    return Boolean(token && account?.id && [userId, record.data?.createUserId].includes(account.id))
  }

  const isTopicDel = computed(() => record.data?.publishStatus === 'PUT_OFF')
  const isMy = computed(() => verifyIsMe(record.data?.createUserId))

  /** The lists know of the change itself; once the resident leaves, they take over all else that is newer here. */
  function changed() {
    isChanged = true
  }

  return { record, isTopicDel, isMy, verifyIsMe, changed }
}
