/** Product identifiers of the infrared devices, as the backend spells them. */
export const ProductKey = {
  PRODUCT_IRRepeater: '18',
  PRODUCT_IRCodeLibaryRepeater: '115',
  PRODUCT_IRCodeLibaryRepeater_V7126: '135',
  PRODUCT_IRAir: '19',
  PRODUCT_IRCodeLibaryAir: '142',
  PRODUCT_IRCodeLibary: '116',
  PRODUCT_IRStudy: '20',
  PRODUCT_IRCodeLibaryAir_V7126: '142',
  PRODUCT_IRCodeLibary_V7126: '116',
  PRODUCT_IRStudy_New: '136',
} as const
