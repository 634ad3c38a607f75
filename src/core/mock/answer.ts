import { type CannedReply, createRegistry } from './registry'
import { apartments } from './replies/apartments'
import { carParks } from './replies/cars'
import { clubhouse } from './replies/clubhouse'
import { common } from './replies/common'
import { smartHome } from './replies/devices'
import { elevatorCalls } from './replies/elevators'
import { exitNotes } from './replies/exit-notes'
import { forum } from './replies/forum'
import { library } from './replies/library'
import { messages } from './replies/messages'
import { payments } from './replies/payments'
import { residents } from './replies/residents'
import { robot } from './replies/robot'
import { services } from './replies/services'
import { visitors } from './replies/visitors'
import { workOrders } from './replies/work-orders'

// Within an area the special addresses stand before the general ones; no area's address lies below another's.
const registry = createRegistry([
  ...apartments,
  ...carParks,
  ...clubhouse,
  ...common,
  ...smartHome,
  ...elevatorCalls,
  ...exitNotes,
  ...forum,
  ...library,
  ...messages,
  ...payments,
  ...residents,
  ...robot,
  ...services,
  ...visitors,
  ...workOrders,
])

const fresh = (_key: string, value: unknown) => (typeof value === 'function' ? value() : value)

/** Every list has one page, whatever counts it names: a screen that asks for more gets no rows twice. */
function endLists(url: string, { result }: { result?: Record<string, unknown> }) {
  if (!result || !/[?&]page=[1-9]/.test(url)) return
  for (const name of ['elements', 'fundOrderMessageList']) if (result[name]) result[name] = []
}

/**
 * The envelope that the debug backend answers a request with, or nothing when it doesn't know the address. Chosen
 * replies go before the usual ones.
 */
export function answer(method: string, url: string, body?: string, chosen: CannedReply[] = []): object | undefined {
  const reply = createRegistry(chosen).find(method, url) ?? registry.find(method, url)
  if (!reply) return undefined
  const envelope = JSON.parse(JSON.stringify(typeof reply === 'function' ? reply({ method, url, body }) : reply, fresh))
  endLists(url, envelope)
  return envelope
}
