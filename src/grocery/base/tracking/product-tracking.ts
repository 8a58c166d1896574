import type { ProductListingType } from '../core/grocery-shared'
import { finalPriceToDisplay, promotionPercentIntValue } from '../goods/product-display'
import type { ProductEntity } from '../goods/product-entity'
import { trackAddToCart, trackViewItemList } from './ecommerce-events'
import {
  type ClickType,
  trackAdjust,
  trackAdjustTolmi,
  trackClick,
  trackItemImpression,
} from './product-events'

/* What happens to a product in a list, told to all who count it. */

interface Place {
  product: ProductEntity
  /** In the list, from 0. */
  position: number
  pageId: string
  sourcePageId: string
}

interface PlaceInListing extends Place {
  listingType?: ProductListingType
  apiSession?: string | undefined
  parentDishId?: string | undefined
  /** The icon or category that the buyer came by; without one, what the server says of the product. */
  iconId?: string | undefined
  iconName?: string | undefined
  subIcon?: string | undefined
  subIconId?: string | undefined
}

/** A tap that opens the product, or, with "share_ruban", one that shares it. */
export function trackProductClick({
  clickType,
  ...tapped
}: PlaceInListing & { clickType?: ClickType }): void {
  const { product, parentDishId } = tapped
  trackClick({
    ...valuesOf(tapped),
    clickType,
    quantity: product.quantityInCart,
    finalPrice: parentDishId === undefined ? product.finalPrice : finalPriceToDisplay(product),
  })
}

/** The buyer has changed the quantity to this one. */
export function trackProductAdjust(change: PlaceInListing & { isIncrease: boolean; quantity: number }): void {
  const { product, isIncrease, quantity } = change
  const { finalPrice } = product
  if (isIncrease) trackAddToCart({ value: finalPrice, items: [{ ...itemOf(change), quantity }] })
  const values = { ...valuesOf(change), isIncrease, quantity, finalPrice, searchTerm: product.searchTerm }
  trackAdjust(values)
  trackAdjustTolmi({
    ...values,
    productUrl: product.shareLink,
    productCate: product.productCate,
    productName: product.name,
    productWeight: product.notificationInfo.weight,
    promoPercent: promotionPercentIntValue(product),
    productImgSrc: product.image,
    tag: product.tagName,
  })
}

/** The buyer has seen the product. The search term counts on the search page only. */
export function trackProductImpression({
  searchTerm = '',
  ...seen
}: PlaceInListing & { searchTerm?: string }): void {
  trackItemImpression({
    ...valuesOf(seen),
    finalPrice: finalPriceToDisplay(seen.product),
    searchTerm: seen.pageId === 'og_search' ? searchTerm : undefined,
  })
  trackViewItemList({ items: [itemOf(seen)] })
}

const valuesOf = ({ product, listingType, iconId, iconName, ...place }: PlaceInListing) => ({
  ...product.trackingInternal,
  ...place,
  iconId: iconId || product.trackingInternal?.iconId,
  iconName: iconName || product.trackingInternal?.iconName,
  viewType: listingType && (listingType === 'grid' ? 'grid' : 'list'),
  productId: product.id,
  price: product.price,
})

const itemOf = ({ product, position, pageId }: Place) => ({
  itemId: product.id,
  itemName: product.name,
  itemVariant: product.trackingInternal?.itemVariant,
  discount: product.price - product.finalPrice,
  index: position,
  sourceBlockId: product.trackingInternal?.blockId,
  sourcePageId: pageId,
  price: product.price,
})
