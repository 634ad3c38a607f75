import { isDebugModel } from '@/core/config'
import { excJSAction } from './exc-js-action'
import { loadPlatformScript } from './platform-script'

declare global {
  interface Window {
    excJSAction: typeof excJSAction
  }
}

/** Opens both directions. Mount in the same run: the native app may call as soon as it can. */
export function installBridge() {
  window.excJSAction = excJSAction
  if (!isDebugModel) loadPlatformScript()
}
