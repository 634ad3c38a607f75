/*
 * Pairs each fan speed with its code, text key and icon, and offers them as a short and a full
 * list. Both lists begin with automatic.
 */
import { h } from 'vue'
import IconAuto from '~icons/ph/arrows-clockwise-duotone'
import IconQuiet from '~icons/ph/moon-duotone'
import IconTurbo from '~icons/ph/lightning-duotone'
import type { PicturedOption } from '@/components/device/climate/modes'
import WindIcon from '@/components/device/climate/WindIcon.vue'

/**
 * Gives a component instead of a finished node, so that the icon is drawn afresh wherever it is
 * rendered.
 */
const wind = (level: 1 | 2 | 3) => () => h(WindIcon, { level })

const speeds: Record<'auto' | 'low' | 'medium' | 'high' | 'turbo' | 'superQuiet', PicturedOption> = {
  auto: { code: '0', text: 'fanspeed_auto_new', icon: IconAuto },
  low: { code: '1', text: 'fanspeed_low_new', icon: wind(1) },
  medium: { code: '2', text: 'fanspeed_medium_new', icon: wind(2) },
  high: { code: '3', text: 'fanspeed_high_new', icon: wind(3) },
  turbo: { code: '5', text: 'fanspeed_turbo_new', icon: IconTurbo },
  superQuiet: { code: '4', text: 'fanspeed_superquiet_new', icon: IconQuiet },
}

export const twoSpeeds = [speeds.auto, speeds.low, speeds.high]
/**
 * `Object.values` keeps the order written above, so turbo comes before the quietest speed although
 * its code is higher.
 */
export const fiveSpeeds = Object.values(speeds)
