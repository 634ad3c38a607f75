import type { Activity } from '@/api/model/activity-api'
import type { ExitNote, ExitNoteStatus } from '@/api/model/exit-note-api'
import type { BookLoan, ReaderCard } from '@/api/model/library-api'
import type { Smartspace } from '@/api/model/smart-club-api'
import type { WorkOrder, WorkOrderDetail } from '@/api/model/work-order-api'
import { midnight } from '@/common/helpers/midnight'
import { ok, page } from '../envelope'
import { DAY } from '../moments'
import { type CannedReply, named } from '../registry'
import { usual } from './usual'

const rowsOf = <T>(list: string) => usual<{ elements: T[] }>(list).elements

/** A row opens as the record that it stands for. */
const opened = (address: string, rows = () => rowsOf<{ id: unknown }>(address)): CannedReply => [
  'get',
  `${address}/{digits}{end}`,
  (request) => ok({ ...usual<object>(`${address}/1`), ...named(request, rows(), 'id') }),
]

const statuses: ExitNoteStatus[] = ['PENDING_STATUS', 'PASSED_STATUS', 'EXPIRED_STATUS']

const passes = () =>
  statuses.map((status, index): ExitNote => ({
    ...rowsOf<ExitNote>('/users/gate/access').find((pass) => pass.status === status)!,
    id: String(index + 1),
    createdTime: midnight(-index) + 1,
    effectTime: midnight(-index),
  }))

const requests = () => ['/users/identify/records', '/users/identify/member/records'].flatMap(rowsOf<{ id: string }>)

/** Each with the steps that lead to its state. */
const workOrders = () =>
  [1, 2, 3, 4, 5].flatMap((status) =>
    rowsOf<WorkOrder>(`/users/workorders?status=${status}`).map((order) => ({
      ...order,
      repairType: 1,
      supportEvaluate: status === 3,
      flowDtoList: usual<WorkOrderDetail>('/users/workorders/1').flowDtoList?.filter(
        (step) => step.status <= (status === 5 ? 1 : status),
      ),
    })),
  )

const activityStatuses: Activity['status'][] = ['NOT_STARTED', 'ALREADY_STARTED', 'END', 'CANCELED']

/** In how many days those of a status begin. Each lasts for eight. */
const beginnings = [5, -2, -20, 5]

function activities({ url }: { url: string }) {
  const status = activityStatuses[Number(/[?&]status=(\d)/.exec(url)?.[1])]
  const rows = rowsOf<Activity>('/users/activities')
    .filter((activity) => !status || activity.status === status)
    .map((activity) => {
      const startTime = midnight(beginnings[activityStatuses.indexOf(activity.status)]) + DAY / 2
      return { ...activity, startTime, endTime: activity.endTime && startTime + 8 * DAY }
    })
  return page(rows, rows.length)
}

const cards = () => rowsOf<ReaderCard>('/users/library/card').map((card, index) => ({ ...card, cardNo: `${1001 + index}` }))

function loans({ url }: { url: string }) {
  const card = cards().find(({ cardNo }) => url.includes(`cardNo=${cardNo}`)) ?? cards()[0]
  const rows = rowsOf<BookLoan>('/users/library/book/borrow/hold').slice(0, card.borrowedNumber ?? 0)
  return page(rows.map((loan) => ({ ...loan, cardNo: card.cardNo })), rows.length)
}

/** The first space is the one whose bookings are listed. */
const spaces = () =>
  rowsOf<Smartspace>('/users/smartspace').map((space) =>
    space.id === '1' ? { ...space, name: '羽毛球馆', location: '和风花园会所二层' } : space,
  )

const agreeing: CannedReply[] = [
  opened('/users/gate/access', passes),
  ['get', '/users/gate/access?', ({ url }) => page(passes().filter(({ status }) => url.includes(status)), 1)],
  opened('/users/identify/records', requests),
  opened('/users/members'),
  opened('/users/cars'),
  opened('/users/workorders', workOrders),
  ['get', '/users/workorders?page', () => page(workOrders(), 5)],
  opened('/users/smartspace/packages'),
  opened('/users/smartspace', spaces),
  ['get', '/users/smartspace?', () => page(spaces(), 2)],
  ['get', '/users/activities', activities],
  ['get', '/users/library/card', () => page(cards(), 4)],
  ['get', '/users/library/book/borrow/hold', loans],
]

export const lists = { 'Agree with what they open': agreeing }
