/** Hands a number to the phone's own dialler; without one nothing happens. */
export function callPhone(number?: string | null) {
  if (number) window.location.href = `tel:${number}`
}
