import type { JsonObject } from '@/platform/json/json-object'
import { catalogueClient } from '../core/catalogue-client'
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { remoteConfig } from '../core/remote-config'
import { Campaign } from '../goods/campaign'
import type { PageRequest } from './product-listing-bloc'

/** Products with the same tag, or those that somebody has put together. */
export type ApiCollectionType = 'campaign' | 'collection'

interface CampaignProductParams {
  /** They choose the products; most come from a link. */
  params: JsonObject
  apiType?: ApiCollectionType
  /** "key=value" pairs joined by "&" that the service wants back. */
  urlParams?: string
}

/** A page of a campaign's or a collection's products, with what the server calls them. */
export async function fetchCampaignProduct(
  { params, apiType = 'collection', urlParams = '' }: CampaignProductParams,
  { page, apiSession, cursor }: PageRequest,
) {
  const [card, home, collection] = await Promise.all([
    remoteConfig('productCard'),
    remoteConfig('home'),
    remoteConfig('collection'),
  ])
  const isCollection = apiType === 'collection'
  return catalogueClient.get(isCollection ? '/product/collection/list' : '/product/tag/list', {
    base: isCollection ? groceryAddresses.OG_URL_V2() : groceryAddresses.OG_URL(),
    query: {
      limit: 20,
      ...(isCollection ? params : withTagIds(params)),
      page,
      ...(apiSession && { api_session: apiSession }),
      ...(isCollection && getBaseUrlParams({ ignoreRegionId: 'region_id' in params })),
      og_product_card: card,
      og_home: home,
      og_collection: collection,
      ...(urlParams && { url_params: urlParams }),
      ...(cursor && { cursor }),
    },
    as: Campaign,
  })
}

/** Links name one tag, the service takes several. */
const withTagIds = ({ tag_id, ...params }: JsonObject): JsonObject =>
  tag_id === undefined ? params : { ...params, tag_ids: tag_id }
