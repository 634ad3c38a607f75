import { settings } from '@/settings'
import { store } from '@/core/store'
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

/**
 * Opens the mini program that takes payments, and tells whether it opened; if not, the resident has been told why.
 * Whether anything was paid only the backend's order tells. The path carries the access token: it is written nowhere.
 */
export function openCashier<Name extends keyof Payments>(name: Name, payment: Payments[Name]): Promise<boolean> {
  const [page, fields] = cashiers[name]
  const values: Record<string, unknown> = { ...payment, token: store.appInfo.token ?? '', appid: settings.appId }
  // The mini program reads the values as they stand, without decoding.
  const path = `${page}?${fields.map((field) => `${field}=${values[field]}`).join('&')}`
  return new Promise((resolve) => {
    const refuse = (reason: string) => {
      $toast.txt(reason)
      resolve(false)
    }
    viewPlugin.jumpToWXMiniProgram({ userName: settings.miniProgram, path }, () => resolve(true), refuse)
  })
}
