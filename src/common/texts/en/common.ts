import type zh from '../zh/common'

type Translated =
  | 'all' | 'save' | 'success' | 'failed' | 'save_success' | 'cancel' | 'confirm' | 'modify_success'
  | 'delete_success' | 'beyond_maxium_limit' | 'complete' | 'request_time_out' | 'gateway_version_too_low'
  | 'update_success' | 'view_loading_failed' | 'refresh' | 'device_online' | 'device_offline'
  | 'please_waiting' | 'change_input_source' | 'more'

export default {
  all: 'All',
  save: 'Save',
  success: 'Success',
  failed: 'failure',
  save_success: 'Saved',
  cancel: 'Cancel',
  confirm: 'Sure',
  modify_success: 'Modified success',
  delete_success: 'Delete successful',
  beyond_maxium_limit: 'Maximum limit exceeded',
  complete: 'Done',
  request_time_out: 'Request timeout',
  gateway_version_too_low: 'The version of gateway is too low',
  update_success: 'Update success',
  view_loading_failed: 'Page load failed',
  refresh: 'Refresh',
  device_online: 'Online',
  device_offline: 'Offline',
  please_waiting: 'Please wait',
  change_input_source: 'Sources',
  more: 'More',
} satisfies Record<keyof Pick<typeof zh, Translated>, string>
