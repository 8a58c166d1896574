/*
 * Takes the buyer from a list to a product, by the product's own link if it has one and otherwise
 * by the detail page. The age question comes first, so a buyer who doesn't pass it is neither
 * counted as a click nor led on.
 */
import { openPage } from '@/grocery/base/grocery-pages'
import { totalCartPrice, totalItems } from '../cart/saved-cart-totals'
import { checkOver18 } from '../dialogs/check-over-18'
import type { ProductEntity } from '../goods/product-entity'
import { sourceInfoWithIndex } from '../goods/tracking-internal'
import { goToUrl } from '../links/go-to-url'
import { trackProductClick } from '../tracking/product-tracking'
import type { ListingPlace } from './listing-place'

/** Opens a product from a list, after the question for the buyer's age where it needs one. */
export async function openProduct(
  product: ProductEntity,
  position: number,
  place: ListingPlace,
): Promise<void> {
  if (!(await checkOver18(product))) return
  trackProductClick({ ...place, product, position })

  const { id: productId, quantityInCart, categoryId, searchTerm, trackingInternal } = product
  // Both ways of opening get these values. `subIconId` is left out altogether when the place has
  // none, rather than passed as undefined.
  const found = {
    quantityInCart,
    totalItems: totalItems(),
    totalPrice: totalCartPrice(),
    sourcePosition: position,
    sourceInfo: sourceInfoWithIndex(trackingInternal, position),
    categoryId,
    searchTerm,
    ...(place.subIconId !== undefined && { subIconId: place.subIconId }),
  }
  // The link isn't given the `productId`, so it has to lead to the product by itself. The other
  // names change their spelling: `quantityInCart` goes along as `quantity_in_cart`.
  if (trackingInternal?.deeplink) await goToUrl(trackingInternal.deeplink, inLinks(found))
  else await openPage('ogProductDetail', { productId, ...found })
}

/** "categoryId" is "category_id" in links. */
const inLinks = (values: object) =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
      value,
    ]),
  )
