import activities from './texts/zh/activities'
import analytics from './texts/zh/analytics'
import certification from './texts/zh/certification'
import climateAndLight from './texts/zh/climate-and-light'
import clubhouse from './texts/zh/clubhouse'
import common from './texts/zh/common'
import communityInfo from './texts/zh/community-info'
import deviceEditing from './texts/zh/device-editing'
import elevator from './texts/zh/elevator'
import exitPasses from './texts/zh/exit-passes'
import familyAndTenants from './texts/zh/family-and-tenants'
import feedback from './texts/zh/feedback'
import forum from './texts/zh/forum'
import library from './texts/zh/library'
import mediaAndRemote from './texts/zh/media-and-remote'
import messages from './texts/zh/messages'
import moreDevices from './texts/zh/more-devices'
import network from './texts/zh/network'
import pairingGuides from './texts/zh/pairing-guides'
import parking from './texts/zh/parking'
import payment from './texts/zh/payment'
import permissions from './texts/zh/permissions'
import residents from './texts/zh/residents'
import robot from './texts/zh/robot'
import scanBind from './texts/zh/scan-bind'
import scenes from './texts/zh/scenes'
import shared from './texts/zh/shared'
import smartLock from './texts/zh/smart-lock'
import visitors from './texts/zh/visitors'
import workOrders from './texts/zh/work-orders'

/** What device screens read comes first. */
const sections = [
  common,
  shared,
  climateAndLight,
  deviceEditing,
  activities,
  analytics,
  certification,
  clubhouse,
  communityInfo,
  elevator,
  exitPasses,
  familyAndTenants,
  feedback,
  forum,
  library,
  mediaAndRemote,
  messages,
  moreDevices,
  network,
  pairingGuides,
  parking,
  payment,
  permissions,
  residents,
  robot,
  scanBind,
  scenes,
  smartLock,
  visitors,
  workOrders,
] as const

type Section = ReturnType<(typeof sections)[number]>
export type TextKey = Section extends infer S ? (S extends unknown ? keyof S : never) : never
type Texts = { readonly [Key in TextKey]: Extract<Section, Record<Key, string>>[Key] }

const read: Record<string, string> = Object.create(null)
let next = 0
const readOn = () => next < sections.length && Object.assign(read, sections[next++]())

/**
 * The Simplified Chinese texts. A screen needs few of them, and making them all would hold up its first showing:
 * each section is made when a key is first looked for there.
 */
export default new Proxy(read, {
  get(_, key) {
    // Vue asks what it shows whether it is one of its own.
    if (typeof key === 'symbol' || key.startsWith('__v_')) return undefined
    while (!(key in read) && readOn());
    return read[key]
  },
  has: (_, key) => key in all(),
  ownKeys: () => Reflect.ownKeys(all()),
}) as Texts

function all() {
  while (readOn());
  return read
}
