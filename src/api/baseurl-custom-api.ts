/** What a wireless access controller or a device on the local network answers itself, by the end of the path. */
export const acUrlRequest = [
  '/smarthome/ac/config',
  '/smarthome/ac/aplist',
  '/smarthome/ac/apname',
  '/smarthome/services/ac/wirelessdevice',
  '/smarthome/services/ac/reboot',
  '/smarthome/services/ac/restore',
  '/smarthome/devices/properties/realtime',
  '/smarthome/devices/status/realtime',
  '/childs/properties/realtime',
  '/childs/status/realtime',
  '/childs/control',
  '/childs',
  '/wirelessdevice',
  '/smarthome/devices/reboot',
  '/smarthome/devices/restorefactorysettings',
  '/smarthome/settings/host',
  '/smarthome/config/bindstatus',
  '/smarthome/physicalDevices',
  '/smarthome/gateway/services',
  '/smarthome/services/ac/networkcontrol',
  '/smarthome/services/ac/blacklist',
  '/service',
]

/** The names that such a device has for some of them: how the path ends, and what is sent in its place. */
export const acModifyUrlMap = [
  ['/wirelessdevice', '/smarthome/services/ac/wirelessdevice'],
  ['/childs', '/smarthome/ac/aplist'],
  ['/smarthome/devices/reboot', '/smarthome/services/ac/reboot'],
  ['/smarthome/devices/restorefactorysettings', '/smarthome/services/ac/restorefactorysettings'],
  ['/childs/properties/realtime', '/smarthome/devices/properties/realtime'],
  ['/childs/status/realtime', '/smarthome/devices/status/realtime'],
]
