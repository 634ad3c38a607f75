import type { CannedReply } from '../registry'
import { applications } from './applications'
import { bookings } from './bookings'
import { chosen } from './chosen'
import { devices } from './devices'
import { forum } from './forum'
import { lists } from './lists'
import { orders } from './orders'
import { robot } from './robot'

export { choose, pay } from './chosen'

/**
 * What a resident may meet in place of the usual replies, by area. The preview offers them; without it:
 * `localStorage.situations = '{"Delivery robot":"Free slots"}'`.
 */
export const situations: Record<string, Record<string, CannedReply[]>> = {
  Lists: lists,
  Devices: devices,
  'Delivery robot': robot,
  'Clubhouse bookings': bookings,
  'Payment orders': orders,
  Forum: forum,
  'Household applications': applications,
}

export const chosenReplies = () =>
  Object.entries(chosen()).flatMap(([area, situation]) => situations[area]?.[situation] ?? [])
