/*
 * Checks the demonstration home from its tabs and displayed values to the query that opens a
 * device screen and the state that comes back from it. The air conditioner's steps and opening
 * settings are covered too. Session storage is replaced by a map that the tests can fill and
 * inspect.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { settingsFrom, stepTemperature } from './demo-air-condition'
import { createDemoHome, type DemoDevice, getDevicePropertiesBySession, getDeviceValue, queryOf, tabsOf } from './demo-home'
import { setLanguage } from '@/common/translation'

const stored = new Map<string, string>()
// `getItem` has to give null for a missing key, as the browser does, where a map gives undefined.
vi.stubGlobal('sessionStorage', {
  getItem: (key: string) => stored.get(key) ?? null,
  setItem: (key: string, value: string) => stored.set(key, value),
  removeItem: (key: string) => stored.delete(key),
})

// Room names are translated, so a test that switches the language would otherwise change what
// later ones see.
beforeEach(() => setLanguage('cn'))

test.each(['cn', 'en', 'zh-TW'])('every room has its own tab and devices in %s', async (language) => {
  await setLanguage(language)
  const tabs = tabsOf(createDemoHome())
  // Devices are matched to rooms by name: two rooms translated alike would show each other's
  // devices.
  expect(new Set(tabs.map(({ subtitle }) => subtitle)).size).toBe(4)
  expect(tabs.map(({ pageData }) => pageData.map(({ id }) => id))).toEqual([[1, 2, 3, 4, 5, 6], [1, 3], [2, 6], [4, 5]])
})

/**
 * Made while the module loads, before any `beforeEach`, so its room name is in the language in
 * force then.
 */
const airCondition = createDemoHome().deviceArray[2]

// Only the first property is shown: with null there, the '0' and '1' behind it don't count.
test.each<[Partial<DemoDevice>, string]>([
  [{}, '23°C'],
  [{ isOpen: false }, ''],
  [{ isOnline: false }, ''],
  [{ properties: [null, '0', '1'] }, ''],
  [{ type: 'light', properties: [40] }, '40%'],
  [{ type: 'light', properties: undefined }, ''],
])('the value of a device with %o', (changes, value) => {
  expect(getDeviceValue({ ...airCondition, ...changes })).toBe(value)
})

// Empty values, 0 and false among them, become null, and a short list is filled up to three.
test.each([
  [[23], [23, null, null]],
  [[25, '-1', '0'], [25, '-1', '0']],
  [[0, '', false], [null, null, null]],
  [undefined, [null, null, null]],
])('an air conditioner with properties %o opens with %o', (properties, settings) => {
  expect(queryOf({ ...airCondition, properties })).toEqual({
    address: 3,
    deviceId: 3,
    name: '客厅空调',
    zoneName: '客厅',
    isOnline: true,
    isOpen: true,
    temperature: settings[0],
    model: settings[1],
    fanSpeedLevel: settings[2],
  })
})

// The id '5' finds device 5 although it is text. An empty value list keeps the old properties; an
// unknown id, broken text or null changes nothing.
test.each([
  ['{"id":3,"isOpen":false,"value":[25,"1","2"]}', { 3: { isOpen: false, properties: [25, '1', '2'] } }],
  ['{"id":"5","isOpen":true}', { 5: { isOpen: true } }],
  ['{"id":3,"isOpen":true,"value":[]}', {}],
  ['{"id":7,"isOpen":false}', {}],
  ['{"id":3,"isOp', {}],
  ['null', {}],
])('what a device screen left as %s is taken over once', (record, changes: Record<number, object>) => {
  const { deviceArray } = createDemoHome()
  // Copies made before the call, which alters the devices in place.
  const expected = deviceArray.map((device) => ({ ...device, ...changes[device.id] }))
  stored.set('deviceProperties', record)
  getDevicePropertiesBySession(deviceArray)
  expect(deviceArray).toEqual(expected)
  // The record must be gone even when no device took it over.
  expect(stored.size).toBe(0)
})

test.each([
  [29, 1, 30],
  [30, 1, 30],
  [16, -1, 16],
] as const)('%s degrees, stepped by %i', (from, by, to) => {
  expect(stepTemperature(from, by)).toBe(to)
})

test.each([
  [{}, { temperature: undefined, mode: '-1', fanSpeed: '0', sweep: '10', hasSweep: false }],
  [{ temperature: '23', model: '', fanSpeedLevel: null, type: '73' }, { temperature: 23, mode: '-1', fanSpeed: '0', hasSweep: true }],
  [{ temperature: 23, model: '0', fanSpeedLevel: '3' }, { temperature: 23, mode: '0', fanSpeed: '3' }],
])('an air conditioner opened with %o', (query, settings) => {
  // A partial match, since the later rows leave out some settings.
  expect(settingsFrom(query)).toMatchObject(settings)
})
