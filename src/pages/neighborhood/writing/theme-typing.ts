import type { TextKey } from '@/common/translation'
import { getByteLen, sliceWithByte, sliceWithUnits } from '@/common/utils'
import { splitByThemes } from '../topic/theme-tags'

export const maxInput = 400
const maxTitle = 30

const notInTitles = /[^A-Za-z0-9\u4e00-\u9fa5]/

/** Titles that the backend has suggested: the operator's own may hold what a new one may not. */
const knownTitles = new Set<string>()
export const rememberTitles = (titles: string[]) => titles.forEach((title) => knownTitles.add(title))

/** Residents write "3#楼" and addresses of web pages: after such a text "#" begins no theme. */
const isWithinWord = (before: string) => /([a-z\d]|https?:\/\/[!-~]*)$/i.test(before)

/** A text as its writer sees it, in its order: themes, and what stands between them. */
export const writtenParts = (text: string) =>
  splitByThemes(text).map((part, place, parts) =>
    place && isWithinWord(parts[place - 1].content) ? { content: part.content } : part,
  )

/** A topic's text while it is written, and where in it the writer stands. */
export interface Writing {
  text: string
  caret: number
  /**
   * What has been typed in one piece since the last "#": only there is a title cleaned, cut or replaced. Whatever stood
   * behind it before, or was pasted, belongs to the writer; publishing tells what is wrong with it.
   */
  typed?: { start: number; end: number }
}

/** The title that is being typed, if one is. */
export function titleOf({ text, caret, typed }: Writing) {
  if (!typed || caret < typed.start || caret > typed.end) return undefined
  const title = text.slice(typed.start, caret)
  return /\s/.test(title) || isWithinWord(text.slice(0, typed.start - 1)) ? undefined : title
}

function sharedStart(one: string, other: string) {
  let length = 0
  while (length < one.length && one[length] === other[length]) length++
  return length
}

/** Keyboards hand over a clipboard without saying so, but never in single characters, and seldom as a title. */
const isTyped = (word: string) => [...word].length < 2 || (!notInTitles.test(word) && getByteLen(word) <= maxTitle)

/** Where the typed piece lies after a change, at the end of which the caret stands. */
export function follow(before: Writing, { text, caret }: Writing, isComposed = false): Writing & { word: string } {
  const growth = text.length - before.text.length
  const changedTo = caret - growth
  const changedFrom = sharedStart(before.text.slice(0, Math.max(changedTo, 0)), text.slice(0, caret))
  const inserted = text.slice(changedFrom, caret)
  const word = inserted.slice(inserted.lastIndexOf('#') + 1)
  const now = { text, caret, word }
  if (text.slice(caret) !== before.text.slice(changedTo)) return now

  const isWriting = isComposed || isTyped(word)
  if (inserted.includes('#')) return isWriting ? { ...now, typed: { start: caret - word.length, end: caret } } : now
  if (!before.typed) return now
  const { start, end } = before.typed
  if (changedTo < start) return { ...now, typed: { start: start + growth, end: end + growth } }
  if (changedFrom > end) return { ...now, typed: before.typed }
  return changedFrom >= start && changedTo <= end && isWriting ? { ...now, typed: { start, end: end + growth } } : now
}

/** What remains of a change, and what was wrong with the title that is being typed. */
export function checkWriting(writing: Writing & { word: string }): Writing & { faults: TextKey[] } {
  const { text, caret, typed, word } = writing
  const title = titleOf(writing)
  const isFree = title === undefined || [...knownTitles].some((known) => known.startsWith(title))
  const cleaned = isFree ? word : word.replace(new RegExp(notInTitles, 'g'), '')
  const fitted = isFree ? word : sliceWithByte(cleaned, maxTitle - getByteLen(title) + getByteLen(word))
  const faults: TextKey[] = []
  if (cleaned !== word) faults.push('neighBorhood_theme_limit')
  if (fitted !== cleaned) faults.push('neighBorhood_theme_length_limit')

  const lost = word.length - fitted.length
  const kept = sliceWithUnits(text.slice(0, caret - word.length) + fitted + text.slice(caret), maxInput)
  return {
    text: kept,
    caret: Math.min(caret - lost, kept.length),
    typed: typed && { start: typed.start, end: Math.min(typed.end - lost, kept.length) },
    faults,
  }
}

/** Puts a chosen title in place of what has been typed of one, and ends it. */
export function writeTitle({ text, caret, typed = { start: caret, end: caret } }: Writing, title: string): Writing {
  const begin = `${text.slice(0, typed.start)}${title} `
  const rest = text.slice(Math.min(caret, typed.end))
  return { text: begin + rest, caret: begin.length, typed: { start: typed.start, end: begin.length } }
}

export function writeHash({ text, caret }: Writing): Writing {
  const before = text.slice(0, caret)
  const begin = `${before}${isWithinWord(before) ? ' #' : '#'}`
  return { text: begin + text.slice(caret), caret: begin.length, typed: { start: begin.length, end: begin.length } }
}

/** The titles of all themes of a text, each once. */
export const titlesOf = (text: string) => [...new Set(writtenParts(text).flatMap(({ tag }) => tag ?? []))]

function titleFault(title: string): TextKey | undefined {
  if (knownTitles.has(title)) return undefined
  if (getByteLen(title) > maxTitle) return 'neighBorhood_theme_length_limit'
  return notInTitles.test(title) ? 'neighBorhood_theme_limit' : undefined
}

/** What keeps a topic from being published: the key of the text that says so. */
export function findFault(text: string, groupId?: string): TextKey | undefined {
  if (!text) return 'neighBorhood_add_topic_content_empty'
  if (!groupId) return 'neighBorhood_topic_select_type_err'
  return titlesOf(text).map(titleFault).find(Boolean)
}
