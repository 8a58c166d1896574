/*
 * Describes the server's answer to a change of quantity, for a single line or for several at once.
 * The `maybe` fields can be empty, which differs from 0: when `totalAmount` is missing, `follow`
 * in `update-quantity.ts` keeps the total that the selection already has.
 */
import { int, list, maybe, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested } from '../goods/product-fields'
import { CartPromotionInfo } from './cart-product'
import { ClientSourcingInfo } from './client-sourcing-info'

/** What became of a line whose quantity was changed. */
export const UpdatedLine = record({
  id: text('product_id'),
  hash: text(),
  quantity: int(),
  previousQty: int('previous_qty'),
  price: int(),
  finalPrice: int('final_price'),
  /** Of the whole line. */
  totalAmount: maybe.int('total_amount'),
  totalAmountChange: int('total_amount_change'),
  productType: int('product_type'),
  cartType: text('cart_type'),
  isPreOrder: maybe.bool('is_pre_order'),
  promotionInfo: strict.one(CartPromotionInfo, 'promotion_info'),
  promotionInfoMessage: text('promotion_info_message'),
  clientSourcingInfo: maybe.one(ClientSourcingInfo, 'client_sourcing_info'),
})
export type UpdatedLine = Of<typeof UpdatedLine>

/**
 * Each item is a full `UpdatedLine` with its own quantity, while the warning text is shared by
 * them all.
 */
export const CartMulti = record({
  items: list(nested(UpdatedLine)),
  toastMessage: text('warning_message'),
})
export type CartMulti = Of<typeof CartMulti>
