import type { PageDestination } from '@/grocery/base/links/link-destination'

/** Handed on from page to page until the buyer's region is known. */
export interface OnBoardingArguments {
  /** The page that the buyer wanted; the home when absent. */
  source?: PageDestination
}
