import { useEffect } from 'react'
import { openPageAlone } from '@/grocery/base/grocery-pages'
import { useSignal } from '@/platform/state/use-bloc'
import { pubSub } from '../core/pub-sub'
import { ProductListing } from '../listing/product-listing'
import { isWorthRetrying, type ProductCollectionCubit } from './product-collection-cubit'

interface ProductCollectionProps {
  collection: ProductCollectionCubit
  /** The first product has been scrolled away, or is back. */
  onScrollToTopVisibilityChanged?: (isVisible: boolean) => void
}

/** The products of a collection, in the page's own scroller. It loads them, and anew after a login. */
export function ProductCollection({ collection: { listing }, ...props }: ProductCollectionProps) {
  useEffect(() => void listing.load(), [listing])
  useSignal(pubSub.syncDataAfterLoggedIn, () => void listing.load({ isRefresh: true }))
  return (
    <ProductListing
      {...props}
      listing={listing}
      onTapErrorButton={(errorInfo) => {
        if (errorInfo && !isWorthRetrying(errorInfo)) void openPageAlone('ogHomeV2')
        else void listing.load()
      }}
    />
  )
}
