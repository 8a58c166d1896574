/*
 * Builds an order from a ticket that was already bought, either for more luggage or for another
 * flight on one way. `luggageOrder` does the whole conversion; `otherFlightOrder` starts from its
 * result, removes the flights and the insurance, and puts back only the flight that stays. The
 * itinerary being changed decides which side each flight takes, and `keptFlight` fills the
 * opposite one.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import type { Category } from '../base/catalogue/category'
import type { Baggage } from '../base/passengers/baggage'
import type { PassengerInfo, PassengerType } from '../base/passengers/passenger-info'
import { Airport } from './airport'
import { airportDay } from './airport-time'
import { type BoughtPassenger, flightOf, isRoundTrip, isWayBack } from './bought-flight'
import type { FlightOrder, TicketChange } from './flight-order'
import type { FlightSearch } from './flight-search'
import { Insurance } from './insurance'

/** The order of more luggage for one way of a bought ticket. It has both of the ticket's flights. */
export function luggageOrder(
  change: TicketChange,
  category: Category,
  passengers: readonly BoughtPassenger[] = change.ticket.passengers,
): FlightOrder {
  const { ticket, itinerary } = change
  const { from = '', fromCity, to = '', toCity } = itinerary
  // The index counts within one type, because the filter comes first: passengers with the codes 0,
  // 1, 0 become adults 0 and 1 and child 0.
  const ofType = (code: number, type: PassengerType) =>
    passengers
      .filter(({ passengerType }) => passengerType === code)
      .map((passenger, index) => passengerOf(passenger, type, index))
  const [adults, children, babies] = [ofType(0, 'Adult'), ofType(1, 'Child'), ofType(2, 'Baby')]
  // Only the first insurance is carried over, and only by its name. Without any, the order's
  // insurance is undefined.
  const [insurance] = ticket.insurances
  // The airports are those of the changed way itself: for the way back of a trip from HAN to SGN,
  // `from` is SGN.
  return {
    category,
    change,
    from: Airport.make({ code: from, cityName: fromCity }),
    to: Airport.make({ code: to, cityName: toCity }),
    search: {
      from,
      to,
      departure: airportDay(itinerary.departureTime) ?? CalendarDay.today(),
      isRoundTrip: isRoundTrip(ticket),
      isInternational: ticket.isInternational,
      passengers: { adult: adults.length, child: children.length, infant: babies.length },
    },
    ...keptFlight(change),
    [isWayBack(itinerary) ? 'returnFlight' : 'departureFlight']: flightOf(itinerary),
    adults,
    children,
    babies,
    contact: contactOf(change),
    insurance: insurance && Insurance.make({ name: insurance.name }),
  }
}

/**
 * The order of another flight in place of one way of a bought ticket, as the form asks for it. The buyer's pick fills
 * the flight that is missing.
 */
export function otherFlightOrder(
  change: TicketChange,
  form: Pick<FlightOrder, 'category' | 'from' | 'to' | 'config'> & Pick<FlightSearch, 'departure'>,
): FlightOrder {
  const { category, from, to, config, departure } = form
  // The spread keeps whatever isn't named here, so both flights must be taken out by name.
  // Otherwise the flight to be replaced would look like one already picked.
  const {
    search,
    departureFlight: _,
    returnFlight: __,
    insurance: ___,
    ...order
  } = luggageOrder(change, category)
  // An airport that the form lacks leaves the ticket's code in the search. `keptFlight` comes back
  // in because the lines above removed it, too.
  return {
    ...order,
    from,
    to,
    config,
    search: { ...search, from: from?.code ?? search.from, to: to?.code ?? search.to, departure },
    ...keptFlight(change),
  }
}

/** The flight of a round trip that stays as it is. */
function keptFlight({
  ticket,
  itinerary,
}: TicketChange): Pick<FlightOrder, 'departureFlight' | 'returnFlight'> {
  // False for a one-way ticket, and undefined if no other itinerary is found; both lead to an
  // empty object, which adds nothing when spread.
  const kept = isRoundTrip(ticket) && ticket.itineraries.find(({ id }) => id !== itinerary.id)
  // The sides are crossed on purpose: changing the 'Return' itinerary keeps the other one as
  // `departureFlight`.
  return kept ? { [isWayBack(itinerary) ? 'departureFlight' : 'returnFlight']: flightOf(kept) } : {}
}

function contactOf({ ticket: { contact } }: TicketChange): PassengerInfo {
  // A ticket without a contact gives a contact with empty texts, not undefined.
  const { lastName = '', firstName = '', phone = '', email = '', title = '' } = contact ?? {}
  return { label: 'Adult', lastName, nameAndSubName: firstName, phone, email, title }
}

function passengerOf(passenger: BoughtPassenger, label: PassengerType, index: number): PassengerInfo {
  const { id, lastName = '', firstName = '', title = '', birthday, luggage } = passenger
  const bagOf = (way: string): Baggage | undefined => {
    // No luggage for this way stays undefined, while luggage without an amount counts as 0.
    const bag = luggage.find(({ itineraryType }) => itineraryType === way)
    // Without an id: it was paid for, and isn't bought again.
    return bag && { name: bag.name ?? '', amount: bag.amount ?? 0 }
  }
  return {
    label,
    index,
    id,
    lastName,
    nameAndSubName: firstName,
    title,
    birthday,
    departureLuggage: bagOf('Departure'),
    returnLuggage: bagOf('Return'),
  }
}
