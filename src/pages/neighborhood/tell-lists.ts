import type { TopicChange } from '@/api/model/neighborhood-api'
import { eventBus } from '@/core/event-bus'

/**
 * Tells every list of topics that is kept what became of one. Whoever has sent something calls this with the answer:
 * the components around it may be gone by then, and hear no events any more.
 */
export function tellLists(change: 'Refresh' | 'Del' | 'LikeRefresh', topic: TopicChange) {
  for (const list of ['List', 'Type', 'My'] as const) eventBus.emit(`topicInfo${change}By${list}`, topic)
}
