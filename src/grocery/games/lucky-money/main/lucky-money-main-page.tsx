/*
 * Draws the page of collected lucky money from the state of one bloc, which the page creates and
 * loads on mount. A failed load gives an error page with a retry, missing info gives a shimmer,
 * and otherwise the info is spread over the backdrop, the summary, the progress card, the buttons
 * and the play guide. Taps on the server's buttons come back through act, which follows a link,
 * claims the money or opens an envelope. After the envelope's link has been followed, the page
 * loads its info again.
 */
import { useEffect } from 'react'
import { Toolbar } from '@/common/ui/frame/toolbar'
import { HtmlView } from '@/common/ui/media/html-view'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { groceryAddresses } from '@/grocery/base/core/grocery-addresses'
import { useWayHome } from '@/grocery/base/core/use-way-home'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { goToUrl } from '@/grocery/base/links/go-to-url'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { LoyaltyShimmer } from '@/grocery/base/ui/loyalty-shimmer'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { QeltLoyaltyAppbar } from '@/grocery/base/ui/qelt-loyalty-appbar'
import { showSnackBar } from '@/grocery/base/ui/show-snack-bar'
import { formatCurrencyD } from '@/platform/format/money'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import type { LuckyMoneyAction, LuckyMoneyMain } from '../lucky-money-main'
import { LuckyMoneyProgressBar } from '../lucky-money-progress-bar'
import { LuckyMoneyBloc } from './lucky-money-bloc'
import { LuckyMoneyRulesPage } from './lucky-money-rules-page'
import { PlayGuide } from './play-guide'

/**
 * Goes to the bar of the error page, to the shimmer and to the toolbar, so the heading stays the
 * same while the page changes between its three states.
 */
const title = 'Lì xì tích lũy'

/** How much lucky money the buyer has collected, and what to do for more. */
export default function LuckyMoneyMainPage({ isFromDeeplink = false }: ArgumentsOf<'luckyMoneyMain'>) {
  const bloc = useOwnBloc(() => new LuckyMoneyBloc())
  // The load hangs on the bloc, so it runs once for each bloc. The void matters: an effect may
  // return nothing but a cleanup function, and reloadPage gives a value of its own.
  useEffect(() => void bloc.reloadPage(), [bloc])
  const { info, hasFailed, isBusy } = useBloc(bloc)
  // onBack may be absent. The back button then gets no onTap property at all, rather than one that
  // is undefined, and keeps its own behaviour.
  const { onBack } = useWayHome({ isFromDeeplink })
  const navigator = useNavigator()
  const route = useRoute()

  const claim = async () => {
    const message = await bloc.claim()
    // An empty or absent message shows nothing, so a claim without a message ends silently here.
    if (message) showSnackBar({ type: 'error', message, bottomPadding: 12 })
  }
  const openPackage = async () => {
    // Drops the tap when another route already lies above this page, so that a second tap can't
    // open a second envelope over the first.
    if (!navigator.isTop(route)) return
    // The flags bear the names that the ogLuckyMoney popup reads its arguments from: is_open_now
    // lets the envelope open by itself, and is_from_landing_page goes along with its fetch.
    await goToUrl(`${groceryAddresses.WEB_HOME_URL()}/li-xi`, {
      is_open_now: true,
      is_from_landing_page: true,
    })
    // Waits for goToUrl to settle. If that rejects, the reload is skipped and the page keeps the
    // info it has.
    await bloc.reloadPage({ isShowLoadingSpinner: true })
  }
  const act = ({ deeplink, deepLink, actionType }: LuckyMoneyAction) => {
    // The link is accepted under either spelling. With || an empty deeplink falls through to
    // deepLink, which ?? would not allow.
    const link = deeplink || deepLink
    // A link wins over the type: an action that has a link and the type 'claim' follows the link
    // and claims nothing.
    if (link) return void goToUrl(link)
    // Types are compared in lower case, so 'CLAIM' and 'claim' are the same. A type that matches
    // neither line does nothing.
    if (actionType.toLowerCase() === 'claim') void claim()
    if (actionType.toLowerCase() === 'open_package') void openPackage()
  }

  // Failure is tested before the info. A first load that failed would otherwise stay on the
  // shimmer, and a later failure hides info that is still in the state.
  if (hasFailed)
    return (
      <main className="flex size-full flex-col bg-white">
        <QeltLoyaltyAppbar title={title} />
        <div className="min-h-0 grow">
          <ErrorLoadingPage onRetry={() => void bloc.retry()} />
        </div>
      </main>
    )
  if (!info) return <LoyaltyShimmer title={title} />
  return (
    <main className="relative size-full bg-white">
      <Backdrop {...info} />
      <Scroller className="pb-[calc(24px+env(safe-area-inset-bottom))]">
        <header className="pt-[env(safe-area-inset-top)]">
          <Toolbar
            centerTitle
            className="h-44"
            leading={<PageBackButton {...(onBack && { onTap: onBack })} className="h-44 w-48 text-ink" />}
            title={<h1 className="truncate font-medium">{title}</h1>}
            actions={
              info.rulesHtml === ''
                ? []
                : [
                    <button
                      key="rules"
                      type="button"
                      className="h-44 px-12 text-14 font-medium text-brand"
                      onClick={() =>
                        void navigator.push(<LuckyMoneyRulesPage {...info} />, {
                          name: 'LuckyMoneyRulesPage',
                        })
                      }
                    >
                      Thể lệ
                    </button>,
                  ]
            }
          />
        </header>
        <Summary {...info} />
        <Progress {...info} />
        <Actions actions={info.actions} onTap={act} />
        <PlayGuide guide={info.playGuide} />
      </Scroller>
      {isBusy && (
        <div className="absolute inset-0">
          <CentredSpinner />
        </div>
      )}
    </main>
  )
}

/**
 * The strip above the picture is grey once the status is 'END' and pink before. Its height follows
 * the status bar: an inset of 47px gives 47 - 22 + 8 = 33px, so the picture starts 14px above the
 * bar's lower edge, while an inset of 22px or less gives 8px.
 */
const Backdrop = ({ status, imageHeader }: LuckyMoneyMain) => (
  <div aria-hidden="true" className="absolute inset-x-0 top-0">
    <div
      className={`h-[calc(max(env(safe-area-inset-top)-22px,0px)+8px)] ${status === 'END' ? 'bg-line-strong' : 'bg-[#facbcc]'}`}
    />
    <GroceryPicture url={imageHeader} fit="fill" placeholder={null} className="h-415 w-full" />
  </div>
)

/** The amount stands on its place in the header's picture, which reaches below the status bar. */
const Summary = ({ titleHeader, expirationDate, numberMoney }: LuckyMoneyMain) => (
  <div className="relative min-h-110 px-16 pt-16">
    <div className="w-1/2">
      <HtmlView html={titleHeader} className="text-18 leading-24 font-bold text-ink" />
      <p className="mt-4 text-12 leading-16 text-body">{expirationDate}</p>
    </div>
    {numberMoney > 0 && (
      <strong className="absolute top-[max(20px,42px-env(safe-area-inset-top))] right-[15%] text-20 leading-24 text-brand">
        {formatCurrencyD(numberMoney)}
      </strong>
    )}
  </div>
)

/**
 * The bar needs a picture and the caption needs text; each is left out by itself. The percentage
 * is handed on as it came, without being clamped here.
 */
function Progress({ descriptionProgress, imageProgress, percentProgress, titleProgress }: LuckyMoneyMain) {
  // An empty block takes the card's place, so that the buttons don't move up against the summary.
  if (!descriptionProgress) return <div className="h-81" />
  return (
    <section className="mx-16 mt-12 rounded-12 bg-white p-16 shadow-[0_2px_12px_#ee262414]">
      <HtmlView html={descriptionProgress} className="text-14 leading-18 text-ink" />
      {imageProgress && (
        <LuckyMoneyProgressBar value={percentProgress} image={imageProgress} className="mt-8" />
      )}
      {titleProgress && <p className="mt-4 text-12 leading-16 text-muted">{titleProgress}</p>}
    </section>
  )
}

interface ActionsProps {
  actions: readonly LuckyMoneyAction[]
  /**
   * Receives the whole action, since act needs both its links and its type.
   */
  onTap: (action: LuckyMoneyAction) => void
}

function Actions({ actions, onTap }: ActionsProps) {
  // Actions without a label go before anything is counted, so they don't affect the widths: of two
  // actions with one unlabelled, the other is drawn as a single button with min-w-200 instead of
  // flex-1. If none is left, the row and its margin vanish too.
  const shown = actions.filter(({ label }) => label !== '')
  if (shown.length === 0) return null
  return (
    <div className="mx-16 mt-16 flex justify-center gap-8">
      {shown.map((action) => (
        <button
          key={action.label}
          type="button"
          onClick={() => onTap(action)}
          className={`min-h-48 rounded-8 bg-brand px-12 py-8 text-14 font-bold text-white active:brightness-92 ${shown.length > 1 ? 'flex-1' : 'min-w-200'}`}
        >
          {action.label}
        </button>
      ))}
    </div>
  )
}
