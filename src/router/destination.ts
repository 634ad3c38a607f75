import { type RouteName, routes } from './routes'

export type Arguments = Record<string, unknown>
export type Absent = '' | null | undefined

/**
 * Where a name and its arguments lead. With both parameters and a query only the query goes; parameters that the path
 * doesn't name travel with the query, in memory.
 */
export function destination(name: RouteName, params: Arguments | Absent, query: Arguments | Absent) {
  if (!params || query) return { name, query: { ...(query || {}) } }
  const segments = routes.find((route) => route.name === name)?.path.split('/') ?? []
  const to = { name, params: {} as Record<string, string>, query: {} as Arguments }
  for (const [key, value] of Object.entries(params)) {
    if (segments.includes(`:${key}`)) to.params[key] = String(value)
    else to.query[key] = value
  }
  return to
}
