import { useEffect, useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { formatCurrencyD } from '@/platform/format/money'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../../base/catalogue/category'
import { type Baggage, hasLuggage } from '../../base/passengers/baggage'
import { fullName, type PassengerInfo } from '../../base/passengers/passenger-info'
import { openPage } from '../../base/utility-pages'
import type { BoughtPassenger } from '../bought-flight'
import { luggageOrder } from '../change-order'
import { fetchMoreLuggage, type LuggageOffer } from '../flight-api'
import { changesReturn, type FlightOrder, type TicketChange } from '../flight-order'
import { trackLuggage } from '../track-flights'
import { BookingClock } from '../views/booking-clock'
import { LuggageRow, pickLuggage } from '../views/pick-luggage'

export interface MoreLuggageProps {
  change: TicketChange
  category: Category
  /** As the service knows them; those of the ticket if absent. */
  passengers?: readonly BoughtPassenger[] | undefined
}

/** More luggage for the passengers of one way of a bought ticket. */
export default function MoreLuggagePage({ change, category, passengers }: MoreLuggageProps) {
  const [first] = useState(() => ({ ...luggageOrder(change, category, passengers), heldSince: Date.now() }))
  const [order, setOrder] = useState<FlightOrder>(first)
  const { ticket, itinerary } = change
  const offers = useOwnBloc(() => new Fetched(() => fetchMoreLuggage(ticket.id ?? '', itinerary.id ?? '')))
  const { isLoading, answer } = useBloc(offers)
  useEffect(() => void offers.load(), [offers])

  const way = changesReturn(order) ? 'returnLuggage' : 'departureLuggage'
  const hasNew = [...(order.adults ?? []), ...(order.children ?? [])].some((one) => hasLuggage(one[way]))
  const goOn = useOneAtATime(async () => {
    trackLuggage(order)
    await openPage('flightPayment', { order })
  })
  const pick = useOneAtATime(
    async (list: 'adults' | 'children', index: number, options: readonly Baggage[]) => {
      const chosen = await pickLuggage(options, order[list]?.[index]?.[way])
      if (!chosen) return
      // Who wants nothing more keeps what they have.
      const luggage = hasLuggage(chosen) ? chosen : first[list]?.[index]?.[way]
      setOrder((last) => ({
        ...last,
        [list]: last[list]?.map((one, at) => (at === index ? { ...one, [way]: luggage } : one)),
      }))
    },
  )

  const body = () => {
    if (!answer?.ok) {
      return isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void offers.load()} />
      )
    }
    // The answer may tell of both ways.
    const offer = answer.value.find(({ from }) => from === itinerary.from) ?? answer.value[0]
    return (
      <Scroller>
        <section className="m-12 overflow-hidden rounded-4 bg-white text-14 text-utility-ink">
          <h2 className="border-utility-line border-b px-12 pt-12 pb-7 font-bold">Hành lý ký gửi</h2>
          {offer?.options?.length ? (
            <Offer offer={offer} order={order} way={way} onPick={pick} />
          ) : (
            <p className="px-12 py-24">Bạn không thể mua thêm hành lý ký gửi</p>
          )}
        </section>
      </Scroller>
    )
  }
  return (
    <BannerPage
      title="Thay đổi hành lý"
      isLeftTitle
      leading={<BackButton />}
      actions={[<BookingClock key="clock" order={order} />]}
    >
      <div className="flex size-full flex-col bg-line">
        <div className="min-h-0 grow">{body()}</div>
        <BottomButton label="Tiếp tục" onTap={hasNew ? goOn : undefined} />
      </div>
    </BannerPage>
  )
}

interface OfferProps {
  offer: LuggageOffer
  order: FlightOrder
  way: 'departureLuggage' | 'returnLuggage'
  onPick: (list: 'adults' | 'children', index: number, options: readonly Baggage[]) => void
}

function Offer({ offer, order, way, onPick }: OfferProps) {
  const { from, to, note, options = [] } = offer
  return (
    <>
      <div className="bg-surface px-12 py-10 text-muted">
        {way === 'returnLuggage' ? 'Chiều về' : 'Chiều đi'}: {from}-{to}
        {note && <p className="mt-6 text-12 italic">{note}</p>}
      </div>
      <ul className="divide-y divide-dashed divide-line-strong">
        {(['adults', 'children'] as const).flatMap((list) =>
          order[list]?.map((passenger, index) => (
            <li key={`${list}${passenger.index}`}>
              <LuggageRow
                label={[passenger.title, fullName(passenger)].filter(Boolean).join(' ')}
                value={luggageText(passenger[way])}
                onPick={() => onPick(list, index, [nothing, ...options])}
              />
            </li>
          )),
        )}
      </ul>
    </>
  )
}

const nothing: Baggage = { name: '0kg', amount: 0 }

const luggageText = ({ name = '', amount = 0 }: NonNullable<PassengerInfo['departureLuggage']> = nothing) =>
  `${name} (${formatCurrencyD(amount)})`
