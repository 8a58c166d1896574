/*
 * Requests a page of the feed with the station's parameters and three remote settings. The page
 * number isn't sent: apiSession and cursor carry the position, and each is left out while it is
 * empty.
 */
import { getBaseUrlParams } from '../core/chosen-station'
import { groceryAddresses } from '../core/grocery-addresses'
import { groceryClient } from '../core/grocery-client'
import { remoteConfig } from '../core/remote-config'
import { ListFeed } from '../goods/list-feed'
import type { PageRequest } from './product-listing-bloc'

/** A page of the store's endless list. */
export async function fetchFeed({ apiSession, cursor }: PageRequest, pageId: string) {
  // Read side by side; if one read rejects, no request is sent.
  const [home, widget, card] = await Promise.all([
    remoteConfig('home'),
    remoteConfig('homeWidget'),
    remoteConfig('productCard'),
  ])
  return groceryClient.get('/product/feed', {
    base: groceryAddresses.OG_URL_V2(),
    query: {
      ...getBaseUrlParams(),
      ...(apiSession && { api_session: apiSession }),
      ...(cursor && { cursor }),
      page_id: pageId,
      og_home: home,
      og_home_widget: widget,
      og_product_card: card,
    },
    as: ListFeed,
  })
}
