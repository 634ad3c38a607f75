/*
 * Decides whether a request goes to the backend, the gateway, an access controller or another
 * device on the local network, and rewrites path and body where the device uses other words.
 * `route` starts from the backend's answer and lays a device's `base` and `serial` over it. When
 * no device is found, the base stays the backend's and no serial is set.
 */
import type { AppInfo } from '@/core/app-info'
import { settings } from '@/settings'
import { join, liesOn } from './address'
import { acModifyUrlMap, acUrlRequest } from './baseurl-custom-api'
import { localApiRequest } from './local-api'
import { apiPath } from './path'
import type { RequestOptions } from './types'

export type Body = Record<string, unknown> | undefined

export interface Surroundings {
  app: AppInfo
  /** Address of a wireless access controller. */
  acIp?: string
  /** Serial number of the device on the local network that the app is looking at. */
  localSubDeviceAddress?: string | null
  deviceType?: string | null
}

export interface Route {
  base: string
  path: string
  body: Body
  /** Serial number of the gateway, controller or device on the local network; absent when the backend answers. */
  serial?: string
}

export const isText = (value: unknown): value is string => typeof value === 'string' && value !== ''

export const isSignedIn = (app: AppInfo) => isText(app.token)

const colouredLamp = '/smarthome/coloredLamp/physicalDevices'
const gatewayType = '53'

/**
 * Only an undefined `sn` becomes ''. An absent gateway gives undefined, which adds nothing when
 * spread into a route.
 */
const gateway = ({ gateway, sn = '' }: AppInfo) => (isText(gateway) ? { base: gateway, serial: sn } : undefined)

/**
 * An empty `acIp` gives way to the body's `_ip`. The serial falls back with `??`, so an empty
 * `_sn` is kept and doesn't fall back to `app.sn`.
 */
function controller({ app, acIp }: Surroundings, body: Body) {
  const base = acIp || body?._ip
  return base ? { base: String(base), serial: String(body?._sn ?? app.sn ?? '') } : undefined
}

function localDevice({ app, localSubDeviceAddress, deviceType }: Surroundings) {
  if (!localSubDeviceAddress) return undefined
  // For the gateway type the app's own serial is looked up instead of the sub-device's address.
  const wanted = deviceType === gatewayType ? app.sn : localSubDeviceAddress
  // If a serial is listed twice, `pop` takes the later entry.
  const device = app.localDevice?.filter(({ sn }) => sn === wanted).pop()
  return device && { base: device.location, serial: device.sn }
}

/** Devices on the local network have names of their own for some operations. */
function inDeviceTerms(path: string, body: Body): Pick<Route, 'path' | 'body'> {
  // The address moves into the path: with address 12 it becomes "/smarthome/devices/12/control".
  // This returns before the table of renamed endings is consulted.
  if (path.endsWith('/childs/control')) return { path: apiPath`/smarthome/devices/${body?.address}/control`, body }
  const renamed = acModifyUrlMap.find(([ending]) => path.endsWith(ending))?.[1] ?? path
  if (!path.endsWith('/childs/status/realtime')) return { path: renamed, body }
  const states = (body?.states ?? []) as { address: unknown }[]
  return { path: renamed, body: { ...body, address: states.map(({ address }) => address) } }
}

/** Where a request goes, and in which words. */
export function route(path: string, given: Body, options: RequestOptions, surroundings: Surroundings): Route {
  const { app, localSubDeviceAddress } = surroundings
  const server = app.server || settings.fallbackServer
  const atBackend = { base: server, path, body: given }
  if (!isSignedIn(app) || !liesOn(server, join(server, path))) return atBackend

  // The whole path is replaced, along with anything that followed the match, even when no gateway
  // is known and the backend answers.
  if (path.includes(colouredLamp)) return { ...atBackend, ...gateway(app), path: '/smarthome/physicalDevices' }

  const asksBinding = !given && path === '/smarthome/config/bindstatus'
  // This look-up comes without a body, so serial and address are taken from the options to let
  // `controller` find them.
  const body = asksBinding ? { _sn: options._sn, _ip: options._ip } : given
  if (acUrlRequest.some((ending) => path.endsWith(ending))) {
    const device = controller(surroundings, body) ?? localDevice(surroundings)
    // Only here are path and body reworded, so a request that finds no device reaches the backend
    // in its original words. For "/childs/status/realtime", states with addresses 1 and 2 add
    // `address: [1, 2]`.
    if (device) return { ...device, ...inDeviceTerms(path, body) }
  }
  // While a sub-device is being looked at, these paths go to the backend instead of the gateway.
  const isLocal = !localSubDeviceAddress && localApiRequest.some((part) => path.includes(part))
  return { ...atBackend, body, ...(isLocal && gateway(app)) }
}
