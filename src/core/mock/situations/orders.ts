import type { MonthlyCar } from '@/api/model/car-api'
import type { FundOrderMessage, NewPayOrder, PayOrder } from '@/api/model/payment-api'
import { ok } from '../envelope'
import { type CannedReply, named, type ReplyBuilder, sent } from '../registry'
import { hasPaid, order, remembered } from './chosen'
import { rowsOf } from './rows'
import { usual } from './usual'

const orderIs = (change: (request: { url: string }) => Partial<PayOrder>): CannedReply[] => [
  [
    'get',
    '/users/bills/orders/{id}',
    (request) => ok({ ...usual<PayOrder>('/users/bills/orders/1'), ...change(request) }),
  ],
]

const listed = () => usual<{ fundOrderMessageList: FundOrderMessage[] }>('/users/bills/orders').fundOrderMessageList

/** An order is what the list says; a new one stands in no list yet. */
function asListed(request: { url: string }): Partial<PayOrder> {
  const row = named(request, listed(), 'orderNo')
  if (row?.orderStatus) return row
  const placed = row ?? remembered<PayOrder>('order')
  return hasPaid() ? placed : { ...placed, orderStatus: 0, orderPayTime: undefined }
}

const place: ReplyBuilder = ({ url, body = '' }) => {
  const placed = usual<NewPayOrder>(url, body)
  const { carId, rechargeNumber } = sent<{ carId: string; rechargeNumber: number }>({ body })
  const car = rowsOf<MonthlyCar>('/users/cars').find(({ id }) => id === carId)
  const rental = car && { ...car, quota: Number(rechargeNumber) / 100, quotaUnit: 'Month' }
  const time = Date.now()
  order({
    orderAmount: placed.amount,
    totalAmount: placed.amount,
    orderTime: time,
    orderPayTime: time,
    ...(rental && { paymentOrderBillDetailList: [rental] }),
  })
  return ok(placed)
}

function withStatus({ url }: { url: string }) {
  const status = /orderStatus=(\d)/.exec(url)?.[1]
  return ok({ fundOrderMessageList: listed().filter(({ orderStatus }) => !status || orderStatus === Number(status)) })
}

const untilPaid: CannedReply[] = [
  ...orderIs(asListed),
  ['get', '/users/bills/orders?', withStatus],
  ['post', '/users/bills/orders{end}', place],
  ['post', '/users/cars/order{end}', place],
]

export const orders = {
  'Unpaid until paid': untilPaid,
  Cancelled: orderIs(() => ({ orderStatus: 2 })),
  'Invoice being issued': orderIs(() => ({ billJPGUrl: null })),
  'With an invoice': orderIs(() => ({ billJPGUrl: 'https://invoice.example.com/1.jpg' })),
}
