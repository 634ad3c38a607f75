import type { ApiFailure } from '@/api/types'
import type { TextKey } from '@/common/translation'
import type { AppInfo } from '@/core/app-info'

/** How long a checked code can be confirmed. */
export const codeValidity = 60_000

export type ScanBindState =
  | 'waiting' | 'noContext' | 'ready' | 'expired' | 'invalid' | 'offline' | 'notMatching' | 'alreadyBound'

export interface ScanBindLook {
  picture: 'device' | 'failure' | 'offline'
  heading?: TextKey
  description: TextKey
  fail?: TextKey
  /** What the main button does; `contact` stands beside a button that closes. */
  action: 'confirm' | 'scan' | 'close' | 'contact'
  isRoomShown?: boolean
  hasCancel?: boolean
}

const device = {
  picture: 'device',
  heading: 'scan_bind_equipment',
  description: 'scan_bind_comfirm_tip',
  hasCancel: true,
} as const
const outdated = { ...device, fail: 'scan_bind_fail', action: 'scan' } as const
const refused = { picture: 'failure', action: 'close' } as const

export const looks: Record<ScanBindState, ScanBindLook> = {
  waiting: { ...device, action: 'confirm' },
  ready: { ...device, action: 'confirm', isRoomShown: true },
  expired: { ...outdated, isRoomShown: true },
  invalid: outdated,
  noContext: { ...refused, description: 'scan_bind_comfirm_tip' },
  notMatching: { ...refused, description: 'scan_bind_no_match' },
  alreadyBound: { ...refused, description: 'scan_bind_alrealy_bind' },
  offline: { picture: 'offline', description: 'scan_bind_no_online', action: 'contact' },
}

/** Where a refused code leads. Without a telling code, as after a time-out, the device counts as not matching. */
export function stateAfter({ code }: ApiFailure): ScanBindState {
  if (code === 'ZELQ_SMARTHOME_1007') return 'offline'
  if (code === 'ZELQ_ESTATE_GATEWAY_IS_BIND') return 'alreadyBound'
  return code === 'SYS_0072' ? 'invalid' : 'notMatching'
}

/** The room that a device would be bound to, or what the resident lacks for it. */
export function roomOf({ token, asset }: AppInfo): { room: string } | { lack: TextKey } {
  if (!token) return { lack: 'scan_bind_no_token' }
  if (!asset) return { lack: 'scan_bind_no_asset' }
  const { communityName, fullName } = asset
  return communityName && fullName ? { room: `${communityName} ${fullName}` } : { lack: 'scan_bind_comfirm_tip' }
}
