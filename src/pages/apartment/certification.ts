import type { Place, ResidentType } from '@/api/model/apartment-api'
import { legibleTranslation as translation } from '@/common/translation'

/** What the backend made of a wish; any other number means that the property office reviews it. */
export const Outcome = { certified: 2, unknownResident: 3 }

export interface Certification {
  community?: Place
  /** Its name holds those of all places that lead to it. */
  apartment?: Place
  name: string
  phone: string
  code: string
  identity?: { name: string; value: ResidentType }
}

/** What the resident is told is lacking, the first thing first; "" when the form is complete. */
export function lackingEntry({ community, apartment, name, phone, code, identity }: Certification) {
  const { apartment_cer_input_select_plac: choose, apartment_cer_input_plac: type } = translation
  if (!community) return choose + translation.apartment_cer_input_title_0
  if (!apartment) return choose + translation.apartment_cer_input_title_1
  if (!name) return type + translation.apartment_cer_input_title_2
  if (!phone) return translation.get_phone_msg_code_phone_fail
  if (!code) return type + translation.apartment_cer_input_title_4
  return identity ? '' : choose + translation.apartment_cer_input_title_5
}

export const toRequest = ({ apartment, name, phone, code, identity }: Certification) => ({
  name,
  userType: identity!.value,
  mobilePhone: phone,
  smsCode: code,
  // An apartment, certified by its community.
  assetsType: 0,
  assetsId: apartment!.id,
  type: 0,
})
