/*
 * Works out temperature steps and opening settings for the demonstration air conditioner, keeping
 * no state of its own.
 */
import { nextSetPoint } from '@/common/helpers/set-point'
import { wholeNumber } from '@/common/helpers/whole-number'

const bounds = { min: 16, max: 30 }

/**
 * Where `nextSetPoint` yields nothing the old temperature stands, so a step up from 30 leaves 30.
 */
export const stepTemperature = (temperature: number | undefined, by: 1 | -1) =>
  nextSetPoint(temperature, by, bounds) ?? temperature

export interface AirConditionQuery {
  temperature: number | string | null
  model: string | null
  fanSpeedLevel: string | null
  type: number | string
}

/** The settings to begin with. Opened by address, a screen gets its temperature as text. */
export function settingsFrom({ temperature, model, fanSpeedLevel, type }: Partial<AirConditionQuery>) {
  // The text '23' becomes 23, and what is no whole number ends as undefined, not NaN. Mode and fan
  // speed fall back when empty or null, but the text '0' is kept.
  const degrees = wholeNumber(temperature)
  return {
    temperature: Number.isNaN(degrees) ? undefined : degrees,
    mode: model || '-1',
    fanSpeed: fanSpeedLevel || '0',
    sweep: '10',
    hasSweep: wholeNumber(type) === 73,
  }
}
