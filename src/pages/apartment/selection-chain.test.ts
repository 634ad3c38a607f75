/*
 * Checks how the chosen places build on each other, from the community down to the apartment, with
 * a full choice made before each test.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { chosenApartment, choosePlace, isSamePlace } from './selection-chain'

const session = new Map<string, string>()
const place = (id: string, name: string) => ({ id, name })

beforeEach(() => {
  session.clear()
  // A Map stands in for the browser's storage; it keeps the order of insertion, which the key
  // lists below rely on.
  vi.stubGlobal('sessionStorage', {
    getItem: (key: string) => session.get(key) ?? null,
    setItem: (key: string, value: string) => session.set(key, value),
    removeItem: (key: string) => session.delete(key),
  })
  choosePlace('communityInfo', place('1', '和风花园'))
  choosePlace('groupInfo', place('11', '一期'))
  choosePlace('buildInfo', place('111', '2栋'))
  choosePlace('apartmentInfo', place('1111', '201'))
})

it('names an apartment by all that leads to it', () => {
  expect(chosenApartment()).toEqual({ id: '1111', name: '和风花园一期2栋201' })
})

it('leaves nothing chosen within another place, be it of the same name', () => {
  // The same id and name count as no change, so all four levels stay.
  choosePlace('groupInfo', place('11', '一期'))
  expect([...session.keys()]).toHaveLength(4)
  // The name is equal but the id differs, so building and apartment are dropped.
  choosePlace('groupInfo', place('21', '一期'))
  expect([...session.keys()]).toEqual(['communityInfo', 'groupInfo'])
  expect(chosenApartment()).toBeUndefined()
})

it('takes no place for a lacking one', () => {
  expect(isSamePlace(undefined, undefined)).toBe(false)
})
