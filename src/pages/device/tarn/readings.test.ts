/*
 * Checks the level of single readings as the device reports them, in text.
 */
import { expect, test } from 'vitest'
import { getDevicePropertyLevel, type Reading, readings } from './readings'

const reading = (id: Reading['id']) => readings.find((one) => one.id === id)!

// A limit already belongs to the next level, so 0.05 is good. pm10 has no middle level and goes
// from good straight to poor at 150.
test.each<[Reading['id'], string | undefined, string | undefined]>([
  ['ch2o', '0.049', 'level_excellent'],
  ['ch2o', '0.05', 'level_good'],
  ['ch2o', '0.1', 'level_poor'],
  ['pm25', '74.9', 'level_middle'],
  ['voc', '200', 'level_poor'],
  ['co2', '0', 'level_excellent'],
  ['pm10', '149.9', 'level_good'],
  ['pm10', '150', 'level_poor'],
  ['pm10', '', undefined],
  ['pm10', undefined, undefined],
  ['temperature', '20', undefined],
])('%s of %s is %s', (id, value, level) => {
  expect(getDevicePropertyLevel(reading(id), value)).toBe(level)
})
