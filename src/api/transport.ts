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

const read = (text: string): unknown => {
  try {
    return JSON.parse(text)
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
