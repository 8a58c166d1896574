/*
 * Shows the feed as a section with its own listing bloc. The component starts the first load; the
 * bloc then asks for pages through the `fetch` given to it, and the first page also brings the
 * heading. Once the bloc turns invisible, the whole section goes, heading included.
 */
import { useEffect, useState } from 'react'
import type { HomeItemTitleEntity } from '@/grocery/product/home-item-title-entity'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { HeaderItemWidthRightButtonWidget } from '../kit/header-item-width-right-button-widget'
import { fetchFeed } from './fetch-feed'
import { ProductListingBloc } from './product-listing-bloc'
import { WidgetProductListing } from './widget-product-listing'

interface WidgetFeedProps {
  pageId: string
  sourcePageId: string
  onScrollToTopVisibilityChanged?: (isVisible: boolean) => void
}

/** The store's endless list, for where a page has come to its own end. It is left out when it can't be loaded. */
export function WidgetFeed({ pageId, sourcePageId, onScrollToTopVisibilityChanged }: WidgetFeedProps) {
  // Kept here and not in the bloc, as the heading stands outside the product listing. Until the
  // first page arrives there is none.
  const [title, setTitle] = useState<HomeItemTitleEntity>()
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'WidgetFeed', isHiddenOnFailure: true },
        // Only page 0 sets the title, so later pages leave the heading alone. The answer goes back
        // to the bloc unchanged, failures too.
        fetch: async (request) => {
          const answer = await fetchFeed(request, pageId)
          if (answer.ok && request.page === 0) setTitle(answer.value.title)
          return answer
        },
      }),
  )
  useEffect(() => void listing.load(), [listing])
  // Selects just this one fact, as the rest of the listing's state is drawn further down.
  const isHidden = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  if (isHidden) return null
  return (
    <section aria-label="Gợi ý thêm" className="border-t-8 border-line bg-white">
      {title?.titleText && (
        <HeaderItemWidthRightButtonWidget iconImage={title.iconImage} title={title.titleText} />
      )}
      <WidgetProductListing {...{ listing, onScrollToTopVisibilityChanged }} />
    </section>
  )
}
