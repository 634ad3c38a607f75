import { http } from '@/api/http-engine'
import { apiPath } from '@/api/path'
import type { PagedResult, Paging, Query, Time } from '@/api/types'

// All amounts are in fen.

/** 1 property fee, 2 passage of a visitor's car, 3 monthly car rental. */
export type OrderType = 1 | 2 | 3
/** 0 awaits payment, 1 paid, 2 cancelled, 3 refunded, 4 awaits credit. */
export type OrderStatus = number

/** Goes back to the backend whole, with fields that nobody here reads. */
export interface Bill {
  contractNo: string
  apartmentId: string
  apartmentFullName: string
  communityId: string
  communityName: string
  chargeItemName: string
  billAmount: number
  /** YYYYMM */
  month: string
  calcStartDate?: string
  calcEndDate?: string
  [field: string]: unknown
}

/** How much car rental a payment bought. */
interface Rental {
  parkingName?: string
  carNumber?: string
  quota?: number
  quotaUnit?: string
}

/** An order as lists show it. */
export interface FundOrderMessage extends Rental {
  orderNo: string
  orderStatus: OrderStatus
  orderAmount: number
  orderTime?: Time
  orderPayTime?: Time
  chargeItemName?: string
  houseName?: string
  calcStartDate?: string
  calcEndDate?: string
}

export interface PayOrder {
  orderNo?: string
  orderId?: string
  /** Opens the cashier once, within two minutes. */
  requestSn?: string
  orderStatus: OrderStatus | null
  orderAmount: number
  discountSum?: number
  totalAmount?: number
  orderTime?: Time
  orderPayTime?: Time
  payTypeName?: string
  thirdCustomerName?: string
  houseName?: string
  /** Absent: no invoice was asked for; null: it is being issued; else its address. */
  billJPGUrl?: string | null
  paymentOrderBillDetailList?: PaymentOrderBillDetail[]
}

export interface PaymentOrderBillDetail extends Rental {
  apartmentFullName?: string
  chargeItemName?: string
  calcStartDate?: string
  calcEndDate?: string
  paidChargeSum?: number
  discount?: number
  /** In yuan. */
  paid?: number
}

export interface PayOrderRequest {
  /** Fen, as a text of digits. */
  totalAmount: string
  orderType: OrderType
  /** 1 WeChat, 2 Alipay. */
  payMode: number
  /** 1 app, 2 mini program, 3 scan, 4 in the page. */
  payMethod: number
  billList: Bill[]
  apartmentDataCenterId?: string | null
}

/** With these the cashier is opened. */
export interface NewPayOrder {
  orderId: string
  amount: number
  requestSn: string
}

export interface InvoiceRequest {
  orderNo: string
  /** 1 invoice, 2 receipt. */
  type: number
  title?: string
  customerTaxCode: string
  customerAddressPhone: string
  customerBankAccount: string
  email: string
  apartmentFullName?: string
}

export interface Invoice {
  invoiceUrl?: string
  [field: string]: unknown
}

export default {
  getApartmentBills: (params?: { apartmentDataCenterId?: string | null }) =>
    http.get<PagedResult<Bill>>('/users/bills/properties', { params }),
  getPayOrderList: (params: Paging & { orderType?: OrderType; orderStatus?: OrderStatus }) =>
    http.get<{ fundOrderMessageList: FundOrderMessage[] }>('/users/bills/orders', { params }),
  getPayOrderDetails: (id: string) => http.get<PayOrder>(apiPath`/users/bills/orders/${id}`),
  createPayOrder: (params: PayOrderRequest) => http.post<NewPayOrder>('/users/bills/orders', params),
  invoice: (params: InvoiceRequest) => http.post<Invoice>('/users/bills/orders/invoices', params),
  getBills: (params?: Query) => http.get('/bills', { params }),
  getList: (params?: Query) => http.get('/users/apartments', { params }),
  getDetail: (id: string) => http.get(apiPath`/users/apartments/${id}`),
  pay: (params: object) => http.post('/bills/charge', params),
  getPayStatus: (params?: Query) => http.get('/pay/result', { params }),
  getRecordList: (params?: Query) => http.get('/pay/records', { params }),
  getApartmentsBills: (params?: Query) => http.get('/apartments/bills', { params }),
  getPaymentCycle: (params?: Query) => http.get('/users/paymentCycle', { params }),
}
