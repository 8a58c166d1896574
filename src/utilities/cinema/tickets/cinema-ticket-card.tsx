/*
 * Draws a booked ticket, either whole or as the short facts of a list entry. CinemaTicketCard puts
 * TicketFacts above the snacks and CodeBlock below them; a list takes TicketFacts alone with
 * isCompact, which adds the code and an arrow. Both ways go through Code, so the ticket's status
 * decides alike in either whether the buyer sees the code, that it is in progress or that it
 * failed.
 */
import { ImageEx } from '@/common/ui/media/image-ex'
import { TicketDividePainter } from '@/common/ui/media/ticket-divide-painter'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { vietnamText } from '../vietnam-time'
import { FilmTitle } from '../views/film-title'
import type { CinemaTicket } from './cinema-ticket'
import { saveCode } from './save-code'

/** A booked ticket with the code that the cinema scans. */
export const CinemaTicketCard = ({ ticket }: { ticket: CinemaTicket }) => (
  <article className="overflow-hidden rounded-8 bg-white text-14 text-utility-ink">
    <TicketFacts ticket={ticket} />
    {ticket.snacks.length > 0 && (
      <p className="mx-16 whitespace-pre-line border-line border-t py-12 text-muted">
        {ticket.snacks
          .map(({ name, description }) => [name, description].filter(Boolean).join(': '))
          .join('\n')}
      </p>
    )}
    <TicketDividePainter lineColor="#cecece" circleColor="var(--color-line)" skipDashes={3} />
    <CodeBlock ticket={ticket} />
  </article>
)

interface TicketFactsProps {
  ticket: CinemaTicket
  /** For a list: with the code, as there is no more below. */
  isCompact?: boolean
}

/** What is shown where and when, on which seats. */
export function TicketFacts({ ticket, isCompact = false }: TicketFactsProps) {
  // Lists of types and seats come before the texts that orders carry, even when the lists are
  // empty, as ?? gives way only to null or undefined. The time is cut to hours and minutes,
  // "19:30:00" becoming "19:30"; the default '' keeps the split from failing on a ticket without a
  // time and leaves the cell blank.
  const { banner, film, age, cinema, address, types, seats, room, time = '', date } = ticket
  return (
    <div className="px-16 pt-16 text-14 text-utility-ink">
      {banner && <ImageEx url={banner} fit="cover" className="h-130 w-full rounded-8" />}
      <div className="flex items-center gap-8 py-12">
        <div className="min-w-0 grow">
          <p className="font-bold">
            <FilmTitle film={{ title: film, age }} />
          </p>
          <p className="mt-4 text-12 text-muted">{[cinema, address].filter(Boolean).join(' - ')}</p>
        </div>
        {isCompact && <Arrow />}
      </div>
      <dl className="grid grid-cols-[2fr_3fr_2fr] border-line border-t [&>*]:py-12">
        <Fact name="Loại vé">{types?.map(({ kind }) => kind).join(',') ?? ticket.typesText}</Fact>
        <Fact name="Ngày">{vietnamText(date, 'dd/MM/yyyy')}</Fact>
        <Fact name="Suất chiếu">{time.split(':').slice(0, 2).join(':')}</Fact>
        <hr className="col-span-full h-1 border-0 bg-line p-0!" />
        <Fact name="Rạp chiếu">{room}</Fact>
        <Fact name="Số ghế">{seats?.map(({ code }) => code).join(',') ?? ticket.seatsText}</Fact>
        {isCompact && (
          <Fact name="Mã đặt chỗ">
            <Code ticket={ticket} />
          </Fact>
        )}
      </dl>
    </div>
  )
}

/**
 * Keeps its label and its cell when there is nothing to show, so the facts after it stay in their
 * columns of the grid.
 */
const Fact = ({ name, children }: { name: string; children: React.ReactNode }) => (
  <div className="min-w-0 pr-8">
    <dt className="text-12 text-muted">{name}</dt>
    <dd className="mt-4 break-words font-bold">{children}</dd>
  </div>
)

/** The booking's code, or why there is none. */
const Code = ({ ticket: { status, code } }: { ticket: CinemaTicket }) => (
  <b className={status === 'success' || status === 'inprocess' ? 'text-info' : 'text-brand'}>
    {status === 'success' ? code : status === 'inprocess' ? 'Đang xử lý' : 'Thất bại'}
  </b>
)

function CodeBlock({ ticket }: { ticket: CinemaTicket }) {
  // Hooks must run in the same order on each render, so this stands above the early return, though
  // only a successful ticket has the button.
  const save = useOneAtATime(() => saveCode(ticket))
  const { status, cinema, qrCode } = ticket
  // A missing or unknown status ends here too and reads "Thất bại" without a label, since only
  // "inprocess" gets "Mã đặt chỗ: " before it.
  if (status !== 'success') {
    return (
      <p className="px-16 pt-8 pb-20 text-center">
        {status === 'inprocess' && 'Mã đặt chỗ: '}
        <Code ticket={ticket} />
      </p>
    )
  }
  // Without a picture both the button and the image are left out, and the code remains as text for
  // the counter.
  return (
    <div className="flex items-center gap-16 px-16 pt-8 pb-16 text-center">
      <div className="min-w-0 grow-4 basis-0">
        <p>
          Mã đặt chỗ: <Code ticket={ticket} />
        </p>
        <p className="my-12 text-12 text-muted">
          Vui lòng đưa mã đặt chỗ này cho nhân viên quầy vé {cinema} để nhận vé.
        </p>
        {qrCode && (
          <button
            type="button"
            onClick={save}
            className="h-32 rounded-full border border-info px-12 text-12 text-info"
          >
            Lưu Qrcode về máy
          </button>
        )}
      </div>
      {qrCode && <ImageEx url={qrCode} alt="Mã QR" className="h-130 min-w-0 grow-3 basis-0" />}
    </div>
  )
}

/**
 * Takes its colour from the text class through currentColor, and is hidden from screen readers as
 * it only decorates.
 */
const Arrow = () => (
  <svg viewBox="0 0 8 14" className="w-8 shrink-0 text-muted" aria-hidden="true">
    <path d="m1 1 6 6-6 6" fill="none" stroke="currentColor" strokeWidth="1.5" />
  </svg>
)
