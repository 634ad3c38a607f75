import type { PayOrder } from '@/api/model/payment-api'
import { ok } from '../envelope'
import type { CannedReply } from '../registry'
import { hasPaid } from './chosen'
import { usual } from './usual'

const orderIs = (change: () => Partial<PayOrder>): CannedReply[] => [
  ['get', '/users/bills/orders/{id}', () => ok({ ...usual<PayOrder>('/users/bills/orders/1'), ...change() })],
]

export const orders = {
  'Unpaid until paid': orderIs(() => (hasPaid() ? {} : { orderStatus: 0, orderPayTime: undefined })),
  Cancelled: orderIs(() => ({ orderStatus: 2 })),
  'Invoice being issued': orderIs(() => ({ billJPGUrl: null })),
  'With an invoice': orderIs(() => ({ billJPGUrl: 'https://invoice.example.com/1.jpg' })),
}
