import type { TextKey } from './translation-zh'
import common from './texts/en/common'
import network from './texts/en/network'
import climateAndLight from './texts/en/climate-and-light'
import deviceEditing from './texts/en/device-editing'
import familyAndTenants from './texts/en/family-and-tenants'
import messages from './texts/en/messages'
import scenes from './texts/en/scenes'
import mediaAndRemote from './texts/en/media-and-remote'
import smartLock from './texts/en/smart-lock'
import moreDevices from './texts/en/more-devices'
import pairingGuides from './texts/en/pairing-guides'
import certification from './texts/en/certification'

// Covers the smart home only: on the other screens these texts stay empty.
const en = {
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

export default en
