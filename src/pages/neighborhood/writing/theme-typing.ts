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
}

const titleStart = ({ text, caret }: Writing) => text.slice(0, caret).lastIndexOf('#') + 1

/** What remains of a change, with the title of the theme that is being typed, if one is, and what was wrong with it. */
export function checkWriting({ text, caret }: Writing): Writing & { title?: string; faults: TextKey[] } {
  const kept = sliceWithUnits(text, maxInput)
  const at = Math.min(caret, kept.length)
  const start = titleStart({ text: kept, caret: at })
  const typed = kept.slice(start, at)
  // What a blank has ended is no longer touched: publishing tells what is wrong with it.
  if (!start || typed.includes(' ') || isWithinWord(kept.slice(0, start - 1))) {
    return { text: kept, caret: at, faults: [] }
  }

  // A pasted text may go on in the next line, and that isn't the theme's.
  const [title] = typed.split(/\s/, 1)
  const isKnown = [...knownTitles].some((known) => known.startsWith(title))
  const cleaned = isKnown ? title : title.replace(new RegExp(notInTitles, 'g'), '')
  const fitted = isKnown ? title : sliceWithByte(cleaned, maxTitle)
  const faults: TextKey[] = []
  if (cleaned !== title) faults.push('neighBorhood_theme_limit')
  if (fitted !== cleaned) faults.push('neighBorhood_theme_length_limit')
  return {
    text: kept.slice(0, start) + fitted + kept.slice(start + title.length),
    caret: at - title.length + fitted.length,
    title: title === typed ? fitted : undefined,
    faults,
  }
}

/** Puts a chosen title in place of what has been typed of one, and ends it. */
export function writeTitle({ text, caret }: Writing, title: string): Writing {
  const begin = `${text.slice(0, titleStart({ text, caret }))}${title} `
  return { text: begin + text.slice(caret), caret: begin.length }
}

export function writeHash({ text, caret }: Writing): Writing {
  const before = text.slice(0, caret)
  const begin = `${before}${isWithinWord(before) ? ' #' : '#'}`
  return { text: begin + text.slice(caret), caret: begin.length }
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
