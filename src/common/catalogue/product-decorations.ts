import { or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** What events tell of a product that was seen or tapped. */
export const TrackingInfo = record({
  position: or(strict.int(), 0),
  productType: text('product_type'),
  slotId: or(strict.int('slot_id'), 0),
  categoryGroupId: or(strict.int('category_group_id'), 0),
  isPromotionActive: or(strict.bool('is_promotion_active'), false),
  sortType: or(strict.text('sort_type'), ''),
})
export type TrackingInfo = Of<typeof TrackingInfo>

/** A badge below a product's picture. */
export const BottomBadge = record({
  type: strict.text(),
  text: strict.text(),
  textColor: strict.text('text_color'),
  bgColor: strict.text('bg_color'),
  icon: strict.text(),
})
export type BottomBadge = Of<typeof BottomBadge>
