/*
 * Turns the steps of buying a train ticket into events for the trackers: home, search, train,
 * seats, passengers, payment and the finished order. Most functions only reshape what they are
 * given, with `searchFacts` and `seatFacts` shared by the events on searches and seats. Two things
 * come from elsewhere: the coupon is read from `redeemPayment` at the moment of the event, and
 * `lowest` carries the prices of the first wagon over to the views of later ones. Missing values
 * are mostly sent as the text "none".
 */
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
import { CalendarDay } from '@/platform/format/calendar-day'
import { dashedDate, dateText } from '@/platform/format/date-texts'
import { formatCurrency, normalizePrice } from '@/platform/format/money'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import type { OrderDetail } from '../base/orders/order-detail'
import { tellPurchase, wholeText } from '../base/paying/track-goods-purchase'
import type { PaidTrip } from './last-paid'
import type { Seat, TakenSeat } from './seat'
import type { Train, Wagon } from './train'
import { fareOf, trainTotal } from './train-amounts'
import { itinerariesIn } from './train-itinerary'
import type { FilledTrainOrder, TrainOrder, TrainSearch, TrainTrip } from './train-order'

/* What the trackers hear of trains. */

export function trackTrainHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  // One visit is told twice, to the general tracking of categories and to the category view, which
  // also gets the `ref` of the address or an empty text.
  trackingDigitalCategory(id, href)
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

/**
 * Sends the bare search; `trackJourney` later repeats the same facts together with a seat.
 */
export const trackSearch = (search: TrainSearch) => logEvent('digital_train_searchtrain', searchFacts(search))

/** A train was tapped, the first of the list at 0. */
export const trackTrain = (index: number, isRoundTrip: boolean) =>
  logEvent('digital_train_selecttrain', { position: index + 1, round_trip: isRoundTrip })

/** Seats are held; the first of them is told. */
export const trackSeat = (seat: TakenSeat | undefined) =>
  logEvent('digital_train_selectseat', seatFacts(seat))

/** The buyer goes on from the held seats to the passengers. */
export const trackJourney = ({ search, departure }: TrainOrder) =>
  logEvent('digital_train_selectseat', { ...searchFacts(search), ...seatFacts(departure.seats[0]) })

/** The lowest prices of the first wagon that was shown last, in thousands of đồng; other wagons tell them, too. */
let lowest = { price: 0, before: 0 }

/** The seats of a wagon have come. */
export function trackSeats({ search }: TrainTrip, train: Train, wagon: Wagon, seats: readonly Seat[]): void {
  // Only wagon 1 renews the prices, and only when it has seats, since `Math.min` of nothing is
  // Infinity. Any other wagon is reported with what was kept, which is 0 until a first wagon has
  // come.
  if (wagon.number === 1 && seats.length > 0) {
    lowest = {
      price: Math.min(...seats.map(({ price }) => price)),
      before: Math.min(...seats.map(({ priceBefore = 0 }) => priceBefore)),
    }
  }
  // A ticket is one passenger on one way: 3 passengers there and back make 6.
  const tickets = search.passengers * (search.return ? 2 : 1)
  // `amount` covers all tickets, while the two prices are for a single seat. The stations are
  // those of the train, which may differ from the ones searched for.
  trackingProductView({
    item_category: search.category.id ?? 'none',
    provider: 'DSVN',
    amount: normalizePrice(lowest.before) * tickets,
    price_before_promo: normalizePrice(lowest.before),
    price: normalizePrice(lowest.price),
    round_trip: search.return ? 'Yes' : 'No',
    departure: train.fromCode ?? 'none',
    arrival: train.toCode ?? 'none',
    departure_date: dashedDate(search.departure),
    return_date: dashedDate(search.return) || 'none',
    international: 'No',
    class: wagon.description ?? 'none',
    product_img_src: trainPicture,
    product_url: trainUrl(search, train.fromCode, train.toCode),
  })
}

/** All passengers are known, and the buyer goes on to pay. */
export function trackPassengers({ search, passengers, contact }: FilledTrainOrder): void {
  // The first passenger stands for the whole group in the type, the promotion and the class. The
  // list may be empty, hence the optional access further down.
  const [first] = passengers
  // Of the promotion only its presence is told, on the way there or, failing that, on the way
  // back.
  logEvent('digital_train_information_passenger', {
    full_name: contact.name,
    mobile: contact.phone,
    email: contact.email,
    identification_number: contact.idNumber,
    round_trip: search.return !== undefined,
    customer_type: first?.type?.code,
    promotion: (first?.departure.promotion ?? first?.return?.promotion) !== undefined,
  })
  // Collects one price for each passenger and way. A missing way back or an unknown price becomes
  // an empty list and so disappears, instead of turning the sum into NaN.
  const prices = passengers.flatMap(({ departure, return: wayBack }) =>
    [departure, wayBack].flatMap((taken) => taken?.seat.price ?? []),
  )
  // Three different figures: with two passengers paying 500 there and 450 back, `amount` comes
  // from the sum 1900, `price` from the lowest, 450, and `price_before_promo` from the first
  // passenger's way there, 500.
  trackingAddToCart({
    item_category: search.category.id ?? 'none',
    provider: 'DSVN',
    amount: normalizePrice(prices.reduce((sum, price) => sum + price, 0)),
    price_before_promo: normalizePrice(first?.departure.seat.price ?? 0),
    price: normalizePrice(Math.min(...prices)),
    round_trip: search.return ? 'Yes' : 'No',
    departure: search.from.code ?? 'none',
    arrival: search.to.code ?? 'none',
    departure_date: dashedDate(search.departure),
    return_date: dashedDate(search.return) || 'none',
    international: 'No',
    insurance_fee: 0,
    class: first?.departure.description ?? 'none',
    prqt: search.passengers,
    product_img_src: trainPicture,
    product_url: trainUrl(search, search.from.code, search.to.code),
    ...getCashbackData(redeemPayment.state),
  })
}

/** The buyer has chosen another way to pay. */
export function trackMethod({ search, passengers }: FilledTrainOrder, method: PaymentMethod): void {
  // Undefined when no code is applied; the event then says "No", "none" and a value of 0.
  const code = appliedCode(redeemPayment.state)
  // Used twice below with different fallbacks: "none" in the event, but an empty text in the
  // address.
  const source = getPaymentSourceType(method)
  // The coupon's value loses its fraction without rounding, so 1999.7 is sent as 1999.
  trackingCheckout({
    item_category: search.category.id ?? 'none',
    provider: 'DSVN',
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
    payment_method: source ?? 'none',
    amount: fareOf(passengers),
    bank_id: String(getBankId(method)),
    prqt: search.passengers,
    product_img_src: trainPicture,
    product_url: trainUrl(search, search.from.code, search.to.code, { pttt: source ?? '' }),
  })
}

/** What has become of a paid order; `paid` is missing after the module was loaded anew. */
export function trackPurchase(order: OrderDetail, paid: PaidTrip | undefined): void {
  // Without `paid` the search is undefined and the passengers are an empty list, so the event
  // still goes out, with "No" for the round trip, "none" for the class and "0" for the quantity.
  const { search, passengers = [] } = paid?.order ?? {}
  // Stations and departure come from the order's own metadata and are therefore known even without
  // `paid`. Only the first itinerary is told.
  const [first] = itinerariesIn(order.metadata)
  const leaves = first?.departureTime && CalendarDay.inVietnam(first.departureTime)
  // Both sums are taken over the same passengers, so their difference is what the total adds to
  // the fare: 1030 against 1000 leaves 30, sent below as the insurance fee.
  const [total, fare] = [trainTotal(passengers), fareOf(passengers)]
  // This event takes texts only, so numbers go through `wholeText` or `String`. The total of the
  // paid fee goes before the one worked out here, but the insurance fee is still reckoned from the
  // latter.
  tellPurchase(order, {
    payment_fee: wholeText(paid?.fee?.spFee),
    service_fee: wholeText(paid?.fee?.serviceFee),
    amount: wholeText(fare),
    total_amount: wholeText(paid?.fee?.totalAmount ?? total),
    international: 'No',
    item_sub_category: 'none',
    round_trip: search?.return ? 'Yes' : 'No',
    departure: first?.departureStationCode ?? 'none',
    arrival: first?.arrivalStationCode ?? 'none',
    departure_date: dashedDate(leaves) || 'none',
    return_date: dashedDate(search?.return) || 'none',
    baggage_amount: '0',
    class: passengers[0]?.departure.description ?? 'none',
    prqt: String(passengers.length),
    adult: '0',
    child: '0',
    infant: '0',
    insurance_name: 'none',
    insurance_fee: wholeText(total - fare),
  })
}

/** The picture that the trackers get for every train. */
export const trainPicture = setting('pictures.trains', 'https://static.zorvo.example/trains/trains.png')

/** Where a search is found on the web. */
export const trainUrl = (search: TrainSearch, from = '', to = '', more: Record<string, string> = {}) =>
  getProductUrl('/tien-ich/ve-tau/', {
    ngaydi: dateText(search.departure),
    ngayve: dateText(search.return),
    diemdi: from,
    diemden: to,
    sl: String(search.passengers),
    ...more,
  })

function searchFacts({ from, to, departure, return: wayBack, passengers }: TrainSearch) {
  // `||` rather than `??`, so that an empty code is told as "none", too.
  const couponCode = redeemPayment.state.couponCode || 'none'
  // `return_date` is left out altogether for a single way, while `round_trip` is always there.
  return {
    depart: from.code,
    arrival: to.code,
    depart_date: dateText(departure),
    round_trip: wayBack !== undefined,
    quantities: passengers,
    coupon_code: couponCode,
    coupon_type: getCouponType(couponCode),
    ...(wayBack && { return_date: dateText(wayBack) }),
  }
}

/**
 * Without a seat each key is still there, with undefined as its value. A missing or zero
 * `collected` is passed on as it is; only other amounts are normalized and formatted.
 */
const seatFacts = (taken: TakenSeat | undefined) => ({
  seat_type: taken?.seat.type,
  carriage: taken?.wagon.name,
  seatcode: taken?.seat.number,
  price: taken?.seat.collected && formatCurrency(normalizePrice(taken.seat.collected)),
})
