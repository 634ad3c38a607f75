/*
 * Checks the per-community cache behind `getConfigs`, with `http.get` fed from queued answers. The
 * cache lives in the module and outlasts each test, so `beforeEach` moves on to a new community
 * id; otherwise a list stored by one test would answer the next.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { http } from '@/api/http-engine'
import { store } from '@/core/store'
import community from './community-api'

const config = (configCode: string, name: string) => ({ id: name, configCode, name, values: {} })
const get = vi.spyOn(http, 'get')
/**
 * Queues one reply in the success envelope; each serves a single request, in the order queued.
 */
const answer = (result: unknown) => get.mockResolvedValueOnce({ code: '0', result })
let communities = 0

beforeEach(() => {
  get.mockReset()
  store.appInfo.asset = { communityId: `community ${++communities}` }
})

test('asks for a community\'s settings once and finds the last one of a code', async () => {
  answer({ elements: [config('A', 'first'), config('B', 'other'), config('A', 'last')] })
  expect(await community.getConfigs('A')).toMatchObject({ name: 'last' })
  expect(await community.getConfigs('missing')).toBeUndefined()
  expect(get).toHaveBeenCalledTimes(1)
})

test('keeps the settings of two communities apart', async () => {
  answer({ elements: [config('A', 'here')] })
  answer({ elements: [] })
  expect(await community.getConfigs('A')).toMatchObject({ name: 'here' })
  const home = store.appInfo.asset
  store.appInfo.asset = { communityId: 'elsewhere' }
  expect(await community.getConfigs('A')).toBeUndefined()
  store.appInfo.asset = home
  // Coming back to the first community is answered from its stored list, so no third reply is
  // queued.
  expect(await community.getConfigs('A')).toMatchObject({ name: 'here' })
  expect(get).toHaveBeenCalledTimes(2)
})

test('asks again after a failure or a reply without a list', async () => {
  get.mockRejectedValueOnce({ code: 'timeout' })
  await expect(community.getConfigs('A')).rejects.toMatchObject({ code: 'timeout' })
  answer(null)
  // The envelope reports success but holds no list, so the reply itself is thrown and the expected
  // code is '0'.
  await expect(community.getConfigs('A')).rejects.toMatchObject({ code: '0' })
  answer({ elements: [config('A', 'here')] })
  expect(await community.getConfigs('A')).toMatchObject({ name: 'here' })
})
