/*
 * Reports an order's result to analytics as a purchase or a failed one. The order's actions decide
 * which, and missing tracking data becomes empty text.
 */
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { trackFailPurchase, trackPurchase } from '@/grocery/base/tracking/checkout-events'

/** Tells analytics whether the order is bought: one that can be paid again isn't. */
export function trackResult({
  checkoutResult: { orderActions, trackingInfo },
  tracking = { payment: '', orderId: '', checkoutSource: '' },
  customerId = '',
}: ArgumentsOf<'ogCheckoutResult'>): void {
  const { payment, orderId, checkoutSource } = tracking
  // A single action of type 3 is enough: types 1 and 3 together report a failure, 1 and 2 a
  // purchase.
  if (orderActions.some(({ type }) => type === PAY_AGAIN)) {
    trackFailPurchase({ payment, checkoutSource, customerId })
    return
  }
  const {
    voucherCode = '',
    voucherValue = '',
    voucherCampaign = '',
    sourceItemTypeStr = '',
  } = trackingInfo ?? {}
  trackPurchase({
    ...{ payment, orderId, checkoutSource, voucherCode, voucherValue, sourceItemTypeStr },
    campaign: voucherCampaign,
  })
}

const PAY_AGAIN = 3
