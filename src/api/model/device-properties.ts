/**
 * Maps the names that code uses for device properties to the identifiers that devices understand
 * and to display names. `members` is the source of the `Member` type, and `buildTable` turns it
 * into `DeviceProperties` at load time, taking identifier and name from `exceptions` where there
 * is an entry and from the member itself otherwise. Lists of identifiers for particular kinds of
 * device follow; they are separate from the table and are not derived from it.
 */
export interface DeviceProperty {
  /** What requests, commands, scenes and automations call the property. */
  identifier: string
  name: string
}

/**
 * Adding a name here extends the `Member` type and the table at once. `as const` keeps the literal
 * names; without it `Member` would be plain `string` and misspelt keys would compile. Case
 * matters: `MAC` keeps the identifier 'MAC', while `Mac` is a separate member that is sent as
 * 'mac'.
 */
const members = [
  'Switch_1', 'Control', 'PowerSwitch', 'ToggleSwitch', 'Brightness', 'RgbCtrl', 'ColorTem', 'SceneTrigger',
  'Humidity', 'TemperatureSet', 'Temperature', 'Windspeed', 'WorkMode', 'SwingFlap', 'WindDirection',
  'IcWorkMode', 'IrStudy', 'IrSetCode', 'IrSendCode', 'SwitchStop', 'PowerStop', 'LUX', 'PM1', 'PM25',
  'CO2', 'HCHO', 'PM10', 'VOC', 'Location', 'Open', 'Close', 'Stop', 'BatteryLevel', 'UpTime',
  'WirelessUserList', 'WirelessBlackList', 'UserList', 'IP', 'MAC', 'Channel', 'FithGenerationChannel',
  'Upgrade', 'Reboot', 'NetworkState', 'ClothLocation', 'SheerLocation', 'ScreenUp', 'ScreenDown',
  'ScreenStop', 'MediaPowerOn', 'MediaPowerOff', 'MediaPlay', 'MediaPause', 'MediaStop', 'MediaMute',
  'MediaHome', 'MediaReturn', 'MediaSubtitle', 'MediaForward', 'MediaBackward', 'MediaPrevious',
  'MediaNext', 'MediaGoto', 'MediaPure', 'MediaNumber', 'MediaArrow', 'ProjectorSource', 'Amplifiersource',
  'MediaOK', 'MediaOption', 'MediaRootMenu', 'MediaPopMenu', 'MediaSetting', 'MediaSoundTrack',
  'MediaRepeat', 'MediaABReplay', 'MediaOpenTray', 'MediaMuteOn', 'MediaMuteOff', 'MediaVolumeUp',
  'MediaVolumeDown', 'MusicPrevious', 'MusicNext', 'MusicMuteStatus', 'MusicPlayStatus', 'MusicCycleMode',
  'MediaVolume', 'MediaVolumeMin', 'MediaVolumeMax', 'MusicVolume', 'MusicVolumeMin', 'MusicVolumeMax',
  'MusicSongTitle', 'MusicSource', 'MusicZone1Volume', 'MusicZone2Volume', 'MusicZone3Volume',
  'MusicZone4Volume', 'MusicZone1Power', 'MusicZone2Power', 'MusicZone3Power', 'MusicZone4Power',
  'Matrix4x4Output1', 'Matrix4x4Output2', 'Matrix4x4Output3', 'Matrix4x4Output4', 'Matrix8x8Output1',
  'Matrix8x8Output2', 'Matrix8x8Output3', 'Matrix8x8Output4', 'Matrix8x8Output5', 'Matrix8x8Output6',
  'Matrix8x8Output7', 'Matrix8x8Output8', 'Alarm', 'NetworkControl', 'Blacklist', 'Mac', 'Alias', 'Banned',
  'Expiretime', 'RestoreFactorySettings', 'ZoneName', 'LightingSwitch', 'SterilizeSwitch', 'HotdryerSwitch',
  'AirdryerSwitch', 'Up', 'Hover', 'Down',
] as const

/**
 * The union of the names above; it limits the keys of `exceptions` to real members and gives the
 * finished table its key type.
 */
type Member = (typeof members)[number]

/** Identifier and name where they are not the member's own. */
const exceptions: { [M in Member]?: [identifier: string, name: string] } = {
  Switch_1: ['switch_1', '一键开关面板'],
  Control: ['control', '水阀控制模块'],
  IcWorkMode: ['WorkMode', '空调工作模式'],
  VOC: ['TVOC', 'VOC'],
  FithGenerationChannel: ['5GChannel', '5G信道'],
  MediaMuteOn: ['MediaMuteOn', '静音'],
  // Devices know one mute key, which toggles.
  MediaMuteOff: ['MediaMuteOn', '有声'],
  Mac: ['mac', 'PRODUCT_SERVICE_NETWORKCONTROL_PARAMETER_MAC'],
  Alias: ['alias', 'PRODUCT_SERVICE_NETWORKCONTROL_PARAMETER_ALIAS'],
  Banned: ['banned', 'PRODUCT_SERVICE_NETWORKCONTROL_PARAMETER_BANNED'],
  Expiretime: ['expiretime', 'PRODUCT_SERVICE_NETWORKCONTROL_PARAMETER_EXPIRETIME'],
}

/**
 * Goes through `members` once. `Brightness` has no exception and becomes identifier 'Brightness',
 * name 'Brightness'; `VOC` becomes identifier 'TVOC', name 'VOC'.
 */
function buildTable() {
  // The cast claims a full table while it is still empty; it holds only because the loop fills in
  // each member before the table is returned.
  const table = {} as Record<Member, DeviceProperty>
  for (const member of members) {
    // An exception replaces both parts, so its entry must repeat the one that stays the same.
    const [identifier, name] = exceptions[member] || [member, member]
    // Identifiers are not unique: `WorkMode` and `IcWorkMode` both yield 'WorkMode', and the two
    // mute members share 'MediaMuteOn'. A search from identifier back to member is therefore
    // ambiguous.
    table[member] = { identifier, name }
  }
  return table
}

/**
 * The annotation lets a bundler drop the call when the table is unused. That stays valid as long
 * as `buildTable` has no effects outside its own result.
 */
export const DeviceProperties = /* @__PURE__ */ buildTable()

/** `status` of a device: whether it can be reached. */
export const DeviceStatus = { online: 2, offline: 1, unknow: 0 } as const

// Identifiers by kind of device.

export const AirConditionProperties = [
  'PowerSwitch', 'TemperatureSet', 'Temperature', 'WorkMode', 'Windspeed', 'SwingFlap', 'WindDirection',
]
/**
 * These lists are typed as plain `string[]`, so the compiler does not catch a misspelt entry. They
 * hold identifiers, which for some members differ from the member name: `VOC` would have to be
 * written 'TVOC'.
 */
export const DimmingLightsProperties = ['PowerSwitch', 'Brightness']
/**
 * Simple lights, fans and curtains list the same single property but keep separate arrays, so one
 * can be extended without touching the others.
 */
export const SimpleLightsProperties = ['PowerSwitch']
export const FansProperties = ['PowerSwitch']
export const Curtain = ['PowerSwitch']
export const Ac = ['UpTime', 'WirelessUserList', 'WirelessBlackList', 'Upgrade', 'Reboot']
export const Ap = ['IP', 'MAC', 'Channel']
export const ElevatorProperties = ['ScreenUp', 'ScreenDown', 'ScreenStop']
export const ProjectorProperties = [
  'MediaPowerOn', 'MediaPowerOff', 'MediaHome', 'MediaReturn', 'MediaOK', 'MediaArrow', 'ProjectorSource',
]
export const PowerProperties = [
  'MediaPowerOn', 'MediaPowerOff', 'MediaHome', 'MediaReturn', 'MediaOK', 'MediaArrow', 'MediaMuteOn',
  'MediaMuteOn', 'MediaVolumeUp', 'MediaVolumeDown', 'MusicPrevious', 'MusicNext', 'MusicMuteStatus',
  'MusicPlayStatus', 'MusicCycleMode', 'MediaVolume', 'MediaVolumeMin', 'MediaVolumeMax', 'MusicSource',
  'MusicZone1Volume', 'MusicZone2Volume', 'MusicZone3Volume', 'MusicZone4Volume',
]
/**
 * Covers both matrix sizes in one list: four outputs of the 4x4 and eight of the 8x8, twelve in
 * all.
 */
export const VideoMatrixProperties = [
  'Matrix4x4Output1', 'Matrix4x4Output2', 'Matrix4x4Output3', 'Matrix4x4Output4', 'Matrix8x8Output1',
  'Matrix8x8Output2', 'Matrix8x8Output3', 'Matrix8x8Output4', 'Matrix8x8Output5', 'Matrix8x8Output6',
  'Matrix8x8Output7', 'Matrix8x8Output8',
]
/**
 * Uses 'MediaMute', which is a property of its own and not the shared 'MediaMuteOn' key.
 */
export const PlayerProperties = [
  'MediaPowerOn', 'MediaPowerOff', 'MediaPlay', 'MediaPause', 'MediaStop', 'MediaMute', 'MediaVolumeUp',
  'MediaVolumeDown', 'MediaSubtitle', 'MediaForward', 'MediaBackward', 'MediaPrevious', 'MediaNext',
  'MediaGoto', 'MediaPure', 'MediaNumber', 'MediaArrow', 'MediaOK', 'MediaReturn', 'MediaOption',
  'MediaHome', 'MediaRootMenu', 'MediaPopMenu', 'MediaSetting', 'MediaSoundTrack', 'MediaRepeat',
  'MediaABReplay', 'MediaOpenTray',
]
