/*
 * Serves clubhouse bookings in many states, with times worked out at the moment of asking, so that
 * the one in use is still running. Creating a booking adds no row: it remembers the chosen times
 * and marks the order unpaid, and the WAIT_PAY row takes them over. Once the cashier has been
 * paid, that row reads WAIT_USED. List, detail and bill order agree because they ask the same
 * hasPaid.
 */
import type { PayOrder } from '@/api/model/payment-api'
import type { AppointmentRequest, AppointmentStatus, NewAppointment, SmartspaceAppointment, Valuation } from '@/api/model/smart-club-api'
import { ok, page } from '../envelope'
import { DAY, now } from '../moments'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'
import { hasPaid, order, remembered } from './chosen'
import { usual } from './usual'

const HALF_HOUR = 1_800_000

/** Begin and length in half hours from the running one. */
type State = [status: AppointmentStatus, begin: number, length: number, more?: Partial<SmartspaceAppointment>]

export const price = 12000

const cancelled = { cancelTime: now - DAY }
const refunding = { ...cancelled, refundSubmitTime: now - DAY / 2 }

/**
 * The position gives the id, so a row put in the middle renumbers those after it. A fourth value
 * is spread over the computed fields and wins.
 */
const states: State[] = [
  ['IN_USE', -1, 4],
  ['WAIT_USED', 1, 2],
  ['WAIT_USED', 48, 3],
  ['WAIT_PAY', 50, 2],
  ['WAIT_REVIEW', 96, 2],
  ['FINISH', -50, 2],
  ['FINISH', -100, 3, { commentStatus: 'ALREADY_COMMENT', commentTime: now - DAY }],
  ['NOT_USED', -60, 2],
  ['PAY_TIMEOUT', 20, 2, cancelled],
  ['CANCEL', 22, 2, cancelled],
  ['WAIT_REFUND', 24, 2, refunding],
  ['IN_REFUND', 26, 2, refunding],
  ['REFUND_SUCCESS', 28, 2, { ...refunding, refundTime: now, refundPrice: 10800, refundRatio: 10 }],
  ['REFUND_FAIL', 30, 2, { ...refunding, reviewReason: '场地已按预约准备，无法退款。' }],
]

/**
 * Index 3, hence booking '4', which is also the id that created hands out.
 */
const unpaid = states.findIndex(([status]) => status === 'WAIT_PAY')

function booking([status, begin, length, more]: State, index: number): SmartspaceAppointment {
  // Rounds down to the running half hour first: at 10:10 UTC the IN_USE row, with -1 and 4, lasts
  // from 9:30 to 11:30.
  const appointmentBeginTime = (Math.floor(Date.now() / HALF_HOUR) + begin) * HALF_HOUR
  const isPaid = index !== unpaid || hasPaid()
  // Just the unpaid row takes what was remembered. It is spread last, so that the sent times
  // replace the computed ones.
  const placed = index === unpaid ? remembered<SmartspaceAppointment>('order') : {}
  const createdTime = placed.createdTime ?? now - 2 * DAY
  return {
    ...usual<SmartspaceAppointment>('/users/smartspace/appointments/1'),
    id: String(index + 1),
    orderNo: `2023102710300000${index + 1}`,
    appointmentStatus: isPaid && status === 'WAIT_PAY' ? 'WAIT_USED' : status,
    appointmentBeginTime,
    appointmentEndTime: appointmentBeginTime + length * HALF_HOUR,
    createdTime,
    payTime: isPaid ? createdTime + 30_000 : undefined,
    remainingPaymentTime: now + 600_000 - Date.now(),
    totalPrice: price,
    ...more,
    ...placed,
  }
}

function listed({ url }: { url: string }) {
  const query = new URLSearchParams(url.split('?')[1])
  // A filter that is absent lets everything through, and a repeated one accepts any of its values.
  const isWanted = (name: string, value?: string) => !query.has(name) || query.getAll(name).includes(value ?? '')
  // Filtering comes after booking, so the row that was paid for is found under WAIT_USED and no
  // longer under WAIT_PAY.
  const rows = states
    .map(booking)
    .filter(({ appointmentStatus }) => isWanted('appointmentStatusList', appointmentStatus))
    .filter(({ commentStatus }) => isWanted('commentStatus', commentStatus))
  return page(rows, rows.length)
}

function detail({ url }: { url: string }) {
  const index = Number(/appointments\/(\d+)/.exec(url)![1]) - 1
  // An id beyond the rows borrows the first state but keeps its number: 40 comes back as id '40',
  // in use.
  return ok(booking(states[index] ?? states[0], index))
}

/**
 * The goods add up to the price, 10000 + 2000 = 12000, so they have to change together.
 */
const valuation: Valuation = {
  totalPrice: price,
  goodDataList: [
    { id: '1', name: '场地', price: 10000, type: 'SERVICE' },
    { id: '2', name: '饮用水', price: 2000, type: 'MATERIAL' },
  ],
}

const created: NewAppointment = {
  amount: price,
  orderId: '20231027103000001',
  requestSn: 'sn-20231027-0001',
  smartspaceAppointmentId: String(unpaid + 1),
}

const create: ReplyBuilder = (request) => {
  const { appointmentBeginTime, appointmentEndTime } = sent<AppointmentRequest>(request)
  // Clears an earlier payment as well, so the new booking starts unpaid.
  order({ appointmentBeginTime, appointmentEndTime, createdTime: Date.now() })
  return ok(created)
}

const inEveryState: CannedReply[] = [
  [
    'get',
    '/users/bills/orders/20231027{digits}',
    () => ok({ ...usual<PayOrder>('/users/bills/orders/1'), orderStatus: hasPaid() ? 1 : 0 }),
  ],
  ['get', '/users/smartspace/appointments/{digits}/renewalTime', ok({ renewalAppointmentTime: 60 })],
  ['get', '/users/smartspace/appointments/{digits}', detail],
  ['get', '/users/smartspace/appointments', listed],
  ['post', '/users/smartspace/appointments:valuation', ok(valuation)],
  ['post', '/users/smartspace/appointments{end}', create],
  ['post', '/users/smartspace/appointments', ok(created)],
  [
    'post',
    '/open/publics/access/qrcode:refresh',
    () => ok({ content: 'https://estate.example.com/door/1', expiredTime: Date.now() + 300_000 }),
  ],
]

export const bookings = { 'In every state, at a price': inEveryState }
