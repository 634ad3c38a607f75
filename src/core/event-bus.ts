import mitt from 'mitt'

/** Every named event of the system with what it carries. */
export type BusEvents = {
  onRefresh: void
  onUpdateKeyboard: void
  robotStatusChange: string
  onPushReceive: unknown
  onPayResult: unknown
  interceptBack: void
  showLoading: boolean
  setLoadingMode: 0 | 1 | 2
  onMultiPageRefresh: Record<string, unknown>
  apartmentCerRefresh: 'communityInfo' | 'apartmentInfo' | 'clear' | 'cityInfo'
  createVote: Record<string, unknown>
  exitNoteUpdate: Record<string, unknown>
  topicInfoAddByList: Record<string, unknown>
  topicInfoAddByType: Record<string, unknown>
  topicInfoDelByList: Record<string, unknown>
  topicInfoDelByType: Record<string, unknown>
  topicInfoDelByMy: Record<string, unknown>
  topicInfoRefreshByList: Record<string, unknown>
  topicInfoRefreshByType: Record<string, unknown>
  topicInfoRefreshByMy: Record<string, unknown>
  topicInfoLikeRefreshByList: Record<string, unknown>
  topicInfoLikeRefreshByType: Record<string, unknown>
  topicInfoLikeRefreshByMy: Record<string, unknown>
}

/** Listeners are removed one by one, by whoever added them: `useBusEvent` does it for a screen. */
export const eventBus = mitt<BusEvents>()
