/** The whole number at the start of a text, without its fraction; NaN when there is none. */
export const wholeNumber = (text: unknown): number => Number.parseInt(String(text ?? ''), 10)
