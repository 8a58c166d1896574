import { Cubit } from '@/platform/state/cubit'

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
