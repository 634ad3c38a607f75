import { parseJson } from '@/common/helpers/parse-json'

const key = 'situations'

/** Situation by area. Kept in the browser, so that a web view that loads again is still in it. */
export const chosen = () => parseJson<Record<string, string>>(localStorage.getItem(key), {})

export const choose = (choice: Record<string, string>) => localStorage.setItem(key, JSON.stringify(choice))

/** What was sent, until other situations are chosen. */
export const remember = (what: string, sent: object) => choose({ ...chosen(), [what]: JSON.stringify(sent) })
export const remembered = <T>(what: string) => parseJson<Partial<T>>(chosen()[what], {})

/** The stand-in cashier tells nobody but the backend that a resident has paid. */
export const pay = () => choose({ ...chosen(), cashier: 'paid' })
export const order = (placed: object) => {
  choose({ ...chosen(), cashier: '' })
  remember('order', placed)
}
export const hasPaid = () => chosen().cashier === 'paid'
