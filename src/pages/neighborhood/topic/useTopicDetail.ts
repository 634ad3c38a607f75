import { computed, onBeforeUnmount } from 'vue'
import neighborhood, { type Topic } from '@/api/model/neighborhood-api'
import type { ApiFailure } from '@/api/types'
import { useHasLeft } from '@/composables/useHasLeft'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/core/store'
import { tellLists } from '../tell-lists'

/** One topic, and what the lists learn of it once the resident leaves. */
export function useTopicDetail(id: string) {
  const record = useRecord<Topic>(load, { lazy: true })
  let change: 'Refresh' | 'Del' | undefined

  async function load() {
    try {
      return (await neighborhood.getNHTopicInfo(id)).result
    } catch (failure) {
      if ((failure as ApiFailure).code !== 'FORUM_TOPIC_IS_DELETED') throw failure
      change = 'Del'
      return { ...record.data, id, publishStatus: 'PUT_OFF' } as Topic
    }
  }

  /** Residents delete what they wrote, and everything under their own topics. */
  function verifyIsMe(userId?: string) {
    const { token, account } = store.appInfo
    return Boolean(token && account?.id && [userId, record.data?.createUserId].includes(account.id))
  }

  const isTopicDel = computed(() => record.data?.publishStatus === 'PUT_OFF')
  const isMy = computed(() => verifyIsMe(record.data?.createUserId))

  const hasLeft = useHasLeft()
  const tell = () => change && record.data && tellLists(change, record.data)
  onBeforeUnmount(tell)

  function changed(how: 'Refresh' | 'Del' = 'Refresh') {
    change = how
    // The answer came after the resident had gone back.
    if (hasLeft()) tell()
  }

  return { record, isTopicDel, isMy, verifyIsMe, changed }
}
