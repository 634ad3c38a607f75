import { expect, it } from 'vitest'
import { priceText, yuanText } from './money'
import { orderTimeText, periodText, rentalLength, statusLooks } from './pay-order'

it.each([
  ['bill', 1, '已支付', 'var(--green)'],
  ['bill', 4, '', undefined],
  ['billList', 1, '已支付', 'var(--red)'],
  ['rentalList', 4, '待到账', 'var(--red)'],
  ['rental', 4, '待到账', undefined],
  ['rentalList', '1', '', undefined],
  ['rentalList', null, '', undefined],
  ['rentalList', 9, '', undefined],
] as const)('%s shows status %s as "%s"', (screen, status, text, colour) => {
  const { getOrderStatusText, getOrderStatusColor } = statusLooks(screen)
  expect([getOrderStatusText(status), getOrderStatusColor(status)]).toEqual([text, colour])
})

it('shows times with the digits that the backend sends', () => {
  expect(orderTimeText('2023-01-05 09:03:07')).toBe('2023-01-05 09:03:07')
  expect(orderTimeText(null)).toBe('--')
  const period = { calcStartDate: '2022-07-06 00:00:00', calcEndDate: '2022-07-27' }
  expect(periodText(period)).toBe('2022-7-6 至 2022-7-27')
  expect(periodText(period, 'YYYY-MM-DD')).toBe('2022-07-06 至 2022-07-27')
  expect(periodText({})).toBe('-- 至 --')
})

it('names the length of a rental', () => {
  expect(rentalLength({ quota: 3, quotaUnit: 'Month' })).toBe('3个月')
  expect(rentalLength({ quota: 3, quotaUnit: 'day' })).toBe('3')
  expect(rentalLength({ quota: 3, quotaUnit: 'day' }, '天')).toBe('3天')
})

it.each([
  [1999, '19.99', '19.99'],
  [321920, '3219.2', '3219.20'],
  [5100, '51', '51.00'],
  [7, '0.07', '0.07'],
  [0, '0', '0.00'],
  [undefined, '--', '--'],
])('%s fen', (fen, short, price) => {
  expect([yuanText(fen), priceText(fen)]).toEqual([short, price])
})
