/*
 * Lists the luggage of all passengers, adults before children, once for the way out and, on a
 * round trip, once for the way back. It stores nothing: bags are read from the order, and a tap
 * goes to `onPick`.
 */
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import type { LuggageOffer } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import { WayLuggage } from '../views/way-luggage'
import type { Way } from './chosen-extras'

interface LuggageCardProps {
  order: FlightOrder
  /** One for each way. */
  offers: readonly LuggageOffer[]
  onPick: (passenger: PassengerInfo, way: Way, offer: LuggageOffer) => void
}

/** The luggage for a new order. */
export function LuggageCard({ order, offers, onPick }: LuggageCardProps) {
  const { search, adults = [], children = [] } = order
  const { from, to, isRoundTrip } = search
  // Told apart by position only, the way out first. A way without an offer gets no row.
  const [there, back] = offers
  // `way` names both the bag that is shown and the one `onPick` is to change, so the two stay
  // together.
  const rows = (title: string, way: Way, offer: LuggageOffer) => (
    <WayLuggage
      title={title}
      offer={offer}
      passengers={[...adults, ...children]}
      bagOf={(passenger) => passenger[way]}
      onPick={(passenger) => onPick(passenger, way, offer)}
    />
  )
  return (
    <section
      aria-label="Hành lý ký gửi"
      className="overflow-hidden rounded-4 bg-white text-14 text-utility-ink"
    >
      <h2 className="border-utility-line border-b p-12 font-bold">Hành lý ký gửi</h2>
      {there && rows(`Chiều đi: ${from}-${to}`, 'departureLuggage', there)}
      {isRoundTrip && back && rows(`Chiều về: ${to}-${from}`, 'returnLuggage', back)}
    </section>
  )
}
