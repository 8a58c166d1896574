/*
 * Offers suggested products in a sheet that can be dragged shut. One request feeds both parts of
 * it: the title of the answer becomes the HTML above the row, and the answer itself goes to the
 * bloc, whose state the listing draws. Loading starts when the sheet is mounted.
 */
import { useEffect, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { fetchSuggestProduct } from '@/grocery/base/goods/product-detail-api'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { useOwnBloc } from '@/platform/state/use-bloc'
import { DishProductListing } from './dish-product-listing'
import { ProductSheet } from './product-sheet'

/** Products like one that can't be bought. */
export default function DishProductSheet({ pageId, params }: ArgumentsOf<'ProductBottomSheet'>) {
  const [description, setDescription] = useState('')
  const products = useOwnBloc(
    () =>
      new ProductListingBloc({
        ...{ pageId, sourcePageId: '', tag: 'ProductBottomSheet' },
        // Only what the buyer does with them counts here.
        trackImpression: () => {},
        // The title is picked out on the way, and the answer is handed on even if it failed, so
        // that the bloc learns of the failure. A retry runs through here again.
        fetch: async () => {
          const answer = await fetchSuggestProduct({ pageId, params })
          if (answer.ok) setDescription(answer.value.title)
          return answer
        },
      }),
  )
  useEffect(() => void products.load(), [products])
  return (
    <ProductSheet pageId="og_search" enableDrag className="rounded-tl-16 rounded-tr-8">
      {description && <HtmlView html={description} className="px-16 pt-24 text-16 font-medium text-body" />}
      <DishProductListing listing={products} look="similar" />
    </ProductSheet>
  )
}
