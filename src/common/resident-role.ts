import { translation } from './translation'

/** A resident's role in the apartment, which the native app gives as a number or in words. */
export function getTypeText(type?: number | string) {
  const role = String(type ?? '').toLowerCase()
  if (role === '0' || role === 'owner') return translation.asset_owner
  if (role === '1' || role === 'family') return translation.family_member
  if (role === '2' || role === 'tenant') return translation.resident_tenant
  return ''
}
