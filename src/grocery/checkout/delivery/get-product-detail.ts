import { ogClient } from '@/grocery/core/og-client'
import { BasePromotionEntity, ProductLabelEntity } from '@/grocery/product/card-records'
import { ExceededLimitSnackBar, MessageInfoEntity } from '@/grocery/product/offer-records'
import { nested, unlessEmpty } from '@/grocery/product/product-fields'
import { PromotionInfoEntity } from '@/grocery/product/promotion-info-entity'
import { segment } from '@/platform/http/address'
import { bool, int, list, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const BenefitEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  label: nested(ProductLabelEntity),
})

/** What the checkout shows of a product. */
export const ProductDetailEntity = record({
  id: text('product_id'),
  productHash: text('product_hash'),
  productName: text('product_name'),
  cartType: text('cart_type'),
  quantityInCart: int('quantity_in_cart'),
  /** The most that the buyer can take. */
  quantity: int(),
  price: int(),
  finalPrice: int('final_price'),
  promotionPercent: int('promotion_percent'),
  promotionInfo: strict.one(PromotionInfoEntity, 'promotion_info'),
  basePromotion: unlessEmpty(BasePromotionEntity, 'base_promotion'),
  images: list(text()),
  isSupportColdStorage: bool('is_support_cold_storage'),
  labels: list(nested(ProductLabelEntity), 'list_label'),
  benefits: list(nested(BenefitEntity)),
  warningInfo: unlessEmpty(record({ title: text(), content: text() }), 'warning_info'),
  message: nested(MessageInfoEntity, 'message_info'),
  exceededLimitSnackBar: nested(ExceededLimitSnackBar, 'exceeded_limit_message'),
})
export type ProductDetailEntity = Of<typeof ProductDetailEntity>

export const getProductDetail = (productId: string) =>
  ogClient.get(`/product/${segment(productId)}/detail`, { as: ProductDetailEntity })
