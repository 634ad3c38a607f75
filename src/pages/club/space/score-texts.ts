import { legibleTranslation as translation } from '@/common/translation'

/** From one star to five. */
export const scoreTexts = [
  translation.score_desc_very_bad,
  translation.score_desc_difference,
  translation.score_desc_commonly,
  translation.score_desc_good,
  translation.score_desc_very_nice,
]
