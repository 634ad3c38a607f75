/*
 * Checks when the device lookups answer from `store.appInfo` and when they go to the backend. Both
 * `http` methods are replaced by spies that resolve to 'asked', so that word in a result means a
 * request was made. The store is shared by the tests, which is why it is set afresh before each
 * one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '@/api/http-engine'
import { store } from '@/core/store'
import device from './device-api'

const known = { address: 'A', name: 'lamp', productId: '1' }
const post = vi.spyOn(http, 'post')
const get = vi.spyOn(http, 'get')

beforeEach(() => {
  // Without the reset, calls recorded in one test would count in the next and upset the call
  // assertions.
  post.mockReset().mockResolvedValue({ code: '0', result: 'asked' })
  get.mockReset().mockResolvedValue({ code: '0', result: 'asked' })
  store.appInfo.physicalDevice = [known]
  // Undefined stands for "the app has not said", which differs from an empty list.
  store.appInfo.irDevice = undefined
})

test('asks only for the devices that the native app does not know', async () => {
  expect((await device.getPhysicalDevices({ address: ['A'] })).result).toEqual({ physicalDevices: [known] })
  expect(post).not.toHaveBeenCalled()
  expect((await device.getPhysicalDevices({ address: ['B'] })).result).toBe('asked')
  expect(post).toHaveBeenCalledWith('/smarthome/physicalDevices', { address: ['B'] })
})

test('takes the native app\'s word that there are no infrared devices', async () => {
  expect((await device.getIrDevice()).result).toBe('asked')
  store.appInfo.irDevice = []
  expect((await device.getIrDevice()).result).toEqual({ elements: [] })
  // Two lookups but one request: the empty list answered the second.
  expect(get).toHaveBeenCalledTimes(1)
})
