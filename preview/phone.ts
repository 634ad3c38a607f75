import { defaultAppInfo } from '@/core/app-info'
import { community } from '@/core/mock/replies/places'
import { installNativeShell, type NativeShellOptions } from './native-shell'

/** The page around this web view decides which phone it is, who uses it and how questions are answered. */
const { shellOptions, userAgent } = window.parent as unknown as {
  shellOptions: () => NativeShellOptions
  userAgent: () => string
}
Object.defineProperty(navigator, 'userAgent', { value: userAgent() })
installNativeShell({ ...shellOptions(), isEarly: true })
// The debug backend answers for the default resident and apartment.
const { account, asset, guestCommunity } = window.nativeShell.appInfo
const usual = defaultAppInfo()
account!.id = usual.account!.id
guestCommunity!.id = community.communityId
if (asset) Object.assign(asset, { id: usual.asset!.id, communityId: community.communityId })
import('@/main')
