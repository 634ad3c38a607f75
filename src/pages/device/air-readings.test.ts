/*
 * Checks which readings each type of detector takes.
 */
import { expect, test } from 'vitest'
import { isSupport } from './air-readings'
import { DeviceProperties } from '@/api/model/device-api'

const { Temperature, Humidity, HCHO, PM25, VOC, CO2, PM10 } = DeviceProperties
const all = [Temperature, Humidity, HCHO, PM25, VOC, CO2, PM10]

// 99 has no entry and NaN can't have one, so both get the readings of type 12. Results follow the
// order of `all`.
test.each([
  [13, [CO2]],
  [59, [HCHO, PM25, VOC, CO2]],
  [62, [PM25, PM10]],
  [99, [HCHO, PM25, CO2]],
  [NaN, [HCHO, PM25, CO2]],
])('type %d takes temperature, humidity and its own readings', (type, others) => {
  expect(all.filter((property) => isSupport(type, property))).toEqual([Temperature, Humidity, ...others])
})
