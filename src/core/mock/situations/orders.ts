import type { FundOrderMessage, PayOrder } from '@/api/model/payment-api'
import { ok } from '../envelope'
import { type CannedReply, named } from '../registry'
import { hasPaid } from './chosen'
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
  const order = named(request, listed(), 'orderNo')
  if (order?.orderStatus || hasPaid()) return { ...order, orderStatus: order?.orderStatus || 1 }
  return { ...order, orderStatus: 0, orderPayTime: undefined }
}

function withStatus({ url }: { url: string }) {
  const status = /orderStatus=(\d)/.exec(url)?.[1]
  return ok({ fundOrderMessageList: listed().filter(({ orderStatus }) => !status || orderStatus === Number(status)) })
}

export const orders = {
  'Unpaid until paid': [...orderIs(asListed), ['get', '/users/bills/orders?', withStatus]] satisfies CannedReply[],
  Cancelled: orderIs(() => ({ orderStatus: 2 })),
  'Invoice being issued': orderIs(() => ({ billJPGUrl: null })),
  'With an invoice': orderIs(() => ({ billJPGUrl: 'https://invoice.example.com/1.jpg' })),
}
