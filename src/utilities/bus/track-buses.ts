/*
 * Turns the steps of buying a bus ticket into events for the trackers, from the home page to the
 * finished purchase. Each function is called at its step with the order as it stands then, and
 * sends at once; nothing is kept between the calls. The coupon isn't part of the order and is read
 * from the shared redeem state at that moment. Small helpers build the facts that several events
 * have in common, so the coach, the product and the places are told alike in each. Values that may
 * be missing are often told as "none" or 0.
 */
import type { ProductFee } from '@/common/payment/fees'
import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { getCashbackData } from '@/common/redeem/redeem-code'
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
import { dateText } from '@/platform/format/date-texts'
import { decimalText } from '@/platform/json/text-form'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { OrderDetail } from '../base/orders/order-detail'
import { fullName } from '../base/passengers/passenger-info'
import { tellPurchase } from '../base/paying/track-goods-purchase'
import type { BusFilter, FilterChoices } from './bus-filters'
import { addressOf, type BusOrder, busAmounts, type TripOrder } from './bus-order'
import { type BusTrip, chargedFare } from './bus-trip'

/* What the trackers hear of buses. */

export function trackBusHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  trackingDigitalCategory(id, href)
  // The link is spread in, so without one its key is absent rather than undefined.
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

export function trackSearch({ from, to, day }: BusOrder): void {
  const { couponCode } = redeemPayment.state
  logEvent('digital_bus_searchbuses', {
    coupon_code: couponCode,
    coupon_type: getCouponType(couponCode),
    depart: from.province,
    arrival: to.province,
    depart_date: dateText(day),
  })
}

/** A trip was tapped, the first of the list at 0. */
export function trackTrip(order: TripOrder, index: number, hasOtherDay: boolean): void {
  const { trip } = order
  const { fare } = trip.route.schedule
  const price = chargedFare(fare)
  // Trackers count positions from 1, so the first trip of the list, at index 0, is told as 1.
  logEvent('digital_bus_selectbus', {
    position: index + 1,
    ...coachOf(trip),
    datetab: hasOtherDay ? 'changed_tab' : 'current',
    price,
  })
  // A fare that is unknown counts as 0 here, while the event above passes it on as undefined.
  trackingProductView({
    ...factsOf(order),
    ...placesOf(order),
    price: price ?? 0,
    amount: price ?? 0,
    price_before_promo: fare.original ?? 'none',
    class: 'none',
  })
}

/** Filters were applied: which of them narrow the search. */
export function trackFilters(groups: readonly BusFilter[], choices: FilterChoices): void {
  // Groups of another type, or without an id or an event name, can't be told and are left out; the
  // name becomes the key of the answer below.
  const told = groups.filter(({ type, id, eventName }) => tellsOf.has(type) && id && eventName)
  logEvent(
    'digital_bus_filter',
    Object.fromEntries(
      told.map((group) => [group.eventName, narrows(group, choices.get(group.id)) ? 'yes' : 'no']),
    ),
  )
}

const tellsOf: ReadonlySet<string> = new Set(['slider', 'list', 'bus-company'])

/**
 * A list narrows the search as soon as anything is chosen. A slider does so when one of its ends
 * has moved inwards: of a range from 0 to 24, a choice of 6 to 24 narrows it and 0 to 24 doesn't.
 * With nothing chosen both ends become NaN, every comparison is false, and the answer is no.
 */
function narrows({ type, min, max }: BusFilter, chosen: readonly unknown[] = []): boolean {
  if (type !== 'slider') return chosen.length > 0
  const [lower, upper] = chosen
  return Number(lower) > (min.value ?? 0) || Number(upper) < (max.value ?? 0)
}

export function trackSeats(order: TripOrder): void {
  // Type and code are those of the first seat, but the price is the fares of the whole order.
  // Without seats both are undefined.
  const [first] = order.seats ?? []
  logEvent('digital_bus_selectseat', {
    seat_type: first?.type,
    seatcode: first?.code,
    ...coachOf(order.trip),
    price: busAmounts(order).fares,
  })
}

export const trackPoints = ({ pickup, dropOff }: BusOrder) =>
  logEvent('bus_pickup_dropoff', {
    pickup_address: pickup && addressOf(pickup),
    dropoff_address: dropOff && addressOf(dropOff),
  })

/** The contact is complete, and the buyer goes on to pay. */
export function trackContact(order: TripOrder): void {
  const { contact, seats = [] } = order
  logEvent('digital_bus_contactpoint', {
    full_name: contact && fullName(contact),
    email: contact?.email,
    phone: contact?.phone,
  })
  // Seats without a fare go first, or they would count as 0 and win. Of 200,000, none and 150,000
  // the last is taken. toSorted works on a copy, so the seats of the order keep their sequence;
  // with no fares at all the result is undefined and the prices below become 0.
  const cheapest = seats
    .filter(({ fare }) => fare !== undefined)
    .toSorted((one, other) => (one.fare ?? 0) - (other.fare ?? 0))[0]
  // Price and original price belong to the same cheapest seat, the amount to the whole order. The
  // cashback comes last, so its keys would win over equal ones above.
  trackingAddToCart({
    ...factsOf(order),
    ...placesOf(order),
    price: cheapest?.fare ?? 0,
    amount: busAmounts(order).total,
    price_before_promo: cheapest?.fares.original ?? 0,
    class: 'none',
    ...getCashbackData(redeemPayment.state),
  })
}

/** The buyer has chosen another way to pay, for the given amount. */
export function trackMethod(order: TripOrder, method: PaymentMethod, amount: number): void {
  const code = appliedCode(redeemPayment.state)
  const { couponCode } = code ?? {}
  // Without an applied code the coupon is told as "none" with a value of 0. Amounts are cut to
  // whole numbers, not rounded: 12,500.7 becomes 12,500.
  trackingCheckout({
    ...factsOf(order),
    is_coupon: couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(couponCode),
    coupon_code: couponCode || 'none',
    coupon_value: couponCode ? Math.trunc(code?.amount ?? 0) : 0,
    payment_method: getPaymentSourceType(method) ?? 'none',
    bank_id: String(getBankId(method)),
    amount: Math.trunc(amount),
    prqt: order.seats?.length ?? 0,
  })
}

/** What has become of a paid order; `paid` is missing after the module was loaded anew. */
export function trackPurchase(
  order: OrderDetail,
  paid?: { order: BusOrder; fee?: ProductFee | undefined },
): void {
  // Without the order from before the payment its total counts as 0, and the places, the date and
  // the seats are told as "none" or 0.
  const total = paid ? busAmounts(paid.order).total : 0
  tellPurchase(order, {
    amount: amountText(total),
    service_fee: amountText(paid?.fee?.serviceFee),
    payment_fee: amountText(paid?.fee?.spFee),
    total_amount: amountText(paid?.fee?.totalAmount ?? total),
    item_sub_category: 'none',
    departure: paid?.order.from.province ?? 'none',
    departure_date: paid?.order.day.format('dd-MM-yyyy') ?? 'none',
    round_trip: 'No',
    class: 'none',
    prqt: String(paid?.order.seats?.length ?? 0),
  })
}

/**
 * A missing amount counts as 0, and 0 is written as "0" without going through decimalText.
 */
const amountText = (amount = 0) => (amount === 0 ? '0' : decimalText(amount))

const coachOf = ({ company, route }: BusTrip) => ({
  provider: company.name,
  bus_type: route.schedule.vehicleType,
})

/**
 * What the product view, the cart and the checkout tell alike. The link of the product is built
 * from the provinces and the day, not from the trip.
 */
const factsOf = ({ category, trip, from, to, day }: TripOrder) => ({
  item_category: category.id ?? 'none',
  provider: trip.company.name ?? 'none',
  product_img_src: picture,
  product_url: getProductUrl('/tien-ich/ve-xe/', {
    diemdi: from.province ?? 'none',
    diemden: to.province ?? 'none',
    ngaydi: dateText(day),
  }),
})

/**
 * Here the names of the two places are told, while the link above takes their provinces.
 */
const placesOf = ({ from, to, day }: BusOrder) => ({
  departure: from.name ?? 'none',
  arrival: to.name ?? 'none',
  departure_date: day.format('dd-MM-yyyy'),
})

const picture = setting('pictures.buses', 'https://static.zorvo.example/buses/buses.png')
