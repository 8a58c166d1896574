/*
 * Shows the page where passengers are filled in, and leads on to the checkout. The railway's
 * passenger types are loaded first; until there is at least one, a spinner or an error with a
 * retry stands in for the form. `formsOf` gives the same forms for the same order object, so what
 * was typed outlives this page. Going on checks the fields, the session and the hold before the
 * filled order is handed over for confirmation.
 */
import { useEffect, useRef } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner, withSpinner } from '@/common/ui/state/with-spinner'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../base/check-form'
import { confirm } from '../../base/frame/checkout'
import { HoldClock } from '../../base/frame/hold-clock'
import { wayOn } from '../../base/way-on'
import type { PassengerType } from '../railway'
import { trackPassengers } from '../track-trains'
import { holdOf, isHeld, type TrainOrder } from '../train-order'
import { getRailway } from '../trains-api'
import { ContactCard } from './contact-card'
import { PassengerCard } from './passenger-card'
import { formsOf, type PassengerForms } from './passenger-forms'
import { trainCheckout } from './train-checkout'
import { mayBeChild } from './type-rules'

/** Who travels on the held seats, and who books them. */
export default function PassengersPage({ order }: { order: TrainOrder }) {
  const railway = useOwnBloc(() => new Fetched(getRailway))
  // An answer that is fine but has no types ends on the error page as well, only without a
  // message, because nobody could be given a type.
  const { isLoading, answer } = useBloc(railway)
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void railway.load(), [railway])
  return (
    <BannerPage
      title={<h1 className="max-[340px]:text-14">Nhập thông tin hành khách</h1>}
      leading={<BackButton />}
      isLeftTitle
      actions={[<HoldClock key="clock" hold={holdOf(order)} />]}
    >
      {answer?.ok && answer.value.passengerTypes.length > 0 ? (
        <Forms forms={formsOf(order)} types={answer.value.passengerTypes} />
      ) : isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage
          message={answer.ok ? undefined : goodsFailureText(answer.failure)}
          onRetry={() => void railway.load()}
        />
      )}
    </BannerPage>
  )
}

/**
 * Rendered only when `types` has entries, which the effect below counts on to give the first
 * passenger a type.
 */
function Forms({ forms, types }: { forms: PassengerForms; types: readonly PassengerType[] }) {
  const { order } = forms
  const { passengers, contact, isFinding } = useBloc(forms)
  const { userStatus } = useTirselUser()
  const form = useRef<HTMLFormElement>(null)
  const navigator = useNavigator()
  // Kept to tell, after the waiting in `goOn`, whether this page is still the top one.
  const page = useRoute()
  useEffect(() => {
    // The first passenger has a type from the start.
    const [type] = types
    // Forms that come back from `formsOf` may already have a type. Choosing the first one over a
    // different type would empty all that was typed for that passenger.
    if (!type || forms.state.passengers[0]?.type) return
    // Only place 0 is filled; the others begin without a type, and their field reports that until
    // one is chosen.
    void withSpinner(forms.chooseType(0, type), { isShowBackground: true })
  }, [forms, types])

  // Both the button and submitting the form end up here.
  const goOn = useOneAtATime(async () => {
    if (!isHeld(order) || !checkForm(form.current)) return
    // No action is passed along: the call is awaited for its checks, and what came of them is read
    // from `finalUser` afterwards.
    await checkAndDo(undefined, order.search.category.id)
    // Read afresh, since `userStatus` from the render may be older than the check that was just
    // awaited.
    const isLinked = finalUser.state.user.userStatus === 'Linked'
    // While the check ran, the buyer may have gone to another page or the hold may have ended, so
    // both are looked at once more.
    if (!isLinked || !navigator.isTop(page) || !isHeld(order)) return
    // The getter builds a new object on each read. Reading it once, after the waiting, gives
    // tracking and checkout the same order with the latest texts.
    const { filledOrder } = forms
    trackPassengers(filledOrder)
    await confirm(trainCheckout(filledOrder))
  })
  return (
    <div className="flex size-full flex-col bg-[#f2f2f2]">
      <Scroller className="min-h-0 grow p-12">
        <form
          ref={form}
          noValidate
          onSubmit={(event) => {
            // Otherwise the browser would send the form itself and load the page anew.
            event.preventDefault()
            goOn()
          }}
          className="flex flex-col gap-12"
        >
          {passengers.map((passenger, place) => (
            <PassengerCard
              // biome-ignore lint/suspicious/noArrayIndexKey: passengers stay at their places
              key={place}
              {...{ forms, passenger, place, types, isFinding }}
              mayBeChild={mayBeChild(passengers, place)}
            />
          ))}
          {!passengers.some(({ isContact }) => isContact) && (
            <ContactCard contact={contact} onType={(texts) => forms.typeContact(texts)} />
          )}
        </form>
      </Scroller>
      {/* With the keyboard there is no room for it. */}
      <div className="shrink-0 [@media(max-height:440px)]:hidden">
        <BottomButton label={wayOn(userStatus)} onTap={goOn} />
      </div>
    </div>
  )
}
