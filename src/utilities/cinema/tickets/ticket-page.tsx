/*
 * Shows the ticket handed to it as an argument, in a scrolling page with a back button, and
 * fetches nothing itself.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { CinemaTicket } from './cinema-ticket'
import { CinemaTicketCard } from './cinema-ticket-card'

/** One booking, to be shown at the cinema. */
export default function TicketPage({ ticket }: { ticket: CinemaTicket }) {
  // The bottom padding is at least 12px and grows with the safe area, so that the card's end
  // clears the phone's edge.
  return (
    <BannerPage title="Vé của bạn" leading={<BackButton />}>
      <Scroller className="bg-line p-12 pb-[max(12px,env(safe-area-inset-bottom))]">
        <CinemaTicketCard ticket={ticket} />
      </Scroller>
    </BannerPage>
  )
}
