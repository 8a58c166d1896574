import { catalogueClient } from '@/grocery/base/core/catalogue-client'
import { getBaseUrlParams } from '@/grocery/base/core/chosen-station'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { groceryClient } from '@/grocery/base/core/grocery-client'
import { remoteConfig } from '@/grocery/base/core/remote-config'
import { Icons } from '@/grocery/base/goods/icons'
import { ListProduct } from '@/grocery/base/goods/list-product'
import type { PageRequest } from '@/grocery/base/listing/product-listing-bloc'

/** All categories with their parts. The parameters of the link that led here decide their order. */
export async function getDataCategories(urlParams: string) {
  // The service reads them one by one, and gives them on as a whole.
  const query = urlParams && `?${urlParams}&url_params=${encodeURIComponent(urlParams)}`
  return groceryClient.get(`/icon/list${query}`, {
    base: groceryAddresses.OG_URL_V2(),
    // The service takes the station from the query alone.
    headers: { 'Station-Code': undefined },
    query: {
      ...getBaseUrlParams({ ignoreRegionId: query.includes('region_id') }),
      og_listing: await remoteConfig('listing'),
    },
    as: Icons,
  })
}

/** A category without parts, or a part of one. */
export interface CateTab {
  iconId: string
  iconName: string
  subIconId?: string
  subIcon?: string
  /** They ask for its products. */
  params: string
}

export async function fetchCateProduct(
  { params, iconId, iconName, subIconId, subIcon }: CateTab,
  { page, apiSession, cursor }: PageRequest,
  urlParams: string,
) {
  const [listing, card, home] = await Promise.all([
    remoteConfig('listing'),
    remoteConfig('productCard'),
    remoteConfig('home'),
  ])
  const told = {
    source_icon: iconName,
    source_icon_id: iconId,
    source_sub_icon: subIcon,
    source_sub_icon_id: subIconId,
    api_session: apiSession,
    cursor,
    url_params: urlParams,
  }
  return catalogueClient.get(`/product/list${params && `?${params}`}`, {
    query: {
      limit: 20,
      page,
      ...getBaseUrlParams({ ignoreRegionId: params.includes('region_id') }),
      ...Object.fromEntries(Object.entries(told).filter(([, value]) => value)),
      og_listing: listing,
      og_product_card: card,
      og_home: home,
    },
    as: ListProduct,
  })
}
