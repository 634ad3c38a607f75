import { computed, ref, watch } from 'vue'
import { cardState, firstFreeSlot, isActive, pushedStatus } from './robot-state'
import { noDataIsEmpty } from '@/api/failures'
import robot from '@/api/model/robot-api'
import { $toast, toastFailure } from '@/common/toast'
import { legibleTranslation as translation } from '@/common/translation'
import { useBusEvent } from '@/composables/useBusEvent'
import { useHeldScreen } from '@/composables/useHeldScreen'
import { usePolling } from '@/composables/usePolling'
import { useRecord } from '@/composables/useRecord'
import { store } from '@/core/store'

const refreshPeriod = 60_000

interface VisitWindow {
  startTime: number
  endTime: number
}

/** Newest first; none is a good answer, however the backend words it. */
async function fetchOrders() {
  const query = { type: 'ROBOT_SEND', page: 0, size: 3 } as const
  return (await robot.getRobotAppointments(query).catch(noDataIsEmpty)).result?.elements ?? []
}

/** The robot, the resident's last orders, and the window that a call would book. */
export function useRobotHome() {
  const config = useRecord(async () => (await robot.getRobotConfig()).result, { lazy: true })
  const records = useRecord(fetchOrders, { lazy: true })
  const newest = computed(() => records.data?.[0])
  const detail = useRecord(async () => (await robot.getRobotAppointmentDetail(newest.value!.orderNo)).result, {
    lazy: true,
  })

  const state = computed(() => cardState(newest.value, config.data))
  const order = computed(() => (isActive(newest.value?.status) ? (detail.data ?? undefined) : undefined))
  const verifyCode = computed(() =>
    order.value && state.value !== 'ORDER_SUCCESS' ? (order.value.verifyCode ?? undefined) : undefined,
  )

  /** Whether the orders have been read since the last call, which may have arrived although its reply was lost. */
  const isUpToDate = ref(false)
  watch(() => records.data, () => (isUpToDate.value = true), { flush: 'sync' })

  /** Without the orders nobody knows whether the robot has been called, without the robot whether it can be. */
  const isUnknown = computed(
    () =>
      (!isUpToDate.value && records.failed) || (!config.data && config.failed && !isActive(newest.value?.status)),
  )
  /** The robot hasn't said yet what it could do. */
  const isAwaited = computed(() => !config.data && config.loading && !isActive(newest.value?.status))
  /** Asks again for what is lacking alone: a chosen slot stays chosen. */
  async function tryAgain() {
    await Promise.all([config, records].map((record) => record.failed && record.refresh()))
  }

  const bookable = ref<VisitWindow>()
  /** A slot that the resident chose holds until the robot is asked again. */
  const isChosen = ref(false)

  // What was known of an order says nothing of the next one.
  watch(() => newest.value?.orderNo, () => (detail.data = undefined))
  watch(() => records.data, () => {
    if (!isActive(newest.value?.status)) return
    detail.refresh()
    isChosen.value = false
    // It went through although its reply was lost.
    hasCalled.value ||= hasTriedToCall
  })
  watch(
    () => config.data,
    (robot) => {
      // The answer was on its way when the resident chose.
      if (isChosen.value) return
      const slot = robot && firstFreeSlot(robot)
      bookable.value = slot && { startTime: slot.appointmentStartTime, endTime: slot.appointmentEndTime }
    },
  )

  async function refresh() {
    isChosen.value = false
    await Promise.all([config.refresh(), records.refresh()])
  }
  refresh()

  // Built anew, the screen would forget the chosen slot, and that the robot has been called.
  useHeldScreen()
  useBusEvent('tryAgain', () => isChosen.value || refresh())
  useBusEvent('doneLate', () => (isChosen.value ? records.refresh() : refresh()))

  const hasCalled = ref(false)
  let hasTriedToCall = false
  usePolling(refresh, refreshPeriod, () => hasCalled.value)

  useBusEvent('robotStatusChange', (text) => {
    if (state.value !== 'IDLE' && pushedStatus(text) !== state.value) refresh()
  })

  function choose(slot: VisitWindow) {
    bookable.value = slot
    isChosen.value = true
  }

  /** From the first call on the card follows the robot. A call ends with the question what has become of it. */
  async function call({ startTime, endTime }: VisitWindow) {
    const tellSuccess = () => $toast.correct(translation.robot_call_success)
    hasTriedToCall = true
    try {
      await robot.appointmentRobot({ appointmentStartTime: startTime, appointmentEndTime: endTime })
      hasCalled.value = true
      tellSuccess()
      isChosen.value = false
      config.refresh()
    } catch (failure) {
      // The request layer has told of it, unless the native app keeps it quiet: who has called must know.
      if (store.appInfo.showToast === false) toastFailure(failure)
      throw failure
    } finally {
      isUpToDate.value = false
      await records.refresh()
    }
    // The toast of the lost question has taken the place of the good news.
    if (!isUpToDate.value) tellSuccess()
  }

  async function cancel() {
    try {
      await robot.cancelAppointmentRobot({ orderNo: newest.value!.orderNo })
    } finally {
      await refresh()
    }
  }

  return {
    config,
    records,
    newest,
    order,
    verifyCode,
    state,
    isUnknown,
    isAwaited,
    isUpToDate,
    tryAgain,
    bookable,
    isChosen,
    refresh,
    choose,
    call,
    cancel,
  }
}

export type RobotHome = ReturnType<typeof useRobotHome>
