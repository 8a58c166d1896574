import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { trackingDigitalCategory } from '@/common/tracking/digital-goods/digital-tracking'
import {
  getProductUrl,
  trackingAddToCart,
  trackingCategoryView,
  trackingCheckout,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { logTolmiEvent, tolmiTracking } from '@/common/tracking/digital-goods/tolmi-tracking'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import { finalPrice } from '../base/price-list/price-list'
import { isOfCards, pathOf, providerKey, type TelcoOrder } from './order/telco-order'

/* What the trackers hear of credit, data and cards. */

/** A service's page is on show. */
export function trackPage(
  { id = '', link }: Category,
  { href, searchParams }: URL,
  order?: TelcoOrder,
): void {
  trackingDigitalCategory(id, href, order && { flow: flowOf(order) })
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? 'none')
}

/** The buyer has chosen a price, or another quantity. */
export function trackChoice(order: TelcoOrder): void {
  const { category, provider, offer, phone } = order
  logEvent('digital_telco_productview', {
    price: offer.price,
    category: category.id,
    flow: flowOf(order),
    mobile: phone || undefined,
    provider: providerKey(provider),
    duration_package: undefined,
    data_package: undefined,
  })
  trackingProductView({
    item_category: category.id,
    amount: finalPrice(offer),
    provider: providerKey(provider),
    price_before_promo: offer.price,
    price: finalPrice(offer),
    product_img_src: pictureOf(order),
    product_url: productUrl(order),
    topup_package: offer.capacity ?? 'none',
    topup_duration: offer.package ?? 'none',
  })
}

/** The buyer goes on to pay. */
export function trackOrder(order: TelcoOrder): void {
  const { category, provider, offer, phone, quantity = 1 } = order
  const { couponCode, couponValue } = redeemPayment.state
  // Cards of data are only put into the cart.
  if (category.id !== 'data-card')
    logEvent('digital_telecom_paynow', {
      action: 'click',
      coupon_code: couponCode,
      coupon_type: getCouponType(couponCode),
      price: offer.price,
      flow: flowOf(order),
      mobile: phone,
      provider: providerKey(provider),
      quantity,
      tab_id: category.id,
      duration_package: offer.package,
      data_package: offer.capacity,
    })
  trackingAddToCart({
    item_category: category.id,
    amount: finalPrice(offer),
    provider: providerKey(provider),
    price_before_promo: offer.price,
    price: finalPrice(offer),
    prid: offer.productId,
    item_name: `${category.name} ${provider.name}`,
    product_img_src: pictureOf(order),
    product_url: productUrl(order),
    prqt: quantity,
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: couponValue ?? 0,
  })
}

/** The buyer has chosen how to pay. */
export function trackCheckout(order: TelcoOrder, method: PaymentMethod): void {
  const { category, provider, offer, quantity = 1 } = order
  const code = appliedCode(redeemPayment.state)
  trackingCheckout({
    item_category: category.id ?? 'none',
    provider: providerKey(provider) || 'none',
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
    payment_method: getPaymentSourceType(method) ?? 'none',
    amount: finalPrice(offer) * quantity,
    bank_id: String(getBankId(method)),
    product_img_src: pictureOf(order),
    product_url: productUrl(order, getPaymentSourceType(method)),
    prqt: quantity,
  })
}

/** The firm's own tracker follows who was led to a product by a link. */
export async function trackLinkedProduct(order: TelcoOrder, { searchParams }: URL): Promise<void> {
  const { category, provider, offer } = order
  if (!offer.aliasSku) return
  const source_info = await tolmiTracking.getLatestSourceInfo()
  const source = (name: string) => searchParams.get(name) ?? ''
  logTolmiEvent({
    event_name: 'vexo_pageview_detail',
    page_id: 'vexo_product_detail',
    shop_id: provider.shopId,
    item_cat_id: provider.categoryId,
    item_id: offer.aliasSku,
    vexo_shop_id: provider.shopId,
    vexo_item_cat_id: category.id ?? '',
    vexo_item_id: offer.productId,
    vexo_item_title: `${category.name} ${provider.name.toLowerCase()} ${offer.price}`,
    price_original: String(offer.price),
    promotion_rate: String(finalPrice(offer)),
    source_page_id: source('source_page_id'),
    source_block_id: source('source_block_id'),
    source_category_group_id: source('source_category_group_id'),
    source_slot_id: source('source_slot_id'),
    source_info,
    count_action_page: tolmiTracking.countActionPage,
  })
}

const flowOf = ({ isQuick }: TelcoOrder) => (isQuick ? 'quick' : 'main')

function productUrl({ category, provider, offer, phone, quantity = 1 }: TelcoOrder, method = ''): string {
  const query = isOfCards(category)
    ? { ncc: providerKey(provider), gia: offer.price, sl: quantity }
    : { gia: offer.price, sdt: phone, pttt: method }
  return getProductUrl(`/tien-ich/${pathOf(category)}/`, query)
}

/** The firm has one for each service and operator. */
function pictureOf({ category: { id = '' }, provider }: TelcoOrder): string {
  return pictures.replace('{service}', id).replace('{operator}', providerKey(provider))
}

const pictures = setting(
  'pictures.telcoProducts',
  'https://static.zorvo.example/telco/{service}-{operator}.png',
)
