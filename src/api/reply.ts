import { responseCodeOfBLACKLIST } from '@/common/constants'
import type { authPlugin } from '@/common/plugins'

type Handover = 'authFail' | 'tokenOverdue' | 'apartmentNotFound' | 'startNsdpService'

/** Codes by how they begin: the native app takes over, or (null) the screen deals with it itself. */
const handovers: [beginning: string, handover: (Handover & keyof typeof authPlugin) | null][] = [
  ['SYS_0052', 'authFail'],
  ['SYS_0051', 'tokenOverdue'],
  ['ZELQ_ESTATE_1004', 'apartmentNotFound'],
  ['ZELQ_ESTATE_1001', 'apartmentNotFound'],
  ['SC_0054', 'startNsdpService'],
  ['SC_0053', 'startNsdpService'],
  ['SC_0052', 'startNsdpService'],
  ['SC_0051', 'startNsdpService'],
  ['ZELQ_SMARTHOME_1101', 'apartmentNotFound'],
  ['SYS_0070', null],
  [responseCodeOfBLACKLIST, null],
]

/** Who deals with an error code: the native app by one of its calls, the resident, who is told, or the screen alone. */
export function takenOverBy(code: unknown): Handover | 'resident' | null {
  if (code === 401) return 'authFail'
  if (typeof code !== 'string') return null
  const known = handovers.find(([beginning]) => code.startsWith(beginning))
  return known ? known[1] : 'resident'
}
