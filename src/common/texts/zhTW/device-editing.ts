import type en from '../en/device-editing'

export default {
  edit_device: '設備編輯',
  device_name: '設備名稱',
  device_name_input_tip: '請輸入設備名稱',
  re_learn: '重新學習',
  delete_device_confirm_tip: '確定要刪除該設備',
  delete_device: '刪除設備',
  delete_apartment: '刪除住宅',
  device_name_empty_tip: '設備名稱不能為空',
  modify_device_name: '修改設備名稱',
  device_zone: '設備區域',
  modify_device_zone: '修改設備區域',
  choose_device_zone: '區域',
  message_record: '訊息記錄',
  smart_device: '智能設備',
  smart_gateway: '智能網關',
  device_sn: '設備序列號',
} satisfies Record<keyof typeof en, string>
