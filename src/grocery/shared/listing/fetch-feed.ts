/*
 * Asks the server for one page of the feed. Three remote settings are read first and go along in
 * the query, next to the base parameters, the page's id and the position in the list.
 */
import { ogClient } from '@/grocery/core/og-client'
import { OGConfig } from '@/grocery/core/og-config'
import { getBaseUrlParams } from '@/grocery/core/og-manager'
import { remoteConfig } from '@/grocery/core/og-remote-config'
import { ListFeedEntity } from '@/grocery/product/list-feed-entity'
import type { PageRequest } from './product-listing-bloc'

/** A page of the store's endless list. */
export async function fetchFeed({ apiSession, cursor }: PageRequest, pageId: string) {
  // Read side by side, as none depends on another; the request waits for the slowest.
  const [home, widget, card] = await Promise.all([
    remoteConfig('home'),
    remoteConfig('homeWidget'),
    remoteConfig('productCard'),
  ])
  // A missing or empty session or cursor adds no parameter at all, as with a first page that has
  // no cursor yet.
  return ogClient.get('/product/feed', {
    base: OGConfig.OG_URL_V2(),
    query: {
      ...getBaseUrlParams(),
      ...(apiSession && { api_session: apiSession }),
      ...(cursor && { cursor }),
      page_id: pageId,
      og_home: home,
      og_home_widget: widget,
      og_product_card: card,
    },
    as: ListFeedEntity,
  })
}
