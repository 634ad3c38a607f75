import { wholeNumber } from '@/common/whole-number'

const minValue = 16
const maxValue = 30

/** One degree up or down, towards the bounds only. Without a set temperature there is nothing to change. */
export function stepTemperature(temperature: number | undefined, by: 1 | -1) {
  if (temperature === undefined) return undefined
  const isAllowed = by > 0 ? temperature < maxValue : temperature > minValue
  return isAllowed ? temperature + by : temperature
}

export interface AirConditionQuery {
  temperature: number | string | null
  model: string | null
  fanSpeedLevel: string | null
  type: number | string
}

/** The settings to begin with. Opened by address, a screen gets its temperature as text. */
export function settingsFrom({ temperature, model, fanSpeedLevel, type }: Partial<AirConditionQuery>) {
  const degrees = wholeNumber(temperature)
  return {
    temperature: Number.isNaN(degrees) ? undefined : degrees,
    mode: model || '-1',
    fanSpeed: fanSpeedLevel || '0',
    sweep: '10',
    hasSweep: wholeNumber(type) === 73,
  }
}
