import { chineseTexts, inChosenLanguage } from './texts/text-table'
import climateAndLight from './texts/zh/base/climate-and-light'
import common from './texts/zh/base/common'
import communityInfo from './texts/zh/base/community-info'
import deviceEditing from './texts/zh/base/device-editing'
import shared from './texts/zh/base/shared'

/**
 * The texts that device screens and the ground of all screens need: a sixth of all. What they load must not import the
 * whole table, which is `translation`.
 */
const chinese = chineseTexts([common, shared, climateAndLight, deviceEditing, communityInfo])

export const translation = inChosenLanguage(chinese)

/** For words without which a resident can't go on: what a tap does, and why something failed. */
export const legibleTranslation = inChosenLanguage(chinese, true)

export type TextKey = keyof typeof translation
