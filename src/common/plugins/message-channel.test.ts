import { readFileSync } from 'node:fs'
import { runInNewContext } from 'node:vm'
import { describe, expect, it, vi } from 'vitest'

const script = readFileSync('public/bridge/message-channel.js', 'utf8')

interface NativeSide {
  exec: (...call: unknown[]) => void
  answer: (id: number, succeeded: boolean, value: unknown, moreWillFollow?: boolean) => void
  backButton: () => void
}

function load(surroundings: object) {
  const events: string[] = []
  const document = { dispatchEvent: (event: Event) => events.push(event.type) }
  const window = { ...surroundings } as { cordova?: NativeSide }
  runInNewContext(script, { window, document, Event })
  return { events, cordova: window.cordova! }
}

const postMessage = vi.fn()

describe.each([
  ['Android', { residentsApp: { postMessage } }],
  ['iOS', { webkit: { messageHandlers: { residentsApp: { postMessage } } } }],
])('on %s', (_, surroundings) => {
  it('brings each answer to its own call', () => {
    const { cordova, events } = load(surroundings)
    const [first, second, fail] = [vi.fn(), vi.fn(), vi.fn()]
    cordova.exec(first, null, 'Data', 'readDataFromCache', ['a'])
    cordova.exec(second, fail, 'Keyboard', 'init', [])
    expect(JSON.parse(postMessage.mock.lastCall![0])).toEqual({ id: 2, service: 'Keyboard', action: 'init', args: [] })

    cordova.answer(2, true, 'S280', true)
    cordova.answer(2, false, 'gone')
    cordova.answer(2, true, 'too late')
    cordova.answer(1, true, '[]')
    expect(second.mock.calls).toEqual([['S280']])
    expect(fail.mock.calls).toEqual([['gone']])
    expect(first.mock.calls).toEqual([['[]']])

    cordova.backButton()
    expect(events).toEqual(['deviceready', 'backbutton'])
  })
})

it('leaves a plain browser and a bridge of the native app alone', () => {
  expect(load({}).cordova).toBeUndefined()
  const cordova = { exec: () => {} }
  expect(load({ residentsApp: { postMessage }, cordova }).cordova).toBe(cordova)
})
