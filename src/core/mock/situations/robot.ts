/*
 * Plays the robot's backend for the mock, in one of several named situations. A situation gives
 * the newest order its status and may override parts of the config; three ended orders follow the
 * newest one. Calling or cancelling writes to the memory kept under 'robot', which the order
 * requests read back, so what the resident did there wins over the situation.
 */
import type { RobotAppointmentDetail, RobotAppointmentStatus, RobotConfig, RobotTimeSlot } from '@/api/model/robot-api'
import { midnight } from '@/common/helpers/midnight'
import { ok, page } from '../envelope'
import { now } from '../moments'
import { type CannedReply, named, type ReplyBuilder, sent } from '../registry'
import { remember, remembered } from './chosen'
import { usual } from './usual'

const HOUR = 3_600_000

/** Every full hour from 9 to 20 o'clock that is still to come, for three days. */
const slots = (): RobotTimeSlot[] =>
  [0, 1, 2]
    .flatMap((day) => Array.from({ length: 12 }, (_, index) => midnight(day) + (9 + index) * HOUR))
    .filter((start) => start > Date.now())
    .map((start, index) => ({
      appointmentStartTime: start,
      appointmentEndTime: start + HOUR / 2,
      remainingNumber: [2, 1, 0, 3][index % 4],
    }))

const config = (): RobotConfig => ({
  robotStatus: 'ONLINE',
  chargeStatus: 'UNCHARGED',
  currentPower: 82,
  waitingNumber: 0,
  workTimeList: [1, 2, 3, 4, 5, 6, 7].map((weekday) => ({ weekday, workStartTime: '09:00', workEndTime: '21:00' })),
  appointmentTimeList: slots(),
})

/**
 * Derives every time from the start, so that they agree. The order lasts half an hour and was
 * created a quarter of an hour before its start or before now, whichever is earlier: a past start
 * at 10:00 gives 09:45 and 10:30.
 */
function order(orderNo: string, status: RobotAppointmentStatus, startTime: number): RobotAppointmentDetail {
  const createdTime = Math.min(startTime, now) - HOUR / 4
  const endTime = startTime + HOUR / 2
  const called = { status: 'ORDER_SUCCESS' as const, time: createdTime }
  return {
    ...usual<RobotAppointmentDetail>('/users/robot/appointment/1'),
    id: orderNo,
    orderNo,
    status,
    createdTime,
    startTime,
    endTime,
    robotLeaveTime: endTime,
    waitNumber: 1,
    orderHistoryDataList: status === called.status ? [called] : [{ status, time: startTime }, called],
  }
}

const call: ReplyBuilder = (request) => {
  const { appointmentStartTime: startTime, appointmentEndTime: endTime } = sent<RobotTimeSlot>(request)
  // Keeps the slot under an order's field names, because newest() spreads it over one.
  remember('robot', { status: 'ORDER_SUCCESS', startTime, endTime, createdTime: Date.now() })
  return ok()
}

const cancel = () => {
  // Spreading the kept fields first saves the times of a called robot; only the status changes.
  remember('robot', { ...remembered('robot'), status: 'ORDER_CANCELED' })
  return ok()
}

/** Until the resident calls or cancels, the newest order has the status; those before it are over. */
function robotWith(status: RobotAppointmentStatus, change: Partial<RobotConfig> = {}): CannedReply[] {
  function newestStart() {
    // There is a first slot even late in the evening, since the next two days are still to come.
    if (status === 'ORDER_SUCCESS') return slots()[0].appointmentStartTime
    if (status === 'ORDER_FINISH') return midnight(-1) + 15 * HOUR
    // Rounds down to the running half hour: 14:47 UTC gives 14:30, so the visit is still going on.
    return Math.floor(Date.now() / (HOUR / 2)) * (HOUR / 2)
  }
  const ended = ['ORDER_FINISH', 'ORDER_CANCELED', 'ROBOT_TAKE_TIMEOUT'] as const
  function newest() {
    const called = remembered<RobotAppointmentDetail>('robot')
    // Status and start also pass through order(), so that the end and the history are worked out
    // from them before the kept fields go on top.
    return { ...order('1', called.status ?? status, called.startTime ?? newestStart()), ...called }
  }
  const orders = () => [
    newest(),
    ...ended.map((was, index) => order(String(index + 2), was, midnight(-2 - index) + 10 * HOUR)),
  ]
  return [
    ['get', '/users/robot/config', () => ok({ ...config(), ...change })],
    ['get', '/users/robot/appointment/{digit}', (request) => ok(named(request, orders(), 'orderNo'))],
    ['get', '/users/robot/appointment', () => page(orders(), 4)],
    ['post', '/users/robot/appointment', call],
    ['post', '/users/robot:cancelAppointment', cancel],
  ]
}

export const robot = {
  'Free slots': robotWith('ORDER_FINISH'),
  Booked: robotWith('ORDER_SUCCESS'),
  'On its way': robotWith('ROBOT_ARRIVING'),
  'At the door': robotWith('ROBOT_ARRIVED'),
  'Fully booked': robotWith('ORDER_FINISH', { appointmentTimeList: slots().map((slot) => ({ ...slot, remainingNumber: 0 })) }),
  Offline: robotWith('ORDER_FINISH', { robotStatus: 'OFFLINE' }),
}
