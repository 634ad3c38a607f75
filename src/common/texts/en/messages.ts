import type zh from '../zh/messages'

type Untranslated =
  | 'message_title' | 'message_item_bulletin' | 'message_item_message' | 'message_item_detail'
  | 'message_type_community' | 'message_type_bulletin' | 'message_type_device' | 'message_type_neighborhood'
  | 'message_topic_deleted_warn' | 'message_comment_deleted_warn' | 'no_unread_message_tip2'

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
} satisfies Record<Exclude<keyof ReturnType<typeof zh>, Untranslated>, string>
