import { getContentOrDefault } from '@/common/global'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'

/** A theme's heat in few characters: cut to a tenth of ten thousand, never rounded up. */
export function getThemeHeatNumber(heat: unknown) {
  if (typeof heat !== 'number' || Number.isNaN(heat)) return getContentOrDefault('')
  if (heat < 10_000) return String(heat)
  if (heat > 99_999_999) return translation.neighBorhood_theme_over_heat
  return format(translation.neighBorhood_theme_ten_thousand, { heat: Math.floor(heat / 1000) / 10 })
}
