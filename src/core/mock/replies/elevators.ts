/*
 * Canned lift replies: the call route returns just the first lift, still as a list, while the
 * lookup returns all four.
 */
import type { Elevator } from '@/api/model/community-api'
import { countedApart, ok } from '../envelope'
import type { CannedReply } from '../registry'

/**
 * Ids pair with names by position, so both lists must grow together.
 */
const elevators: Elevator[] = ['1号梯', '2号梯', '3号梯（货梯）', '4号梯'].map((name, index) => ({
  id: ['10', '1222', '2223', '3888'][index],
  name,
}))

export const elevatorCalls: CannedReply[] = [
  ['post', '/users/publics/elevators:call', countedApart(elevators.slice(0, 1), '0', '2')],
  ['get', '/users/publics/elevators/onlineStatus', ok({ onlineStatus: 'ONLINE' })],
  ['get', '/users/publics/elevator', countedApart(elevators, '0', '2')],
]
