/*
 * Pins down which typed texts are taken as a value and in what form they are handed over.
 */
import { expect, test } from 'vitest'
import { readTyped } from './typed-value'

/**
 * One bound is a text and the other a number, since both forms must limit alike.
 */
const whole = { editMode: 0, type: 0, range: { min: '16', max: 30 } }
const decimal = { editMode: 0, type: 1, range: { min: 0.5, max: '2.5' } }
const anyWhole = { editMode: 0, type: 0 }
const anyDecimal = { editMode: 0, type: 1 }
const text = { editMode: 0, type: 2 }

// '12abc' is refused because 12 lies below 16, not for its letters: ' +17度' is taken as 17.
// '1e999' overflows to Infinity and is refused even without a range.
test.each([
  ['15', whole, undefined],
  ['16', whole, '16'],
  ['30', whole, '30'],
  ['31', whole, undefined],
  ['20.7', whole, '20'],
  ['0x14', whole, '20'],
  [' +17度', whole, '17'],
  ['12abc', whole, undefined],
  ['', whole, undefined],
  ['温度', whole, undefined],
  ['-0', anyWhole, '0'],
  ['-1234567890', anyWhole, '-1234567890'],
  [`1${'0'.repeat(21)}`, anyWhole, `1${'0'.repeat(21)}`],
  ['2.50', decimal, '2.5'],
  ['1', decimal, '1'],
  ['3', decimal, undefined],
  ['1e3', anyDecimal, '1000'],
  ['1e999', anyDecimal, undefined],
  ['  ', text, '  '],
  ['', text, undefined],
])('"%s" as %o', (typed, type, value) => {
  expect(readTyped(typed, type)).toBe(value)
})
