import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { fetchCampaignProduct } from '@/grocery/base/listing/fetch-campaign-product'
import type { FeedListingLoadFailure, PageRequest } from '@/grocery/base/listing/product-listing-bloc'
import type { JsonObject } from '@/platform/json/json-object'
import { fail } from '@/platform/result/result'
import { FlashSaleData } from './flash-sale'

/** The sale that the parameters of a link choose. */
export const fetchFlashSaleData = (parameters: JsonObject) =>
  groceryClient.get('/flashsale', {
    base: groceryAddresses.OG_URL_V2(),
    query: { ...parameters, ...getBaseUrlParams() },
    as: FlashSaleData,
  })

/** A page of a category's products; `query` is what the sale gave it to ask with. */
export async function fetchCateProducts(query: string, request: PageRequest) {
  const params = Object.fromEntries(new URLSearchParams(query))
  const answer = await fetchCampaignProduct({ params }, request)
  if (!answer.ok) return answer
  const { errorInfo } = answer.value.collectionInfo
  return errorInfo.type ? fail<FeedListingLoadFailure>({ kind: 'FeedListingLoadFailure', errorInfo }) : answer
}
