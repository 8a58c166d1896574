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
import { shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { FlowerOrder } from './flower-order'
import type { FlowerShop } from './flower-shop'

/* What the trackers hear of flowers. */

/** The events name the buyer, of whom a module that was just opened may not have heard yet. */
export async function trackFlowerHome(
  { id = '', link }: Category,
  { href, searchParams }: URL,
): Promise<void> {
  await payingUser()
  trackingDigitalCategory(id, href, { user_id: shopUserId() ?? '' })
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

/** The buyer goes to the florist's shop, whose products only the florist knows. */
export const trackShop = () =>
  trackingProductView({
    item_category: 'flower-online',
    amount: 0,
    provider: '',
    price_before_promo: '',
    price: 0,
    prid: 0,
    item_name: '',
    product_img_src: pictures.shop,
    product_url: productUrl(),
  })

/** The shop has handed over an order. */
export function trackOrder(order: FlowerOrder, { category, supplier }: FlowerShop): void {
  const { originalAmount, productCode, productName } = order
  const { couponCode, couponValue } = redeemPayment.state
  trackingAddToCart({
    item_category: category.id,
    amount: originalAmount,
    price_before_promo: originalAmount,
    price: originalAmount,
    provider: supplier,
    prid: productCode,
    item_name: productName,
    product_img_src: pictures.shop,
    product_url: productUrl(),
    prqt: 1,
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: couponValue ?? 0,
  })
}

/** The buyer has chosen how to pay. */
export function trackCheckout(order: FlowerOrder, shop: FlowerShop, method: PaymentMethod): void {
  const code = appliedCode(redeemPayment.state)
  trackingCheckout({
    item_category: shop.category.id,
    provider: shop.supplier,
    payment_method: getPaymentSourceType(method) ?? 'none',
    bank_id: String(getBankId(method)),
    amount: order.originalAmount,
    prqt: 1,
    product_img_src: pictures.checkout,
    product_url: productUrl(),
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
  })
}

const productUrl = () => getProductUrl('/tien-ich/hoa-online/')

const pictures = {
  shop: setting('pictures.flowers', 'https://static.zorvo.example/flowers/flowers.png'),
  checkout: setting('pictures.flowerOrder', 'https://static.zorvo.example/flowers/order.png'),
}
