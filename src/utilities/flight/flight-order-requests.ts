/*
 * Turns a flight order into the bodies of two requests: the quote of its fees and the making of
 * the order. Both start from the same payable, so price and product agree between them. From there
 * the paths split on `order.change`: a new booking lists its flights, passengers and insurance,
 * while a change names the bought ticket, the way concerned and either the new luggage or the new
 * flight. An order that was accepted is kept in `lastPaidFlight` with the fee that was quoted for
 * it.
 */
import type { ProductFee } from '@/common/payment/fees'
import { extrasInfo } from '@/common/payment/payment-body'
import { ofBuyer } from '@/common/session/buyer'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import type { Checkout, Choice } from '../base/frame/checkout'
import { Invoice } from '../base/orders/invoice'
import { hasLuggage } from '../base/passengers/baggage'
import type { PassengerInfo } from '../base/passengers/passenger-info'
import { amountOf } from '../base/paying/amount-of'
import { makeOrder, quoteFees } from '../base/paying/order-requests'
import type { Flight } from './flight'
import { amountsOf, fareOf } from './flight-amounts'
import { searchProfile } from './flight-api'
import {
  addsLuggage,
  changedFlight,
  changesFlight,
  changesReturn,
  type FlightOrder,
  passengersOf,
  type TicketChange,
  wayBackOf,
} from './flight-order'
import { flightPassengerToJson, getLuggageJson } from './flight-passenger'

/** What the frame of the payment wants to know of an order. */
export function payableOf(order: FlightOrder): Pick<Checkout, 'category' | 'price' | 'product'> {
  const { category, change, departureFlight } = order
  const { total, tickets, supplierMarkup } = amountsOf(order)
  // For a change the original price is the total itself: a bag of 300,000 gives 300,000 for both.
  // A new booking gives the tickets alone, such as 3,000,000 out of a total of 3,400,000 with
  // luggage and insurance.
  return {
    category,
    price: { total, original: change ? total : tickets, discount: 0, supplierFee: supplierMarkup },
    product: { id: (change ? change.service.product : departureFlight?.productId) ?? '' },
  }
}

/** Asks what an order costs by the way in which it is paid. */
export function quoteFlight(order: FlightOrder, choice: Choice): ReturnType<Checkout['quote']> {
  const payable = payableOf(order)
  return quoteFees(payable, choice, {
    productIds: [payable.product?.id],
    productInfo: order.change ? changedGoods(order) : newGoods(order),
  })
}

/** Makes the order. It is sent once: what becomes of it, the frame looks up. */
export async function payFlight(
  order: FlightOrder,
  choice: Choice,
  invoice?: Invoice,
): ReturnType<Checkout['pay']> {
  const answer = await send(order, choice, invoice)
  // A failed answer leaves the order that was paid before in place. The fee is undefined when the
  // buyer paid without a quote.
  if (answer.ok) lastPaidFlight.update({ orderId: answer.value.orderId, order, fee: choice.quote })
  return answer
}

interface Paid {
  orderId: string | undefined
  order: FlightOrder
  fee: ProductFee | undefined
}

/** The order that was made last, for the events that tell of its end. */
export const lastPaidFlight = ofBuyer(new Cubit<Paid | undefined>(undefined))

/**
 * Checks `order.change` once and hands it on as an argument, so `changeBody` can count on having
 * it. `makeOrder` also gets the payable and the choice, from which it adds fields of its own, such
 * as `totalAmount` beside the `TotalAmount` set here.
 */
function send(order: FlightOrder, choice: Choice, invoice: Invoice | undefined): ReturnType<Checkout['pay']> {
  const payable = payableOf(order)
  // Spread last into either body, so these keys win over equal ones; without an invoice or a code
  // their keys are left out.
  const more = {
    ...(invoice && { invoice: Invoice.write(invoice) }),
    ...(choice.code && extrasInfo(choice.code.couponCode)),
  }
  // Prices that the buyer has agreed to anew take the place of the computed total: 4,100,000
  // instead of 3,400,000, for example.
  const TotalAmount = Math.trunc(amountOf(choice, payable))
  if (order.change) {
    const body = { ...changeBody(order, order.change, choice), TotalAmount, ...more }
    return makeOrder('rqm/v4/orders', body, payable, choice, 'rqm/v4/orders')
  }
  const body = { ...bookingBody(order, choice), TotalAmount, isExportInvoice: !!invoice, ...more }
  return makeOrder('flight/v5/airs', body, payable, choice, 'flight/v4/airs')
}

/**
 * The goods of a new booking, for the quote. The way back goes through `wayBackOf` and its keys
 * depend on `isRoundTrip`, because the order may still carry a return flight picked before the
 * buyer switched to one way.
 */
function newGoods(order: FlightOrder): JsonObject {
  const { departureFlight } = order
  const { departureLuggage, returnLuggage, insurance } = amountsOf(order)
  const wayBack = wayBackOf(order)
  return {
    departureFlight: pricedFlight(order, departureFlight, departureLuggage),
    ...(order.search.isRoundTrip && { returnFlight: pricedFlight(order, wayBack, returnLuggage) }),
    insurancePrice: Math.trunc(insurance),
    departureFlightId: departureFlight?.id ?? '',
    ...(order.search.isRoundTrip && { arrivalFlightId: wayBack?.id ?? '' }),
  }
}

/**
 * The goods of a change, for the quote. New luggage sends the flight's id alone; another flight
 * adds its class and the number of passengers, with its fares set to zero.
 */
function changedGoods(order: FlightOrder): JsonObject {
  const flight = changedFlight(order)
  return {
    FlightID: flight?.id,
    ...(changesFlight(order) && {
      departureFlight: pricedFlight(order, flight && { ...flight, ...withoutFares }, 0),
    }),
  }
}

/**
 * Spread over a copy of the flight, so the order's own flight keeps its fares for `amountsOf`.
 */
const withoutFares = { adultFare: 0, adultTax: 0, childFare: 0, childTax: 0, infantFare: 0, infantTax: 0 }

/**
 * One way with a price per passenger and the number of passengers of each type. Adults are written
 * even when there are none, children and babies only when there are some: two adults and a baby
 * give no `childPrice` or `childNumber`.
 */
function pricedFlight(
  { adults = [], children = [], babies = [] }: FlightOrder,
  flight: Flight | undefined,
  ssrPrice: number,
): JsonObject {
  return {
    serviceClass: flight?.serviceClass,
    adultPrice: fareOf(flight, 'adult'),
    adultNumber: adults.length,
    ssrPrice,
    ...(children.length > 0 && { childPrice: fareOf(flight, 'child'), childNumber: children.length }),
    ...(babies.length > 0 && { infantPrice: fareOf(flight, 'infant'), infantNumber: babies.length }),
  }
}

/**
 * The body of a new booking. With `newPrices`, both hashes and the markup come from there, and
 * missing ones become 0; otherwise they come from the quote and no `flightHash` is sent. The
 * insurance is the sum for all passengers as `amountsOf` reckons it, not the price for one.
 */
function bookingBody(order: FlightOrder, { quote, newPrices }: Choice): JsonObject {
  const { contact, departureFlight, returnFlight, insurance, search } = order
  return {
    ContactEmail: contact?.email,
    ContactFirstName: contact?.nameAndSubName,
    ContactLastName: contact?.lastName,
    ContactPhone: contact?.phone,
    ...(contact?.contactPassengerIndex !== undefined && {
      ContactPassengerIndex: contact.contactPassengerIndex,
    }),
    ContactTitle: contact?.gender === 'Male' ? 'Mr' : 'Ms',
    departureFlightId: departureFlight?.id ?? '',
    ...(search.isRoundTrip && { arrivalFlightId: returnFlight?.id ?? '' }),
    providerId: (departureFlight ?? returnFlight)?.supplier,
    session_profilling: searchProfile,
    Passengers: passengersOf(order).map(flightPassengerToJson),
    source: 'zorvo-buyer-android-app',
    ...(newPrices
      ? {
          flightHash: newPrices.flightHash ?? 0,
          feeHash: newPrices.feeHash ?? 0,
          totalMarkup: Math.trunc(newPrices.totalMarkup ?? 0),
        }
      : { feeHash: quote?.feeHash, totalMarkup: truncated(quote?.totalMarkup) }),
    ...(insurance && { insurance: { totalPrice: Math.trunc(amountsOf(order).insurance) } }),
  }
}

/**
 * The body of a change to a bought ticket. The ids in `goods` are sent twice, at the top and
 * inside `productInfo`.
 */
function changeBody(
  order: FlightOrder,
  { service, ticket, itinerary }: TicketChange,
  { quote, newPrices }: Choice,
): JsonObject {
  const { category, contact, adults = [], children = [], babies = [] } = order
  const flight = changedFlight(order)
  const goods = { FlightID: flight?.id, itineraryId: itinerary.id }
  const ssrs = addsLuggage(order) ? newLuggage(order) : []
  // Another flight takes its markup from the new prices or else the quote, chosen as a whole: new
  // prices without a markup don't fall back to the quote's. Luggage takes the order's own.
  const markup = changesFlight(order) ? (newPrices ?? quote)?.totalMarkup : amountsOf(order).supplierMarkup
  return {
    serviceId: service.id,
    contactPhoneNumber: contact?.phone,
    contactEmail: contact?.email,
    contactName: [contact?.lastName, contact?.nameAndSubName].filter(Boolean).join(' '),
    reservationId: ticket.id,
    bankId: 0,
    source: 'zorvo-buyer-android-app',
    category: category.id,
    ...goods,
    productInfo: {
      ...goods,
      ...(changesFlight(order) && {
        departureFlight: {
          serviceClass: flight?.serviceClass,
          adultNumber: adults.length,
          childNumber: children.length,
          infantNumber: babies.length,
        },
      }),
      ...(ssrs.length > 0 && { ssrs }),
    },
    totalMarkup: truncated(markup),
    feeHash: (newPrices ?? quote)?.feeHash,
  }
}

/** The luggage that is bought now, without what the ticket already has. */
const newLuggage = (order: FlightOrder): readonly JsonObject[] =>
  passengersOf(order).flatMap((passenger: PassengerInfo) => {
    // A change concerns one way, so a bag on the other way is not looked at.
    const luggage = changesReturn(order) ? passenger.returnLuggage : passenger.departureLuggage
    if (!hasLuggage(luggage)) return []
    // `getLuggageJson` is called without `isReturn` and would say "Departure" even for the way
    // back. The type is dropped, as `itineraryId` in the body already tells the way.
    const { ItineraryType: _, ...bag } = getLuggageJson(luggage) ?? {}
    return [{ ...bag, passengerId: passenger.id }]
  })

/**
 * Keeps undefined as it is, where `Math.trunc` alone would make NaN of it; 12.9 becomes 12.
 */
const truncated = (amount: number | undefined) => (amount === undefined ? undefined : Math.trunc(amount))
