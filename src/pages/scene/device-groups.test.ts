/*
 * Checks which devices a scene may use and how they are laid out under zones. Both tests build
 * their devices with one helper and compare plain lists of addresses or labels, so the order
 * counts as well as the content.
 */
import { expect, test } from 'vitest'
import { groupByZone, usableDevices } from './device-groups'
import type { Device } from '@/api/model/device-api'

const device = (address: string, more: Partial<Device>) => ({ id: address, address, name: address, type: 1, ...more })

/**
 * Protocols 0 and 1 can pass, while 2 and a missing protocol are refused under all three limits
 * below.
 */
const devices = [
  device('own', { protocol: 0 }),
  device('partner', { protocol: 1 }),
  device('camera', { protocol: 0, productId: '11000' }),
  device('foreign', { protocol: 2 }),
  device('unknown', {}),
]

test.each([
  [{}, ['own', 'partner', 'camera']],
  [{ isOwnOnly: true }, ['own', 'camera']],
  [{ isAbroad: true }, ['own', 'partner']],
])('usable with %o', (limits, addresses) => {
  expect(usableDevices(devices, limits).map(({ address }) => address)).toEqual(addresses)
})

test('devices stand under their zones, those without one first', () => {
  const zones = ['hall', 'attic', 'garage'].map((id) => ({ id, name: id }))
  // 'torn down' matches no zone, so 'lost' turns up nowhere. 'locked' is hidden by zoneEnable 0,
  // yet its zone 'hall' stays as a heading without rows.
  const placed = [
    device('lamp', { zoneId: 'garage' }),
    device('lost', { zoneId: 'torn down' }),
    device('nameless', { name: '' }),
    device('locked', { zoneId: 'hall', zoneEnable: 0 }),
  ]
  const shown = groupByZone(placed, zones).map(({ zone, rows }) => [zone?.id, ...rows.map(({ label }) => label)])
  expect(shown).toEqual([[undefined, 'nameless'], ['hall'], ['garage', 'lamp']])
})
