import type zh from '../zh/certification'

type Translated = 'now_city' | 'FuZhou' | 'city_name_input_tip' | 'city_name_empty_tip'

export default {
  now_city: 'Current City:',
  FuZhou: 'Fuzhou',
  city_name_input_tip: 'Please enter the city name',
  city_name_empty_tip: 'City name cannot be empty',
} satisfies Record<keyof Pick<ReturnType<typeof zh>, Translated>, string>
