/*
 * Holds the state of the sheet on which a resident picks a day and a time slot. Opening the sheet
 * loads the days and preselects the first; the slots follow from the current day, and tapping one
 * stores its id and its description.
 */
import { computed, ref } from 'vue'
import { describeSlot, getDateString, getTimeDotAndRemainString } from './appointment'
import workOrder, { type AppointmentDay, type AppointmentSlot } from '@/api/model/work-order-api'
import { translation } from '@/common/translation'
import type { ListState } from '@/components/ShortListState.vue'

/** When the craftsman comes. A slot is taken with the tap on it. */
export function useAppointment() {
  // Null while loading and after a failure; an empty list means that the reply held no days.
  const appointmentTimeList = ref<AppointmentDay[] | null>(null)
  const curDateId = ref<string | null>(null)
  const selectTimeDotId = ref<string | null>(null)
  const selectTimeDotDesc = ref('')
  const isSheetShown = ref(false)
  const isLoading = ref(false)

  const curDate = computed(() => appointmentTimeList.value?.find(({ id }) => id === curDateId.value))
  const title = computed(() => (appointmentTimeList.value ? translation.appointment_time : translation.loading))
  const dates = computed(() =>
    (appointmentTimeList.value ?? []).map((day) => ({ id: day.id, label: getDateString(day) })),
  )
  const slots = computed(() =>
    (curDate.value?.appointmentHourTimeDtoList ?? []).map((slot) => ({
      id: slot.id,
      lines: getTimeDotAndRemainString(slot),
      isDisabled: !slot.remaining,
      choose: () => cilckItemTimeDotAction(slot),
    })),
  )
  // Loading has to be tested first, because the list is null during a request as well and would
  // read as failed.
  const listState = computed<ListState>(() => {
    if (isLoading.value) return 'loading'
    return appointmentTimeList.value ? 'loaded' : 'failed'
  })

  async function load() {
    // Days once received are kept for later openings. After a failure or an empty reply the next
    // call asks again.
    if (isLoading.value || appointmentTimeList.value?.length) return
    appointmentTimeList.value = null
    isLoading.value = true
    try {
      const { result } = await workOrder.getWorkOrderTimeDotType()
      appointmentTimeList.value = result?.list ?? null
      curDateId.value = appointmentTimeList.value?.[0]?.id ?? null
    } catch {
      // The sheet offers another try.
    }
    isLoading.value = false
  }

  function showSelectTimeDialog() {
    isSheetShown.value = true
    load()
  }

  function cilckItemTimeDotAction(slot: AppointmentSlot) {
    if (!curDate.value || slot.id === selectTimeDotId.value) return
    selectTimeDotId.value = slot.id
    // Stored as text at the tap, so looking at another day afterwards doesn't alter what was
    // chosen.
    selectTimeDotDesc.value = describeSlot(curDate.value, slot)
  }

  return {
    isSheetShown,
    title,
    dates,
    curDateId,
    slots,
    selectTimeDotId,
    selectTimeDotDesc,
    listState,
    load,
    showSelectTimeDialog,
  }
}
