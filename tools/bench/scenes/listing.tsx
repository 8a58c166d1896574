import { goodAt } from 'sandbox/answers/grocery/goods'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ProductEntity } from '@/grocery/base/goods/product-entity'
import { ProductListing } from '@/grocery/base/listing/product-listing'
import { ProductListingBloc } from '@/grocery/base/listing/product-listing-bloc'
import { ok } from '@/platform/result/result'
import { products as plain } from '../product-row'

/** With the plain list's pictures: the goods' own are drawings, which take longer than photographs. */
const products = [...plain, ...plain].map(({ picture }, position) =>
  ProductEntity.read({ ...goodAt(position), image: picture, image_with_size: {}, promotion_cards: [] }),
)

const listing = new ProductListingBloc({
  pageId: 'og_bench',
  sourcePageId: '',
  fetch: async ({ page }) => ok({ products: page === 0 ? products : [] }),
})
void listing.load()

/** 2,000 of the grocery's own cards. */
export default function Listing() {
  return (
    <Scroller>
      <ProductListing listing={listing} />
    </Scroller>
  )
}
