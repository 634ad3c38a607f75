import type { Query } from './types'

const encode = (value: unknown) =>
  encodeURIComponent(String(value)).replace(/[!'()*]/g, (mark) => `%${mark.charCodeAt(0).toString(16).toUpperCase()}`)

/** A list repeats its key, null sends an empty value, an absent value is left out. */
export const queryText = (params: Query = {}): string =>
  Object.entries(params)
    .flatMap(([key, value]) => (Array.isArray(value) ? value : [value]).map((single) => [key, single]))
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${encode(key)}=${encode(value ?? '')}`)
    .join('&')
