/*
 * Checks how a space's open days are drawn together and when refund terms are told. Each case
 * changes a rule that has fixed hours and no refund fees.
 */
import { expect, it } from 'vitest'
import type { SmartspaceRule } from '@/api/model/smart-club-api'
import { needRefundNotice, openTimeText, refundTexts } from './rule-texts'

const rule = (changes: Partial<SmartspaceRule> = {}) =>
  ({
    openBeginTime: '09:00',
    openEndTime: '22:00',
    beforeStartRefundRatio: 0,
    afterStartRefundRatio: 0,
    unusedRefundRatio: 0,
    ...changes,
  }) as SmartspaceRule

// Days come as unsorted texts. They are sorted before neighbours are joined, so 5, 7, 1, 2, 3
// gives one span and two single days.
it.each([
  [['5', '7', '1', '2', '3'], '星期一至星期三,星期五,星期天 09:00-22:00'],
  [['7', '1'], '星期一,星期天 09:00-22:00'],
  [[], ' 09:00-22:00'],
])('names the open days %j', (openWeekdays, text) => {
  expect(openTimeText(rule({ openWeekdays }))).toBe(`开放时间：${text}`)
})

// A ratio of 0 means nothing to tell, but a missing one still calls for the notice, though it has
// no line to show.
it.each([
  ['an unknown rule', undefined, 100, true, 0],
  ['no fee at all', rule(), 100, false, 0],
  ['a fee', rule({ unusedRefundRatio: 20 }), 100, true, 1],
  ['a free package', rule({ unusedRefundRatio: 20 }), 0, false, 1],
  ['a ratio that is missing', rule({ unusedRefundRatio: undefined }), 100, true, 0],
])('tells of refunds with %s', (_, given, price, isTold, lines) => {
  expect(needRefundNotice(given, price)).toBe(isTold)
  expect(refundTexts(given)).toHaveLength(lines)
})
