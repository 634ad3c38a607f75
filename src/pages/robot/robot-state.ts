import type {
  RobotAppointment,
  RobotAppointmentDetail,
  RobotAppointmentStatus,
  RobotConfig,
  RobotTimeSlot,
  RobotWorkTime,
} from '@/api/model/robot-api'
import { midnight } from '@/common/helpers/midnight'
import { legibleTranslation as translation } from '@/common/translation'
import { dateFormat } from '@/core/filter'

const activeStatuses = ['ORDER_SUCCESS', 'ROBOT_ARRIVING', 'ROBOT_ARRIVED'] as const
export type ActiveStatus = (typeof activeStatuses)[number]

/** What the home's card tells: where the resident's order stands, else what the robot could do for them. */
export type CardState =
  | ActiveStatus
  | 'OFFLINE'
  | 'REPAIR'
  | 'NO_WORK_TIME'
  | 'FULL'
  | 'CHARGING'
  | 'IDLE'
  | 'HAVE_ORDER'

const isTimed = (slot: RobotTimeSlot) => Boolean(slot.appointmentStartTime && slot.appointmentEndTime)

export const isActive = (status?: string): status is ActiveStatus =>
  (activeStatuses as readonly unknown[]).includes(status)

/** A slot without a count may still be free; one without its times can't be booked. */
export const firstFreeSlot = ({ appointmentTimeList }: Pick<RobotConfig, 'appointmentTimeList'>) =>
  appointmentTimeList?.find((slot) => slot.remainingNumber !== 0 && isTimed(slot))

/** The newest order counts: one that has ended hides older ones. */
export function cardState(newest?: Pick<RobotAppointment, 'status'>, config?: RobotConfig): CardState {
  if (isActive(newest?.status)) return newest.status
  if (!config) return 'NO_WORK_TIME'
  if (config.robotStatus === 'OFFLINE') return 'OFFLINE'
  if (config.robotStatus !== 'ONLINE') return 'REPAIR'
  if (!config.workTimeList?.length) return 'NO_WORK_TIME'
  if (!firstFreeSlot(config)) return 'FULL'
  if (config.chargeStatus === 'CHARGING') return 'CHARGING'
  return config.waitingNumber === 0 ? 'IDLE' : 'HAVE_ORDER'
}

/** The native app may wrap the status that it pushes in quotes. */
export const pushedStatus = (text: unknown) => String(text).replace(/"/g, '')

/** A sentence, or what stands before, in and after its coloured part. */
export type Tips = [before: string, coloured?: string, after?: string]

const withColour = (text: string, placeholder: string, value: string): Tips => {
  const [before, after] = text.split(`{${placeholder}}`)
  return [before, value, after]
}

/** Nobody ahead, so many, or the backend doesn't say. */
export function queueTips(ahead?: number | null): Tips {
  if (ahead == null) return [translation.robot_have_order]
  return ahead === 0 ? [translation.robot_details_arready_go] : withColour(translation.robot_front, 'front', ` ${ahead} `)
}

export const leaveTips = (time?: number) =>
  withColour(translation.robot_details_put_in, 'time', dateFormat([time, 'HH:mm:ss']) || translation.default_text)

/** When the order first came to a status. */
export const reachedAt = ({ orderHistoryDataList }: RobotAppointmentDetail, status: RobotAppointmentStatus) =>
  dateFormat([orderHistoryDataList?.find((entry) => entry.status === status)?.time, 'YYYY-MM-DD HH:mm:ss'])

const weekdays = ['', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日']
const nameOf = ({ weekday }: RobotWorkTime) => weekdays[weekday] ?? ''

const hoursOf = ({ workStartTime: start, workEndTime: end }: RobotWorkTime) =>
  start && end ? `${start}-${end}` : translation.default_text

/** One line for each run of days: 星期三至星期日 00:00-23:59. The days of a run may differ in their hours. */
export function workTimeText(entries?: RobotWorkTime[] | null): string {
  const runs: RobotWorkTime[][] = []
  entries?.forEach((entry, index) => {
    if (!index || entry.weekday - entries[index - 1].weekday > 1) runs.push([])
    runs[runs.length - 1].push(entry)
  })
  const lines = runs.map((run) => {
    const [first, last] = [nameOf(run[0]), nameOf(run[run.length - 1])]
    const hours = new Set(run.map(hoursOf))
    return `${first}${last === first ? '' : `至${last}`} ${[...hours].join(',')}\n`
  })
  return lines.length ? translation.robot_worktime + lines.join('') : ''
}

export interface DaySlots {
  /** 0 today, 1 tomorrow, 2 the day after. */
  day: number
  slots: RobotTimeSlot[]
}

/** The days that have slots. What began earlier counts as today's; what lies further ahead isn't offered. */
export function slotsByDay(slots: RobotTimeSlot[], now = new Date()): DaySlots[] {
  const dayOf = ({ appointmentStartTime }: RobotTimeSlot) =>
    [0, 1, 2].find((day) => appointmentStartTime < midnight(day + 1, now))
  return [0, 1, 2]
    .map((day) => ({ day, slots: slots.filter((slot) => isTimed(slot) && dayOf(slot) === day) }))
    .filter(({ slots }) => slots.length)
}
