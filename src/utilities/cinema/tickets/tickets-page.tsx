/*
 * Lists the buyer's tickets as buttons and opens the pressed one on its own page.
 * BoughtTicketsPage is given the fetching, the text for an empty list and the way to the films,
 * and calls back for the look of a ticket. The whole ticket travels as the page's argument, so the
 * booking's page needs no request of its own.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { BoughtTicketsPage } from '../../base/tickets/bought-tickets-page'
import { openPage } from '../../base/utility-pages'
import { TicketFacts } from './cinema-ticket-card'
import { fetchTickets } from './tickets-api'

/** All tickets that the buyer has. */
export default function TicketsPage() {
  return (
    <BoughtTicketsPage
      fetchTickets={fetchTickets}
      picture={<ImageEx url="assets/payment/cinema/my_movie_ticket.png" width={120} height={120} />}
      emptyText="Bạn chưa có vé xem phim nào"
      onBook={() => void openPage('films', { tab: 'showing' })}
    >
      {(ticket) => (
        <BouncingButton
          onPressed={() => void openPage('cinemaTicket', { ticket })}
          label={`Vé ${ticket.film}`}
          className="block w-full rounded-8 bg-white text-left"
        >
          <TicketFacts ticket={ticket} isCompact />
        </BouncingButton>
      )}
    </BoughtTicketsPage>
  )
}
