/*
 * Builds the marketing events for viewing a category and for viewing, adding, checking out and
 * buying a product. The product events share `logProductEvent`, which adds the buyer and the
 * department before the delegate sends them. Nothing on this way cleans the values, unlike with
 * analytics events, so defaults such as 'none' have to be set here or by the caller.
 */
import { Domain } from '@/common/services/domain'
import { dashedDate } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { form } from '@/platform/http/address'
import { getCouponType } from './payment-names'
import type { TrackedPayment } from './tracked-payment'
import { type EventParameters, logNetCoreEvent, walletAccountId } from './tracking-delegate'

/* Events that the utilities services send to the marketing platform. */

export function trackingCategoryView(category: { id?: string; link?: string }, source: string): void {
  // Goes past `logProductEvent`, so it adds the buyer itself and carries no `dept`. A missing id
  // or link stays undefined.
  logNetCoreEvent('Category View', {
    idtirsel: buyer(),
    item_category: category.id,
    category_url: category.link,
    source: source || 'none',
  })
}

export const trackingProductView = (params: EventParameters) => logProductEvent('Product View', params)
export const trackingAddToCart = (params: EventParameters) => logProductEvent('Add To Cart', params)
export const trackingCheckout = (params: EventParameters) => logProductEvent('Checkout', params)

/** A bought ticket, card or bill; the service adds what only it knows. */
export function trackingProductPurchase(
  { orderDetail = {} }: TrackedPayment,
  cashbackValue: string,
  customData: EventParameters,
): void {
  const { id, createdTime, paymentType, bankId, orderStatus, category, provider, cashbackCode } = orderDetail
  // `customData` comes last and may replace any value above it. With a code, `coupon_value` is the
  // caller's text; without one it is the number 0. A missing bank becomes the text '0'.
  logProductEvent('Product Purchase', {
    order_id: id ?? 'none',
    order_date: dashedDate(DateTime.parse(createdTime)) || 'none',
    currency: 'VND',
    payment_method: paymentType ?? 'none',
    bank_id: String(bankId ?? 0),
    order_status: orderStatus ?? 'none',
    item_category: category ?? 'none',
    provider: provider ?? 'none',
    is_coupon: cashbackCode ? 'Yes' : 'No',
    coupon_type: getCouponType(cashbackCode),
    coupon_code: cashbackCode || 'none',
    coupon_value: cashbackCode ? cashbackValue : 0,
    ...customData,
  })
}

/** A page of the marketplace, without the scheme: "zorvo.example/tien-ich/ve-xe?from=HN". */
export function getProductUrl(path: string, params: EventParameters = {}): string {
  const query = form(params).toString()
  // The question mark is added only if there is a query, so a path without parameters stays bare.
  return new URL(Domain.WEB_URL()).host + path + (query && `?${query}`)
}

function logProductEvent(name: string, params: EventParameters): void {
  // Both values follow the spread, so a caller's parameters can't replace them.
  logNetCoreEvent(name, { ...params, idtirsel: buyer(), dept: 'VEXO' })
}

/**
 * Sent as text here, 77 as '77', whereas analytics events carry the account unconverted.
 */
const buyer = () => String(walletAccountId.state ?? 'none')
