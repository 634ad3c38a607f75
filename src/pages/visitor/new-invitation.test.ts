/*
 * Checks the limits of the invitation form, which of several faults is told first, and how a
 * number of visitors is brought into range.
 */
import { expect, it } from 'vitest'
import { fitCount, wrongEntry } from './new-invitation'
import { midnight } from '@/common/helpers/midnight'

const entries = { inviteeName: '苏予安', phoneNumber: '13800000002', visitorCount: '', dateTime: midnight() }

// A Chinese character counts as two, so ten of them make 20 and pass while eleven make 22. The row
// with eleven also has a bad phone number, which proves that the name is checked first.
it.each([
  [{}, ''],
  [{ inviteeName: '安'.repeat(10) }, ''],
  [{ inviteeName: '安'.repeat(11), phoneNumber: '1' }, '访客姓名不得超过20字符'],
  [{ inviteeName: 'a'.repeat(21) }, '访客姓名不得超过20字符'],
  [{ phoneNumber: '1380000000' }, '手机号输入错误'],
  [{ phoneNumber: '-1380000000' }, '手机号输入错误'],
  [{ visitorCount: '15' }, ''],
  [{ visitorCount: '0' }, '访客人数支持1-15人'],
  [{ visitorCount: '2.5' }, '访客人数支持1-15人'],
  [{ dateTime: midnight(-1) }, '请选择有效日期'],
])('finds the first wrong entry: %o', (changes, wrong) => {
  expect(wrongEntry({ ...entries, ...changes })).toBe(wrong)
})

it('keeps the number of visitors within what is allowed', () => {
  expect(['16', '-2', '0', '2.5', '', '两'].map(fitCount)).toEqual([15, 1, '0', '2.5', '', '两'])
})
