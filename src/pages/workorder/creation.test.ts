/*
 * Follows a repair report from the kinds on offer through its chained choices to the request that
 * is sent, and checks the texts for appointment days and slots. Reports are built by choosing
 * items step by step, as the form would, and a faked clock makes the names of days predictable.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { describeSlot, getDateString, getTimeDotAndRemainString } from './appointment'
import { chooseItem, createMetadata, isEnable, isEnableSubmit, offeredTypes, toRequest } from './creation'

const item = (id: string) => ({ id, name: `name ${id}` })

/**
 * Positions in the array from createMetadata, not values of repairTypeId, which the test of the
 * offers compares.
 */
const [legacy, outdoor, smart] = [0, 1, 2]

/**
 * Fewer ids than steps leave the remaining choices at null, which gives the unfinished reports
 * below.
 */
function chosen(position: number, ids: string[]) {
  const entry = createMetadata()[position]
  ids.forEach((id, step) => chooseItem(entry.inspectionItemsSteps, step, item(id)))
  return entry
}
const choices = (entry: ReturnType<typeof chosen>) => entry.inspectionItemsSteps.map((step) => step.selectItemId)

// In a smart community 1 is offered as 3, while 2 stays. There [2, 1] gives [3, 2], so the result
// doesn't follow the order of the input.
test.each([
  [[1, 2], false, [1, 2]],
  [[2, 1], true, [3, 2]],
  [[2], true, [2]],
  [[], false, []],
])('a community that takes %j, smart %s, is offered %j', (repairTypes, isSmart, ids) => {
  const offered = offeredTypes(createMetadata(), repairTypes, isSmart)
  expect(offered.map(({ repairTypeId }) => repairTypeId)).toEqual(ids)
})

test('another choice clears those after it, the same one nothing', () => {
  const entry = chosen(smart, ['a', 'b', 'c', 'd'])
  chooseItem(entry.inspectionItemsSteps, 1, item('b'))
  expect(choices(entry)).toEqual(['a', 'b', 'c', 'd'])
  chooseItem(entry.inspectionItemsSteps, 1, item('x'))
  expect(choices(entry)).toEqual(['a', 'x', null, null])
  // A step opens once the one before it is filled: the third is open after 'x' though still empty,
  // and the fourth waits for the third.
  expect(entry.inspectionItemsSteps.map((_, position) => isEnable(entry.inspectionItemsSteps, position))).toEqual(
    [true, true, true, false],
  )
})

test.each([
  ['nothing', undefined, 't', false],
  ['an outdoor report', chosen(outdoor, []), null, true],
  ['a legacy report without choices', chosen(legacy, []), null, true],
  ['a smart report without a slot', chosen(smart, ['a', 'b', 'c', 'd']), null, false],
  ['a smart report without a problem', chosen(smart, ['a', 'b', 'c']), 't', false],
  ['a whole smart report', chosen(smart, ['a', 'b', 'c', 'd']), 't', true],
])('%s may be sent: %s', (_name, entry, timeId, may) => {
  expect(isEnableSubmit(entry, timeId)).toBe(may)
})

// Comparing JSON texts also pins the order of the fields, which toEqual would ignore, and shows
// that open choices are sent as null instead of being dropped. The blanks around the content must
// survive.
test('each system gets its own fields, in order', () => {
  const report = { content: ' 漏水 ', timeId: 't', imageKeys: ['k'] }
  const sent = (entry: ReturnType<typeof chosen>) => JSON.stringify(toRequest(entry, report))
  expect(sent(chosen(outdoor, []))).toBe('{"type":1,"content":" 漏水 ","repairType":2,"imageKeys":["k"]}')
  expect(sent(chosen(legacy, ['a']))).toBe(
    '{"type":1,"content":" 漏水 ","repairType":1,"checkItemPartId":"a","checkItemId":null,"problemTypeId":null,' +
      '"imageKeys":["k"]}',
  )
  expect(sent(chosen(smart, ['a', 'b', 'c', 'd']))).toBe(
    '{"type":1,"content":" 漏水 ","repairType":1,"roomId":"a","checkItemPartId":"b","checkItemId":"c",' +
      '"problemTypeId":"d","timeId":"t","imageKeys":["k"]}',
  )
})

// Months count from 0, so 6 is July. The clock stands half an hour before the month ends, so
// tomorrow falls into another month and must still be recognised.
beforeEach(() => vi.useFakeTimers({ now: new Date(2023, 6, 31, 23, 30) }))
afterEach(() => vi.useRealTimers())

// Days come as text or as a number, and both must be read alike. The day after tomorrow is the
// first to be called by its weekday.
test.each([
  ['20230731', '7-31（今天）'],
  [20230801, '8-01（明天）'],
  ['20230802', '8-02（周三）'],
  ['', '--'],
  ['soon', '--'],
])('the day %s reads %s', (date, text) => {
  expect(getDateString({ date })).toBe(text)
})

// The count of places has three cases: 2 gives the hours alone, 0 adds a second line, and null
// hides even the hours.
test('a slot tells its hours and whether it is full', () => {
  const slot = { id: '1', startTime: '9:00', endTime: '10:00' }
  expect(getTimeDotAndRemainString({ ...slot, remaining: 2 })).toEqual(['9:00~10:00'])
  expect(getTimeDotAndRemainString({ ...slot, remaining: 0 })).toEqual(['9:00~10:00', '已约满'])
  expect(getTimeDotAndRemainString({ ...slot, remaining: null })).toEqual(['--'])
  expect(describeSlot({ id: '1', date: 20230801, appointmentHourTimeDtoList: [] }, slot)).toBe('8月1日 9:00~10:00')
})
