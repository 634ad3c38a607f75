import { legibleTranslation as translation } from '@/common/translation'

/** What the button below a paid order says of its invoice, by the invoice's address. */
export function invoicing(billJPGUrl?: string | null) {
  if (billJPGUrl === undefined) return { content: translation.invoicing, isDisabled: false }
  if (billJPGUrl === null) return { content: translation.invoicing_in_progress, isDisabled: true }
  if (!billJPGUrl) return { content: '-', isDisabled: true }
  return { content: translation.view_invoicing, isDisabled: false }
}
