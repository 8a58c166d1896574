/*
 * Turns the steps of paying a bill into tracking events, from the form on show to the result of
 * the order, with separate events for saved bills. Each function takes what its step knows, puts
 * 'none' or 0 in many of the gaps, and hands it to one or two trackers. Coupons are read from
 * redeemPayment at the moment of the call, so the state must still be that of the order being
 * tracked. trackSavedOrder and trackPurchase share savedCodes: a purchase counts as a subscription
 * when the first has run for its customer code.
 */
import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { logOnClickButtonPayBill } from '@/common/tracking/digital-goods/digital-tracking'
import {
  getProductUrl,
  trackingAddToCart,
  trackingCategoryView,
  trackingCheckout,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { setting } from '@/platform/settings/setting'
import { linkTo } from '../base/frame/addresses'
import type { OrderDetail } from '../base/orders/order-detail'
import { feesOf, tellPurchase, wholeText } from '../base/paying/track-goods-purchase'
import { isLoan } from './bill-kind'
import { canBePaid, type FoundBills, firstBill } from './found-bills'
import { type BillOrder, feeWithin, pricesOf } from './order/bill-order'
import type { BillProvider } from './providers/bill-providers'
import type { SavedBill } from './saved/saved-bills-api'

/* What the trackers hear of bills. */

/** The form of a kind is on show, or a link pays one of its bills at once. */
export function trackBillPage(kind: string, { href, searchParams }: URL, isQuick = false): void {
  const source = searchParams.get('ref') ?? 'none'
  logEvent('digital_category_screen', {
    action: 'load',
    category: kind,
    source,
    url: href,
    source_block_id: searchParams.get('source_block_id') ?? 'none',
    flow: isQuick ? 'quick' : 'main',
  })
  // A quick link goes past the form, so no view of the category is reported for it.
  if (!isQuick) {
    const link = linkTo(`tien-ich/thanh-toan-hoa-don?lhd=${encodeURIComponent(kind)}`)
    trackingCategoryView({ id: kind, link }, source)
  }
}

interface Check {
  kind: string
  customerId: string
  /** Nothing when the request failed. */
  found?: FoundBills | undefined
  isQuick?: boolean
}

export function trackCheck({ kind, customerId, found, isQuick = false }: Check): void {
  // Sent whatever the outcome. After a failed request provider and isAvailableBill are undefined,
  // which keeps it apart from a bill that was found but can't be paid, where isAvailableBill is
  // false.
  logOnClickButtonPayBill(redeemPayment.state.couponCode ?? 'none', kind, customerId, {
    eventName: 'digital_bill_checkbill',
    provider: found && firstBill(found)?.providerId,
    isAvailableBill: found && canBePaid(found),
    isQuickCheckout: isQuick,
  })
  // The product view is for a bill that can be paid; a quick checkout has sent its one event by
  // now.
  if (!found || !canBePaid(found) || isQuick) return
  const { totalBillAmount, constantFee = 0, bills } = found
  const bill = firstBill(found)
  trackingProductView({
    item_category: kind,
    provider: bill?.providerName ?? 'none',
    price_before_promo: totalBillAmount,
    price: totalBillAmount ?? 0,
    bill_code: bill?.customerId ?? 'none',
    last_period: bills.at(-1)?.month ?? 0,
    total_period: bills.length,
    supplier_fee: constantFee,
    product_img_src: pictureOf(kind),
    product_url: billUrl({
      lhd: kind,
      mkh: bill?.customerId ?? 'none',
      ncc: bill?.providerId?.toLowerCase() ?? '',
    }),
  })
}

/** The buyer goes on to pay. */
export function trackOrder({ category, customerId, found, isQuick = false }: BillOrder): void {
  const { id: kind = '' } = category
  const { bills, totalBillAmount = 0 } = found
  const bill = firstBill(found)
  // The amount and the fee are told apart and together: 200.000 with a fee of 2.000 gives price
  // 200.000 and totalPrice 202.000. The period loses its slashes, so '03/2027' goes out as
  // '032027'. inputAmount is filled for loans alone, from the last bill, with 0 when that has no
  // amount.
  logOnClickButtonPayBill(redeemPayment.state.couponCode ?? 'none', kind, customerId, {
    buyerName: bill?.customerName,
    buyerAddress: bill?.address,
    price: totalBillAmount,
    lastPeriod: bill?.month?.replaceAll('/', ''),
    totalPeriod: bills.length,
    serviceFee: feeWithin(found),
    totalPrice: totalBillAmount + feeWithin(found),
    inputAmount: isLoan(kind) ? Number(bills.at(-1)?.amount ?? 0) : undefined,
    isQuickCheckout: isQuick,
  })
}

/** The buyer has chosen how to pay. */
export function trackCheckout(order: BillOrder, method: PaymentMethod): void {
  const { category, provider, customerId } = order
  const kind = category.id ?? 'none'
  // An empty code counts as no code: is_coupon is then 'No' and coupon_code 'none', so the two
  // can't contradict each other.
  const code = appliedCode(redeemPayment.state)
  const source = getPaymentSourceType(method) ?? 'none'
  trackingCheckout({
    item_category: kind,
    provider: provider.providerId || 'none',
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
    payment_method: source,
    amount: Math.trunc(pricesOf(order).total),
    bank_id: String(getBankId(method)),
    product_img_src: pictureOf(kind),
    product_url: billUrl({ lhd: kind, mkh: customerId, ncc: provider.providerId, pttt: source }),
  })
}

/** What has become of an order. Its own details tell what was bought: the module may have been loaded anew meanwhile. */
export function trackPurchase(order: OrderDetail): void {
  const { metadata, providerName = 'none', product = 'none' } = order
  const total = order.totalAmount ?? 0
  // The fee is taken back out of the total: 102.000 with a serviceFee of 2.000 is told as an
  // amount of 100.000 beside a total_amount of 102.000. Without metadata the fee is 0 and both are
  // equal.
  const fee = metadata?.serviceFee ?? 0
  tellPurchase(order, {
    ...feesOf(order),
    amount: wholeText(total - fee),
    total_amount: wholeText(total),
    item_name: providerName,
    prid: product,
    bill_code: metadata?.customerCode ?? 'none',
    subscription: savedCodes.has(metadata?.customerCode) ? 'Yes' : 'No',
    total_period: String(metadata?.billRefs?.length ?? 0),
  })
}

interface ProviderChoice {
  provider: BillProvider
  /** Those on the screen. */
  shown: readonly BillProvider[]
  search: string
}

/**
 * Positions count from 1. A provider that isn't among those shown gets 0, as indexOf gives -1. An
 * empty search is told as 'none'.
 */
export const trackProvider = ({ provider, shown, search }: ProviderChoice): void =>
  logEvent('digital_bill_provider', {
    action: 'click',
    category: provider.category,
    provider: provider.providerId,
    position: shown.indexOf(provider) + 1,
    search: search || 'none',
  })

export const trackPackage = (provider: BillProvider, customerId: string, price: number): void =>
  logEvent('digital_cabletv_productview', {
    category: provider.category,
    provider: provider.providerId,
    price: Math.trunc(price),
    customer_code: customerId,
  })

/** The first of the buyer's saved bills are there. */
export function trackSavedBills(count: number, bills: readonly SavedBill[]): void {
  // The source and the address are those of the deep link held in the session, not of the page on
  // show.
  const { originUri, queryParams } = deepLinkBloc.state
  logEvent('digital_subscription_listbill', {
    bill_quantities: count,
    source: queryParams.ref,
    url: originUri,
  })
  // Counts within the bills handed in, unlike count: with a count of 25 and ten bills here, three
  // of them due, the events say 25 and 3. When none is due there is no product to view.
  const due = bills.filter(({ isDue }) => isDue).length
  if (due === 0) return
  trackingProductView({
    item_category: 'billings',
    subscription: 'Yes',
    bill_quantity: due,
    product_img_src: 'none',
    product_url: billUrl(),
  })
}

/**
 * SavedBills.find sends 'pay' before it looks the bill up, and one of the two check actions once a
 * good answer is there.
 */
export const trackSavedBill = (action: 'pay' | 'check_pay' | 'check_nobill', bill: SavedBill): void =>
  logEvent('digital_subscription_selectbill', {
    action,
    category: bill.category,
    price: bill.amount,
    customer_code: bill.customerId,
    provider: bill.providerName,
  })

/** A saved bill goes on to its payment. */
export function trackSavedOrder({ category, provider, customerId, found }: BillOrder): void {
  const kind = category.id ?? 'none'
  const last = found.bills.at(-1)
  const amount = found.totalBillAmount ?? 0
  const mkh = last?.customerId ?? 'none'
  // Kept for trackPurchase, which looks up the order's customerCode here. It is the code the order
  // was made with, not mkh, which comes from the last bill found and may be 'none'. The set lives
  // as long as the module.
  savedCodes.add(customerId)
  const { couponCode, couponValue } = redeemPayment.state
  // The found amount stands for all three prices, since the coupon is told in fields of its own.
  // Here the period keeps a separator: '03/2027' becomes '03-2027'.
  trackingAddToCart({
    item_category: kind,
    provider: provider.productId || 'none',
    amount,
    price_before_promo: amount,
    price: amount,
    bill_code: mkh,
    total_period: found.bills.length,
    subscription: 'Yes',
    last_period: last?.month?.replaceAll('/', '-') ?? '0',
    prid: provider.productId || 'none',
    item_name: last?.providerName ?? 'none',
    product_img_src: pictureOf(kind),
    product_url: billUrl({ lhd: kind, mkh, ncc: provider.providerId }),
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: couponValue ?? 0,
  })
}

/** Of saved bills that went on to their payment. */
const savedCodes = new Set<string | undefined>()

const billUrl = (query?: Record<string, string>) => getProductUrl('/tien-ich/thanh-toan-hoa-don/', query)

/**
 * Kinds without a picture, such as 'finance-bill', get 'none'. The map is declared further down,
 * which works because it is read when a tracker is called, after the module has loaded.
 */
const pictureOf = (kind: string): string => pictures.get(kind) ?? 'none'

const pictures = new Map([
  ['electric-bill', setting('pictures.electricBill', 'https://static.zorvo.example/bills/electric.png')],
  ['water-bill', setting('pictures.waterBill', 'https://static.zorvo.example/bills/water.png')],
  ['internet-bill', setting('pictures.internetBill', 'https://static.zorvo.example/bills/internet.png')],
  ['cabletv-bill', setting('pictures.cableTvBill', 'https://static.zorvo.example/bills/cable-tv.png')],
])
