/*
 * Connects the strip of days to the list of flights. It follows the list's state, swaps the
 * airports for the way back, and sends a chosen day to `list.selectDay`. The key joins route and
 * way, so a change of either starts a fresh strip.
 */
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { CalendarDay } from '@/platform/format/calendar-day'
import { useBloc } from '@/platform/state/use-bloc'
import { DayStrip } from '../../base/dates/day-strip'
import { airportDay } from '../airport-time'
import type { FlightList, FlightListState } from './flight-list'

/** Other days for the way on show, with their prices. */
export function FlightDays({ list, page }: { list: FlightList; page: ScrollController }) {
  const state = useBloc(list)
  const { order, isWayBack, status } = state
  const { from, to, ...days } = order.search
  return (
    <DayStrip
      key={`${from} ${to} ${isWayBack}`}
      categoryId={order.category.id ?? ''}
      from={isWayBack ? to : from}
      to={isWayBack ? from : to}
      selected={status === 'starting' ? undefined : isWayBack ? days.return : days.departure}
      {...boundsOf(state)}
      onSelect={(day) => void list.selectDay(day)}
      page={page}
    />
  )
}

/** A flight back doesn't leave before the one there, nor that after it. */
function boundsOf({ order, isWayBack }: FlightListState): { first?: CalendarDay; last?: CalendarDay } {
  const { search, change, departureFlight, returnFlight } = order
  if (!change) {
    // A one-way search may still carry an earlier return day, so the day alone must not set a
    // bound.
    if (!search.isRoundTrip || !search.return) return {}
    return isWayBack ? { first: search.departure } : { last: search.return }
  }
  const [there, back] = [departureFlight, returnFlight].map((flight) => airportDay(flight?.departureTime))
  // A flight there of today or earlier sets no lower bound. With one there on 10 May, still ahead,
  // and one back on 15 May, the choice runs from 10 to 15 May.
  return { ...(there && there > CalendarDay.today() && { first: there }), ...(back && { last: back }) }
}
