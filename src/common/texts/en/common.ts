import type zh from '../zh/base/common'

type Untranslated =
  | 'delete' | 'back' | 'retry' | 'no_data_yet' | 'default_text' | 'generate_qr_code_error' | 'reset'
  | 'other' | 'go_consult' | 'contact_customer_service' | 'confirm_cancel' | 'commit'
  | 'submit_space_in_the_middle' | 'topping' | 'leave' | 'album' | 'take_photos' | 'click_too_fast'
  | 'loading' | 'uploading_pictures' | 'creating' | 'openness' | 'colon'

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
} satisfies Record<Exclude<keyof ReturnType<typeof zh>, Untranslated>, string>
