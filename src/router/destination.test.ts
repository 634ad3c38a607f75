/*
 * Pins how destination splits arguments between path and query.
 */
import { expect, it } from 'vitest'
import { destination } from './destination'

it('puts parameters into the path by their whole names, and the others beside it', () => {
  const bulletin = { title: '停水通知' }
  // The path takes the number 7 as text, while the record stays an object.
  const to = { name: 'BulletinDetail', params: { bulletinId: '7' }, query: { bulletin } }
  expect(destination('BulletinDetail', { bulletinId: 7, bulletin }, '')).toEqual(to)
  expect(destination('BulletinDetail', {}, { bulletin })).toEqual({ name: 'BulletinDetail', query: { bulletin } })
})
