/*
 * Keeps the day, its half hours and the run picked from them for a form that can be shown
 * repeatedly. Each showing, and each change of the opening weekdays, rebuilds the day list and
 * settles on an open day. Settling on a day resets the run and starts a load, which lists the open
 * times at once and lays the busy ones over them when the backend answers. Taps pass through
 * `tapSlot` together with the current run and limits. Loads may overlap, so they share a counter
 * that keeps late answers from overwriting newer ones.
 */
import { computed, ref, watch } from 'vue'
import smartClub, { type SmartspaceRule } from '@/api/model/smart-club-api'
import { midnight } from '@/common/helpers/midnight'
import { reportFault } from '@/common/helpers/report-fault'
import { useTryAgain } from '@/composables/useTryAgain'
import { dateToDateString } from '@/core/filter'
import {
  type Day,
  dateList,
  isBusy,
  type Limits,
  openTimeList,
  type Run,
  runBetween,
  type Slot,
  slotsOf,
  tapSlot,
  withBusyTimes,
} from './slots'
import { keptTime } from './useChosenTime'

/** The running booking that is to go on. */
export interface Renewal {
  orderId: string
  /** Its end. */
  renewStartTime: number
  renewAppointmentMaxTime: number
}

export interface SlotPickerProps {
  isShow: boolean
  smartClubId: string
  rule: SmartspaceRule
  renewal?: Renewal
}

/** Day and run of half hours while they are being chosen. Every showing starts from what was accepted last. */
export function useSlotPicker(props: SlotPickerProps) {
  const days = ref<Day[]>([])
  const checkedDate = ref<number>()
  const slots = ref<Slot[]>([])
  const run = ref<Run>({})
  /** A run isn't marked before the day's busy times are known. */
  const isMarked = ref(false)
  const isLoading = ref(false)
  // Number of the newest load. If load 1 answers after load 2 has begun, 1 !== 2 and its answer is
  // dropped.
  let latestLoad = 0
  let hasFailed = false

  const limits = computed((): Limits => {
    // A renewal's own maximum comes first, but 0 or none falls through to the rule's. Where the
    // rule has none either, `Infinity` leaves the length open.
    const { enableCleanTime, cleanTime, firstAppointmentMaxTime } = props.rule
    return {
      maxTime: props.renewal?.renewAppointmentMaxTime || (firstAppointmentMaxTime ?? Infinity),
      cleanTime: (enableCleanTime && cleanTime) || 0,
      isRenewal: Boolean(props.renewal),
    }
  })

  async function loadSlots(day: number) {
    const thisLoad = ++latestLoad
    slots.value = openTimeList(day, props.rule)
    isMarked.value = false
    isLoading.value = true
    hasFailed = false
    const renewal = props.renewal && { appointmentId: props.renewal.orderId }
    const appointmentTime = dateToDateString(day, 'YYYY-MM-DD')
    try {
      const query = { appointmentTime, isRenewal: Boolean(renewal), ...renewal }
      const { result } = await smartClub.getAppointTime(props.smartClubId, query)
      if (thisLoad !== latestLoad) return
      slots.value = withBusyTimes(slots.value, result?.appointmentTimeList ?? [])
      // What was chosen earlier may be taken by now, and no run could begin anywhere else.
      if (!props.renewal && picked.value.some(isBusy)) run.value = {}
      isMarked.value = true
    } catch (failure) {
      reportFault(failure)
      if (thisLoad === latestLoad) hasFailed = true
    } finally {
      if (thisLoad === latestLoad) isLoading.value = false
    }
  }

  // Until then taken half hours look free.
  useTryAgain(() => hasFailed && loadSlots(checkedDate.value!))

  function showDay(day: number) {
    checkedDate.value = day
    // A renewal has to begin where the running booking ends, so its start is set here and the user
    // adds the rest.
    run.value = props.renewal ? { start: dateToDateString(props.renewal.renewStartTime, 'HH:mm') } : {}
    return loadSlots(day)
  }

  function createDateList() {
    const kept = props.renewal ? undefined : keptTime(props.smartClubId)
    const keptDay = kept && midnight(0, kept.beginTime)
    const remembered = keptDay ?? checkedDate.value
    days.value = dateList(props.rule, props.renewal?.renewStartTime)
    const open = days.value.filter(({ isCanClick }) => isCanClick)
    const day = (open.find(({ time }) => time === remembered) ?? open[0])?.time
    if (!day) {
      slots.value = []
      return
    }
    showDay(day)
    // `showDay` empties the run, so the kept one is put back after it. The load isn't awaited: the
    // run is there before the busy times arrive and can still be dropped if they overlap it.
    if (kept && day === keptDay) run.value = runBetween(kept.beginTime, kept.endTime)
  }

  watch(() => props.isShow, (isShow) => isShow && createDateList(), { immediate: true })
  watch(() => props.rule.openWeekdays, createDateList)

  function chooseTime({ beginTime }: Slot) {
    const tapped = tapSlot(slots.value, run.value, beginTime, limits.value)
    run.value = tapped.run
    isMarked.value = true
    return tapped.refusal
  }

  // The immediate watch above starts a load before this line has run. That works because
  // `loadSlots` reads `picked` only after its await.
  const picked = computed(() => slotsOf(slots.value, run.value))

  return {
    days,
    checkedDate,
    chooseDate: showDay,
    slots,
    isLoading,
    chooseTime,
    limits,
    /** The run as it is remembered, and as far as it is marked. */
    picked,
    chosen: computed(() => (isMarked.value ? picked.value : [])),
  }
}
