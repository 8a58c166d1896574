import { useEffect } from 'react'
import { savedCart } from '@/grocery/cart/saved-cart'
import { quantityInCart } from '@/grocery/cart/saved-cart-totals'
import { toProducts } from '@/grocery/product/list-feed-entity'
import type { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'

/**
 * Cached products tell how many units the cart held then. As soon as the present cart is known, that one counts: the
 * next tap would cut it down otherwise.
 */
export function useCartWhileCached(listing: ProductListingBloc, isFromCache: boolean): void {
  useEffect(() => {
    if (!isFromCache) return
    return savedCart.subscribe(
      (cart) => {
        if (cart.products.size === 0) return
        const products = toProducts(listing.feeds)
        listing.syncQuantities(
          products.map(({ id }) => ({ id, hash: '', quantityInCart: quantityInCart(id, cart) })),
        )
      },
      { now: true },
    )
  }, [listing, isFromCache])
}
