import { ref, watch } from 'vue'
import { store } from '@/core/store'
import { type ChosenTime, hoursText } from './slots'

interface BookingTime {
  beginTime: number
  endTime: number
  /** In hours. */
  totalTime: number | string
}

/** Without an end it is where a renewal begins. */
export function keepTime(spaceId: string, beginTime: number, endTime = 0) {
  store.smartclubAppointmentSpace = spaceId
  store.smartclubAppointmentBeginTime = beginTime
  store.smartclubAppointmentEndTime = endTime
}

export const forgetChosenTime = () => keepTime('', 0)

/** The time that was last chosen for a space: another may be closed then. */
export function keptTime(spaceId: string) {
  const {
    smartclubAppointmentSpace: space,
    smartclubAppointmentBeginTime: beginTime,
    smartclubAppointmentEndTime: endTime,
  } = store
  return space === spaceId && beginTime && endTime ? { beginTime, endTime } : undefined
}

function accepted(spaceId: string, renewStartTime?: number): BookingTime | undefined {
  const kept = keptTime(spaceId)
  // A renewal goes on from its booking; any other time was chosen for something else.
  if (!kept || (renewStartTime !== undefined && kept.beginTime !== renewStartTime)) return undefined
  return { ...kept, totalTime: hoursText(kept.beginTime, kept.endTime) }
}

/** The time to book a space at, as it was last chosen on any of the booking screens. */
export function useChosenTime(spaceId: string, renewStartTime?: number) {
  const time = ref(accepted(spaceId, renewStartTime))
  // A booking whose reply comes late has used it up.
  watch(() => store.smartclubAppointmentBeginTime, (begin) => begin || (time.value = undefined))

  function choose({ appointmentBeginTime: beginTime, appointmentEndTime: endTime, totalTime }: ChosenTime) {
    time.value = { beginTime, endTime, totalTime }
    keepTime(spaceId, beginTime, endTime)
  }

  return { time, choose }
}
