import { Fragment } from 'react'
import { DashedLineDivider } from '@/common/ui/media/dividers'
import type { Receiver } from '../../base/receiver/receiver'
import { ReceiverCard } from '../../base/receiver/receiver-card'
import type { SeatedCinemaOrder } from '../cinema-order'
import { timeText } from '../showing'
import { FilmTitle } from '../views/film-title'
import { Poster } from '../views/poster'

interface OrderSummaryProps {
  order: SeatedCinemaOrder
  receiver: Receiver
}

/** What is being paid for, and who gets the tickets. */
export function OrderSummary({ order, receiver }: OrderSummaryProps) {
  const { film, cinema, showing, tickets, seats, snacks } = order
  const rows: readonly (readonly [string, string | undefined])[] = [
    ['Loại vé', tickets.map(({ areaName }) => areaName).join(', ')],
    ['Ngày chiếu', timeText(showing, 'dd/MM/yyyy')],
    ['Suất chiếu', timeText(showing)],
    ['Rạp chiếu', showing.roomName],
    ['Số ghế', seats.map(({ code }) => code).join(', ')],
    ...(snacks.length > 0 ? [['Đồ ăn', snacks.map(({ name }) => name).join(', ')] as const] : []),
  ]
  return (
    <div className="flex flex-col gap-8 text-14 text-utility-ink">
      <section aria-label="Thông tin vé" className="bg-white">
        <div className="flex gap-12 border-line border-b p-16">
          <Poster url={film.poster} className="h-46 w-35 shrink-0 rounded-4" />
          <div>
            <p className="font-bold">
              <FilmTitle film={film} />
            </p>
            <p className="mt-4 text-12 text-muted">
              {[cinema.name, cinema.address].filter(Boolean).join(' - ')}
            </p>
          </div>
        </div>
        <dl className="px-16 py-4">
          {rows.map(([name, value], place) => (
            <Fragment key={name}>
              {place > 0 && <DashedLineDivider />}
              <div className="flex justify-between gap-16 py-10">
                <dt className="shrink-0 text-muted">{name}</dt>
                <dd className="text-right">{value}</dd>
              </div>
            </Fragment>
          ))}
        </dl>
      </section>
      <ReceiverCard
        receiver={receiver}
        title="Thông tin nhận vé"
        phoneLabel="Số điện thoại nhận mã vé"
        emailLabel="Email nhận mã vé"
      />
    </div>
  )
}
