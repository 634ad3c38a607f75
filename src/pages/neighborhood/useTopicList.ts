import { keepInSight } from '@/api/failures'
import neighborhood, { type Topic, type TopicChange, type TopicQuery } from '@/api/model/neighborhood-api'
import type { Paging } from '@/api/types'
import { lastIndexOfObjectProperty } from '@/common/utils'
import { useBusEvent } from '@/composables/useBusEvent'
import { type PagedList, usePagedList } from '@/composables/usePagedList'

/** How the events name the lists that follow what is done to topics elsewhere. */
type Follower = 'List' | 'Type' | 'My'

interface Options {
  follows?: Follower
  /** Asked before every load from the start; without it there are no topics to be had. */
  isOpen?: () => Promise<boolean>
}

/** One of the forum's lists of topics. */
export function useTopicList(query: Omit<TopicQuery, keyof Paging>, { follows, isOpen }: Options = {}) {
  const list = usePagedList<Topic>(
    async (page) => {
      try {
        if (!page && isOpen && !(await isOpen())) return []
        return await neighborhood.getNHTopicList({ ...query, page, size: 20 })
      } catch (failure) {
        // Kept screens are never built anew: the list itself offers another try.
        keepInSight(failure)
        throw failure
      }
    },
    { endsAtTotal: true, rowId: ({ id }) => id },
  )
  if (follows) followTopics(list, follows, query.topicTypeId)
  return list
}

/** Lists load nothing anew for what happens elsewhere: they are told, and change their own records. */
function followTopics(list: PagedList<Topic>, name: Follower, topicTypeId?: string) {
  function change(changed: TopicChange) {
    const listed = list.items.find(({ id }) => id === changed.id)
    if (listed) Object.assign(listed, changed)
  }

  useBusEvent(`topicInfoRefreshBy${name}`, change)
  useBusEvent(`topicInfoDelBy${name}`, (gone) => list.remove(({ id }) => id === gone.id))
  useBusEvent(`topicInfoLikeRefreshBy${name}`, ({ id, isLike, likeCount }) => change({ id, isLike, likeCount }))
  if (name === 'My') return
  useBusEvent(`topicInfoAddBy${name}`, (topic) => {
    if (!topic.id || (topicTypeId && topic.topicTypeId !== topicTypeId)) return
    // A reload may have brought it already.
    const others = list.items.filter(({ id }) => id !== topic.id)
    others.splice(lastIndexOfObjectProperty(others, 'isTop', true) + 1, 0, topic)
    list.items = others
  })
}
