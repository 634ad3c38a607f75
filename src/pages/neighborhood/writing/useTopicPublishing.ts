import { ref } from 'vue'
import neighborhood, { type ForumGroup, type Topic, type TopicRequest } from '@/api/model/neighborhood-api'
import type { Vote } from '@/api/model/vote-api'
import type { ApiFailure } from '@/api/types'
import { responseCodeOfBLACKLIST } from '@/common/constants'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useCalmTap } from '@/composables/useCalmTap'
import type { usePictures } from '@/composables/usePictures'
import { whileShown } from '@/composables/useShown'
import { useSubmit } from '@/composables/useSubmit'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'
import { $replace } from '@/router/navigation'
import { whileLoading } from '@/router/screen-area'
import { trackPublishing } from '../forum-events'
import { findFault, titlesOf } from './theme-typing'

export interface TopicDraft {
  inputContent: string
  typeInfo: Partial<ForumGroup>
  voteInfo?: Vote
}

/** Publishes what is written in the editor, once, and leads on to how that went. */
export function useTopicPublishing(draft: TopicDraft, form: ReturnType<typeof usePictures>, refused: () => void) {
  const communityId = store.appInfo.asset?.communityId
  const published = ref<Topic>()

  function isComplete() {
    const fault = findFault(draft.inputContent, draft.typeInfo.id)
    if (fault) $toast.txt(translation[fault])
    return !fault
  }

  async function createNHTopic(request: TopicRequest) {
    try {
      const send = () => neighborhood.createNHTopic(request)
      return (await whileLoading(send, translation.neighBorhood_creating_topics)).result
    } catch (failure) {
      form.markRefused(failure as ApiFailure)
      if ((failure as ApiFailure).code === responseCodeOfBLACKLIST) refused()
      throw failure
    }
  }

  const publish = useSubmit(async () => {
    if (!isComplete() || !(await whileLoading(form.upload, translation.uploading_pictures))) return false
    // The native app may take long over the pictures.
    if (!isComplete()) return false
    const { inputContent: content, typeInfo, voteInfo } = draft
    const topic = await createNHTopic({
      topicTypeId: typeInfo.id!,
      pictureKeyList: form.keys.value,
      communityId,
      content,
      themeTitleList: titlesOf(content),
      voteId: voteInfo?.id,
    })
    trackPublishing(content, form.keys.value, typeInfo.name)
    Object.assign(draft, { inputContent: '', typeInfo: {}, voteInfo: undefined })
    form.pictures.value = []
    eventBus.emit('topicInfoAddByList', topic)
    eventBus.emit('topicInfoAddByType', topic)
    published.value = topic
  }, showResult)

  function showResult() {
    if (!published.value) return
    const { id: topicId, createUserId } = published.value
    $replace('TopicCreateSuccess', '', { topicId, createUserId })
  }
  // The answer may have come while the vote editor was open.
  whileShown(showResult)

  return { commit: useCalmTap(publish, publish.busy), isPublishing: publish.busy, published }
}
