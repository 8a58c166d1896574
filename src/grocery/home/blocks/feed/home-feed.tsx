import { useEffect, useRef, useState } from 'react'
import type { BlockProps } from '@/grocery/base/blocks/block-props'
import { BlockSurface } from '@/grocery/base/blocks/block-surface'
import { useCartWhileCached } from '@/grocery/base/blocks/use-cart-while-cached'
import type { HomeItemTitle } from '@/grocery/base/goods/home-item-title'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { HeaderItemWidthRightButton } from '@/grocery/base/ui/header-item-width-right-button'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { fail } from '@/platform/result/result'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { HomeBloc } from '../../home-bloc'
import { getOneFeed, getRecommendProducts } from './get-feed-page'

interface HomeFeedProps extends BlockProps {
  /** With banners and collections among the products, and a title in the answer. */
  isOneFeed: boolean
}

const pageId = 'og_home'

/** The endless list at the end of the home. Its heading stays in view, below whatever else is pinned there. */
export function HomeFeed({ block, load, isOneFeed }: HomeFeedProps) {
  const home = useProvided(HomeBloc)
  const { sourcePageId } = home
  const isBelowSearchBar = useBloc(home, {
    select: ({ isSearchBarPinned, isSearchBarShown }) => isSearchBarPinned && isSearchBarShown,
  })
  const present = useRef(block)
  const [sentTitle, setSentTitle] = useState<HomeItemTitle>()
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'HomeFeed', isHiddenOnFailure: true },
        fetch: async (request) => {
          const answer = isOneFeed
            ? await getOneFeed(present.current, request, pageId)
            : await getRecommendProducts(present.current, request)
          if (!answer.ok) return fail({ kind: 'FeedListingLoadFailure' })
          if ('title' in answer.value && request.page === 0) setSentTitle(answer.value.title)
          return answer
        },
      }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: a redraw loads nothing, only another configuration does
  useEffect(() => {
    present.current = block
    void listing.load({ isRefresh: true })
  }, [load])
  useCartWhileCached(listing, block.cachedParams.isCachedConfig)

  const kind = useBloc(listing, { select: (state) => state.kind })
  if (kind === 'ProductListingInvisible') return null

  const { title, backgroundColor, backgroundImage } = block
  const isTitleKnown = title.iconImage !== '' && title.titleText !== ''
  const { iconImage = '', titleText = '' } = (isTitleKnown ? title : sentTitle) ?? {}
  return (
    <section className="bg-white">
      <div
        className={`sticky z-1 transition-[top] duration-250 ${
          isBelowSearchBar ? 'top-[calc(var(--pinned,0px)+48px)]' : 'top-[var(--pinned,0px)]'
        }`}
      >
        {!isTitleKnown && kind === 'ProductListingLoadInProgress' ? (
          <div className="flex gap-8 bg-white px-16 py-12">
            <Shimmer className="size-24 rounded-8" />
            <Shimmer className="h-24 w-120 rounded-8" />
          </div>
        ) : (
          <BlockSurface
            colors={backgroundColor}
            image={backgroundColor.length > 0 ? '' : backgroundImage}
            className="bg-white"
          >
            <HeaderItemWidthRightButton iconImage={iconImage} title={titleText} />
          </BlockSurface>
        )}
      </div>
      <div className="isolate">
        <ProductListing listing={listing} />
      </div>
    </section>
  )
}
