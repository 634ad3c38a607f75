import { expect, it } from 'vitest'
import { createRegistry, pathPattern } from './registry'

it.each([
  ['/cars/{digit}', '/users/cars/12', true],
  ['/cars/{digit}', '/users/cars/a1', false],
  ['/cars/{digit}/rules', '/cars/12/rules', false],
  ['/orders/{digits}/evaluate', '/orders/12/evaluate', true],
  ['/votes/{id}:voting', '/votes/a/b:voting', true],
  ['/votes/{id}', '/votes/', false],
  ['/orders?status=1', '/orders?status=1&page=0', true],
  ['/orders?status=1', '/orders?page=0&status=1', false],
  ['/cars/{digits}{end}', '/users/cars/12?full=1', true],
  ['/cars/{digits}{end}', '/users/cars/12/rules', false],
  ['a.b', 'acb', false],
])('%s in %s: %s', (path, url, found) => {
  expect(pathPattern(path).test(url)).toBe(found)
})

it('answers with the first match, and a replaced reply keeps its place', () => {
  const { register, find } = createRegistry([
    ['get', '/cars/{id}', { was: 'special' }],
    ['get', '/cars', { is: 'general' }],
  ])
  register('get', '/cars/{id}', { is: 'special' })
  expect(find('GET', '/cars/1')).toEqual({ is: 'special' })
  expect(find('GET', '/cars')).toEqual({ is: 'general' })
  expect(find('POST', '/cars')).toBeUndefined()
})
