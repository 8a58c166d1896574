import { Cubit } from '@/platform/state/cubit'
import type { ResultOf } from '../grocery-pages'

/** Whether the checkout lies above the page, takes its place, or is all that is left open. */
export type CheckoutNavigationType = 'push' | 'pushAndReplace' | 'pushAndRemoveUntil'

export interface PreCheckoutRequest {
  productHashes: readonly string[]
  /** The page that the buyer comes from. */
  ref: string
  /** Stops before a page is opened, so that the server can check the products first. */
  isVerifyPromotion?: boolean
  navigationType?: CheckoutNavigationType
  /** More arguments for the checkout. They replace those of the same name. */
  checkoutParams?: object
  /** In place of the station that the buyer shops from. */
  stationCode?: string
  addressId?: string
  /** The goods can be brought to the buyer's door, so that no station is needed. */
  isVerifyD2DOK?: boolean
  isFromOnboarding?: boolean
  /** After a login the home loads anew. */
  isPubEventReloadHome?: boolean
  /** Gets what the checkout is closed with; not when it is all that is left open. */
  onCloseCheckout?: (result?: ResultOf<'ogCheckout'>) => void
}

/** Why no page was opened. */
export type PreCheckoutStop =
  'login_failed' | 'unexpected_error' | 'have_not_verify_phone_number' | 'on_verify_promotion'

/**
 * What lies between the ticked products and the checkout: the login, the phone number, the place of delivery. The cart
 * adds it in its `start.ts`.
 */
export const preCheckout = new Cubit<{
  prepareToCheckout?: (request: PreCheckoutRequest) => Promise<PreCheckoutStop | undefined>
}>({})
