import { settings } from '@/settings'
import { browserVersions } from '@/common/utils'

/** Loads what carries our calls to the native app. Calls made before it has arrived find no bridge. */
export function loadPlatformScript() {
  const { iPhone, iPad, android } = browserVersions()
  const { platformScripts } = settings
  const address = iPhone || iPad ? platformScripts.ios : android ? platformScripts.android : ''
  if (!address) return
  const script = document.createElement('script')
  script.src = address
  document.head.appendChild(script)
}
