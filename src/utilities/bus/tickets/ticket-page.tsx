/*
 * Loads one ticket by its id and shows it with its code, its notes and the requests that can be
 * made for it. The ticket comes first; once it is there, its services are fetched by a second
 * request with its own state. A failure of the first takes the whole page and offers a retry,
 * while a failure of the second costs one row. Tapping a service opens the request form, filled
 * with the contact of the ticket.
 */
import { type ReactNode, useEffect } from 'react'
import { SuggestBanner } from '@/common/help/suggest-banner'
import { goodsFailureText } from '@/common/services/goods-client'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { ActionArrow } from '@/common/ui/kit/action-arrow'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { isNotEmpty } from '@/platform/format/empty'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { fetchBookingServices } from '../../base/bookings/booking-services-api'
import { openPage } from '../../base/utility-pages'
import type { BusTicket } from '../bus-tickets'
import { BookingCode } from './booking-code'
import { BusTicketCard } from './bus-ticket-card'
import { Card, TicketNotes } from './ticket-notes'
import { fetchTicket } from './tickets-api'

/** A bought ticket, with what can be asked for it. */
export default function TicketPage({ id }: { id: string }) {
  const ticket = useOwnBloc(() => new Fetched(() => fetchTicket(id)))
  const { isLoading, answer } = useBloc(ticket)
  // The void keeps the promise from being returned, since React would take what an effect returns
  // for its cleanup.
  useEffect(() => void ticket.load(), [ticket])
  // A ticket that is there is checked for first, so it goes before the spinner even while loading.
  // No answer at all also counts as waiting, which covers the first render, before the effect has
  // begun to load. The error is left for a failed answer with no load under way.
  return (
    <BannerPage title="Chi tiết vé" leading={<BackButton />}>
      {answer?.ok ? (
        <Ticket id={id} ticket={answer.value} />
      ) : isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void ticket.load()} />
      )}
    </BannerPage>
  )
}

/**
 * Shared by the ticket and its services: the id goes into requests and links, the ticket supplies
 * what is shown and the contact.
 */
interface TicketProps {
  id: string
  ticket: BusTicket
}

/**
 * The code stands above the scroller and so stays in view while the rest moves. The min-h-0 lets
 * the scroller become smaller than its content; without it the column would grow instead of
 * scrolling. The white strip around the banner hides itself when the banner renders nothing.
 */
const Ticket = ({ id, ticket }: TicketProps) => (
  <div className="flex size-full flex-col bg-line">
    <BookingCode code={ticket.ticketCode} />
    <Scroller className="min-h-0 grow">
      <div className="flex flex-col gap-16 p-16 pb-[max(16px,env(safe-area-inset-bottom))]">
        <BusTicketCard ticket={ticket} />
        <TicketNotes ticket={ticket} />
        <Card title="Hóa đơn">
          Hiện tại Zorvo không xuất hóa đơn cho dịch vụ này. Bạn vui lòng liên hệ trực tiếp với nhà xe nếu có
          nhu cầu.
        </Card>
        <section className="rounded-8 bg-white">
          <Row onTap={() => void openPage('bookingRequests', { category: 'bus-ticket', reservationId: id })}>
            <b>Các yêu cầu của bạn</b>
          </Row>
        </section>
        <Services id={id} ticket={ticket} />
        <div className="-mx-16 bg-white px-16 empty:hidden">
          <SuggestBanner category="bus-ticket" position="order_detail" />
        </div>
      </div>
    </Scroller>
  </div>
)

/** What can be asked for the booking. The ticket doesn't wait for it. */
function Services({ id, ticket }: TicketProps) {
  // A state of its own, apart from that of the ticket, so that loading these again leaves the
  // ticket as it is.
  const services = useOwnBloc(() => new Fetched(() => fetchBookingServices(id, 'bus-ticket')))
  const { isLoading, answer } = useBloc(services)
  useEffect(() => void services.load(), [services])
  // Nothing is shown while the first answer is awaited or when the list is empty. A failure passes
  // this line and ends in the row with the retry.
  if (!answer || (answer.ok && answer.value.length === 0)) return null

  const { contactLastName, contactFirstName, contactPhoneNumber, contactEmail } = ticket
  // While a retry runs, its row gets no handler and is thereby disabled, so a second tap can't
  // start another load.
  return (
    <section className="divide-y divide-line rounded-8 bg-white">
      <h2 className="p-16 font-bold text-14 text-utility-ink">Quản lý đặt chỗ</h2>
      {answer.ok ? (
        answer.value.map((service) => (
          <Row
            key={service.id}
            onTap={() =>
              void openPage('bookingRequest', {
                category: 'bus-ticket',
                reservationId: id,
                service,
                name: [contactLastName, contactFirstName].filter(isNotEmpty).join(' '),
                phone: contactPhoneNumber,
                email: contactEmail,
              })
            }
          >
            <b className="block truncate">{service.name}</b>
            <span className="mt-4 block truncate text-muted">{service.description}</span>
          </Row>
        ))
      ) : (
        <Row onTap={isLoading ? undefined : () => void services.load()}>
          Không tải được dữ liệu. <span className="text-info">Thử lại</span>
        </Row>
      )}
    </section>
  )
}

/**
 * A row across the whole width with an arrow at its end. Without onTap it is disabled and pale;
 * the prop has to be given even then, as undefined.
 */
const Row = ({ onTap, children }: { onTap: (() => void) | undefined; children: ReactNode }) => (
  <button
    type="button"
    disabled={!onTap}
    onClick={onTap}
    className="flex w-full items-center gap-12 p-16 text-left text-14 text-utility-ink disabled:opacity-50"
  >
    <span className="min-w-0 grow">{children}</span>
    <ActionArrow size={18} isDark />
  </button>
)
