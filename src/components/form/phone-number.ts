const longest = 11

/**
 * A number as it is typed, or pasted from the phone's contacts with blanks and the code of the country. Nothing for one
 * that is too long or of another country: cut, it would be somebody else's.
 */
export function readPhoneNumber(typed: string) {
  const digits = typed.replace(/\D/g, '').replace(new RegExp(`^(00)?86(?=\\d{${longest}}$)`), '')
  const isForeign = /\+(?!\s*86)/.test(typed)
  return isForeign || digits.length > longest ? undefined : digits
}
