/*
 * Creates votes and casts a resident's choice in one. Both calls are typed to reply with the whole
 * `Vote`.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'

export type VoteSelectType = 'RADIO' | 'MULTI'

export interface Vote {
  id: string
  content: string
  voteSelectType: VoteSelectType
  voteSelectMaxCount: number
  beginTime?: number
  endTime: number
  totalCount: number
  optionList: VoteOption[]
}

export interface VoteOption {
  id: string
  seq: number
  content: string
  count: number
  /** The resident picked it. */
  isVoting: boolean
  /** From 0 to 1. */
  votePercentage: number
}

export interface VoteRequest {
  content: string
  voteSelectType: VoteSelectType
  beginTime: number
  /**
   * An option's text is `optionContent` when sent but `content` when read back, so a `VoteOption`
   * can't be passed on as it is.
   */
  voteOptionList: { optionContent: string; seq: number }[]
  voteSelectMaxCount: number
  endTime: number
}

export default {
  // Takes a list even for "RADIO", where it holds a single id.
  voting: (id: string, voteOptionIds: string[]) =>
    http.post<Vote>(apiPath`/users/votes/${id}:voting`, { voteOptionIds }),
  createVotes: (params: VoteRequest) => http.post<Vote>('/users/votes', params),
}
