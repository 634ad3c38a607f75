import { beforeEach, expect, it, vi } from 'vitest'
import { store } from '@/core/store'
import { settings } from '@/settings'
import { openCashier } from './cashier'
import { viewPlugin } from './plugins'
import { $toast } from './toast'

vi.mock('./toast', () => ({ $toast: { txt: vi.fn() } }))

const open = vi.spyOn(viewPlugin, 'jumpToWXMiniProgram')

beforeEach(() => {
  store.appInfo.token = 'a+b/c=='
  open.mockImplementation((_, success) => success?.(''))
})

const end = `token=a+b/c==&appid=${settings.appId}`
const payment = { requestSn: 'sn-1', amount: 3219.2 }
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
