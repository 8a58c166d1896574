import { form } from '@/platform/http/address'
import { readAnswer } from '@/platform/http/client'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { groceryClient } from '../core/grocery-client'
import { listedProducts, withListAlgo } from './list-product'
import { ProductDetail } from './product-detail'
import { type ProductQuestion, requestProduct } from './request-product'

/** A product's details, which may have been asked for already. */
export const fetchProductDetail = async (product: ProductQuestion, asked = requestProduct(product)) =>
  readAnswer(await asked, ProductDetail)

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
