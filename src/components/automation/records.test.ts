import { expect, test } from 'vitest'
import { automationRecord, sceneRecord, timeCondition } from './records'

test('what the query lacks is lacking in the record, and what is empty there stays empty', () => {
  expect(JSON.stringify(sceneRecord({}, 's'))).toBe('{"action":1,"targetType":2,"target":"s","value":"s"}')
  expect(JSON.stringify(automationRecord({ domain: '', edit: '' }, 'a', '0'))).toBe(
    '{"action":1,"targetType":4,"target":"a","value":"0","edit":""}',
  )
  expect(JSON.stringify(timeCondition({ domain: '' }, [], '09:30'))).toBe(
    '{"domain":"","type":1,"timeCondition":{"day":[],"time":["09:30"]}}',
  )
})
