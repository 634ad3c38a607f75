import { createRegistry } from './registry'
import { common } from './replies/common'
import { smartHome } from './replies/devices'
import { workOrders } from './replies/work-orders'

const registry = createRegistry([...common, ...smartHome, ...workOrders])

const fresh = (_key: string, value: unknown) => (typeof value === 'function' ? value() : value)

/** The envelope that the debug backend answers a request with, or nothing when it doesn't know the address. */
export function answer(method: string, url: string, body?: string): object | undefined {
  const reply = registry.find(method, url)
  if (!reply) return undefined
  return JSON.parse(JSON.stringify(typeof reply === 'function' ? reply({ method, url, body }) : reply, fresh))
}
