import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { Repurchase } from '@/grocery/base/orders/repurchase'

export interface CheckoutState {
  /** "failed" leaves nothing but another try. */
  readonly content: 'empty' | 'loaded' | 'failed'
  /** What the server said last. */
  readonly checkoutInfo?: CheckoutInfoEntity | undefined
  /** The order takes as many points as it can. */
  readonly isUseAllGlimro: boolean
  /** Shown below the carriers until the buyer closes it or chooses another one. */
  readonly sectionError?: ErrorEntity | undefined
  /** Why a delivery can't be moved to another day. */
  readonly deliveryWarning?: string | undefined
  /** What is wrong with the receiver. */
  readonly userInfoError?: string | undefined
  readonly isPaymentMethodRequired: boolean
  readonly tooltip?: CheckoutTooltip | undefined
}

export type CheckoutTooltip = 'd2d' | 'editQuantity'

/** What the buyer has to answer, or what ends the page. */
export type CheckoutMoment =
  /** The server has something against the checkout, and offers ways on. */
  | { kind: 'EndPromotion'; error: ErrorEntity }
  | { kind: 'CheckoutError'; error: ErrorEntity }
  /** The order can't be made without a way to pay. */
  | { kind: 'PaymentMethodMissing' }
  | { kind: 'RepurchaseRefused'; repurchase: Repurchase }
  /** Nothing is left to pay for. */
  | { kind: 'CheckoutEmptied' }
