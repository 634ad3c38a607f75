import { test as base, expect, type Locator, type Page, type Request } from '@playwright/test'
import { write } from './input-method'
import { type NativeShell, type NativeShellOptions, installNativeShell } from '../preview/native-shell'
import { answer } from '@/core/mock/answer'

export { expect }

export interface SentRequest {
  method: string
  /** Without the backend's address and without the query. */
  path: string
  query: URLSearchParams
  headers: Record<string, string>
  // What was sent is whatever the screen sent; tests compare it.
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  body: any
}

/** An envelope; or no reply at all; or an HTTP error status. A function answers each request on its own. */
type BackendReply = object | 'lost' | number
type Answering = BackendReply | ((request: SentRequest) => BackendReply | undefined | Promise<BackendReply | undefined>)

/** The resident's phone: the released system between a stand-in native app and a stand-in backend. */
export class Phone {
  /** Everything that was asked of the backend and the local network, oldest first. */
  readonly requests: SentRequest[] = []
  private readonly replies = new Map<string, Answering>()

  constructor(readonly page: Page) {}

  /** Opens the system at a screen as the native app does. */
  async open(path: string, options: NativeShellOptions = {}) {
    await this.page.route(/\/\/[^/]+\/(api|gateway)\//, async (route) => {
      const request = read(route.request())
      this.requests.push(request)
      const sent = route.request()
      const reply = (await this.own(request)) ?? answer(sent.method(), sent.url(), sent.postData() ?? undefined)
      if (reply === 'lost') return route.abort()
      if (typeof reply === 'number') return route.fulfill({ status: reply, body: '' })
      return route.fulfill({ json: reply ?? { code: 'UNKNOWN', desc: `No reply for ${request.path}` } })
    })
    await this.page.addInitScript(installNativeShell, options as never)
    await this.page.goto(`/#${path}`)
  }

  /** Answers one kind of request otherwise than the stand-in backend: `backend('POST /users/feedbacks', 'lost')`. */
  backend(request: string, reply: Answering) {
    this.replies.set(request, reply)
  }

  private async own(request: SentRequest) {
    const reply = this.replies.get(`${request.method} ${request.path}`)
    return typeof reply === 'function' ? reply(request) : reply
  }

  /** The requests of one kind that have been sent so far. */
  sent(request: string) {
    return this.requests.filter(({ method, path }) => `${method} ${path}` === request)
  }

  /** Requests arrive in the order they were sent: once this one has been answered, none is still on its way. */
  async arrived() {
    await this.page.evaluate(() => fetch('/api/last').then((reply) => reply.text()))
  }

  /** The arguments of each call to the native app of one action. */
  called(action: string): Promise<unknown[][]> {
    return this.page.evaluate((name) => window.nativeShell.called(name), action)
  }

  /** Speaks as the native app: `native((shell) => shell.pressBack())`. */
  native<T>(act: (shell: NativeShell) => T) {
    return this.page.evaluate(`(${act})(window.nativeShell)`) as Promise<T>
  }

  /** Writes as residents do; `fill` would set a field at once, and hide what goes wrong key by key. */
  write(field: Locator, text: string) {
    return write(field, text)
  }

  /** As long as a resident takes at least: a quicker tap at the same place is the second half of a double tap. */
  lookAgain() {
    return this.page.waitForTimeout(400)
  }

  toast(text: string | RegExp) {
    return expect(this.page.locator('.toast')).toHaveText(text)
  }
}

function read(request: Request): SentRequest {
  const url = new URL(request.url())
  const text = request.postData()
  return {
    method: request.method(),
    path: url.pathname.replace(/^\/(api|gateway)/, ''),
    query: url.searchParams,
    headers: request.headers(),
    body: text ? JSON.parse(text) : undefined,
  }
}

export const test = base.extend<{ phone: Phone }>({
  phone: async ({ page }, use) => {
    await use(new Phone(page))
  },
})
