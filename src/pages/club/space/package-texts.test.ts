/*
 * Checks the texts for a package's sales and charges, mainly where rounding and the change of unit
 * show.
 */
import { expect, it } from 'vitest'
import { chargeText, salesText } from './package-texts'

// From 10,000 on the count is given in ten thousands: 15,550 is 1.555, shown as 1.6.
it.each([
  [undefined, ''],
  [9999, '已售9999件'],
  [10_000, '已售1.0万件'],
  [15_550, '已售1.6万件'],
  [99_999, '已售10.0万件'],
])('says that %s were sold: %s', (count, text) => expect(salesText(count)).toBe(text))

// Prices are in hundredths of a yuan, times in minutes: 45 minutes are 0.75 hours, shown as 0.8.
it.each([
  [{ chargeType: 'ONE_TIME', chargeRuleData: { price: 1550 } }, '￥15.5'],
  [
    {
      chargeType: 'HOURLY',
      chargeRuleData: { initialHours: 45, initialPrice: 100_000, additionalHours: 90, additionalPrice: 1 },
    },
    '前0.8小时1000元，超过1.5小时按0.01元',
  ],
])('names the charge of %j', (good, text) => expect(chargeText(good)).toBe(text))
