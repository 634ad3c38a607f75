import type { Bill, PayOrderRequest } from '@/api/model/payment-api'

/** Some months of an apartment in a row: from the `start`th oldest to the one before the `end`th. */
export interface Span {
  start: number
  end: number
}

export interface BilledMonth extends Span {
  /** 1 to 12 */
  month: number
  /** In fen. */
  amount: number
  bills: Bill[]
}

export interface BilledYear extends Span {
  year: string
  /** Newest first. */
  months: BilledMonth[]
}

export interface BilledApartment extends Span {
  apartmentId: string
  apartmentName: string
  communityName: string
  amount: number
  /** Newest first. */
  years: BilledYear[]
  /**
   * How many of the oldest months are to be paid. No other choice exists: nobody can pay for a month and leave an older
   * one of the same apartment unpaid.
   */
  chosen: number
}

// Some bills come with an amount of text, or a month of digits.
const sum = (bills: Bill[]) => bills.reduce((total, { billAmount }) => total + Number(billAmount), 0)

/** Without its month or amount a bill has no place in the order of payment, and doesn't keep others from theirs. */
const isPayable = (bill?: Bill) => /^\d{6}$/.test(String(bill?.month)) && /^-?\d+$/.test(String(bill?.billAmount))

/** Groups keep the order in which their first members came. */
function groupBy<T>(items: T[], keyOf: (item: T) => string): [key: string, items: T[]][] {
  const groups = new Map<string, T[]>()
  for (const item of items) {
    const key = keyOf(item)
    groups.set(key, [...(groups.get(key) ?? []), item])
  }
  return [...groups]
}

function yearsOf(bills: Bill[]): BilledYear[] {
  const oldestFirst = groupBy(bills, ({ month }) => String(month)).sort(([one], [other]) => Number(one) - Number(other))
  const months = oldestFirst.map(([month, ofMonth], start) => ({
    year: month.slice(0, 4),
    month: Number(month.slice(4)),
    amount: sum(ofMonth),
    bills: ofMonth,
    start,
    end: start + 1,
  }))
  return groupBy(months.reverse(), ({ year }) => year).map(([year, ofYear]) => ({
    year,
    months: ofYear,
    start: ofYear[ofYear.length - 1].start,
    end: ofYear[0].end,
  }))
}

export const groupBills = (bills: Bill[] = []): BilledApartment[] =>
  groupBy(bills.filter(isPayable), ({ apartmentId }) => apartmentId).map(([apartmentId, ofApartment]) => {
    const years = yearsOf(ofApartment)
    return {
      apartmentId,
      apartmentName: ofApartment[0].apartmentFullName,
      communityName: ofApartment[0].communityName,
      amount: sum(ofApartment),
      years,
      start: 0,
      end: years[0].end,
      chosen: 0,
    }
  })

export const isChosen = (chosen: number, { end }: Span) => chosen >= end

/** How many months are chosen after a tap on the mark of a month, a year or the whole apartment. */
export const afterTap = (chosen: number, span: Span) => (isChosen(chosen, span) ? span.start : span.end)

export const isAllChosen = (apartments: BilledApartment[]) =>
  apartments.every((apartment) => isChosen(apartment.chosen, apartment))

export function chooseAll(apartments: BilledApartment[], isAll = true) {
  for (const apartment of apartments) apartment.chosen = isAll ? apartment.end : 0
  return apartments
}

/** The chosen bills as they came: years newest first, the months within a year oldest first. */
export const chosenBills = (apartments: BilledApartment[]) =>
  apartments.flatMap(({ years, chosen }) =>
    years.flatMap(({ months }) =>
      [...months].reverse().flatMap((month) => (isChosen(chosen, month) ? month.bills : [])),
    ),
  )

/** In fen. */
export const totalOf = (apartments: BilledApartment[]) => sum(chosenBills(apartments))

/** An order for the chosen bills, to be paid in the mini program. */
export const orderFor = (apartments: BilledApartment[]): PayOrderRequest => ({
  totalAmount: String(totalOf(apartments)),
  orderType: 1,
  payMode: 1,
  payMethod: 2,
  billList: chosenBills(apartments),
})
