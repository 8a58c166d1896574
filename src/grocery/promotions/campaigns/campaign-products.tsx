/*
 * Lays out what scrolls on the campaign page: banner, description, the campaign's products and
 * then the store's feed. The bloc supplies the first two, its `listing` the products, and
 * `followingFeed` derives from the listing's state whether a feed comes after them. Scrolling
 * starts over when the selected tab changes.
 */
import { useLayoutEffect } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { useScroller } from '@/common/ui/scroll/scroller'
import { openHome } from '@/grocery/base/core/use-way-home'
import { ExpandedCachedNetworkImage } from '@/grocery/base/effects/expanded-cached-network-image'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { EndlessFeed } from '@/grocery/base/listing/endless-feed'
import { followingFeed } from '@/grocery/base/listing/following-feed'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { isWorthRetrying } from '@/grocery/base/listing-sheets/product-collection-cubit'
import { useBloc } from '@/platform/state/use-bloc'
import type { CampaignBloc } from './campaign-bloc'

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
  // Undefined means no feed yet. The value is also the key of `EndlessFeed`, so a change from one
  // kind of feed to another mounts a new one that loads from its start.
  const feed = useBloc(listing, { select: followingFeed })
  // Without products of the campaign, the feed has to report when the button for scrolling to the
  // top is due.
  const hasProducts = useBloc(listing, {
    select: (state) => state.kind === 'FeedListingLoadSuccess' && state.feeds.length > 0,
  })
  // -1 while no tab is selected, so the first answer with tabs also counts as a change.
  const tab = tabs.findIndex(({ isSelected }) => isSelected)
  const scroller = useScroller()
  // biome-ignore lint/correctness/useExhaustiveDependencies: another tab begins at its top
  useLayoutEffect(() => {
    // A layout effect runs before the browser paints, so the new tab isn't seen at the old
    // position first.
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
      <ProductListing
        listing={listing}
        isShowWidgetEndOfList={false}
        onTapErrorButton={(errorInfo) => {
          // An error that a retry can't mend, such as a campaign that has ended, makes the button
          // lead home. Without any `errorInfo` it loads again.
          if (errorInfo && !isWorthRetrying(errorInfo)) openHome()
          else void listing.load()
        }}
        onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
      />
      {feed !== undefined && (
        <div className={feed === 'closed' ? 'pt-24' : ''}>
          <EndlessFeed
            key={feed}
            {...{ pageId, sourcePageId }}
            {...(!hasProducts && { onScrollToTopVisibilityChanged })}
          />
        </div>
      )}
    </>
  )
}
