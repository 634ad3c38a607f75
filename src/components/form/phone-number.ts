const wholeLength = 11

/** Contacts hold numbers with blanks and the code of the country. */
const digitsOf = (text: string) => text.replace(/\D/g, '').replace(/^(00)?86(?=\d{11}$)/, '')

/**
 * What a field for a phone number holds after a change. Nothing for what is too long, or of another country: cut, it
 * would be somebody else's number.
 */
export function readPhoneNumber(typed: string, before = '', caret = typed.length) {
  if (/\+(?!\s*86)/.test(typed)) return undefined
  const number = digitsOf(typed)
  if (number.length <= wholeLength) return number
  // Pasted into another number, a whole one takes its place. It ends at the caret.
  const start = caret - (typed.length - before.length)
  if (typed.slice(0, start) + typed.slice(caret) !== before) return undefined
  const pasted = digitsOf(typed.slice(start, caret))
  return pasted.length === wholeLength ? pasted : undefined
}
