/*
 * Serves the delivery robot: its state, its bookable times and its appointments. Times are random
 * but drawn in batches and sorted, so that start, end and history follow one another in a sensible
 * order. Everything is drawn once at load, which keeps state and orders the same from one request
 * to the next. Booking, cancelling and deleting are answered without changing them.
 */
import type { RobotAppointmentDetail, RobotAppointmentStatus, RobotConfig, RobotTimeSlot } from '@/api/model/robot-api'
import { ok } from '../envelope'
import { DAY, dayAfterTomorrow, today, tomorrow } from '../moments'
import { digits, getRandomTimestamp, pick, whole } from '../random'
import type { CannedReply } from '../registry'
import { apartmentName, community, maskedPhone } from './places'

/** Moments of one day in the order in which they come. */
const moments = (count: number, from: Date, to: Date) =>
  Array.from({ length: count }, () => getRandomTimestamp(from, to)).sort((a, b) => a - b)

/**
 * Draws two moments per slot and pairs neighbours after sorting: two slots take moments 0 and 1,
 * then 2 and 3. No slot ends before it starts or runs into the next. All have nothing remaining.
 */
const fullSlots = (count: number, from: Date, to: Date): RobotTimeSlot[] => {
  const times = moments(count * 2, from, to)
  return Array.from({ length: count }, (_, index) => ({
    appointmentStartTime: times[index * 2],
    appointmentEndTime: times[index * 2 + 1],
    remainingNumber: 0,
  }))
}

/**
 * Serves both as the pool for a random status and as the sequence of the order history.
 */
const statuses: RobotAppointmentStatus[] = [
  'ORDER_SUCCESS',
  'ORDER_CANCELED',
  'ROBOT_ARRIVING',
  'ROBOT_ARRIVED',
  'ROBOT_TAKE_TIMEOUT',
  'ORDER_FINISH',
  'ABNORMAL',
]

/**
 * The three fields for which there is no default are required; the rest may override what the
 * order function fills in.
 */
type Order = Pick<RobotAppointmentDetail, 'id' | 'orderNo' | 'status'> & Partial<RobotAppointmentDetail>

/**
 * Three sorted moments give creation, start and end in that order. The given fields are spread
 * last, so they win over the defaults.
 */
function order(more: Order): RobotAppointmentDetail {
  const [createdTime, startTime, endTime] = moments(3, today, tomorrow)
  return {
    bookerName: '林小满',
    bookerId: '1',
    apartmentName,
    communityName: community.communityName,
    createdTime,
    startTime,
    endTime,
    ...more,
  }
}

/**
 * All listed orders share id and number '1' and differ in times and status.
 */
const listed = (more: Pick<Order, 'status' | 'robotLeaveTime'>) =>
  order({ id: '1', orderNo: '1', mobilePhone: maskedPhone, verifyCode: '1', ...more })

const [robotLeaveTime] = moments(1, today, tomorrow)
/**
 * One moment per status, already sorted, so the history in the detail never steps back in time.
 */
const historyTimes = moments(statuses.length, today, tomorrow)

const detail = order({
  id: digits(1),
  orderNo: digits(5),
  robotLeaveTime,
  status: 'ROBOT_ARRIVED',
  verifyCode: whole(1000, 9999),
  waitNumber: whole(0, 9),
  orderHistoryDataList: statuses.map((status, index) => ({ status, time: historyTimes[index] })),
})

/**
 * Working days leave out weekday 2. The slots cover three days with 3, 3 and 2 entries, and the
 * end of the third day is computed by adding a day, as there is no ready name for it.
 */
const config: RobotConfig = {
  robotStatus: pick(['ONLINE', 'OFFLINE', 'ABNORMAL']),
  chargeStatus: pick(['CHARGING', 'UNCHARGED']),
  currentPower: whole(0, 99),
  workTimeList: [1, 3, 4, 5, 6, 7].map((weekday) => ({ weekday, workStartTime: '00:00', workEndTime: '23:59' })),
  appointmentTimeList: [
    ...fullSlots(3, today, tomorrow),
    ...fullSlots(3, tomorrow, dayAfterTomorrow),
    ...fullSlots(2, dayAfterTomorrow, new Date(dayAfterTomorrow.getTime() + DAY)),
  ],
}

/**
 * The first order has a random status and the same leave time as the detail; the other three are
 * successful and have no leave time.
 */
const orders = [
  listed({ status: pick(statuses), robotLeaveTime }),
  ...Array.from({ length: 3 }, () => listed({ status: 'ORDER_SUCCESS' })),
]

export const robot: CannedReply[] = [
  ['get', '/users/robot/appointment/{digit}', ok(detail)],
  [
    'get',
    '/users/robot/appointment',
    ok({ elements: orders, totalPages: 1, page: { size: '0', totalElements: '0', totalPages: '2', currentPage: '1' } }),
  ],
  ['get', '/users/robot/config', ok(config)],
  ['post', '/users/robot/appointment', ok()],
  ['post', '/users/robot:cancelAppointment', ok()],
  ['delete', '/users/robot/appointment/{id}', ok()],
]
