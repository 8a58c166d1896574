import { useEffect } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { LinkedBuyerPage } from '@/common/session/linked-buyer-page'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { MediumButton } from '@/common/ui/kit/buttons'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { EmptyState } from '@/common/ui/state/empty-state'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { parseBusTicketDepartureDate } from '@/platform/format/date-texts'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../base/utility-pages'
import { airportClock, airportDay, hasDeparted } from '../airport-time'
import { type BoughtFlight, type BoughtItinerary, isIssued } from '../bought-flight'
import { flightCode } from '../flight'
import { fetchBoughtFlights } from '../flight-api'
import { trackTicket } from '../track-flights'
import { BookingCodeStrip } from './booking-code'
import { isFlown } from './is-flown'

const title = 'Vé của bạn'

/** All flights that the buyer has booked. */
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
  const back = useBackOrExit()
  const tickets = useOwnBloc(() => new Fetched(fetchBoughtFlights))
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
        image={<ImageEx url="assets/payment/flight/no_flight.svg" width={120} height={120} />}
        title={<p className="text-14 text-muted">Bạn chưa có vé nào</p>}
        paddingTopAction={0}
        action={<MediumButton label="Đặt vé ngay" onTap={back} />}
      />
    )
  }
  return (
    <ul className="flex flex-col gap-16 p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
      {answer.value.map((ticket) => (
        <li key={ticket.id}>
          <TicketCard ticket={ticket} />
        </li>
      ))}
    </ul>
  )
}

function TicketCard({ ticket }: { ticket: BoughtFlight }) {
  const { id = '', pnr, itineraries, isInternational } = ticket
  const open = () => {
    trackTicket(ticket)
    void openPage('flightTicket', { id })
  }
  return (
    <article className="overflow-hidden rounded-8 bg-white">
      <BookingCodeStrip pnr={pnr} isIssued={isIssued(ticket)} isFlown={isFlown(ticket)} />
      <BouncingButton
        onPressed={open}
        className="block w-full divide-y divide-line text-left"
        aria-label={`Chi tiết vé ${pnr ?? ''}`.trim()}
      >
        {itineraries.length === 0 && <span className="block p-16 text-14 text-muted">Chi tiết vé</span>}
        {itineraries.map((itinerary) => (
          <Way key={itinerary.id} itinerary={itinerary} isInternational={isInternational} />
        ))}
      </BouncingButton>
    </article>
  )
}

function Way({ itinerary, isInternational }: { itinerary: BoughtItinerary; isInternational: boolean }) {
  const { fromCity, toCity, departureTime, departureAirportName, logo } = itinerary
  const day = airportDay(departureTime)
  return (
    <span
      className={`flex gap-16 px-16 pt-12 pb-14 text-12 text-utility-ink ${hasDeparted(departureTime) ? 'bg-line opacity-60' : ''}`}
    >
      <span className="min-w-0 grow">
        <b className="block truncate text-14">
          {fromCity} → {toCity}
        </b>
        <span className="mt-4 block">
          {[airportClock(departureTime), parseBusTicketDepartureDate(day)].filter(Boolean).join(' · ')}
        </span>
        <span className="mt-6 block">{airportName(departureAirportName, isInternational)}</span>
      </span>
      <span className="shrink-0 text-center">
        <ImageEx url={logo} width={36} height={23} className="mx-auto mb-6" />
        {flightCode(itinerary)}
      </span>
    </span>
  )
}

/** Some names say already what they name. */
function airportName(name: string | undefined, isInternational: boolean): string {
  if (!name || name.toLowerCase().includes('sân bay')) return name ?? ''
  return `Sân bay ${isInternational ? 'quốc tế ' : ''}${name}`
}
