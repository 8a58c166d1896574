/*
 * Shows an order whose seats are held, with one card for each way and a clock for the hold. The
 * order comes in as a prop and is not changed here. Going on checks that the hold still stands,
 * tracks the journey and hands the same order to the passengers' page. Giving the seats back is
 * left to SeatPicker, whose page reopens the order when the buyer returns.
 */
import { AppBar } from '@/common/ui/frame/app-bar'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import { CalendarDay } from '@/platform/format/calendar-day'
import { weekdayAndDate } from '@/platform/format/date-texts'
import { formatCurrencyD, normalizePrice } from '@/platform/format/money'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { HoldClock } from '../../base/frame/hold-clock'
import { openPage } from '../../base/utility-pages'
import { trackJourney } from '../track-trains'
import { holdOf, isHeld, type TrainLeg, type TrainOrder } from '../train-order'
import { TrainRow } from '../train-row'
import { WayStrip } from '../way-strip'
import { SeatTile } from './seat-tile'

/** The trains and the seats that are held, before the passengers are asked for. */
export default function OverviewPage({ order }: { order: TrainOrder }) {
  const goOn = useOneAtATime(async () => {
    // Once the hold has run out a tap does nothing, as the seats may have gone to others.
    if (!isHeld(order)) return
    trackJourney(order)
    await openPage('trainPassengers', { order })
  })
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      <AppBar
        title={<h1 className="max-[340px]:text-14">Thông tin chuyến tàu đã chọn</h1>}
        actions={[<HoldClock key="clock" hold={holdOf(order)} />]}
      />
      <div className="min-h-0 grow">
        <Scroller className="flex flex-col gap-12 p-12">
          <LegCard leg={order.departure} />
          {order.return && <LegCard leg={order.return} isReturn />}
        </Scroller>
      </div>
      <BottomButton label="Tiếp tục" onTap={goOn} />
      <NetworkAware />
    </div>
  )
}

/**
 * One way's card, with a price for each seat but no sum. A one-way order has no return, so only
 * the first card is drawn.
 */
function LegCard({ leg: { train, seats }, isReturn = false }: { leg: TrainLeg; isReturn?: boolean }) {
  // The day is taken in Vietnam's time, so a device set to another zone still shows the day on
  // which the train leaves there.
  const day = train.departure && CalendarDay.inVietnam(train.departure)
  const way = isReturn ? 'Chiều về' : 'Chiều đi'
  // Seat numbers repeat from wagon to wagon, so the list's keys join the wagon's id with the
  // number.
  return (
    <section aria-label={way} className="shrink-0 overflow-hidden rounded-4 bg-white">
      <WayStrip isReturn={isReturn} aside={weekdayAndDate(day, ', ')}>
        {way}
      </WayStrip>
      <TrainRow train={train} />
      <ul className="border-line border-t px-16 py-6">
        {seats.map((taken) => (
          <li key={`${taken.wagon.id} ${taken.seat.number}`} className="flex items-center gap-12 py-6">
            <SeatTile {...taken} />
            <div className="min-w-0 text-14 text-utility-ink">
              <p>{taken.description}</p>
              <p className="font-bold text-utility-red">
                {formatCurrencyD(normalizePrice(taken.seat.price))}
              </p>
            </div>
          </li>
        ))}
      </ul>
    </section>
  )
}
