import { useBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { openPage } from '../../base/utility-pages'
import type { Flight } from '../flight'
import type { FlightOrder } from '../flight-order'
import { trackDetails, trackPick } from '../track-flights'
import { FlightCard } from './flight-card'
import { showFlightDetails } from './flight-details'
import { type FlightList, shownFlights } from './flight-list'
import { NoFlights, WaitingFlights } from './no-flights'

interface FlightResultsProps {
  list: FlightList
  /** A flight there is chosen: those back stand in its list's place. */
  onWayBack: () => void
  /** To another search. */
  onLeave: () => void
}

/** The flights that were found. With the last one that is picked, the order goes on. */
export function FlightResults({ list, onWayBack, onLeave }: FlightResultsProps) {
  const state = useBloc(list)
  const { order, isWayBack, status, flights, hasFees } = state
  const goOn = useOneAtATime((chosen: FlightOrder) =>
    openPage(chosen.change ? 'flightPayment' : 'flightPassengers', { order: chosen }),
  )
  const pick = (flight: Flight, index: number, source: 'listing' | 'modal') => {
    if (!order.change) trackPick(flight, order, { index, source, isWayBack })
    const chosen = list.pick(flight)
    if (chosen) goOn(chosen)
    else onWayBack()
  }
  const showDetails = useOneAtATime(async (flight: Flight, index: number) => {
    trackDetails(flight, order, { index })
    if (await showFlightDetails(flight, order, hasFees)) pick(flight, index, 'modal')
  })

  if (status === 'starting' || status === 'loading') return <WaitingFlights />
  const shown = shownFlights(state)
  if (shown.length === 0) {
    return (
      <NoFlights
        hasFailed={status === 'failed'}
        // What the buyer's own filters hide isn't found by another search.
        {...(flights.length === 0 && { onRetry: () => void list.start(), onChange: onLeave })}
      />
    )
  }
  return (
    <ul
      key={String(isWayBack)}
      ref={settle}
      aria-label="Chuyến bay"
      className="flex flex-col gap-12 px-12 pt-12"
    >
      {shown.map((flight, index) => (
        <li key={flight.id ?? index}>
          <FlightCard
            flight={flight}
            order={order}
            hasFees={hasFees}
            onTap={() => pick(flight, index, 'listing')}
            onDetails={() => showDetails(flight, index)}
          />
        </li>
      ))}
    </ul>
  )
}

/** The second of two quick taps on a flight there would choose one back. */
function settle(list: HTMLElement | null): undefined | (() => void) {
  if (!list) return undefined
  list.inert = true
  return after(300, () => {
    list.inert = false
  })
}
