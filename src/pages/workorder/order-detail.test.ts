/*
 * Pins down how an order's detail is read: which card its state calls for, whose opinion is shown
 * as the latest, how an appointment is written, and which labels each handling system uses. All
 * cases run on one small order that they change as needed.
 */
import { expect, test } from 'vitest'
import type { WorkOrderDetail } from '@/api/model/work-order-api'
import { classification, getTime, latestOpinion, stateCard } from './order-detail'

/**
 * Indoor and of system 5, the smart one, unless a case overrides it; the cast lets a case name
 * only the fields it depends on.
 */
const order = (changes: object) => ({ source: 5, repairType: 1, ...changes }) as WorkOrderDetail

test.each([
  [{ status: 1 }, 'waiting'],
  [{ status: 2, source: 3 }, 'waiting'],
  [{ status: 3, source: 2 }, 'appraisal'],
  [{ status: 3, supportEvaluate: true, evaluateOpenTime: 1 }, 'appraisal'],
  [{ status: 3, evaluateOpenTime: 1 }, 'opening'],
  [{ status: 3 }, undefined],
  [{ status: 4 }, undefined],
  [{ status: 6, source: 3 }, undefined],
])('an order %j shows the card %s', (changes, card) => expect(stateCard(order(changes))).toBe(card))

test('the latest opinion counts only once somebody has taken the order up', () => {
  const [filed, taken] = [{ processOpinions: '已提交工单' }, { processOpinions: '师傅已出发' }]
  // Newest entry first. In the last history somebody has acted but left no text, which reads as a
  // dash too.
  const histories = [undefined, null, [filed], [taken, filed], [{}, filed]]
  const opinions = histories.map((flowDtoList) => latestOpinion(order({ flowDtoList })))
  expect(opinions).toEqual(['--', '--', '--', '师傅已出发', '--'])
})

test('an appointment is told only when all of it is known', () => {
  const appointment = { date: '2023-07-03', startTime: '09:00', endTime: '12:00' }
  expect(getTime(order(appointment))).toBe('07月03日 09:00~12:00')
  expect(getTime(order({ ...appointment, endTime: '' }))).toBe('--')
})

test.each([
  [2, ['类型']],
  [3, ['类型', '检查部位', '检查项', '问题类型']],
  [5, ['类型', '房间', '报修项', '报修分类', '问题类型', '预约时间']],
])('system %i classifies by %j', (source, labels) => {
  expect(classification(order({ source })).map(([label]) => label)).toEqual(labels)
})
