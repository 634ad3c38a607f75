import type { PayOrder } from '@/api/model/payment-api'
import { division, toTime } from '@/core/filter'

/** What the screens after a payment are told of it. */
export interface Recharge {
  /** In yuan, if the order says so. */
  money?: number
  orderNo: string
  /** Who has paid, if the order says so: proposed as the title of the invoice. */
  title?: string
}

export const rechargeOf = ({ orderAmount, thirdCustomerName }: PayOrder, orderNo: string): Recharge => ({
  money: orderAmount == null ? undefined : division(orderAmount),
  orderNo,
  title: thirdCustomerName || undefined,
})

const invoicingPeriod = 90 * 24 * 3_600_000

/** Older payments are invoiced at the car park only. */
export function isTooOldToInvoice({ orderPayTime }: Pick<PayOrder, 'orderPayTime'>, now = Date.now()) {
  // A time of 0 is one that was never set.
  const paidAt = toTime(orderPayTime)
  return paidAt > 0 && now - paidAt > invoicingPeriod
}
