import type { FundOrderMessage } from '@/api/model/payment-api'
import type { Time } from '@/api/types'
import { yuanText } from '@/common/money'
import { orderTimeText } from '@/common/pay-order'
import { legibleTranslation as translation } from '@/common/translation'

/** An order for car rental as a `PayOrderList` shows it. Screens word its period in their own ways. */
export const describeRental = (order: FundOrderMessage, period: string, time?: Time) => ({
  title: translation.car_payment_records_card_title,
  amount: yuanText(order.orderAmount) + translation.yuan,
  lines: [
    translation.car_parking + (order.parkingName || translation.default_text),
    translation.car_number + (order.carNumber || translation.default_text),
    translation.parking_effective_time + period,
    translation.parking_order_time + orderTimeText(time),
  ],
})
