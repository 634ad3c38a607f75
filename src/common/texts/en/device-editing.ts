import type zh from '../zh/base/device-editing'

type Untranslated =
  | 'discovering_new_versions' | 'firmware_version' | 'firmware_update' | 'new_version'
  | 'device_off_line_version_upgrade_tips' | 'basic_information' | 'general_settings' | 'upgraded_version'
  | 'file_size' | 'new_version_introduction' | 'upgrade_now' | 'not_upgrade_temporarily' | 'updating'
  | 'upgrading' | 'upgrade_completed' | 'upgrade_successful' | 'upgrade_failed' | 'upgrade_timeout'

export default {
  edit_device: 'Profile',
  device_name: 'Name',
  device_name_input_tip: 'Please enter the device name',
  re_learn: 'Learn again',
  delete_device_confirm_tip: 'Delete this device?',
  delete_device: 'Delete device',
  delete_apartment: 'Delete residence',
  device_name_empty_tip: 'Device name cannot be empty',
  modify_device_name: 'Modify device name',
  device_zone: 'Device zone',
  modify_device_zone: 'Modify device zone',
  choose_device_zone: 'Zone',
  message_record: 'Message records',
  smart_device: 'Smart Device',
  smart_gateway: 'Smart gateway',
  device_sn: 'Serial number',
} satisfies Record<Exclude<keyof ReturnType<typeof zh>, Untranslated>, string>
