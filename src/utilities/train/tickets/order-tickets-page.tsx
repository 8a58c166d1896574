/*
 * Lists the tickets for all ways of one order on a scrolling page, titled with the trip. Both
 * props come from whoever opens the page.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { TrainItinerary } from '../train-itinerary'
import { TicketCards } from './train-ticket-card'

interface OrderTicketsPageProps {
  itineraries: readonly TrainItinerary[]
  trip: string
}

/** All tickets of an order. */
export default function OrderTicketsPage({ itineraries, trip }: OrderTicketsPageProps) {
  // The lower padding is 16px or the device's safe area, whichever is larger, so the last card
  // stays clear of the screen's edge.
  return (
    <BannerPage title={`Vé của bạn: ${trip}`} leading={<BackButton />}>
      <Scroller className="bg-surface p-12 pb-[max(16px,env(safe-area-inset-bottom))]">
        <TicketCards itineraries={itineraries} />
      </Scroller>
    </BannerPage>
  )
}
