import type { RobotAppointmentDetail, RobotAppointmentStatus, RobotConfig, RobotTimeSlot } from '@/api/model/robot-api'
import { midnight } from '@/common/helpers/midnight'
import { ok, page } from '../envelope'
import type { CannedReply } from '../registry'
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

/** The newest order has the status; those before it are over. */
function robotWith(status: RobotAppointmentStatus, change: Partial<RobotConfig> = {}): CannedReply[] {
  const order = (): RobotAppointmentDetail => ({
    ...usual<RobotAppointmentDetail>('/users/robot/appointment/1'),
    id: '1',
    orderNo: '1',
    status,
    createdTime: Date.now() - HOUR / 4,
    startTime: Date.now() + HOUR / 4,
    endTime: Date.now() + HOUR,
    robotLeaveTime: Date.now() + HOUR / 3,
    waitNumber: 1,
    orderHistoryDataList: [
      { status, time: Date.now() },
      { status: 'ORDER_SUCCESS', time: Date.now() - HOUR / 4 },
    ],
  })
  const ended = (['ORDER_FINISH', 'ORDER_CANCELED', 'ROBOT_TAKE_TIMEOUT'] as const).map((was, index) => ({
    status: was,
    id: String(index + 2),
    orderNo: String(index + 2),
    createdTime: midnight(-1 - index) + 10 * HOUR,
  }))
  return [
    ['get', '/users/robot/config', () => ok({ ...config(), ...change })],
    ['get', '/users/robot/appointment/{digit}', () => ok(order())],
    ['get', '/users/robot/appointment', () => page([order(), ...ended.map((old) => ({ ...order(), ...old }))], 4)],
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
