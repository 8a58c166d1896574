import { useEffect } from 'react'
import { pushAndRemoveUtilPage } from '@/grocery/core/og-router'
import { pubSub } from '@/grocery/core/pub-sub'
import { useSignal } from '@/platform/state/use-bloc'
import { WidgetProductListing } from '../listing/widget-product-listing'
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
    <WidgetProductListing
      {...props}
      listing={listing}
      onTapErrorButton={(errorInfo) => {
        if (errorInfo && !isWorthRetrying(errorInfo)) void pushAndRemoveUtilPage('ogHomeV2')
        else void listing.load()
      }}
    />
  )
}
