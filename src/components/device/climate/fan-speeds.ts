import { translation } from '@/common/base-translation'

/** Three speeds, as most devices that blow air know them. */
export const fanSpeeds = () => [
  { code: '1', label: translation.fanspeed_low },
  { code: '2', label: translation.fanspeed_mid },
  { code: '3', label: translation.fanspeed_high },
]
