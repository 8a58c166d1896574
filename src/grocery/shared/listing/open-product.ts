/*
 * Takes the buyer from a list to a product. The age question comes first, then the click is
 * tracked, and then the product's own deep link is followed or, without one, the detail page
 * opened. Both ways get the same facts about the cart and the place in the list, only with
 * differently spelled keys.
 */
import { savedCart } from '@/grocery/cart/saved-cart'
import { totalItems } from '@/grocery/cart/saved-cart-totals'
import { totalPrice } from '@/grocery/cart/total-price'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { goToPage } from '@/grocery/core/og-router'
import { trackProductClick } from '@/grocery/core/tracking/product-tracking'
import type { ProductEntity } from '@/grocery/product/product-entity'
import { sourceInfoWithIndex } from '@/grocery/product/tracking-internal-entity'
import { checkOver18 } from '../dialogs/check-over-18'
import type { ListingPlace } from './listing-place'

/** Opens a product from a list, after the question for the buyer's age where it needs one. */
export async function openProduct(
  product: ProductEntity,
  position: number,
  place: ListingPlace,
): Promise<void> {
  // A buyer who doesn't pass the check causes neither a tracked click nor a change of page.
  if (!(await checkOver18(product))) return
  trackProductClick({ ...place, product, position })

  const { id: productId, quantityInCart, categoryId, searchTerm, trackingInternal } = product
  const lines = [...savedCart.state.products.values()]
  // The price is summed over all lines of the cart, from 0 for an empty one. A `subIconId` of 0 is
  // kept, as only undefined is left out.
  const found = {
    quantityInCart,
    totalItems: totalItems(),
    totalPrice: lines.reduce((sum, line) => sum + totalPrice(line), 0),
    sourcePosition: position,
    sourceInfo: sourceInfoWithIndex(trackingInternal, position),
    categoryId,
    searchTerm,
    ...(place.subIconId !== undefined && { subIconId: place.subIconId }),
  }
  // An empty deep link counts as none. For a link the keys are rewritten, so `sourcePosition`
  // becomes `source_position`.
  if (trackingInternal?.deeplink) await goToUrl(trackingInternal.deeplink, inLinks(found))
  else await goToPage('ogProductDetail', { productId, ...found })
}

/** "categoryId" is "category_id" in links. */
const inLinks = (values: object) =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
      value,
    ]),
  )
