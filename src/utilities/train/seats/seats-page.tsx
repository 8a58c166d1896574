/*
 * Lets the buyer choose and hold seats, first for the way there, then for the way back. One
 * SeatPicker holds the state; the page redraws from it and hands it to the chips, the wagon list
 * and the wagon view. Going on awaits hold: between two ways the picker simply moves on, a message
 * is shown in a dialog, and an order opens the overview. When that closes and this page is still
 * open, the order's last way is chosen anew.
 */
import { useEffect } from 'react'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { AppBar } from '@/common/ui/frame/app-bar'
import { BackButton, useBackOrExit } from '@/common/ui/frame/back-button'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { LoadingIndicator } from '@/common/ui/kit/loading-indicators'
import { Scroller } from '@/common/ui/scroll/scroller'
import { NetworkAware } from '@/platform/device/network-aware'
import { CalendarDay } from '@/platform/format/calendar-day'
import { dateText } from '@/platform/format/date-texts'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { HoldClock } from '../../base/frame/hold-clock'
import { openPage } from '../../base/utility-pages'
import type { Seat } from '../seat'
import type { Train } from '../train'
import { holdOf, type TrainTrip } from '../train-order'
import { WayStrip } from '../way-strip'
import { ChosenSeats } from './chosen-seats'
import { GroupChips } from './group-chips'
import { seatLooks } from './seat-looks'
import { SeatPicker } from './seat-picker'
import { WagonList } from './wagon-list'
import { WagonView } from './wagon-view'

/** The seats of a trip, one way after the other. */
export default function SeatsPage({ trip }: { trip: TrainTrip }) {
  const picker = useOwnBloc(() => new SeatPicker(trip))
  // The void keeps load's promise from being returned, since an effect may return only a cleanup
  // function or nothing.
  useEffect(() => void picker.load(), [picker])
  const { isLoading, isHolding, departure, heldUntil, railway, chosen } = useBloc(picker)
  const navigator = useNavigator()
  const route = useRoute()
  const leave = useBackOrExit()
  // goBack answers true after stepping from the way back to the way there, and false when no way
  // comes before. The bar's back button uses the same answer and leaves the page on false.
  useBackHandler(() => picker.goBack())

  const choose = (seat: Seat) => {
    // A tap on a seat that isn't free, or while seats are being held, is passed over in silence.
    // Only a full party brings an objection.
    const objection = picker.choose(seat)
    if (objection) void showErrorDialog({ message: objection })
  }
  const goOn = useOneAtATime(async () => {
    const held = await picker.hold()
    // Nothing to show: the way back has begun, for example, or the hold ran out, or the answer
    // came too late.
    if (!held) return
    if ('message' in held) return showErrorDialog(held)
    // What hold returned has the shape of the overview's props, an object with the order in it.
    await openPage('trainOverview', held)
    // Once the trip is bought, or given up, this page is closed as well.
    if (navigator.isOpen(route)) await picker.reopen(held.order)
  })

  // While the picker loads or gives seats back, its parts make room for the indicator, but the bar
  // stays so that the buyer can still leave. The scroller's key changes with the way, so React
  // builds a new one and the way back doesn't start at the old scroll position. The button has no
  // action while seats are being held.
  return (
    <div className="relative flex size-full flex-col bg-[#f2f2f2]">
      <AppBar
        title={departure ? 'Chọn chỗ chiều về' : 'Chọn chỗ chiều đi'}
        leading={<BackButton onClick={() => picker.goBack() || leave()} />}
        actions={heldUntil === undefined ? [] : [<HoldClock key="clock" hold={holdOf({ heldUntil })} />]}
      />
      {isLoading ? (
        <LoadingIndicator height={innerHeight / 2} />
      ) : (
        <>
          <TrainStrip train={picker.way.train} isReturn={departure !== undefined} />
          <GroupChips picker={picker} />
          <Legend />
          <div className="min-h-0 grow">
            <Scroller key={departure ? 'return' : 'departure'} className="p-8">
              <div className="flex rounded-4 border border-[#eaeaea] bg-white p-12">
                <WagonList picker={picker} />
                <div className="min-w-0 grow">
                  <WagonView picker={picker} onChoose={choose} />
                </div>
              </div>
            </Scroller>
          </div>
          <ChosenSeats seats={chosen} railway={railway} />
          <BottomButton label="Tiếp tục" onTap={isHolding ? undefined : goOn} />
        </>
      )}
      <NetworkAware />
    </div>
  )
}

/**
 * The clock is cut to five characters, so "08:30:00" shows as "08:30"; a missing one leaves its
 * place empty. The date is the day in Vietnam.
 */
const TrainStrip = ({ train, isReturn }: { train: Train; isReturn: boolean }) => (
  <WayStrip isReturn={isReturn} aside={`${train.fromName ?? ''} - ${train.toName ?? ''}`}>
    <p>Tàu {train.code}</p>
    <p>
      {train.departureClock?.slice(0, 5)} -{' '}
      {dateText(train.departure && CalendarDay.inVietnam(train.departure))}
    </p>
  </WayStrip>
)

/**
 * Drawn from seatLooks, so a look added there appears here too; a sixth would wrap to a second row
 * of the five columns. Captions serve as keys and so must differ.
 */
const Legend = () => (
  <ul className="mx-8 mt-8 grid shrink-0 grid-cols-5 rounded-4 bg-white p-12">
    {Object.values(seatLooks).map(({ caption, className }) => (
      <li key={caption} className="flex items-center justify-center gap-4">
        <span className={`size-12 shrink-0 rounded-full border-2 ${className}`} />
        <span className="whitespace-pre-line text-11 text-utility-muted leading-14">{caption}</span>
      </li>
    ))}
  </ul>
)
