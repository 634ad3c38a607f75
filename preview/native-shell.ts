import type { AppInfo } from '@/core/app-info'

/** How a call ends. What isn't text is handed back as JSON text, as a phone does. */
export type Reply = { success: unknown } | { fail: string } | 'silence'
export type Answer = Reply | ((...args: never[]) => Reply | Promise<Reply>)

export interface NativeCall {
  service: string
  action: string
  args: unknown[]
}

/** Browser tests hand these over as JSON, so there `answers` holds replies only and `onCall` is out of reach. */
export interface NativeShellOptions {
  /** What differs from a signed-in owner's app context. With null nothing is handed over until `handOver`. */
  appInfo?: AppInfo | null
  /** Hands the context over as soon as the system can take it. On most phones the first screen stands by then. */
  isEarly?: boolean
  /** By action, in place of the usual answers. */
  answers?: Record<string, Answer>
  /** What earlier visits left in the phone's caches: JSON texts by name. */
  caches?: Record<string, string>
  onCall?: (call: NativeCall) => void
}

export interface NativeShell {
  /** Everything that the system asked for, oldest first. */
  calls: NativeCall[]
  /** The arguments of each call of one action: `called('finishView')` gives `[['']]` after one closing. */
  called(action: string): unknown[][]
  answer(action: string, answer: Answer): void
  /** How many pictures the resident picks from the album, within what the screen allows. */
  picks: number
  /** Uploads that fail, by the index they are sent with. */
  failingUploads: number[]
  caches: Record<string, string>
  appInfo: AppInfo
  /** Changes some fields of the app context and hands the whole over. */
  handOver(changes?: AppInfo): void
  pressBack(): void
  /** Any other word from the native app, such as `push('changeRobotStatus', 'IDLE')`. */
  push(action: string, args?: unknown): void
}

declare global {
  interface Window {
    nativeShell: NativeShell
  }
}

/**
 * Stands in for the native app. Run it before the system starts:
 * `page.addInitScript(installNativeShell, { appInfo: { language: 'en' } })`.
 * It travels into the page as source text, so it must not use anything from outside itself.
 */
export function installNativeShell(options: NativeShellOptions = {}) {
  const copy = <T>(value: T): T => JSON.parse(JSON.stringify(value))

  // On an iPhone with a bar at its foot.
  const owner: AppInfo = {
    account: {
      id: 'lin-xiaoman',
      name: '林小满',
      nickName: '小满',
      avatarKey: '',
      mobilePhone: '13800000001',
      identifyVerifyStatus: 'ALREADY',
    },
    asset: {
      id: '1801',
      type: 0,
      name: '1801',
      fullName: '3栋1单元1801',
      communityName: '和风花园',
      communityId: '57',
      customerId: '84',
      isGateAccessVerifier: 0,
      cityName: '深圳市',
    },
    guestCommunity: { id: '57', name: '和风花园', customerId: '84' },
    basic: { deviceStatusFetchInterval: 5, deviceIdentifierFetchInterval: 10 },
    extendsInfo: { defaultAirDetectorId: 1 },
    h5TemporaryApartmentId: null,
    server: `${location.origin}/api`,
    gateway: '',
    sn: '',
    auth: '',
    token: 'resident-token',
    version: '1.0.0',
    language: 'cn',
    fontSize: 'normal',
    statusBarHeight: 47,
    safeBottomHeight: 34,
    keyboardHeight: 0,
    bundleId: '',
  }

  const picture = (index: number) => {
    const canvas = document.createElement('canvas')
    canvas.width = canvas.height = 240
    const pen = canvas.getContext('2d')!
    pen.fillStyle = `hsl(${(index * 67 + 150) % 360}, 45%, 62%)`
    pen.fillRect(0, 0, 240, 240)
    pen.fillStyle = 'white'
    pen.font = '120px sans-serif'
    pen.textAlign = 'center'
    pen.fillText(String(index + 1), 120, 162)
    return { data: canvas.toDataURL('image/png').split(',')[1], path: `/album/${index + 1}.png`, index }
  }

  const named = (defaultMessage: string) => ({ defaultMessage })
  const deviceModel = {
    productId: '1',
    properties: [
      {
        identifier: 'Switch_1',
        description: named('开关'),
        type: {
          editMode: 1,
          options: [
            { value: '1', description: named('开') },
            { value: '0', description: named('关') },
          ],
        },
      },
      {
        identifier: 'TemperatureSet',
        description: named('温度'),
        type: { editMode: 0, type: 0, range: { min: 16, max: 30 } },
      },
      {
        identifier: 'Brightness',
        description: named('亮度'),
        type: { editMode: 0, type: 1, range: { min: 0.5, max: 2.5 } },
      },
      { identifier: 'Greeting', description: named('播报内容'), type: { editMode: 0, type: 2 } },
      { identifier: 'SnapWithTimes', description: named('抓拍次数'), type: { editMode: 0, type: 0, range: { min: 1, max: 9 } } },
      { identifier: 'Reset', description: named('恢复默认'), type: { editMode: 2, defaultValue: 1 } },
    ],
  }

  const answers: Record<string, Answer> = {
    getImages: (request: string) => ({
      success: Array.from({ length: Math.min(JSON.parse(request).limit, shell.picks) }, (_, index) => picture(index)),
    }),
    takePhotos: () => ({ success: [picture(0)] }),
    uploadImages: (list: { index: number }[]) => ({
      success: list.map(({ index }) =>
        shell.failingUploads.includes(index) ? { index } : { index, key: `picture-${index}` },
      ),
    }),
    downloadImages: { success: '已保存到相册' },
    saveImage: { success: '' },
    saveDataToCache: ({ fileName, data }: { fileName: string; data: string }) => {
      shell.caches[fileName] = data
      return { success: '' }
    },
    // As on an iPhone, where a file that was never written can't be read.
    readDataFromCache: (fileName: string) =>
      fileName in shell.caches ? { success: shell.caches[fileName] } : { fail: '' },
    sendCdpData: { success: '' },
    getLocationInfo: { success: { longitude: 114.0579, latitude: 22.5431 } },
    getDeviceProperty: { success: deviceModel },
    // Without a text of the phone's own, the system words the failure itself.
    transError: { success: '' },
    getVerifyIsGueste: () => (shell.appInfo.token && !shell.appInfo.asset ? { success: '' } : { fail: '' }),
    gotoScanView: { success: 'qrcode://nvr?str=1&type=5&communityId=57' },
    jumpToWXMiniProgram: { success: '' },
    shareMiniToWx: { success: '' },
    ...options.answers,
  }

  let isAwaited = options.appInfo !== null
  const shell: NativeShell = {
    calls: [],
    called: (action) => shell.calls.filter((call) => call.action === action).map((call) => call.args),
    answer: (action, answer) => {
      answers[action] = answer
    },
    picks: 2,
    failingUploads: [],
    caches: options.caches ?? {},
    appInfo: { ...owner, ...options.appInfo },
    handOver: (changes) => {
      isAwaited = false
      Object.assign(shell.appInfo, changes)
      shell.push('updateRequestArgs', copy(shell.appInfo))
    },
    pressBack: () => document.dispatchEvent(new Event('backbutton')),
    // Not there while the web view loads again; it is told then.
    push: (action, args) => window.excJSAction?.(action, args),
  }
  window.nativeShell = shell

  window.cordova = {
    async exec(success, fail, service, action, args) {
      const call = copy({ service, action, args })
      shell.calls.push(call)
      options.onCall?.(call)
      await null
      if (action === 'isRootView' && isAwaited) shell.handOver()
      const answer = answers[action] ?? 'silence'
      const reply = await (typeof answer === 'function' ? answer(...(call.args as never[])) : answer)
      if (reply === 'silence') return
      if ('fail' in reply) fail?.(reply.fail)
      else success?.(typeof reply.success === 'string' ? reply.success : JSON.stringify(reply.success))
    },
  }

  // The system defines its way in and mounts in one run; right after that it can be told.
  Object.defineProperty(window, 'excJSAction', {
    configurable: true,
    set(value) {
      Object.defineProperty(window, 'excJSAction', { value, writable: true })
      Promise.resolve().then(() => {
        document.dispatchEvent(new Event('deviceready'))
        if (options.isEarly && isAwaited) shell.handOver()
      })
    },
  })
}
