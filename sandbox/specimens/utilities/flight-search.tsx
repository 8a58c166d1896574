/*
 * Shows what a flight search can end in: cards of flights, waiting, failure and filters that leave
 * nothing, and a button that opens the search for another flight on a bought ticket. One flight,
 * one order and one ticket change are built at load, and the cards vary them. The change ties the
 * order and the button to the same bought ticket.
 */
import { CalendarDay } from '@/platform/format/calendar-day'
import { Route } from '@/platform/navigation/route'
import { BookingService } from '@/utilities/base/bookings/booking-services-api'
import { Category } from '@/utilities/base/catalogue/category'
import { openPage } from '@/utilities/base/utility-pages'
import { BoughtFlight } from '@/utilities/flight/bought-flight'
import { Flight } from '@/utilities/flight/flight'
import type { FlightOrder, TicketChange } from '@/utilities/flight/flight-order'
import { FlightCard } from '@/utilities/flight/search/flight-card'
import { LoadingPlane } from '@/utilities/flight/search/loading-plane'
import { NoFlights, WaitingFlights } from '@/utilities/flight/search/no-flights'
import { connectPhone } from '../../connect-phone'
import { emoji } from '../../pictures'
import { SpecimenButton } from '../../specimen-button'

connectPhone()

const category = Category.make({ id: 'air-ticket' })
/**
 * Counted from today, so the sample flights stay in the future whenever the sandbox is opened. The
 * times below put this day into a string before the T, so they rely on its text being an ISO date.
 */
const leaves = CalendarDay.today().plus(20)

const ticket = BoughtFlight.read({
  _id: 'F1',
  routeType: 'OneWay',
  itineraries: [
    {
      _id: 'I1',
      departureLocationCode: 'HAN',
      departureCityName: 'Hà Nội',
      arrivalLocationCode: 'DAD',
      arrivalCityName: 'Đà Nẵng',
      departureTime: `${leaves}T09:05:00`,
      arrivalTime: `${leaves}T10:25:00`,
    },
  ],
  passengers: [
    { _id: 'P1', passengerType: 0 },
    { _id: 'P2', passengerType: 0 },
  ],
})
/**
 * The cast tells the compiler that there is a first itinerary. It is the same object as in the
 * ticket, not a copy, so the two can be matched by identity.
 */
const [itinerary] = ticket.itineraries as [TicketChange['itinerary']]
/**
 * The change needs a page to satisfy its type, and an empty route fills that place here.
 */
const change: TicketChange = {
  ticket,
  itinerary,
  service: BookingService.make({ id: 2 }),
  page: new Route(null),
}

const order: FlightOrder = {
  category,
  search: {
    from: 'HAN',
    to: 'SGN',
    departure: leaves,
    isRoundTrip: false,
    isInternational: false,
    passengers: { adult: 2, child: 1, infant: 0 },
  },
}

/**
 * It leaves at 23:05 and lands at 01:10 the next day, 125 minutes later, so the card has to deal
 * with a flight over midnight. The cast lets the price detail hold just two of its fields.
 */
const flight = Flight.make({
  airline: 'VN',
  number: '207',
  airlineName: 'Vietnam Airlines',
  serviceClassName: 'Phổ thông',
  logo: emoji('lotus', { width: 72, height: 46 }),
  from: 'HAN',
  to: 'SGN',
  departureTime: `${leaves}T23:05:00`,
  arrivalTime: `${leaves.plus(1)}T01:10:00`,
  duration: 125,
  totalAmount: 3_900_000,
  modificationFee: 360_000,
  priceDetail: { totalFare: 3_210_000, totalAmount: 3_900_000 } as never,
})

/**
 * Each entry names only what differs from the plain flight. Three empty legs in transit stand for
 * two landings, and 1500 minutes are 25 hours, longer than a day. An order with a change is given
 * only to the two cards that take the place of another flight.
 */
const cards: Record<string, { flight: Flight; order?: FlightOrder; hasFees?: boolean }> = {
  'A flight': { flight },
  'Without taxes and fees; it lands twice on the way': {
    flight: { ...flight, duration: 1500, transit: [{}, {}, {}] as never },
    hasFees: false,
  },
  'Its price isn’t known': { flight: { ...flight, priceDetail: undefined } },
  'In place of a dearer one': { flight: { ...flight, totalAmount: 300_000 }, order: { ...order, change } },
  'In place of a cheaper one': { flight, order: { ...order, change } },
}

/**
 * A card is spread after the shared order and hasFees, so its own values win; hasFees={false}
 * would be lost if the spread came first.
 */
export default {
  ...Object.fromEntries(
    Object.entries(cards).map(([name, card]) => [
      name,
      <div key={name} className="-mx-16 bg-surface p-12">
        <FlightCard order={order} hasFees {...card} onTap={() => {}} onDetails={() => {}} />
      </div>,
    ]),
  ),
  'Flights are on their way': (
    <div className="-mx-16 bg-surface">
      <div className="relative h-16 bg-white">
        <LoadingPlane />
      </div>
      <WaitingFlights />
    </div>
  ),
  'The search has failed': (
    <div className="-mx-16 bg-surface pb-16">
      <NoFlights hasFailed onRetry={() => {}} onChange={() => {}} />
    </div>
  ),
  'Filters leave nothing': (
    <div className="-mx-16 bg-surface pb-16">
      <NoFlights hasFailed={false} />
    </div>
  ),
  'Another flight for a ticket': (
    <SpecimenButton onTap={() => openPage('flightOther', { change, category })}>Đổi lịch bay</SpecimenButton>
  ),
}
