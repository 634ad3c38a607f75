/*
 * Plays a payment through: placing an order remembers its amount and bills, and until the cashier
 * has been paid it reads as unpaid. Bills of paid orders drop out of what is owed. The remaining
 * situations alter a single field of the usual order.
 */
import type { MonthlyCar, Recharge } from '@/api/model/car-api'
import type { Bill, FundOrderMessage, NewPayOrder, PayOrder, PayOrderRequest } from '@/api/model/payment-api'
import { ok, page } from '../envelope'
import { type CannedReply, named, type ReplyBuilder, sent } from '../registry'
import { hasPaid, order, remember, remembered } from './chosen'
import { listed, rowsOf } from './rows'
import { usual } from './usual'

const orderIs = (change: (request: { url: string }) => Partial<PayOrder>): CannedReply[] => [
  [
    'get',
    '/users/bills/orders/{id}',
    (request) => ok({ ...usual<PayOrder>('/users/bills/orders/1'), ...change(request) }),
  ],
]

const orderRows = () => usual<{ fundOrderMessageList: FundOrderMessage[] }>('/users/bills/orders').fundOrderMessageList

/** An order is what the list says; a new one stands in no list yet. */
function asListed(request: { url: string }): Partial<PayOrder> {
  const row = named(request, orderRows(), 'orderNo')
  // A status other than 0 is taken as it stands; 0 is falsy and goes on to the check for payment.
  if (row?.orderStatus) return row
  const placed = row ?? remembered<PayOrder>('order')
  // The remembered order carries no status, so after payment that of the usual order shows
  // through. Until then, 0 and an undefined payment time cover it.
  return hasPaid() ? placed : { ...placed, orderStatus: 0, orderPayTime: undefined }
}

const keyOf = ({ apartmentId, contractNo }: Bill) => `${apartmentId} ${contractNo}`

/** Bills that are paid, by key. */
const settled = () => ({
  ...remembered<Record<string, true>>('settled'),
  ...(hasPaid() && remembered<{ billed: Record<string, true> }>('order').billed),
})

const owed = () => page(listed<Bill>('/users/bills/properties').filter((bill) => !settled()[keyOf(bill)]), 4)

const place: ReplyBuilder = ({ url, body = '' }) => {
  const placed = usual<NewPayOrder>(url, body)
  // Bills and recharges share this reply, so a request may lack a car or a list of bills; either
  // is then left out.
  const { carId, rechargeNumber, billList = [] } = sent<PayOrderRequest & Recharge>({ body })
  const car = rowsOf<MonthlyCar>('/users/cars').find(({ id }) => id === carId)
  // A rechargeNumber of 300 gives a quota of 3 months.
  const rental = car && { ...car, quota: Number(rechargeNumber) / 100, quotaUnit: 'Month' }
  const time = Date.now()
  // Has to come before order, which clears the payment and replaces the remembered bills. settled
  // reads both, so the bills just paid would otherwise be owed again.
  remember('settled', settled())
  order({
    billed: Object.fromEntries(billList.map((bill) => [keyOf(bill), true])),
    orderAmount: placed.amount,
    totalAmount: placed.amount,
    orderTime: time,
    orderPayTime: time,
    ...(rental && { paymentOrderBillDetailList: [rental] }),
  })
  return ok(placed)
}

function withStatus({ url }: { url: string }) {
  // Without orderStatus in the address the full list comes back.
  const status = /orderStatus=(\d)/.exec(url)?.[1]
  const isWanted = ({ orderStatus }: FundOrderMessage) => !status || orderStatus === Number(status)
  return ok({ fundOrderMessageList: orderRows().filter(isWanted) })
}

const untilPaid: CannedReply[] = [
  ...orderIs(asListed),
  ['get', '/users/bills/orders?', withStatus],
  ['get', '/users/bills/properties', owed],
  ['post', '/users/bills/orders{end}', place],
  ['post', '/users/cars/order{end}', place],
]

export const orders = {
  'Unpaid until paid': untilPaid,
  Cancelled: orderIs(() => ({ orderStatus: 2 })),
  'Invoice being issued': orderIs(() => ({ billJPGUrl: null })),
  'With an invoice': orderIs(() => ({ billJPGUrl: 'https://invoice.example.com/1.jpg' })),
}
