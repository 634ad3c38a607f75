import { parseJson } from './parse-json'
import { wholeNumber } from './whole-number'

export interface Bounds {
  min: number
  max: number
}

/** A set point outside the bounds may still come back step by step. Undefined: no step is taken. */
export function nextSetPoint(current: number | undefined, by: 1 | -1, { min, max }: Bounds) {
  if (current === undefined) return undefined
  const isWithin = by > 0 ? current < max : current > min
  return isWithin ? current + by : undefined
}

interface DeviceModel {
  properties?: ({ identifier?: string; type?: { range?: { min?: unknown; max?: unknown } } } | null)[]
}

/** What the native app's description of a device says of its set point; where it says nothing, the bounds stay. */
export function boundsFrom(description: string, held: Bounds): Bounds {
  const { properties } = parseJson<DeviceModel>(description, {})
  const known = Array.isArray(properties) ? properties : []
  const range = known.find((property) => property?.identifier === 'TemperatureSet')?.type?.range
  const [min, max] = [wholeNumber(range?.min), wholeNumber(range?.max)]
  return { min: Number.isNaN(min) ? held.min : min, max: Number.isNaN(max) ? held.max : max }
}
