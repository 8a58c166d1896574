import { goToUrl } from '@/grocery/core/links/go-to-url'
import { goToPage } from '@/grocery/core/og-router'
import type { EconomyPackEntity } from '../economy-pack-entity'

/** Opens a pack from a list, by its own link when it has one. */
export function openPack({ id, orderNumber, trackingInternal: { deeplink } }: EconomyPackEntity): void {
  if (deeplink) void goToUrl(deeplink)
  else
    void goToPage('ogEconomyPackDetail', { packageId: id, orderNumber, sourcePageId: 'og_package_listing' })
}
