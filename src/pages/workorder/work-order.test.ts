/*
 * Covers the words for codes, the setting that makes a community smart, and the appraisal form
 * from its making through its completeness checks to the list that is sent. Indoor and outdoor
 * forms are tried apart, because nearly each rule differs between them.
 */
import { expect, test } from 'vitest'
import { indoorForm, isComplete, isScored, lowScore, outdoorForm, storedForm, toEvaluateList } from './evaluation'
import { getRepairTypeText, isSmartFlavour, RepairType } from './work-order'
import { getStatusText } from '@/components/workorder/order-status'

const { indoor, outdoor } = RepairType

test('codes read as words, unknown ones as a dash', () => {
  expect([0, 1, 2, 3, 4, 5, 6, 7, NaN].map(getStatusText)).toEqual(
    ['已提交', '待处理', '处理中', '已完成', '已评价', '已作废', '退单', '--', '--'],
  )
  expect([1, 2, 3].map(getRepairTypeText)).toEqual(['室内', '室外', '--'])
})

// The vendor's name must match in case too, and missing settings mean not smart.
test.each([
  [{ vendorSystem: 'SMART_CUSTOMER' }, true],
  [{ vendorSystem: 'smart_customer' }, false],
  [{}, false],
  [undefined, false],
])('the setting %j makes indoor orders smart: %s', (values, isSmart) => {
  expect(isSmartFlavour(values)).toBe(isSmart)
})

test('an indoor appraisal sends every score, then every text, each with its type as it came', () => {
  // An item without a type counts as a score; type 9 is neither score nor text and drops out of
  // the form.
  const form = indoorForm([
    { id: 1, name: '态度' },
    { id: 2, name: '建议', type: 2 },
    { id: 3, name: '质量', type: 1 },
    { id: 4, name: '?', type: 9 },
  ])
  expect([isScored(form), isComplete(form, indoor)]).toEqual([false, false])
  form.scores.forEach((item) => (item.score = 1))
  // One star is as low as it gets, yet lowScore stays null, as only outdoor orders are followed
  // up. The empty text doesn't stand in the way indoors.
  expect([isScored(form), isComplete(form, indoor), lowScore(form, indoor)]).toEqual([true, true, null])
  expect(toEvaluateList(form, indoor)).toEqual([
    { typeId: 1, type: undefined, score: 1 },
    { typeId: 3, type: 1, score: 1 },
    { typeId: 2, type: 2, content: '' },
  ])
})

// Four stars is the first score that isn't followed up. Outdoors a text is required, and a single
// space is enough.
test.each([
  [0, '好', false, 0],
  [3, '', false, 3],
  [3, ' ', true, 3],
  [4, '好', true, null],
])('an outdoor appraisal of %i stars and "%s" is complete: %s, followed up: %s', (score, content, complete, low) => {
  const form = outdoorForm(score, content)
  expect([isComplete(form, outdoor), lowScore(form, outdoor)]).toEqual([complete, low])
  expect(toEvaluateList(form, outdoor)).toEqual([{ score, content }])
})

// Without items every score is trivially above 0, so both checks must also ask whether there are
// any.
test('nothing to appraise is never complete', () => {
  for (const form of [indoorForm(), indoorForm(null), storedForm(indoor, null)]) {
    expect([isComplete(form, indoor), isScored(form)]).toEqual([false, false])
  }
})

test('a stored appraisal reads as it was given, an empty text as none', () => {
  const list = [{ typeName: '态度', score: 5 }, { typeName: '建议', type: 2, content: '' }]
  const { scores, texts } = storedForm(indoor, list)
  expect([scores[0].name, scores[0].score, texts[0].name, texts[0].content]).toEqual(['态度', 5, '建议', '无'])
  // Outdoors only the first entry is read, and its typeName gives way to the fixed title.
  expect(storedForm(outdoor, list).scores).toMatchObject([{ name: '服务评分', score: 5 }])
  // No stored appraisal leaves the text empty, unlike a stored one without text, which reads 无.
  expect(storedForm(outdoor, []).texts[0].content).toBe('')
  expect(storedForm(outdoor, [{ score: null } as never]).scores[0].score).toBe(0)
})
