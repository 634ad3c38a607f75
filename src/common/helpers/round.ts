/** Moves the decimal point of the number as it is written: 1.005 × 100 would give 100.49999999999999. */
function shift(value: number, places: number) {
  const [digits, exponent = '0'] = String(value).split('e')
  return Number(`${digits}e${Number(exponent) + places}`)
}

/** Halves go towards positive infinity; never gives minus zero. */
export const roundHalfUp = (value: number, decimals = 0) =>
  shift(Math.round(shift(value, decimals)), -decimals) + 0

/** Halves go away from zero; never gives minus zero. */
export const roundHalfAway = (value: number, decimals = 0) =>
  Math.sign(value) * roundHalfUp(Math.abs(value), decimals) + 0
