/*
 * Checks how bills are grouped by apartment, year and month, how taps choose among them, and what
 * order results. What is chosen is held per apartment as one number, counted from the oldest
 * month, so a newer month can't be chosen without the older ones. Totals and orders are then read
 * from the apartments.
 */
import { expect, it } from 'vitest'
import type { Bill } from '@/api/model/payment-api'
import { afterTap, type BilledApartment, chooseAll, groupBills, isAllChosen, isChosen, orderFor, totalOf } from './bills'

const bill = (apartmentId: string, month: string, billAmount = 1, more = {}) =>
  ({ apartmentId, month, billAmount, contractNo: '1', apartmentFullName: apartmentId, ...more }) as unknown as Bill

const winter = () => groupBills(['202001', '201911', '202002', '201912'].map((month) => bill('A', month)))

/** Year and number of each month, as listed; the chosen ones in brackets. */
const shown = ({ years, chosen }: BilledApartment) =>
  years.map(({ year, months }) => [
    year,
    ...months.map((month) => (isChosen(chosen, month) ? `[${month.month}]` : String(month.month))),
  ])

it('lists years and months newest first, as numbers', () => {
  expect(shown(winter()[0])).toEqual([['2020', '2', '1'], ['2019', '12', '11']])
  // October must come before September here: 10 against 9 goes wrong if months are compared as
  // texts without their leading zero.
  const year = groupBills(['201909', '201910', '201901'].map((month) => bill('A', month)))
  expect(shown(year[0])).toEqual([['2019', '10', '9', '1']])
})

it('never leaves an older month of the apartment unpaid', () => {
  const [apartment] = winter()
  const [y2020, y2019] = apartment.years
  // Month, year and apartment all carry a start and an end, so one tap function serves the three.
  // The result is stored back, and each expectation below builds on the one before.
  const tap = (span: { start: number; end: number }) => {
    apartment.chosen = afterTap(apartment.chosen, span)
    return shown(apartment)
  }
  expect(tap(y2020.months[1])).toEqual([['2020', '2', '[1]'], ['2019', '[12]', '[11]']])
  expect(tap(y2020)).toEqual([['2020', '[2]', '[1]'], ['2019', '[12]', '[11]']])
  // Tapping a chosen month gives it up together with all newer ones, and only November stays.
  expect(tap(y2019.months[0])).toEqual([['2020', '2', '1'], ['2019', '12', '[11]']])
  // A year that is chosen in part is filled up by a tap; the next tap empties it.
  expect(tap(y2019)).toEqual([['2020', '2', '1'], ['2019', '[12]', '[11]']])
  expect(tap(y2019)).toEqual([['2020', '2', '1'], ['2019', '12', '11']])
  expect(tap(apartment)).toEqual([['2020', '[2]', '[1]'], ['2019', '[12]', '[11]']])
  expect(tap(apartment)).toEqual([['2020', '2', '1'], ['2019', '12', '11']])
})

it('orders exactly the chosen bills, untouched, though their numbers are the same', () => {
  const first = bill('A', '201912', 321920, { chargeDetailIDList: '7' })
  const second = bill('A', '201912', 13219)
  const [oldest, newest] = [bill('A', '201911', 7), bill('A', '202001', 10000)]
  const other = bill('B', '201912', 5)
  const apartments = groupBills([newest, first, other, second, oldest])

  // Two months are chosen but three bills, as December has two: 7 + 321920 + 13219 = 335146.
  // January and apartment B stay out.
  apartments[0].chosen = 2
  expect(totalOf(apartments)).toBe(335146)
  expect(orderFor(apartments)).toEqual({
    totalAmount: '335146',
    orderType: 1,
    payMode: 1,
    payMethod: 2,
    billList: [oldest, first, second],
  })
  expect(isAllChosen(apartments)).toBe(false)
  // The newer year comes first, yet within 2019 November's bill precedes those of December, which
  // keep the order they came in.
  expect(orderFor(chooseAll(apartments)).billList).toEqual([newest, oldest, first, second, other])
  expect(totalOf(chooseAll(apartments, false))).toBe(0)
})

it('offers whole bills only, adds texts as amounts, and hands everything back as it came', () => {
  const odd = [bill('A', 202001 as unknown as string), bill('A', '202001', '321920' as unknown as number)]
  // Each of these lacks a month or an amount and must vanish from the list, not count as zero.
  const holes = [{ month: null }, { month: undefined }, { billAmount: null }, { billAmount: '' }]
  const apartments = chooseAll(groupBills([...odd, ...holes.map((hole) => bill('A', '201912', 5, hole))]))
  expect(shown(apartments[0])).toEqual([['2020', '[1]']])
  // The text "321920" is added as a number to 1, while the bills in the order keep their original
  // types.
  expect(orderFor(apartments)).toMatchObject({ totalAmount: '321921', billList: odd })
})

it('takes a reply without bills for an empty list', () => expect(groupBills(undefined)).toEqual([]))
