/*
 * Turns what a buyer does with courses into tracking events: opening the home, choosing, viewing,
 * going on to pay, choosing a payment method and the outcome of an order. Each function gathers
 * its facts from the course, the category and, where a coupon matters, the shared redeem state at
 * the moment of the call, then passes them on and returns nothing to wait for. factsOf holds the
 * fields that viewing and buying have in common.
 */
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
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { OrderDetail } from '../base/orders/order-detail'
import { trackGoodsPurchase, wholeText } from '../base/paying/track-goods-purchase'
import { quantityOf } from './chosen-quantities'
import type { Course } from './course'

/* What the trackers hear of courses. */

export function trackCourseHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  // The link is left out when it is missing or empty, and a missing `ref` in the address is
  // reported as an empty text.
  trackingDigitalCategory(id, href)
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

/** A course was opened from a list. */
export function trackChoice({ price, slug, sku, name, subject, category, subCategory }: Course): void {
  // The sku reported is what follows the last hyphen of the slug: "excel-co-ban-1234" gives
  // "1234". A slug without a hyphen falls back to the course's own sku.
  const { couponCode } = redeemPayment.state
  logEvent('digital_course_selection', {
    coupon_code: couponCode || 'none',
    coupon_type: getCouponType(couponCode),
    price,
    sku: slug.includes('-') ? slug.slice(slug.lastIndexOf('-') + 1) : sku,
    course_name: name,
    author_name: subject?.name ?? '',
    parent_category: category?.name ?? '',
    sub_category: subCategory?.name ?? '',
  })
}

export const trackView = (course: Course, category: Category) =>
  trackingProductView({ item_category: category.id, ...factsOf(course) })

/** The buyer goes on to pay. */
export function trackBuying(course: Course, category: Category): void {
  // Reads the coupon as it stands in the redeem state, whereas trackMethod asks appliedCode for
  // it.
  const { couponCode, couponValue } = redeemPayment.state
  logEvent('digital_voucher_paynow', { sku: course.sku, quantities: quantityOf(course) })
  trackingAddToCart({
    item_category: category.id ?? 'none',
    ...factsOf(course),
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_code: couponCode ?? 'none',
    coupon_type: getCouponType(couponCode),
    coupon_value: couponValue ?? 0,
  })
}

/** The buyer has chosen how to pay. */
export function trackMethod(course: Course, category: Category, method: PaymentMethod): void {
  // Without an applied code the coupon fields become "No", "none" and 0. A fraction in the amount
  // is cut off, not rounded: 12500.7 is sent as 12500.
  const code = appliedCode(redeemPayment.state)
  // Used twice below, as the payment method and as a parameter of the product's address, so that
  // both tell the same.
  const source = getPaymentSourceType(method) ?? 'none'
  trackingCheckout({
    item_category: category.id ?? 'none',
    provider: course.supplier?.name ?? 'none',
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
    payment_method: source,
    amount: (course.price ?? 0) * quantityOf(course),
    bank_id: String(getBankId(method)),
    product_img_src: picture,
    product_url: getProductUrl(`/tien-ich/khoa-hoc/${course.slug}`, { pttt: source }),
  })
}

/** What has become of an order for a course. */
export function trackPurchase(order: OrderDetail, course: Course): void {
  const { price = 0, originalPrice = 0, name, sku, subject, category, subCategory } = course
  // The order's own quantity comes first, then the number of codes, but at least 1: an order
  // without a quantity whose codes haven't come yet counts as one. quantityOf wouldn't do here, as
  // it tells the present choice rather than what this order held.
  const quantity = order.quantities ?? Math.max(1, course.codes.length)
  trackGoodsPurchase(order, {
    amount: wholeText(price * quantity),
    item_name: name || 'none',
    prid: sku === undefined ? 'none' : String(sku),
    price_before_promo: wholeText(originalPrice),
    prqt: String(quantity),
    original_amount: wholeText(originalPrice * quantity),
    lecturer_name: subject?.name ?? 'none',
    item_parent_category: category?.name ?? 'none',
    item_sub_category: subCategory?.name ?? 'none',
  })
}

/**
 * `amount` is for the whole quantity, while `price` and `price_before_promo` are for one code: 3
 * codes at 200000 give an amount of 600000 and a price of 200000.
 */
const factsOf = (course: Course) => ({
  provider: course.supplier?.name,
  amount: (course.price ?? 0) * quantityOf(course),
  price_before_promo: course.originalPrice,
  price: course.price ?? 0,
  prid: course.sku,
  item_name: course.name,
  lecturer_name: course.subject?.name,
  item_parent_category: course.category?.name,
  item_sub_category: course.subCategory?.name,
  product_img_src: picture,
  product_url: getProductUrl(`/tien-ich/khoa-hoc/${course.slug}`),
})

/**
 * One picture for all courses. It is declared after the functions that use it, which works because
 * they read it only when they are called, after the module has been loaded.
 */
const picture = setting('pictures.courses', 'https://static.zorvo.example/courses/courses.png')
