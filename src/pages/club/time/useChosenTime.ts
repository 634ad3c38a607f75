import { ref } from 'vue'
import { store } from '@/core/store'
import { type ChosenTime, hoursText } from './slots'

interface BookingTime {
  beginTime: number
  endTime: number
  /** In hours. */
  totalTime: number | string
}

function accepted(renewStartTime?: number): BookingTime | undefined {
  const { smartclubAppointmentBeginTime: beginTime, smartclubAppointmentEndTime: endTime } = store
  // A renewal goes on from its booking; any other time was chosen for something else.
  if (!beginTime || !endTime || (renewStartTime !== undefined && beginTime !== renewStartTime)) return undefined
  return { beginTime, endTime, totalTime: hoursText(beginTime, endTime) }
}

/** The time to book, as it was last chosen on any of the booking screens. */
export function useChosenTime(renewStartTime?: number) {
  const time = ref(accepted(renewStartTime))

  function choose({ appointmentBeginTime: beginTime, appointmentEndTime: endTime, totalTime }: ChosenTime) {
    time.value = { beginTime, endTime, totalTime }
    store.smartclubAppointmentBeginTime = beginTime
    store.smartclubAppointmentEndTime = endTime
  }

  return { time, choose }
}

export function forgetChosenTime() {
  store.smartclubAppointmentBeginTime = 0
  store.smartclubAppointmentEndTime = 0
}
