import type en from '../en/messages'

export default {
  device_alarm: '設備告警',
  device_alarm_records: '設備告警記錄',
  clean: '清空',
  no_message_tip: '暫時沒有訊息',
  message_center: '訊息中心',
  unread: '未讀',
  no_unread_message_tip: '暫時沒有未讀訊息',
  readed: '已讀',
  no_readed_message: '暫時沒有已讀訊息',
  empty_tip_default: '暫時沒有資料',
} satisfies Record<keyof typeof en, string>
