/*
 * Runs changes to a phone field, each as text before and text typed, through the reader and checks
 * the number that remains. No caret is passed, so it counts as standing at the end of the typed
 * text.
 */
import { expect, it } from 'vitest'
import { readPhoneNumber } from './phone-number'

// In the eighth row the 11 characters added after "138" are a whole number and replace it; the
// last row adds 13 digits, which gives undefined.
it.each([
  ['', '+86 138 0013 8000', '13800138000'],
  ['', '008613800138000', '13800138000'],
  ['', '138-0013-8000', '13800138000'],
  ['', '+852 6123 4567', undefined],
  ['138****0001', '138****00012', '13800012'],
  ['138****0001', '138****0001+86 139 0013 9000', '13900139000'],
  ['13800138000', '138900138000', undefined],
  ['138', '13813900139000', '13900139000'],
  ['138', '1381390013900000', undefined],
])('"%s" changed to "%s" is %s', (before, typed, number) => expect(readPhoneNumber(typed, before)).toBe(number))
