/*
 * Lets the buyer choose seats for the trip of an order. The page fetches the seat map by the
 * trip's code and shows a spinner, an error with a retry, or the seats. The choice lives in the
 * state of the inner component; each tap goes through `chooseSeat`, which gives the next list or
 * none. Going on puts the seats and the map's service fee on a copy of the order and opens the
 * next page with it.
 */
import { useEffect, useRef, useState } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { dateText } from '@/platform/format/date-texts'
import { hoursAndMinutes } from '@/platform/format/time-texts'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { openPage } from '../../base/utility-pages'
import type { TripOrder } from '../bus-order'
import { BusSign } from '../bus-sign'
import type { BusTrip } from '../bus-trip'
import { fetchSeatMap } from '../buses-api'
import type { CoachSeat, SeatMap } from '../seat-map'
import { trackSeats } from '../track-buses'
import { chooseSeat } from './choose-seat'
import { ChosenSeats } from './chosen-seats'
import { CoachView } from './coach-view'
import { flyTo } from './fly-to'
import { SeatPicture } from './seat-pictures'

/** The seats of a trip, deck by deck. */
export default function SeatsPage({ order }: { order: TripOrder }) {
  const { trip } = order
  const { schedule } = trip.route
  // A trip without a code gets a failure from `fetchSeatMap` before any request, and a retry ends
  // the same way.
  const map = useOwnBloc(() => new Fetched(() => fetchSeatMap(schedule.tripCode)))
  const { isLoading, answer } = useBloc(map)
  // `void` drops the promise, since React takes what an effect returns for its cleanup.
  useEffect(() => void map.load(), [map])

  // The order of the cases matters. A good answer comes first, so seats that are shown stay during
  // a load. `!answer` covers the first render, when the effect hasn't started the load yet, and
  // `isLoading` puts the spinner in place of the error during a retry.
  return (
    <BannerPage title="Chọn chỗ" leading={<BackButton />}>
      <div data-flight className="relative flex size-full flex-col bg-white">
        <TripStrip trip={trip} />
        {answer?.ok ? (
          <Seats order={order} map={answer.value} />
        ) : isLoading || !answer ? (
          <CentredSpinner />
        ) : (
          <ErrorLoadingPage message={goodsFailureText(answer.failure)} onRetry={() => void map.load()} />
        )}
      </div>
    </BannerPage>
  )
}

/**
 * Rendered only with a map that has come. The choice starts empty and is lost when this unmounts.
 */
function Seats({ order, map }: { order: TripOrder; map: SeatMap }) {
  const [seats, setSeats] = useState<readonly CoachSeat[]>([])
  // Null while no element is attached, hence the check before the flight.
  const lastCode = useRef<HTMLSpanElement>(null)

  const tap = (seat: CoachSeat, view: HTMLElement) => {
    const next = chooseSeat(seats, seat, map)
    // No list means that the seat would exceed the map's limit; the choice stays as it was.
    if (!next) {
      void tell(`Bạn chỉ có thể mua tối đa ${map.maxSeats} ghế`)
      return
    }
    // `seats` is still this render's list after the call, so the comparison below is between old
    // and new: from one seat to two, 2 > 1 starts the flight, while a list that didn't grow is
    // only redrawn.
    setSeats(next)
    // Where its code will stand is known once that has been drawn.
    if (next.length > seats.length)
      requestAnimationFrame(() => lastCode.current && flyTo(lastCode.current, view))
  }
  const goOn = useOneAtATime(async () => {
    // The dialog's promise is returned, so the handler isn't done before it settles.
    if (seats.length === 0) return tell('Bạn chưa chọn ghế')
    // A copy, so that coming back finds the page's order without seats. The fee has to go along,
    // because `busAmounts` counts a missing one as 0.
    const chosen = { ...order, seats, serviceFee: map.serviceFee }
    trackSeats(chosen)
    // The map goes along because it also holds the points where passengers board and leave.
    await openPage('busPoints', { order: chosen, map })
  })

  return (
    <>
      <Legend hasChairs={map.hasChairs} />
      <CoachView map={map} chosen={seats} onTap={tap} />
      <div className="shrink-0 shadow-[0_-2px_8px_#0000001f]">
        {order.trip.route.schedule.mayChangeSeats && (
          <p className="bg-[#fdede2] px-16 py-8 text-12 text-utility-ink">
            <b>Lưu ý: </b>Nhà xe có thể sẽ sắp xếp lại chỗ ngồi của bạn.
          </p>
        )}
        <ChosenSeats seats={seats} lastCode={lastCode} />
        <BottomButton label="Tiếp tục" onTap={goOn} />
      </div>
    </>
  )
}

/**
 * Hands back the dialog's promise: a tap ignores it, going on returns it.
 */
const tell = (content: string) =>
  showBilvoDialog({
    title: 'Thông báo',
    content,
    barrierDismissible: true,
    singleButtonBuilder: { buttonText: 'Đã hiểu' },
  })

function TripStrip({ trip: { company, route } }: { trip: BusTrip }) {
  // Undefined if the trip has no departure; the strip then shows the company alone.
  const departure = route.schedule.departure?.toLocal()
  return (
    <div className="flex shrink-0 items-center gap-8 bg-[#4990e1] px-16 py-10 text-14 text-white">
      <BusSign className="size-24" />
      <p className="min-w-0 grow truncate">{company.name}</p>
      {departure && (
        <p className="flex shrink-0 items-center gap-6">
          <b className="text-16">{hoursAndMinutes(departure)}</b>
          <span className="size-4 rounded-full bg-white" />
          {dateText(departure)}
        </p>
      )}
    </div>
  )
}

const legend = { free: 'Chỗ trống', taken: 'Đã bán', chosen: 'Đang chọn' } as const

/**
 * One kind stands for the whole coach: a chair or a single bed, never the double one.
 */
const Legend = ({ hasChairs }: { hasChairs: boolean }) => (
  <ul className="flex shrink-0 justify-around border-line border-b py-10 text-12 text-utility-ink">
    {(['free', 'taken', 'chosen'] as const).map((look) => (
      <li key={look} className="flex items-center gap-8">
        <SeatPicture kind={hasChairs ? 'chair' : 'bed'} look={look} className="h-20" />
        {legend[look]}
      </li>
    ))}
  </ul>
)
