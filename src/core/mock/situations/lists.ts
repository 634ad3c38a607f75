/*
 * Makes lists and the records behind them tell the same story. Rows come from the usual replies,
 * are given ids, states and dates that fit together where needed, and carry the changes that
 * requests have made; a detail then lays the row with the requested id over the usual record. Rows
 * are worked out again for each request, so a revoked order shows as such in the list and in its
 * detail. A change is filed under the address of a list, which has to be the one that the reader
 * of the rows uses.
 */
import type { Activity } from '@/api/model/activity-api'
import type { CertificationRecord } from '@/api/model/apartment-api'
import type { MonthlyCar, ParkingLot } from '@/api/model/car-api'
import type { ExitNote, ExitNoteStatus } from '@/api/model/exit-note-api'
import type { BookLoan, ReaderCard } from '@/api/model/library-api'
import type { ClubPackage, Smartspace } from '@/api/model/smart-club-api'
import type { Invitation } from '@/api/model/visitor-api'
import type { WorkOrder, WorkOrderDetail } from '@/api/model/work-order-api'
import { midnight } from '@/common/helpers/midnight'
import { ok, page } from '../envelope'
import { DAY } from '../moments'
import { type CannedReply, named, type ReplyBuilder, sent } from '../registry'
import { price } from './bookings'
import { change, changed, changing, listed, rowsOf } from './rows'
import { usual } from './usual'

/** A row opens as the record that it stands for. */
const opened = (address: string, rows = () => rowsOf<{ id: unknown }>(address)): CannedReply => [
  'get',
  `${address}/{digits}{end}`,
  (request) => ok({ ...usual<object>(`${address}/1`), ...named(request, rows(), 'id') }),
]

const statuses: ExitNoteStatus[] = ['PENDING_STATUS', 'PASSED_STATUS', 'EXPIRED_STATUS']

/**
 * One pass per status, with ids '1' to '3' and dates going back from today. Changes are applied
 * after that, so checking pass 1 turns it from pending to passed under the same id.
 */
const passes = () =>
  changed(
    '/users/gate/access',
    statuses.map((status, index): ExitNote => ({
      ...listed<ExitNote>('/users/gate/access').find((pass) => pass.status === status)!,
      id: String(index + 1),
      createdTime: midnight(-index) + 1,
      effectTime: midnight(-index),
    })),
  )

/** One address opens these and the applications to the household, so no two may share an id. */
const certifications = () =>
  listed<CertificationRecord>('/users/identify/records').map((record) => ({ ...record, id: `1${record.id}` }))

/**
 * Both kinds open at one address: certification '3' is found as '13', while applications keep
 * their own ids.
 */
const requests = () => [...certifications(), ...rowsOf('/users/identify/member/records')]

/** Each with the steps that lead to its state. */
const workOrders = () =>
  changed(
    '/users/workorders',
    [1, 2, 3, 4, 5].flatMap((status) => listed<WorkOrder>(`/users/workorders?status=${status}`)),
  ).map((order) => ({
    ...order,
    repairType: 1,
    supportEvaluate: order.status === 3,
    flowDtoList: usual<WorkOrderDetail>('/users/workorders/1').flowDtoList?.filter(
      ({ status }) => status <= (order.status === 5 ? 1 : order.status),
    ),
  }))

/**
 * Filters after changes: revoking order 2 sets its status to 5, so it moves to that tab and its
 * steps shrink to those of status 1. Without a status in the address, all orders are listed.
 */
function workOrdersOf({ url }: { url: string }) {
  const status = /[?&]status=(\d)/.exec(url)?.[1]
  const rows = workOrders().filter((order) => !status || order.status === Number(status))
  return page(rows, rows.length)
}

/**
 * The address gives a position in this array, so status=2 asks for END; beginnings follows the
 * same order.
 */
const activityStatuses: Activity['status'][] = ['NOT_STARTED', 'ALREADY_STARTED', 'END', 'CANCELED']

/** In how many days those of a status begin. Each lasts for eight. */
const beginnings = [5, -2, -20, 5]

function activities({ url }: { url: string }) {
  // Without a status the index is NaN, which finds nothing, and the filter then lets everything
  // through.
  const status = activityStatuses[Number(/[?&]status=(\d)/.exec(url)?.[1])]
  const rows = listed<Activity>('/users/activities')
    .filter((activity) => !status || activity.status === status)
    .map((activity) => {
      // Noon of the day: an activity already started began two days ago and ends in six, and one
      // that is over ended twelve days ago.
      const startTime = midnight(beginnings[activityStatuses.indexOf(activity.status)]) + DAY / 2
      // An activity that has no end time stays without one.
      return { ...activity, startTime, endTime: activity.endTime && startTime + 8 * DAY }
    })
  return page(rows, rows.length)
}

/**
 * Numbers the cards from 1001, so that loans can tell them apart by the address.
 */
const cards = () => listed<ReaderCard>('/users/library/card').map((card, index) => ({ ...card, cardNo: `${1001 + index}` }))

function loans({ url }: { url: string }) {
  // An unknown or absent card number falls back to the first card, so the usual list must hold at
  // least one.
  const card = cards().find(({ cardNo }) => url.includes(`cardNo=${cardNo}`)) ?? cards()[0]
  // Cuts the loans to the number that the card states, and to none if it states nothing.
  const rows = listed<BookLoan>('/users/library/book/borrow/hold').slice(0, card.borrowedNumber ?? 0)
  return page(rows.map((loan) => ({ ...loan, cardNo: card.cardNo })), rows.length)
}

/** The first space is the one whose bookings are listed. */
const spaces = () =>
  listed<Smartspace>('/users/smartspace').map((space) => ({
    ...space,
    ...(space.id === '1' && { name: '羽毛球馆', location: '和风花园会所二层' }),
    packageDataList: space.packageDataList?.map((offer) => ({ ...offer, price })),
  }))

/**
 * The same price as in the bookings and their valuation, so that the amount stays the same on the
 * way to paying.
 */
const packages = () => listed<ClubPackage>('/users/smartspace/packages').map((offer) => ({ ...offer, price }))

const invite: ReplyBuilder = ({ url, body = '' }) => {
  // The time in milliseconds replaces the canned id, so invitations made one after another stay
  // separate rows.
  const invitation = { ...usual<Invitation>(url, body), id: Date.now(), createTime: Date.now() }
  change('/users/inviteRecord', invitation.id, invitation)
  return ok(invitation)
}

/** Under an id that the usual rules of recharging know. */
const register: ReplyBuilder = (request) => {
  const { parkId, carNumber = '' } = sent<{ parkId: string; carNumber: string }>(request)
  // The request gives the lot by id, but the car shows it by name; an unknown lot leaves the name
  // empty.
  const parkingName = listed<ParkingLot>('/users/parkings').find(({ id }) => id === parkId)?.name ?? ''
  const car: MonthlyCar = { id: '9', carNumber, parkingName, remainderDay: 0 }
  change('/users/cars', car.id, car)
  return ok(car)
}

/**
 * Reads the rows again on each request, so the total follows additions and deletions.
 */
const whole = (list: string): CannedReply => ['get', `${list}?`, () => page(rowsOf(list), rowsOf(list).length)]

/**
 * The functions given to changing return the fields to lay over a row, or null where it is deleted
 * or unbound.
 */
const agreeing: CannedReply[] = [
  opened('/users/gate/access', passes),
  ['get', '/users/gate/access?', ({ url }) => page(passes().filter(({ status }) => url.includes(status)), 1)],
  opened('/users/identify/records', requests),
  ['get', '/users/identify/records?', () => page(certifications(), 3)],
  changing('put', '/users/gate/access/{id}:check', '/users/gate/access', () => ({ status: 'PASSED_STATUS' })),
  changing('put', '/users/gate/access/{id}:cancel', '/users/gate/access', () => ({ status: 'EXPIRED_STATUS' })),
  opened('/users/members'),
  whole('/users/members'),
  changing('delete', '/users/members/{id}', '/users/members', () => null),
  opened('/users/cars'),
  whole('/users/cars'),
  ['post', '/users/cars{end}', register],
  changing('delete', '/users/cars/{id}', '/users/cars', () => null),
  ['get', '/users/userAssets', () => page(rowsOf('/users/userAssets'), 9)],
  changing('post', '/users/assets/{id}:unbind', '/users/userAssets', () => null),
  whole('/users/inviteRecord'),
  changing('post', '/users/inviteRecord/{id}:cancel', '/users/inviteRecord', () => ({ status: 2 })),
  ['post', '/users/inviteRecord', invite],
  opened('/users/workorders', workOrders),
  ['get', '/users/workorders?', workOrdersOf],
  changing('post', '/users/workorders/{id}:revoke', '/users/workorders', () => ({ status: 5 })),
  changing('post', '/users/workorders/{digits}/evaluate', '/users/workorders', () => ({ status: 4 })),
  changing('post', '/users/workorders/{id}:activate', '/users/workorders', () => ({ status: 1 })),
  opened('/users/smartspace/packages', packages),
  ['get', '/users/smartspace/packages?', () => page(packages(), 2)],
  opened('/users/smartspace', spaces),
  ['get', '/users/smartspace?', () => page(spaces(), 2)],
  ['get', '/users/activities', activities],
  ['get', '/users/library/card', () => page(cards(), 4)],
  ['get', '/users/library/book/borrow/hold', loans],
]

export const lists = { 'Agree with what they open': agreeing }
