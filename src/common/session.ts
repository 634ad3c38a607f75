import { parseJson } from './helpers/parse-json'

/** What a screen left for others of this web view; undefined when there is nothing, or no record. */
export function readSession<T extends object>(key: string): T | undefined {
  const record = parseJson<unknown>(sessionStorage.getItem(key), undefined)
  return typeof record === 'object' ? (record as T) : undefined
}

export const writeSession = (key: string, record: object) => sessionStorage.setItem(key, JSON.stringify(record))
