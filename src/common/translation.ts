import { inChosenLanguage } from './text-table'
import zh from './translation-zh'

export { setLanguage } from './language'
export type { TextKey } from './translation-zh'

/** Every text in the chosen language; a lacking one is empty. Read it where it is shown, keep no copy. */
export const translation = inChosenLanguage(zh)

/** For screens that most languages lack the texts of: Chinese ones stand in their place. */
export const legibleTranslation = inChosenLanguage(zh, true)
