import type { FamilyMember } from '@/api/model/community-family-api'
import { format } from '@/common/helpers/format'
import { legibleTranslation as translation } from '@/common/translation'
import { datesFormat } from '@/core/filter'

export const ResidentRole = { owner: 0, family: 1, tenant: 2 }

/** Owners, then their family, then tenants, each in the given order. Whoever is none of them isn't shown. */
export const byRole = (members: FamilyMember[]) =>
  Object.values(ResidentRole).flatMap((role) => members.filter(({ type }) => type === role))

/** As much of a phone as tells two people apart; a number too short to hide anything of isn't shown at all. */
export const phoneTail = ({ mobilePhone }: FamilyMember) =>
  format(translation.resident_phone_trail, { str: mobilePhone && mobilePhone.length > 4 ? mobilePhone.slice(-4) : '' })

export const leaseOf = ({ leaseStartTime, leaseExpiredTime }: FamilyMember, pattern: string) =>
  datesFormat([leaseStartTime, leaseExpiredTime, pattern])
