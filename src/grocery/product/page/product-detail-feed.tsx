/*
 * Holds back the list of further products until the divider above it comes near the viewport, then
 * asks the page's bloc for it. Once the bloc says that the feed is shown, the watch ends and the
 * list is mounted.
 */
import { useRef } from 'react'
import { useNearViewport } from '@/common/ui/scroll/use-near-viewport'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { useBloc } from '@/platform/state/use-bloc'
import type { PDBloc } from './pd-bloc'

interface ProductDetailFeedProps {
  page: PDBloc
  onScrollToTopVisibilityChanged: (isVisible: boolean) => void
}

/** The endless list below the product, asked for only when the buyer has come to it. */
export function ProductDetailFeed({ page, onScrollToTopVisibilityChanged }: ProductDetailFeedProps) {
  const divider = useRef<HTMLHRElement>(null)
  const isShown = useBloc(page, { select: ({ isFeedShown }) => isFeedShown })
  // An invisible listing takes its labelled section away too; only the divider stays.
  const kind = useBloc(page.feed, { select: (state) => state.kind })
  useNearViewport(divider, () => page.showFeed(), { margin: 64, isEnabled: !isShown })
  return (
    <>
      <hr ref={divider} className="border-t-8 border-line" />
      {isShown && kind !== 'ProductListingInvisible' && (
        <section aria-label="Gợi ý thêm">
          <ProductListing
            listing={page.feed}
            onScrollToTopVisibilityChanged={onScrollToTopVisibilityChanged}
          />
        </section>
      )}
    </>
  )
}
