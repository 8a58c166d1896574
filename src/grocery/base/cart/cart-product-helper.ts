import type { MessageInfo } from '../goods/offer-records'
import { prices } from '../goods/product-display'
import { type BaseProduct, isOverBoughtPromotion } from '../goods/promotion-rules'

/** Whether a row of the cart or the checkout shows its message. */
export const isShowMessage = (row: BaseProduct & { readonly messageInfo: MessageInfo }): boolean =>
  row.messageInfo.content !== '' && (row.messageInfo.isAlwaysShow || isOverBoughtPromotion(row))

/** Whether its units cost differently, so that each price is shown with its number of units. */
export const isShowMultiPriceUI = (row: BaseProduct): boolean =>
  prices(row).length > 0 && isOverBoughtPromotion(row)
