import { legibleTranslation as translation } from './translation'

/** A resident's role in the apartment, which the native app gives as a number or in words. */
export function getTypeText(type?: number | string) {
  const role = String(type ?? '').toLowerCase()
  if (role === '0' || role === 'owner') return translation.asset_owner
  if (role === '1' || role === 'family') return translation.family_member
  if (role === '2' || role === 'tenant') return translation.resident_tenant
  return ''
}

/** The same as a number: 0 owner, 1 family member, 2 tenant. Who can't be told may do as little as a tenant. */
export function roleOf(type?: number | string) {
  if (typeof type === 'number') return type
  const role = ['owner', 'family', 'tenant'].indexOf(String(type).toLowerCase())
  return role < 0 ? 2 : role
}
