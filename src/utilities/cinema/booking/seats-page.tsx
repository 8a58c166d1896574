/*
 * Loads the room of a held order, shows it as a plan that can be enlarged, and takes the order on
 * to the checkout once seats are chosen. SeatsPage picks between plan, spinner and an error with a
 * retry. Seats keeps one SeatChoice, which the plan, the codes above it, the warnings and the
 * button share. A tap changes that choice at once, but its warning waits until no second tap can
 * follow. Going on needs a choice without a fault, then a linked user, this page on top and
 * tickets still held, checked in that order.
 */
import { useEffect, useRef } from 'react'
import { goodsFailureText } from '@/common/services/goods-client'
import { checkAndDo } from '@/common/session/check-and-do'
import { finalUser } from '@/common/session/final-user'
import { useTirselUser } from '@/common/session/use-tirsel-user'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { BottomButton } from '@/common/ui/kit/bottom-button'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Fetched } from '@/platform/state/fetched'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { after } from '@/platform/time/timer'
import { confirm } from '../../base/frame/checkout'
import { HoldClock } from '../../base/frame/hold-clock'
import { wayOn } from '../../base/way-on'
import { fetchRoom } from '../cinema-api'
import { type HeldCinemaOrder, holdOf, isHeld } from '../cinema-order'
import type { Room } from '../room'
import { trackSeated, trackSeats, trackShowing } from '../track-cinemas'
import { cinemaCheckout } from './cinema-checkout'
import { planOf } from './room-plan'
import { RoomView } from './room-view'
import { codesOf, hintFor, SeatChoice } from './seat-choice'
import { SeatLegend } from './seat-legend'
import { ShowingTitle } from './showing-title'
import { ZoomArea } from './zoom-area'
import { doubleTapTime } from './zoom-gestures'

/** The room, in which the buyer chooses a seat for each ticket. */
export default function SeatsPage({ order }: { order: HeldCinemaOrder }) {
  const room = useOwnBloc(() => new Fetched(() => fetchRoom(order, order.bookingSession)))
  const { isLoading, answer } = useBloc(room)
  // `void` drops the promise, because an effect may return nothing but a cleanup function.
  useEffect(() => void room.load(), [room])
  // A room that came without a single seat lands on the error page too, with its own text, since
  // the buyer could do nothing on an empty plan.
  return (
    <BannerPage
      title={<ShowingTitle order={order} hasRoom />}
      leading={<BackButton />}
      actions={[<HoldClock key="clock" hold={holdOf(order)} />]}
    >
      {answer?.ok && hasSeats(answer.value) ? (
        <Seats order={order} room={answer.value} />
      ) : isLoading || !answer ? (
        <CentredSpinner />
      ) : (
        <ErrorLoadingPage
          message={
            answer.ok ? 'Chưa tải được sơ đồ ghế.\nXin vui lòng thử lại' : goodsFailureText(answer.failure)
          }
          onRetry={() => void room.load()}
        />
      )}
    </BannerPage>
  )
}

/**
 * Rows can be there and still hold nothing: `[[], []]` gives false, as does a room without rows,
 * while one seat in one row is enough for true.
 */
const hasSeats = ({ rows }: Room) => rows.some(({ length }) => length > 0)

function Seats({ order, room: { rows } }: { order: HeldCinemaOrder; room: Room }) {
  const { tickets, film } = order
  const choice = useOwnBloc(() => new SeatChoice(planOf(rows), tickets))
  const chosen = useBloc(choice)
  const codes = codesOf(chosen)
  const { userStatus } = useTirselUser()
  const navigator = useNavigator()
  const page = useRoute()

  // A choice stands when no second tap has followed: two of them zoom, and mustn't meet a warning.
  const cancel = useRef(() => {})
  // The ref is read when the page goes, not when the effect is set up, so this stops the latest
  // wait. Otherwise a warning could still come up after the page is gone.
  useEffect(() => () => cancel.current(), [])
  // How many seats were chosen at the last change. It sits in a ref because nothing drawn depends
  // on it.
  const count = useRef(0)
  // Each change starts the wait anew: changes at 0 and 200 ms lead to one check, at 500 ms. Going
  // from 3 seats to 2 counts as giving up, and then a gap brings no warning, as the buyer may be
  // on the way to other seats.
  useBlocListener(choice, ({ length }) => {
    const isGivenUp = length < count.current
    count.current = length
    cancel.current()
    cancel.current = after(doubleTapTime, () => {
      trackSeats(order)
      // Read when the wait is over, so the warning is about the seats as they stand by then.
      const { gap } = choice
      if (gap && !isGivenUp && navigator.isTop(page)) void tell(gap)
    })
  })
  // The first of the two taps has already changed the choice. Taking it back can change the choice
  // again and so start a new wait through the listener, which is why the cancelling comes second.
  const takeBack = () => {
    choice.takeBack()
    cancel.current()
  }

  const goOn = useOneAtATime(async () => {
    // Without this a gap warning still waiting could come up over the fault's dialog or the
    // checkout.
    cancel.current()
    trackShowing(order)
    if (choice.fault) return tell(choice.fault)
    // The seats go on a copy, so coming back here finds the order without them.
    const seated = { ...order, seats: choice.seats }
    await checkAndDo(undefined, 'cinema')
    // Asked afresh, because `userStatus` above is from the render in which the button was tapped
    // and the check may have changed it.
    const isLinked = finalUser.state.user.userStatus === 'Linked'
    // The check can take a while. By its end the buyer may have left this page or the tickets may
    // have run out, so both are looked at after it and not before.
    if (!isLinked || !navigator.isTop(page) || !isHeld(order)) return
    trackSeated(seated)
    await confirm(cinemaCheckout(seated))
  })

  return (
    <div className="flex size-full flex-col bg-surface">
      {/* The hint keeps its room: the seats mustn't move under the finger. */}
      <div
        role="status"
        className="grid shrink-0 items-center bg-white px-16 py-10 text-center text-14 *:[grid-area:1/1]"
      >
        <p className={codes ? 'invisible' : 'text-utility-muted'}>{hintFor(tickets)}</p>
        {codes && <p className="font-bold text-brand">{codes}</p>}
      </div>
      <div className="min-h-0 grow p-12">
        <div className="size-full overflow-clip rounded-4 bg-white">
          <ZoomArea label="Sơ đồ ghế" onTap={choice.remember} onDoubleTap={takeBack}>
            <Screen title={film.title} />
            <div className="flex flex-col gap-30 px-8 pb-16">
              <RoomView plan={choice.plan} chosen={chosen} onTap={choice.tap} />
              <SeatLegend rows={rows} />
            </div>
          </ZoomArea>
        </div>
      </div>
      <BottomButton label={wayOn(userStatus)} onTap={userStatus === 'Wait' ? undefined : goOn} />
    </div>
  )
}

const tell = (message: string) => showErrorDialog({ message, buttonText: 'Đã hiểu' })

/**
 * The drawing is stretched to the width it gets, whatever its own proportions.
 * `whitespace-pre-line` keeps the line break between the label and the film's title, which would
 * otherwise become a space.
 */
const Screen = ({ title }: { title: string }) => (
  <div className="relative h-86 text-center text-12 text-utility-muted">
    <svg
      viewBox="0 0 351 86"
      preserveAspectRatio="none"
      className="absolute inset-0 size-full"
      aria-hidden="true"
    >
      <defs>
        <linearGradient id="cinema-light" x2="0" y2="1">
          <stop stopColor="#4a90e2" stopOpacity=".25" />
          <stop offset="1" stopColor="#4a90e2" stopOpacity="0" />
        </linearGradient>
      </defs>
      <path d="M40 20Q175 2 311 20L345 86H6z" fill="url(#cinema-light)" />
      <path d="M40 20Q175 2 311 20" fill="none" stroke="#4a90e2" strokeWidth="3" strokeLinecap="round" />
    </svg>
    <p className="relative mx-auto w-4/5 truncate whitespace-pre-line pt-24 leading-18">{`Màn hình\n${title}`}</p>
  </div>
)
