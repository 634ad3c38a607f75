import { overNetwork, setTransport, type Transport } from '@/api/transport'
import { answer } from './answer'
import { whole } from './random'
import { chosenReplies } from './situations'

const delay = () => new Promise((resolve) => setTimeout(resolve, whole(500, 1200)))

/** Answers the requests that the debug backend knows and lets all others through. */
export const answering =
  (network: Transport): Transport =>
  async (request) => {
    const reply = answer(request.method, request.url, request.body, chosenReplies())
    if (!reply) return network(request)
    await delay()
    return { status: 200, statusText: 'OK', body: reply }
  }

export function installMock() {
  setTransport(answering(overNetwork))
}
