/*
 * Covers a resident's monthly parking: finding lots, registering cars and prolonging a rental.
 * Prolonging leads from a car's rules to one of their options, whose number and unit go to
 * `getUersCarAmount` for a price and, with the label and the payment choice, to
 * `createUersCarOrder` for the order.
 */
import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { Id, PagedResult, Paging, Time } from '@/api/types'
import type { NewPayOrder } from './payment-api'

export interface ParkingLot {
  id: string
  code?: string
  name: string
}

export interface MonthlyCar {
  id: string
  carNumber: string
  parkingName: string
  /** End of the paid rental. */
  expireTime?: Time
  /**
   * Comes as a number or as text; convert it before doing sums, since `'3' + 1` is `'31'`.
   */
  remainderDay?: number | string
}

export interface RechargeRule {
  id: Id
  rechargeOption?: RechargeOption[]
}

/** Number and unit go back as they came. */
export interface RechargeOption {
  rechargeNumber: Id
  rechargeUnit: Id
  rechargeLabel: string
}

export interface RechargeQuote {
  /** The price in fen, whatever the name says. */
  rechargeNumber: number
  beginTime: string
  endTime: string
}

export type ParkingQuery = Paging & { name?: string; communityId?: string; longitude?: Id; latitude?: Id }

/**
 * Picked from `RechargeOption` so that number and unit keep its types; `ruleId` may be left out,
 * `carId` may not.
 */
export type Recharge = Pick<RechargeOption, 'rechargeNumber' | 'rechargeUnit'> & { carId: string; ruleId?: Id }

export default {
  getParkings: (params: ParkingQuery) => http.get<PagedResult<ParkingLot>>('/users/parkings', { params }),
  getUersCarRecord: (params: Paging) => http.get<PagedResult<MonthlyCar>>('/users/cars', { params }),
  getUersCarInfo: (id: string) => http.get<MonthlyCar>(apiPath`/users/cars/${id}`),
  getUersCarRules: (id: string) => http.get<RechargeRule>(apiPath`/users/cars/${id}/rules/recharge`),
  createUersCarOrder: (params: Recharge & { rechargeLabel: string; payMode: number; payMethod: number }) =>
    http.post<NewPayOrder>('/users/cars/order', params),
  rechargeUserCarOrder: (id: string) => http.post(apiPath`/users/cars/order/${id}:recharge`),
  createUersCar: (params: { parkId: string; carNumber: string }) =>
    http.post<MonthlyCar>('/users/cars', params),
  // Sent as a POST, so the choice travels in the body and not in the query.
  getUersCarAmount: (params: Recharge) => http.post<RechargeQuote>('/users/cars:calculateAmount', params),
  deleteUersCarParking: (id: string) => http.delete(apiPath`/users/cars/${id}`),
}
