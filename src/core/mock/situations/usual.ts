import { answer } from '../answer'

/** What a request gets as a rule, to be changed at will. */
export const usual = <T>(address: string) => (answer('GET', address) as { result: T }).result
