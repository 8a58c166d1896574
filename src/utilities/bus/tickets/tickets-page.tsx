/*
 * Lists the buyer's bus tickets and opens one when it is tapped. The shared page of bought tickets
 * gets the function that fetches them, a picture and a text for the empty list, and calls back to
 * draw each ticket. A ticket shows its code above and its first trip below, and turns pale once
 * the coach has left.
 */
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { shortWeekdayAndDate } from '@/platform/format/date-texts'
import { DateTime } from '@/platform/format/date-time'
import { isNotEmpty } from '@/platform/format/empty'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import { BoughtTicketsPage } from '../../base/tickets/bought-tickets-page'
import { openPage } from '../../base/utility-pages'
import { BusSign } from '../bus-sign'
import type { BusTicket, TicketTrip } from '../bus-tickets'
import { CopyButton } from './booking-code'
import { fetchTickets } from './tickets-api'

/** All tickets that the buyer has. */
export default function TicketsPage() {
  return (
    <BoughtTicketsPage
      fetchTickets={fetchTickets}
      picture={<BusSign className="size-96 text-faint" />}
      emptyText="Bạn chưa có vé nào"
    >
      {(ticket) => <Ticket ticket={ticket} />}
    </BoughtTicketsPage>
  )
}

function Ticket({ ticket: { id, ticketCode, itineraries } }: { ticket: BusTicket }) {
  const [trip] = itineraries
  // With a departure at 08:00 the ticket is over from 09:00 on. Without a trip or a departure date
  // it never is.
  const isOver = hasLeft(trip)
  // The copy button lies in the header, outside the button that opens the ticket, so copying
  // doesn't open it and no button is nested in another. A filter turns the icon white on blue; the
  // grey header of a past trip keeps it dark.
  return (
    <article className={`overflow-hidden rounded-8 bg-white ${isOver ? 'opacity-60' : ''}`}>
      <header
        className={`flex h-44 items-center justify-between pl-16 font-medium text-16 ${isOver ? 'bg-faint text-ink' : 'bg-[#1f90e8] text-white'}`}
      >
        <span className="truncate">Mã đặt chỗ: {ticketCode || 'Đang xử lý'}</span>
        {ticketCode && <CopyButton code={ticketCode} className={isOver ? '' : 'brightness-0 invert'} />}
      </header>
      <BouncingButton
        onPressed={() => void openPage('busTicket', { id: String(id) })}
        label={`Chi tiết vé ${ticketCode ?? ''}`.trim()}
        className="block w-full text-left"
      >
        {trip ? <Trip trip={trip} /> : <span className="block p-16 text-14 text-muted">Chi tiết vé</span>}
      </BouncingButton>
    </article>
  )
}

/**
 * Built of spans alone because it lies within a button, where HTML allows no block elements such
 * as div or p.
 */
const Trip = ({ trip }: { trip: TicketTrip }) => (
  <span className="flex gap-16 p-16 text-12 text-utility-ink">
    <span className="min-w-0 grow">
      <b className="block text-14">
        {[trip.departureCityName, trip.arrivalCityName].filter(isNotEmpty).join(' → ')}
      </b>
      {trip.departureDate && (
        <span className="mt-8 block text-14">
          <b>{hoursAndMinutes(trip.departureDate)} · </b>
          {shortWeekdayAndDate(trip.departureDate)}
        </span>
      )}
      <span className="mt-8 block">Điểm đón: {trip.pickup ?? trip.transfer}</span>
    </span>
    <span className="flex w-3/10 shrink-0 flex-col items-center text-center text-muted">
      <BusSign className="size-28" />
      <span className="line-clamp-2">{trip.companyName}</span>
    </span>
  </span>
)

/** A coach may still be on its way to the stop for an hour. */
const hasLeft = ({ departureDate }: Partial<TicketTrip> = {}) =>
  departureDate !== undefined && departureDate <= DateTime.now().minus({ hours: 1 })
