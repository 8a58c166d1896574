/*
 * Fetches the products of one collection page by page through a ProductListingBloc and draws them
 * below a sticky heading. The first page also brings the collection's details, which are kept in
 * state beside the bloc and decide whether heading and description are shown. A failed listing
 * becomes invisible, and then nothing is drawn.
 */
import { type Ref, useEffect, useState } from 'react'
import type { CollectionInfoEntity } from '@/grocery/product/campaign-entity'
import { HeaderItemWidthRightButtonWidget } from '@/grocery/shared/kit/header-item-width-right-button-widget'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { WidgetProductListing } from '@/grocery/shared/listing/widget-product-listing'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchCampaignProduct } from '../campaigns/fetch-campaign-product'

interface EventLandingProductListingProps {
  ref?: Ref<HTMLElement>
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
  iconImage,
  title,
  params,
  load,
  pageId,
  sourcePageId,
}: EventLandingProductListingProps) {
  const [collection, setCollection] = useState<CollectionInfoEntity>()
  const listing = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId, tag: 'EventLandingProductListing', isHiddenOnFailure: true },
        fetch: async (request) => {
          // The query becomes a plain object: "p=1" gives { p: '1' }. When a name is repeated, the
          // last value stays.
          const chosen = { params: Object.fromEntries(new URLSearchParams(params)) }
          const answer = await fetchCampaignProduct(chosen, request)
          // Later pages leave the heading alone. A first page without products clears it, so a
          // refresh can't leave an old heading above an empty list, while a failed answer changes
          // nothing here.
          if (answer.ok && request.page === 0)
            setCollection(answer.value.products.length > 0 ? answer.value.collectionInfo : undefined)
          return answer
        },
      }),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: it only tells when
  useEffect(() => void listing.load({ isRefresh: true }), [listing, load])
  // The check stands after the hooks, so a hidden listing remains mounted and a new load number
  // can still bring it back.
  const isHidden = useBloc(listing, { select: ({ kind }) => kind === 'ProductListingInvisible' })
  if (isHidden) return null
  return (
    <section ref={ref} aria-label={title} className="bg-white">
      {collection?.title && (
        <div className="sticky top-0 z-2 bg-white">
          <HeaderItemWidthRightButtonWidget {...{ iconImage, title }} />
        </div>
      )}
      {collection?.description && <p className="p-16 text-body">{collection.description}</p>}
      <WidgetProductListing listing={listing} />
    </section>
  )
}
