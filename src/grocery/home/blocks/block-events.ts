import { goToUrl } from '@/grocery/core/links/go-to-url'
import { trackWidgetClick, trackWidgetImpression } from '@/grocery/core/tracking/widget-events'
import type { HomeItemWidgetEntity } from '@/grocery/product/home-item-widget-entity'

type Block = Pick<HomeItemWidgetEntity, 'title' | 'trackingInternal'>

/** The buyer has tapped something in a block that leads elsewhere. */
export function openFromBlock(block: Block, link = '', pageId = 'og_home'): void {
  trackWidgetClick(valuesOf(block, pageId))
  void goToUrl(link)
}

export const trackBlockSeen = (block: Block, pageId = 'og_home'): void =>
  trackWidgetImpression(valuesOf(block, pageId))

const valuesOf = ({ title, trackingInternal }: Block, pageId: string) => ({
  ...trackingInternal,
  pageId,
  title: title.titleText,
})
