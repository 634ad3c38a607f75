/*
 * Checks until when a payment can be invoiced, and what is passed on from its order.
 */
import { expect, it } from 'vitest'
import { isTooOldToInvoice, rechargeOf } from './recharge'

/**
 * Local time, with months counted from 0, and without milliseconds, so that the text form below
 * names the same instant.
 */
const paid = new Date(2023, 0, 5, 9, 3, 7).getTime()
const days = (count: number) => count * 24 * 3_600_000

it.each([paid, String(paid), '2023-01-05 09:03:07'])('is invoiced for 90 days after %s', (orderPayTime) => {
  // The limit itself still counts as in time; one second more is too late.
  expect(isTooOldToInvoice({ orderPayTime }, paid + days(90))).toBe(false)
  expect(isTooOldToInvoice({ orderPayTime }, paid + days(90) + 1000)).toBe(true)
})

it.each([null, undefined, 0, ''])('is not too old when its time is %s', (orderPayTime) => {
  expect(isTooOldToInvoice({ orderPayTime: orderPayTime as undefined }, paid)).toBe(false)
})

it('proposes no title when the order names nobody', () => {
  const order = { orderStatus: 1, orderAmount: 12345 }
  // toEqual passes over undefined fields, so a title of undefined counts as none.
  expect(rechargeOf({ ...order, thirdCustomerName: '' }, '7')).toEqual({ money: 123.45, orderNo: '7' })
  expect(rechargeOf({ ...order, thirdCustomerName: '林小满' }, '7').title).toBe('林小满')
  expect(rechargeOf({ ...order, orderAmount: undefined as unknown as number }, '7').money).toBeUndefined()
})
