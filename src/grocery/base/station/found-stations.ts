import { rows } from '@/grocery/base/goods/product-fields'
import { maybe, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { GroceryStation } from '../core/grocery-station'

/** What the searches for stations answer. */
export const FoundStations = record({
  stations: rows(GroceryStation),
  suggestStations: rows(GroceryStation, 'suggest_stations'),
  messageTopUp: maybe.text('message_top_up'),
  /** What the buyer reads when there is no station. */
  emptyTitle: text('empty_title'),
  emptyMessage: text('empty_message'),
})
export type FoundStations = Of<typeof FoundStations>
