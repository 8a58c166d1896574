/*
 * Describes the promoted flights in both directions, since they are written again as well as read.
 * A missing count of passengers is read as one adult without children or infants.
 */
import type { DateTime } from '@/platform/format/date-time'
import { bool, maybe, or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A flight at a low fare. */
export const PromotionElement = record({
  id: maybe.text('_id'),
  category: maybe.text(),
  /** The airports' codes. */
  fromLocation: strict.text(),
  fromLocationName: maybe.text(),
  fromLocationShortName: maybe.text(),
  toLocation: strict.text(),
  toLocationName: maybe.text(),
  toLocationShortName: maybe.text(),
  appBanner: maybe.text(),
  webBanner: maybe.text(),
  /** In đồng. */
  basePrice: strict.int(),
  price: maybe.int(),
  departureDate: {
    ...strict.date(),
    // Must follow the spread, which brings the reading and a `write` that this one replaces. It
    // writes the day without a time, so "2024-06-05" comes back as it was read.
    write: (date: DateTime | undefined) => date?.format('yyyy-MM-dd'),
  },
  adult: or(strict.int(), 1),
  child: or(strict.int(), 0),
  infant: or(strict.int(), 0),
  intl: bool(),
})
export type PromotionElement = Of<typeof PromotionElement>

/** The promoted flights of the flights' home. */
export const Promotion = record({
  title: maybe.text(),
  promotions: strict.rows(PromotionElement),
  warning: maybe.text(),
  isActive: maybe.bool(),
})
export type Promotion = Of<typeof Promotion>
