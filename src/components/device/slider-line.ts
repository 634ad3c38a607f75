export interface SliderLine {
  left: number
  width: number
}

/** Where a finger stands on a line, from 0 at its left end to 1. */
export function fractionAt(x: number, { left, width }: SliderLine) {
  if (width <= 0) return 0
  return Math.min(Math.max((x - left) / width, 0), 1)
}
