/** What the native app hands over about the resident, the apartment and the phone. Any member may be lacking. */
export interface AppInfo {
  account?: Account
  asset?: Asset | null
  guestCommunity?: { id?: string; name?: string; customerId?: string }
  /** Polling periods in seconds; 0 switches a poll off. */
  basic?: { deviceStatusFetchInterval?: number; deviceIdentifierFetchInterval?: number }
  extendsInfo?: { defaultAirDetectorId?: number | string }
  h5TemporaryApartmentId?: string | null
  tempApartment?: Partial<Asset>
  house?: Record<string, unknown>
  server?: string
  gateway?: string
  sn?: string
  localDevice?: { sn: string; location: string }[]
  auth?: string
  token?: string
  version?: string
  versionCode?: string | number
  language?: string
  fontSize?: string
  statusBarHeight?: number
  safeBottomHeight?: number
  keyboardHeight?: number
  bundleId?: string
  showToast?: boolean
  physicalDevice?: PhysicalDevice[]
  irDevice?: PhysicalDevice[]
}

export interface Account {
  id?: string
  name?: string
  nickName?: string
  loginName?: string
  avatar?: string
  avatarKey?: string
  mobilePhone?: string
  sex?: string
  type?: string
  isVisitor?: boolean
  /** "ALREADY" once the real name is verified. */
  identifyVerifyStatus?: string
}

export interface Asset {
  id?: string
  /** 0 owner, 1 family member, 2 tenant, or the same in words. */
  type?: number | string
  name?: string
  fullName?: string
  code?: string
  city?: string
  cityName?: string
  communityName?: string
  communityId?: string
  customerId?: string
  /** 1: this resident checks exit passes at the gate. */
  isGateAccessVerifier?: number
}

export interface PhysicalDevice {
  address: string
  name: string
  productId: string
  parent?: string
}

/** What the system runs on until the native app has spoken. The token only has to be there: it counts as signed in. */
export const defaultAppInfo = (): AppInfo => ({
  account: { id: 'resident', name: '', mobilePhone: '', avatarKey: '', identifyVerifyStatus: '' },
  asset: {
    id: '1',
    type: 0,
    name: '',
    fullName: '',
    communityName: '',
    communityId: '',
    customerId: '',
    isGateAccessVerifier: 0,
  },
  guestCommunity: { id: '', name: '', customerId: '' },
  basic: { deviceStatusFetchInterval: 5, deviceIdentifierFetchInterval: 10 },
  extendsInfo: { defaultAirDetectorId: 1 },
  h5TemporaryApartmentId: null,
  server: '',
  gateway: '',
  sn: '',
  auth: '',
  token: 'none',
  version: '1',
  language: 'cn',
  fontSize: 'normal',
  statusBarHeight: 25,
  safeBottomHeight: 0,
  keyboardHeight: 0,
  bundleId: '',
})
