import type { TextKey } from './translation-zh'
import common from './texts/zhTW/common'
import network from './texts/zhTW/network'
import climateAndLight from './texts/zhTW/climate-and-light'
import deviceEditing from './texts/zhTW/device-editing'
import familyAndTenants from './texts/zhTW/family-and-tenants'
import messages from './texts/zhTW/messages'
import scenes from './texts/zhTW/scenes'
import mediaAndRemote from './texts/zhTW/media-and-remote'
import smartLock from './texts/zhTW/smart-lock'
import moreDevices from './texts/zhTW/more-devices'
import pairingGuides from './texts/zhTW/pairing-guides'
import certification from './texts/zhTW/certification'

// `translate` takes the last key that a value begins with: add_device must come before add_device_no_gw.
const zhTW = {
  ...common,
  ...network,
  ...climateAndLight,
  ...deviceEditing,
  ...familyAndTenants,
  ...messages,
  ...scenes,
  ...mediaAndRemote,
  ...smartLock,
  ...moreDevices,
  ...pairingGuides,
  ...certification,
} satisfies Partial<Record<TextKey, string>>

export default zhTW
