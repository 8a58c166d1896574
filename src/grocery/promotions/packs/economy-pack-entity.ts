import { nested } from '@/grocery/base/goods/product-fields'
import { TrackingInternal } from '@/grocery/base/goods/tracking-internal'
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A line about how the pack is received. */
export const ReceiptInfo = record({
  iconUrl: text('icon_url'),
  /** HTML. */
  text: text(),
})
export type ReceiptInfo = Of<typeof ReceiptInfo>

/** What stands at the head of a pack, in lists and on its own page. */
export const packHead = {
  id: text(),
  name: text(),
  savingIcon: text('saving_icon'),
  savingText: text('saving_text'),
  receiptInfos: list(nested(ReceiptInfo), 'receipt_infos'),
  /** HTML. */
  pricePerReceipt: text('price_per_receipt'),
  orderNumber: text('order_number'),
  isBought: bool('is_bought'),
}

/** Products that are paid once and received in several deliveries. */
export const EconomyPackEntity = record({
  ...packHead,
  productImages: list(text(), 'product_images'),
  productText: text('product_text'),
  /** It can't be opened. */
  isDisable: bool('is_disable'),
  isDeliveryCompleted: bool('is_delivery_completed'),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
})
export type EconomyPackEntity = Of<typeof EconomyPackEntity>
