import { handOver } from '@/common/cashier'
import { pause } from '@/common/helpers/pause'
import type { RouteName } from '@/router/routes'

/** How a screen opens another: in its own place, or in a web view over it, which gives false. */
export type OpenScreen = (name: RouteName, query: Record<string, string | number | undefined>) => void | false

interface Payment {
  /** In yuan, with two decimals. */
  amount: string
  orderId: string
  smartspaceAppointmentId: string
  requestSn: string
}

/** Shows what becomes of a payment. */
export const followPayment = ({ smartspaceAppointmentId: id, amount }: Payment, open: OpenScreen) =>
  open('PayResult', { id, orderAmount: amount })

/** Opens the cashier for a booking, and behind it the screen that follows the payment. Tells whether that is coming. */
export const jumpToPay = (payment: Payment, open: OpenScreen) =>
  handOver('clubhouse', payment, async () => {
    // The cashier is on its way up: this screen isn't seen to change.
    await pause(1000)
    return followPayment(payment, open)
  })
