/*
 * Draws the check-in card and keeps it in step with its bloc. The component starts a load whenever
 * bloc, query or load number changes, then picks shimmer, retry view, bare spacer or card from the
 * bloc's state. Taps on the card go back to the bloc through signedIn. News of a coin gift returns
 * from the bloc as a signal and starts a coin flight from button to wallet, and the end of that
 * flight asks the bloc for the reminder guidance.
 */
import { type Ref, useEffect, useRef, useState } from 'react'
import { HtmlView } from '@/common/ui/media/html-view'
import { signedIn } from '@/grocery/base/core/buyer'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { Shimmer } from '@/grocery/base/ui/shimmer'
import { useBloc, useSignal } from '@/platform/state/use-bloc'
import { type CoinFlight, CoinTransformAnimation } from './coin-transform-animation'
import type { DailyCheckInBoardBloc } from './daily-check-in-board-bloc'
import { type DailyCheckInBoardEntity, todaysGift } from './daily-check-in-board-entity'
import { DailyCheckInButton } from './daily-check-in-button'
import { dailyCheckInGradient } from './daily-check-in-gradient'
import { DailyCheckInGrelbyWalletInfo } from './daily-check-in-grelby-wallet-info'
import { DailyGiftList } from './daily-gift-list'
import { RemindMe } from './remind-me'

interface DailyCheckInBoardProps {
  /** On the card itself. */
  ref?: Ref<HTMLElement>
  bloc: DailyCheckInBoardBloc
  /** The query of its request. */
  params: string
  /** Another number loads it anew. */
  load: number
  walletAmount: string
}

/** The gifts of all days, and the button for today's. It leaves room for the bar that lies on the page. */
export function DailyCheckInBoard({ bloc, params, load, ...props }: DailyCheckInBoardProps) {
  const state = useBloc(bloc)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number only tells when
  useEffect(() => void bloc.load(params), [bloc, params, load])

  // This and the failure are returned first, so the code below can read state.board.
  if (state.kind === 'DailyCheckInBoardInProgress')
    return (
      <div className={`bg-surface ${insets}`}>
        <DailyCheckInBoardShimmerLoading />
      </div>
    )
  if (state.kind === 'DailyCheckInBoardLoadFail')
    return (
      <div className={`bg-surface ${insets}`}>
        <div className="pb-24">
          <LoadingFailed image="img_chi1" onRetry={() => void bloc.load()} />
        </div>
      </div>
    )
  // With no gifts there is no card, just a spacer as high as the room kept for the bar. The ref on
  // the card then stays null, which callers have to expect.
  if (state.board.gifts.length === 0) return <div className="h-[calc(60px+env(safe-area-inset-top))]" />
  return (
    <div className={`${dailyCheckInGradient} ${insets}`}>
      <Card {...props} bloc={bloc} board={state.board} />
    </div>
  )
}

/**
 * Shared by shimmer, failure and card, so the content begins at the same height when one replaces
 * another.
 */
const insets = 'px-16 pt-[calc(60px+env(safe-area-inset-top))] pb-4'

/**
 * The query and the load number are used up by the board's effect, so the card doesn't get them.
 */
interface CardProps extends Omit<DailyCheckInBoardProps, 'params' | 'load'> {
  board: DailyCheckInBoardEntity
}

/**
 * The button works only while today's gift is there and not received. If no gift is current,
 * isReceived is undefined, which also differs from false, and the button is disabled.
 */
function Card({ ref, bloc, board, walletAmount }: CardProps) {
  const { isShowRemindWidget, isRemind, description, gifts, buttonLabel } = board
  const layer = useRef<HTMLDivElement>(null)
  const wallet = useRef<HTMLButtonElement>(null)
  const button = useRef<HTMLButtonElement>(null)
  // Undefined until the first coin gift. Each flight is a new object, even between the same two
  // points.
  const [flight, setFlight] = useState<CoinFlight>()
  // The places are measured when the news comes, not at render, because the page may have been
  // scrolled since. If one of the three elements is missing, no flight is set.
  useSignal(bloc.news, (news) => {
    if (news.kind !== 'DailyCheckInGiftReceivedSuccess' || !news.isCoinReward) return
    const card = layer.current?.getBoundingClientRect()
    const [from, to] = [button, wallet].map(({ current }) => current?.getBoundingClientRect())
    if (card && from && to) setFlight({ from: centreIn(card, from), to: centreIn(card, to) })
  })

  // The section is green. Because the layer inside is isolated, the outline at z -1 lies in front
  // of that green but behind the contents, and green shows wherever the outline leaves a gap.
  return (
    <section
      ref={ref}
      aria-label="Điểm danh"
      className="scroll-mt-[calc(60px+env(safe-area-inset-top))] rounded-8 border border-[#3aaa35] bg-[#3aaa35]"
    >
      <div ref={layer} className="relative isolate flex min-h-284 flex-col pb-24">
        <Outline />
        <div
          className={`flex h-24 items-center justify-between gap-8 px-16 max-[340px]:pr-8 ${isShowRemindWidget ? 'mt-5' : 'mt-7'}`}
        >
          <DailyCheckInGrelbyWalletInfo ref={wallet} amount={walletAmount} />
          {isShowRemindWidget && (
            <RemindMe
              isRemind={isRemind}
              onChanged={(wanted) => void signedIn(() => bloc.changeReminder({ isRemind: wanted }))}
            />
          )}
        </div>
        <HtmlView html={description} className="mt-16 mb-8 px-16" />
        <DailyGiftList gifts={gifts} onGiftPressed={(gift) => void signedIn(() => bloc.pressGift(gift))} />
        <div className="mt-16 px-16">
          <DailyCheckInButton
            ref={button}
            text={buttonLabel}
            isDisabled={todaysGift(board)?.isReceived !== false}
            onTap={() => void signedIn(() => bloc.receive())}
          />
        </div>
        <CoinTransformAnimation flight={flight} onFinished={() => bloc.showReminderGuidance()} />
      </div>
    </section>
  )
}

/**
 * Turns viewport coordinates into those of the card's layer. With the card at 16, 100 and a button
 * at 32, 400 that is 300 wide and 44 high, x is 32 + 150 - 16 = 166 and y is 400 + 22 - 100 = 322.
 */
const centreIn = (card: DOMRect, { x, y, width, height }: DOMRect) => ({
  x: x + width / 2 - card.x,
  y: y + height / 2 - card.y,
})

/** White, with a step in its upper edge: the wallet stands above it, the reminder on it. */
const Outline = () => (
  <svg
    viewBox="0 0 1 1"
    preserveAspectRatio="none"
    className="absolute inset-0 -z-1 size-full overflow-visible drop-shadow-[0_-1px_4px_rgb(0_0_0/25%)]"
    aria-hidden="true"
  >
    <path d={outline} fill="white" />
  </svg>
)

/**
 * Coordinates are fractions of the layer, since the viewBox is 1 by 1 and stretches without
 * keeping its ratio. The left part begins at .1139 of the height, about 32px at the least height
 * of 284px, and a taller card deepens the step.
 */
const outline = `M0 .1386C0 .125 .0091 .1139 .0204 .1139H.5982C.6086 .1139 .6178 .1055 .6206 .0933L.6374 .0206
  C.6403 .0084 .6495 0 .6599 0H.9796C.9909 0 1 .0111 1 .0247V.9753C1 .9889 .9907 1 .9795 1H.0205
  C.0093 1 0 .9889 0 .9753Z`

const DailyCheckInBoardShimmerLoading = () => (
  <div role="status" aria-label="Đang tải" className="rounded-8 bg-white p-16">
    <Shimmer className="h-16 w-228" />
    <Shimmer className="mt-8 h-12 w-200" />
    <div className="mt-16 flex justify-between">
      {[1, 2, 3, 4].map((tile) => (
        <Shimmer key={tile} className="h-96 w-68 rounded-4" />
      ))}
    </div>
    <Shimmer className="mt-12 h-12" />
    <Shimmer className="mt-29 h-48 rounded-full" />
  </div>
)
