/*
 * Opens a sheet with the legs of one flight, its price and a button to take it. The legs aren't
 * part of the found flight: they are fetched by its id once the sheet is mounted, while the route,
 * duration and price come from the flight and the order and show at once. Closing with the cross
 * gives no value, so a caller has to treat anything but true as not taken.
 */
import { useEffect } from 'react'
import { BigButton } from '@/common/ui/kit/buttons'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Icon } from '@/common/ui/media/icon'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { journeyText } from '@/platform/format/time-texts'
import { useClose } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { Flight } from '../flight'
import { fetchFlightLegs } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import { fareTotal } from '../flight-search'
import { FlightLegView } from '../views/flight-leg-view'
import { priceText } from './flight-price'

/** Shows the hops of a flight; completes with true when the buyer takes it. */
export const showFlightDetails = (flight: Flight, order: FlightOrder, hasFees: boolean) =>
  showTopupActionSheet<true>(<FlightDetails flight={flight} order={order} hasFees={hasFees} />)

interface FlightDetailsProps {
  flight: Flight
  order: FlightOrder
  /**
   * Should match what the flight's card was given, as `priceText` makes both prices from it.
   */
  hasFees: boolean
}

function FlightDetails({ flight, order, hasFees }: FlightDetailsProps) {
  const close = useClose<true>()
  const legs = useOwnBloc(() => new Fetched(() => fetchFlightLegs(flight.id ?? '')))
  // Starts the first request; the retry button calls the same `load`. The promise is dropped,
  // because the outcome is read from the state of `legs`.
  useEffect(() => void legs.load(), [legs])
  const { isLoading, answer } = useBloc(legs)
  // Two or more legs need the taller sheet. Until the answer is there this isn't true, so the
  // sheet opens lower and grows with the transition.
  const hasStops = answer?.ok && answer.value.length >= 2

  // Looks for a good answer first, then for a request under way; what remains is offered as an
  // error with a retry.
  const journey = () => {
    // The departure time serves as key, since the legs of one flight leave one after another.
    if (answer?.ok) return answer.value.map((leg) => <FlightLegView key={leg.departureTime} leg={leg} />)
    return isLoading ? <LoadingIndicator /> : <ErrorLoadingPage onRetry={() => void legs.load()} />
  }
  const { from, to } = order
  // The order keeps the direction of the whole trip, so a flight that lands where the trip starts
  // is the way back. For an order from HAN to SGN, a flight to HAN swaps the two cities in the
  // heading. The check for undefined keeps two missing codes from passing as a match.
  const isBack = from?.code !== undefined && from.code === flight.to
  const [start, end] = isBack ? [to, from] : [from, to]
  return (
    <div
      className={`flex flex-col text-utility-ink transition-[height] duration-250 ${hasStops ? 'h-[90dvh]' : 'h-[66dvh] max-[321px]:h-[90dvh]'}`}
    >
      <header className="relative shrink-0 px-40 pt-18 pb-8">
        <button
          type="button"
          aria-label="Đóng"
          onClick={() => close()}
          className="absolute top-12 left-12 text-utility-muted"
        >
          <Icon name="close" className="size-30" />
        </button>
        <h2 className="text-center font-bold text-16">Chi tiết hành trình</h2>
      </header>
      <p className="mt-16 flex shrink-0 items-center gap-10 border-utility-line border-b p-16 text-14">
        {start?.cityName}
        <Icon name="chevronDown" className="size-16 -rotate-90" />
        {end?.cityName}
        <span className="ml-auto text-info">{journeyText(flight.duration)}</span>
      </p>
      <Scroller className="grow">{journey()}</Scroller>
      <footer className="flex shrink-0 items-center border-utility-line border-t p-16 pb-[calc(16px+env(safe-area-inset-bottom))]">
        <p className="grow text-12">
          <span className="text-utility-muted">{order.change ? 'Chênh lệch' : 'Tạm tính'}</span>
          <span className="flex flex-wrap items-baseline gap-x-4">
            <b className="text-16 text-primary">{priceText(flight, order, hasFees)}</b>
            <span className="text-body">/{fareTotal(order.search.passengers)} hành khách</span>
          </span>
        </p>
        <BigButton label="Chọn mua" onTap={() => close(true)} className="px-32" />
      </footer>
    </div>
  )
}
