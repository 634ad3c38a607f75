/*
 * Names the states of a work order by number and gives the translated text for each.
 */
import { legibleTranslation as translation } from '@/common/translation'

export const OrderStatus = {
  submitted: 0,
  pending: 1,
  processing: 2,
  completed: 3,
  evaluated: 4,
  voided: 5,
  returned: 6,
} as const

/**
 * The position is the status number, so the order must match the values above.
 */
const texts = ['submitted', 'pending', 'processing', 'completed', 'evaluated', 'voided', 'charge_back'] as const

export const getStatusText = (status: number) => translation[texts[status] ?? 'default_text']
