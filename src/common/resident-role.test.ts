import { expect, it } from 'vitest'
import { getTypeText, roleOf } from './resident-role'

it.each([
  [0, '业主', 0],
  ['0', '业主', 0],
  ['Owner', '业主', 0],
  ['1', '家庭成员', 1],
  ['TENANT', '租客', 2],
  ['guest', '', 2],
  ['', '', 2],
  [undefined, '', 2],
])('reads the role %o', (type, text, role) => {
  expect([getTypeText(type), roleOf(type)]).toEqual([text, role])
})
