import { settings } from '@/settings'
import { store } from '@/core/store'
import { pause } from './helpers/pause'
import { viewPlugin } from './plugins'
import { $toast } from './toast'

interface Payment {
  /** In yuan, written as the cashier is to show it. */
  amount: number | string
  /** Good for one try, within two minutes of the order. */
  requestSn: string
}

interface Payments {
  property: Payment
  parking: Payment
  /** A parking order that was left unpaid. */
  parkingOrder: Payment
  clubhouse: Payment & { orderId: string; smartspaceAppointmentId: string }
}

const common = ['amount', 'requestSn', 'token', 'appid']

/** Page and fields of each, in the order in which the mini program expects them. */
const cashiers: Record<keyof Payments, [page: string, fields: string[]]> = {
  property: ['pages/pay/pay/pay', common],
  parking: ['pages/pay/car/car-pay', common],
  parkingOrder: ['/pages/pay/car/car-pay', common],
  clubhouse: [
    'pages/pay/smartclub/smartclub-pay/smartclub-pay',
    ['amount', 'orderId', 'smartspaceAppointmentId', 'requestSn', 'token', 'appid'],
  ],
}

/** Said of an order that lacks what it takes to pay it, or to follow its payment. */
export const unpayable = '该订单暂时无法支付'

let openedAt = -Infinity

/**
 * Opens the mini program that takes payments, and tells whether it opened; if not, the resident has been told why.
 * Whether anything was paid only the backend's order tells. The path carries the access token: it is written nowhere.
 */
export function openCashier<Name extends keyof Payments>(name: Name, payment: Payments[Name]): Promise<boolean> {
  const [page, fields] = cashiers[name]
  const values: Record<string, unknown> = { ...payment, token: store.appInfo.token ?? '', appid: settings.appId }
  // Nothing can be paid without an amount, nor for an order without its serial.
  const isPayable = Number(payment.amount) > 0 && fields.every((field) => field === 'token' || values[field])
  // The mini program reads the values as they stand, without decoding.
  const path = `${page}?${fields.map((field) => `${field}=${values[field]}`).join('&')}`
  return new Promise((resolve) => {
    const refuse = (reason: string) => {
      openedAt = -Infinity
      $toast.txt(reason)
      resolve(false)
    }
    if (!isPayable) return refuse(unpayable)
    // The second half of a double tap would open a second one.
    if (performance.now() - openedAt < 1000) return resolve(false)
    openedAt = performance.now()
    viewPlugin.jumpToWXMiniProgram({ userName: settings.miniProgram, path }, () => resolve(true), refuse)
  })
}

const patience = 5000

/**
 * Opens the cashier, and then has `follow` lead to what became of the payment, wherever the resident is by then. Tells
 * whether the shown screen gives way to that: not when `follow` gives false, nor when the cashier refused or gives no
 * answer for some seconds. It can be asked for again then.
 */
export async function handOver<Name extends keyof Payments>(
  name: Name,
  payment: Payments[Name],
  follow: () => Promise<void | false>,
) {
  const opened = openCashier(name, payment)
  const followed = opened.then((isOpen) => isOpen && follow())
  const isOpen = await Promise.race([opened, pause(patience)])
  return Boolean(isOpen) && (await followed) !== false
}
