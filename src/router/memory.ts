/**
 * The arguments of the screens behind the current one. An address holds only texts, so a step back would bring a
 * screen its numbers as texts and no records at all; here they are found again by their place in the history.
 */
const remembered = new Map<number, Record<string, unknown>>()
let shown: number | undefined

const place = (): number | undefined => window.history.state?.position

/** Before a navigation: on a step through the history the browser is already at the destination's place. */
export function restoreArguments(query: Record<string, unknown>) {
  const destination = place()
  if (destination === undefined || destination === shown) return
  for (const [key, value] of Object.entries(remembered.get(destination) ?? {})) {
    // What the screen being left wrote for the next one is newer than what is remembered.
    if (!(key in query) || query[key] === String(value)) query[key] = value
  }
}

/** After a navigation: the place is the shown screen's now. */
export function keepArguments(query: Record<string, unknown>) {
  shown = place()
  if (shown !== undefined) remembered.set(shown, query)
}
