import zh, { type TextKey } from './translation-zh'

/**
 * The texts in one language. Only those with placeholders keep their literal type, which `format` needs;
 * with the others it would make `ref(translation.loading)` refuse every other text.
 */
export type Translation = {
  readonly [Key in TextKey]:
    (typeof zh)[Key] extends `${string}{${string}}${string}` ? (typeof zh)[Key] : string
}

export type { TextKey }

/** The current table. It is replaced as a whole: read it where a text is shown, keep no copy. */
export let translation: Translation = zh

/** Screens join texts to values: a text that a language lacks must add nothing, not the word "undefined". */
const overEmptyTexts = (texts: Partial<Record<TextKey, string>>) => {
  const table: Partial<Record<TextKey, string>> = {}
  for (const key of Object.keys(zh) as TextKey[]) table[key] = texts[key] ?? ''
  return table as Translation
}

let latestCall = 0

/** Resolves when the language's texts are in force. When they can't be fetched, the current ones stay. */
export const setLanguage = async (language?: string) => {
  const call = ++latestCall
  if (language === 'cn') {
    translation = zh
    return
  }
  try {
    const texts = await (language === 'zh-TW' ? import('./translation-zhTW') : import('./translation-en'))
    if (call === latestCall) translation = overEmptyTexts(texts.default)
  } catch (error) {
    console.warn('The texts of the chosen language could not be fetched', error)
  }
}
