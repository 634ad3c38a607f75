import { answer } from '../answer'

/** What a request gets as a rule, to be changed at will. */
export const usual = <T>(address: string, body?: string) =>
  (answer(body === undefined ? 'GET' : 'POST', address, body) as { result: T }).result
