import { catalogueClient } from '@/grocery/core/catalogue-client'
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { remoteConfig } from '@/grocery/core/og-remote-config'
import { ListProductEntity } from '@/grocery/product/list-product-entity'

interface SearchRecommendProductParams {
  page: number
  /** Of the answer before. */
  apiSession: string
}

interface SearchProductParams extends SearchRecommendProductParams {
  keyword: string
}

const limit = 20

export async function searchProduct({ keyword, ...request }: SearchProductParams) {
  const [common, home] = await Promise.all([commonQuery(request), remoteConfig('home')])
  return catalogueClient.get('/product/search', {
    query: { ...common, product_name: keyword, og_home: home },
    as: ListProductEntity,
  })
}

/** What a buyer may like who found nothing. */
export async function searchRecommendProducts(request: SearchRecommendProductParams) {
  return ogClient.get('/product/recommend/list', {
    base: OGConfig.OG_URL_V2(),
    // The service takes the station from the query alone.
    headers: { 'Station-Code': undefined },
    query: await commonQuery(request),
    as: ListProductEntity,
  })
}

async function commonQuery({ page, apiSession }: SearchRecommendProductParams) {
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
