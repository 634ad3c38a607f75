import type { TextKey } from './translation'

/**
 * All codes of the app read "qrcode://nvr?str=<object>&type=<kind>&communityId=<community>". Values are taken as they
 * stand, without decoding.
 */
const bindingKind = '&type=6'

/** Whether a scanned text asks to bind a device. */
export const isBindingCode = (text: string) => text.includes(bindingKind)

/** What the backend is asked about: it reads the code itself and needs to see its kind. */
export const asBindingCode = (text: string) => (isBindingCode(text) ? text : text + bindingKind)

/** The exit pass that a scanned text stands for, or why it is refused. Only a known community is compared. */
export function readExitPass(text: string, ownCommunityId?: string | null): { id: string } | { refusal: TextKey } {
  const [object, kind, community] = (text.split('?')[1] ?? '').split('&').map((part) => part.split('='))
  if (!community) return { refusal: 'exit_note_qrcode_fail' }
  if (community[0] !== 'communityId' || community.length < 2) {
    return { refusal: 'exit_note_qrcode_not_have_community_id' }
  }
  if (ownCommunityId != null && String(ownCommunityId) !== community[1]) {
    return { refusal: 'exit_note_qrcode_not_belong_to' }
  }
  const isExitPass = object[0] === 'str' && object[1] && kind[0] === 'type' && kind[1] === '5'
  return isExitPass ? { id: object[1] } : { refusal: 'exit_note_qrcode_fail' }
}
