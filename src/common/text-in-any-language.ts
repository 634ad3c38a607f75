import { type TextKey, type Translation, translation } from './translation'
import zh from './translation-zh'

/**
 * For words without which a resident can't go on: what a tap does, and why something failed. Where the language lacks
 * them they are in Chinese; everything else stays empty there.
 */
export const textInAnyLanguage = (key: TextKey): string => translation[key] || zh[key]

/** The current table for whole screens that most languages lack the texts of, with Chinese ones in their place. */
export const legibleTranslation: Translation = new Proxy(zh, {
  get: (_, key) => textInAnyLanguage(key as TextKey),
})
