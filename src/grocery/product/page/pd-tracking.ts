/*
 * Turns the page's source and the loaded product into analytics events: a view, the first unit, a
 * changed quantity, a share, a suggestion seen. Two builders, one for where the buyer came from
 * and one for the product's values, are spread into the payloads, so that events agree on names
 * and on what stands for a missing value. Taking more units sends two events, the page's own and
 * the general one for the cart; taking fewer sends only the page's own.
 */
import { referralProgramInfo } from '@/grocery/base/core/referral-program'
import type { ProductDetail } from '@/grocery/base/goods/product-detail'
import { promotionPercentIntValue } from '@/grocery/base/goods/product-display'
import type { ProductEntity } from '@/grocery/base/goods/product-entity'
import { trackAddToCart } from '@/grocery/base/tracking/ecommerce-events'
import { trackIngredientsImpression } from '@/grocery/base/tracking/ingredient-events'
import {
  trackViewItem,
  trackViewItemAddToCart,
  trackViewItemAdjust,
  trackViewItemShare,
} from '@/grocery/base/tracking/product-detail-events'
import { trackClick } from '@/grocery/base/tracking/product-events'
import { readInt } from '@/platform/json/readers'
import type { PDBloc } from './pd-bloc'

/** The page as analytics and the services know it. */
export const pageId = 'og_product_detail'

/**
 * Needs the loaded detail, so it can't be called before the product has come. isNewUser is read at
 * the moment of the call: a referral state that isn't there yet counts as false.
 */
export function trackView({ source }: PDBloc, detail: ProductDetail): void {
  trackViewItem({
    ...sourceOf(source),
    ...valuesOf(detail),
    isNewUser: !!referralProgramInfo.state?.referral,
    cabinetType: detail.cabinetType,
  })
}

/** The first unit. `orderSource` is where the host says that the buyer came from. */
export function trackFirstUnit(
  { source }: PDBloc,
  detail: ProductDetail,
  orderSource: Readonly<Record<string, string>>,
): void {
  // sourceOf leaves the search term out, so it has to be added here.
  const { searchTerm } = source
  trackViewItemAddToCart({ ...sourceOf(source), ...valuesOf(detail), searchTerm, orderSource })
  trackIncrease(detail, 1)
}

/**
 * quantity is the new total, not the difference. It is compared with detail.quantityInCart, so the
 * detail passed must still hold the old amount: with 2 in it, 3 is an increase and 1 is not.
 */
export function trackStep({ source }: PDBloc, detail: ProductDetail, quantity: number): void {
  const isIncrease = quantity > detail.quantityInCart
  trackViewItemAdjust({ ...sourceOf(source), product: detail, isIncrease, quantity })
  if (isIncrease) trackIncrease(detail, quantity)
}

function trackIncrease({ id, name, price, finalPrice, trackingInternal }: ProductDetail, quantity: number) {
  // The discount is that of one unit: a price of 12000 with a final price of 9000 gives 3000,
  // whatever the quantity.
  const item = {
    itemId: id,
    itemName: name,
    itemVariant: trackingInternal?.itemVariant,
    discount: price - finalPrice,
    index: -1,
    sourceBlockId: trackingInternal?.blockId,
    sourcePageId: pageId,
    price,
    quantity,
  }
  trackAddToCart({ value: finalPrice, items: [item] })
}

/** What counts a share, for each of the page's buttons that begin one. */
export const shareTracking = ({ source }: PDBloc, detail: ProductDetail) => ({
  // Quantity and prices are those of the detail this was made with; a newer detail needs a new
  // call of shareTracking.
  onTap: () =>
    trackClick({
      productId: detail.id,
      quantity: detail.quantityInCart,
      finalPrice: detail.finalPrice,
      price: detail.price,
      blockId: detail.trackingInternal?.blockId,
      campaignType: detail.trackingInternal?.campaignType,
      pageId,
      sourcePageId: source.sourcePageId ?? '',
      clickType: 'share_ruban',
    }),
  // Separate from the tap, so that a tap and a share are counted apart.
  onShared: () => trackViewItemShare({ productId: detail.id }),
})

/**
 * Missing values differ: no share link becomes '', while no partnerRef and no first image stay
 * undefined.
 */
const valuesOf = (detail: ProductDetail) => ({
  productId: detail.id,
  finalPrice: detail.finalPrice,
  price: detail.price,
  partnerRef: detail.trackingInternal?.partnerRef,
  productUrl: detail.metaData?.shareLink ?? '',
  productCate: detail.productCate,
  productName: detail.name,
  productWeight: detail.notificationInfo.weight,
  promoPercent: promotionPercentIntValue(detail),
  productImgSrc: detail.images[0],
  glimroEarn: readInt(detail.glimroAccumulate),
  tag: detail.tagName,
})

/** Where the buyer came from. A place that nobody named is told as "null". */
const sourceOf = (source: PDBloc['source']) => ({
  sourcePageId: source.sourcePageId ?? '',
  sourceBlockId: source.sourceBlockId ?? '',
  sourceItemType: source.sourceItemType ?? '',
  sourcePosition: String(source.sourcePosition ?? null),
  sourceIcon: source.sourceIcon ?? '',
  sourceSubIconId: source.subIconId,
  sourceAlgo: String(source.sourceAlgo ?? null),
  sourceInfo: source.sourceInfo ?? '',
  stationCode: source.stationCode ?? '',
  userType: source.userType,
})

/**
 * The algo goes with this event only; it isn't part of suggestionValues.
 */
export const trackSuggestionSeen = (page: PDBloc, product: ProductEntity, position: number): void =>
  trackIngredientsImpression({
    ...suggestionValues(page, product, position),
    algo: product.trackingInternal?.algo,
  })

/** What events tell of a product that is suggested with another one. */
export const suggestionValues = (page: PDBloc, product: ProductEntity, position: number) => ({
  parentProductId: page.source.productId,
  widgetTitle: page.state.suggestTitle.widgetTitle,
  productId: product.id,
  finalPrice: product.finalPrice,
  price: product.price,
  position,
  blockId: product.trackingInternal?.blockId ?? '',
  itemType: product.trackingInternal?.itemType ?? '',
})
