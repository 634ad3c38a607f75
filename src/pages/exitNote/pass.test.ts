/*
 * Checks the day a pass holds for and the two tests of its form: whether it is filled in, and
 * which entry is wrong. One valid form is the base, and each case changes just the fields it is
 * about.
 */
import { expect, it } from 'vitest'
import { dayWindow, isComplete, maskPhone, type PassInfo, wrongEntry } from './pass'

const info: PassInfo = {
  carryingPerson: '江河',
  carryingPhoneNumber: '13800000002',
  carryingIdNumber: '11010119900101001X',
  carNumber: '',
  currentTypeId: 'CARRY_OUT',
  applicantsPhoneNumber: '138****0001',
  userPhoneNumber: '138****0001',
  curSubjectMatterName: '搬家',
}

// Here the next midnight is asked for as 32 December, which `Date` carries over to 1 January 2027;
// a millisecond less ends the day.
it('holds for the whole local day, in any year', () => {
  const { effectTime, expireTime } = dayWindow(new Date(2026, 11, 31, 23, 59, 59))
  expect([new Date(effectTime), new Date(expireTime)]).toEqual([
    new Date(2026, 11, 31),
    new Date(2026, 11, 31, 23, 59, 59, 999),
  ])
})

// Blanks count towards the length, so two of them pass as a name where a single character fails.
it.each<[boolean, Partial<PassInfo>]>([
  [true, {}],
  [true, { carryingPerson: '  ', carNumber: ' '.repeat(8) }],
  [true, { carNumber: '粤B12345 ' }],
  [false, { carNumber: '粤B1' }],
  [false, { carryingPerson: '江' }],
  [false, { currentTypeId: null }],
  [false, { curSubjectMatterName: '' }],
  [false, { carryingIdNumber: '' }],
])('is complete: %s with %j', (complete, changes) => {
  expect(isComplete({ ...info, ...changes })).toBe(complete)
})

// The second row has two wrong entries and names the phone, which is checked first. Masking
// '1380000' gives '138****', seven characters where eleven are needed.
it.each<[string | undefined, Partial<PassInfo>]>([
  [undefined, {}],
  ['carrying_persons_phone_number', { carryingPhoneNumber: '1380000000', carryingIdNumber: '1' }],
  ['applicants_phone_number', { applicantsPhoneNumber: maskPhone('1380000') }],
  ['carrying_persons_id_number', { carryingIdNumber: '110101199013010011' }],
])('calls %s wrong', (entry, changes) => expect(wrongEntry({ ...info, ...changes })).toBe(entry))
