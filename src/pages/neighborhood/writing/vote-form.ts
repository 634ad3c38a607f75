/*
 * Holds the rules of the form for a new vote, from its empty state to the request. The functions
 * work on a plain form object; toRequest checks nothing itself, so isCanCommit has to be asked
 * first.
 */
import type { VoteRequest } from '@/api/model/vote-api'
import { sliceWithByte } from '@/common/utils'

export const maxQuestion = 50
export const maxItems = 20

/**
 * Line breaks go before the cut, so they use up none of the 50 bytes.
 */
export const fitQuestion = (typed: string) => sliceWithByte(typed.replace(/[\r\n]/g, ''), maxQuestion)

export const createForm = () => ({
  questionContent: '',
  voteItems: ['', ''],
  /** 1 a single choice, 2 several. */
  selectType: 1 as 1 | 2,
  /** How many may be chosen of several. Below 2 that hasn't been said yet. */
  typeMore: 1,
  /** 1 after a day, 2 after a week, 3 at a moment of one's own. */
  endTimeType: 1 as 1 | 2 | 3,
  endTime: 0,
})
export type VoteForm = ReturnType<typeof createForm>

export const isCanCommit = ({ questionContent, voteItems, selectType, typeMore, endTimeType, endTime }: VoteForm) =>
  questionContent !== '' &&
  voteItems.length >= 2 &&
  voteItems.every(Boolean) &&
  (selectType === 1 || typeMore >= 2) &&
  (endTimeType !== 3 || endTime > 0)

/**
 * Changes the form in place. The maximum is lowered after the removal, to the number of options
 * left: 3 of three becomes 2 of two.
 */
export function removeItem(form: VoteForm, position: number) {
  form.voteItems.splice(position, 1)
  form.typeMore = Math.min(form.typeMore, form.voteItems.length)
}

const day = 86_400_000

export function toRequest(form: VoteForm, beginTime: number): VoteRequest {
  // Maximum and own end time may be left over from an earlier choice, so each is used only while
  // its type is chosen.
  const isMulti = form.selectType === 2
  return {
    content: form.questionContent,
    voteSelectType: isMulti ? 'MULTI' : 'RADIO',
    beginTime,
    voteOptionList: form.voteItems.map((optionContent, seq) => ({ optionContent, seq })),
    voteSelectMaxCount: isMulti ? form.typeMore : 1,
    endTime: { 1: beginTime + day, 2: beginTime + 7 * day, 3: form.endTime }[form.endTimeType],
  }
}
