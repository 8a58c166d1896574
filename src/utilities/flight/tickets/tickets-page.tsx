/*
 * Lists the flight tickets of the buyer as cards, each leading to the page of its ticket.
 * BoughtTicketsPage is given the fetching function and what to show when there are none, and calls
 * back for each ticket's card. A card joins the strip with the booking code to one row per way,
 * and a tap is tracked before the page opens.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { shortWeekdayAndDate } from '@/platform/format/date-texts'
import { BoughtTicketsPage } from '../../base/tickets/bought-tickets-page'
import { openPage } from '../../base/utility-pages'
import { airportClock, airportDay, hasDeparted } from '../airport-time'
import { type BoughtFlight, type BoughtItinerary, isIssued } from '../bought-flight'
import { flightCode } from '../flight'
import { fetchBoughtFlights } from '../flight-api'
import { trackTicket } from '../track-flights'
import { BookingCodeStrip } from './booking-code'
import { isFlown } from './is-flown'

/** All flights that the buyer has booked. */
export default function TicketsPage() {
  return (
    <BoughtTicketsPage
      fetchTickets={fetchBoughtFlights}
      picture={<ImageEx url="assets/payment/flight/no_flight.svg" width={120} height={120} />}
      emptyText="Bạn chưa có vé nào"
    >
      {(ticket) => <FlightTicketCard ticket={ticket} />}
    </BoughtTicketsPage>
  )
}

function FlightTicketCard({ ticket }: { ticket: BoughtFlight }) {
  const { id = '', pnr, itineraries, isInternational } = ticket
  const open = () => {
    trackTicket(ticket)
    void openPage('flightTicket', { id })
  }
  // The strip judges the ticket as a whole, each row just its own way: with the way out flown and
  // the return ahead, the first row is dimmed while isFlown is still false. A ticket without ways
  // gets a plain text, so that there is something to tap.
  return (
    <article className="overflow-hidden rounded-8 bg-white">
      <BookingCodeStrip pnr={pnr} isIssued={isIssued(ticket)} isFlown={isFlown(ticket)} />
      <BouncingButton
        onPressed={open}
        className="block w-full divide-y divide-line text-left"
        aria-label={`Chi tiết vé ${pnr ?? ''}`.trim()}
      >
        {itineraries.length === 0 && <span className="block p-16 text-14 text-muted">Chi tiết vé</span>}
        {itineraries.map((itinerary) => (
          <Way key={itinerary.id} itinerary={itinerary} isInternational={isInternational} />
        ))}
      </BouncingButton>
    </article>
  )
}

function Way({ itinerary, isInternational }: { itinerary: BoughtItinerary; isInternational: boolean }) {
  const { fromCity, toCity, departureTime, departureAirportName, logo } = itinerary
  const day = airportDay(departureTime)
  // The filter drops a clock or day that came out empty, so no lone dot is left beside the other.
  return (
    <span
      className={`flex gap-16 px-16 pt-12 pb-14 text-12 text-utility-ink ${hasDeparted(departureTime) ? 'bg-line opacity-60' : ''}`}
    >
      <span className="min-w-0 grow">
        <b className="block truncate text-14">
          {fromCity} → {toCity}
        </b>
        <span className="mt-4 block">
          {[airportClock(departureTime), shortWeekdayAndDate(day)].filter(Boolean).join(' · ')}
        </span>
        <span className="mt-6 block">{airportName(departureAirportName, isInternational)}</span>
      </span>
      <span className="shrink-0 text-center">
        <ImageEx url={logo} width={36} height={23} className="mx-auto mb-6" />
        {flightCode(itinerary)}
      </span>
    </span>
  )
}

/** Some names say already what they name. */
function airportName(name: string | undefined, isInternational: boolean): string {
  // Upper and lower case don't matter in this test, and a missing name gives an empty text. 'Nội
  // Bài' becomes 'Sân bay Nội Bài', or 'Sân bay quốc tế Nội Bài' on an international ticket, while
  // 'Sân bay Nội Bài' stays as it is.
  if (!name || name.toLowerCase().includes('sân bay')) return name ?? ''
  return `Sân bay ${isInternational ? 'quốc tế ' : ''}${name}`
}
