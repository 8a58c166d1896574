import { type Ref, useEffect, useState } from 'react'
import { fail } from '@/platform/result/result'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { CollectionInfo } from '../goods/campaign'
import { fetchCampaignProduct } from '../listing/fetch-campaign-product'
import { ProductListing } from '../listing/product-listing'
import { ProductListingBloc } from '../listing/product-listing-bloc'
import { HeaderItemWidthRightButton } from '../ui/header-item-width-right-button'

interface EventLandingProductListingProps {
  ref?: Ref<HTMLElement>
  /** How far below the scroller's top the heading stays, in CSS: more where a bar covers it. */
  stickyTop?: string
  iconImage: string
  title: string
  /** The query that chooses the products. */
  params: string
  /** Another number loads them anew. */
  load?: number
  pageId: string
  sourcePageId: string
}

/** The products of a landing page, below a heading that stays in sight. It is left out when they can't be loaded. */
export function EventLandingProductListing({
  ref,
  stickyTop = '0px',
  iconImage,
  title,
  params,
  load,
  pageId,
  sourcePageId,
}: EventLandingProductListingProps) {
  const [collection, setCollection] = useState<CollectionInfo>()
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'EventLandingProductListing', isHiddenOnFailure: true },
        fetch: async (request) => {
          const chosen = { params: Object.fromEntries(new URLSearchParams(params)) }
          const answer = await fetchCampaignProduct(chosen, request)
          if (!answer.ok || request.page > 0) return answer
          const { collectionInfo, products } = answer.value
          // It is over, for instance: nothing more will come.
          if (products.length === 0 && collectionInfo.errorInfo.type !== '')
            return fail({ kind: 'FeedListingLoadFailure' as const })
          setCollection(products.length > 0 ? collectionInfo : undefined)
          return answer
        },
      }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: it only tells when
  useEffect(() => void listing.load({ isRefresh: true }), [listing, load])
  const isHidden = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  if (isHidden) return null
  return (
    <section ref={ref} aria-label={title} className="bg-white">
      {collection?.title && (
        <div className="sticky z-2 bg-white" style={{ top: stickyTop }}>
          <HeaderItemWidthRightButton {...{ iconImage, title }} />
        </div>
      )}
      {collection?.description && <p className="p-16 text-body">{collection.description}</p>}
      <ProductListing listing={listing} />
    </section>
  )
}
