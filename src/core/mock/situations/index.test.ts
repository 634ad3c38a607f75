/*
 * Checks the situations from outside, by request and reply. A situation is chosen, requests are
 * asked one after another, and what an earlier one stored must show in a later reply. State lives
 * in a stubbed localStorage, renewed before each test, and pay plays the part of the cashier.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { answer } from '../answer'
import { choose, chosenReplies, pay, situations } from '.'

beforeEach(() => {
  const stored = new Map<string, string>()
  // A Map gives undefined for a missing key where Storage gives null. set is bound because it
  // fails when called without its map as this.
  vi.stubGlobal('localStorage', { getItem: (key: string) => stored.get(key) ?? null, setItem: stored.set.bind(stored) })
})

const ask = (request: string, body?: object) => {
  const [method, path] = request.split(' ')
  // Looks up the chosen replies on every call, so a choice or payment made between two requests
  // counts. Without a body, undefined is passed on instead of text.
  return answer(method, `https://estate.example.com${path}`, body && JSON.stringify(body), chosenReplies())
}
/**
 * Matches a list in which some element has these fields, whatever else it holds.
 */
const row = (match: object) => ({ result: { elements: expect.arrayContaining([expect.objectContaining(match)]) } })

// The last case names an unknown area: it adds no replies, so the usual paid order comes back.
it.each([
  ['Delivery robot', 'Free slots', 'GET /users/robot/appointment?page=0', row({ status: 'ORDER_FINISH' })],
  ['Delivery robot', 'On its way', 'GET /users/robot/appointment/1', { result: { status: 'ROBOT_ARRIVING' } }],
  ['Delivery robot', 'Offline', 'GET /users/robot/config', { result: { robotStatus: 'OFFLINE' } }],
  ['Payment orders', 'Invoice being issued', 'GET /users/bills/orders/7', { result: { billJPGUrl: null } }],
  ['Forum', 'Neighbours answer and vote', 'GET /users/forums/topics/1/comments?page=0', row({ replyUserNickName: '小满' })],
  ['Forum', 'Neighbours answer and vote', 'GET /users/forums/topics/3', { result: { id: '3' } }],
  ['Household applications', 'Can be decided', 'POST /users/identify/records/1:review', { code: '0' }],
  ['Gone', 'Gone', 'GET /users/bills/orders/7', { result: { orderStatus: 1 } }],
])('%s: %s', (area, situation, request, reply) => {
  choose({ [area]: situation })
  expect(ask(request)).toMatchObject(reply)
})

it('lists bookings by state, and lets one be paid for', () => {
  choose({ 'Clubhouse bookings': 'In every state, at a price' })
  const running = ask('GET /users/smartspace/appointments?page=0&appointmentStatusList=IN_USE&appointmentStatusList=FINISH')
  // Arrays must agree in length here, so this also proves that three rows came back: one in use
  // and two finished.
  expect(running).toMatchObject({ result: { elements: [{ id: '1', appointmentStatus: 'IN_USE' }, {}, {}] } })

  const created = ask('POST /users/smartspace/appointments') as { result: { smartspaceAppointmentId: string } }
  const booking = () => ask(`GET /users/smartspace/appointments/${created.result.smartspaceAppointmentId}`)
  expect(booking()).toMatchObject({ result: { appointmentStatus: 'WAIT_PAY', totalPrice: 12000 } })
  // Nothing but the payment lies between the two looks at the same booking.
  pay()
  expect(booking()).toMatchObject({ result: { appointmentStatus: 'WAIT_USED', payTime: expect.any(Number) } })
})

/**
 * A phone is sent along with these but not expected back by that name, since the reply calls it
 * mobilePhone.
 */
const visit = { name: '王小明', number: 5 }
const slot = { appointmentStartTime: 1e12, appointmentEndTime: 1e12 + 1 }
const newOrder = 'GET /users/bills/orders/20221109160500009'
const light = { address: 'a1', identifier: 'PowerSwitch' }

// Columns are the request, its body, the follow-up request, the expected part of its reply and,
// where needed, the follow-up's body.
it.each<[sent: string, body: object, asked: string, reply: object, query?: object]>([
  ['POST /users/inviteRecord', { ...visit, phone: '13900000009' }, 'GET /users/inviteRecord?page=0', row(visit)],
  ['PUT /users/gate/access/1:check', {}, 'GET /users/gate/access/1', { result: { status: 'PASSED_STATUS' } }],
  ['PUT /users/gate/access/1:cancel', {}, 'GET /users/gate/access?status=EXPIRED_STATUS', row({ id: '1' })],
  ['POST /users/robot/appointment', slot, 'GET /users/robot/appointment/1', { result: { startTime: 1e12 } }],
  ['POST /users/bills/orders', { totalAmount: '426864' }, newOrder, { result: { orderAmount: 426864, orderStatus: 0 } }],
  ['POST /users/smartspace/appointments', { appointmentBeginTime: 1e12 }, 'GET /users/smartspace/appointments/4', { result: { appointmentBeginTime: 1e12 } }],
  [
    'POST /smarthome/devices/a1/control',
    { ...light, value: '0' },
    'POST /smarthome/devices/properties/realtime',
    { result: { deviceProperty: expect.arrayContaining([expect.objectContaining({ identifier: 'PowerSwitch', value: '0' })]) } },
    { properties: [light] },
  ],
])('keeps what came with %s', (sent, body, asked, reply, query) => {
  // Takes the first situation of every area, so the order of their keys matters: 'Unpaid until
  // paid' has to stay first among the payment orders.
  choose(Object.fromEntries(Object.entries(situations).map(([area, replies]) => [area, Object.keys(replies)[0]])))
  expect(ask(sent, body)).toMatchObject({ code: '0' })
  expect(ask(asked, query)).toMatchObject(reply)
})

it('owes no bill twice', () => {
  choose({ 'Payment orders': 'Unpaid until paid' })
  const owed = () => (ask('GET /users/bills/properties') as { result: { elements: object[] } }).result.elements
  const [first, second] = owed()
  for (const bill of [first, second]) {
    ask('POST /users/bills/orders', { totalAmount: '1', billList: [bill] })
    // Placing an order does not settle its bill, which is owed until pay.
    expect(owed()).toContainEqual(bill)
    pay()
  }
  expect(owed()).toHaveLength(18)
  // The second order replaced the first in storage, so this fails if bills settled earlier are not
  // carried over.
  expect(owed()).not.toContainEqual(first)
})

it('opens each row as the record that it stands for', () => {
  choose({ Lists: 'Agree with what they open' })
  const open = (address: string) => ask(`GET ${address}`)
  // Certifications get a 1 before their id, so 13 is the one that the usual list calls 3.
  expect(open('/users/identify/records/13')).toMatchObject({ result: { verifyStatus: 3 } })
  expect(open('/users/members/2')).toMatchObject({ result: { name: '许文舟' } })
  expect(open('/users/workorders/5')).toMatchObject({ result: { status: 5 } })
  // The evaluation lies below the order's address and must not be answered with the order itself.
  expect(open('/users/workorders/5/evaluate')).toMatchObject({ result: { evaluateList: [{}] } })
})
