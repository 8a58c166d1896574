/*
 * Shows a bought ticket by its id: booking code, ways, notes, the buyer's requests and the
 * services on offer. The page fetches the ticket and passes it down, and Services then fetches
 * what can be asked for it, so a failure there leaves the ticket readable. Taps on a service go
 * through useServiceOf, which also tells which one is being checked. Coming back to the page
 * fetches the ticket again if the last paid flight order was a change to it.
 */
import { type ReactNode, useEffect } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { goodsFailureText } from '@/common/services/goods-client'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { CircularLoading } from '@/common/ui/kit/circular-loading'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useLifecycle } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchBookingServices } from '../../base/bookings/booking-services-api'
import { openPage } from '../../base/utility-pages'
import { type BoughtFlight, isIssued } from '../bought-flight'
import { fetchBoughtFlight } from '../flight-api'
import { lastPaidFlight } from '../flight-order-requests'
import { GuaranteeBanner } from '../views/guarantee-banner'
import { BookingCode } from './booking-code'
import { ImportantNotes } from './important-notes'
import { ItineraryCard } from './itinerary-card'
import { categoryOf } from './open-change'
import { servicesFor } from './ticket-services'
import { useServiceOf } from './use-service-of'

/** A bought ticket, with what can be asked for it. */
export default function TicketPage({ id }: { id: string }) {
  const ticket = useOwnBloc(() => new Fetched(() => fetchBoughtFlight(id)))
  const { isLoading, answer } = useBloc(ticket)
  // The load starts after the first render, which therefore has neither an answer nor a load under
  // way; the check for a missing answer below keeps the spinner on view then.
  useEffect(() => void ticket.load(), [ticket])
  useLifecycle({
    // The last paid order is read at the moment of return. A payment for a different ticket, or an
    // order without a change, causes no request. Nothing here clears that order, so later returns
    // fetch again too.
    onResume() {
      // What was bought for it has changed it.
      if (lastPaidFlight.state?.order.change?.ticket.id === id) void ticket.load()
    },
  })
  // A good answer is tested before isLoading, so a ticket at hand stays on view during a reload
  // for as long as Fetched holds its answer. The error page appears only once a failed load is
  // over.
  return (
    <BannerPage title="Chi tiết vé" leading={<BackButton />}>
      {answer?.ok ? (
        <Ticket ticket={answer.value} />
      ) : isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void ticket.load()} />
      )}
    </BannerPage>
  )
}

function Ticket({ ticket }: { ticket: BoughtFlight }) {
  const { id: reservationId = '', pnr, itineraries, event, warnings } = ticket
  // The banners take the category that fits the ticket, domestic or international, whereas the
  // list of requests below is opened with a fixed one.
  const categoryId = categoryOf(ticket)
  return (
    <div className="flex size-full flex-col bg-line">
      <BookingCode pnr={pnr} isIssued={isIssued(ticket)} />
      <Scroller className="min-h-0 grow">
        <div className="flex flex-col gap-16 p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
          <div className="-mb-16">
            {itineraries.map((itinerary) => (
              <ItineraryCard key={itinerary.id} itinerary={itinerary} />
            ))}
          </div>
          <GuaranteeBanner event={event} categoryId={categoryId} isOnTicket />
          <ImportantNotes notes={warnings} />
          <section className="rounded-8 bg-white">
            <Row
              // The service keeps those of international tickets there, too.
              onTap={() => void openPage('bookingRequests', { category: 'air-ticket', reservationId })}
              end={<ActionArrow size={18} />}
            >
              <b>Các yêu cầu của bạn</b>
            </Row>
          </section>
          <Services ticket={ticket} />
          <div className="-mx-16 bg-white px-16 empty:hidden">
            <SuggestBanner category={categoryId} position="order_detail" isFlightDetail />
          </div>
        </div>
      </Scroller>
    </div>
  )
}

function Services({ ticket }: { ticket: BoughtFlight }) {
  const services = useOwnBloc(() => new Fetched(() => fetchBookingServices(ticket.id ?? '')))
  const { isLoading, answer } = useBloc(services)
  useEffect(() => void services.load(), [services])
  const { checking, use } = useServiceOf(ticket)

  // Until the first answer the section takes no room, so the rest of the ticket shows without a
  // second spinner.
  if (!answer) return null
  const offered = answer.ok ? servicesFor(ticket, answer.value) : []
  // A failed answer also leaves offered empty, so answer.ok has to be tested here; otherwise the
  // row for trying again would vanish with the section.
  if (answer.ok && offered.length === 0) return null
  // The spinner goes to the row whose service is the very object in checking. The objects come
  // from the answer itself and servicesFor merely filters them, so comparing by identity works.
  return (
    <section className="divide-y divide-line rounded-8 bg-white">
      <h2 className="p-16 font-bold text-14 text-utility-ink">Quản lý đặt chỗ</h2>
      {!answer.ok && (
        <Row onTap={() => void services.load()} end={isLoading && <CircularLoading size={18} />}>
          Không tải được dữ liệu. <span className="text-info">Thử lại</span>
        </Row>
      )}
      {offered.map((service) => (
        <Row
          key={service.id}
          onTap={() => use(service)}
          end={checking === service ? <CircularLoading size={18} /> : <ActionArrow size={18} />}
        >
          <span className="block truncate">{service.name}</span>
          <span className="block truncate text-12 text-utility-muted">{service.description}</span>
        </Row>
      ))}
    </section>
  )
}

/**
 * The text may shrink below its natural width because of min-w-0; without it a long service name
 * would push the end sign out instead of being cut off.
 */
const Row = ({ onTap, end, children }: { onTap: () => void; end: ReactNode; children: ReactNode }) => (
  <button
    type="button"
    onClick={onTap}
    className="flex w-full items-center gap-12 p-16 text-left text-14 text-utility-ink"
  >
    <span className="min-w-0 grow">{children}</span>
    {end}
  </button>
)
