import { useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyState } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../base/utility-pages'
import { TicketFacts } from './ticket-card'
import { fetchTickets } from './tickets-api'

const title = 'Vé của bạn'

/** All tickets that the buyer has. */
export default function TicketsPage() {
  return (
    <LinkedBuyerPage title={title}>
      <BannerPage title={title} leading={<BackButton />}>
        <Scroller className="bg-line">
          <Tickets />
        </Scroller>
      </BannerPage>
    </LinkedBuyerPage>
  )
}

function Tickets() {
  const tickets = useOwnBloc(() => new Fetched(fetchTickets))
  const { isLoading, answer } = useBloc(tickets)
  useEffect(() => void tickets.load(), [tickets])

  if (!answer?.ok) {
    if (isLoading || !answer) return <CentredSpinner />
    const message = goodsFailureText(answer.failure as HttpFailure | Refusal)
    return <ErrorLoadingPage message={message} onRetry={() => void tickets.load()} />
  }
  if (answer.value.length === 0) {
    return (
      <EmptyState
        isCentered
        image={<ImageEx url="assets/payment/cinema/my_movie_ticket.png" width={120} height={120} />}
        title={<p className="text-14 text-muted">Bạn chưa có vé xem phim nào</p>}
        paddingTopAction={0}
        action={<MediumButton label="Đặt vé ngay" onTap={() => void openPage('films', { tab: 'showing' })} />}
      />
    )
  }
  return (
    <ul className="flex flex-col gap-12 p-12 pb-[max(12px,env(safe-area-inset-bottom))]">
      {answer.value.map((ticket, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: those that failed have no code
        <li key={place}>
          <BouncingButton
            onPressed={() => void openPage('cinemaTicket', { ticket })}
            label={`Vé ${ticket.film}`}
            className="block w-full rounded-8 bg-white text-left"
          >
            <TicketFacts ticket={ticket} isCompact />
          </BouncingButton>
        </li>
      ))}
    </ul>
  )
}
