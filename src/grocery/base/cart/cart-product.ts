import { bool, int, maybe, one, strict, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { ProductLabel, SavingPackage } from '../goods/card-records'
import { ExceededLimitSnackBar, MessageInfo, OffersInfo } from '../goods/offer-records'
import { nested, rows } from '../goods/product-fields'
import { BasePromotionInfo } from '../goods/promotion-info'
import { TrackingInternal } from '../goods/tracking-internal'
import { ClientSourcingInfo } from './client-sourcing-info'

export const CartPromotionInfo = record({
  ...BasePromotionInfo.fields,
  messageInfo: one(MessageInfo, 'message_info_new_buyer'),
  promotionId: int('promotion_id'),
  startAt: int('start_at'),
  endAt: int('end_at'),
  subsidyAmount: int('subsidy_amount'),
  labelImage: text('label_image'),
  slotId: text('slot_id'),
  subsidyCode: text('subsidy_code'),
})
export type CartPromotionInfo = Of<typeof CartPromotionInfo>

/** What a row of the cart is: a product, or the title of the section that begins there. */
export type ItemType =
  | 'titleColdStorage'
  | 'titleNormal'
  | 'titleDisable'
  | 'enable'
  /** Can't be bought now. */
  | 'disable'
  /** Chosen as the reward of a "buy together" campaign. */
  | 'promotion'

/** A line of the cart. */
export const CartProduct = record({
  id: text('product_id'),
  hash: text('product_hash'),
  name: text('product_name'),
  img: text('image_url'),
  cartType: text('cart_type'),
  productType: int('product_type'),
  quantityInCart: int('quantity_in_cart'),
  inStock: int('quantity'),
  /** What a unit costs before promotions; the buyer pays `finalPrice`. */
  price: int(),
  finalPrice: int('final_price'),
  promotionInfo: strict.one(CartPromotionInfo, 'promotion_info'),
  promotionInfoMessage: text('promotion_info_message'),
  isEnable: bool('status'),
  isPreOrder: bool('is_pre_order'),
  isSupportColdStorage: bool('is_support_cold_storage'),
  isSupportFreezer: bool('is_support_freezer'),
  categoryId: maybe.int('category_id'),
  productCate: text('product_cate'),
  tagName: text('tag_name'),
  weight: int(),
  shareLink: text('share_link'),
  clientSourcingInfo: maybe.one(ClientSourcingInfo, 'client_sourcing_info'),
  savingPackage: maybe.filled(SavingPackage, 'saving_package_deal'),
  exceededLimitSnackBar: one(ExceededLimitSnackBar, 'exceeded_limit_message'),
  offersInfo: nested(OffersInfo, 'offers_info'),
  messageInfo: one(MessageInfo, 'message_info'),
  labels: rows(ProductLabel, 'list_label'),
  topLabels: rows(ProductLabel, 'list_pre_order_label'),
  labelView: rows(rows(ProductLabel), 'labels'),
  trackingInternal: maybe.one(TrackingInternal, 'tracking_internal'),

  itemType: own<ItemType>('enable'),
  isChecked: own(false),
  /** What the server says of the line before the checkout. */
  messages: own<readonly string[]>([]),
  /** The campaign that a reward belongs to. */
  campaignId: own<number | undefined>(undefined),
  labelOrderCount: own(''),
})
export type CartProduct = Of<typeof CartProduct>

/** A member that no service sends. */
function own<T>(value: T): Field<T> {
  return { read: () => value, write: () => undefined }
}
