import { parseJson } from '@/common/helpers/parse-json'

const key = 'situations'

/** Situation by area. Kept in the browser, so that a web view that loads again is still in it. */
export const chosen = () => parseJson<Record<string, string>>(localStorage.getItem(key), {})

export const choose = (choice: Record<string, string>) => localStorage.setItem(key, JSON.stringify(choice))

/** The stand-in cashier tells nobody but the backend that a resident has paid. */
export const pay = () => choose({ ...chosen(), cashier: 'paid' })
export const hasPaid = () => chosen().cashier === 'paid'
