export const idcardLength = 18

/** What a resident types or pastes may hold blanks and the like; they don't count. */
export const cleanIdcard = (text: string) => text.replace(/[^\dX]/g, '').slice(0, idcardLength)

export const insertAt = (number: string, caret: number, character: string) =>
  number.slice(0, caret) + character + number.slice(caret)

export const deleteBefore = (number: string, caret: number) =>
  number.slice(0, Math.max(caret - 1, 0)) + number.slice(caret)

/** The form alone: region, day of birth and the rest. Its check digit is the backend's matter. */
export const isIdcardNumber = (number?: string | null) =>
  /^[1-9]\d{5}[1-9]\d{3}(0\d|1[0-2])([0-2]\d|3[01])\d{3}[\dX]$/.test(number ?? '')
