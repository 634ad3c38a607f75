import type { TopicComment } from '@/api/model/neighborhood-api'
import { legibleTranslation as translation } from '@/common/translation'
import { sliceWithUnits } from '@/common/utils'

const maxComment = 300

/** How an answer begins in the field, and only there: it is sent without. */
const address = ({ createUserNickName: name }: TopicComment) =>
  `${name ? `@${name}` : translation.neighBorhood_topic_reback_title}：`

/** Not once the resident has taken away whom the text was to answer. */
export const isAnswer = (text: string, answered?: TopicComment): answered is TopicComment =>
  Boolean(answered && text.startsWith(address(answered)))

/** What is to be sent of the field's text while `answered` is being answered. */
export const contentOf = (text: string, answered?: TopicComment) =>
  isAnswer(text, answered) ? text.slice(address(answered).length) : text

/** What may stay of a changed text. Taking away a letter of whom it answers takes nothing away at its end. */
export function fitComment(typed: string, before = '', answered?: TopicComment) {
  const text = typed.replace(/\r\n/g, '')
  const room = maxComment + text.length - contentOf(text, answered).length
  return sliceWithUnits(text, Math.max(room, before.length))
}

/** The field's text once the resident turns to another comment: what was written stays. */
export const addressTo = (next: TopicComment, text: string, answered?: TopicComment) =>
  address(next) + contentOf(text, answered)
