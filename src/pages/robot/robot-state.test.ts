/*
 * Pins down the rules of `robot-state`: which card state wins, how queue and working hours are
 * worded, and which day a slot falls on. The card cases start from `idle`, an online robot with a
 * free slot, and override only the fields in question.
 */
import { expect, it } from 'vitest'
import { cardState, queueTips, slotsByDay, workTimeText } from './robot-state'
import type { RobotConfig } from '@/api/model/robot-api'

/**
 * The times 1 and 2 need only be truthy, since `isTimed` takes null as lacking.
 */
const slot = (remainingNumber: number | null, appointmentStartTime: number | null = 1) =>
  ({ appointmentStartTime, appointmentEndTime: 2, remainingNumber }) as RobotConfig['appointmentTimeList'][number]
const day = (weekday: number, workStartTime = '00:00') => ({ weekday, workStartTime, workEndTime: '23:59' })
const idle: RobotConfig = {
  robotStatus: 'ONLINE',
  chargeStatus: 'UNCHARGED',
  currentPower: 80,
  waitingNumber: 0,
  workTimeList: [day(1)],
  appointmentTimeList: [slot(0), slot(1)],
}

// Rows with two reasons show which is asked first: FULL beats CHARGING, CHARGING beats a queue of
// 2, and lacking working hours beat lacking slots.
it.each([
  ['IDLE', {}],
  ['HAVE_ORDER', { waitingNumber: 2 }],
  ['HAVE_ORDER', { waitingNumber: null }],
  ['CHARGING', { chargeStatus: 'CHARGING', waitingNumber: 2 }],
  ['FULL', { appointmentTimeList: [slot(0)], chargeStatus: 'CHARGING' }],
  ['FULL', { appointmentTimeList: [] }],
  ['IDLE', { appointmentTimeList: [slot(null)] }],
  ['FULL', { appointmentTimeList: [slot(1, null)] }],
  ['NO_WORK_TIME', { workTimeList: null }],
  ['NO_WORK_TIME', { workTimeList: [], appointmentTimeList: [] }],
  ['OFFLINE', { robotStatus: 'OFFLINE' }],
  ['REPAIR', { robotStatus: 'LOST' }],
] as const)('says %s when %j', (state, changes) => {
  // A cancelled order isn't active, so the config decides.
  expect(cardState({ status: 'ORDER_CANCELED' }, { ...idle, ...changes } as RobotConfig)).toBe(state)
})

it('goes by the newest order while that is active', () => {
  expect(cardState({ status: 'ROBOT_ARRIVED' }, { ...idle, robotStatus: 'OFFLINE' })).toBe('ROBOT_ARRIVED')
  expect(cardState(undefined, undefined)).toBe('NO_WORK_TIME')
})

it('words the queue', () => {
  expect([null, 0, 3].map((ahead) => queueTips(ahead))).toEqual([
    ['机器人正在服务其他住户'],
    ['机器人即将出发'],
    ['前面还有', ' 3 ', '单'],
  ])
})

it('writes working hours a run of days, and each range once', () => {
  // From 1 to 3 is a step of 2 and opens a new run; the repeated 3 and the steps of 1 up to 7 stay
  // in one.
  expect(workTimeText([1, 3, 3, 4, 5, 6, 7].map((weekday) => day(weekday)))).toBe(
    '服务时间：星期一 00:00-23:59\n星期三至星期日 00:00-23:59\n',
  )
  expect(workTimeText([day(2), day(2, '12:00')])).toBe('服务时间：星期二 00:00-23:59,12:00-23:59\n')
  for (const none of [[], null, undefined]) expect(workTimeText(none)).toBe('')
})

it('offers the slots of three days, in days that have some', () => {
  // December 31, 22:00. Dates 33 and 34 roll over to January 2 and 3, so midnight of January 3 is
  // the first moment no longer offered.
  const now = new Date(2026, 11, 31, 22)
  const at = (date: number, hour: number) => slot(1, new Date(2026, 11, date, hour).getTime())
  const slots = [at(30, 9), at(31, 23), at(33, 0), at(33, 23), at(34, 0)]
  expect(slotsByDay(slots, now)).toEqual([
    { day: 0, slots: slots.slice(0, 2) },
    { day: 2, slots: slots.slice(2, 4) },
  ])
})
