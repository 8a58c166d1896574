/*
 * Turns the steps of booking a flight, and of changing a bought ticket, into events for the
 * trackers. Events of a new booking draw on the `FlightOrder`, those of a bought ticket on its
 * first itinerary, and the purchase on the order's detail and metadata, with the paid order added
 * where it is still at hand. Small helpers at the end give the events the same wording for dates,
 * links and yes or no. The coupon and the deep link are read from shared state at the moment an
 * event is sent, so the same order can report different values later.
 */
import type { ProductFee } from '@/common/payment/fees'
import { getBankId, getPaymentSourceType, type PaymentMethod } from '@/common/payment/payment-method'
import { appliedCode, redeemPayment } from '@/common/redeem/redeem-payment'
import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import {
  getProductUrl,
  trackingCheckout,
  trackingProductView,
} from '@/common/tracking/digital-goods/net-core-tracking'
import { getCouponType } from '@/common/tracking/digital-goods/payment-names'
import { logEvent } from '@/common/tracking/digital-goods/tracking-delegate'
import { dateText } from '@/platform/format/date-texts'
import type { DateTime } from '@/platform/format/date-time'
import { setting } from '@/platform/settings/setting'
import type { BookingService } from '../base/bookings/booking-services-api'
import type { OrderDetail } from '../base/orders/order-detail'
import { hasLuggage } from '../base/passengers/baggage'
import { tellPurchase } from '../base/paying/track-goods-purchase'
import { airportDay, airportTime } from './airport-time'
import { type BoughtFlight, isRoundTrip } from './bought-flight'
import type { Flight } from './flight'
import { amountsOf } from './flight-amounts'
import type { FlightMetadata } from './flight-metadata'
import {
  changesReturn,
  type FlightOrder,
  luggageService,
  passengersOf,
  type TicketChange,
  wayBackOf,
} from './flight-order'
import { type FlightSearch, hasOtherDays } from './flight-search'

/* What the trackers hear of flights; the home's own event is `trackingDigitalCategory`. */

/** Flights are searched for a new booking. */
export function trackSearch({ search }: FlightOrder): void {
  // Read straight from the redeem state, whereas `trackMethod` goes through `appliedCode`. The
  // `||` below also turns an empty code into 'none', which `??` would let through.
  const { couponCode } = redeemPayment.state
  logEvent('digital_airticket_searchflights', {
    depart: search.from,
    arrival: search.to,
    depart_date: dateText(search.departure),
    round_trip: search.isRoundTrip,
    ...search.passengers,
    coupon_code: couponCode || 'none',
    coupon_type: getCouponType(couponCode),
    international: search.isInternational,
    ...(search.isRoundTrip && { return_date: dateText(search.return) }),
    ...origin(),
  })
}

/** Other flights are searched for a bought ticket. */
export const trackOtherSearch = (
  { from, to, departure }: Pick<FlightSearch, 'from' | 'to' | 'departure'>,
  { itinerary }: TicketChange,
) =>
  logEvent('digital_airticket_rm_reschedule_change', {
    depart: from,
    arrival: to,
    depart_date: dateText(departure),
    airline: itinerary.airline,
  })

/**
 * Counted from 0 here and sent as a position from 1: the first flight on show has index 0 and
 * position 1.
 */
interface Place {
  /** Among the flights on show, from 0. */
  index: number
}

interface PickedAt extends Place {
  /** From the list, or from a flight's details. */
  source: 'listing' | 'modal'
  /**
   * Whether the pick is for the way back; `trackPick` then leaves out the day of return.
   */
  isWayBack: boolean
}

/** A flight was picked for a new booking. */
export function trackPick(flight: Flight, { search, category }: FlightOrder, pick: PickedAt): void {
  // Renamed to the keys the event expects, so they can be passed in shorthand. `round_trip` is
  // used again further down, for the product view.
  const { isInternational: international, isRoundTrip: round_trip } = search
  logEvent('digital_airticket_selectflight', {
    position: pick.index + 1,
    round_trip,
    provider: flight.supplier,
    class: flight.serviceClass,
    international,
    select_source: pick.source,
    datetab: hasOtherDays(search) ? 'changed_tab' : 'current',
    price: flight.totalAmount,
    ...origin(),
  })

  // The return total wins where a flight has one: 900,000 for the return and 800,000 for the
  // departure report 900,000. Because of `??`, a return total of 0 is kept as well. The same
  // figure fills all three price fields of the product view.
  const amount = flight.totalReturnAmount ?? flight.totalDepartureAmount ?? 0
  const leaves = marketingDate(airportTime(flight.departureTime))
  // Only the pick of the outbound flight of a round trip carries the day of return. For a one-way
  // trip, or when the way back itself is picked, this is undefined, and both the event and the
  // link get a fixed placeholder day.
  const wayBack = round_trip && !pick.isWayBack ? search.return : undefined
  trackingProductView({
    item_category: category.id ?? 'none',
    amount,
    price_before_promo: amount,
    price: amount,
    provider: flight.airline ?? 'none',
    round_trip: yesOrNo(round_trip),
    departure: flight.from ?? 'none',
    arrival: flight.to ?? 'none',
    departure_date: leaves,
    departuredate: leaves,
    departure_date_new: leaves,
    return_date: wayBack?.format('dd-MM-yyyy') ?? '01-01-1990',
    international: 'No',
    class: flight.serviceClass ?? 'none',
    product_img_src: picture,
    product_url: linkTo(flight, search, dateText(wayBack) || '01/01/1990'),
  })
}

/** A flight's details were opened. */
export const trackDetails = (flight: Flight, { search }: FlightOrder, { index }: Place) =>
  logEvent('digital_view_flightdetail', {
    position: index + 1,
    round_trip: search.isRoundTrip,
    provider: flight.supplier,
    class: flight.serviceClass,
    international: search.isInternational,
    price: flight.totalAmount,
  })

/** The forms of the passengers are complete. */
export const trackPassengers = ({ contact, search }: FlightOrder, hasOpenedSaved: boolean) =>
  logEvent('digital_airticket_passenger', {
    lastname: contact?.lastName,
    firstname: contact?.nameAndSubName,
    mobile: contact?.phone,
    email: contact?.email,
    contactbook: hasOpenedSaved,
    international: search.isInternational,
    ...origin(),
  })

/** Luggage and insurance are chosen. */
export const trackExtras = (order: FlightOrder) =>
  logEvent('digital_airticket_ancillary', {
    baggage: amountsOf(order).luggage > 0,
    insurance: order.insurance?.productId ?? 'none',
    international: order.search.isInternational,
    ...origin(),
  })

/** The buyer has chosen how to pay. */
export function trackMethod(order: FlightOrder, method: PaymentMethod): void {
  // The outbound flight names the provider, and the return flight steps in when the order has no
  // outbound one. The link takes its route from the outbound flight alone.
  const { category, departureFlight, returnFlight, search } = order
  // Undefined when no code is applied; the coupon fields then read 'No' and 'none', with a value
  // of 0. An applied amount loses its fraction, so 50,000.7 is sent as 50000.
  const code = appliedCode(redeemPayment.state)
  const { couponCode } = code ?? {}
  trackingCheckout({
    item_category: category.id ?? 'none',
    provider: (departureFlight ?? returnFlight)?.supplier ?? 'none',
    is_coupon: yesOrNo(!!couponCode),
    coupon_type: getCouponType(couponCode),
    coupon_code: couponCode || 'none',
    coupon_value: couponCode ? Math.trunc(code?.amount ?? 0) : 0,
    payment_method: getPaymentSourceType(method) ?? 'none',
    amount: Math.trunc(amountsOf(order).tickets),
    bank_id: String(getBankId(method)),
    prqt: passengersOf(order).length,
    product_img_src: picture,
    product_url: linkTo(departureFlight, search, dateText(airportDay(returnFlight?.departureTime)) || 'none'),
  })
}

/** What has become of a paid order; `paid` is missing after the module was loaded anew. */
export function trackPurchase(
  order: OrderDetail,
  { extraInfo, ticketInfo, ticket }: FlightMetadata,
  paid?: { order: FlightOrder; fee: ProductFee | undefined },
): void {
  // The metadata's outbound part, which itself has a `departure` and an `arrival` end; hence the
  // doubled name in `departure?.departure`.
  const { departure } = ticketInfo ?? {}
  const leaves = marketingDate(departure?.departure?.date)
  // The default in `map` turns a missing count into 0, so 2, undefined and 1 become 2, 0 and 1.
  // The cast restores the fixed length of three, which `map` loses in the types.
  const [adults, children, babies] = [
    extraInfo?.totalAdult,
    extraInfo?.totalChild,
    extraInfo?.totalInfant,
  ].map((count = 0) => Math.trunc(count)) as [number, number, number]
  // All of these are undefined without `paid`, so each use below needs a fallback: the insurance
  // name becomes 'none', and the insurance fee and the flight amount become 0.
  const { search, insurance, departureFlight } = paid?.order ?? {}
  // The search of the paid order decides first. After a reload the bought ticket is asked instead,
  // and with neither at hand the trip counts as one way.
  const isRound = search?.isRoundTrip ?? (ticket !== undefined && isRoundTrip(ticket))
  // The insurance price for one person, chosen by the kind of trip. It is multiplied below by
  // everyone on board, babies included, while `prqt` leaves babies out: 2 adults, 1 child and 1
  // baby at 50,000 give a fee of 200,000 and a `prqt` of 3.
  const perPassenger = (isRound ? insurance?.price?.roundTrip : insurance?.price?.oneWay) ?? 0
  // The way back is preferred and the outbound flight is the fallback, so `amount` comes from one
  // flight and isn't a sum of the two.
  const flight = (paid && wayBackOf(paid.order)) ?? departureFlight
  // Kept as numbers here, so the sums can be done first; the loop below turns them all into
  // strings. A new numeric field belongs in this object, or it would reach `tellPurchase` without
  // that conversion.
  const texts = {
    payment_fee: Math.trunc(paid?.fee?.spFee ?? 0),
    service_fee: Math.trunc(paid?.fee?.serviceFee ?? 0),
    amount: flight?.totalAmount ?? 0,
    total_amount: Math.trunc(order.totalAmount ?? 0),
    baggage_amount: Math.trunc(extraInfo?.totalSSR ?? 0),
    adult: adults,
    child: children,
    infant: babies,
    prqt: adults + children,
    insurance_fee: (adults + children + babies) * perPassenger,
  }
  tellPurchase(order, {
    ...Object.fromEntries(Object.entries(texts).map(([name, value]) => [name, String(value)])),
    international: 'No',
    item_sub_category: 'none',
    round_trip: yesOrNo(isRound),
    departure: departure?.departure?.code ?? 'none',
    arrival: departure?.arrival?.code ?? 'none',
    departure_date: leaves,
    departuredate: leaves,
    departure_date_new: leaves,
    return_date: ticketInfo?.return?.arrival?.date?.format('dd-MM-yyyy') ?? 'none',
    class: departure?.flight?.serviceClass ?? 'none',
    insurance_name: insurance?.name ?? 'none',
  })
}

/* A bought ticket. Its events tell of its first way, whichever the buyer has chosen. */

/** The ticket was opened from the list. */
export const trackTicket = (ticket: BoughtFlight) =>
  logEvent('digital_airticket_rm_yourticket', { ...wayOf(ticket), ...tripOf(ticket) })

/** A service was tapped. */
export const trackService = ({ code }: BookingService, ticket: BoughtFlight) =>
  logEvent('digital_airticket_rm_ticketdetail', { ...wayOf(ticket), ...tripOf(ticket), request: code })

/** The buyer has answered the warning before a service. */
export const trackWarning = ({ code }: BookingService, cta: 'cancel' | 'understand' | 'next') =>
  logEvent('digital_airticket_rm_noteconfirm', { request: code, cta })

/** One way of a round trip was picked for a service. */
export function trackWay({ id }: BookingService, ticket: BoughtFlight): void {
  // Anything but the luggage service counts as a reschedule. The word becomes part of the event's
  // name, as in `digital_airticket_rm_addbaggage_selectjourney`, so changing it here renames the
  // event.
  const event = id === luggageService ? 'addbaggage' : 'reschedule'
  logEvent(`digital_airticket_rm_${event}_selectjourney`, {
    ...wayOf(ticket),
    airline: ticket.itineraries[0]?.airline,
  })
}

/** Luggage was chosen for a bought ticket. */
export const trackLuggage = (order: FlightOrder) =>
  logEvent('digital_airticket_rm_addbaggage_select', {
    passenger_number: passengersOf(order).length,
    baggage_add: [...(order.adults ?? []), ...(order.children ?? [])].filter((one) =>
      hasLuggage(changesReturn(order) ? one.returnLuggage : one.departureLuggage),
    ).length,
    price_add: amountsOf(order).luggage,
  })

/**
 * Takes the first itinerary by its place in the list. With an empty list, `depart` and `arrival`
 * are undefined and nothing throws.
 */
const wayOf = ({ itineraries: [first] }: BoughtFlight) => ({
  depart: first?.from,
  arrival: first?.to,
  depart_date: dateText(airportDay(first?.departureTime)),
})

/**
 * The key `return_date` is missing for a one-way ticket, not empty. For a round trip it is the day
 * on which the second itinerary departs.
 */
const tripOf = (ticket: BoughtFlight) => ({
  round_trip: isRoundTrip(ticket),
  ...(isRoundTrip(ticket) && { return_date: dateText(airportDay(ticket.itineraries[1]?.departureTime)) }),
})

/** What led the buyer here. */
function origin() {
  // `ref` is passed on as it came, but a block is reported only if it is listed in `blocks`. A
  // link with another block id still sends its `ref`, with 'none' for the block.
  const { ref = '', source_block_id = '' } = deepLinkBloc.state.queryParams
  return { source: ref, source_block_id: blocks.has(source_block_id) ? source_block_id : 'none' }
}

/**
 * A new block has to be added here before its id shows up in the events.
 */
const blocks: ReadonlySet<string> = new Set(['flight_bestprice', 'flight_recentlysearch'])

/**
 * The route and day come from the flight, the numbers of passengers from the search. `ngayve`
 * arrives as finished text because the callers fill a missing return differently: `trackPick` with
 * a placeholder day, `trackMethod` with 'none'.
 */
const linkTo = (flight: Flight | undefined, { passengers }: FlightSearch, ngayve: string) =>
  getProductUrl('/tien-ich/ve-may-bay/', {
    diemdi: flight?.from ?? '',
    diemden: flight?.to ?? '',
    ngaydi: dateText(airportDay(flight?.departureTime)),
    ngayve,
    slnguoilon: passengers.adult,
    sltreem: passengers.child,
    slembe: passengers.infant,
  })

/**
 * Takes a date that is already parsed, so texts from a flight go through `airportTime` first,
 * while the purchase metadata is passed as it is.
 */
const marketingDate = (date: DateTime | undefined) => date?.format('yyyy-MM-dd hh:mm:ss') ?? 'none'

const yesOrNo = (is: boolean) => (is ? 'Yes' : 'No')

/**
 * Read once, when the module loads, and shared by the product view and the checkout event.
 */
const picture = setting('pictures.flights', 'https://static.zorvo.example/flights/flights.png')
