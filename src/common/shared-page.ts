import { join } from '@/api/address'
import { store } from '@/core/store'

/** Where the backend shows a page to people without the app. Its pages lie beside its "/api", not below. */
export function sharedPage(uri: string) {
  const [, host, path] = /^([a-z][a-z\d+.-]*:\/\/[^/]*)?(.*)$/i.exec(store.appInfo.server ?? '')!
  return join((host ?? '') + path.replace(/\/api(?=\/|$)/, ''), uri)
}
