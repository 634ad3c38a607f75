import { describe, expect, it } from 'vitest'
import { boundsFrom, nextSetPoint } from './set-point'

const usual = { min: 16, max: 30 }

describe('a step of the set point', () => {
  it.each([
    [24, 1, 25],
    [29, 1, 30],
    [30, 1, undefined],
    [16, -1, undefined],
    [45, 1, undefined],
    [45, -1, 44],
    [10, 1, 11],
    [10, -1, undefined],
    [0, 1, 1],
    [undefined, 1, undefined],
  ] as const)('from %s by %s gives %s', (current, by, next) => {
    expect(nextSetPoint(current, by, usual)).toBe(next)
  })
})

describe("the bounds in the native app's description", () => {
  const described = (range?: object) =>
    JSON.stringify({ properties: [{ identifier: 'Switch_1' }, { identifier: 'TemperatureSet', type: { range } }] })

  it.each([
    ['numbers', described({ min: 5, max: 35 }), { min: 5, max: 35 }],
    ['texts with a fraction', described({ min: '5.9', max: '35' }), { min: 5, max: 35 }],
    ['one bound only', described({ max: 35 }), { min: 16, max: 35 }],
    ['no number', described({ min: 'low', max: null }), usual],
    ['no range', described(), usual],
    ['no such property', JSON.stringify({ properties: [null, { identifier: 'Humidity' }] }), usual],
    ['properties of another kind', '{"properties":{"TemperatureSet":1}}', usual],
    ['no JSON', 'failed', usual],
    ['null', 'null', usual],
    ['nothing', '', usual],
  ])('%s', (_, description, bounds) => {
    expect(boundsFrom(description, usual)).toEqual(bounds)
  })
})
