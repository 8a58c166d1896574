/*
 * Draws one found flight as a card: airline and flight code on top, then both ends with their
 * local times, the way between them and the price. The order supplies the context, as it tells how
 * many passengers the price covers and whether a bought flight is being changed. The number of
 * stops is one less than the hops, so three hops read as two stops, and a flight with one hop or
 * none listed reads as direct.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { journeyText } from '@/platform/format/time-texts'
import { airportClock } from '../airport-time'
import { type Flight, flightCode } from '../flight'
import type { FlightOrder } from '../flight-order'
import { fareTotal } from '../flight-search'
import { priceText } from './flight-price'

interface FlightCardProps {
  flight: Flight
  order: FlightOrder
  /**
   * Handed on to `priceText`, as is the order, so the card does no sums of its own.
   */
  hasFees: boolean
  /**
   * Called from the whole upper part, which is one large button.
   */
  onTap: () => void
  /**
   * Has a button of its own below the large one, since buttons can't be nested in HTML; a tap on
   * it therefore doesn't call `onTap` too.
   */
  onDetails: () => void
}

/** A flight with its price for all passengers; for a change of flight, with what it costs on top. */
export function FlightCard({ flight, order, hasFees, onTap, onDetails }: FlightCardProps) {
  const { logo, airlineName, serviceClassName = '', event } = flight
  // The card shrinks only while the button that is its first child is pressed, so that button has
  // to stay first and a direct child. The picture of a promotion lets taps through, as it is laid
  // over the card's lower corner.
  return (
    <article className="relative rounded-4 bg-white text-utility-ink transition-transform duration-70 has-[>button:first-child:active]:scale-95">
      <button type="button" onClick={onTap} className="block w-full text-left">
        <span className="flex items-center gap-6 border-utility-line border-b px-12 py-8 text-14">
          {logo && <ImageEx url={logo} width={39} height={24} fit="contain" className="shrink-0" />}
          <span className="min-w-0 grow truncate font-medium">{airlineName}</span>
          <span className="max-w-3/5 shrink-0 truncate text-utility-muted">
            {flightCode(flight)} / {serviceClassName}
          </span>
        </span>
        <span className="flex items-start px-12 pt-16">
          <End code={flight.from} time={flight.departureTime} />
          <Way flight={flight} />
          <End code={flight.to} time={flight.arrivalTime} />
          <span className="ml-8 shrink-0 grow text-right">
            {order.change && <span className="mb-2 block text-11 text-muted">Chênh lệch</span>}
            <b className="block whitespace-nowrap text-18 text-primary leading-22">
              {priceText(flight, order, hasFees)}
            </b>
            <span className="mt-2 block text-11 text-muted">
              /{fareTotal(order.search.passengers)} hành khách
            </span>
          </span>
        </span>
      </button>
      <div className="flex h-32 items-center justify-center">
        <button type="button" onClick={onDetails} className="px-16 py-8 text-12 text-info">
          Xem chi tiết
        </button>
        {event?.appImage && (
          <ImageEx
            url={event.appImage}
            width={80}
            height={20}
            fit="contain"
            className="pointer-events-none absolute right-12"
          />
        )}
      </div>
    </article>
  )
}

/**
 * One end of the flight. The time is shown by that airport's own clock, so the difference between
 * the two ends needn't equal the duration.
 */
const End = ({ code, time }: { code: string | undefined; time: string | undefined }) => (
  <span className="shrink-0 text-14">
    {code}
    <b className="block text-18">{airportClock(time)}</b>
  </span>
)

/** How long it takes, and how often it lands on the way. */
const Way = ({ flight: { duration, transit = [] } }: { flight: Flight }) => (
  <span className="mx-8 min-w-50 shrink basis-70 text-center text-11 text-utility-muted">
    {journeyText(duration)}
    <span className="my-4 flex items-center">
      <span className="h-1 grow bg-utility-ink/80" />
      <span className="size-7 rounded-full border border-[#979797] bg-[#d8d8d8]" />
    </span>
    <span className="block whitespace-nowrap">
      {transit.length >= 2 ? `${transit.length - 1} điểm dừng` : 'Bay thẳng'}
    </span>
  </span>
)
