import { store } from '@/core/store'
import { viewPlugin } from './plugins'

/** Whether somebody is signed in. If not, the web view closes and the native app asks for the sign-in. */
export function $checkLogin() {
  if (store.appInfo.token) return true
  viewPlugin.finishView([{ isLogin: 'false' }])
  return false
}
