/*
 * Checks how a plate is spread over nine boxes, how the boxes are read back as eight characters,
 * and how such a text is judged empty, partial or whole.
 */
import { describe, expect, it } from 'vitest'
import { isNoPlate, isWholePlate, plateText, toBoxes } from './plate'

describe('a plate in its boxes', () => {
  // A blank stands for both the dot and an empty box here, so each result is nine characters long.
  // The fourth plate has too many characters and loses its last two.
  it.each([
    ['京A12345', '京A 12345 '],
    ['京A 12345', '京A 12345 '],
    ['京AD12345', '京A D12345'],
    ['京AD1234567', '京A D12345'],
    ['京', '京        '],
    ['', '         '],
  ])('%s', (plate, boxes) => expect(toBoxes(plate, ' ', ' ').join('')).toBe(boxes))

  it('is told without the dot, with a blank for each empty box', () => {
    // Empty string and null both become a blank, which keeps later characters in their places.
    expect(plateText(['京', 'A', '.', '1', '', null, '4', '5', null])).toBe('京A1  45 ')
  })
})

it.each([
  [null, 'none'],
  ['        ', 'none'],
  ['京       ', 'none'],
  ['京A      ', 'part'],
  [' A      ', 'part'],
  ['京A1234 5', 'part'],
  ['京 12345 ', 'part'],
  ['京A12345 ', 'whole'],
  ['京AD12345', 'whole'],
])('%s is %s of a plate', (plate, kind) => {
  // A part is neither none nor whole, so both answers must be false for it.
  expect([isNoPlate(plate), isWholePlate(plate)]).toEqual([kind === 'none', kind === 'whole'])
})
