import { type ReactNode, useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyState } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'

interface BoughtTicketsProps<T> {
  fetchTickets: () => Promise<Result<readonly T[], HttpFailure | Refusal>>
  /** Stand there while the buyer has none. */
  picture: ReactNode
  emptyText: string
  /** Leads to where tickets are booked; back, when absent. */
  onBook?: () => void
  children: (ticket: T) => ReactNode
}

const title = 'Vé của bạn'

/** All tickets of one service that the buyer has. */
export const BoughtTicketsPage = <T,>(props: BoughtTicketsProps<T>) => (
  <LinkedBuyerPage title={title}>
    <BannerPage title={title} leading={<BackButton />}>
      <Scroller className="bg-line">
        <BoughtTickets {...props} />
      </Scroller>
    </BannerPage>
  </LinkedBuyerPage>
)

function BoughtTickets<T>({ fetchTickets, picture, emptyText, onBook, children }: BoughtTicketsProps<T>) {
  const back = useBackOrExit()
  const tickets = useOwnBloc(() => new Fetched(fetchTickets))
  const { isLoading, answer } = useBloc(tickets)
  useEffect(() => void tickets.load(), [tickets])

  if (!answer?.ok) {
    if (isLoading || !answer) return <CentredSpinner />
    const message = goodsFailureText(answer.failure)
    return <ErrorLoadingPage message={message} onRetry={() => void tickets.load()} />
  }
  if (answer.value.length === 0) {
    return (
      <EmptyState
        isCentered
        image={picture}
        title={<p className="text-14 text-muted">{emptyText}</p>}
        paddingTopAction={0}
        action={<MediumButton label="Đặt vé ngay" onTap={onBook ?? back} />}
      />
    )
  }
  return (
    <ul className="flex flex-col gap-16 p-12 pb-[max(12px,env(safe-area-inset-bottom))]">
      {answer.value.map((ticket, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: some have no ids, and all stay at their places
        <li key={place}>{children(ticket)}</li>
      ))}
    </ul>
  )
}
