import { inChosenLanguage } from './texts/text-table'
import zh from './translation-zh'

export { setLanguage } from './texts/language'
export type { TextKey } from './translation-zh'

/** Every text in the chosen language; a lacking one is empty. Read it where it is shown, keep no copy. */
export const translation = inChosenLanguage(zh)

/** The same with Chinese in place of what is lacking: for screens that most languages lack the texts of. */
export const legibleTranslation = inChosenLanguage(zh, true)
