import { form, segment } from '@/platform/http/address'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { groceryClient } from '../core/grocery-client'
import { listedProducts, withListAlgo } from './list-product'
import { ProductDetail } from './product-detail'

interface FetchProductDetail {
  productId: string
  regionId?: string
  /** The parameters of the link that led to the page. */
  urlParams?: string
}

export const fetchProductDetail = ({ productId, regionId = '', urlParams = '' }: FetchProductDetail) =>
  groceryClient.get(`/product/${segment(productId)}/detail`, {
    query: {
      ...(regionId && { region_id: regionId.trim() }),
      ...(urlParams && { url_params: urlParams }),
    },
    as: ProductDetail,
  })

/** Products that go with another one, or with a dish. */
export const SuggestInfoEntity = withListAlgo(
  record({
    ...listedProducts,
    title: text(),
    iconImage: text('icon_image'),
    widgetTitle: text('widget_title'),
  }),
)
export type SuggestInfoEntity = Of<typeof SuggestInfoEntity>

interface FetchSuggestProduct {
  pageId: string
  tagName?: string
  /** More of the query, as a product's answer tells it. */
  params?: string
  urlParams?: string
}

export function fetchSuggestProduct({
  pageId,
  tagName = '',
  params = '',
  urlParams = '',
}: FetchSuggestProduct) {
  const own = form({ tag_name: tagName, page_id: pageId, ...(urlParams && { url_params: urlParams }) })
  return groceryClient.get('/product/suggest/list', {
    query: new URLSearchParams([...own, ...new URLSearchParams(params)]),
    as: SuggestInfoEntity,
  })
}
