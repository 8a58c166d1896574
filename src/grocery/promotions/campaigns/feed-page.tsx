/*
 * Shows a single feed with its title, the payment bar and a retry when loading fails. The page's
 * `ProductListingBloc` fetches page by page through `fetchFeed`, and the title is picked out of
 * the first answer on its way to the listing. The first load starts at mount; a pull or the
 * `reloadHome` signal loads anew.
 */
import { useEffect, useState } from 'react'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useWayHome } from '@/grocery/base/core/use-way-home'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { fetchFeed } from '@/grocery/base/listing/fetch-feed'
import { ListScroller } from '@/grocery/base/listing/list-scroller'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CampaignAppBarView } from './campaign-app-bar-view'

/** One of the store's feeds as a page of its own. */
export default function FeedPage(args: ArgumentsOf<'ogFeed'>) {
  const { pageId = '', sourcePageId = '', urlParams } = args
  const [title, setTitle] = useState('')
  // Goes up with the first products that load and stays up, even if a later refresh fails.
  const [isBarShown, setBarShown] = useState(false)
  const { isToHome, ...wayBack } = useWayHome(args)
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'FeedPage', isHiddenOnFailure: true },
        // The answer is handed on unchanged, failed or not; the listing decides what follows from
        // it.
        fetch: async (request) => {
          const answer = await fetchFeed(request, pageId)
          // Later pages may carry other titles, so only page 0 counts. An answer without a title
          // empties the heading, and a failed one leaves it alone.
          if (answer.ok && request.page === 0) setTitle(answer.value.title?.titleText ?? '')
          return answer
        },
      }),
  )
  // With `isHiddenOnFailure` a failed listing turns invisible, so the page itself has to put
  // `LoadingFailed` in its place.
  const hasFailed = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  useEffect(() => void listing.load(), [listing])
  useSignal(pubSub.reloadHome, () => void listing.load({ isRefresh: true }))
  useBlocListener(listing, ({ kind }) => {
    if (kind === 'FeedListingLoadSuccess') setBarShown(true)
  })

  return (
    <div className="relative flex size-full flex-col bg-white">
      <CampaignAppBarView title={title} pageId={pageId} {...wayBack} />
      <div className="min-h-0 grow">
        <ListScroller onRefresh={() => listing.load({ isRefresh: true })}>
          {(onScrollToTopVisibilityChanged) => (
            <>
              <ProductListing {...{ listing, onScrollToTopVisibilityChanged }} />
              {hasFailed && <LoadingFailed onRetry={() => void listing.load()} />}
            </>
          )}
        </ListScroller>
      </div>
      <CommonBottomPayment isVisible={isBarShown} pageId={pageId} urlParams={urlParams} />
    </div>
  )
}
