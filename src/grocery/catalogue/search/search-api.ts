import { getRemoteConfig } from '@/grocery/core/og-channel-manager'
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { remoteConfig } from '@/grocery/core/og-remote-config'
import { ListProductEntity } from '@/grocery/product/list-product-entity'
import { parseWhole, readText } from '@/platform/json/readers'
import { after } from '@/platform/time/timer'
import { catalogueClient } from '../catalogue-client'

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
  const [search, card] = await Promise.all([searchVariant(), remoteConfig('productCard')])
  return {
    ...getBaseUrlParams(),
    page,
    limit,
    ...(apiSession && { api_session: apiSession }),
    og_search: search,
    og_product_card: card,
  }
}

/** Which way of searching the host's experiments chose for this phone; 0 when it doesn't tell in time. */
export function searchVariant(): Promise<number> {
  variant ??= Promise.race([
    getRemoteConfig('og_search'),
    new Promise<undefined>((resolve) => after(2000, () => resolve(undefined))),
  ]).then((answer) => parseWhole(readText(answer?.value)) ?? 0)
  return variant
}

let variant: Promise<number> | undefined
