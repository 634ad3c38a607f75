/*
 * Checks that a search moves to the front, once only, and that the oldest drops out beyond six.
 */
import { expect, it } from 'vitest'
import { withSearch } from './search-history'

/**
 * Each letter becomes one search.
 */
const named = (names: string) => names.split('').map((name) => ({ name }))

it.each([
  ['abc', 'c', 'cab'],
  ['abcdef', 'g', 'gabcde'],
  ['abcdef', 'f', 'fabcde'],
  ['a', 'A', 'Aa'],
])('after %s a search for %s leaves %s', (history, name, left) => {
  expect(withSearch(named(history), name)).toEqual(named(left))
})
