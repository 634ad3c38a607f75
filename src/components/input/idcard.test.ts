/*
 * Checks the form of identity numbers, with each refused row close to a valid one.
 */
import { expect, it } from 'vitest'
import { isIdcardNumber } from './idcard'

// The refused rows break one rule each: a small x, 17 or 19 characters, a leading zero in region
// or year, month 13, day 32, and null.
it.each([
  ['110101199001011234', true],
  ['11010119900001123X', true],
  ['11010119900101123x', false],
  ['11010119900101123', false],
  ['1101011990010112345', false],
  ['010101199001011234', false],
  ['110101099001011234', false],
  ['110101199013011234', false],
  ['110101199001321234', false],
  [null, false],
])('%s is an identity number: %s', (number, expected) => expect(isIdcardNumber(number)).toBe(expected))
