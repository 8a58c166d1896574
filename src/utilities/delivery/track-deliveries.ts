/*
 * Turns the steps of buying gas or water into tracking events, from opening the home to choosing a
 * payment method. The exported functions build one or two events each from the sort, product and
 * supplier; only trackDeliveryHome waits for anything. The product view and the cart event share
 * the facts gathered by factsOf, while the checkout event puts together its own set. Coupon data
 * is read from redeemPayment at the moment of the call, so that state has to be settled before
 * trackOrder or trackMethod runs.
 */
import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { payingUser } from '@/common/session/goods-authorization'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import {
  getProductUrl,
  trackingAddToCart,
  trackingCategoryView,
  trackingCheckout,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { logEvent, shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { DeliveryAddress, Product } from './delivery-records'
import type { DeliveryOrder } from './order/delivery-order'
import type { Sort } from './sort'

/* What the trackers hear of gas and water. */

/** The events name the buyer, of whom a module that was just opened may not have heard yet. */
export async function trackDeliveryHome(
  { id = '', link }: Category,
  { href, searchParams }: URL,
): Promise<void> {
  await payingUser()
  trackingDigitalCategory(id, href, { user_id: shopUserId() ?? '' })
  // A missing or empty link is left out of the view altogether, and an address without "ref" sends
  // an empty string.
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

export function trackChoice(sort: Sort, product: Product, supplier: string, address?: DeliveryAddress): void {
  logEvent(sort.viewEvent, {
    user_id: shopUserId() ?? '',
    category: sort.category,
    price: product.priceText ?? '',
    mobile: address?.phone ?? '',
    provider: providerOf(sort, product, supplier),
    address: address?.fullAddress ?? '',
  })
  trackingProductView(factsOf(sort, product, supplier))
}

export const trackNewAddress = (sort: Sort, { phone, fullAddress }: DeliveryAddress) =>
  logEvent('digital_choose_address', {
    user_id: shopUserId() ?? '',
    category: sort.category,
    mobile: phone,
    new_address: fullAddress,
  })

/**
 * The phone is that of the address whose id equals the chosen one, or empty when none matches. The
 * category stays empty because no sort is passed in.
 */
export const trackAddresses = (addresses: readonly DeliveryAddress[], chosen: number | undefined) =>
  logEvent('digital_addresslist_screen', {
    user_id: shopUserId() ?? '',
    category: '',
    mobile: addresses.find(({ addressId }) => addressId === chosen)?.phone ?? '',
    total_address: addresses.length,
  })

/** The buyer goes on to pay. */
export function trackOrder({ sort, product, supplier, quantity }: DeliveryOrder): void {
  const { couponCode, couponValue } = redeemPayment.state
  trackingAddToCart({
    ...factsOf(sort, product, supplier),
    prqt: sort.hasQuantity ? quantity : 1,
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: couponValue ?? 0,
  })
}

export function trackMethod(order: DeliveryOrder, method: PaymentMethod): void {
  const { sort, product, supplier, quantity } = order
  // There may be no applied code: the event then says "No", "none" and 0. An amount of 2500.7 is
  // sent as 2500, since the fraction is cut off and not rounded.
  const code = appliedCode(redeemPayment.state)
  trackingCheckout({
    item_category: sort.category,
    provider: providerOf(sort, product, supplier),
    payment_method: getPaymentSourceType(method) ?? 'none',
    bank_id: String(getBankId(method)),
    amount: product.priceText,
    prqt: sort.hasQuantity ? quantity : 1,
    product_img_src: pictures[sort.category],
    product_url: productUrl(sort),
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
  })
}

/**
 * No separate promotion price is known here, so amount, price and price_before_promo all carry the
 * same priceText.
 */
const factsOf = (sort: Sort, product: Product, supplier: string) => ({
  item_category: sort.category,
  amount: product.priceText,
  provider: providerOf(sort, product, supplier),
  price_before_promo: product.priceText,
  price: product.priceText,
  prid: product.sku,
  item_name: product.name,
  product_img_src: pictures[sort.category],
  product_url: productUrl(sort),
})

/**
 * Gas is told apart by the product's brand, everything else by its supplier.
 */
const providerOf = ({ category }: Sort, { brand }: Product, supplier: string) =>
  category === 'gas' ? brand : supplier

const productUrl = ({ category }: Sort) =>
  getProductUrl(`/tien-ich/${category === 'gas' ? 'gas-online' : 'water-online'}/`)

/**
 * The keys must equal the values of sort.category, which index this table. The settings are looked
 * up once, when the module loads.
 */
const pictures = {
  gas: setting('pictures.gas', 'https://static.zorvo.example/deliveries/gas.png'),
  'water-online': setting('pictures.water', 'https://static.zorvo.example/deliveries/water.png'),
}
