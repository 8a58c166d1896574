import { useLayoutEffect } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { useScroller } from '@/common/ui/scroll/scroller'
import { WidgetFeed } from '@/grocery/catalogue/widget-feed'
import { goToUrl } from '@/grocery/core/links/go-to-url'
import { ExpandedCachedNetworkImage } from '@/grocery/shared/effects/expanded-cached-network-image'
import type { ProductListingState } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { isWorthRetrying } from '@/grocery/shared/listing-sheets/product-collection-cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { CampaignBloc } from './campaign-bloc'
import { openHome } from './use-way-home'

interface CampaignProductsProps {
  campaign: CampaignBloc
  sourcePageId: string
  onScrollToTopVisibilityChanged: (isVisible: boolean) => void
}

/** What a campaign's page scrolls. */
export function CampaignProducts({
  campaign,
  sourcePageId,
  onScrollToTopVisibilityChanged,
}: CampaignProductsProps) {
  const { listing } = campaign
  const { bannerUrl, description, tabs, pageId } = useBloc(campaign)
  const { feed, hasProducts } = useBloc(listing, { select: endOf })
  const tab = tabs.findIndex(({ isSelected }) => isSelected)
  const scroller = useScroller()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab begins at its top
  useLayoutEffect(() => {
    scroller.jumpTo(0)
    onScrollToTopVisibilityChanged(false)
  }, [tab])

  return (
    <>
      {bannerUrl && <ExpandedCachedNetworkImage url={bannerUrl} alt="" />}
      {description && (
        <HtmlView
          html={description}
          onLinkTap={(link) => void goToUrl(link)}
          className="border-b border-line p-16"
        />
      )}
      <WidgetProductListing
        listing={listing}
        isShowWidgetEndOfList={false}
        onTapErrorButton={(errorInfo) => {
          if (errorInfo && !isWorthRetrying(errorInfo)) openHome()
          else void listing.load()
        }}
        onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
      />
      {feed !== undefined && (
        <div className={feed === 'closed' ? 'pt-24' : ''}>
          <WidgetFeed
            key={feed}
            {...{ pageId, sourcePageId }}
            {...(!hasProducts && { onScrollToTopVisibilityChanged })}
          />
        </div>
      )}
    </>
  )
}

/** Which feed follows: each loading that comes to its end begins a new one, also where the server shows no products. */
function endOf(state: ProductListingState) {
  if (state.kind === 'FeedListingLoadFailure')
    return { hasProducts: false, feed: state.errorInfo && 'closed' }
  if (state.kind !== 'FeedListingLoadSuccess') return { hasProducts: false, feed: undefined }
  const { feeds, isReachedEnd, revision } = state
  const hasProducts = feeds.length > 0
  return { hasProducts, feed: isReachedEnd || !hasProducts ? String(revision) : undefined }
}
