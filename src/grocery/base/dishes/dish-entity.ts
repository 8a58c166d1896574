/*
 * Describes how dishes are read from the server's JSON: `Dishes` takes its rows from `list`, and
 * each `DishEntity` may carry a `BadgeInfo`. Every record is also the source of the type of the
 * same name, so a field changed in the record changes the type with it.
 */
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { nested, rows } from '../goods/product-fields'

/** Colours are the server's texts. */
export const BadgeInfo = record({
  text: text(),
  textColor: text('text_color'),
  backgroundColor: text('background_color'),
})
export type BadgeInfo = Of<typeof BadgeInfo>

/** Something to cook from the grocery's products. */
export const DishEntity = record({
  id: text(),
  name: text(),
  image: text(),
  trackingInternal: nested(record({ blockId: text('block_id') }), 'tracking_internal'),
  badgeInfo: maybe.one(BadgeInfo, 'badge_info'),
})
export type DishEntity = Of<typeof DishEntity>

export const Dishes = record({
  dishes: rows(DishEntity, 'list'),
  apiSession: text('api_session'),
})
export type Dishes = Of<typeof Dishes>
