/*
 * Puts the check-in page together from the blocks that the server names. The landing bloc supplies
 * the blocks and a load number, drawBlock turns each into a board or a goods list, and the number
 * makes these load anew. The board's bloc is owned here rather than by the card, because the news,
 * the busy overlay and the reminder guidance use it too. Two refs and one scroll controller let
 * the page bring card or goods below the bar.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { InfoButton } from '@/common/ui/kit/info-button'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { signedIn } from '@/grocery/base/core/buyer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { type ArgumentsOf, openPage } from '@/grocery/base/grocery-pages'
import { CommonBottomPayment } from '@/grocery/base/payment-bar/common-bottom-payment'
import { EventLandingError } from '@/grocery/base/programme/event-landing-error'
import { EventLandingProductListing } from '@/grocery/base/programme/event-landing-product-listing'
import type { ProgrammeBlock } from '@/grocery/base/programme/program-detail'
import { ProgramDetailBloc, type ProgramDetailState } from '@/grocery/base/programme/program-detail-bloc'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { CheckInNews } from './check-in-news'
import { fetchLandingPageData } from './daily-check-in-api'
import { DailyCheckInAppBar } from './daily-check-in-app-bar'
import { DailyCheckInBoard } from './daily-check-in-board'
import { DailyCheckInBoardBloc } from './daily-check-in-board-bloc'
import type { ReminderGuidanceEntity } from './daily-check-in-board-entity'
import { ReminderGuidance } from './reminder-guidance'
import { useGrelbyWalletAmount } from './use-grelby-wallet-amount'

/** A gift for every day that the buyer comes by, and goods to spend it on. */
export default function DailyCheckInPage({ isFromDeeplink = false }: ArgumentsOf<'ogDailyCheckInPage'>) {
  const landing = useOwnBloc(() => new ProgramDetailBloc(fetchLandingPageData))
  const state = useBloc(landing)
  const board = useOwnBloc(() => new DailyCheckInBoardBloc())
  const isCheckingIn = useBloc(board.isCheckingIn)
  const walletAmount = useGrelbyWalletAmount()
  // Kept in state so that bar, body and scrolling share one controller for the page's whole life.
  const [scroll] = useState(() => new ScrollController())
  const card = useRef<HTMLElement>(null)
  const products = useRef<HTMLElement>(null)
  const leave = useLeaving(() => isFromDeeplink)

  useEffect(() => void landing.load(), [landing])
  // Used after a login and at the end of a campaign. It asks for no spinner, unlike the first load
  // and the retry.
  const reload = () => void landing.load({ isShowSpinner: false })
  useSignal(pubSub.syncDataAfterLoggedIn, reload)

  // The guidance together with the card's distance from the top of the scroller, measured once the
  // card was brought into place.
  const [guidance, setGuidance] = useState<{ guidance: ReminderGuidanceEntity; top: number }>()
  useSignal(board.news, async (news) => {
    if (news.kind !== 'ReminderGuidanceShow') return
    await bringIntoSight(scroll, card.current)
    // The ref is read again because the card may have gone during the scroll, for instance when a
    // reload brought other blocks. Without a card there is nothing to measure.
    if (!card.current) return
    // The buyer may have stopped that, and the page still run on.
    void bringIntoSight(scroll, card.current, 0)
    setGuidance({ guidance: news.reminderGuidance, top: distanceFromTop(scroll, card.current) })
  })

  // Until the landing page has loaded, the empty object leaves no widgets and no rules, so the bar
  // counts as without content and has no rules button.
  const { widgetConfigs = [], description: rulesHtml } =
    state.kind === 'ProgramDetailLoadSuccess' ? state.programDetail : {}
  // The load number goes to both kinds of block, so a reload with unchanged queries still
  // refreshes them.
  const drawBlock = ({ type, title, params }: ProgrammeBlock, load: number) => {
    switch (type) {
      case 'DailyCheckInWidget':
        return <DailyCheckInBoard ref={card} bloc={board} {...{ params, load, walletAmount }} />
      case 'ProductListWidget':
        // The wrapper sets the scroll margin on its direct child, where bringIntoSight reads it.
        // At 56px the goods stop 12px below the 44px at which their sticky part rests.
        return (
          <div className="*:scroll-mt-[calc(56px+env(safe-area-inset-top))]">
            <EventLandingProductListing
              ref={products}
              stickyTop="calc(44px + env(safe-area-inset-top))"
              {...{ params, load }}
              iconImage={title.iconImage}
              title={title.titleText}
              pageId=""
              sourcePageId=""
            />
          </div>
        )
      default:
        return null
    }
  }

  return (
    <div className="relative flex size-full flex-col bg-white">
      <div className="relative min-h-0 grow">
        <Body state={state} scroll={scroll} drawBlock={drawBlock} onRetry={() => void landing.load()} />
        <DailyCheckInAppBar
          hasContent={widgetConfigs.length > 0}
          {...{ scroll, walletAmount }}
          onBack={leave}
          actions={rulesHtml ? [<RulesButton key="rules" rulesHtml={rulesHtml} />] : []}
        />
        <CheckInNews
          board={board}
          onCampaignEnd={reload}
          onBuyNow={() => void bringIntoSight(scroll, products.current)}
        />
      </div>
      <CommonBottomPayment pageId="" type="onlyCart" isHideVoucherSuggestion />
      {isCheckingIn && (
        <div className="absolute inset-0 z-4">
          <CentredSpinner />
        </div>
      )}
      {guidance && (
        <ReminderGuidance
          {...guidance}
          onRemindMeChanged={(isRemind) => {
            // The guidance closes at once, without waiting for a login or for the server.
            void signedIn(() => board.changeReminder({ isRemind }))
            setGuidance(undefined)
          }}
          onClose={() => setGuidance(undefined)}
        />
      )}
    </div>
  )
}

const RulesButton = ({ rulesHtml }: { rulesHtml: string }) => (
  <InfoButton
    label="Thể lệ chương trình"
    onTap={() => void openPage('DailyCheckInRulePage', { rulesHtml })}
    size={24}
    className="m-12"
  />
)

interface BodyProps {
  state: ProgramDetailState
  scroll: ScrollController
  drawBlock: (widget: ProgrammeBlock, load: number) => ReactNode
  onRetry: () => void
}

/**
 * Chooses between spinner, retry, error and blocks. A loaded page without widgets shows the
 * server's error if that has a title; with an empty title it stays blank.
 */
function Body({ state, scroll, drawBlock, onRetry }: BodyProps) {
  switch (state.kind) {
    case 'ProgramDetailLoadInProgress':
      return <CentredSpinner />
    case 'ProgramDetailLoadFailure':
      return (
        <div className={belowBar}>
          <LoadingFailed image="img_chi1" onRetry={onRetry} />
        </div>
      )
    case 'ProgramDetailLoadSuccess': {
      const { widgetConfigs, error } = state.programDetail
      if (widgetConfigs.length === 0)
        return (
          error.errorTitle && (
            <div className={belowBar}>
              <EventLandingError error={error} />
            </div>
          )
        )
      return (
        <Scroller controller={scroll}>
          {widgetConfigs.map((widget, position) => {
            // The position keeps two blocks with the same query apart, and the query makes a block
            // start afresh when it changes. The load number is left out, so a reload keeps the
            // blocks mounted and reaches them as a prop.
            const key = `${position} ${widget.params}`
            return (
              <div key={key} className="pb-16">
                {drawBlock(widget, state.load)}
              </div>
            )
          })}
        </Scroller>
      )
    }
  }
}

const belowBar = 'h-full px-8 pt-[calc(60px+env(safe-area-inset-top))]'

/**
 * Measured from the scroller's own top, not the window's. If no scroller is mounted, its top
 * counts as 0.
 */
const distanceFromTop = (scroll: ScrollController, element: HTMLElement) =>
  element.getBoundingClientRect().top - (scroll.current?.getBoundingClientRect().top ?? 0)

/** Scrolls until it begins below the bar, as far as its own margin says. */
async function bringIntoSight(
  scroll: ScrollController,
  element: HTMLElement | null,
  duration = 300,
): Promise<void> {
  // The ref is null while its block isn't on the page, and then nothing scrolls.
  if (!element) return
  // The computed style has already resolved calc and env to pixels, so "60px" gives 60.
  const margin = Number.parseFloat(getComputedStyle(element).scrollMarginTop)
  // With the page scrolled by 200, an element 500 below the scroller's top and a margin of 60, the
  // target is 200 + 500 - 60 = 640. The element then rests 60 below the top.
  const offset = scroll.offset + distanceFromTop(scroll, element) - margin
  await scroll.animateTo(offset, { duration, easing: 'ease-in-out' })
}
