/*
 * Checks when a vote form may be sent, how its maximum follows the options, and what request comes
 * of it. Each case starts from a complete single choice and changes only what it is about.
 */
import { expect, it } from 'vitest'
import { createForm, isCanCommit, removeItem, toRequest, type VoteForm } from './vote-form'

const filled = (more: Partial<VoteForm> = {}): VoteForm => ({
  ...createForm(),
  questionContent: '去哪？',
  voteItems: ['山', '海'],
  ...more,
})

// Only emptiness counts as missing: a single space passes as a question or an option, while one
// empty option among three holds the form back.
it.each<[boolean, Partial<VoteForm>]>([
  [true, {}],
  [true, { questionContent: ' ', voteItems: [' ', ' '] }],
  [false, { questionContent: '' }],
  [false, { voteItems: ['山'] }],
  [false, { voteItems: ['山', '海', ''] }],
  [false, { selectType: 2 }],
  [true, { selectType: 2, typeMore: 2 }],
  [false, { endTimeType: 3 }],
  [true, { endTimeType: 3, endTime: 1 }],
])('is ready: %s with %o', (isReady, more) => expect(isCanCommit(filled(more))).toBe(isReady))

it('lowers the maximum with the options, down to none', () => {
  const form = filled({ voteItems: ['一', '二', '三'], selectType: 2, typeMore: 3 })
  removeItem(form, 0)
  expect(form).toMatchObject({ voteItems: ['二', '三'], typeMore: 2 })
  removeItem(form, 0)
  // The maximum sinks from 3 to 2 to 1 and does not rise again when options return, so several
  // choices need a new maximum first.
  expect(form.typeMore).toBe(1)
  expect(isCanCommit({ ...form, voteItems: ['三', '四'] })).toBe(false)
})

it('asks for what was chosen last', () => {
  // The leftover maximum of 5 is ignored for a single choice, and the end is 1000 plus a day of
  // 86,400,000.
  expect(toRequest(filled({ typeMore: 5 }), 1000)).toEqual({
    content: '去哪？',
    voteSelectType: 'RADIO',
    beginTime: 1000,
    voteOptionList: [
      { optionContent: '山', seq: 0 },
      { optionContent: '海', seq: 1 },
    ],
    voteSelectMaxCount: 1,
    endTime: 86_401_000,
  })
  const custom = filled({ selectType: 2, typeMore: 2, endTimeType: 3, endTime: 7 })
  expect(toRequest(custom, 1000)).toMatchObject({ voteSelectType: 'MULTI', voteSelectMaxCount: 2, endTime: 7 })
  expect(toRequest({ ...custom, endTimeType: 2 }, 0).endTime).toBe(604_800_000)
})
