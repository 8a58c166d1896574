import type { Transaction } from '@/common/payment/transaction'
import type { AppliedCode } from '@/common/redeem/redeem-code'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { trackingDigitalOrder } from '@/common/tracking/digital-goods/digital-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import {
  logFirebaseEvent,
  shopUserId,
  walletAccountId,
} from '@/common/tracking/digital-goods/tracking-delegate'
import { round } from '@/platform/format/number'
import type { Checkout, Choice } from '../frame/checkout'
import type { OrderDetail } from '../orders/order-detail'
import { amountOf } from './amount-of'

/** What events tell of an order, beside its category and what was paid. */
export interface PurchaseFacts {
  /** What the goods cost; the amount to pay if absent. */
  price?: number
  /** The category if absent. */
  service?: string
  quantity?: number
  /** The buyer came by a link to pay at once. */
  isQuick?: boolean
  /** The bill is paid by itself from now on. */
  isSubscription?: boolean
}

/** The page on which an order is confirmed has its prices. */
export function trackConfirmation(checkout: Checkout, code: AppliedCode | undefined): void {
  const { category, facts = {}, takesCodes = true } = checkout
  const heldCode = takesCodes ? redeemPayment.state.couponCode : undefined
  const couponCode = code?.couponCode ?? heldCode ?? 'none'
  logFirebaseEvent('digital_confirm_purchase_screen', {
    user_id: shopUserId(),
    tirselid: walletAccountId.state,
    auto_subscription: String(facts.isSubscription === true),
    coupon_code: couponCode,
    coupon_type: getCouponType(couponCode),
    cashbackblock: couponCode === 'none' ? 'none' : 'autofill',
    category: category.id,
    service: facts.service ?? category.id ?? '',
    url: deepLinkBloc.state.originUri,
    source: deepLinkBloc.state.queryParams.ref,
    quantity: facts.quantity ?? 1,
  })
}

/** The server has made an order, which may still be unpaid. */
export function trackPurchase(checkout: Checkout, choice: Choice, { orderId }: Transaction): void {
  const { category, facts = {} } = checkout
  const { queryParams, originUri } = deepLinkBloc.state
  const value = amountOf(choice, checkout)
  const { code } = choice
  logFirebaseEvent('digital_purchase', {
    value: round(value),
    price: round(facts.price ?? value),
    user_id: shopUserId(),
    tirselid: walletAccountId.state,
    auto_subscription: String(facts.isSubscription === true),
    coupon_code: code?.couponCode,
    coupon_type: getCouponType(code?.couponCode),
    cashbackblock: code && (code.isFromConfirmCheckout ? 'manualfill' : 'autofill'),
    source: queryParams.ref,
    currency: 'VND',
    transaction_id: orderId,
    category: category.id,
    service: facts.service ?? category.id,
    Error: '',
    dept: 'VEXO',
    url: originUri,
    source_block_id: queryParams.source_block_id,
    version_app: '1.34.0',
    flow: facts.isQuick ? 'quick' : 'main',
    quantity: facts.quantity ?? 1,
  })
}

/** What is known of a purchase when its result is shown; nothing after the module was loaded anew. */
export interface Purchase {
  value: number
  facts: PurchaseFacts
  code?: AppliedCode
}

/** What has become of an order. */
export function trackOrder(
  { orderId, categoryId, purchase }: { orderId: string; categoryId: string; purchase?: Purchase },
  order: OrderDetail,
): void {
  const { value = order.totalAmount ?? 0, facts = {}, code } = purchase ?? {}
  trackingDigitalOrder({
    payment: { orderDetail: { status: order.status }, ...(code && { redeemCode: code }) },
    category: categoryId,
    service: facts.service ?? categoryId,
    value,
    price: facts.price ?? value,
    autoSubscription: String(facts.isSubscription === true),
    error: order.message || 'none',
    orderId,
    ...(deepLinkBloc.state.originUri !== undefined && { entryAddress: deepLinkBloc.state.originUri }),
  })
}
