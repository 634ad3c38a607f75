/*
 * Checks which name and address stand for the hardware behind a device.
 */
import { expect, test } from 'vitest'
import { smartDeviceOf } from './smart-device'

/**
 * `productId` stays empty because `smartDeviceOf` doesn't read it.
 */
const unit = (address: string, name: string, parent?: string) => ({ address, name, parent, productId: '' })

test.each([
  ['a unit of its own', unit('a', 'Panel'), { name: 'Panel', address: 'a' }],
  ['an empty parent is none', unit('a', 'Panel', ''), { name: 'Panel', address: 'a' }],
  ['controlled by infrared: the last transmitter counts', unit('a', 'TV', 'ir'), { name: 'Second', address: 'ir' }],
  ['under another unit', unit('a', 'Key 1', 'p'), { name: 'Key 1', address: 'p', isUnitUnnamed: true }],
])('%s', (_, device, shown) => {
  // Two transmitters share an address to show that the later wins. The one without an address must
  // not match an empty parent.
  const infrared = [unit('ir', 'First'), unit('', 'Nameless'), unit('ir', 'Second'), unit('other', 'Other')]
  expect(smartDeviceOf(device, infrared)).toEqual(shown)
})
