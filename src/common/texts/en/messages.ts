import type zh from '../zh/messages'

type Translated =
  | 'device_alarm' | 'device_alarm_records' | 'clean' | 'no_message_tip' | 'message_center' | 'unread'
  | 'no_unread_message_tip' | 'readed' | 'no_readed_message' | 'empty_tip_default'

export default {
  device_alarm: 'Device alarm',
  device_alarm_records: 'Device alarm records',
  clean: 'Empty',
  no_message_tip: 'No messages yet',
  message_center: 'Message center',
  unread: 'Unread',
  no_unread_message_tip: 'No unread messages',
  readed: 'Read',
  no_readed_message: 'No read messages',
  empty_tip_default: 'No data yet',
} satisfies Record<keyof Pick<typeof zh, Translated>, string>
