/*
 * Shows the ticket card for a single way, handed over by whoever opens the page. The trip's name
 * serves both as the page title and as the card's heading, since the usual heading for there or
 * back would say little without the other way beside it.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Scroller } from '@/common/ui/scroll/scroller'
import { type TrainItinerary, tripOf } from '../train-itinerary'
import { TrainTicketCard } from './train-ticket-card'

/** One way of a bought ticket. */
export default function TicketPage({ itinerary }: { itinerary: TrainItinerary }) {
  return (
    <BannerPage title={tripOf(itinerary)} leading={<BackButton />}>
      <Scroller className="bg-surface p-12 pb-[max(16px,env(safe-area-inset-bottom))]">
        <TrainTicketCard itinerary={itinerary} heading={tripOf(itinerary)} />
      </Scroller>
    </BannerPage>
  )
}
