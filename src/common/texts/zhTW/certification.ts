import type en from '../en/certification'

export default {
  now_city: '當前城市:',
  FuZhou: '福州市',
  city_name_input_tip: '請輸入城市名稱',
  city_name_empty_tip: '城市名稱不能為空',
} satisfies Record<keyof typeof en, string>
