import { useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import { ImageEx } from '@/common/ui/media/image-ex'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyState } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../base/utility-pages'
import { hasLeft, trainOf } from '../train-itinerary'
import { TrainRow } from '../train-row'
import { fetchBookings, type TrainBooking } from './bookings-api'

const title = 'Vé của bạn'

/** The trains that the buyer has booked. */
export default function TicketsPage() {
  return (
    <LinkedBuyerPage title={title}>
      <BannerPage title={title} leading={<BackButton />}>
        <Scroller className="bg-surface">
          <Bookings />
        </Scroller>
      </BannerPage>
    </LinkedBuyerPage>
  )
}

function Bookings() {
  const back = useBackOrExit()
  const bookings = useOwnBloc(() => new Fetched(fetchBookings))
  const { isLoading, answer } = useBloc(bookings)
  useEffect(() => void bookings.load(), [bookings])

  if (!answer?.ok) {
    if (isLoading || !answer) return <CentredSpinner />
    const message = goodsFailureText(answer.failure as HttpFailure | Refusal)
    return <ErrorLoadingPage message={message} onRetry={() => void bookings.load()} />
  }
  if (answer.value.length === 0) {
    return (
      <EmptyState
        isCentered
        image={<ImageEx url="assets/payment/train/no_train.svg" width={120} height={120} />}
        title={<p className="text-14 text-muted">Bạn chưa có vé tàu nào</p>}
        paddingTopAction={0}
        action={<MediumButton label="Đặt vé ngay" onTap={back} />}
      />
    )
  }
  return (
    <ul className="flex flex-col gap-16 p-12 pb-[max(12px,env(safe-area-inset-bottom))]">
      {answer.value.map((booking, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: bookings have no ids
        <li key={place}>
          <BookingCard booking={booking} />
        </li>
      ))}
    </ul>
  )
}

function BookingCard({ booking: { status, itineraries } }: { booking: TrainBooking }) {
  const { text, color } = statuses.get(status ?? '') ?? {}
  // The way there comes first.
  const ways = itineraries.toSorted((one, other) => Number(!one.isDeparture) - Number(!other.isDeparture))
  return (
    <article className="overflow-hidden rounded-8 bg-white">
      <p
        className={`flex h-40 items-center gap-8 px-16 font-medium text-14 ${ways.every(hasLeft) ? gone : ''}`}
        style={{ color }}
      >
        {text && <span className="size-8 rounded-full bg-current" />}
        {text}
      </p>
      {ways.map((itinerary, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a booking's ways stay as they are
        <div key={place} className={hasLeft(itinerary) ? gone : ''}>
          <DashedLineDivider />
          <TrainRow train={trainOf(itinerary)} onTap={() => void openPage('trainTicket', { itinerary })} />
        </div>
      ))}
    </article>
  )
}

const gone = 'bg-line opacity-60 grayscale'

const statuses = new Map([
  ['success', { text: 'Đặt vé thành công', color: '#54c173' }],
  ['inprocess', { text: 'Đang xử lý đặt vé', color: '#4a90e2' }],
  ['fail', { text: 'Đặt vé thất bại', color: '#e5101d' }],
])
