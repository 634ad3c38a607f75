/*
 * Loads the bookings that are running or still to come and reloads them when the card is shown, on
 * the doneLate bus event, and at each whole minute while it is looked at. Loaded data flows from
 * the record into the list, and its first entry becomes the current booking.
 */
import { computed, ref, watch } from 'vue'
import { noDataIsEmpty } from '@/api/failures'
import smartClub, { type AppointmentStatus, type SmartspaceAppointment } from '@/api/model/smart-club-api'
import { useShownBusEvent } from '@/composables/useBusEvent'
import { useRecord } from '@/composables/useRecord'
import { whileShown } from '@/composables/useShown'

const minute = 60_000
const current: AppointmentStatus[] = ['WAIT_USED', 'IN_USE', 'FINISH']

async function loadAvailable() {
  const query = { appointmentStatusList: current, orderField: 'appointmentBeginTime' } as const
  const { result } = await smartClub.getAppointmentRecord(query).catch(noDataIsEmpty)
  // FINISH stays in the list because a booking can have that status before its end time; the end
  // time is what removes it.
  return (result?.elements ?? []).filter(
    ({ appointmentStatus, appointmentEndTime }) =>
      current.includes(appointmentStatus) && appointmentEndTime > Date.now(),
  )
}

/** At every whole minute of the clock, when bookings begin and end. */
function everyMinute(run: () => void) {
  // At 20 seconds past the minute the first wait is 40 seconds; the interval then keeps to whole
  // minutes.
  let timer = window.setTimeout(() => {
    run()
    timer = window.setInterval(run, minute)
  }, minute - (Date.now() % minute))
  // Timeouts and intervals share their ids, so this also stops the first wait.
  return () => clearInterval(timer)
}

/** The bookings that run or are to come, kept up to date while they are looked at. */
export function useServiceCard(isLookedAt: () => boolean) {
  const record = useRecord(loadAvailable, { lazy: true })
  const nowSmartclub = ref<SmartspaceAppointment>()
  // A new list puts the choice back to its first booking, or to none when it is empty.
  watch(() => record.data, (bookings) => (nowSmartclub.value = bookings?.[0]))

  whileShown(() => {
    record.refresh()
    // The cleanup runs when looking ends and when the watcher stops, so no two timers run side by
    // side.
    return watch(isLookedAt, (is, _, onCleanup) => is && onCleanup(everyMinute(record.refresh)), { immediate: true })
  })

  useShownBusEvent('doneLate', record.refresh)

  return { record, availableOrderList: computed(() => record.data ?? []), nowSmartclub }
}
