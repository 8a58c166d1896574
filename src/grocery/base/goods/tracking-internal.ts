import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What the server wants told in events about a product, a block or a list. */
export const TrackingInternal = record({
  userType: text('user_type'),
  itemType: text('item_type'),
  blockId: text('block_id'),
  deeplink: text(),
  sourceInfo: text('source_info'),
  itemVariant: text('item_variant'),
  partnerRef: text('partner_ref'),
  algo: text(),
  campaignType: text('campaign_type'),
  iconId: text('icon_id'),
  iconName: text('icon_name'),
})
export type TrackingInternal = Of<typeof TrackingInternal>

/** Where the buyer found a product: the source with the place in the list, unless that is below 0. */
export function sourceInfoWithIndex(tracking: TrackingInternal | undefined, index: number): string {
  const source = tracking?.sourceInfo ?? ''
  if (index < 0) return source
  return `${source}${source && '&'}source_position=${index}`
}
