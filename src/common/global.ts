import { legibleTranslation as translation } from './base-translation'
import { browserVersions } from './utils'

type Segmenter = new (locale: string) => { segment(text: string): Iterable<{ segment: string }> }

/** What a reader takes for one character, where the web view can tell; else UTF-16 units. */
function charactersOf(text: string): string[] {
  const { Segmenter } = Intl as unknown as { Segmenter?: Segmenter }
  return Segmenter ? Array.from(new Segmenter('en').segment(text), ({ segment }) => segment) : text.split('')
}

export const getGraphemeLength = (text: string) => charactersOf(text).length

/** Half an emoji at the end would arrive at the backend as a broken character. */
export const truncateToGraphemeLength = (text: string, length: number) =>
  charactersOf(text).slice(0, length).join('').replace(/[\ud800-\udbff]$/, '')

export const getContentOrDefault = <T>(value: T) => value || translation.default_text

/** A size in kilobytes, readable. */
export function getFileSize(size: unknown) {
  if (typeof size !== 'number' || Number.isNaN(size)) return translation.default_text
  if (size < 1024) return `${size}KB`
  if (size < 1024 ** 2) return `${(size / 1024).toFixed(2)}MB`
  if (size < 1024 ** 3) return `${(size / 1024 ** 2).toFixed(2)}G`
  return `${(size / 1024 ** 3).toFixed(2)}T`
}

export const $global = {
  getContentOrDefault,
  size: { getFileSize },
  string: { getGraphemeLength, truncateToGraphemeLength },
  version: {
    isAndroid: () => browserVersions().android,
    isIOS: () => browserVersions().ios,
  },
}
