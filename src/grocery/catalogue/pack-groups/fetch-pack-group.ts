/*
 * Asks for one page of a pack collection, with the link's parameters and two remote settings in
 * the query.
 */
import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import { Campaign } from '@/grocery/base/goods/campaign'
import type { PageRequest } from '@/grocery/base/listing/product-listing-bloc'
import type { JsonObject } from '@/platform/json/json-object'

/** Products that are sold in packs of several sizes. The parameters of a link choose them. */
export async function fetchPackGroup(parameters: JsonObject, { page, cursor }: PageRequest) {
  const [card, home] = await Promise.all([remoteConfig('productCard'), remoteConfig('home')])
  // Later entries win: a link may override the base parameters, but not the limit, page, cursor or
  // settings.
  const query = {
    ...getBaseUrlParams(),
    ...parameters,
    limit: 20,
    page,
    cursor,
    og_product_card: card,
    og_home: home,
  }
  // Only empty strings are dropped, so page 0 is still sent while an empty cursor is not.
  return catalogueClient.get('/product/pack-group', {
    query: Object.fromEntries(Object.entries(query).filter(([, value]) => value !== '')),
    as: Campaign,
  })
}
