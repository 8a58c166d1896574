import type { ProductListingType } from '../core/grocery-shared'

/** Where a list stands, as analytics and the cart are told of it. */
export interface ListingPlace {
  readonly pageId: string
  readonly sourcePageId: string
  /** Which of the page's lists it is. */
  readonly tag?: string
  readonly apiSession?: string
  readonly listingType?: ProductListingType
  /** The icon, tab or category that the buyer came by. */
  readonly iconId?: string
  readonly iconName?: string
  readonly subIconId?: string
  readonly subIcon?: string
  /** The dish whose ingredients it lists. */
  readonly parentDishId?: string
}
