/*
 * Checks the HTTP engine from outside, with the network replaced by a transport that records each
 * request in `sent` and gives a prepared answer. A test adjusts the signed-in resident in the
 * store, makes a call through `http`, then looks at the recorded address, headers and body, at the
 * rejection, or at the toasts, native calls and flags that followed. `sent`, `session` and the
 * store are shared, so they are renewed before each test and the tests can't run at the same time.
 */
import { createHash } from 'node:crypto'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { authPlugin, dataPlugin } from '@/common/plugins'
import { $toast } from '@/common/toast'
import { type AppInfo, defaultAppInfo } from '@/core/app-info'
import { hasRequest, store } from '@/core/store'
import { settings } from '@/settings'
import { http } from './http-engine'
import { queryText } from './query'
import { setTransport, type WireReply, type WireRequest } from './transport'

// Vitest lifts these mocks above the imports, so the engine gets them too. Each factory replaces
// the whole module: an export that the engine newly needs must be added here.
vi.mock('@/common/toast', () => ({ $toast: { txt: vi.fn() } }))
// The table of reply codes goes through the entries of `authPlugin` to see which one was called,
// so a new handover needs its mock here.
vi.mock('@/common/plugins', () => ({
  authPlugin: { authFail: vi.fn(), tokenOverdue: vi.fn(), apartmentNotFound: vi.fn(), startNsdpService: vi.fn() },
  dataPlugin: { getErrInfoInLocalLanguage: vi.fn() },
}))

/**
 * A real hash, so that the tests work out passwords and signatures for themselves.
 */
const md5 = (text: string) => createHash('md5').update(text).digest('hex')
const ok = { code: '0', result: null }
const reply = (body: unknown, status = 200, statusText = ''): WireReply => ({ status, statusText, body })

/**
 * What session storage holds. The stub looks at this variable on each call, so a test may simply
 * assign a new record.
 */
let session: Record<string, string>
let sent: WireRequest[]

/**
 * Records the request before asking for the answer, so it stands in `sent` even if the answer
 * throws. The function is called anew for each request.
 */
function answerWith(answer: () => WireReply) {
  setTransport(async (request) => {
    sent.push(request)
    return answer()
  })
}

beforeEach(() => {
  // Forgets the calls but not the implementations, so a test that depends on a native text sets it
  // itself.
  vi.clearAllMocks()
  // Keeps the output quiet, and gives the last test the lines to search for secrets.
  vi.spyOn(console, 'debug').mockImplementation(() => {})
  session = {}
  vi.stubGlobal('sessionStorage', { getItem: (key: string) => session[key] ?? null })
  sent = []
  answerWith(() => reply(ok))
  store.curRequestSet = []
  store.badRequest = false
  store.ac = {}
  // A new object each time: the tests write into it with `Object.assign`, and nothing of that
  // reaches the next one.
  store.appInfo = {
    ...defaultAppInfo(),
    server: 'http://server',
    token: 'token',
    auth: 'auth',
    sn: 'GW1',
    version: '7',
    asset: { id: 'home', communityId: 'community', customerId: 'customer' },
  }
})

const gateway: AppInfo = { gateway: 'http://gateway' }
/**
 * D2 stands here twice to show that the last entry wins. GW1 is the resident's own `sn`, so that
 * entry is the gateway itself.
 */
const localDevice = [
  { sn: 'D1', location: 'http://first' },
  { sn: 'D2', location: 'http://second' },
  { sn: 'D2', location: 'http://last' },
  { sn: 'GW1', location: 'http://home' },
]
/**
 * A controller is named within the request: its address and the serial number for the password.
 */
const controller = { _ip: 'http://ac', _sn: 'AC1' }
const states = [{ address: 'a' }, { address: 'b' }]

/**
 * `app` is laid over the resident from `beforeEach`, while `session` replaces the whole record.
 * Without a serial number in `to`, the request must carry no password.
 */
interface Case {
  name: string
  path: string
  app?: AppInfo
  body?: Record<string, unknown>
  session?: Record<string, string>
  /** Where it goes, and the serial number its password is made of. */
  to: [url: string, serial?: string]
}

// The order of choice shows where two targets compete: a controller in the body wins over the
// gateway, except for the coloured lamp. Some paths change on the way to a local device: `/childs`
// becomes `/smarthome/ac/aplist`.
describe('where a request goes', () => {
  it.each<Case>([
    { name: 'backend', path: '/users/cars', to: ['http://server/users/cars'] },
    { name: 'one slash', path: 'users/cars', app: { server: 'http://server/' }, to: ['http://server/users/cars'] },
    { name: 'no backend named', path: '/a', app: { server: '' }, to: [`${settings.fallbackServer}/a`] },
    { name: 'gateway', path: '/smarthome/devices/1/control', app: gateway, to: ['http://gateway/smarthome/devices/1/control', 'GW1'] },
    { name: 'no gateway', path: '/smarthome/devices/1/control', to: ['http://server/smarthome/devices/1/control'] },
    { name: 'not signed in', path: '/x/realtime', app: { ...gateway, token: '' }, to: ['http://server/x/realtime'] },
    {
      name: 'a local device is looked at, which is not there',
      path: '/x/control',
      app: gateway,
      session: { localSubDeviceAddress: 'D9' },
      to: ['http://server/x/control'],
    },
    {
      name: 'local device, the last of the same number',
      path: '/childs',
      app: { ...gateway, localDevice },
      session: { localSubDeviceAddress: 'D2' },
      to: ['http://last/smarthome/ac/aplist', 'D2'],
    },
    {
      name: 'local gateway',
      path: '/smarthome/settings/host',
      app: { localDevice },
      session: { localSubDeviceAddress: 'D1', deviceType: '53' },
      to: ['http://home/smarthome/settings/host', 'GW1'],
    },
    {
      name: 'controller before gateway',
      path: '/childs/properties/realtime',
      app: gateway,
      body: controller,
      to: ['http://ac/smarthome/devices/properties/realtime', 'AC1'],
    },
    {
      name: 'device of a controller',
      path: '/x/childs/control',
      body: { ...controller, address: 'a:1' },
      to: ['http://ac/smarthome/devices/a:1/control', 'AC1'],
    },
    {
      name: 'coloured lamp without gateway',
      path: '/smarthome/coloredLamp/physicalDevices',
      to: ['http://server/smarthome/physicalDevices'],
    },
    {
      name: 'coloured lamp',
      path: '/smarthome/coloredLamp/physicalDevices',
      app: gateway,
      body: controller,
      to: ['http://gateway/smarthome/physicalDevices', 'GW1'],
    },
  ])('$name', async ({ path, app, body, session: keys = {}, to: [url, serial] }) => {
    Object.assign(store.appInfo, app)
    session = keys
    await http.post(path, body)
    // The engine's own time is read back from the header, since the password is hashed with it.
    const { Time, Password } = sent[0].headers
    expect(sent[0].url).toBe(url)
    // Without a serial number this expects `undefined`, so a password sent to the backend fails
    // the test.
    expect(Password).toBe(serial && md5(md5(serial) + md5(Time)))
  })

  it('names the devices of a status request without touching the record of the caller', async () => {
    const body = { ...controller, states }
    await http.post('/x/childs/status/realtime', body)
    expect(sent[0].url).toBe('http://ac/smarthome/devices/status/realtime')
    // The addresses are gathered from `states`: `a` and `b` become the list `['a', 'b']`.
    expect(JSON.parse(sent[0].body!)).toEqual({ ...controller, states, address: ['a', 'b'] })
    // The list belongs in what is sent only; the caller may go on using its own object.
    expect(body).not.toHaveProperty('address')
  })

  // A GET has no body, so the address and serial number are taken from the options and must not be
  // sent as one.
  it('finds the controller of a binding question in its options', async () => {
    await http.get('/smarthome/config/bindstatus', controller)
    expect(sent[0]).toMatchObject({ url: 'http://ac/smarthome/config/bindstatus', body: undefined })
  })

  // The rejection comes before the transport is reached, with the same shape as other failures
  // without an envelope.
  it('sends nothing without a path', async () => {
    await expect(http.get('')).rejects.toMatchObject({ ret: -1, code: 'INNER_2' })
    expect(sent).toEqual([])
  })
})

describe('who asks', () => {
  // Gives token, community, customer and apartment in the order of the table's last column; a
  // header that wasn't sent is `undefined`.
  const identity = async (path: string, app: AppInfo, body?: object) => {
    Object.assign(store.appInfo, app)
    await http.post(path, body)
    const { headers } = sent[0]
    return [headers.Authorization, headers['Community-Id'], headers['Customer-Id'], headers.UserApartmentId]
  }
  // Counts only on paths listed in `customApartmentIdRequest`, which is why `/a` still gets
  // `home`.
  const other = { _apartmentId: 'other' }
  const guest = { asset: null, guestCommunity: { id: 'visited', customerId: 'host' } }

  it.each<[string, string, AppInfo, object | undefined, (string | undefined)[]]>([
    ['a resident', '/a', {}, undefined, ['token', 'community', 'customer', 'home']],
    ['another apartment for now', '/a', { h5TemporaryApartmentId: 'temp' }, undefined, ['token', 'community', 'customer', 'temp']],
    ['ids that are no text', '/a', { asset: { id: 1 as never } }, undefined, ['token', undefined, undefined, undefined]],
    ['a guest', '/a', guest, undefined, ['token', 'visited', 'host', undefined]],
    ['a guest with an apartment in the body', '/smarthome/gateway', guest, other, ['token', 'visited', 'host', 'other']],
    ['an apartment in the body', '/smarthome/devices', {}, other, ['token', 'community', 'customer', 'other']],
    ['the same on another path', '/a', {}, other, ['token', 'community', 'customer', 'home']],
    ['nobody', '/a', { token: '' }, undefined, [undefined, undefined, undefined, undefined]],
    ['another server', 'https://server.example/a', {}, undefined, [undefined, undefined, undefined, undefined]],
    ['a server whose name begins alike', 'http://server.example/a', {}, undefined, [undefined, undefined, undefined, undefined]],
    ['the backend by its whole address', 'http://server/a', {}, undefined, ['token', 'community', 'customer', 'home']],
  ])('%s', async (_, path, app, body, expected) => {
    expect(await identity(path, app, body)).toEqual(expected)
  })

  // The signature takes the place of the token. The caller's `version` loses to the app's 7, and a
  // header that is no text is turned into one: `true` becomes `'true'`.
  it('signs when nobody is signed in', async () => {
    store.appInfo.token = ''
    await http.get('/a', { headers: { version: 'mine', extra: true } })
    const { RequestId, XUnixTime, XSign, version, extra } = sent[0].headers
    // The request's id serves as its time too. It differs from run to run, so it is read from what
    // was sent.
    const text = `AppId=${settings.appId}&Version=7&RequestId=${RequestId}&XUnixTime=${RequestId}`
    expect({ XUnixTime, XSign, version, extra }).toEqual({
      XUnixTime: RequestId,
      XSign: md5(text).toUpperCase(),
      version: '7',
      extra: 'true',
    })
  })
})

// `encodeURIComponent` leaves `!'()*` as they are, so these need escaping of their own. A list
// repeats its name, null leaves an empty value, undefined drops out and false stays.
it('writes the query', async () => {
  const params = { name: "a b!'()*&é", list: [1, 2], empty: null, absent: undefined, off: false }
  expect(queryText(params)).toBe('name=a%20b%21%27%28%29%2A%26%C3%A9&list=1&list=2&empty=&off=false')
  await http.get('/a', { params: { page: 0 } })
  // The parameters of a DELETE don't go into the address.
  await http.delete('/a', { params: { page: 0 } })
  expect(sent.map(({ url }) => url)).toEqual(['http://server/a?page=0', 'http://server/a'])
})

describe('replies', () => {
  // Code, native call, toast. The type matters: the number 401 hands over to the sign-in, the text
  // `'401'` is only told to the resident. A longer code like `SYS_0052_X` is still recognised by
  // its beginning, and "no data" passes in silence.
  it.each<[unknown, (keyof typeof authPlugin)?, string?]>([
    [401, 'authFail'],
    ['401', undefined, 'why'],
    ['SYS_0052_X', 'authFail'],
    ['SYS_0051', 'tokenOverdue'],
    ['ZELQ_ESTATE_1004', 'apartmentNotFound'],
    ['ZELQ_ESTATE_1001', 'apartmentNotFound'],
    ['ZELQ_SMARTHOME_1101', 'apartmentNotFound'],
    ['SC_0053', 'startNsdpService'],
    ['SYS_0070'],
    ['FORUM_ACCOUNT_IN_BLACKLIST'],
    ['ZELQ_SMARTHOME_1011', undefined, 'why'],
    [undefined],
  ])('code %s', async (code, handover, toast) => {
    const envelope = { code, desc: 'why' }
    answerWith(() => reply(envelope))
    // The screens receive the backend's envelope unchanged, even without a code.
    await expect(http.get('/a')).rejects.toEqual(envelope)
    const called = Object.entries(authPlugin).filter(([, call]) => vi.mocked(call).mock.calls.length)
    // Compares the whole list, so a second handover would fail as well.
    expect(called.map(([name]) => name)).toEqual(handover ? [handover] : [])
    expect(vi.mocked($toast.txt).mock.calls).toEqual(toast ? [[toast]] : [])
  })

  it('takes a page only when a page was asked for', async () => {
    // Set beforehand to show both sides: a failed reply leaves the flag standing, a successful one
    // clears it.
    store.badRequest = true
    answerWith(() => reply('<html>', 200, 'OK'))
    await expect(http.get('/a')).rejects.toEqual({ ret: -1, code: 'INNER_2', desc: 'OK' })
    expect([store.badRequest, vi.mocked($toast.txt).mock.calls]).toEqual([true, []])
    expect(await http.get('https://news.example/a', { headers: { exceptAuth: true } })).toBe('<html>')
    expect(store.badRequest).toBe(false)
  })

  // Path, native text, toasts. An empty native text gives way to the status text, the binding
  // question keeps the native text to itself, and the host settings have a message of their own.
  it.each<[string, string, string[]]>([
    ['/a', 'native text', ['native text']],
    ['/a', '', ['Bad Gateway']],
    ['/smarthome/config/bindstatus', 'native text', []],
    ['/smarthome/settings/host', 'native text', ['该中控版本太低']],
  ])('error status on %s, native text "%s"', async (path, text, toasts) => {
    // Answers at once, so the toast is already there when the rejection is checked.
    vi.mocked(dataPlugin.getErrInfoInLocalLanguage).mockImplementation((_, answer) => answer(text))
    // The 401 in the body must not count: with an error status the envelope is not consulted, so
    // nobody is signed out.
    answerWith(() => reply({ code: 401 }, 502, 'Bad Gateway'))
    await expect(http.get(path)).rejects.toEqual({ ret: -1, code: 'INNER_2', desc: 'Bad Gateway' })
    expect(vi.mocked($toast.txt).mock.calls.flat()).toEqual(toasts)
    expect([store.badRequest, vi.mocked(authPlugin.authFail).mock.calls]).toEqual([false, []])
  })
})

describe('no reply', () => {
  const timeout = { ret: 404, code: 'timeout', desc: '请求超时' }

  // Path, app, whether the load-failed view comes up, toasts. Muted toasts don't hold back that
  // view; live polls cause neither.
  it.each<[string, AppInfo, boolean, string[]]>([
    ['/a', {}, true, ['404, 请求超时']],
    ['/a', { showToast: false }, true, []],
    ['/smarthome/devices/1/control', {}, true, ['404, 请求超时']],
    ['/smarthome/devices/status/realtime', {}, false, []],
    ['/x/childs', {}, false, []],
  ])('%s %o', async (path, app, bad, toasts) => {
    Object.assign(store.appInfo, app)
    setTransport(() => Promise.reject(new TypeError('Failed to fetch')))
    await expect(http.post(path)).rejects.toEqual(timeout)
    expect([store.badRequest, vi.mocked($toast.txt).mock.calls.flat()]).toEqual([bad, toasts])
    // A failed request must leave the count too, or the loading overlay would stay.
    expect(hasRequest.value).toBe(false)
  })

  it('on a screen that has been left covers no other', async () => {
    setTransport(async () => {
      // The screen changes while the request is under way, so its failure belongs to the one
      // before.
      store.shownScreens++
      throw new TypeError('Failed to fetch')
    })
    await expect(http.get('/a')).rejects.toEqual(timeout)
    expect(store.badRequest).toBe(false)
  })

  it('gives up after 20 seconds', async () => {
    // Must come before the request, or the engine's timer would run on the real clock.
    vi.useFakeTimers()
    // Never answers; only the engine's abort signal ends it.
    setTransport(({ signal }) => new Promise((_, reject) => signal.addEventListener('abort', reject)))
    // Attached before the time moves on, so the rejection finds someone waiting for it.
    const result = expect(http.get('/a')).rejects.toEqual(timeout)
    await vi.advanceTimersByTimeAsync(19_999)
    expect(hasRequest.value).toBe(true)
    await vi.advanceTimersByTimeAsync(1)
    await result
    vi.useRealTimers()
  })
})

it('counts what the loading overlay waits for, and only that', async () => {
  // The exact path of the themes is quiet while `/users/forums/themes/1` is not, so a comparison
  // by beginning would be wrong there.
  const quiet = ['/users/forums/themes', '/users/forums/topics/1', '/oss/file/url', '/x/control']
  const requests = [...quiet, '/users/forums/themes/1'].map((path) => http.get(path))
  // Read without waiting first: a request has to be counted within the call itself.
  expect(store.curRequestSet).toEqual(['http://server/users/forums/themes/1'])
  await Promise.all(requests)
  expect(store.curRequestSet).toEqual([])
})

it('writes no secrets to the console', async () => {
  store.appInfo.token = 'secret'
  answerWith(() => reply({ code: '0', result: 'secret' }))
  // Puts the secret wherever one could travel: token, address, body, parameters and reply. The
  // path itself must still be logged.
  await http.post('/users/smsCode?code=secret', { password: 'secret' }, { params: { q: 'secret' } })
  const lines = vi.mocked(console.debug).mock.calls.flat().join(' ')
  expect(lines).toContain('/users/smsCode')
  expect(lines).not.toContain('secret')
})
