import { legibleTranslation as translation } from './translation'

const words = ['owner', 'family', 'tenant']

/** A resident's role in the apartment, which the native app gives as a number or in words; -1 when it can't be told. */
function knownRole(type?: number | string | null) {
  const role = String(type).toLowerCase()
  return words.findIndex((word, number) => role === word || role === String(number))
}

export function getTypeText(type?: number | string | null) {
  return [translation.asset_owner, translation.family_member, translation.resident_tenant][knownRole(type)] ?? ''
}

/** 0 owner, 1 family member, 2 tenant. Who can't be told may do as little as a tenant. */
export function roleOf(type?: number | string | null) {
  const role = knownRole(type)
  return role < 0 ? 2 : role
}
