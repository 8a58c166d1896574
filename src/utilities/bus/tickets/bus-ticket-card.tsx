/*
 * Draws a bought ticket as one card: a blue header with the two cities, the facts of the trip, a
 * dashed divider and the contact who booked. The ticket comes in whole as a prop, and its first
 * itinerary feeds the header and the trip's part. Values that may be missing are filtered before
 * they are joined, so no separator is left hanging. Nothing is fetched or kept here, so a page and
 * a payment result can both show it.
 */
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'
import { shortWeekdayAndDate } from '@/platform/format/date-texts'
import { isNotEmpty } from '@/platform/format/empty'
import { hoursAndMinutes, hoursText } from '@/platform/format/time-texts'
import { BusSign } from '../bus-sign'
import type { BusTicket, TicketTrip } from '../bus-tickets'
import { Fact, Note } from '../fact'

/** A bought ticket: the trip, and who booked it. */
export function BusTicketCard({ ticket }: { ticket: BusTicket }) {
  // An empty list gives undefined. Then header, trip and divider are all left out, and the white
  // box rounds its upper corners itself, which otherwise the header does.
  const [trip] = ticket.itineraries
  return (
    <article className="text-14 text-utility-ink">
      {trip && (
        <header className="flex items-center gap-12 rounded-t-8 bg-[#1f90e8] px-16 py-10 font-medium text-16 text-white">
          <BusSign className="size-24" />
          <h2 className="truncate">
            {[trip.departureCityName, trip.arrivalCityName].filter(isNotEmpty).join(' - ')}
          </h2>
        </header>
      )}
      <div className={`bg-white ${trip ? 'rounded-b-8' : 'rounded-8'}`}>
        {trip && <Trip trip={trip} />}
        {trip && <TicketDividePainter lineColor="#cecece" circleColor="var(--color-line)" skipDashes={3} />}
        <section className="px-16 pt-16 pb-12">
          <h3 className="mb-4 font-bold">Thông tin người đặt vé</h3>
          <dl className="divide-y divide-line *:py-8">
            <Fact name="Họ và tên">
              {[ticket.contactLastName, ticket.contactFirstName].filter(isNotEmpty).join(' ')}
            </Fact>
            <Fact name="Số điện thoại">{ticket.contactPhoneNumber}</Fact>
            <Fact name="Email">{ticket.contactEmail}</Fact>
            {ticket.customerIdNumber && <Fact name="Số CMND/Thẻ căn cước">{ticket.customerIdNumber}</Fact>}
            <Note>{ticket.note}</Note>
          </dl>
        </section>
      </div>
    </article>
  )
}

/**
 * Facts of the trip below its times. Boarding and leaving are each put together from a time and a
 * place.
 */
function Trip({ trip }: { trip: TicketTrip }) {
  // Time and place fall back separately, each to its transfer counterpart when it is null or
  // undefined. With a time of 07:30 and the place "Bến xe" the line reads "07:30 Bến xe"; with one
  // of them missing, the other stands alone.
  const pickup = [trip.pickupTime ?? trip.transferTime, trip.pickup ?? trip.transfer]
  const dropOff = [
    trip.dropOffPointTime ?? trip.arriveTransferTime,
    trip.dropOffInfo ?? trip.dropOffTransferInfo,
  ]
  return (
    <div className="px-16">
      <Times trip={trip} />
      {trip.description && <p className="pb-8 text-12 text-muted italic">{trip.description}</p>}
      <dl className="divide-y divide-line border-line border-t *:py-8">
        <Fact name="Điểm đón">{pickup.filter(isNotEmpty).join(' ')}</Fact>
        <Fact name="Điểm trả">{dropOff.filter(isNotEmpty).join(' ')}</Fact>
        <Fact name="Nhà xe">{trip.companyName}</Fact>
        <Fact name="Loại xe">{trip.seatTypeName}</Fact>
        <Fact name="Số lượng ghế">{trip.ticket}</Fact>
        <Fact name="Vị trí ghế">{trip.seatPosition}</Fact>
      </dl>
    </div>
  )
}

/**
 * Departure stands left and arrival right, with the duration on the line between them. A duration
 * of 0 or none puts a non-breaking space there, which keeps the height of the line. The dates
 * below follow the same order.
 */
const Times = ({ trip: { departureDate, arrivalDate, duration } }: { trip: TicketTrip }) => (
  <div className="py-16">
    <div className="flex items-center gap-16 font-bold text-18">
      {hoursAndMinutes(departureDate)}
      <span className="relative grow border-line-strong border-b pb-2 text-center font-normal text-11 text-muted before:absolute before:-bottom-3 before:-left-3 before:size-5 before:rounded-full before:border before:border-line-strong before:bg-white after:absolute after:-right-3 after:-bottom-3 after:size-5 after:rounded-full after:border after:border-line-strong after:bg-white">
        {duration ? hoursText(duration) : '\u00a0'}
      </span>
      {hoursAndMinutes(arrivalDate)}
    </div>
    <div className="mt-4 flex justify-between text-11 text-muted">
      {[departureDate, arrivalDate].map((date, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always two
        <span key={place}>{shortWeekdayAndDate(date, { longText: false })}</span>
      ))}
    </div>
  </div>
)
