import { openPage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import type { EconomyPackEntity } from '../economy-pack-entity'

/** Opens a pack from a list, by its own link when it has one. */
export function openPack({ id, orderNumber, trackingInternal: { deeplink } }: EconomyPackEntity): void {
  if (deeplink) void goToUrl(deeplink)
  else
    void openPage('ogEconomyPackDetail', { packageId: id, orderNumber, sourcePageId: 'og_package_listing' })
}
