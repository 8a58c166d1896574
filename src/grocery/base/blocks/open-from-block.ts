/*
 * Reports taps and sightings of a block with the same set of values, and opens the link of a tap
 * without waiting for it.
 */
import type { HomeItem } from '../goods/home-item'
import { goToUrl } from '../links/go-to-url'
import { trackBlockClick, trackBlockImpression } from '../tracking/block-events'

type Block = Pick<HomeItem, 'title' | 'trackingInternal'>

/** The buyer has tapped something in a block that leads elsewhere. */
export function openFromBlock(block: Block, link = '', pageId = 'og_home'): void {
  trackBlockClick(valuesOf(block, pageId))
  void goToUrl(link)
}

export const trackBlockSeen = (block: Block, pageId = 'og_home'): void =>
  trackBlockImpression(valuesOf(block, pageId))

/**
 * The page and the title come last, so they overrule values of the same name from the server.
 */
const valuesOf = ({ title, trackingInternal }: Block, pageId: string) => ({
  ...trackingInternal,
  pageId,
  title: title.titleText,
})
