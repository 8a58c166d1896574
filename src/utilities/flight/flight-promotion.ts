import type { DateTime } from '@/platform/format/date-time'
import { or, strict } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A flight at a low fare. */
export const PromotionElement = record({
  id: strict.text('_id'),
  category: strict.text(),
  /** The airports' codes. */
  fromLocation: strict.text(),
  fromLocationName: strict.text(),
  fromLocationShortName: strict.text(),
  toLocation: strict.text(),
  toLocationName: strict.text(),
  toLocationShortName: strict.text(),
  appBanner: strict.text(),
  webBanner: strict.text(),
  /** In đồng. */
  basePrice: strict.int(),
  price: strict.int(),
  departureDate: {
    ...strict.date(),
    write: (date: DateTime | undefined) => date?.format('yyyy-MM-dd'),
  },
  adult: or(strict.int(), 1),
  child: or(strict.int(), 0),
  infant: or(strict.int(), 0),
  intl: or(strict.bool(), false),
})
export type PromotionElement = Of<typeof PromotionElement>

/** The promoted flights of the flights' home. */
export const Promotion = record({
  title: strict.text(),
  promotions: strict.list(PromotionElement),
  warning: strict.text(),
  isActive: strict.bool(),
})
export type Promotion = Of<typeof Promotion>
