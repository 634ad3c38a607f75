import { type TextKey, translation } from './translation'
import zh from './translation-zh'

/** For screens whose buttons and tabs are lost without their words: Chinese ones where the language has none. */
export const textInAnyLanguage = (key: TextKey): string => translation[key] || zh[key]
