import { legibleTranslation } from './translation'
import { division } from '@/core/filter'

const inYuan = (write: (yuan: number) => string) => (fen?: number | null) =>
  fen == null ? legibleTranslation.default_text : write(division(fen))

/** Yuan as bills and orders show them, as short as they go: 51, 10.25. */
export const yuanText = inYuan(String)

/** Yuan as prices of the clubhouse show them: 51.00. */
export const priceText = inYuan((yuan) => yuan.toFixed(2))
