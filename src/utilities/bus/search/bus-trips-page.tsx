/*
 * Shows the trips found for an order and searches again whenever the day, the sorting or the
 * filters change. The list bloc holds the whole search as its `filter`; the page reads order, sort
 * and choices back from there, and `searchAgain` merges each change into it. The `order` prop is
 * therefore only the starting point, kept to tell whether the buyer has moved to another day.
 * Picking a trip tracks it first and then opens the seats page with the trip added to the order.
 */
import { type ReactNode, useState } from 'react'
import { AppBar } from '@/common/ui/frame/app-bar'
import { PagedListView } from '@/common/ui/frame/paged-list-view'
import { FadeScaleIn } from '@/common/ui/kit/fade-scale-in'
import { ShimmerContainer } from '@/common/ui/kit/loading-indicators'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { NetworkAware } from '@/platform/device/network-aware'
import { useClose } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { DayStrip } from '../../base/dates/day-strip'
import { openPage } from '../../base/utility-pages'
import type { FilterChoices } from '../bus-filters'
import type { BusOrder } from '../bus-order'
import type { BusTrip } from '../bus-trip'
import type { TripSearch } from '../buses-api'
import { trackTrip } from '../track-buses'
import { FilterSign, LostBus } from './signs'
import { SortBar } from './sort-bar'
import { TripCard } from './trip-card'
import { tripList } from './trip-list'

interface BusTripsPageProps {
  /**
   * Its day is the first one searched. The day strip changes the day in the list's state, not
   * here.
   */
  order: BusOrder
  filters: FilterChoices
}

/** The trips between two places on a day, which can be put in order, narrowed and looked up for other days. */
export default function BusTripsPage({ order: searched, filters }: BusTripsPageProps) {
  // The first search puts the lowest fare on top and uses the filters handed in; later ones
  // replace it in the bloc's state.
  const list = useOwnBloc(() =>
    tripList({ order: searched, sort: { field: 'fare', isAscending: true }, choices: filters }),
  )
  // Despite its name, `filter` is the complete search: order, sort and filter choices together.
  const { filter: search, status } = useBloc(list)
  const { order, sort, choices } = search
  // The initialiser keeps one controller through all renders. The list, the day strip and
  // `searchAgain` have to share it, or scrolling to the top would move nothing.
  const [scroller] = useState(() => new ScrollController())
  const close = useClose()

  // Merges a change into the present search: `{ sort }` keeps the day and the filters, and `{}`
  // repeats the search as it was. It reads `list.state` at the moment of the call, not the values
  // of a render, because a page such as the filters may have been open in between.
  const searchAgain = (change: Partial<TripSearch>) => {
    // New results are read from the top. `current` can be unset while nothing scrollable is
    // attached, hence the `?.`.
    scroller.current?.scrollTo({ top: 0 })
    void list.load({ ...list.state.filter, ...change })
  }
  const pickFilters = useOneAtATime(async () => {
    const chosen = await openPage('busFilters', { order, choices })
    // Closing the filters page without a value searches nothing. A map with no entries is still
    // truthy, so removing every filter does start a search.
    if (chosen) searchAgain({ choices: chosen })
  })
  const pickTrip = useOneAtATime(async (trip: BusTrip, index: number) => {
    // A copy, so that the order in the list's state stays without a trip.
    const chosen = { ...order, trip }
    // The last argument is true when the trip is on another day than the one the page was opened
    // with. `valueOf` compares the days by value, since two objects for the same day would differ
    // under `!==`.
    trackTrip(chosen, index, order.day.valueOf() !== searched.day.valueOf())
    await openPage('busSeats', { order: chosen })
  })

  // Serves both a failed and an empty search, which differ only in their text. `close` is wrapped
  // so that the click event is not handed on as a result.
  const wayOn = (text: string) => (
    <NoTrips text={text} onChange={() => close()} onRetry={() => searchAgain({})} />
  )
  // The filter button exists only once trips are loaded, and the sort bar loses its handler during
  // loading. The day strip keeps its own, so another day can be picked while a search is still
  // running.
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      <AppBar
        title={`${order.from.name ?? ''} - ${order.to.name ?? ''}`}
        actions={
          status === 'loaded'
            ? [
                <button
                  key="filters"
                  type="button"
                  aria-label="Bộ lọc"
                  onClick={pickFilters}
                  className="flex size-48 items-center justify-center"
                >
                  <FilterSign />
                </button>,
              ]
            : []
        }
      />
      <DayStrip
        categoryId="bus-ticket"
        selected={order.day}
        onSelect={(day) => searchAgain({ order: { ...order, day } })}
        page={scroller}
      />
      <SortBar sort={sort} onChange={status === 'loading' ? undefined : (sort) => searchAgain({ sort })} />
      <div className="min-h-0 grow">
        <PagedListView
          list={list}
          controller={scroller}
          onRefresh={null}
          label="Chuyến xe"
          className="px-16 pt-16 pb-[env(safe-area-inset-bottom)]"
          loading={<WaitingTrips />}
          failed={() => wayOn('Không tải được chuyến xe')}
          empty={wayOn('Không tìm thấy chuyến xe nào')}
        >
          {(trip, index) => (
            <FadeScaleIn>
              <TripCard trip={trip} onTap={() => pickTrip(trip, index)} />
            </FadeScaleIn>
          )}
        </PagedListView>
      </div>
      <NetworkAware />
    </div>
  )
}

interface NoTripsProps {
  text: string
  onChange: () => void
  onRetry: () => void
}

const NoTrips = ({ text, onChange, onRetry }: NoTripsProps): ReactNode => (
  <div className="flex grow flex-col items-center justify-center gap-16 bg-white px-32 py-24">
    <LostBus />
    <FadeScaleIn duration={600}>
      <div className="flex w-311 max-w-full flex-col items-center gap-16 text-14">
        <p role="status" className="font-bold text-16 text-utility-ink">
          {text}
        </p>
        <button
          type="button"
          onClick={onChange}
          className="h-44 w-full rounded-4 bg-primary font-medium text-16 text-white active:bg-primary-dark"
        >
          Thay đổi hành trình
        </button>
        <button type="button" onClick={onRetry} className="px-16 py-8 text-info active:scale-95">
          Thử lại
        </button>
      </div>
    </FadeScaleIn>
  </div>
)

/**
 * Four grey cards hold the place of trips while they load: two short lines and a third beside them
 * above the rule, two longer ones below it.
 */
const WaitingTrips = () => (
  <div aria-busy="true" className="flex flex-col gap-16 p-16">
    {[0, 1, 2, 3].map((place) => (
      <div key={place} className="h-140 rounded-8 bg-white">
        <div className="flex items-start justify-between p-16">
          <div className="flex flex-col gap-8">
            <ShimmerContainer className="h-12 w-120 rounded-6" />
            <ShimmerContainer className="h-12 w-80 rounded-6" />
          </div>
          <ShimmerContainer className="h-12 w-60 rounded-6" />
        </div>
        <hr className="h-1 border-0 bg-line" />
        <div className="flex flex-col gap-12 p-16">
          <ShimmerContainer className="h-12 w-240 rounded-6" />
          <ShimmerContainer className="h-12 w-200 rounded-6" />
        </div>
      </div>
    ))}
  </div>
)
