/*
 * Checks readVote and togglePick against a fixed moment, which keeps the remaining time
 * independent of the clock. The options that readVote numbers are handed on to togglePick, as
 * their index decides the order of picks.
 */
import { expect, it } from 'vitest'
import type { Vote } from '@/api/model/vote-api'
import { togglePick } from '@/components/vote/picks'
import { readVote } from './vote-model'

const now = 1_700_000_000_000
const option = (id: string, isVoting = false) => ({ id, seq: 0, content: id, count: 1, isVoting, votePercentage: 0 })
const vote: Vote = {
  id: '1',
  content: '周末做什么？',
  voteSelectType: 'MULTI',
  voteSelectMaxCount: 2,
  endTime: now + 60_000,
  totalCount: 7,
  optionList: [option('a'), option('b'), option('c')],
}

it.each([
  [10, '1 分钟'],
  [30 * 60 + 10, '30 分钟'],
  [3599, '59 分钟'],
  [3600, '1 小时'],
  [86_399, '23 小时'],
  [86_400, '1 天'],
  [47 * 3600, '1 天'],
])('with %i seconds left tells %s', (seconds, left) => {
  // Whole units are floored but never fall below 1: 10 seconds give 0 minutes and read as 1, and
  // 47 hours read as 1 day.
  const { desc, state } = readVote({ ...vote, endTime: now + seconds * 1000 }, now)
  expect([desc, state]).toEqual([`共7票 · 最多选2项 · 剩余 ${left}`, 0])
})

it('is over at its last moment, and voted with a pick', () => {
  expect(readVote({ ...vote, endTime: now }, now)).toMatchObject({ state: 2, desc: '共7票 · 投票已结束' })
  const voted = readVote({ ...vote, optionList: [option('a'), option('b', true)] }, now)
  expect([voted.state, voted.pickedOptions.map(({ index }) => index)]).toEqual([1, [1]])
  expect(readVote({ ...vote, optionList: undefined as never }, now).options).toEqual([])
})

it('picks in the order of the options, and no more than may be', () => {
  const [a, b, c] = readVote(vote, now).options
  // With c picked, a goes in front of it; b is then refused at the limit of 2, while a can still
  // be taken off.
  const two = togglePick([c], a, 2)
  expect([two, togglePick(two, b, 2), togglePick(two, a, 2)]).toEqual([[a, c], [a, c], [c]])
})
