import { bool, int, or, strict, text } from '@/platform/json/fields'
import { type Field, type Of, record } from '@/platform/json/record'
import { isEqual } from '@/platform/state/is-equal'
import {
  BadgeBottom,
  BannerEntity,
  BasePromotion,
  CrossSellEntity,
  ImageWithSize,
  LabelView,
  PackGroupInfo,
  ProductLabel,
  PromotionCardEntity,
  SavingPackageView,
  StandardInfo,
} from './card-records'
import { MetaData } from './meta-data'
import {
  ExceededLimitSnackBar,
  GiftInfo,
  MessageInfo,
  NotificationInfo,
  OffersInfo,
  ProductPopupEntity,
  ProgressBarEntity,
  SharedMissionEntity,
  WarningPopup,
} from './offer-records'
import { exactly, nested, rows, unlessEmpty } from './product-fields'
import { PromotionInfo } from './promotion-info'
import { TrackingInternal } from './tracking-internal'

const Product = record({
  id: text('product_id'),
  name: text('product_name'),
  /** "pre_order", "temp_sold_out", "first_shopper_type", or what the server invents. */
  cartType: text('cart_type'),
  quantityInCart: int('quantity_in_cart'),
  /** Units in stock. */
  quantity: int(),
  /** What a unit costs before promotions; the buyer pays `finalPrice`. */
  price: int(),
  finalPrice: int('final_price'),
  /** A price text of the server's own, shown in place of the number. */
  finalPriceString: text('final_price_string'),
  promotionPercent: text('promotion_percent'),
  promotionInfo: strict.one(PromotionInfo, 'promotion_info'),
  basePromotion: unlessEmpty(BasePromotion, 'base_promotion'),
  productHash: text('product_hash'),
  categoryId: int('category_id'),
  productCate: text('product_cate'),
  tagName: text('tag_name'),
  searchTerm: text('search_term'),
  cabinetType: int('cabinet_type'),
  isSupportColdStorage: bool('is_support_cold_storage'),
  disableAddCart: bool('disable_add_cart'),
  isHaveSimilarProduct: bool('is_have_similar_product'),
  hasSimilarProducts: bool('has_similar_products'),
  isSuggestDish: bool('is_suggest_dish'),

  image: text(),
  imageWithSize: nested(ImageWithSize, 'image_with_size'),
  originalImageWithSize: nested(ImageWithSize, 'original_image_with_size'),
  topLeftBadge: text('top_left_badge'),
  bottomBanner: text('bottom_banner'),
  badgeBottom: nested(BadgeBottom, 'badge_bottom'),
  backgroundColor: text('card_background'),
  labels: rows(nested(ProductLabel), 'list_label'),
  preOrderLabels: rows(nested(ProductLabel), 'list_pre_order_label'),
  labelView: nested(LabelView, 'label_view'),
  labelOrderCount: text('label_order_count'),
  standardInfo: strict.one(StandardInfo, 'standard_info'),
  progressBar: strict.one(ProgressBarEntity, 'progress_bar'),
  promotionCards: rows(nested(PromotionCardEntity), 'promotion_cards'),
  packGroupInfo: nested(PackGroupInfo, 'pack_group_info'),
  savingPackageView: unlessEmpty(SavingPackageView, 'saving_package_view'),
  crossSell: nested(CrossSellEntity, 'cross_sell_info'),
  /** What a slider shows: the product, its banner or nothing. */
  cardType: or<'product' | 'banner' | 'none'>(exactly(['product', 'banner'], 'card_type'), 'none'),
  banner: sentBanner(),

  message: nested(MessageInfo, 'message_info'),
  exceededLimitSnackBar: nested(ExceededLimitSnackBar, 'exceeded_limit_message'),
  overBuyPopupText: text('over_buy_popup_text'),
  warningPopup: nested(WarningPopup, 'warning_popup'),
  addToCartPopup: strict.one(ProductPopupEntity, 'd2_popup'),
  giftInfo: unlessEmpty(GiftInfo, 'gift_info'),
  offersInfo: nested(OffersInfo, 'offers_info'),
  sharedMission: nested(SharedMissionEntity, 'shared_mission'),

  shareLink: text('share_link'),
  urlParams: text('url_params'),
  metaData: strict.one(MetaData, 'meta_data'),
  notificationInfo: nested(NotificationInfo, 'notification_info'),
  trackingInternal: strict.one(TrackingInternal, 'tracking_internal'),
})

/** A product as every list of the grocery shows, counts and sells it. */
export const ProductEntity = {
  ...Product,
  /**
   * Whether nothing has changed that a list must be drawn anew for: twelve members don't count. Two readings of one
   * answer are never the same, so that a list counts as new after it was loaded again.
   */
  same: (one: ProductEntity, other: ProductEntity) =>
    one.labelView === other.labelView &&
    one.packGroupInfo === other.packGroupInfo &&
    isEqual(withoutUncompared(one), withoutUncompared(other)),
}
export type ProductEntity = Of<typeof Product>

function withoutUncompared(product: ProductEntity) {
  const {
    productHash,
    hasSimilarProducts,
    notificationInfo,
    originalImageWithSize,
    addToCartPopup,
    bottomBanner,
    topLeftBadge,
    urlParams,
    finalPriceString,
    offersInfo,
    disableAddCart,
    message,
    ...compared
  } = product
  return compared
}

/** An empty banner and none are told apart: null is sent for the first. */
function sentBanner(): Field<BannerEntity | undefined> {
  const { read, write } = nested(BannerEntity)
  return {
    read: (value) => (value === undefined ? undefined : read(value)),
    write: (banner) => banner && write(banner),
  }
}
