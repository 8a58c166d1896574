/*
 * Shows a row of days that scrolls sideways, in which a tap asks the caller for another day. The
 * calendar with its fares comes from a TripCalendar that the strip creates and loads; until that
 * is done and a day is selected, five placeholders stand in. Afterwards only a window of days
 * around the scroll position is drawn, each placed by its distance from the first day. Scrolling
 * the page sets a style variable, from which the heights are reckoned.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import type { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import type { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayName } from '@/platform/format/date-texts'
import { convertPriceToString } from '@/platform/format/money'
import { round } from '@/platform/format/number'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { type DateInfo, dateInfoOf } from './booking-calendar'
import { TripCalendar, type TripKind } from './trip-calendar'

interface DayStripProps extends TripKind {
  /** The day that the list below is for; without it the strip waits. */
  selected: CalendarDay | undefined
  /** On the way back, the day of departure. Today if absent. */
  first?: CalendarDay | undefined
  /** On the way there, the day of return. The last that can be booked if absent. */
  last?: CalendarDay | undefined
  /**
   * The strip doesn't mark the tapped day itself; the mark moves when the caller passes the day
   * back as selected.
   */
  onSelect: (day: CalendarDay) => void
  /** The strip gets lower as this page is scrolled. */
  page: ScrollController
}

/** A row of days above a list of trips, which moves the search to another day. */
export function DayStrip({ selected, first, last, onSelect, page, ...kind }: DayStripProps) {
  const bloc = useOwnBloc(() => new TripCalendar(kind))
  // The void drops the promise, since an effect may return nothing but a clean-up function.
  useEffect(() => void bloc.load(), [bloc])
  const { isLoading, calendar, lastDay } = useBloc(bloc)
  const start = first ?? bloc.today
  // Both ends count: 1 March to 20 July are 141 days apart and make 142 places. At least one place
  // remains even if the last day comes before the start.
  const count = Math.max((last ?? lastDay).daysSince(start) + 1, 1)
  const isWaiting = isLoading || !selected
  const showsFares = kind.categoryId !== 'bus-ticket'

  const frame = useRef<HTMLDivElement>(null)
  // Goes from 0 to 1 over the first 17 pixels of scrolling, so the frame shrinks from 85 to 68
  // pixels. The limits keep it there for negative and for larger offsets.
  useStyleVariables(frame, page.scrolled, () => ({ '--shrink': Math.min(Math.max(page.offset / 17, 0), 1) }))

  const row = useRef<HTMLDivElement>(null)
  // Only the days near the visible ones exist.
  const [drawnFrom, setDrawnFrom] = useState(0)
  // Rounded to steps of five so that most scroll events leave the state unchanged. At 1000 pixels,
  // 1000 / 83 is about 12, which rounds down to 10, and drawing starts five earlier, at 5.
  const follow = () => setDrawnFrom(Math.floor((row.current?.scrollLeft ?? 0) / step / 5) * 5 - 5)
  const place = selected?.daysSince(start)
  // Runs before painting, so the strip isn't seen jumping. It has to wait for the real days, as
  // the list is only as wide as the frame until then. With the place as dependency, other renders
  // don't undo the buyer's own scrolling.
  useLayoutEffect(() => {
    if (isWaiting || place === undefined || !row.current) return
    // In a row 375 wide, place 122 begins at 122 * 83 + 16 = 10142; taking off (375 - 71) / 2 =
    // 152 puts its middle in the row's middle.
    row.current.scrollLeft = place * step + 16 - (row.current.clientWidth - width) / 2
  }, [isWaiting, place])

  // A window 375 wide gives 5 + 15 = 20 places, which leaves spare days on both sides. Places
  // outside the range are filtered out below.
  const places = Array.from({ length: Math.ceil(innerWidth / step) + 15 }, (_, index) => drawnFrom + index)
  return (
    <div ref={frame} className="h-[calc(85px-17px*var(--shrink))] shrink-0 border-line border-b bg-white">
      <div
        ref={row}
        onScroll={follow}
        aria-busy={isWaiting}
        className="h-full overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden"
      >
        <ul className="relative h-full" style={{ width: isWaiting ? '100%' : count * step + 20 }}>
          {(isWaiting ? [0, 1, 2, 3, 4] : places.filter((at) => at >= 0 && at < count)).map((at) => {
            const day = start.plus(at)
            return (
              <li key={at} className="absolute inset-y-12" style={{ left: 16 + at * step, width }}>
                {isWaiting ? (
                  <WaitingDay day={day} />
                ) : (
                  <Day
                    day={day}
                    isToday={day.valueOf() === bloc.today.valueOf()}
                    isSelected={at === place}
                    info={dateInfoOf(calendar, day)}
                    showsFares={showsFares}
                    onTap={() => onSelect(day)}
                  />
                )}
              </li>
            )
          })}
        </ul>
      </div>
    </div>
  )
}

/**
 * The width of a day in pixels. The scroll position, the drawn window and the place of each day
 * all rest on it.
 */
const width = 71
/** From one day to the next. */
const step = width + 12

interface DayProps {
  day: CalendarDay
  isToday: boolean
  isSelected: boolean
  info: DateInfo | undefined
  showsFares: boolean
  onTap: () => void
}

/**
 * With fares shown, the lowest line keeps its height even where no price is known, so the days
 * stay aligned.
 */
const Day = ({ day, isToday, isSelected, info, showsFares, onTap }: DayProps) => (
  <button
    type="button"
    aria-pressed={isSelected}
    onClick={onTap}
    className={`${frameLook} ${isSelected ? 'border-primary text-primary' : 'border-utility-line text-muted'}`}
  >
    <span className={labelLook}>{isToday ? 'Hôm nay' : weekdayName(day)}</span>
    <span className={`relative px-8 font-medium text-16 leading-18 ${isSelected ? '' : 'text-body'}`}>
      {day.format('dd/MM')}
      {info?.holiday?.trim() && (
        <span
          role="img"
          aria-label="Ngày lễ"
          className="absolute top-0 right-2 size-5 rounded-full bg-primary"
        />
      )}
    </span>
    {showsFares && (
      <span className="h-12 leading-12">
        {info?.lowestPrice !== undefined && convertPriceToString(round(info.lowestPrice))}
      </span>
    )}
  </button>
)

/**
 * The date is already real, while a shimmering bar holds the place of the weekday and shrinks with
 * the page as that does.
 */
const WaitingDay = ({ day }: { day: CalendarDay }) => (
  <div className={`${frameLook} border-utility-line`}>
    <ShimmerContainer className="h-[calc(11px*(1-var(--shrink)))] w-55 rounded-5" />
    <span className="font-medium text-16 text-body">{day.format('dd/MM')}</span>
  </div>
)

/**
 * Has no border colour, which each user of it must add.
 */
const frameLook =
  'flex size-full flex-col items-center justify-evenly overflow-hidden rounded-4 border text-11'
/**
 * The height reaches 0 when the strip is fully shrunk, and hiding the overflow makes the text
 * vanish with it.
 */
const labelLook = 'h-[calc(14px*(1-var(--shrink)))] overflow-hidden whitespace-nowrap leading-14'
