import { afterEach, expect, it, vi } from 'vitest'
import type { WireRequest } from '@/api/transport'
import { answering } from '.'

afterEach(() => vi.useRealTimers())

const request = (url: string): WireRequest => ({
  method: 'GET',
  url,
  headers: {},
  signal: new AbortController().signal,
})

it('answers what it knows after 500 to 1,200 ms and hands everything else on', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('localStorage', { getItem: () => null })
  const network = vi.fn().mockResolvedValue({ status: 404, statusText: 'Not Found', body: '' })
  const send = answering(network)

  let reply
  send(request('http://localhost/users/housekeepers')).then((given) => (reply = given))
  await vi.advanceTimersByTimeAsync(499)
  expect(reply).toBeUndefined()
  await vi.advanceTimersByTimeAsync(701)
  expect(reply).toMatchObject({ status: 200, body: { code: '0' } })
  expect(network).not.toHaveBeenCalled()

  const unknown = request('http://localhost/users/unknown')
  await expect(send(unknown)).resolves.toMatchObject({ status: 404 })
  expect(network).toHaveBeenCalledWith(unknown)
})
