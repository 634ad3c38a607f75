import type { Phone } from './phone'
import type { NativeShellOptions } from '../preview/native-shell'

export const statusPath = 'POST /smarthome/devices/status/realtime'
export const propertiesPath = 'POST /smarthome/devices/properties/realtime'
export const controlPath = 'POST /smarthome/devices/a1/control'

/** A device behind a device screen: what it reports, and whether it can be reached. */
export class Device {
  status = 2
  isReachable = true
  /** By identifier, as the backend tells them. */
  values: Record<string, string> = {}

  constructor(readonly phone: Phone) {
    phone.backend(statusPath, () =>
      this.isReachable
        ? { code: '0', result: { deviceStatus: [{ status: this.status }] } }
        : { code: 'ZELQ_SMARTHOME_1011', desc: '设备不在线' },
    )
    phone.backend(propertiesPath, () => ({
      code: '0',
      result: { deviceProperty: Object.entries(this.values).map(([identifier, value]) => ({ identifier, value })) },
    }))
  }

  /** Opens its screen on a stopped clock. From then on the status is read every 10 s, the properties every 16 s. */
  async open(path: string, args: Record<string, string> = {}, { appInfo, ...options }: NativeShellOptions = {}) {
    const { page } = this.phone
    const basic = { deviceStatusFetchInterval: 10, deviceIdentifierFetchInterval: 16 }
    const query = { address: 'a1', deviceId: '7', name: '主灯', zoneName: '客厅', isOnline: 'true', isOpen: 'true', ...args }
    await page.clock.install()
    await this.phone.open(`${path}?${new URLSearchParams(query)}`, { ...options, appInfo: { basic, ...appInfo } })
    await page.locator('.device-frame').waitFor()
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 1000)
    await this.phone.arrived()
  }

  /** Lets time pass, which a stopped clock does at once: what was sent before has been answered by then. */
  async pass(seconds: number) {
    await this.phone.arrived()
    await this.phone.page.clock.runFor(1000 * seconds)
    await this.phone.arrived()
  }

  polls() {
    return [this.phone.sent(statusPath).length, this.phone.sent(propertiesPath).length]
  }

  commands() {
    return this.phone.sent(controlPath).map(({ body }) => [body.identifier, body.value])
  }
}
