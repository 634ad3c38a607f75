import { chineseTexts } from './texts/text-table'
import activities from './texts/zh/activities'
import analytics from './texts/zh/analytics'
import certification from './texts/zh/certification'
import climateAndLight from './texts/zh/base/climate-and-light'
import clubhouse from './texts/zh/clubhouse'
import common from './texts/zh/base/common'
import communityInfo from './texts/zh/base/community-info'
import deviceEditing from './texts/zh/base/device-editing'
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
import shared from './texts/zh/base/shared'
import smartLock from './texts/zh/smart-lock'
import visitors from './texts/zh/visitors'
import workOrders from './texts/zh/work-orders'

/** The Simplified Chinese texts: the master table. */
const zh = chineseTexts([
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
])

export type TextKey = keyof typeof zh

export default zh
