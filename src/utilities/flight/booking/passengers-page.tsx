/*
 * Shows a form for each passenger of an order and leads on to the luggage once they are complete.
 * The forms aren't state of the page: `formsFor` works them out on each render from the order and
 * `keptPassengers`, the cards write back to that store, and its change renders the page anew.
 * Going on builds a filled copy of the order and opens the next page with it.
 */
import { useEffect, useRef, useState } from 'react'
import { getConfig, paymentConfig } from '@/common/payment/config-api'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { WarningMessage } from '@/common/ui/kit/warning-messages'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { checkForm } from '../../base/check-form'
import { SavedPassengerOverlay } from '../../base/passengers/saved-passenger-overlay'
import { openPage } from '../../base/utility-pages'
import { fetchCountries, fetchLuggage } from '../flight-api'
import { flightConfig } from '../flight-config'
import type { FlightOrder } from '../flight-order'
import { passengerText } from '../flight-search'
import { keptPassengers } from '../kept-passengers'
import { trackPassengers } from '../track-flights'
import { BookingClock } from '../views/booking-clock'
import { travelDatesOf } from './birthdays'
import { BookingFrame } from './booking-frame'
import { ChosenFlights } from './chosen-flights'
import { FareRulesLink } from './fare-rules-link'
import { FormCard } from './form-card'
import { ContactCard, PassengerCard } from './passenger-card'
import { changeContact, formsFor, isComplete, withPassengers } from './passenger-forms'

/** Who flies, and whom the airline turns to. */
export default function PassengersPage({ order }: { order: FlightOrder }) {
  const { config, departureFlight, search } = order
  const { wallet } = useTirselUser()
  // The wallet's phone and email count only while no contact has been kept. With nothing kept and
  // two adults, the contact's index defaults to 2, which is out of range and becomes undefined, so
  // the separate contact form shows at first.
  const forms = formsFor(order, useBloc(keptPassengers), wallet?.profile)
  // `SavedList` writes this list whenever its own changes, so the suggestions follow when a
  // passenger is added, edited or deleted.
  const saved = useBloc(flightConfig, { select: (known) => known?.recentPassengers }) ?? []
  const form = useRef<HTMLFormElement>(null)
  // Turns true once and stays so; it is used for nothing but the tracking in `goOn`.
  const [hasOpenedSaved, setHasOpenedSaved] = useState(false)
  // One holder for the page, handed to every card, so that an answer fetched for one passport
  // serves the others too.
  const countries = useOwnBloc(
    () => new Fetched(() => fetchCountries(departureFlight ?? { supplierType: '' })),
  )
  // Airlines answer slowly: by the time the forms are filled, the luggage is there.
  const luggage = useOwnBloc(() => new Fetched(() => fetchLuggage(order)))
  // Nobody waits for this load. `goOn` hands over the holder instead of an answer, so the buyer
  // can go on before the luggage has come.
  useEffect(() => void luggage.load(), [luggage])
  // By it the phone numbers are checked.
  useBloc(paymentConfig)
  // The subscription above ignores its value: it is there to render the page again when the config
  // changes. `void` drops the promise, as an effect may return nothing but a cleanup function.
  useEffect(() => void getConfig(), [])

  // Undefined unless the departure flight takes memberships. That hides the fields and also makes
  // `withPassengers` drop codes that were kept from an earlier search.
  const programme = departureFlight?.membership ? config?.constants?.membershipTypes[0] : undefined
  const goOn = useOneAtATime(async () => {
    hideKeyboard()
    // Two checks have to pass: one on the form element, one on the passengers' data, which is
    // judged against the day of the last flight. If either fails, nothing is tracked or opened.
    if (!checkForm(form.current) || !isComplete(order, forms)) return
    const filled = withPassengers(order, forms, programme)
    trackPassengers(filled, hasOpenedSaved)
    await openPage('flightLuggage', { order: filled, luggage })
  })
  const onOpenSaved = () => setHasOpenedSaved(true)
  // Cards are keyed by type and place, such as 'Adult0', and not by who stands in them, so a card
  // keeps its own state when a saved passenger fills it. The contact's form is there only while no
  // adult is the contact.
  return (
    <BannerPage
      title={
        <>
          <h1 className="max-[340px]:text-14">Nhập thông tin hành khách</h1>
          <small className="block font-normal text-12">{passengerText(search.passengers)}</small>
        </>
      }
      isLeftTitle
      leading={<BackButton />}
      actions={[<BookingClock key="clock" order={order} />]}
    >
      <SavedPassengerOverlay passengers={saved} {...travelDatesOf(order)}>
        <BookingFrame order={order} label="Tiếp tục" onNext={goOn}>
          <form
            ref={form}
            noValidate
            onSubmit={(event) => {
              // The browser's own submit would load a page and lose this one. Submitting the form
              // takes the same way as the button instead.
              event.preventDefault()
              goOn()
            }}
            className="flex flex-col gap-12"
          >
            <FormCard title="Chuyến bay đã chọn" aside={<FareRulesLink order={order} />}>
              <div className="px-12">
                <ChosenFlights order={order} />
              </div>
            </FormCard>
            {search.isInternational && (
              <WarningMessage message="Chú ý: Họ tên phải đúng với họ tên trong sổ hộ chiếu." />
            )}
            {[forms.adults, forms.children, forms.babies].flatMap((passengers) =>
              passengers.map((passenger) => (
                <PassengerCard
                  key={`${passenger.label}${passenger.index}`}
                  order={order}
                  passenger={passenger}
                  others={passengers}
                  countries={countries}
                  programme={programme}
                  onOpenSaved={onOpenSaved}
                />
              )),
            )}
            {forms.contactIndex === undefined && (
              <ContactCard
                order={order}
                contact={forms.contact}
                onType={(contact) => changeContact(order, contact)}
                onOpenSaved={onOpenSaved}
              />
            )}
          </form>
        </BookingFrame>
      </SavedPassengerOverlay>
    </BannerPage>
  )
}
