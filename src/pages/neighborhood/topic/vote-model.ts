import type { Vote } from '@/api/model/vote-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

/** How long a vote still runs, in its largest unit. */
function getDurationDesc(endTime: number | undefined, now: number) {
  if (!endTime) return '-'
  const left = endTime - now
  const [unit, name] =
    left < hour
      ? [minute, translation.vote_mintue]
      : left < day
        ? [hour, translation.vote_hour]
        : [day, translation.vote_day]
  return ` ${Math.max(1, Math.floor(left / unit))} ${name}`
}

/** Where a vote doesn't tell how many may be picked, as many as every vote for several allows. */
const maxOptionsOf = ({ voteSelectMaxCount }: Vote) => voteSelectMaxCount || 2

function getVoteDesc(vote: Vote, isOver: boolean, now: number) {
  const { voteSelectType, totalCount, endTime } = vote
  const count = totalCount ?? 0
  if (isOver) return format(translation.vote_info_tip_complete, { count })
  const duration = getDurationDesc(endTime, now)
  if (voteSelectType === 'MULTI') {
    return format(translation.vote_info_tip_multi, { count, option: maxOptionsOf(vote), duration })
  }
  return voteSelectType === 'RADIO' ? format(translation.vote_info_tip_redio, { count, duration }) : ''
}

/** What the vote card shows of a vote at this moment. */
export function readVote(vote: Vote, now = Date.now()) {
  const options = (vote.optionList ?? []).map((option, index) => ({ ...option, index }))
  const pickedOptions = options.filter(({ isVoting }) => isVoting)
  const isOver = Boolean(vote.endTime) && vote.endTime <= now
  const state: 0 | 1 | 2 = isOver ? 2 : pickedOptions.length ? 1 : 0
  return {
    title: vote.content,
    desc: getVoteDesc(vote, isOver, now),
    options,
    pickedOptions,
    isSingle: vote.voteSelectType === 'RADIO',
    state,
    maxOptions: maxOptionsOf(vote),
  }
}
