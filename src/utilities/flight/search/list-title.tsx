/*
 * Shows the route, day and number of passengers of a search as a button that opens or closes the
 * panel below. It keeps no state: the order and the way on show decide the texts, and the parent
 * decides whether the panel is open.
 */
import { Icon } from '@/common/ui/media/icon'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayName } from '@/platform/format/date-texts'
import type { FlightOrder } from '../flight-order'
import { fareTotal } from '../flight-search'

interface ListTitleProps {
  order: FlightOrder
  isWayBack: boolean
  /** The panel below it, in which the search can be changed. */
  isOpen: boolean
  onTap: () => void
}

/** The search whose flights are on show. */
export function ListTitle({ order: { from, to, search }, isWayBack, isOpen, onTap }: ListTitleProps) {
  const cities = [from?.cityName, to?.cityName]
  // On the way back HAN to DAD reads DAD to HAN. The reversal makes a copy.
  const [start, end] = isWayBack ? cities.toReversed() : cities
  // Without a return day, the day of departure is shown even on the way back.
  const day = (isWayBack && search.return) || search.departure
  // Two objects for the same day are never identical, so their values are compared.
  const isToday = day.valueOf() === CalendarDay.today().valueOf()
  return (
    <>
      <h1 className="sr-only">{`Chuyến bay ${start} - ${end}`}</h1>
      <button type="button" aria-expanded={isOpen} onClick={onTap} className="block w-full text-left">
        <span className="flex items-center gap-6 text-14">
          <span className="truncate">{start}</span>
          <span aria-hidden="true">{search.isRoundTrip ? '⇄' : '→'}</span>
          <span className="truncate">{end}</span>
        </span>
        <span className="flex items-center gap-6 font-normal text-11">
          <span className="truncate first-letter:uppercase">
            <span className="max-[340px]:hidden">{isToday ? 'Hôm nay' : weekdayName(day)}, </span>
            ngày {day.format('d/M/yyyy')}, {fareTotal(search.passengers)} khách
          </span>
          <span className="flex h-14 w-16 shrink-0 items-center justify-center rounded-3 bg-white/23">
            <Icon
              name="chevronDown"
              className={`size-12 transition-transform duration-200 ${isOpen ? 'rotate-180' : ''}`}
            />
          </span>
        </span>
      </button>
    </>
  )
}
