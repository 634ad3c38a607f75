import { keepInSight } from '@/api/failures'
import neighborhood, { type Topic, type TopicQuery } from '@/api/model/neighborhood-api'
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
  const withListed = (act: (place: number, topic: Topic) => void) => (topic?: Topic) => {
    const place = topic?.id ? list.items.findIndex(({ id }) => id === topic.id) : -1
    if (topic && place >= 0) act(place, topic)
  }
  const remove = withListed((place) => list.items.splice(place, 1))

  useBusEvent(`topicInfoRefreshBy${name}`, withListed((place, topic) => list.items.splice(place, 1, topic)))
  useBusEvent(`topicInfoDelBy${name}`, remove)
  useBusEvent(`topicInfoLikeRefreshBy${name}`, withListed((place, { isLike, likeCount }) =>
    Object.assign(list.items[place], { isLike, likeCount }),
  ))
  if (name === 'My') return
  useBusEvent(`topicInfoAddBy${name}`, (topic?: Topic) => {
    if (!topic?.id || (topicTypeId && topic.topicTypeId !== topicTypeId)) return
    // A reload may have brought it already.
    remove(topic)
    list.items.splice(lastIndexOfObjectProperty(list.items, 'isTop', true) + 1, 0, topic)
  })
}
