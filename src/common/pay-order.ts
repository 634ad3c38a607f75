import type { FundOrderMessage } from '@/api/model/payment-api'
import type { Time } from '@/api/types'
import { dateFormat } from '@/core/filter'
import { legibleTranslation as translation, type TextKey } from './translation'

export const PayOrderStatus = { unpaid: 0, paid: 1, cancelled: 2, refunded: 3, awaitingCredit: 4 } as const

type Look = [text: TextKey, colour?: string]

const [main, green, yellow, red, grey] = ['main', 'green', 'yellow', 'red', 'dark'].map((name) => `var(--${name})`)

/** By status. A status that a screen has no look for shows nothing. */
const looks = {
  bill: [['not_paid', main], ['paid', green], ['canceled', red], ['refunded', grey]],
  billList: [['not_paid', main], ['paid', red], ['canceled', grey], ['refunded', grey]],
  rental: [
    ['parking_not_payed', green],
    ['parking_payed', yellow],
    ['canceled', grey],
    ['refunded', grey],
    ['parking_wait_for_payment'],
  ],
  rentalList: [['not_paid', main], ['paid', red], ['canceled', grey], ['refunded', grey], ['to_be_credited', red]],
} satisfies Record<string, Look[]>

/** `const { getOrderStatusText, getOrderStatusColor } = statusLooks('billList')` */
export function statusLooks(screen: keyof typeof looks) {
  const lookOf = (status: unknown): Look | undefined =>
    typeof status === 'number' ? (looks[screen] as Look[])[status] : undefined
  return {
    getOrderStatusText: (status: unknown) => translation[lookOf(status)?.[0] as TextKey] ?? '',
    getOrderStatusColor: (status: unknown) => lookOf(status)?.[1],
  }
}

const orDefault = (text: string) => text || translation.default_text

/** When an order was placed or paid: 2023-01-05 09:03:07. */
export const orderTimeText = (time?: Time | null) => orDefault(dateFormat([time, 'YYYY-MM-DD HH:mm:ss']))

/** What an order pays for, from day to day: 2023-1-5 至 2023-2-4. */
export const periodText = (
  { calcStartDate, calcEndDate }: Pick<FundOrderMessage, 'calcStartDate' | 'calcEndDate'>,
  pattern = 'YYYY-M-D',
) => [calcStartDate, calcEndDate].map((date) => orDefault(dateFormat([date, pattern]))).join(' 至 ')

/** How long a car rental was bought for: 3个月. Some screens take every unit but months for days. */
export const rentalLength = ({ quota, quotaUnit }: Pick<FundOrderMessage, 'quota' | 'quotaUnit'>, otherUnit = '') =>
  quota == null ? translation.default_text : `${quota}${{ Month: '个月', Day: '天' }[quotaUnit ?? ''] ?? otherUnit}`
