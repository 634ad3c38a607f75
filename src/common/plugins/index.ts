import type { PickedAction, PickedCondition } from './picked-records'
import type { AppInfo } from '@/core/app-info'
import { store } from '@/core/store'

/** What the native app hands back: a text, often JSON (see `parseJson`). */
export type Answer = (answer: string) => void

type Exec = (success: Answer | null, fail: Answer | null, service: string, action: string, args: unknown[]) => void

declare global {
  interface Window {
    /** Defined by the platform script, and so absent until that has loaded and in a plain browser. */
    cordova?: { exec?: Exec }
  }
}

const hasBridge = () => typeof window.cordova?.exec === 'function'

/** Arguments and answers carry access tokens and personal data: they must reach no console line. */
const callTo =
  (service: string) =>
  (action: string, args: unknown[] = [], success?: Answer, fail?: Answer) => {
    if (hasBridge()) window.cordova!.exec!(success ?? null, fail ?? null, service, action, args)
  }

/** For calls whose callers must hear that nobody will answer. */
const orFail =
  (call: ReturnType<typeof callTo>, member: string): typeof call =>
  (action, args, success, fail) =>
    hasBridge() ? call(action, args, success, fail) : fail?.(`The bridge was not found: ${member}`)

const view = callTo('View')
const data = callTo('Data')
const auth = callTo('Auth')
const image = orFail(callTo('Image'), 'imagePlugin')
const cache = orFail(data, 'dataPlugin')

/** How the web view is left: signed out, with a payment's outcome, or towards a tab of the native app. */
export type FinishReason =
  | ''
  | { isLogin: 'false' }
  | { status: 0 | 1 }
  | { bottomBarCode: 'frontPage' | 'smartHome' | 'shop' | 'mine' }

export type NativePage =
  /** One of our own screens in a further web view; the path has no leading "/" and may carry a query. */
  | { view: 'cordovaView'; data: { path: string } }
  /** `needAuth` goes as it came: a notice holds it as the backend wrote it. */
  | { view: 'webView'; data: { linkUrl: string; needAuth: unknown } }
  | { view: 'Built-inBrowser'; data: object }
  | { view: 'experienceScene'; data: { code: string } }
  | { view: 'permissionSettings'; data: Record<string, never> }

export interface ShareRequest {
  /** 1 SMS, 2 the system's own choice, 3 WeChat. */
  shareType: 1 | 2 | 3
  content?: string
  url?: string
  phone?: string
  contentType?: 'text/plain' | 'url'
}

export interface MiniProgramCard {
  userName: string
  webPageUrl: string
  path: string
  /** JPEG as a data URL. */
  img: string
  title?: string
  description?: string
}

export const viewPlugin = {
  isRootView: (record: { isRoot: 0 | 1; pageName: string }) => view('isRootView', [record]),
  finishView: (args: [FinishReason] = ['']) =>
    hasBridge() ? view('finishView', args) : console.debug('Nothing to close: the bridge was not found'),
  OpenURLWithBrowser: (url: string) => view('OpenURLWithBrowser', [url]),
  jumpPage: (page: NativePage) => view('jumpPage', [page]),
  changeStatusBarColor: (isWhite: boolean) => view('changeStatusBarColor', [{ isWhite }]),
  share: (record: ShareRequest) => view('share', [record]),
  shareMiniToWx: (card: MiniProgramCard, success?: Answer, fail?: Answer) =>
    view('shareMiniToWx', [card], success, fail),
  gotoScanView: (record: { title: string; tip: string }, success: Answer) => view('gotoScanView', [record], success),
  jumpToWXMiniProgram: (record: { userName: string; path: string }, success?: Answer, fail?: Answer) =>
    orFail(view, 'imagePlugin')('jumpToWXMiniProgram', [record], success, fail),
  popIdentifyView: () => view('popIdentifyView'),

  newView: (args: unknown[]) => view('newView', args),
  backToTop: (process: unknown) => view('backToTop', [{ process }]),
  gotoRemoteWeb: () => view('gotoRemoteWeb'),
  webOnHandling: () => view('webOnHandling'),
  gotoSysWifi: () => view('gotoSysWifi'),
  gotoNativeAutoSearchDev: () => view('gotoNativeAutoSearchDev'),
  gotoNativeScanGW: () => view('gotoNativeScanGW'),
  gotoNativeHome: () => view('gotoNativeHome'),
  gotoServerClassPage: () => view('gotoServerClassPage'),
  gotoCamera: () => view('gotoCamera'),
  gotoNativeManualSearchDev: (pid: string) => view('gotoNativeManualSearchDev', [{ pid }]),
  gotoNativeSearchGW: (pid: string) => view('gotoNativeSearchGW', [{ pid }]),
  gotoInfrared: (pid: string) => view('gotoInfrared', [{ pid }]),
  gotoGateWay: (pid: string) => view('gotoGateWay', [{ pid }]),
  // The native app expects the second field in this spelling.
  reportToUmeng: (event: string, arributes: object) => view('reportToUmeng', [{ event, arributes }]),
  gotoLocalWebView: (path: string, params: unknown) => view('gotoLocalWebView', [{ path, params }]),
  chooseCity: (record: object, success?: Answer, fail?: Answer) => view('chooseCity', [record], success, fail),
  showZoneName: (record: object, success?: Answer, fail?: Answer) => view('showZoneName', [record], success, fail),
  jumpToFamilyFace: (record: object) => view('jumpToFamilyFace', [record]),
}

export const dataPlugin = {
  getLocationInfo: (success: Answer, fail?: Answer) => data('getLocationInfo', [], success, fail),
  onMultiPageRefresh: (record: object) => data('onMultiPageRefresh', [record]),
  refreshDevices: () => data('refreshDevices'),
  refreshApartment: () => data('refreshApartment'),
  getDeviceProperty: (
    address: string,
    accessMode: number,
    deviceType: string | number,
    success: Answer,
    fail?: Answer,
  ) => data('getDeviceProperty', [{ address, accessMode, productId: '', deviceType }], success, fail),
  getPhysicalDeviceProperty: (
    address: string,
    accessMode: number,
    productId: string,
    deviceType: string | number,
    success: Answer,
    fail?: Answer,
  ) => data('getDeviceProperty', [{ address, accessMode, productId, deviceType }], success, fail),
  addAction: (record: PickedAction) => data('addAction', [JSON.stringify(record)]),
  addCondition: (record: PickedCondition) => data('addCondition', [JSON.stringify(record)]),
  chooseAirDetector: (id: string | number) => data('chooseAirDetector', [{ defaultAirDetectorId: id }]),
  /** The city as the backend sent it; for the whole country all but the name is null. */
  chooseCityArea: (city: { id: string | number | null; name: string }) => data('chooseCityArea', [city]),
  getErrInfoInLocalLanguage: (errorCode: string | number, success: Answer) =>
    data('transError', [{ errorCode }], success),
  saveDataToCache: (fileName: string, value: unknown, success?: Answer, fail?: Answer) =>
    cache('saveDataToCache', [{ fileName, data: JSON.stringify(value) }], success, fail),
  readDataFromCache: (fileName: string, success: Answer, fail?: Answer) =>
    cache('readDataFromCache', [fileName], success, fail),
  sendCdpData: (text: string, success?: Answer, fail?: Answer) => cache('sendCdpData', [text], success, fail),

  vibratePhone: () => data('vibratePhone'),
  addPhysicalDeviceSuccess: () => data('addPhysicalDeviceSuccess'),
  addPhysicalDevice: (success?: Answer, fail?: Answer) => data('addPhysicalDevice', [], success, fail),
  choosePhoneArea: (success: Answer) => data('choosePhoneArea', [], success),
  updateAppInfo: (info: AppInfo = store.appInfo) => data('updateAppInfo', [info]),
  refreshSinglePysicalDev: (address: string, templateKeys: unknown, success?: Answer, fail?: Answer) =>
    data('refreshSinglePysicalDev', [{ address, templateKeys }], success, fail),
  modifyApartment: (record: object) => data('modifyApartment', [JSON.stringify(record)]),
  selSinglePhysicalDev: (record: object, success: Answer) => data('selSinglePhysicalDev', [record], success),
  readLastMessage: (lastMessageId: string | number) => data('readLastMessage', [{ lastMessageId }]),
}

export const authPlugin = {
  authFail: () => auth('authFail'),
  tokenOverdue: () => auth('tokenOverdue'),
  apartmentNotFound: () => auth('apartmentNotFound'),
  startNsdpService: () => auth('startNsdpService'),
  /** Success: signed in without an apartment. Unless told "noShow", the native app then says so to the resident. */
  getVerifyIsGueste: (success: Answer, fail?: Answer, flag: 'noShow' | '' = '') =>
    orFail(auth, 'getVerifyIsGueste')('getVerifyIsGueste', [flag], success, fail),

  rcsAuthFail: (errorCode: string | number) => auth('rcsAuthFail', [{ errorCode }]),
  rcsTokenOverdue: (success: Answer) => auth('rcsTokenOverdue', [], success),
  unbindApartment: () => auth('unbindApartment'),
  unbindGateway: () => auth('unbindGateway'),
}

/** A picture as picked: base64 without a prefix. */
export interface PickedImage {
  data: string
  path: string
  index: number
}

export interface ImageUpload {
  /** A data URL; the file at `path` is used when it is empty. */
  data: string
  path: string
  index: number
  /** Under which business the picture is stored. */
  code: string
}

/** `key` is absent or empty for a picture that failed. */
export interface UploadedImage {
  key?: string
  index: number
}

export const imagePlugin = {
  /** Success: JSON of `PickedImage[]`. */
  getImages: (record: { limit: number }, success: Answer, fail?: Answer) =>
    image('getImages', [JSON.stringify(record)], success, fail),
  /** Success: JSON of `PickedImage[]` with one picture. */
  takePhotos: (success: Answer, fail?: Answer) => image('takePhotos', [], success, fail),
  /** Success: JSON of `UploadedImage[]`. */
  uploadImages: (list: ImageUpload[], success: Answer, fail?: Answer) => image('uploadImages', [list], success, fail),
  downloadImages: (url: string, success?: Answer, fail?: Answer) => image('downloadImages', [url], success, fail),

  showImages: (images: unknown, current: unknown) => image('showImages', [images, current]),
  saveImage: (picture: string, success?: Answer, fail?: Answer) =>
    image('saveImage', [{ data: picture }], success, fail),
}

export const payPlugin = {
  pay: (chargeInfo: unknown) => callTo('Pay')('pay', [chargeInfo]),
}

export const netPlugin = {
  setWifi: (ssid: string, pwd: string, success?: Answer, fail?: Answer) =>
    callTo('Net')('setWifi', [{ ssid, pwd }], success, fail),
}

function onKeyboardMessage(message: string) {
  const shown = message[0] === 'S'
  if (!shown && message !== 'H') return
  for (const name of shown ? ['keyboardshow', 'showkeyboard'] : ['keyboardhide', 'hidekeyboard']) {
    const event = new Event(`native.${name}`)
    window.dispatchEvent(shown ? Object.assign(event, { keyboardHeight: Number(message.slice(1)) }) : event)
  }
}

const keyboardCall = callTo('Keyboard')

export const keyboard = {
  showKeyBoard: () => keyboardCall('show'),
  subscribe: () => {
    const start = () => keyboardCall('init', [], onKeyboardMessage)
    hasBridge() ? start() : document.addEventListener('deviceready', start, { once: true })
  },
  unsubscribe: () => {},
}

export const plugins = { viewPlugin, dataPlugin, authPlugin, imagePlugin, payPlugin, netPlugin, keyboard }
