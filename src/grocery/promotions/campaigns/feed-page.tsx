import { useEffect, useState } from 'react'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { useWayHome } from '@/grocery/core/use-way-home'
import { WidgetOGError } from '@/grocery/shared/kit/widget-empty'
import { fetchFeed } from '@/grocery/shared/listing/fetch-feed'
import { ListScroller } from '@/grocery/shared/listing/list-scroller'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { WidgetCommonBottomPayment } from '@/grocery/shared/payment-bar/widget-common-bottom-payment'
import { useBloc, useBlocListener, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { WidgetCampaignAppBarView } from './widget-campaign-app-bar-view'

/** One of the store's feeds as a page of its own. */
export default function FeedPage(args: ArgumentsOf<'ogFeed'>) {
  const { pageId = '', sourcePageId = '', urlParams } = args
  const [title, setTitle] = useState('')
  const [isBarShown, setBarShown] = useState(false)
  const { isToHome, ...wayBack } = useWayHome(args)
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'FeedPage', isHiddenOnFailure: true },
        fetch: async (request) => {
          const answer = await fetchFeed(request, pageId)
          if (answer.ok && request.page === 0) setTitle(answer.value.title?.titleText ?? '')
          return answer
        },
      }),
  )
  const hasFailed = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  useEffect(() => void listing.load(), [listing])
  useSignal(pubSub.reloadHome, () => void listing.load({ isRefresh: true }))
  useBlocListener(listing, ({ kind }) => {
    if (kind === 'FeedListingLoadSuccess') setBarShown(true)
  })

  return (
    <div className="relative flex size-full flex-col bg-white">
      <WidgetCampaignAppBarView title={title} pageId={pageId} {...wayBack} />
      <div className="min-h-0 grow">
        <ListScroller onRefresh={() => listing.load({ isRefresh: true })}>
          {(onScrollToTopVisibilityChanged) => (
            <>
              <WidgetProductListing {...{ listing, onScrollToTopVisibilityChanged }} />
              {hasFailed && <WidgetOGError onRetry={() => void listing.load()} />}
            </>
          )}
        </ListScroller>
      </div>
      <WidgetCommonBottomPayment isVisible={isBarShown} pageId={pageId} urlParams={urlParams} />
    </div>
  )
}
