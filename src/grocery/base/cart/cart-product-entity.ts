import { bool, int, list, maybe, strict, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { ProductLabelEntity, SavingPackageEntity } from '../goods/card-records'
import { ExceededLimitSnackBar, MessageInfoEntity, OffersInfoEntity } from '../goods/offer-records'
import { nested, unlessEmpty } from '../goods/product-fields'
import { BasePromotionInfoEntity } from '../goods/promotion-info-entity'
import { TrackingInternalEntity } from '../goods/tracking-internal-entity'
import { ClientSourcingInfoEntity } from './client-sourcing-info-entity'

export const CartPromotionInfoEntity = record({
  ...BasePromotionInfoEntity.fields,
  messageInfo: nested(MessageInfoEntity, 'message_info_new_buyer'),
  promotionId: int('promotion_id'),
  startAt: int('start_at'),
  endAt: int('end_at'),
  subsidyAmount: int('subsidy_amount'),
  labelImage: text('label_image'),
  slotId: text('slot_id'),
  subsidyCode: text('subsidy_code'),
})
export type CartPromotionInfoEntity = Of<typeof CartPromotionInfoEntity>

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
export const CartProductEntity = record({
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
  promotionInfo: strict.one(CartPromotionInfoEntity, 'promotion_info'),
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
  clientSourcingInfo: strict.one(ClientSourcingInfoEntity, 'client_sourcing_info'),
  savingPackage: unlessEmpty(SavingPackageEntity, 'saving_package_deal'),
  exceededLimitSnackBar: nested(ExceededLimitSnackBar, 'exceeded_limit_message'),
  offersInfo: nested(OffersInfoEntity, 'offers_info'),
  messageInfo: nested(MessageInfoEntity, 'message_info'),
  labels: list(nested(ProductLabelEntity), 'list_label'),
  topLabels: list(nested(ProductLabelEntity), 'list_pre_order_label'),
  labelView: list(list(nested(ProductLabelEntity)), 'labels'),
  trackingInternal: strict.one(TrackingInternalEntity, 'tracking_internal'),

  itemType: own<ItemType>('enable'),
  isChecked: own(false),
  /** What the server says of the line before the checkout. */
  messages: own<readonly string[]>([]),
  /** The campaign that a reward belongs to. */
  campaignId: own<number | undefined>(undefined),
  labelOrderCount: own(''),
})
export type CartProductEntity = Of<typeof CartProductEntity>

/** A member that no service sends. */
function own<T>(value: T): Field<T> {
  return { read: () => value, write: () => undefined }
}
