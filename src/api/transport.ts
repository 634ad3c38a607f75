export interface WireRequest {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** The whole address with its query. */
  url: string
  headers: Record<string, string>
  /** JSON text. */
  body?: string
  /** Aborted when the request has run out of time. */
  signal: AbortSignal
}

export interface WireReply {
  status: number
  statusText: string
  /** The value of a JSON reply, the text of any other. */
  body: unknown
}

/** Rejects when no reply comes; any reply resolves, whatever its status. */
export type Transport = (request: WireRequest) => Promise<WireReply>

/** Some lists have holes. A field that is null has something to say, an entry that is null hasn't. */
const withoutHoles = (_: string, value: unknown) =>
  Array.isArray(value) ? value.filter((entry) => entry !== null) : value

const read = (text: string): unknown => {
  try {
    return JSON.parse(text, withoutHoles)
  } catch {
    return text
  }
}

export const overNetwork: Transport = async ({ url, ...request }) => {
  const response = await fetch(url, request)
  return { status: response.status, statusText: response.statusText, body: read(await response.text()) }
}

export let transport = overNetwork

/** Puts another way of sending in place of the network; it may still hand requests on to `overNetwork`. */
export function setTransport(send: Transport) {
  transport = send
}
