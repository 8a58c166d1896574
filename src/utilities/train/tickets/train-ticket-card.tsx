/*
 * Draws the tickets of one way or of several: a strip with the day, the train, and a box for each
 * passenger. `TicketCards` stacks the ways of an order and names them there or back, while a page
 * for one way uses `TrainTicketCard` with its own heading. Seat types come from the tickets
 * themselves; only where one lacks its description does the card load the railway's list and look
 * the code up. An issued ticket with a document also gets a button that opens it.
 */
import { useEffect } from 'react'
import { SmallButton } from '@/common/ui/kit/buttons'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { launchUrl } from '@/platform/device/launch-url'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { type TicketPassenger, type TrainItinerary, trainOf } from '../train-itinerary'
import { TrainRow } from '../train-row'
import { getRailway } from '../trains-api'
import { WayStrip } from '../way-strip'

/** The ways of an order, each with its tickets. */
export const TicketCards = ({ itineraries }: { itineraries: readonly TrainItinerary[] }) => (
  <div className="flex flex-col gap-12">
    {itineraries.map((itinerary, place) => (
      <TrainTicketCard
        // biome-ignore lint/suspicious/noArrayIndexKey: an order's ways stay as they are
        key={place}
        itinerary={itinerary}
        heading={itinerary.isDeparture === false ? 'Chiều về' : 'Chiều đi'}
      />
    ))}
  </div>
)

interface TicketCardProps {
  itinerary: TrainItinerary
  heading: string
}

/** A way of a bought ticket, with its passengers. */
export function TrainTicketCard({ itinerary, heading }: TicketCardProps) {
  const { departureTime, passengers, isDeparture } = itinerary
  // The day is taken in Vietnam, not where the device is: a train at 00:30 there leaves at 17:30
  // UTC of the day before, and would otherwise show the wrong date. Without a time there is no
  // day.
  const day = departureTime && CalendarDay.inVietnam(departureTime)
  // A ticket's own description goes first, then the name for its code, then an empty text. The
  // last also shows while the list is loading, and is replaced when the answer comes.
  const seatTypes = useSeatTypes(passengers)
  return (
    <section
      aria-label={heading}
      className="overflow-hidden rounded-8 border border-[#4a90e2] bg-white text-14 text-utility-ink"
    >
      <WayStrip isReturn={isDeparture === false} aside={weekdayAndDate(day, ', ')}>
        <span className="line-clamp-1">{heading}</span>
      </WayStrip>
      <TrainRow train={trainOf(itinerary)} />
      <ul className="flex flex-col gap-12 p-12 pt-0">
        {passengers.map((passenger, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a ticket's passengers stay as they are
          <li key={place} className="rounded-4 bg-surface p-12">
            <Passenger
              passenger={passenger}
              seatType={passenger.seatTypeDescription ?? seatTypes.get(passenger.seatType) ?? ''}
            />
          </li>
        ))}
      </ul>
    </section>
  )
}

function Passenger({ passenger, seatType }: { passenger: TicketPassenger; seatType: string }) {
  const { fullName, identityNo, dateOfBirth, wagonName, seatNo, ticketId, ticketStatusId, ticketPdfUrl } =
    passenger
  // Missing parts are dropped before joining, so a single one stands without the dash, and with
  // neither the brackets go as well.
  const known = [identityNo, dateOfBirth].filter(Boolean).join(' - ')
  // The empty text only satisfies the type, as the button that calls `open` is drawn only when
  // there is a URL.
  const open = useOneAtATime(() => showDocument(ticketPdfUrl ?? ''))
  // Without a ticket id neither the code nor the button is shown, even if there is a document.
  // With one, the button still needs both the issued status and a URL.
  return (
    <>
      <h3 className="border-line-strong border-b pb-8 font-bold wrap-anywhere">
        {fullName} {known && `(${known})`}
      </h3>
      <dl className="flex gap-8 pt-8">
        <Fact name="Toa" className="w-1/5">
          {wagonName}
        </Fact>
        <Fact name="Chỗ" className="w-1/5">
          {seatNo}
        </Fact>
        <Fact name="Loại" className="w-3/5">
          {seatType}
        </Fact>
      </dl>
      {ticketId !== undefined && (
        <>
          <p className="pt-12">
            Mã vé: <b className="text-[#4a90e2]">{ticketId}</b>
          </p>
          <p className="pt-4 text-12 text-muted">
            Vui lòng đưa mã đặt chỗ này cho nhân viên quầy vé để nhận vé.
          </p>
          {ticketStatusId === issued && ticketPdfUrl && (
            <div className="pt-12">
              <SmallButton label="Chi tiết vé tàu" onTap={open} />
            </div>
          )}
        </>
      )}
    </>
  )
}

interface FactProps {
  name: string
  className: string
  children: string | number | undefined
}

/**
 * A missing value leaves the line empty but keeps the name, so the three columns stay aligned
 * between passengers.
 */
const Fact = ({ name, className, children }: FactProps) => (
  <div className={className}>
    <dt className="text-12 text-muted">{name}</dt>
    <dd className="font-bold">{children}</dd>
  </div>
)

/** The ticket has a document. */
const issued = 7

/** Android's web views don't show such documents, but its apps do. */
async function showDocument(url: string): Promise<void> {
  // On Android the URL is first offered to other apps, and the web view is the fallback if none
  // took it. Elsewhere the first check fails and `launchUrl` isn't called at all.
  if (/android/i.test(navigator.userAgent) && (await launchUrl(url))) return
  await showWebViewScreen({ url, initialTitle: 'Thông tin chi tiết vé tàu' })
}

/** What the seats' types are called, by their codes, where the tickets don't tell. */
function useSeatTypes(
  passengers: readonly TicketPassenger[],
): ReadonlyMap<string | undefined, string | undefined> {
  // One passenger without a description is enough. An empty description counts as told, here as
  // well as in the `??` of the card.
  const isNeeded = passengers.some(({ seatTypeDescription }) => seatTypeDescription === undefined)
  // Each card has its own `Fetched`, created even when it isn't needed; the request itself waits
  // for the effect below.
  const railway = useOwnBloc(() => new Fetched(getRailway))
  const { answer } = useBloc(railway)
  // Loading is a side effect and so can't happen while rendering. It runs again if a later set of
  // passengers is the first to need the names.
  useEffect(() => {
    if (isNeeded) void railway.load()
  }, [railway, isNeeded])
  // Of several types with one code, the first counts.
  const types = answer?.ok ? answer.value.seatTypes.toReversed() : []
  // A `Map` keeps the last value for a key, hence the reversed list: of A = x and A = y, y is set
  // first and then replaced by x. A failed answer gives an empty map, and the tickets simply show
  // no type.
  return new Map(types.map(({ code, description }) => [code, description]))
}
