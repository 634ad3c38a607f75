/*
 * Checks how a booking's distance from its begin decides its state and the fee for cancelling, how
 * that fee is rounded, and how times and refund reasons are written. Where a booking is needed, it
 * is one WAIT_USED booking at a fixed local noon; the cases move the clock or spread changes over
 * a copy.
 */
import { expect, it } from 'vitest'
import type { SmartspaceAppointment, SmartspaceRule } from '@/api/model/smart-club-api'
import { clockText, eventRows, stateOf, subtitleOf } from './order-states'
import { cancelTerms, refundOf } from './refund'

const begin = new Date(2026, 4, 6, 12).getTime()
const booking = {
  appointmentStatus: 'WAIT_USED',
  appointmentBeginTime: begin,
  totalPrice: 1000,
  createdTime: begin,
} as SmartspaceAppointment
const rule = { beforeStartRefundRatio: 0, afterStartRefundRatio: 30, unusedRefundRatio: 100 } as SmartspaceRule

// The edges lie one millisecond apart: exactly half an hour ahead is still too early, and the
// begin itself counts as begun.
it.each([
  [-1_800_000, 'tooEarly', 0],
  [-1_799_999, 'soon', 30],
  [-1, 'soon', 30],
  [0, 'begun', 100],
] as const)('%i ms from its begin a booking is %s, and cancelling takes %i %', (distance, state, ratio) => {
  expect(stateOf(booking, begin + distance)).toBe(state)
  expect(cancelTerms(state, 1000, rule).ratio).toBe(ratio)
  expect(cancelTerms(state, 0, rule)).toEqual({ ratio: 0, question: '是否取消预约订单？' })
})

it('names the fee that it asks about', () => {
  expect(cancelTerms('soon', 1000, rule).question).toContain('不足30分钟，取消订单将会按支付金额价格30%')
  expect(cancelTerms('waitPay', 1000, rule).ratio).toBe(0)
  expect(cancelTerms('soon', 1000, {} as SmartspaceRule).ratio).toBe(0)
})

// Fractions of a fen are dropped: 30 percent of 7 is 2.1, so 2 is withheld and 5 goes back.
it.each([
  [1000, 12, 120],
  [1001, 30, 300],
  [7, 30, 2],
  [999, 100, 999],
  [1000, 1.1, 11],
  [2000, 0.55, 11],
])('of %i fen %d percent are %i', (price, ratio, fee) => {
  expect(refundOf(price, ratio)).toEqual({ fee, refund: price - fee })
})

it('writes times and reasons', () => {
  expect([600, 3600, 360_000].map(clockText)).toEqual(['00:10:00', '01:00:00', '100:00:00'])
  const refunded = { ...booking, refundTime: begin }
  expect(subtitleOf('refunded', refunded, '')).toBe('05月06日 12:00已退款，请留意到账情况')
  expect(subtitleOf('refunded', { ...refunded, reviewReason: '<b>误订</b>' }, '')).toBe('退款说明：<b>误订</b>')
  // A free booking gets no payment row, though tooEarly lists payTime.
  expect(eventRows('tooEarly', { ...booking, totalPrice: 0 })).toEqual([['下单时间', '2026-05-06 12:00:00']])
})
