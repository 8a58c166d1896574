/*
 * Builds the parameters of analytics events for clicks, page loads, orders and bill payments, and
 * passes them to the delegate. Most go through `logEvent`, which adds the wallet account as
 * `tirselid`; the order event sets that itself and goes straight to `logFirebaseEvent`. Both ways
 * end in the same cleaning, where null and undefined become 'none' and long texts are cut. A
 * parameter that should be missing rather than 'none' must therefore be removed here, as the bill
 * click does.
 */
import { round } from '@/platform/format/number'
import { parseAddress } from '@/platform/navigation/address'
import { getCouponType } from './payment-names'
import type { TrackedPayment } from './tracked-payment'
import {
  type EventParameters,
  logEvent,
  logFirebaseEvent,
  shopUserId,
  walletAccountId,
} from './tracking-delegate'

/* Events that several utilities services send to the analytics platform. */

export function trackingDigitalClickRules(category: string, source: string, sourceBlockId: string): void {
  // An empty `source` or `sourceBlockId` goes out as an empty text, since the cleaning replaces
  // only null and undefined.
  logEvent('digital_click_rules', {
    user_id: shopUserId(),
    source,
    category: category || 'none',
    source_block_id: sourceBlockId,
  })
}

/** A service's page was opened by a link. `more` is what only some services tell. */
export function trackingDigitalCategory(category: string, link: string, more: EventParameters = {}): void {
  // With `||`, an empty "?ref=" counts as 'none' just like a missing one. `more` is spread last,
  // so a service can also replace the common values, such as `flow`.
  const query = parseAddress(link)?.searchParams
  logEvent('digital_category_screen', {
    action: 'load',
    category,
    source: query?.get('ref') || 'none',
    url: link || 'none',
    source_block_id: query?.get('source_block_id') || 'none',
    flow: 'main',
    ...more,
  })
}

interface DigitalOrder {
  payment: TrackedPayment | undefined
  category: string
  service: string
  value: number
  price: number
  autoSubscription: string
  error?: string
  /** Of the created transaction. */
  orderId?: string | number
  /** By which the buyer entered the utilities. */
  entryAddress?: string
}

/** An order that was paid, or failed to be. */
export function trackingDigitalOrder({ payment, value, price, entryAddress, ...order }: DigitalOrder): void {
  // Only a missing payment stops the event; an empty object still sends one.
  if (!payment) return
  const { redeemCode, orderDetail } = payment
  const entry = parseAddress(entryAddress ?? '')?.searchParams
  // Absent values may stay undefined here, because the cleaning turns them into 'none': without a
  // `redeemCode` that happens to `coupon_code` and `cashbackblock`, without an entry address to
  // `source` and `url`. Amounts are sent whole: 100000.5 becomes 100001.
  logFirebaseEvent('digital_order', {
    value: round(value),
    price: round(price),
    user_id: shopUserId(),
    tirselid: walletAccountId.state,
    auto_subscription: order.autoSubscription,
    coupon_code: redeemCode?.couponCode,
    coupon_type: getCouponType(redeemCode?.couponCode),
    cashbackblock: redeemCode && (redeemCode.isFromConfirmCheckout ? 'manualfill' : 'autofill'),
    source: entry?.get('ref'),
    currency: 'VND',
    transaction_id: order.orderId,
    category: order.category,
    service: order.service,
    Error: order.error,
    dept: 'VEXO',
    url: entryAddress,
    source_block_id: entry?.get('source_block_id'),
    version_app: '1.34.0',
    orderstatus: orderStatuses.get(orderDetail?.status ?? '') ?? 'refund',
  })
}

/**
 * A status that is not listed falls back to 'refund' in the lookup, as does a missing one, so a
 * new status needs an entry here.
 */
const orderStatuses = new Map([
  ['success', 'success'],
  ['fail', 'fail'],
  ['inprogress', 'pending'],
])

interface BillClick {
  eventName?: string
  price?: number | undefined
  isQuickCheckout?: boolean
  provider?: string | undefined
  buyerName?: string | undefined
  buyerAddress?: string | undefined
  lastPeriod?: string | undefined
  totalPeriod?: number | undefined
  serviceFee?: number | undefined
  totalPrice?: number | undefined
  inputAmount?: number | undefined
  /**
   * Has three meanings: true sends 'yes', false sends 'no', and undefined leaves the parameter
   * out.
   */
  isAvailableBill?: boolean | undefined
}

/** The button that pays a bill. What isn't known of the bill is left out. */
export function logOnClickButtonPayBill(
  couponCode: string | undefined,
  category: string | undefined,
  customerCode: string | undefined,
  { eventName = 'digital_bill_paybill', isQuickCheckout = false, isAvailableBill, ...bill }: BillClick = {},
): void {
  // The coupon type is worked out only if there is a code, since `getCouponType(undefined)` gives
  // 'none', which would pass the filter below.
  const params = {
    action: 'click',
    category,
    price: bill.price,
    coupon_code: couponCode,
    coupon_type: couponCode === undefined ? undefined : getCouponType(couponCode),
    flow: isQuickCheckout ? 'quick' : 'main',
    customer_code: customerCode,
    provider: bill.provider,
    buyer_name: bill.buyerName,
    buyer_address: bill.buyerAddress,
    period: bill.lastPeriod,
    totalperiod: bill.totalPeriod,
    service_fee: bill.serviceFee,
    totalprice: bill.totalPrice,
    input_amount: bill.inputAmount,
    is_available_bill: isAvailableBill === undefined ? undefined : isAvailableBill ? 'yes' : 'no',
  }
  // This must happen before `logEvent`, whose cleaning would turn undefined into 'none'. Null, 0
  // and empty texts pass the filter.
  logEvent(eventName, Object.fromEntries(Object.entries(params).filter(([, value]) => value !== undefined)))
}
