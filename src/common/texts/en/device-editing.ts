import type zh from '../zh/device-editing'

type Translated =
  | 'edit_device' | 'device_name' | 'device_name_input_tip' | 're_learn' | 'delete_device_confirm_tip'
  | 'delete_device' | 'delete_apartment' | 'device_name_empty_tip' | 'modify_device_name' | 'device_zone'
  | 'modify_device_zone' | 'choose_device_zone' | 'message_record' | 'smart_device' | 'smart_gateway'
  | 'device_sn'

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
} satisfies Record<keyof Pick<typeof zh, Translated>, string>
