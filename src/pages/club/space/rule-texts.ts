import type { SmartspaceRule } from '@/api/model/smart-club-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'
import { periodText } from '../time/slots'

const weekdays = ['', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期天']

/** The open days, those in a row drawn together, and the hours: 星期一至星期三,星期五 09:00-22:00. */
export function openTimeText({ openWeekdays, openBeginTime, openEndTime }: SmartspaceRule) {
  const runs: number[][] = []
  for (const day of (openWeekdays ?? []).map(Number).sort()) {
    const run = runs[runs.length - 1]
    if (run && day === run[run.length - 1] + 1) run.push(day)
    else runs.push([day])
  }
  const nameOf = (day: number) => weekdays[day] ?? ''
  const days = runs.map((run) =>
    run.length > 1 ? nameOf(run[0]) + translation.weekday_to + nameOf(run[run.length - 1]) : nameOf(run[0]),
  )
  return format(translation.smart_club_open_time, { time: `${days} ${periodText(openBeginTime, openEndTime)}` })
}

const refundTips = [
  ['beforeStartRefundRatio', 'smartclub_introduction_refund_tip_1'],
  ['afterStartRefundRatio', 'smartclub_introduction_refund_tip_2'],
  ['unusedRefundRatio', 'smartclub_introduction_refund_tip_3'],
] as const

/** What a cancellation costs, by when it comes. */
export const refundTexts = (rule?: SmartspaceRule) =>
  refundTips
    .filter(([field]) => rule?.[field])
    .map(([field, text]) => format(translation[text], { ratio: rule![field] }))

/** Whether a package's buyers are told of refunds. As long as the rule isn't known, they may have to be. */
export const needRefundNotice = (rule?: SmartspaceRule, price?: number) =>
  !rule || (price !== 0 && refundTips.some(([field]) => rule[field] !== 0))
