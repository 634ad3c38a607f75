/*
 * Serves property bills and the orders that pay them. Bills are the product of two apartments and
 * one table of months, while orders are fixed samples that do not depend on which bills were
 * chosen. Placing an order echoes the requested total, but the order read back afterwards is still
 * the fixed one.
 */
import type { Bill, FundOrderMessage, NewPayOrder, PayOrder, PayOrderRequest } from '@/api/model/payment-api'
import { ok, page } from '../envelope'
import { type CannedReply, type ReplyBuilder, sent } from '../registry'
import { apartmentName, community } from './places'

/**
 * The position is the key: bills use it for name, amount and item id alike, so a new item also
 * needs an amount there.
 */
const chargeItems = ['物业管理费', '垃圾清运费', '公摊水电费']

/** Month and charge item of ten bills, in the backend's order, which is not that of the calendar. */
const billed: [month: string, item: number][] = [
  ['201911', 0],
  ['201806', 0],
  ['201912', 0],
  ['201912', 1],
  ['201809', 2],
  ['201901', 0],
  ['201807', 0],
  ['201903', 1],
  ['201903', 2],
  ['201812', 0],
]

/**
 * Two apartments times ten rows make 20 bills. The row ['201912', 1] becomes 1500 with item id
 * '02'. Detail ids run from '1' to '10' for each apartment, so they are unique only together with
 * the apartment.
 */
const bills: Bill[] = [apartmentName, '5栋1单元802'].flatMap((apartmentFullName, apartment) =>
  billed.map(([month, item], index) => ({
    apartmentId: String(apartment + 1),
    apartmentFullName,
    ...community,
    communityCode: 'YX01',
    apartmentCode: `YX01-${apartment + 1}`,
    month,
    chargeDetailIDList: String(index + 1),
    contractNo: String(index + 1),
    billAmount: [32192, 1500, 8640][item],
    chargeItemID: `0${item + 1}`,
    chargeItemName: chargeItems[item],
  })),
)

const payment: NewPayOrder = { orderId: '20221109160500009', amount: 32192, requestSn: 'sn-20221109-0001' }

/**
 * Number accepts the total as text or number. A missing total falls back to 32192, the amount of
 * one management fee, whereas a total of 0 is kept.
 */
const ordered: ReplyBuilder = (request) => {
  const amount = Number(sent<PayOrderRequest>(request).totalAmount ?? payment.amount)
  return ok({ ...payment, amount, invoiceUrl: 'https://invoice.example.com/1' })
}

const parking = { parkingName: '和风花园地下停车场', carNumber: '粤B00088' }

const line = {
  apartmentFullName: apartmentName,
  chargeItemName: chargeItems[0],
  calcStartDate: '2022-11-23',
  calcEndDate: '2022-12-22',
  paidChargeSum: 5000,
  discount: 0,
  paid: 50,
}

/**
 * Six lines of 5000 each add up to the total of 30000, so the number of lines and the sums must
 * change together. The first line also carries the parking fields and a quota.
 */
const payOrder: PayOrder = {
  orderNo: payment.orderId,
  orderId: payment.orderId,
  requestSn: payment.requestSn,
  orderStatus: 1,
  orderAmount: 30000,
  totalAmount: 30000,
  discountSum: 0,
  orderTime: '2022-11-09 16:05:00',
  orderPayTime: '2022-11-09 16:05:30',
  payTypeName: '微信支付',
  thirdCustomerName: '林小满',
  houseName: apartmentName,
  paymentOrderBillDetailList: [
    { ...line, ...parking, quota: 1, quotaUnit: 'day' },
    ...Array.from({ length: 5 }, () => line),
  ],
}

/**
 * One order per status from 0 to 3. There are three charge items, so the last order gets none:
 * spreading false adds no field at all, rather than an undefined name.
 */
const orders: FundOrderMessage[] = [0, 1, 2, 3].map((orderStatus) => ({
  houseName: apartmentName,
  ...(orderStatus < 3 && { chargeItemName: chargeItems[orderStatus] }),
  orderNo: `2022110916050000${orderStatus + 1}`,
  orderStatus,
  orderAmount: 30000,
  orderTime: '2022-11-09 16:05:00',
  orderPayTime: '2022-11-09 16:05:30',
  calcStartDate: '2022-11-10 00:00:00',
  calcEndDate: '2022-12-09 23:59:59',
  // The same list serves the car park's records.
  ...parking,
  quota: 1,
  quotaUnit: 'Month',
}))

export const payments: CannedReply[] = [
  ['get', '/users/bills/properties', page(bills, 4, 0)],
  ['post', '/users/bills/orders', ordered],
  ['get', '/users/bills/orders/{id}', ok(payOrder)],
  ['get', '/users/bills/orders', ok({ fundOrderMessageList: orders })],
]
