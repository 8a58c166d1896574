import { bool, list, one, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { mapResult } from '@/platform/result/result'
import { placeQuery, storefrontClient } from '../base/storefront-client'

const FoundProduct = record({
  id: text(),
  name: text(),
  image: text('product_image'),
  url: text('url_key'),
  price: text(),
  specialPrice: text('special_price'),
  promotionPercent: text('promotion_percent'),
})
export type FoundProduct = Of<typeof FoundProduct>

const FoundShop = record({
  id: text(),
  name: text(),
  logo: text('shop_logo'),
  url: text('system_url'),
  levelIcon: text('store_level_label_yellow_icon'),
  distance: text(),
  isRatingShown: bool('is_show_rating'),
  /** Out of 5, whatever it is called. */
  rating: text('rate_percent'),
  products: list(FoundProduct),
})
export type FoundShop = Of<typeof FoundShop>

/** What the results are sorted by, as the service calls it. */
export type Sort = 'up_desc' | 'near_by_desc'

export interface ProductSearch {
  words: string
  sort: Sort
}

/** Forty shops near the buyer that sell what is looked for. The first page is 0; shops that are shown stay away. */
export async function searchProducts(
  { words, sort }: ProductSearch,
  page: number,
  shown: readonly FoundShop[],
) {
  const answer = await storefrontClient.get('/api/mobile/v1/product/search', {
    query: {
      ...placeQuery(),
      page_size: 40,
      page_index: page,
      product_name: words,
      exclude_ids: shown.map(({ id }) => id).join(','),
      sort_type: sort,
    },
    as: record({ data: one(record({ data: list(FoundShop) })) }),
  })
  return mapResult(answer, ({ data }) => data.data)
}
