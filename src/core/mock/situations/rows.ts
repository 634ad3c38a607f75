import { ok } from '../envelope'
import type { CannedReply, ReplyBuilder, Verb } from '../registry'
import { remember, remembered } from './chosen'
import { usual } from './usual'

interface Row {
  id: unknown
}

/** By id: what differs in a row, a whole new row, or that it was taken away. */
type Changes = Record<string, object | null>

/** A list as the resident has left it, what was added last on top. */
export function changed<T extends Row>(list: string, rows: T[]): T[] {
  const changes = remembered<Changes>(list)
  const added = Object.keys(changes).filter((id) => !rows.some((row) => String(row.id) === id))
  return [...added.reverse().map((id) => ({ id }) as T), ...rows]
    .filter(({ id }) => changes[String(id)] !== null)
    .map((row) => ({ ...row, ...changes[String(row.id)] }))
}

export const listed = <T>(list: string) => usual<{ elements: T[] }>(list).elements

export const rowsOf = <T extends Row>(list: string) => changed(list, listed<T>(list))

export function change(list: string, id: string | number, what: object | null) {
  const changes = remembered<Changes>(list)
  remember(list, { ...changes, [id]: what && { ...changes[id], ...what } })
}

/** A request that changes a row of the list, or takes it away. */
export const changing = (
  verb: Verb,
  path: string,
  list: string,
  what: (request: Parameters<ReplyBuilder>[0]) => object | null,
): CannedReply => [
  verb,
  path,
  (request) => {
    change(list, /\/(\w+)(:\w+|\/evaluate)?$/.exec(request.url)![1], what(request))
    return ok()
  },
]
