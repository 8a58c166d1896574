/*
 * Shows the game from the data it was opened with, and from a fresh answer after each refresh.
 * `refresh` stores the answer and hands it to `play`, which opens the popup if the answer has one;
 * closing that leads out of the page or back into `refresh`, so the two alternate until there is
 * no popup to play. The page draws a retry view, the server's error or the whole game. Taps end in
 * `act` or `invite`, which follow a link or open the sharing sheet, and `track` adds the current
 * answer's tracking data to an event.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { hexToColor } from '@/common/ui/kit/hex-to-color'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { type ArgumentsOf, openPage, replacePage } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { EventLandingError } from '@/grocery/base/programme/event-landing-error'
import { share } from '@/grocery/base/share/share'
import { trackGameProgress } from '@/grocery/base/tracking/referral-events'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { fetchLandingPage } from '../game-api'
import { linkOf, type RFGameAction } from '../game-records'
import { RFGamePlayPopup } from '../play/play-popup'
import { ReferralGameButton } from '../referral-game-button'
import { ReferralGameRulePage } from '../referral-game-rule-page'
import type { RFGameLandingPageData } from './landing-page-data'
import { RFGameAppBar } from './rf-game-app-bar'
import { RFGameLandingPageGuideline } from './rf-game-landing-page-guideline'
import { RFGameMissionList } from './rf-game-mission-list'
import { RFGameRewardInfo } from './rf-game-reward-info'
import { SharingProduct } from './sharing-product'
import '../referral-game.css'

/** What the buyer can win by inviting friends, and how far they are. */
export default function ReferralGameLandingPage({
  rfGameLandingPageData,
  ...args
}: ArgumentsOf<'ogReferralGameLandingPage'>) {
  const { isFromDeeplink = false, sourcePageId = '', sourceBlockId = '' } = args
  const source = { sourcePageId, sourceBlockId }
  // `load` tells one answer from the next; without data the last one has failed.
  const [{ data, load }, setAnswer] = useState<Answer>({ data: rfGameLandingPageData, load: 0 })
  // Made once and kept over renders: the scroller and the app bar must share the same controller
  // for the bar to follow the scrolling.
  const [scroll] = useState(() => new ScrollController())
  const navigator = useNavigator()
  const route = useRoute()
  const leave = useLeaving(() => isFromDeeplink)
  const track = (progress: string) => trackGameProgress(progress, data?.tracking ?? {}, source)

  // The promise ends only when `play` has, further popups and refreshes included. Callers that
  // shouldn't wait that long drop it with `void`, as the refresh indicator does.
  const refresh = async () => {
    const answer = await withSpinner(fetchLandingPage())
    // A failure clears the data instead of keeping the old, which brings up the retry view.
    const fresh = answer.ok ? answer.value : undefined
    // Counts from `last`, since a round of popups keeps calling the `refresh` of one render. If
    // that render had `load` 0, two rounds give 1 and 2 here, whereas its own `load` would give 1
    // twice.
    setAnswer((last) => ({ data: fresh, load: last.load + 1 }))
    // The answer is passed on directly, as `data` in this closure is still the one before.
    if (fresh) await play(fresh)
  }
  const play = async ({ gamePlayPopup, error, tracking }: RFGameLandingPageData) => {
    // An error takes precedence over the popup, an empty `flareBackground` means there is none,
    // and a page on top of this one must not be covered by it.
    if (error.errorTitle || !gamePlayPopup.flareBackground || !navigator.isTop(route)) return
    // `tracking` comes last in the spread, so the page's own goes along with the popup's data.
    const rfGamePlayPopupData = RFGamePlayPopup.write({ ...gamePlayPopup, tracking })
    const result = await openPage('ogReferralGamePlayPopup', { ...source, rfGamePlayPopupData })
    // The page may have been closed while the popup was open; then there is nothing left to leave
    // or to refresh.
    if (!navigator.isOpen(route)) return
    // A result with `popKey` leaves this page too. Closing the popup in another way, even without
    // a result, fetches anew, and that answer may hold the next popup.
    if (result?.popKey) leave()
    else await refresh()
  }
  // As an effect event it sees current values without being a dependency of the effect that calls
  // it.
  const start = useEffectEvent(() => {
    track('landing_page')
    void play(rfGameLandingPageData)
  })
  // Runs on mounting alone. Later answers reach `play` through `refresh`, so running again for new
  // data would play a popup twice.
  useEffect(() => start(), [])

  // Below this point `data` is there and free of an error title. The retry hands over to the
  // loading page with the same arguments instead of calling `refresh`.
  if (!data || data.error.errorTitle)
    return (
      <main className="flex size-full flex-col bg-white">
        <RFGameAppBar onBack={leave} />
        <div className="min-h-0 flex-1">
          {data ? (
            <EventLandingError error={data.error} />
          ) : (
            <LoadingFailed
              image="img_chi1"
              onRetry={() => void replacePage('ogReferralGameLoadingPage', args, { old: route })}
            />
          )}
        </div>
      </main>
    )

  const { sharingBottomSheet, rule, mainButton } = data
  // The main button shares the sheet's short link, while a product passes its own, which then
  // replaces it.
  const invite = async (link = sharingBottomSheet.shortLink) => {
    // Looks at the sheet's own link and not at `link`, so a product's link alone doesn't open the
    // sheet.
    if (!sharingBottomSheet.shortLink || !sharingBottomSheet.title) return
    const answer = await openPage('ogReferralGameSharingBottomSheet', { sharingData: sharingBottomSheet })
    if (!answer) return
    // An answer without a method counts as closing the sheet; no answer at all has already
    // returned untracked. The choice is tracked before the sharing begins, whatever comes of that.
    track(answer.sharingMethod ? answer.sharingMethod.progressType : 'close_share')
    if (answer.sharingMethod) await share(link, answer.sharingMethod.type)
  }
  // A link wins over the type: an action that has both follows the link and opens no sheet. One
  // with neither does nothing.
  const act = (action: RFGameAction) => {
    const link = linkOf(action)
    if (link) void goToUrl(link)
    else if (action.actionType === 'sharing') void invite()
  }
  // Undefined when the list is empty. The product block is then left out, and the main button gets
  // more space above it, 24 instead of 12.
  const [products] = data.widgets
  return (
    <main className="relative size-full bg-linear-to-b from-[#ffce7d] via-[#fcedc6] to-[#fbf0d2]">
      <Scroller controller={scroll}>
        <HeaderBackground url={data.headerImage} />
        <RefreshIndicator onRefresh={async () => void refresh()} />
        <div className="relative pt-[calc(44px+env(safe-area-inset-top))] pb-[calc(24px+env(safe-area-inset-bottom))]">
          <RFGameRewardInfo key={load} data={data} onCountdownEnd={() => void refresh()} />
          <RFGameMissionList missions={data.missions} />
          {products && (
            <div className="mt-28">
              <SharingProduct block={products} load={load} onShare={(_, link) => void invite(link)} />
            </div>
          )}
          {mainButton.label && (
            <div
              className={`flex justify-center ${products ? 'pt-12 pb-24' : 'pt-24'}`}
              style={products && { background: hexToColor(products.backgroundImage) }}
            >
              <div className="animate-[referral-game-pulsing_1s_linear_infinite_alternate] motion-reduce:animate-none">
                <ReferralGameButton label={mainButton.label} onTap={() => act(mainButton)} />
              </div>
            </div>
          )}
          <RFGameLandingPageGuideline
            data={data}
            load={load}
            source={source}
            onShowRule={({ title, description }) => {
              // Without both a title and a description no sheet opens.
              if (title && description)
                void showHtmlContentBottomSheet({ title, content: description, buttonText: 'Đã hiểu' })
            }}
          />
        </div>
      </Scroller>
      <div className="absolute inset-x-0 top-0">
        <RFGameAppBar
          scroll={scroll}
          onBack={leave}
          action={
            rule.description && (
              <button
                type="button"
                className="h-44 px-12 text-14"
                onClick={() =>
                  void navigator.push(<ReferralGameRulePage rule={rule} />, {
                    name: 'ReferralGameRulePage',
                    transition: 'material',
                  })
                }
              >
                {rule.actionLabel}
              </button>
            )
          }
        />
      </div>
    </main>
  )
}

interface Answer {
  /**
   * Undefined after a failed refresh, until a later one succeeds.
   */
  data: RFGameLandingPageData | undefined
  /**
   * Goes up with each refresh, failed ones included. As the key of `RFGameRewardInfo` it mounts
   * that afresh, so no countdown state of the former answer lives on.
   */
  load: number
}

/** Drawn for a status bar of 24; below a higher one it is longer. */
const HeaderBackground = ({ url }: { url: string }) => (
  <div aria-hidden="true" className="absolute inset-x-0 top-0">
    <GroceryPicture
      url={url}
      fit="fill"
      placeholder={null}
      className="h-[calc(100vw*463/375+env(safe-area-inset-top))] w-full"
    />
  </div>
)
