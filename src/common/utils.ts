export const findIndex = <T>(list: readonly T[], test: (element: T) => boolean) => list.findIndex(test)

export function lastIndexOfObjectProperty<T>(list: readonly T[], property: keyof T, value: unknown) {
  let index = list.length - 1
  while (index >= 0 && list[index][property] !== value) index--
  return index
}

/** Element by element, in order. An absent list equals only an absent one. */
export const isArrayEqual = (a?: readonly unknown[] | null, b?: readonly unknown[] | null) =>
  a && b ? a.length === b.length && a.every((element, index) => element === b[index]) : !a && !b

/** In place: the list stays the same object. */
export function removeContained(list: string[], value: string) {
  list.splice(0, list.length, ...list.filter((entry) => !entry.includes(value)))
}

export function browserVersions() {
  const { userAgent, maxTouchPoints } = navigator
  const android = /android/i.test(userAgent)
  const iPhone = /iPhone|iPod/.test(userAgent)
  // Newer iPads pass for a Mac, which has no touch screen.
  const iPad = /iPad/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1)
  const ios = iPhone || iPad
  return { android, ios, iPhone, iPad, mobile: android || ios }
}

/** What this part of the app is called, in requests and towards the native app. */
export const moduleName = 'community'

/** A Chinese character takes the room of two Latin letters. */
export function getByteLen(text: string) {
  let length = 0
  for (let index = 0; index < text.length; index++) length += text.charCodeAt(index) <= 128 ? 1 : 2
  return length
}

export function sliceWithByte(text: string, max: number) {
  let kept = ''
  let length = 0
  for (const character of text) {
    length += getByteLen(character)
    if (length > max) break
    kept += character
  }
  return kept
}

/** The first units of a text, as `length` counts them. Half an emoji at the end would arrive as a broken character. */
export const sliceWithUnits = (text: string, max: number) => text.slice(0, max).replace(/[\ud800-\udbff]$/, '')
