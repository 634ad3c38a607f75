import { beforeEach, expect, it, vi } from 'vitest'
import { answer } from '../answer'
import { choose, chosenReplies, pay } from '.'

beforeEach(() => {
  const stored = new Map<string, string>()
  vi.stubGlobal('localStorage', { getItem: (key: string) => stored.get(key) ?? null, setItem: stored.set.bind(stored) })
})

const ask = (request: string) => {
  const [method, path] = request.split(' ')
  return answer(method, `https://estate.example.com${path}`, undefined, chosenReplies())
}
const row = (match: object) => ({ result: { elements: expect.arrayContaining([expect.objectContaining(match)]) } })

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
  expect(running).toMatchObject({ result: { elements: [{ id: '1', appointmentStatus: 'IN_USE' }, {}, {}] } })

  const created = ask('POST /users/smartspace/appointments') as { result: { smartspaceAppointmentId: string } }
  const booking = () => ask(`GET /users/smartspace/appointments/${created.result.smartspaceAppointmentId}`)
  expect(booking()).toMatchObject({ result: { appointmentStatus: 'WAIT_PAY', totalPrice: 12000 } })
  pay()
  expect(booking()).toMatchObject({ result: { appointmentStatus: 'WAIT_USED', payTime: expect.any(Number) } })
})
