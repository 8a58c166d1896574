import { bool, int, maybe, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { CartPromotionInfo } from '../cart/cart-product'
import { ClientSourcingInfo } from '../cart/client-sourcing-info'
import { TrackingInternal } from '../goods/tracking-internal'

/** A line of the order. */
export const CheckoutProduct = record({
  id: text('product_id'),
  productName: text('product_name'),
  productImage: text('product_image'),
  hash: text(),
  productUrl: text('product_url'),
  price: int(),
  /** What the buyer pays for a unit. */
  finalPrice: int('final_price'),
  quantity: int('qty'),
  buyLimit: int('buy_limit'),
  promotionInfo: strict.one(CartPromotionInfo, 'promotion_info'),
  productWeight: int('weight'),
  categoryId: int('category_id'),
  isReward: bool('is_reward'),
  /** For rewards: 3 is a product from a "buy together" campaign, anything else a gift. */
  rewardType: int('reward_type'),
  campaignId: int('campaign_id'),
  configId: text('config_id'),
  promotionProductLabel: text('promotion_product_label'),
  isProductNewBuyer: bool('is_product_new_buyer'),
  clientSourcingInfo: maybe.one(ClientSourcingInfo, 'client_sourcing_info'),
  productCate: text('product_cate'),
  tagName: text('tag_name'),
  trackingSource: text('tracking_source'),
  itemCategory: text('item_category'),
  trackingInternal: maybe.one(TrackingInternal, 'tracking_internal'),
})
export type CheckoutProduct = Of<typeof CheckoutProduct>

/** Whether the units have different prices, so that each price is shown with its number of units. */
export const isShowMultiPriceUI = ({ promotionInfo, quantity }: CheckoutProduct): boolean =>
  promotionInfo !== undefined &&
  promotionInfo.prices.length > 0 &&
  (quantity > promotionInfo.buyLimitRemain || quantity > promotionInfo.promotionRemain)

/** A line as it goes back with the next request: the server looks up the rest itself and wants it empty. */
export const requestLine = ({ promotionInfo, ...line }: CheckoutProduct) => ({
  product_id: line.id,
  product_name: line.productName,
  product_image: line.productImage,
  hash: line.hash,
  buy_limit: 0,
  price: line.price,
  final_price: line.finalPrice,
  qty: line.quantity,
  product_url: line.productUrl,
  weight: 0,
  category_id: 0,
  is_reward: line.isReward,
  is_promotion_product: false,
  reward_type: 0,
  ...(promotionInfo && {
    promotion_info: {
      buy_limit: promotionInfo.buyLimit,
      buy_limit_remain: promotionInfo.buyLimitRemain,
      end_at: promotionInfo.endAt,
      label_image: promotionInfo.labelImage,
      promotion_id: promotionInfo.promotionId,
      promotion_label: null,
      slot_id: promotionInfo.slotId,
      start_at: promotionInfo.startAt,
      subsidy_amount: promotionInfo.subsidyAmount,
      subsidy_code: promotionInfo.subsidyCode,
    },
  }),
})
