import { useEffect } from 'react'
import { savedCart } from '../cart/saved-cart'
import { quantityInCart } from '../cart/saved-cart-totals'
import { toProducts } from '../goods/list-feed'
import type { ProductListingBloc } from '../listing/product-listing-bloc'

/**
 * Cached products tell how many units the cart held then. What the buyer has chosen since counts, and the present cart
 * as soon as it is known: the next tap would cut it down otherwise.
 */
export function useCartWhileCached(listing: ProductListingBloc, isFromCache: boolean): void {
  useEffect(() => {
    if (!isFromCache) return
    return savedCart.subscribe(
      (cart) => {
        const { products, selected } = cart
        // Until the server has told the cart, it only holds what was tapped since the opening.
        const isKnown = products.size > 0 && [...selected.keys()].every((id) => products.has(id))
        const changes = toProducts(listing.feeds).flatMap(({ id }) => {
          const isTold = isKnown || products.has(id)
          const quantity = isTold ? quantityInCart(id, cart) : selected.get(id)?.quantity
          return quantity === undefined ? [] : [{ id, hash: '', quantityInCart: quantity }]
        })
        listing.syncQuantities(changes)
      },
      { now: true },
    )
  }, [listing, isFromCache])
}
