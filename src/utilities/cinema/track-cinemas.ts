/*
 * Tells the trackers what a buyer does with cinema tickets, from the home page through seats and
 * payment to the purchase. Most functions take the held order and add what they read at that
 * moment from shared state, such as the applied code or the link by which the buyer came. The
 * helpers at the end give several events their common members, so a change there reaches more than
 * one of them. The purchase is told from the paid order's own metadata, with amounts from the
 * remembered showing where there is one.
 */
import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { getCashbackData } from '@/common/redeem/redeem-code'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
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
import { DateTime } from '@/platform/format/date-time'
import { readInt, readText } from '@/platform/json/readers'
import { setting } from '@/platform/settings/setting'
import type { Category } from '../base/catalogue/category'
import { locationService } from '../base/location/location-service'
import type { OrderDetail } from '../base/orders/order-detail'
import { tellPurchase, wholeText } from '../base/paying/track-goods-purchase'
import { cinemaTotal, countOf, priceOf } from './cinema-amounts'
import { type HeldCinemaOrder, holdTime } from './cinema-order'
import type { PaidShowing } from './last-paid'
import { timeText } from './showing'
import type { TicketType } from './ticket-type'
import { vietnamText } from './vietnam-time'

/* What the trackers hear of cinemas. */

export function trackCinemaHome({ id = '', link }: Category, { href, searchParams }: URL): void {
  trackingDigitalCategory(id, href)
  // An absent link is left out rather than sent as undefined, and an absent ref becomes an empty
  // text.
  trackingCategoryView({ id, ...(link && { link }) }, searchParams.get('ref') ?? '')
}

/** Seats were chosen, or others instead. */
export const trackSeats = (order: HeldCinemaOrder) => trackingProductView(showingFacts(order))

/** The buyer wants to go on from the room. */
export function trackShowing({ tickets, cinema, heldUntil }: HeldCinemaOrder): void {
  // The end of the hold less its length is the moment when the hold began. This event carries that
  // moment as session_time and session_date, whereas showingFacts sends the showing's own start
  // under the same keys.
  const heldSince = new DateTime(heldUntil - holdTime)
  logEvent('digital_cinema_productview', {
    provider: cinema.chainName,
    cinema_location: locationService.state?.cinemaLocation,
    cinema_name: cinema.name,
    session_time: heldSince.format('HH:mm'),
    session_date: heldSince.format('yyyy-MM-dd'),
    price: lowestPrice(tickets),
    ...wayIn(),
  })
}

/** All tickets have their seats, and the buyer goes on to pay. */
export function trackSeated(order: HeldCinemaOrder): void {
  const { tickets } = order
  // The cashback's members are spread last, so they win over facts of the same name.
  trackingAddToCart({ ...showingFacts(order), ...getCashbackData(redeemPayment.state) })
  logEvent('digital_cinema_addtocart', {
    quantity: countOf(tickets),
    seat_type: tickets[0]?.type,
    amount: priceOf(tickets),
    ...wayIn(),
  })
}

/** The buyer has chosen another way to pay. */
export function trackMethod({ tickets, cinema }: HeldCinemaOrder, method: PaymentMethod): void {
  // Without a code the coupon counts as "No", its code as "none" and its value as 0; an empty
  // couponCode is treated like a missing one. A value with a fraction is cut, not rounded: 1500.9
  // becomes 1500.
  const code = appliedCode(redeemPayment.state)
  trackingCheckout({
    item_category: 'cinema',
    provider: cinema.name || 'none',
    is_coupon: code?.couponCode ? 'Yes' : 'No',
    coupon_type: getCouponType(code?.couponCode),
    coupon_code: code?.couponCode || 'none',
    coupon_value: Math.trunc(code?.amount ?? 0),
    payment_method: getPaymentSourceType(method) ?? 'none',
    amount: priceOf(tickets),
    bank_id: String(getBankId(method)),
    ...pictureAndPage(),
  })
}

/** What has become of a paid order; `paid` is missing after the module was loaded anew. */
export function trackPurchase(order: OrderDetail, paid: PaidShowing | undefined): void {
  const { film = {}, cinema = {}, tickets = [], sessionDate, sessionTime } = order.metadata ?? {}
  // Only the first ticket gives ticket_type and prqt. An empty list yields an empty object, so the
  // lookups below still work.
  const [ticket = {}] = tickets
  // The total is the fee's totalAmount if known, else the sum of the remembered order, and only
  // without `paid` the total of the order itself. Names and dates that can't be read become
  // "none".
  tellPurchase(order, {
    payment_fee: wholeText(paid?.fee?.spFee),
    service_fee: wholeText(paid?.fee?.serviceFee),
    amount: wholeText(paid && priceOf(paid.order.tickets)),
    total_amount: wholeText(paid?.fee?.totalAmount ?? (paid ? cinemaTotal(paid.order) : order.totalAmount)),
    item_name: readText(film.filmName) || 'none',
    ticket_type: readText(ticket.type) || 'none',
    prqt: String(readInt(ticket.quantity)),
    cinema_location: readText(cinema.cinemaAddress) || 'none',
    cinema_name: readText(cinema.cinemaName) || 'none',
    session_date: vietnamText(sessionDate, 'dd-MM-yyyy') || 'none',
    session_time: sessionTime ?? 'none',
  })
}

/**
 * Math.min of nothing is Infinity, hence the check for an empty list. Prices of 90000 and 75000
 * give 75000, but a ticket without a price counts as 0 and so becomes the lowest.
 */
const lowestPrice = (tickets: readonly TicketType[]) =>
  tickets.length > 0 ? Math.min(...tickets.map(({ price = 0 }) => price)) : 0

/**
 * The amount is what priceOf gives for the tickets together, while both price members hold the
 * lowest single price. A showing at "2024-03-05T09:07:00" is told as "05-03-2024" and "09:07".
 * Here cinema_location is the cinema's address; in trackShowing it comes from the location
 * service.
 */
function showingFacts({ tickets, film, cinema, showing }: HeldCinemaOrder) {
  const lowest = lowestPrice(tickets)
  return {
    item_category: 'cinema',
    amount: priceOf(tickets),
    provider: cinema.name,
    price_before_promo: lowest,
    price: lowest,
    item_name: film.name,
    cinema_location: cinema.address,
    session_date: timeText(showing, 'dd-MM-yyyy'),
    session_time: timeText(showing),
    cinema_name: cinema.name,
    ...pictureAndPage(),
  }
}

/** The link by which the buyer came. */
const wayIn = () => ({
  source: deepLinkBloc.state.queryParams.ref ?? '',
  url: deepLinkBloc.state.originUri,
})

/**
 * A function rather than a constant, so the setting is looked up anew for each event.
 */
const pictureAndPage = () => ({
  product_img_src: setting('pictures.cinemas', 'https://static.zorvo.example/cinemas/cinemas.png'),
  product_url: getProductUrl('/tien-ich/ve-xem-phim/'),
})
