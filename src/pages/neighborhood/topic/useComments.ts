/*
 * Keeps the comments of one topic together with the text field that adds to them. The field's text
 * and the answered comment belong together: the text begins with an address while it answers
 * someone, and the address is cut off before sending. An added comment is listed here directly and
 * then announced on the event bus, where other lists of the same topic pick it up. Listing goes by
 * id, so one that arrives twice is shown and counted once.
 */
import { ref, watch } from 'vue'
import neighborhood, { type CommentRequest, type TopicComment } from '@/api/model/neighborhood-api'
import type { ApiFailure } from '@/api/types'
import { responseCodeOfBLACKLIST } from '@/common/constants'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useBusEvent } from '@/composables/useBusEvent'
import { usePagedList } from '@/composables/usePagedList'
import { useSubmit } from '@/composables/useSubmit'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'
import { whileLoading } from '@/router/screen-area'
import { layOver } from '../lay-over'
import { writer } from '../writer'
import { addressTo, contentOf, fitComment, isAnswer } from './comment-text'

interface Reactions {
  /** How many comments there are more than before. */
  counted: (difference: number) => void
  /**
   * Gets the text as it was sent, without the address.
   */
  sent: (content: string) => void
  refused: () => void
}

/** The comments under a topic, and the one that is being written. */
export function useComments(topicId: string, { counted, sent, refused }: Reactions) {
  const comments = usePagedList<TopicComment>(
    async (page) => (topicId ? neighborhood.getTopicCommentList({ id: topicId, page, size: 20 }) : []),
    { lazy: true, endsAtTotal: true, rowId: ({ id }) => id },
  )

  /** Written here while a page was on its way, which may lack them. */
  const latest: TopicComment[] = []
  // After a failed load they wait for the next one that succeeds.
  watch(() => comments.loading, (isLoading) => isLoading || comments.failed || latest.splice(0).forEach(list))

  /** Tells whether it wasn't listed yet. */
  function list(comment: TopicComment) {
    // It is also shown at once. If the event brings it a second time, the check by id drops the
    // repeat.
    if (comments.loading) latest.push(comment)
    const isNew = !comments.items.some(({ id }) => id === comment.id)
    if (isNew) comments.items.unshift(comment)
    return isNew
  }
  useBusEvent('topicCommentAdd', (sent) => {
    if (sent.topicId === topicId && list(sent.comment)) counted(1)
  })

  const inputContent = ref('')
  const answered = ref<TopicComment>()
  // Sent, or thought better of: what is written next is for everybody.
  watch(inputContent, (text) => text || (answered.value = undefined))

  // Must be called while inputContent still holds the text before the change, since its length
  // sets what may stay.
  const fit = (typed: string) => fitComment(typed, inputContent.value, answered.value)

  function answer(comment: TopicComment) {
    // The old address is cut off by means of the earlier answered comment, so this comes before
    // the next line.
    inputContent.value = addressTo(comment, inputContent.value, answered.value)
    answered.value = comment
  }

  const addCommentReq = useSubmit(async () => {
    const written = inputContent.value
    const content = contentOf(written, answered.value)
    if (!content) return $toast.txt(translation.neighBorhood_topic_comments_input_empty)
    // Once the address has been broken, the comment goes out without a replyId and with its whole
    // text.
    const target = isAnswer(written, answered.value) ? answered.value : undefined
    const { avatarKey, nickName } = store.appInfo.account ?? {}
    const comment: CommentRequest = { id: topicId, createAvatarKey: avatarKey, createUserNickName: nickName, content }
    if (target) comment.replyId = target.id
    try {
      const { result } = await whileLoading(() => neighborhood.addNHTopicComment(comment))
      const replyUserNickName = target?.createUserNickName
      if (result?.id) {
        // The empty id gives way to that of the reply, which the check above has ensured.
        const added = layOver({ id: '', content, replyUserNickName, ...writer() }, result)
        // Listed before the event, so that the listener above finds it known and doesn't count it;
        // the count below is then the only one.
        list(added)
        eventBus.emit('topicCommentAdd', { topicId, comment: added })
      } else comments.refresh()
    } catch (failure) {
      if ((failure as ApiFailure).code === responseCodeOfBLACKLIST) refused()
      // Leaves before the field is emptied, so the text is still there for another try.
      throw failure
    }
    // What was typed while the comment was on its way stays. Emptying the field also ends the
    // answering, through the watcher.
    if (inputContent.value === written) inputContent.value = ''
    counted(1)
    sent(content)
  })

  const delCommentReq = useSubmit(async ({ id }: TopicComment) => {
    const { result } = await whileLoading(() => neighborhood.delNHTopicComment(id))
    // With a comment go the answers to it.
    const commentIds = result?.commentIds ?? [id]
    counted(-comments.remove((comment) => commentIds.includes(comment.id)))
  })

  return { comments, inputContent, fit, answer, addCommentReq, delCommentReq }
}
