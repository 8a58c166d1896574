/*
 * Lets the buyer pick extra luggage for one way of a ticket and carries the choice to payment as a
 * flight order. The order is built once from the change, while the offers for that way are
 * fetched. Picks are kept in a map apart from the order and merged into it only when the buyer
 * goes on. The same unchanging order feeds the clock, the list of passengers and the merge.
 */
import { useEffect, useState } from 'react'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { Category } from '../../base/catalogue/category'
import { type Baggage, hasLuggage, noBaggage } from '../../base/passengers/baggage'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import { openPage } from '../../base/utility-pages'
import type { BoughtPassenger } from '../bought-flight'
import { luggageOrder } from '../change-order'
import { fetchMoreLuggage } from '../flight-api'
import { changesReturn, type TicketChange } from '../flight-order'
import { trackLuggage } from '../track-flights'
import { BookingClock } from '../views/booking-clock'
import { pickLuggage } from '../views/pick-luggage'
import { WayLuggage } from '../views/way-luggage'

export interface MoreLuggageProps {
  change: TicketChange
  category: Category
  /** As the service knows them; those of the ticket if absent. */
  passengers?: readonly BoughtPassenger[] | undefined
}

/** More luggage for the passengers of one way of a bought ticket. */
export default function MoreLuggagePage({ change, category, passengers }: MoreLuggageProps) {
  // Kept in state so that it is built once: heldSince must not move on with each render, and the
  // passenger objects serve as keys of the bags map. Rebuilding them would make every lookup there
  // miss.
  const [first] = useState(() => ({ ...luggageOrder(change, category, passengers), heldSince: Date.now() }))
  const { ticket, itinerary } = change
  const offers = useOwnBloc(() => new Fetched(() => fetchMoreLuggage(ticket.id ?? '', itinerary.id ?? '')))
  const { isLoading, answer } = useBloc(offers)
  useEffect(() => void offers.load(), [offers])

  // The one field of a passenger that this page reads and replaces; luggage held for the other way
  // passes through untouched.
  const way = changesReturn(first) ? 'returnLuggage' : 'departureLuggage'
  /** What is bought now, for each passenger who gets something. */
  const [bags, setBags] = useState<ReadonlyMap<PassengerInfo, Baggage>>(new Map())
  const goOn = useOneAtATime(async () => {
    // A new pick replaces the bag of this way, and without one the passenger keeps what they had.
    // If one has 20kg and the other picks 30kg, the order carries 20kg and 30kg.
    const pack = (one: PassengerInfo) => ({ ...one, [way]: bags.get(one) ?? one[way] })
    const { adults = [], children = [] } = first
    const order = { ...first, adults: adults.map(pack), children: children.map(pack) }
    trackLuggage(order)
    await openPage('flightPayment', { order })
  })
  const pick = useOneAtATime(async (passenger: PassengerInfo, options: readonly Baggage[]) => {
    // Closing the picker without a choice changes nothing, which differs from choosing noBaggage.
    const chosen = await pickLuggage([noBaggage, ...options], bags.get(passenger))
    if (!chosen) return
    const others = [...bags].filter(([one]) => one !== passenger)
    // A choice without luggage removes the passenger instead of storing an empty bag, so the size
    // of the map tells whether there is something to buy. Picking 30kg makes it 1; going back to
    // none makes it 0 and disables the button.
    setBags(new Map(hasLuggage(chosen) ? [...others, [passenger, chosen]] : others))
  })

  const body = () => {
    // Loading starts in an effect, so the first render has no answer yet and shows the spinner.
    // The error page needs a failed answer with no load under way, hence a retry brings the
    // spinner back.
    if (!answer?.ok) {
      return isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage onRetry={() => void offers.load()} />
      )
    }
    // The answer may tell of both ways.
    const offer = answer.value.find(({ from }) => from === itinerary.from) ?? answer.value[0]
    // Without an offer from the same airport the first one is used, so offer is undefined only for
    // an empty answer. That case and an offer without options both end in the text that nothing
    // can be bought.
    return (
      <Scroller>
        <section className="m-12 overflow-hidden rounded-4 bg-white text-14 text-utility-ink">
          <h2 className="border-utility-line border-b px-12 pt-12 pb-7 font-bold">Hành lý ký gửi</h2>
          {offer?.options?.length ? (
            <WayLuggage
              title={`${changesReturn(first) ? 'Chiều về' : 'Chiều đi'}: ${offer.from}-${offer.to}`}
              offer={offer}
              passengers={[...(first.adults ?? []), ...(first.children ?? [])]}
              bagOf={(passenger) => bags.get(passenger)}
              ownBagOf={(passenger) => passenger[way]}
              onPick={(passenger) => pick(passenger, offer.options ?? [])}
            />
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
      actions={[<BookingClock key="clock" order={first} />]}
    >
      <div className="flex size-full flex-col bg-line">
        <div className="min-h-0 grow">{body()}</div>
        <BottomButton label="Tiếp tục" onTap={bags.size > 0 ? goOn : undefined} />
      </div>
    </BannerPage>
  )
}
