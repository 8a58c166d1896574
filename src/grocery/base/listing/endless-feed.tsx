/*
 * Puts the endless feed below a page. The component owns a listing bloc, starts it once mounted
 * and takes the section's heading from the first page's answer. When the bloc becomes invisible,
 * the whole section goes, heading and border included.
 */
import { useEffect, useState } from 'react'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { HomeItemTitle } from '../goods/home-item-title'
import { HeaderItemWidthRightButton } from '../ui/header-item-width-right-button'
import { fetchFeed } from './fetch-feed'
import { ProductListing } from './product-listing'
import { ProductListingBloc } from './product-listing-bloc'

interface FeedProps {
  pageId: string
  sourcePageId: string
  onScrollToTopVisibilityChanged?: (isVisible: boolean) => void
}

/** The store's endless list, for where a page has come to its own end. It is left out when it can't be loaded. */
export function EndlessFeed({ pageId, sourcePageId, onScrollToTopVisibilityChanged }: FeedProps) {
  const [title, setTitle] = useState<HomeItemTitle>()
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'EndlessFeed', isHiddenOnFailure: true },
        fetch: async (request) => {
          const answer = await fetchFeed(request, pageId)
          // Later pages leave the title alone, so the heading can't change or vanish while the
          // buyer scrolls.
          if (answer.ok && request.page === 0) setTitle(answer.value.title)
          return answer
        },
      }),
  )
  useEffect(() => void listing.load(), [listing])
  const isHidden = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  // This return has to stay below all the hooks, since React needs the same ones in every render.
  if (isHidden) return null
  return (
    <section aria-label="Gợi ý thêm" className="border-t-8 border-line bg-white">
      {title?.titleText && <HeaderItemWidthRightButton iconImage={title.iconImage} title={title.titleText} />}
      <ProductListing {...{ listing, onScrollToTopVisibilityChanged }} />
    </section>
  )
}
