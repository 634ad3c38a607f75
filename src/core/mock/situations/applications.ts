/*
 * Lists residence applications and lets them be approved or refused. A review is recorded against
 * the same list that the next request reads, so the decision shows there.
 */
import type { ResidenceApplication } from '@/api/model/community-family-api'
import { page } from '../envelope'
import { type CannedReply, sent } from '../registry'
import { changing, rowsOf } from './rows'

const list = '/users/identify/member/records'

function shown({ url }: { url: string }) {
  // Waiting applications are listed in either case; verifyStatus=1 leaves out the decided ones.
  const isWanted = (status: string) => status === 'wait' || !url.includes('verifyStatus=1')
  const rows = rowsOf<ResidenceApplication>(list).filter(({ ownerReviewStatus }) => isWanted(ownerReviewStatus))
  return page(rows, rows.length)
}

const decided: CannedReply[] = [
  ['get', list, shown],
  changing('post', '/users/identify/records/{id}:review', list, (request) => {
    // Only 1 approves; another value refuses.
    const { isPassed, reviewResult } = sent<{ isPassed: 1 | 2; reviewResult: string }>(request)
    return { ownerReviewStatus: isPassed === 1 ? 'success' : 'fail', failureMsg: reviewResult }
  }),
]

export const applications = { 'Can be decided': decided }
