import mitt from 'mitt'
import type { ExitNoteDetail } from '@/api/model/exit-note-api'
import type { Topic, TopicChange, TopicComment } from '@/api/model/neighborhood-api'
import type { Vote } from '@/api/model/vote-api'

/** Every named event of the system with what it carries. */
export type BusEvents = {
  onRefresh: void
  onUpdateKeyboard: void
  robotStatusChange: string
  onPushReceive: unknown
  onPayResult: unknown
  interceptBack: void
  /** To the screens that stay after a new context or a refresh: what couldn't be loaded may be had now. */
  tryAgain: void
  /** What a resident had sent before going back is done: a list shown meanwhile may not know of it. */
  doneLate: void
  showLoading: boolean
  setLoadingMode: 0 | 1 | 2
  onMultiPageRefresh: Record<string, unknown>
  apartmentCerRefresh: 'communityInfo' | 'apartmentInfo' | 'clear' | 'cityInfo'
  createVote: Vote
  /** Of a pass just made, only what the backend answers with. */
  exitNoteUpdate: Partial<ExitNoteDetail>
  /** A comment was sent, maybe by a screen that has been left since. */
  topicCommentAdd: { topicId: string; comment: TopicComment }
  topicInfoAddByList: Topic
  topicInfoAddByType: Topic
  topicInfoDelByList: TopicChange
  topicInfoDelByType: TopicChange
  topicInfoDelByMy: TopicChange
  topicInfoRefreshByList: TopicChange
  topicInfoRefreshByType: TopicChange
  topicInfoRefreshByMy: TopicChange
  topicInfoLikeRefreshByList: TopicChange
  topicInfoLikeRefreshByType: TopicChange
  topicInfoLikeRefreshByMy: TopicChange
}

/** Listeners are removed one by one, by whoever added them: `useBusEvent` does it for a screen. */
export const eventBus = mitt<BusEvents>()
