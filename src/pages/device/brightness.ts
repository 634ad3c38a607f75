import { wholeNumber } from '@/common/helpers/whole-number'

const brightest = 255

/** The device's brightness as a fraction in whole hundredths; undefined when it reports none. */
export function toFraction(value: string | undefined) {
  const level = wholeNumber(value)
  return Number.isNaN(level) ? undefined : Math.floor((100 * level) / brightest) / 100
}

/** 0.29 × 100 is 28.999999999999996, and yet 29 %. */
export const toWholePercent = (fraction: number) => Math.floor(100 * fraction + 1e-9)

export const toDeviceValue = (fraction: number) => Math.floor(brightest * fraction)
