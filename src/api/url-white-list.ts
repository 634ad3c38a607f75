/** Polls and look-ups that must not flash the loading overlay, by any part of their path. */
const urlsBlockingLoading = [
  'realtime',
  'control',
  '/smarthome/devices/ircheckcode',
  'users/forums/topics',
  '/oss/file/url',
  'upgrade/progress',
]

/** The same, by their whole path: longer ones that begin alike do show the overlay. */
const urlsFullMatchCloseLoading = ['/users/forums/themes']

export const isQuiet = (path: string) =>
  urlsFullMatchCloseLoading.includes(path) || urlsBlockingLoading.some((part) => path.includes(part))
