import { describe, expect, test } from 'vitest'
import { type PickedPicture, readPicked, takeKeys } from './picture-entry'

const held = (...indexes: number[]): PickedPicture[] =>
  indexes.map((index) => ({ index, data: 'data:image/png;base64,AA', path: '/a', key: null, url: null }))

describe('picking', () => {
  const answer = JSON.stringify([
    { data: 'QQ', path: '/a', index: 0 },
    { data: 'Qg', path: '/b', index: 1 },
  ])

  test('a picture is kept as a data URL under a number of its own', () => {
    expect(readPicked(answer, held(0))[0]).toEqual({
      key: null, url: null, index: 1, data: 'data:image/png;base64,QQ', path: '/a',
    })
  })

  test.each([
    ['none', [], [0, 1]],
    ['the middle one removed', [0, 2], [3, 4]],
    ['the last one removed', [0, 1], [2, 3]],
    ['the first one removed', [1], [2, 3]],
  ])('numbers go on after the highest held: %s', (_, indexes, numbers) => {
    expect(readPicked(answer, held(...indexes)).map(({ index }) => index)).toEqual(numbers)
  })

  test.each([undefined, null, '', 'null', '{"data":"QQ"}', '[null]', '[{}]', 'cancelled'])(
    'an answer that holds no picture adds nothing: %s',
    (nothing) => {
      expect(readPicked(nothing, [])).toEqual([])
    },
  )
})

describe('uploading', () => {
  test.each([
    ['all stored, in any order', '[{"index":4,"key":"d"},{"index":2,"key":"b"}]', ['b', 'd'], []],
    ['one failed', '[{"index":2},{"index":4,"key":"d"}]', [null, 'd'], [2]],
    ['one with an empty key', '[{"index":2,"key":"b"},{"index":4,"key":""}]', ['b', null], [4]],
    ['one left out', '[{"index":2,"key":"b"}]', ['b', null], [4]],
    ['unreadable', 'oops', [null, null], [2, 4]],
  ])('%s', (_, answer, keys, failed) => {
    const sent = held(2, 4)
    expect(takeKeys(answer, sent).map(({ index }) => index)).toEqual(failed)
    expect(sent.map(({ key }) => key)).toEqual(keys)
  })
})
