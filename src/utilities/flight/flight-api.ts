import { goodsClient } from '@/common/services/goods-client'
import { tirselTokenForApiDomain, tirselUserTokenForApiDomain } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { isNotEmpty } from '@/platform/format/empty'
import { segment } from '@/platform/http/address'
import { required } from '@/platform/json/field-kinds'
import { list, maybe, or, strict, text } from '@/platform/json/fields'
import { readList } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'
import { ok } from '@/platform/result/result'
import { setting } from '@/platform/settings/setting'
import { Baggage, noBaggage } from '../base/passengers/baggage'
import { type PassengerInfo, SavedPassenger } from '../base/passengers/passenger-info'
import { BoughtFlight } from './bought-flight'
import { Flight, FoundFlights } from './flight'
import { FlightConfig } from './flight-config'
import { FareRules, FlightLeg } from './flight-leg'
import { type FlightOrder, wayBackOf } from './flight-order'
import type { FlightSearch } from './flight-search'
import { Insurance } from './insurance'

const authorized = async () => ({ Authorization: tirselTokenForApiDomain(await payingUser()) })

/** The service is given the same profile for a search and for the order that follows. */
export const searchProfile = setting('flights.searchProfile', 'Vb3NsKe9Gd2LtYq7Hw5P1627093358142')
const changeProfile = setting('flights.changeProfile', 'Rk8QwZt3Mv6JpXa2Ny_E1490327719345')

/** Searches flights; with the flight there that was chosen, the answer tells what it costs now. */
export const searchFlights = async (search: FlightSearch, departureFlightId?: string) =>
  goodsClient.post(
    'flight/4.0/airs/search',
    {
      ...search.passengers,
      fromLocation: search.from,
      toLocation: search.to,
      roundType: search.isRoundTrip ? 'RoundTrip' : 'OneWay',
      departureDate: dayText(search.departure),
      session_profilling: searchProfile,
      departureFlightId: departureFlightId ?? null,
      ...(search.isRoundTrip && { returnDate: dayText(search.return) }),
    },
    { as: FoundFlights, timeout: 120_000, headers: await authorized() },
  )

const OtherFlights = record({
  currentFlight: required(strict.one(record({ totalAmount: strict.int() }))),
  flights: required(strict.rows(Flight)),
})

/** The flights to which one way of a bought ticket can be changed, and what the present one is worth. */
export const searchOtherFlights = (
  { from, to, departure }: Pick<FlightSearch, 'from' | 'to' | 'departure'>,
  { reservationId, itineraryId }: { reservationId: string; itineraryId: string },
) =>
  goodsClient.post(
    `flight/4.0/reservations/${segment(reservationId)}/itineraries/${segment(itineraryId)}/search_flights`,
    {
      departureDate: dayText(departure),
      toLocation: to,
      fromLocation: from,
      session_profilling: changeProfile,
    },
    { as: OtherFlights, timeout: 120_000 },
  )

/** The hops of a flight. */
export const fetchFlightLegs = (flightId: string) =>
  goodsClient.post('flight/4.0/airs/flight_details', { flightId }, { as: or(strict.list(FlightLeg), []) })

/** The conditions of an order's fares. */
export const fetchFareRules = async (order: FlightOrder) =>
  goodsClient.post('flight/4.0/airs/fare_rules', flightIds(order), {
    as: or(strict.list(FareRules), []),
    headers: await authorized(),
  })

/** The luggage that can be bought for one way, the cheapest first. */
export const LuggageOffer = record({
  from: strict.text('DepartureLocation'),
  to: strict.text('ArrivalLocation'),
  options: { ...strict.rows(Baggage, 'Baggages'), read: readOptions },
  note: maybe.text(),
  /** There is nothing to choose: the first option's name says why. */
  isEmpty: maybe.bool('EmptyBaggage'),
})
export type LuggageOffer = Of<typeof LuggageOffer>

function readOptions(value: unknown): readonly Baggage[] | undefined {
  const options = strict
    .rows(Baggage)
    .read(value)
    ?.toSorted((one, other) => (one.amount ?? 0) - (other.amount ?? 0))
  // The first one comes with every seat. If an option can't be read, it may be the one that was free.
  return options && options.length < readList(value).length ? [noBaggage, ...options] : options
}

const LuggageOffers = required(strict.list(LuggageOffer))

/** The luggage for a new order, one offer for each way. What is free comes with it. */
export const fetchLuggage = async (order: FlightOrder) =>
  goodsClient.post(
    'flight/4.0/airs/ssrs',
    { ...flightIds(order), includeDefault: true },
    { as: LuggageOffers, headers: await authorized() },
  )

/** The luggage that can still be bought for one way of a bought ticket. */
export const fetchMoreLuggage = (reservationId: string, itineraryId: string) =>
  goodsClient.get(
    `flight/4.0/reservations/${segment(reservationId)}/itineraries/${segment(itineraryId)}/ssrs`,
    { as: LuggageOffers },
  )

/** What the service knows of the buyer: past searches, saved passengers, offers. */
export const fetchFlightConfig = async () =>
  goodsClient.get('flight/4.0/users/configs', {
    as: FlightConfig,
    headers: { Authorization: tirselUserTokenForApiDomain(await payingUser()) },
  })

/** A country that issues identity documents. */
export const Country = record({
  areaCode: text(),
  countryCode: text(),
  countryEngName: text(),
  countryName: text(),
})
export type Country = Of<typeof Country>

/** The countries whose documents an airline takes. */
export async function fetchCountries({ airline, supplierType }: Pick<Flight, 'airline' | 'supplierType'>) {
  const answer = await goodsClient.get('flight/v5/airs/countries', {
    query: { airlineType: airline, supplierType },
    as: record({ countries: list(Country) }),
  })
  return answer.ok ? ok(answer.value.countries) : answer
}

/** The insurance that is offered, and the codes of the airports between which it counts. */
export const fetchInsurance = async () =>
  goodsClient.get('flight/4.0/insurances/configs', {
    as: record({
      option: strict.one(Insurance),
      supportedAirports: or(strict.rows(strict.text()), []),
    }),
    headers: await authorized(),
  })

/** The tickets that the buyer has. */
export const fetchBoughtFlights = async () =>
  goodsClient.post(
    'flight/4.0/airs/booking_history',
    {},
    { as: or(strict.rows(BoughtFlight), []), headers: await authorized() },
  )

export const fetchBoughtFlight = async (id: string) =>
  goodsClient.get(`flight/4.0/airs/booking_history/${segment(id)}`, {
    as: BoughtFlight,
    headers: await authorized(),
  })

/**
 * Saves a passenger for later bookings, or changes the saved one with that id. The birthday goes out as noon in Vietnam,
 * so that no zone makes it another day.
 */
export const savePassenger = (passenger: PassengerInfo) => {
  const { _id, firstName, lastName, type, email, phone, gender } = SavedPassenger.write(passenger)
  const { birthday } = passenger
  return goodsClient.put(
    'flight/4.0/users/passengers',
    {
      _id: _id ?? '',
      firstName,
      lastName,
      type: type ?? '',
      email: email ?? '',
      phone: phone ?? '',
      gender: gender ?? '',
      dob: birthday ? `${birthday}T12:00:00+07:00` : '',
    },
    { as: SavedPassenger },
  )
}

export const deletePassenger = ({ id, nameAndSubName, lastName }: PassengerInfo) =>
  goodsClient.post('flight/4.0/users/deletePassenger', { _id: id, firstName: nameAndSubName, lastName })

function flightIds(order: FlightOrder) {
  const departureFlightId = order.departureFlight?.id
  const arrivalFlightId = wayBackOf(order)?.id
  return {
    ...(isNotEmpty(departureFlightId) && { departureFlightId }),
    ...(isNotEmpty(arrivalFlightId) && { arrivalFlightId }),
  }
}

const dayText = (day: CalendarDay | undefined) => day?.toString() ?? '1990-01-01'
