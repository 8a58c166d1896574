import { useEffect, useState } from 'react'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import { CalendarDay } from '@/platform/format/calendar-day'
import { isNotEmpty } from '@/platform/format/empty'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { DayStrip } from '../../base/dates/day-strip'
import { openPage } from '../../base/utility-pages'
import { airportDay } from '../airport-time'
import type { Flight } from '../flight'
import type { FlightOrder } from '../flight-order'
import { trackDetails, trackPick } from '../track-flights'
import { BookingClock } from '../views/booking-clock'
import { openGuarantee } from '../views/guarantee-banner'
import { ChangedFlight } from './changed-flight'
import { ChosenFlight } from './chosen-flight'
import { FlightCard } from './flight-card'
import { showFlightDetails } from './flight-details'
import type { FlightForm } from './flight-form'
import { FlightList, type FlightListState, shownFlights } from './flight-list'
import { ListTitle } from './list-title'
import { LoadingPlane } from './loading-plane'
import { NoFlights, WaitingFlights } from './no-flights'
import { SearchPanel } from './search-panel'
import { ShareButton } from './share-search'
import { SortBar } from './sort-bar'

export interface FlightListProps {
  order: FlightOrder
  /** Codes of the airlines whose flights alone are shown at first. */
  airlines?: readonly string[]
  /** Where the search was filled in; another one that begins here is filled in there, too. */
  form?: FlightForm
}

/** The flights of a search, from which the buyer picks one for each way. */
export default function FlightListPage({ order: searched, airlines, form }: FlightListProps) {
  const list = useOwnBloc(() => new FlightList(searched, airlines))
  useEffect(() => void list.start(), [list])
  const state = useBloc(list)
  const { order, isWayBack, status, flights, hasFees } = state
  const { search, change, config } = order
  const event = config?.event
  const categoryId = order.category.id ?? ''
  const isWaiting = status === 'starting' || status === 'loading'
  const [scroller] = useState(() => new ScrollController())
  const [isSearching, setIsSearching] = useState(false)
  const leave = useBackOrExit()

  const scrollToTop = () => {
    if (scroller.offset > 1500) scroller.jumpTo(0)
    else void scroller.animateTo(0, { duration: 400, easing: 'ease-out' })
  }
  const goBack = () => {
    if (isSearching) setIsSearching(false)
    else if (list.goBack()) scrollToTop()
    else leave()
  }
  useSignal(list.soldOut, () => {
    void showBilvoDialogTitleContent({
      title: 'Thông báo',
      content: 'Chiều đi có thể đã hết chỗ hoặc thay đổi về giá. Xin vui lòng chọn lại.',
      primaryButtonText: 'Đồng ý',
    })
  })

  const goOn = useOneAtATime((chosen: FlightOrder) =>
    openPage(change ? 'flightPayment' : 'flightPassengers', { order: chosen }),
  )
  const pick = (flight: Flight, index: number, source: 'listing' | 'modal') => {
    if (!change) trackPick(flight, order, { index, source, isWayBack })
    const chosen = list.pick(flight)
    if (chosen) goOn(chosen)
    else scrollToTop()
  }
  const showDetails = useOneAtATime(async (flight: Flight, index: number) => {
    trackDetails(flight, order, { index })
    if (await showFlightDetails(flight, order, hasFees)) pick(flight, index, 'modal')
  })

  const shown = shownFlights(state)
  const content = () => {
    if (isWaiting) return <WaitingFlights />
    if (shown.length === 0) {
      return (
        <NoFlights
          hasFailed={status === 'failed'}
          // What the buyer's own filters hide isn't found by another search.
          {...(flights.length === 0 && { onRetry: () => void list.start(), onChange: leave })}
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

  return (
    <div className="flex size-full flex-col bg-surface">
      <AppBar
        leading={<BackButton onClick={goBack} />}
        centerTitle={false}
        title={
          <ListTitle
            order={order}
            isWayBack={isWayBack}
            isOpen={isSearching}
            onTap={() => setIsSearching(!isSearching)}
          />
        }
        actions={
          status === 'loaded'
            ? [<BookingClock key="clock" order={order} />, <ShareButton key="share" search={search} />]
            : []
        }
      />
      <div className="relative min-h-0 grow overflow-clip">
        <Scroller
          controller={scroller}
          className="pb-[max(12px,env(safe-area-inset-bottom))] [overflow-anchor:none]"
        >
          {isWayBack && order.departureFlight && (
            <ChosenFlight flight={order.departureFlight} onChange={isWaiting ? undefined : goBack} />
          )}
          {/* The strip of days gets 17 lower while as much of this is scrolled away. */}
          <div className="sticky -top-17 z-1 bg-white shadow-[0_1px_2px_#0000001f]">
            <div className="flex h-85 flex-col justify-end">
              <DayStrip
                key={`${search.from} ${search.to} ${isWayBack}`}
                categoryId={categoryId}
                from={isWayBack ? search.to : search.from}
                to={isWayBack ? search.from : search.to}
                selected={status === 'starting' ? undefined : isWayBack ? search.return : search.departure}
                {...daysFor(state)}
                onSelect={(day) => void list.selectDay(day)}
                page={scroller}
              />
            </div>
            <SortBar list={list} />
            {isNotEmpty(event?.banner?.appBanner) && (
              <BouncingButton
                label="Cam kết chuyến bay"
                onPressed={() => openGuarantee(event, event?.banner?.deepLink, categoryId)}
                className="block w-full"
              >
                <ImageEx url={event?.banner?.appBanner} fit="fill" className="h-42 w-full" />
              </BouncingButton>
            )}
            {isWaiting && <LoadingPlane key={`${search.departure} ${search.return}`} />}
          </div>
          {change && (
            <ChangedFlight
              itinerary={change.itinerary}
              amount={state.changedAmount}
              isWaiting={status === 'starting'}
              page={scroller}
            />
          )}
          {content()}
        </Scroller>
        <SearchPanel
          order={order}
          isOpen={isSearching}
          onClose={() => setIsSearching(false)}
          onSearch={(next, filledIn) => {
            setIsSearching(false)
            form?.change(filledIn)
            void list.start(next)
          }}
        />
      </div>
      <NetworkAware />
    </div>
  )
}

/** A flight back doesn't leave before the one there, nor that after it. */
function daysFor({ order, isWayBack }: FlightListState): { first?: CalendarDay; last?: CalendarDay } {
  const { search, change, departureFlight, returnFlight } = order
  if (!change) {
    if (!search.isRoundTrip || !search.return) return {}
    return isWayBack ? { first: search.departure } : { last: search.return }
  }
  const [there, back] = [departureFlight, returnFlight].map((flight) => airportDay(flight?.departureTime))
  return { ...(there && there > CalendarDay.today() && { first: there }), ...(back && { last: back }) }
}

/** The second of two quick taps on a flight there would choose one back. */
function settle(list: HTMLElement | null): undefined | (() => void) {
  if (!list) return undefined
  list.inert = true
  return after(300, () => {
    list.inert = false
  })
}
