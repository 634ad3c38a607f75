import smartClub from '@/api/model/smart-club-api'
import { $toast } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { startWaiting } from '@/router/errands'

/** Who has gone back in the meantime is told, for no screen will show it. */
export async function cancelBooking(id: string) {
  const isAwaited = startWaiting()
  await smartClub.cancelAppointment(id)
  if (!isAwaited()) $toast.txt(translation.smartclub_subtitle_3)
}
