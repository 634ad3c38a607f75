import type { Topic } from '@/api/model/neighborhood-api'
import { eventBus } from '@/core/event-bus'

/** Tells every list of topics that is kept what became of one elsewhere. */
export function tellLists(change: 'Refresh' | 'Del' | 'LikeRefresh', topic: Topic) {
  for (const list of ['List', 'Type', 'My'] as const) eventBus.emit(`topicInfo${change}By${list}`, topic)
}
