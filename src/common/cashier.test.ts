/*
 * Checks the path handed to the mini program, the refusals, the double-tap lock and the wait for
 * an answer. The plugin call is mocked and answers at once with success unless a test replaces it.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { store } from '@/core/store'
import { settings } from '@/settings'
import { handOver, openCashier } from './cashier'
import { viewPlugin } from './plugins'
import { $toast } from './toast'

vi.mock('./toast', () => ({ $toast: { txt: vi.fn() } }))

const open = vi.spyOn(viewPlugin, 'jumpToWXMiniProgram')

vi.useFakeTimers()

// `openedAt` in cashier.ts outlives each test. Only gaps below 1000 ms are refused, so this step
// is just long enough.
beforeEach(() => {
  // Longer than a double tap.
  vi.advanceTimersByTime(1000)
  open.mockClear()
  store.appInfo.token = 'a+b/c=='
  open.mockImplementation((_, success) => success?.(''))
})

/**
 * The token's "+", "/" and "=" would change if the path were encoded.
 */
const end = `token=a+b/c==&appid=${settings.appId}`
const payment = { requestSn: 'sn-1', amount: 3219.2 }
/**
 * The keys stand in another order than in the expected path, which shows that the field list
 * decides it. "120.00" must keep its zeros.
 */
const booking = { smartspaceAppointmentId: '7', ...payment, orderId: '5', amount: '120.00' }

it.each([
  ['property', payment, `pages/pay/pay/pay?amount=3219.2&requestSn=sn-1&${end}`],
  ['parking', payment, `pages/pay/car/car-pay?amount=3219.2&requestSn=sn-1&${end}`],
  ['parkingOrder', payment, `/pages/pay/car/car-pay?amount=3219.2&requestSn=sn-1&${end}`],
  [
    'clubhouse',
    booking,
    `pages/pay/smartclub/smartclub-pay/smartclub-pay?amount=120.00&orderId=5&smartspaceAppointmentId=7&requestSn=sn-1&${end}`,
  ],
] as const)('opens the page for %s with its fields in order, as they stand', async (name, given, path) => {
  await expect(openCashier(name, given as typeof booking)).resolves.toBe(true)
  expect(open).toHaveBeenCalledWith({ userName: settings.miniProgram, path }, expect.anything(), expect.anything())
})

it('says why it did not open', async () => {
  open.mockImplementation((_, _success, fail) => fail?.('未安装'))
  await expect(openCashier('property', payment)).resolves.toBe(false)
  expect($toast.txt).toHaveBeenCalledWith('未安装')
})

// NaN, "--" and 0 fail the amount check, the others the check for empty fields.
it.each([
  { amount: NaN },
  { amount: '--' },
  { amount: 0 },
  { requestSn: '' },
  { requestSn: undefined },
  { requestSn: null },
  { orderId: undefined },
  { orderId: '' },
])('opens no cashier for a booking with %o', async (hole) => {
  await expect(openCashier('clubhouse', { ...booking, ...hole } as typeof booking)).resolves.toBe(false)
  expect(open).not.toHaveBeenCalled()
  expect($toast.txt).toHaveBeenCalledWith('该订单暂时无法支付')
})

it('opens one cashier for two taps', async () => {
  // Both calls run before either promise is awaited; the second finds a gap below 1000 ms and
  // gives false without a toast.
  await Promise.all([openCashier('property', payment), openCashier('property', payment)])
  expect(open).toHaveBeenCalledOnce()
})

it('can be asked again when it gives no answer, and still follows a late one', async () => {
  let opened = () => {}
  // Keeps the success callback back, so the test decides when the cashier answers.
  open.mockImplementation((_, success) => (opened = () => success?.('')))
  const follow = vi.fn(async () => {})
  const handedOver = handOver('property', payment, follow)
  await vi.advanceTimersByTimeAsync(5000)
  await expect(handedOver).resolves.toBe(false)
  opened()
  // Advancing by 0 ms lets the pending promise callbacks run, `follow` among them.
  await vi.advanceTimersByTimeAsync(0)
  expect(follow).toHaveBeenCalledOnce()
})
