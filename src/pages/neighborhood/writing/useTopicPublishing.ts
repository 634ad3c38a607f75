/*
 * Takes a draft from the editor to a published topic: it checks the text and group, uploads the
 * pictures, sends the request, and tells the topic lists through the event bus. The request is a
 * snapshot of the draft, and after sending it serves to tell what may be cleared from what has
 * changed meanwhile. A failed request is thrown on, so nothing is tracked, cleared or announced
 * for it.
 */
import neighborhood, { type ForumGroup, type Topic, type TopicRequest } from '@/api/model/neighborhood-api'
import type { Vote } from '@/api/model/vote-api'
import type { ApiFailure } from '@/api/types'
import { responseCodeOfBLACKLIST } from '@/common/constants'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useCalmTap } from '@/composables/useCalmTap'
import type { usePictures } from '@/composables/usePictures'
import { useSubmit } from '@/composables/useSubmit'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'
import { $replace } from '@/router/navigation'
import { whileLoading } from '@/router/screen-area'
import { trackPublishing } from '../forum-events'
import { layOver } from '../lay-over'
import { writer } from '../writer'
import { findFault, titlesOf } from './theme-typing'

export interface TopicDraft {
  inputContent: string
  typeInfo: Partial<ForumGroup>
  voteInfo?: Vote
}

/** Publishes what is written in the editor, once, and leads on to how that went. */
export function useTopicPublishing(draft: TopicDraft, form: ReturnType<typeof usePictures>, refused: () => void) {
  const communityId = store.appInfo.asset?.communityId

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
      // The form is told of every failure, while refused is called for the blacklist code alone.
      // Throwing again keeps publish from going on without a reply.
      form.markRefused(failure as ApiFailure)
      if ((failure as ApiFailure).code === responseCodeOfBLACKLIST) refused()
      throw failure
    }
  }

  /** What has been published leaves the editor; what the resident has changed since stays. */
  function clear({ content, pictureKeyList, voteId }: TopicRequest) {
    // Text and group leave together, and only if the text is still the one sent; a resident who
    // typed on keeps both.
    if (draft.inputContent === content) Object.assign(draft, { inputContent: '', typeInfo: {} })
    if (draft.voteInfo?.id === voteId) draft.voteInfo = undefined
    form.pictures.value = form.pictures.value.filter(({ key }) => !pictureKeyList.includes(key ?? ''))
  }

  const showResult = ({ id: topicId, createUserId }: Topic) =>
    $replace('TopicCreateSuccess', '', { topicId, createUserId })

  const publish = useSubmit(async () => {
    // Checking before the upload spares the resident a wait for pictures that could not be
    // published anyway.
    if (!isComplete() || !(await whileLoading(form.upload, translation.uploading_pictures))) return false
    // The native app may take long over the pictures.
    if (!isComplete()) return false
    // Read after the last wait before sending, so the group id that was just checked is the one
    // sent. The local typeInfo also outlives clear, which gives the draft a new empty object, and
    // still supplies the group's name and icon below.
    const { inputContent: content, typeInfo, voteInfo } = draft
    const request: TopicRequest = {
      topicTypeId: typeInfo.id!,
      pictureKeyList: form.keys.value,
      communityId,
      content,
      themeTitleList: titlesOf(content),
      voteId: voteInfo?.id,
    }
    const reply = await createNHTopic(request)
    trackPublishing(content, request.pictureKeyList, typeInfo.name)
    clear(request)
    const group = { topicTypeName: typeInfo.name, typeIcon: typeInfo.icon }
    const voteView = voteInfo?.optionList && voteInfo
    // The empty id stands in until the reply is laid over it; lists that follow these events pass
    // over a topic whose id is empty.
    const topic = layOver<Topic>({ id: '', ...request, ...group, ...writer(), voteView }, reply)
    eventBus.emit('topicInfoAddByList', topic)
    eventBus.emit('topicInfoAddByType', topic)
    return topic
  }, showResult, () => $toast.txt(translation.neighBorhood_topic_commit_success_title))

  return useCalmTap(publish, publish.busy)
}
