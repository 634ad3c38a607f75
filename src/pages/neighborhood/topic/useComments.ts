import { ref, watch } from 'vue'
import neighborhood, { type TopicComment } from '@/api/model/neighborhood-api'
import type { ApiFailure } from '@/api/types'
import { responseCodeOfBLACKLIST } from '@/common/constants'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { usePagedList } from '@/composables/usePagedList'
import { useSubmit } from '@/composables/useSubmit'
import { store } from '@/core/store'
import { whileLoading } from '@/router/screen-area'
import { addressTo, contentOf } from './comment-text'

interface Reactions {
  /** How many comments there are more than before. */
  counted: (difference: number) => void
  sent: (content: string) => void
  refused: () => void
}

/** The comments under a topic, and the one that is being written. */
export function useComments(topicId: string, { counted, sent, refused }: Reactions) {
  const comments = usePagedList<TopicComment>(
    async (page) => (topicId ? neighborhood.getTopicCommentList({ id: topicId, page, size: 20 }) : []),
    { lazy: true, endsAtTotal: true, rowId: ({ id }) => id },
  )
  const inputContent = ref('')
  const answered = ref<TopicComment>()
  // Sent, or thought better of: what is written next is for everybody.
  watch(inputContent, (text) => text || (answered.value = undefined))

  function answer(comment: TopicComment) {
    inputContent.value = addressTo(comment, inputContent.value, answered.value)
    answered.value = comment
  }

  const addCommentReq = useSubmit(async () => {
    const written = inputContent.value
    const content = contentOf(written, answered.value)
    if (!content) return $toast.txt(translation.neighBorhood_topic_comments_input_empty)
    const { avatarKey, nickName } = store.appInfo.account ?? {}
    const comment = { id: topicId, createAvatarKey: avatarKey, createUserNickName: nickName, content }
    const replyId = answered.value?.id
    try {
      const send = () => neighborhood.addNHTopicComment(replyId ? { ...comment, replyId } : comment)
      const { result } = await whileLoading(send)
      comments.items.unshift(result)
    } catch (failure) {
      if ((failure as ApiFailure).code === responseCodeOfBLACKLIST) refused()
      throw failure
    }
    inputContent.value = ''
    counted(1)
    sent(content)
  })

  const delCommentReq = useSubmit(async ({ id }: TopicComment) => {
    const { result } = await whileLoading(() => neighborhood.delNHTopicComment(id))
    // With a comment go the answers to it.
    const commentIds = result?.commentIds ?? [id]
    const left = comments.items.filter((comment) => !commentIds.includes(comment.id))
    counted(left.length - comments.items.length)
    comments.items = left
  })

  return { comments, inputContent, answer, addCommentReq, delCommentReq }
}
