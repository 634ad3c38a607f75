/*
 * Carries each call made through `http` to the wire and judges the reply. `send` wraps `request`,
 * which picks the target with `route`, lets `transfer` build the address, headers and body and
 * wait for the answer, and then either returns the reply's body or throws. Whatever is thrown sets
 * `store.hasFailedRequest` on its way to the caller, so a promise that resolves means code '0' or
 * a call marked `exceptAuth` that got a 2xx status.
 */
import { isDebugModel } from '@/core/config'
import { endRequest, setBadRequest, startRequest, store } from '@/core/store'
import { join, liesOn } from './address'
import { errorRes, explainCode, explainStatus, lost } from './failures'
import { contextHeaders, type Headers, localHeaders, signatureHeaders, signInHeaders } from './headers'
import { queryText } from './query'
import { type Body, isSignedIn, type Route, route } from './routing'
import { transport, type WireReply, type WireRequest } from './transport'
import type { ApiResponse, RequestOptions } from './types'
import { isQuiet } from './url-white-list'

type Method = WireRequest['method']

const timeOut = 20_000

/** Queries, bodies and replies carry codes, passwords and identity data: a release build never writes them. */
function trace(method: Method, path: string, outcome: unknown, content?: unknown) {
  const line = [method, path.split('?')[0], outcome]
  console.debug(...line, ...(isDebugModel && content !== undefined ? [content] : []))
}

/**
 * A signed-out request gets the context headers plus a signature derived from them and returns
 * early, even when the route has a serial. A signed-in one gets the account headers, and the local
 * ones if there is a serial.
 */
async function headersFor({ base, path, body, serial }: Route): Promise<Headers> {
  const app = store.appInfo
  const signedIn = isSignedIn(app)
  // Most requests need no digest, so the first screen doesn't wait for it.
  const md5 = signedIn && serial === undefined ? undefined : (await import('js-md5')).md5
  // One timestamp serves both the context and the local headers, so the two agree.
  const now = String(Date.now())
  const headers = contextHeaders(app, now)
  if (!signedIn) return { ...headers, ...signatureHeaders(headers, md5!) }
  // When the joined address doesn't lie on `base`, the account headers are left out unless the
  // route has a serial.
  const isOurs = serial !== undefined || liesOn(base, join(base, path))
  return {
    ...headers,
    ...(isOurs && signInHeaders(app, path, body)),
    ...(serial !== undefined && localHeaders(serial, now, md5!)),
  }
}

async function transfer(method: Method, target: Route, options: RequestOptions): Promise<WireReply> {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeOut)
  const query = method === 'GET' && queryText(options.params)
  // A path that already has a query is extended: `/a?x=1` with `y=2` ends in `?x=1&y=2`, while
  // `/a` gets `?y=2`.
  const url = join(target.base, target.path) + (query ? (target.path.includes('?') ? '&' : '?') + query : '')
  const body = method === 'GET' || !target.body ? undefined : JSON.stringify(target.body)
  const extra = Object.entries(options.headers ?? {}).map(([name, value]) => [name, String(value)])
  try {
    // Later spreads win, so a caller's header can replace the content type but not one that
    // `headersFor` sets under the same name.
    const headers = {
      ...(body && { 'Content-Type': 'application/json' }),
      ...Object.fromEntries(extra),
      ...(await headersFor(target)),
    }
    // Awaited here so that the timer keeps running until the reply is in; a bare return would
    // reach `finally` and clear it at once.
    return await transport({ method, url, headers, body, signal: abort.signal })
  } finally {
    clearTimeout(timer)
  }
}

const isRecord = (value: unknown): value is ApiResponse =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

async function request<T>(method: Method, path: string, given?: unknown, options: RequestOptions = {}) {
  const target = route(path, given as Body, options, {
    app: store.appInfo,
    acIp: store.ac.acIp,
    localSubDeviceAddress: sessionStorage.getItem('localSubDeviceAddress'),
    deviceType: sessionStorage.getItem('deviceType'),
  })
  // Stops before `startRequest`, so there is no pending request to end.
  if (!path || !target.path) {
    explainStatus(path, '')
    throw errorRes('')
  }

  const screen = store.shownScreens
  if (!isQuiet(target.path)) startRequest(target.base + target.path)
  trace(method, target.path, 'sent', target.body ?? options.params)
  let reply: WireReply
  try {
    reply = await transfer(method, target, options)
  } catch (error) {
    trace(method, target.path, 'timed out', error)
    endRequest(target.path)
    throw lost(target.path, screen)
  }

  const { status, statusText, body } = reply
  trace(method, target.path, isRecord(body) ? `${status} ${body.code}` : status, body)
  endRequest(target.path)
  if (status < 200 || status > 299) {
    explainStatus(target.path, statusText)
    throw errorRes(statusText)
  }
  if (options.headers?.exceptAuth || (isRecord(body) && body.code === '0')) {
    setBadRequest(false)
    return body as ApiResponse<T>
  }
  // Public networks answer everything with a page of their own.
  if (!isRecord(body)) throw errorRes(statusText)
  explainCode(body)
  // The reply itself is thrown, so a caller's `catch` can read its `code`.
  throw body
}

async function send<T>(...args: Parameters<typeof request>) {
  try {
    return await request<T>(...args)
  } catch (failure) {
    store.hasFailedRequest = true
    throw failure
  }
}

/** The one way to the backend, the home gateway and the devices of the local network. */
export const http = {
  get: <T = unknown>(path: string, options?: RequestOptions) => send<T>('GET', path, undefined, options),
  delete: <T = unknown>(path: string, options?: RequestOptions) => send<T>('DELETE', path, undefined, options),
  post: <T = unknown>(path: string, body?: unknown, options?: RequestOptions) => send<T>('POST', path, body, options),
  put: <T = unknown>(path: string, body?: unknown, options?: RequestOptions) => send<T>('PUT', path, body, options),
}
