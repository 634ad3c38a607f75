import type { Component } from 'vue'
import IconAuto from '~icons/ph/arrows-clockwise-duotone'
import IconFan from '~icons/ph/fan-duotone'
import IconHeat from '~icons/ph/sun-duotone'
import IconDry from '~icons/ph/drop-half-bottom-duotone'
import IconCool from '~icons/ph/snowflake-duotone'
import type { TextKey } from '@/common/base-translation'

export interface PicturedOption {
  code: string
  text: TextKey
  icon: Component
}

export const airConditionModes: PicturedOption[] = [
  { code: '0', text: 'mode_cool', icon: IconCool },
  { code: '1', text: 'mode_heat', icon: IconHeat },
  { code: '2', text: 'mode_dry', icon: IconDry },
  { code: '3', text: 'mode_fan', icon: IconFan },
  { code: '4', text: 'mode_auto', icon: IconAuto },
]
