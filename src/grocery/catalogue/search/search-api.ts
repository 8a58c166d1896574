/*
 * Makes the two product requests of the search page: one by keyword, and one for recommendations.
 * Both share a query of station parameters, paging, session and remote settings, and both read the
 * answer as a ListProduct, so that callers can treat them alike.
 */
import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import { ListProduct } from '@/grocery/base/goods/list-product'

interface SearchRecommendProductParams {
  page: number
  /** Of the answer before. */
  apiSession: string
}

interface SearchProductParams extends SearchRecommendProductParams {
  keyword: string
}

const limit = 20

/**
 * Taking the keyword out leaves just the page and session for the common query; the keyword is
 * sent as product_name.
 */
export async function searchProduct({ keyword, ...request }: SearchProductParams) {
  const [common, home] = await Promise.all([commonQuery(request), remoteConfig('home')])
  return catalogueClient.get('/product/search', {
    query: { ...common, product_name: keyword, og_home: home },
    as: ListProduct,
  })
}

/** What a buyer may like who found nothing. */
export async function searchRecommendProducts(request: SearchRecommendProductParams) {
  return groceryClient.get('/product/recommend/list', {
    base: groceryAddresses.OG_URL_V2(),
    // The service takes the station from the query alone.
    headers: { 'Station-Code': undefined },
    query: await commonQuery(request),
    as: ListProduct,
  })
}

/**
 * An empty apiSession, as when there is no answer before, adds no api_session at all, since
 * spreading an empty string adds no keys.
 */
async function commonQuery({ page, apiSession }: SearchRecommendProductParams) {
  // The two settings don't depend on each other, so they are read side by side.
  const [search, card] = await Promise.all([remoteConfig('search'), remoteConfig('productCard')])
  return {
    ...getBaseUrlParams(),
    page,
    limit,
    ...(apiSession && { api_session: apiSession }),
    og_search: search,
    og_product_card: card,
  }
}
