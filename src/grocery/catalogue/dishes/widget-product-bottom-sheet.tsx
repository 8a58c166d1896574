/*
 * Shows suggested products in a draggable sheet, under a description that arrives with them. The
 * fetch function serves two receivers: it puts the title into React state and returns the whole
 * answer to the bloc, from which the row is drawn. The load begins once the sheet is mounted.
 */
import { useEffect, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { fetchSuggestProduct } from '@/grocery/product/page/product-detail-api'
import { ProductListingBloc } from '@/grocery/shared/listing/product-listing-bloc'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { WidgetDishProductListing } from './widget-dish-product-listing'
import { WidgetProductSheet } from './widget-product-sheet'

/** Products like one that can't be bought. */
export default function WidgetProductBottomSheet({ pageId, params }: ArgumentsOf<'ProductBottomSheet'>) {
  // Stays empty until an answer succeeds, and nothing is drawn above the row until then.
  const [description, setDescription] = useState('')
  const products = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId: '', tag: 'ProductBottomSheet' },
        // Only what the buyer does with them counts here.
        trackImpression: () => {},
        // Only a successful answer has a title to read. A failed one is returned all the same,
        // because the bloc has to show it.
        fetch: async () => {
          const answer = await fetchSuggestProduct({ pageId, params })
          if (answer.ok) setDescription(answer.value.title)
          return answer
        },
      }),
  )
  useEffect(() => void products.load(), [products])
  return (
    <WidgetProductSheet pageId="og_search" enableDrag className="rounded-tl-16 rounded-tr-8">
      {description && <HtmlView html={description} className="px-16 pt-24 text-16 font-medium text-body" />}
      <WidgetDishProductListing listing={products} look="similar" />
    </WidgetProductSheet>
  )
}
