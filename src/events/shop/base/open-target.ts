import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'
import { openPage } from '../../base/event-pages'
import type { Shop } from './shop'
import type { LinkTarget } from './shop-blocks'
import { Collection } from './shop-products'

/** Follows a banner or an entry of the menu: to a collection's products, to another tab, or out of the shop. */
export function openTarget(shop: Shop, { link, linkType, linkId, mobileLink }: LinkTarget): void {
  const address = parseAddress(mobileLink)
  const name = address?.searchParams.get('collection_name')?.trim()
  if (address && name) {
    const { origin, pathname, search } = address
    const collection = Collection.make({
      id: linkId,
      name,
      listingLink: link,
      url: origin + pathname,
      query: search.slice(1),
    })
    void openPage('shopProducts', { shop, collection })
  } else if (link.trim() === '') return
  else if (linkType === 3) shop.goToTabOf(link)
  else void router.show(link)
}
