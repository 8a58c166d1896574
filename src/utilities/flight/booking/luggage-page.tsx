/*
 * Lets the buyer add luggage and insurance to a booked order, then leads on to the payment.
 * Luggage offers arrive through a `Fetched` from the caller, while the insurance is fetched here.
 * Only the buyer's own picks are state; `withExtras` works out the full order from them at each
 * render, and the cards, the clock and the next page all get that order.
 */
import { useEffect, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { buyerChanged } from '@/common/session/buyer'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import type { PassengerInfo } from '../../base/passengers/passenger-info'
import { openPage } from '../../base/utility-pages'
import { wayOn } from '../../base/way-on'
import { fetchInsurance, type LuggageOffer } from '../flight-api'
import type { FlightOrder } from '../flight-order'
import { trackExtras } from '../track-flights'
import { BookingClock } from '../views/booking-clock'
import { pickLuggage } from '../views/pick-luggage'
import { BookingFrame } from './booking-frame'
import { type ChosenExtras, placeOf, type Way, withExtras } from './chosen-extras'
import { InsuranceCard } from './insurance-card'
import { LuggageCard } from './luggage-card'

export interface LuggagePageProps {
  order: FlightOrder
  /** What can be bought for each way; it is being asked for already. */
  luggage: Fetched<readonly LuggageOffer[]>
}

/** Luggage for everybody with a seat, and insurance. */
export default function LuggagePage({ order: booked, luggage }: LuggagePageProps) {
  const { isLoading, answer: offers } = useBloc(luggage)
  const config = useOwnBloc(() => new Fetched(fetchInsurance))
  const insurances = useBloc(config)
  useEffect(() => void config.load(), [config])
  // Holds no proposals. With nothing picked, the first option of each offer applies as soon as the
  // offers are in.
  const [chosen, setChosen] = useState<ChosenExtras>({ luggage: {} })
  const { userStatus } = useTirselUser()
  const navigator = useNavigator()
  const page = useRoute()
  // The names on it are the last buyer's.
  const close = useClose()
  useSignal(buyerChanged, () => close())

  const insured = insurances.answer?.ok ? insurances.answer.value : undefined
  // Both airports have to be on the list; if only one is, no insurance is offered. Until the list
  // is there, or if it failed, neither counts as covered.
  const isCovered = [booked.search.from, booked.search.to].every((code) =>
    insured?.supportedAirports.includes(code),
  )
  const insurance = isCovered ? insured?.option : undefined
  const ways = offers?.ok ? offers.value : undefined
  // Has no luggage as long as the offers are missing, but the way on stays shut until then.
  const order = withExtras(booked, ways ?? [], insurance, chosen)

  const pick = useOneAtATime(async (passenger: PassengerInfo, way: Way, { options = [] }: LuggageOffer) => {
    // `passenger` comes from the worked-out order, so the sheet starts from the bag that is shown,
    // whether picked or proposed.
    const bag = await pickLuggage(options, passenger[way])
    // Builds on the latest state, so picks for others stay. The key is, for example, `Adult 0
    // departureLuggage`; picking again for the same passenger and way replaces the bag. Without a
    // pick nothing changes.
    if (bag) setChosen((last) => ({ ...last, luggage: { ...last.luggage, [placeOf(passenger, way)]: bag } }))
  })
  const goOn = useOneAtATime(async () => {
    await checkAndDo(undefined, order.category.id)
    // The status is read anew, since the check may have changed it after this render. The buyer
    // may also have left the page meanwhile, and the payment must not open over another one.
    if (finalUser.state.user.userStatus !== 'Linked' || !navigator.isTop(page)) return
    // Tracked only once it is certain that the payment follows.
    trackExtras(order)
    await openPage('flightPayment', { order })
  })

  // Any answer about the insurance will do, even a failure, which merely leaves its card out.
  // Luggage has to succeed: its failure shows an error with a retry, and the button stays without
  // an action. An empty list of offers counts as success.
  const isReady = ways !== undefined && insurances.answer !== undefined
  return (
    <BannerPage
      title={<h1 className="max-[340px]:text-14">Kí gửi mua thêm - Bảo hiểm</h1>}
      isLeftTitle
      leading={<BackButton />}
      actions={[<BookingClock key="clock" order={order} />]}
    >
      <BookingFrame order={order} label={wayOn(userStatus)} onNext={isReady ? goOn : undefined}>
        {!isLoading && offers?.ok === false ? (
          <ErrorLoadingPage message={goodsFailureText(offers.failure)} onRetry={() => void luggage.load()} />
        ) : isReady ? (
          <div className="flex flex-col gap-12">
            {ways.length > 0 && <LuggageCard order={order} offers={ways} onPick={pick} />}
            {insurance && (
              <InsuranceCard
                insurance={insurance}
                isRoundTrip={order.search.isRoundTrip}
                isChosen={order.insurance !== undefined}
                onChange={(isInsured) => setChosen((last) => ({ ...last, isInsured }))}
              />
            )}
          </div>
        ) : (
          <CentredSpinner />
        )}
      </BookingFrame>
    </BannerPage>
  )
}
