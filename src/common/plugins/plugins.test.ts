import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { eventBus } from '@/core/event-bus'
import { store } from '@/core/store'
import { excJSAction } from './exc-js-action'
import { parseJson } from '@/common/helpers/parse-json'
import { authPlugin, dataPlugin, imagePlugin, keyboard, viewPlugin } from '.'

const exec = vi.fn()
const none = () => {}

beforeEach(() => {
  vi.stubGlobal('window', Object.assign(new EventTarget(), { cordova: { exec } }))
  vi.stubGlobal('document', new EventTarget())
})
afterEach(() => {
  vi.unstubAllGlobals()
  exec.mockReset()
})

describe('calls to the native app', () => {
  it.each<[() => void, string, string, unknown[]]>([
    [() => viewPlugin.finishView(), 'View', 'finishView', ['']],
    [() => viewPlugin.finishView([{ status: 0 }]), 'View', 'finishView', [{ status: 0 }]],
    [() => dataPlugin.saveDataToCache('seen', true), 'Data', 'saveDataToCache', [{ fileName: 'seen', data: 'true' }]],
    [() => dataPlugin.readDataFromCache('seen', none), 'Data', 'readDataFromCache', ['seen']],
    [() => dataPlugin.getErrInfoInLocalLanguage('7', none), 'Data', 'transError', [{ errorCode: '7' }]],
    [
      () => dataPlugin.getDeviceProperty('a', 1, 'light', none),
      'Data',
      'getDeviceProperty',
      [{ address: 'a', accessMode: 1, productId: '', deviceType: 'light' }],
    ],
    [() => authPlugin.getVerifyIsGueste(none), 'Auth', 'getVerifyIsGueste', ['']],
    [() => imagePlugin.getImages({ limit: 3 }, none), 'Image', 'getImages', ['{"limit":3}']],
    [() => imagePlugin.uploadImages([], none), 'Image', 'uploadImages', [[]]],
  ])('%s', (call, service, action, args) => {
    call()
    expect(exec.mock.calls[0].slice(2)).toEqual([service, action, args])
  })

  it('fails without the bridge only where a caller waits for it', () => {
    vi.stubGlobal('window', {})
    vi.spyOn(console, 'debug').mockImplementation(none)
    const fail = vi.fn()
    dataPlugin.getLocationInfo(none, fail)
    viewPlugin.finishView()
    expect(fail).not.toHaveBeenCalled()

    dataPlugin.readDataFromCache('seen', none, fail)
    authPlugin.getVerifyIsGueste(none, fail)
    imagePlugin.takePhotos(none, fail)
    viewPlugin.jumpToWXMiniProgram({ userName: '', path: '' }, none, fail)
    expect(fail.mock.calls.map(([text]) => text.split(': ')[1])).toEqual([
      'dataPlugin',
      'getVerifyIsGueste',
      'imagePlugin',
      'imagePlugin',
    ])
  })

  it('turns the keyboard messages into window events', () => {
    const heights: unknown[] = []
    window.addEventListener('native.keyboardshow', (event) => heights.push((event as never)['keyboardHeight']))
    window.addEventListener('native.hidekeyboard', () => heights.push('hidden'))
    keyboard.subscribe()
    const [send] = exec.mock.calls[0]
    send('S280')
    send('H')
    expect(heights).toEqual([280, 'hidden'])
  })
})

describe('calls from the native app', () => {
  it('takes the app context over', () => {
    const refreshed = vi.fn()
    eventBus.on('onRefresh', refreshed)
    excJSAction('updateRequestArgs', { token: 'fresh' })
    expect(store.appInfo).toEqual({ token: 'fresh' })
    expect(store.isLoadAppInfo).toBe(true)
    expect(refreshed).toHaveBeenCalledTimes(1)
  })

  it('closes the web view before it passes a push message on', () => {
    const closedBefore: boolean[] = []
    eventBus.on('onPushReceive', () => closedBefore.push(exec.mock.calls[0]?.[3] === 'finishView'))
    excJSAction('onPushReceive', {})
    expect(closedBefore).toEqual([true])
  })

  it('ignores what it does not know', () => {
    for (const action of ['unheard', 'constructor', 'toString']) expect(() => excJSAction(action)).not.toThrow()
    expect(exec).not.toHaveBeenCalled()
  })
})

it.each([
  ['{"a":1}', { a: 1 }],
  ['', 'fallback'],
  ['null', 'fallback'],
  ['<html>', 'fallback'],
  [undefined, 'fallback'],
  [[1], [1]],
])('reads the answer %j', (text, value) => {
  expect(parseJson<unknown>(text, 'fallback')).toEqual(value)
})
