import type { Automation, Scene } from '@/api/model/automate-api'
import type { Device, DeviceVersions, Zone } from '@/api/model/device-api'
import { ok, page } from '../envelope'
import { digits, whole, wholeText } from '../random'
import type { CannedReply } from '../registry'
import { daySeries, yearSeries } from '../series'

const address = 'a4c1380000000001'

const zones: Zone[] = ['客厅', '主卧', '次卧', '书房', '厨房', '阳台'].map((name, index) => ({
  id: String(index + 1),
  name,
}))

/** Name, type and zone of the devices in the home. */
const home: [name: string, type: number, zone: number][] = [
  ['客厅主灯', 1, 0],
  ['玄关调光灯', 2, 0],
  ['客厅插座', 3, 0],
  ['客厅窗帘', 6, 0],
  ['厨房排风扇', 7, 4],
  ['主卧空气检测仪', 16, 1],
  ['客厅温控器', 9, 0],
  ['客厅新风', 29, 0],
  ['主卧新风', 29, 1],
  ['次卧新风', 29, 2],
  ['书房新风', 29, 3],
  ['阳台新风', 29, 5],
  ['客厅地暖', 11, 0],
]

const devices: Device[] = home.map(([name, type, zone], index) => ({
  id: String(index + 1),
  address: `a4c13800000000${String(index + 1).padStart(2, '0')}`,
  name,
  type,
  zoneId: zones[zone].id,
  zoneName: zones[zone].name,
  protocol: 0,
}))

const properties: Record<string, string | number> = {
  PowerSwitch: '1',
  Brightness: wholeText(0, 100),
  Humidity: wholeText(40, 60),
  Temperature: wholeText(19, 26),
  Location: wholeText(0, 100),
  Windspeed: '3',
  TemperatureSet: wholeText(16, 31),
  LUX: wholeText(0, 200),
  HCHO: `0.0${whole(1, 8)}`,
  PM25: wholeText(0, 50),
  CO2: wholeText(0, 50),
  WorkMode: '1',
  BatteryLevel: wholeText(0, 20),
  MusicSource: wholeText(1, 9),
  MusicVolumeMin: 0,
  MusicVolumeMax: 100,
  MusicVolume: wholeText(0, 100),
  MusicPlayStatus: wholeText(0, 1),
  MusicMuteStatus: wholeText(0, 1),
  MusicCycleMode: wholeText(0, 3),
  MusicSongTitle: '溪边的下午',
  MusicZone1Volume: wholeText(0, 100),
  MusicZone2Volume: wholeText(0, 100),
  MusicZone3Volume: wholeText(0, 100),
  MusicZone4Volume: wholeText(0, 100),
  MusicZone1Power: '1',
  MusicZone2Power: '1',
  MusicZone3Power: '1',
  MusicZone4Power: '1',
  // Read by the lamp, the water valve and the air detectors.
  switch_1: 'true',
  control: 'open',
  TVOC: `0.${digits(2)}`,
  PM10: wholeText(0, 50),
}

const usualReading = ({ url }: { url: string }) => Number(properties[/identifier=(\w+)/.exec(url)?.[1] ?? '']) || 50

const versions: DeviceVersions = {
  upgradeStatus: 'UPGRADE_PENDING',
  version: '2.6.0',
  currentVersion: '2.1.0',
  fileSize: 1034,
  channel: 188,
  upgradeDesc: '本次更新提升了设备与网关之间的连接稳定性，缩短了指令响应时间，并修复了断电恢复后状态显示不准确的问题。'
    .repeat(12)
    .slice(0, 530),
}

const automations: Automation[] = ['回家开灯', '离家关灯', '起床拉开窗帘', '睡前关闭全屋'].map((name, index) => ({
  id: String(index + 1),
  name,
  actions: [{}],
  condition: {
    type: '',
    triggerType: '',
    holdTime: '',
    targetType: '',
    target: '',
    identifier: '',
    value: '',
    operator: '',
    day: '',
    time: '',
  },
}))

const scenes: Scene[] = ['回家', '离家', '观影', '晚安'].map((name, index) => ({
  id: String(index + 1),
  name,
  icon: index + 1,
  protocol: 1,
  zoneId: '1',
  actions: { action: 1, targetType: 1, target: address, identifier: 'PowerSwitch', value: '1' },
  ...(index === 3 && { zoneEnable: 0 }),
}))

export const smartHome: CannedReply[] = [
  ['post', 'smarthome/devices/status/realtime', ok({ deviceStatus: [{ address, status: 2 }] })],
  [
    'post',
    'smarthome/devices/properties/realtime',
    ok({
      deviceProperty: Object.entries(properties).map(([identifier, value]) => ({ address, identifier, value })),
    }),
  ],
  ['get', 'smarthome/data/sensor/statistic/day/property', (request) => ok({ dataList: daySeries(usualReading(request)) })],
  ['get', '/smarthome/data/sensor/statistic/property', (request) => ok({ elements: yearSeries(usualReading(request)) })],
  ['get', '/smarthome/devices/{id}/versions', ok(versions)],
  ['post', '/smarthome/devices/{id}/upgrade', ok()],
  ['get', '/smarthome/devices/{id}/upgrade/progress', ok({ progress: 40, upgradeStatus: 'UPGRADE_ING' })],
  ['get', '/smarthome/infraredDevices', page([], 6)],
  ['post', 'smarthome/devices/control', ok()],
  ['put', 'smarthome/devices/', { code: '0', desc: 'success' }],
  ['delete', 'smarthome/devices/{id}', ok()],
  [
    'get',
    'smarthome/devices/{digit}',
    ok({ address, id: '2', name: '玄关调光灯', type: 1, zoneId: '1', zoneName: '客厅' }),
  ],
  ['post', 'smarthome/devices/{digit}/control', ok()],
  ['post', 'smarthome/devices', ok({ device: { id: '123', address: '321' } })],
  [
    'post',
    'smarthome/physicalDevices',
    ok({
      physicalDevices: [
        { address, name: '客厅面板', configurations: [{ identifier: 'SceneId', value: '10' }], sn: '', zoneId: '1' },
        {
          address: 'a4c1380000000002',
          name: '玄关面板',
          configurations: [{ identifier: 'SceneId', value: '13' }],
          sn: '',
        },
      ],
    }),
  ],
  ['put', '/smarthome/zones/{id}/permission', ok()],
  ['get', 'smarthome/zones', ok({ elements: zones, totalElements: 6, totalPages: '', number: '' })],
  ['get', 'smarthome/devices', ok({ elements: devices, totalElements: '', totalPages: '', number: '' })],
  ['get', '/smarthome/reactors', page(automations, 12, 4, 1)],
  ['get', '/smarthome/scenes', page(scenes, 12, 4, 1)],
  ['post', '/users/qrcode:perAuth', { code: 'ZELQ_ESTATE_GATEWAY_IS_BIND', desc: '已绑定', result: '' }],
  ['post', '/users/qrcode:auth', ok('')],
]
