/*
 * Lists the buyer's bookings, each as a card with its status above its ways. `BoughtTicketsPage`
 * is given the fetching and the empty state, and calls back here for each booking. A tap on a way
 * opens its ticket page with the itinerary already at hand, so that page needn't fetch the booking
 * again.
 */
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BoughtTicketsPage } from '../../base/tickets/bought-tickets-page'
import { openPage } from '../../base/utility-pages'
import { hasLeft, trainOf } from '../train-itinerary'
import { TrainRow } from '../train-row'
import { fetchBookings, type TrainBooking } from './bookings-api'

/** The trains that the buyer has booked. */
export default function TicketsPage() {
  return (
    <BoughtTicketsPage
      fetchTickets={fetchBookings}
      picture={<ImageEx url="assets/payment/train/no_train.svg" width={120} height={120} />}
      emptyText="Bạn chưa có vé tàu nào"
    >
      {(booking) => <BookingCard booking={booking} />}
    </BoughtTicketsPage>
  )
}

function BookingCard({ booking: { status, itineraries } }: { booking: TrainBooking }) {
  // An unknown or missing status leaves both undefined: the card then has no text, no dot and no
  // colour of its own.
  const { text, color } = statuses.get(status ?? '') ?? {}
  // The way there comes first.
  const ways = itineraries.toSorted((one, other) => Number(!one.isDeparture) - Number(!other.isDeparture))
  // Each way fades once its own train has left, but the status line only when all have. With the
  // way there gone and the way back to come, one row is grey and the heading keeps its colour.
  return (
    <article className="overflow-hidden rounded-8 bg-white">
      <p
        className={`flex h-40 items-center gap-8 px-16 font-medium text-14 ${ways.every(hasLeft) ? gone : ''}`}
        style={{ color }}
      >
        {text && <span className="size-8 rounded-full bg-current" />}
        {text}
      </p>
      {ways.map((itinerary, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a booking's ways stay as they are
        <div key={place} className={hasLeft(itinerary) ? gone : ''}>
          <DashedLineDivider />
          <TrainRow train={trainOf(itinerary)} onTap={() => void openPage('trainTicket', { itinerary })} />
        </div>
      ))}
    </article>
  )
}

const gone = 'bg-line opacity-60 grayscale'

const statuses = new Map([
  ['success', { text: 'Đặt vé thành công', color: '#54c173' }],
  ['inprocess', { text: 'Đang xử lý đặt vé', color: '#4a90e2' }],
  ['fail', { text: 'Đặt vé thất bại', color: '#e5101d' }],
])
