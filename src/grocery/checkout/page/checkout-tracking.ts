/*
 * Turns the checkout's server data into tracking events for viewing the page, confirming an order,
 * purchasing and adjusting a quantity. Most of the work is mapping: missing parts of `info` become
 * zeros, blank texts or absent fields, so that an incomplete answer still yields an event. The
 * Facebook purchase goes over the host's main channel, while the others use the grocery tracking
 * helpers. The functions share no state and can be called independently.
 */
import { mainChannel } from '@/common/session/main-channel'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { CheckoutProduct } from '@/grocery/base/orders/checkout-product'
import type { PaymentMethodEntity } from '@/grocery/base/orders/payment-records'
import type { SavedOrder } from '@/grocery/base/orders/saved-order'
import { selectedVoucherInfo } from '@/grocery/base/orders/voucher-records'
import { trackConfirmation, trackViewCheckout } from '@/grocery/base/tracking/checkout-events'
import { type EcommerceItem, trackEcommercePurchase } from '@/grocery/base/tracking/ecommerce-events'
import { event } from '@/grocery/base/tracking/event'
import { number, text } from '@/grocery/base/tracking/parameters'
import { toFirebase } from '@/grocery/base/tracking/sinks'
import { isAppInstalled } from '@/platform/device/installed-apps'
import { parseWhole } from '@/platform/json/readers'
import type { CheckoutArguments } from './checkout-arguments'

/** The checkout stands on the screen. */
export async function trackViewOfCheckout(
  info: CheckoutInfoEntity,
  { ref = '', packageId }: CheckoutArguments,
): Promise<void> {
  const { products = [], glimroInfoEntity: glimro, voucherInfo, totalInfo } = info
  const methods = info.paymentInfo?.showPaymentMethods
  // The event waits for this answer, because the count of payment methods depends on it. Three
  // listed methods count as 3 with the app installed and as 2 without it. When the server sends no
  // list the count starts from 1, so it becomes 1 or 0.
  const isQuiloInstalled = await isAppInstalled('Quilo')
  // The selected voucher gives the code, type, end date and name, but the value is read from
  // `promotionVoucher`, and only when the selected voucher has a code.
  const voucher = voucherInfo && selectedVoucherInfo(voucherInfo)
  // Only the first row of the totals is reported. Its value is a formatted price, so "120.000đ" is
  // sent as 120000; without rows the amount stays undefined.
  const [firstTotal] = totalInfo?.totalDetail ?? []
  trackViewCheckout({
    sourcePageId: ref,
    stationCode: info.stationInfo?.stationCode ?? '',
    // The server lists Quilo whether or not the buyer can pay with it.
    paymentToken: (methods?.length ?? 1) - (isQuiloInstalled ? 0 : 1),
    packageId,
    paymentList: (methods ?? []).map(nameOf),
    paymentAvailable: (methods ?? []).filter(({ isDisable }) => !isDisable).map(nameOf),
    customerId: info.customer?.customerId ?? '',
    products: products.map(toTrackingJson),
    totalPrice: info.totalPrice ?? 0,
    totalPriceFinal: totalInfo?.grandTotal ?? 0,
    couponCode: voucher?.voucherCode,
    couponValue: voucher?.voucherCode ? voucherInfo?.promotionVoucher.voucherValue : undefined,
    couponType: voucher?.voucherType,
    couponEnd: voucher?.valueEndDate,
    couponContent: voucher?.voucherName,
    totalGlimroRedeem: glimro?.glimroMax ?? 0,
    totalGlimroEarn: glimro?.totalGlimroEarn ?? 0,
    totalAmount: firstTotal && amountIn(firstTotal.value),
  })
}

/** The server has answered the order, whatever it said. */
export const trackOrderConfirmation = (info: CheckoutInfoEntity, order: SavedOrder, source: string) =>
  trackConfirmation({
    payment: info.trackingInfo?.paymentMethod ?? '',
    voucher: !!info.voucherInfo?.promotionVoucher.voucherCode,
    status: order.isError ? 'fail' : 'pass',
    orderId: order.orderNumber,
    checkoutSource: source,
  })

/**
 * Adds the call to the host's contract by declaration merging, so that `mainChannel.call` accepts
 * its name and checks its argument. The key holds the channel's path and the method's name, of
 * which the call below passes only the name. The argument is a list with exactly one entry.
 */
declare module '@/platform/host/contract' {
  interface HostCalls {
    '/channel/main actionTrackingFaceBook'(
      argument: [{ eventName: string; customTrackingData: Record<string, string | number> }],
    ): void
  }
}

/** Tells Facebook of an order. */
export function trackPurchaseFacebook(info: CheckoutInfoEntity, { orderNumber }: SavedOrder): void {
  // The products are flattened into single texts, since a tracking value may only be a string or a
  // number. Ids and names are joined by commas in the same order, and quantities of 2 and 3 are
  // sent as "5".
  const { products = [], totalInfo } = info
  const customTrackingData = {
    fb_value: totalInfo?.grandTotal ?? '',
    fb_content_id: products.map(({ id }) => id).join(','),
    fb_content_type: 'grelby',
    fb_content_name: products.map(({ productName }) => productName).join(','),
    fb_currency: 'VND',
    fb_quantity: String(products.reduce((sum, { quantity }) => sum + quantity, 0)),
    fb_order_id: orderNumber,
    fb_order_type: 'og',
  }
  // Not awaited: the order's flow goes on without the host's answer.
  void mainChannel.call('actionTrackingFaceBook', [{ eventName: 'fb_mobile_purchase', customTrackingData }])
}

/** Tells Google Analytics of an order whose result is known. */
export function trackPurchaseOf(
  info: CheckoutInfoEntity,
  { orderNumber }: Pick<SavedOrder, 'orderNumber'>,
): void {
  // Both default to 0, so an order without points reports 0 used and 0 left. With a maximum of 50
  // and 20 used, `glimroRedeem` is 20 and `glimro` is the remaining 30.
  const { glimroMax = 0, glimroUse = 0 } = info.glimroInfoEntity ?? {}
  trackEcommercePurchase({
    value: info.totalInfo?.grandTotal ?? 0,
    transactionId: orderNumber,
    shipping: info.shippingInfo?.shippingFee ?? 0,
    coupon: info.voucherInfo?.promotionVoucher.voucherCode ?? '',
    glimroRedeem: glimroUse,
    glimro: glimroMax - glimroUse,
    paymentType: info.paymentInfo?.currentPaymentMethod.paymentTitle ?? '',
    items: (info.products ?? []).map(toEcommerceItem),
  })
}

/** What the buyer does in a product's sheet: "confirm", "remove", or "remove_all" for the last one. */
export const trackQuantityAdjust = event(
  'og_checkout_adjust_confirm',
  toFirebase({
    product_id: text,
    quantity: number,
    action: text,
    price: number,
    final_price: number,
    station_code: text,
  }),
)

/**
 * The bank's name wins where there is one. `||` makes a blank bank name fall back to the payment
 * title as well, which `??` would not do.
 */
const nameOf = ({ bankName, paymentTitle }: PaymentMethodEntity): string => bankName || paymentTitle

/** "120.000đ" in đồng; nothing for a text without a number. */
const amountIn = (price: string): number | undefined => parseWhole(price.replace(/[.đ₫]/g, '') || '0')

/**
 * Sends the price and the final price side by side, whereas the purchase item below sends the
 * price and the difference as a discount.
 */
const toTrackingJson = (line: CheckoutProduct) => ({
  product_id: line.id,
  price: line.price,
  final_price: line.finalPrice,
  quantity: line.quantity,
  product_name: line.productName,
  product_weight: line.productWeight,
  product_cate: line.productCate,
  tag: line.tagName,
})

/**
 * Takes the item's origin from `trackingSource`, which is written like a query string. From
 * "source_position=2&item_variant=x" come index 2 and variant "x". A missing position gives -1,
 * which can't be confused with the first place, 0. A price of 50000 and a final price of 45000
 * make a discount of 5000.
 */
function toEcommerceItem(line: CheckoutProduct): EcommerceItem {
  const source = new Map(
    line.trackingSource.split('&').flatMap((piece) => {
      // A piece without "=" has no value and is dropped, which also covers a blank source. If a
      // key occurs twice, the later value replaces the earlier one in the map.
      const [key, value] = piece.split('=')
      return key !== undefined && value !== undefined ? [[key, value] as const] : []
    }),
  )
  return {
    itemId: line.id,
    itemName: line.productName,
    itemVariant: source.get('item_variant') ?? '',
    discount: line.price - line.finalPrice,
    index: parseWhole(source.get('source_position') ?? '') ?? -1,
    sourcePageId: source.get('source_page_id') ?? '',
    sourceBlockId: source.get('source_block_id') ?? '',
    price: line.price,
    quantity: line.quantity,
  }
}
