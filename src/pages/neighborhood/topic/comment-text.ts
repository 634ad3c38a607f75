import type { TopicComment } from '@/api/model/neighborhood-api'
import { sliceWithUnits } from '@/common/utils'

export const maxComment = 300

export const fitComment = (typed: string) => sliceWithUnits(typed.replace(/\r\n/g, ''), maxComment)

/** How an answer begins in the field, and only there: it is sent without. */
const address = ({ createUserNickName }: TopicComment) => `@${createUserNickName}：`

/** What is to be sent of the field's text while `answered` is being answered. */
export function contentOf(text: string, answered?: TopicComment) {
  const begin = answered ? address(answered) : ''
  return text.startsWith(begin) ? text.slice(begin.length) : text
}

/** The field's text once the resident turns to another comment: what was written stays. */
export const addressTo = (next: TopicComment, text: string, answered?: TopicComment) =>
  fitComment(address(next) + contentOf(text, answered))
