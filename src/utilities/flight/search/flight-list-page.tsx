/*
 * Shows the flights found for an order and leads the buyer through picking one for each way.
 * `FlightList` holds the order, the way and the status; the page adds only the scroll position and
 * whether the search panel is open. Tapping the title opens or closes that panel, and a search
 * begun there restarts the same list in place and is copied into the form the first search came
 * from. One scroll controller is shared by the scroller, the strip of days and the changed flight.
 */
import { useEffect, useState } from 'react'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import { isNotEmpty } from '@/platform/format/empty'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import type { FlightOrder } from '../flight-order'
import { BookingClock } from '../views/booking-clock'
import { openGuarantee } from '../views/guarantee-banner'
import { ChangedFlight } from './changed-flight'
import { ChosenFlight } from './chosen-flight'
import { FlightDays } from './flight-days'
import type { FlightForm } from './flight-form'
import { FlightList } from './flight-list'
import { FlightResults } from './flight-results'
import { ListTitle } from './list-title'
import { LoadingPlane } from './loading-plane'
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
  // Begins with the order the page was opened with. A search from the panel replaces it inside the
  // list, so everything below reads `order` from there and not from the prop.
  const list = useOwnBloc(() => new FlightList(searched, airlines))
  // `void` drops the promise, since React would take a returned value for a cleanup function.
  useEffect(() => void list.start(), [list])
  const { order, isWayBack, status, changedAmount } = useBloc(list)
  const { search, change, config } = order
  const event = config?.event
  // While either lasts, the plane is shown and the chosen flight can't be given up, as its
  // `onChange` is left out.
  const isWaiting = status === 'starting' || status === 'loading'
  // Made in an initializer, so that one controller lasts through all renders and the parts sharing
  // it stay in step.
  const [scroller] = useState(() => new ScrollController())
  const [isSearching, setIsSearching] = useState(false)
  const leave = useBackOrExit()

  const scrollToTop = () => {
    // From 2000 down it jumps at once; from 800 it glides up in 400 ms.
    if (scroller.offset > 1500) scroller.jumpTo(0)
    else void scroller.animateTo(0, { duration: 400, easing: 'ease-out' })
  }
  // Takes back one step at a time: an open panel is closed first, then the list is asked to return
  // to the earlier way, and only when it has none is the page left. The button on the chosen
  // flight uses it too, so changing that flight is the same step as going back.
  const goBack = () => {
    if (isSearching) setIsSearching(false)
    else if (list.goBack()) scrollToTop()
    else leave()
  }
  // Only tells the buyer to choose the outbound flight again; the page moves nothing itself here.
  useSignal(list.soldOut, () => {
    void showBilvoDialogTitleContent({
      title: 'Thông báo',
      content: 'Chiều đi có thể đã hết chỗ hoặc thay đổi về giá. Xin vui lòng chọn lại.',
      primaryButtonText: 'Đồng ý',
    })
  })

  // The clock and the share button wait for "loaded", so they are gone again during a new search.
  // Scroll anchoring is off, so the browser doesn't shift the offset by itself when content above
  // changes its height. The plane's key holds both days, so choosing another day while waiting
  // mounts a new one.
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
              <FlightDays list={list} page={scroller} />
            </div>
            <SortBar list={list} />
            {isNotEmpty(event?.banner?.appBanner) && (
              <BouncingButton
                label="Cam kết chuyến bay"
                onPressed={() => openGuarantee(event, event?.banner?.deepLink, order.category.id ?? '')}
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
              amount={changedAmount}
              isWaiting={status === 'starting'}
              page={scroller}
            />
          )}
          <FlightResults list={list} onWayBack={scrollToTop} onLeave={leave} />
        </Scroller>
        <SearchPanel
          order={order}
          isOpen={isSearching}
          onClose={() => setIsSearching(false)}
          onSearch={(next, filledIn) => {
            setIsSearching(false)
            // Keeps the earlier form in line with this search, so the buyer finds the new trip
            // there on going back. A page opened without a form has nothing to update.
            form?.change(filledIn)
            // Starts over with the new order on the same list, so the page stays and one step back
            // still leads out of it.
            void list.start(next)
          }}
        />
      </div>
      <NetworkAware />
    </div>
  )
}
