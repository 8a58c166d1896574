/*
 * Adds up what an order costs and words the rows of its fees. `amountsOf` sums fares, luggage,
 * insurance and markup over the flights and passengers, counting whatever is missing as 0, so a
 * half-filled order has amounts, too. An order with a `change` gets its total from the changed
 * flight instead of the ticket prices. `feeRows` reuses the markup found there unless newer prices
 * are given.
 */
import type { ProductFee } from '@/common/payment/fees'
import type { DataError } from '@/common/payment/transaction'
import { isNotEmpty } from '@/platform/format/empty'
import { formatCurrencyD } from '@/platform/format/money'
import type { Baggage } from '../base/passengers/baggage'
import type { Flight } from './flight'
import { changedFlight, changesReturn, type FlightOrder, passengersOf, wayBackOf } from './flight-order'

/** What an order costs before the payment's own fee, in đồng. */
export function amountsOf(order: FlightOrder) {
  const { adults = [], children = [], babies = [], departureFlight, insurance, change } = order
  const wayBack = wayBackOf(order)
  const flights = [departureFlight, wayBack]
  const passengers = passengersOf(order)

  const adultFare = sum(flights, (flight) => fareOf(flight, 'adult'))
  const childFare = sum(flights, (flight) => fareOf(flight, 'child'))
  const infantFare = sum(flights, (flight) => fareOf(flight, 'infant'))
  const tickets = sum(flights, (flight) => flight?.totalAmount)

  // A change concerns one way, so only that way's luggage is charged; a new order counts both.
  const [isOnWayThere, isOnWayBack] = change ? [!changesReturn(order), changesReturn(order)] : [true, true]
  const departureLuggage = isOnWayThere ? sum(passengers, (one) => priceOf(one.departureLuggage)) : 0
  const returnLuggage = isOnWayBack ? sum(passengers, (one) => priceOf(one.returnLuggage)) : 0
  const luggage = departureLuggage + returnLuggage

  // The presence of a flight back chooses the rate. A round-trip price of 50,000 for 3 passengers
  // makes 150,000.
  const insurancePerPassenger = (wayBack ? insurance?.price?.roundTrip : insurance?.price?.oneWay) ?? 0
  const totalInsurance = insurancePerPassenger * passengers.length

  const supplierMarkup = sum(changesReturn(order) ? [departureFlight, order.returnFlight] : flights, markupOf)
  // All three are 0 without a change. With an amount of 1,500,000, a fee of 300,000 and a markup
  // of 50,000, the difference is 1,150,000; the total adds the fee and markup again as parts of
  // their own.
  const { totalAmount = 0, modificationFee = 0, totalMarkup = 0 } = (change && changedFlight(order)) ?? {}
  /** What the new flight costs more than the old one. */
  const difference = totalAmount - modificationFee - totalMarkup

  return {
    /** Of one passenger, with taxes, for all flights. */
    adultFare,
    childFare,
    infantFare,
    adults: adultFare * adults.length,
    children: childFare * children.length,
    babies: infantFare * babies.length,
    tickets,
    departureLuggage,
    returnLuggage,
    luggage,
    insurancePerPassenger,
    insurance: totalInsurance,
    supplierMarkup,
    modificationFee,
    difference,
    total: change
      ? difference + modificationFee + supplierMarkup + luggage
      : tickets + luggage + totalInsurance,
  }
}

/** The rows of the fee: what the ticket's supplier takes, and what the payment costs. */
export function feeRows(
  order: FlightOrder,
  quote: ProductFee,
  newPrices?: DataError,
): ReadonlyMap<string, string> {
  // `newPrices` replaces the quote as a whole: a fee that it lacks counts as 0 and isn't looked up
  // in the quote.
  const { serviceFee = 0, spFee = 0 } = newPrices ?? quote
  const markup = newPrices ? (newPrices.supplierFee ?? 0) : amountsOf(order).supplierMarkup
  return new Map([
    ['Phí xuất vé', formatCurrencyD(markup + serviceFee)],
    ['Phí giao dịch', spFee > 0 ? formatCurrencyD(spFee) : 'Miễn phí'],
  ])
}

/** Fare and tax of one passenger. */
export function fareOf(flight: Flight | undefined, type: 'adult' | 'child' | 'infant'): number {
  return (flight?.[`${type}Fare`] ?? 0) + (flight?.[`${type}Tax`] ?? 0)
}

/** Luggage that a bought ticket has already bears no id: it was paid for. */
const priceOf = (luggage: Baggage | undefined) => (isNotEmpty(luggage?.id) ? luggage?.amount : 0)

const markupOf = (flight: Flight | undefined) => flight?.totalMarkup

/**
 * An undefined amount must become 0 here, or the whole sum would turn into NaN.
 */
const sum = <T>(items: readonly T[], amount: (item: T) => number | undefined): number =>
  items.reduce((total, item) => total + (amount(item) ?? 0), 0)
