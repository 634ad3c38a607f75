import type { DeviceFunction } from './device-function'

type ValueType = DeviceFunction['type']

const wholeNumber = 0
const decimalNumber = 1

/** How a number is read off the start of a text; a whole one may be hexadecimal, so that "0x14" is 20. */
const readers: Record<number, (text: string) => number> = {
  [wholeNumber]: (text) => Number.parseInt(text),
  [decimalNumber]: Number.parseFloat,
}

export const isNumeric = ({ type }: ValueType) => type !== undefined && type in readers

/** What is handed over for a typed text; nothing when the device doesn't take it. */
export function readTyped(typed: string, { type = -1, range }: ValueType): string | undefined {
  const read = readers[type]
  if (!read) return typed || undefined
  const value = read(typed)
  const isOutside = range && (value > read(String(range.max)) || value < read(String(range.min)))
  if (!Number.isFinite(value) || isOutside) return undefined
  if (type === decimalNumber) return String(value)
  // Never with an exponent, and zero without a sign.
  return (value + 0).toLocaleString('en', { useGrouping: false })
}
