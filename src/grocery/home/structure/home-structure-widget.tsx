/*
 * Chooses between loading, failure and the full home by the kind of content in the state. The full
 * home owns one HomeScroll, which the bars, the blocks and the falling pictures share; the blocks
 * fill in its references to the page. Moments sent by the home become scrolling or guides here.
 */
import { useEffect, useRef } from 'react'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { Scroller } from '@/common/ui/scroll/scroller'
import { WidgetEmpty } from '@/grocery/shared/kit/widget-empty'
import { WidgetListingScrollToTopV2 } from '@/grocery/shared/listing/widget-listing-scroll-to-top-v2'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { HomeV2Bloc } from '../home-v2-bloc'
import type { HomeContent } from '../home-v2-state'
import { reloadHomePage } from '../reload-home-page'
import { followHostLogin } from './follow-host-login'
import { HomeBlocks } from './home-blocks'
import { HomeFallAnimation } from './home-fall-animation'
import { HomeScroll } from './home-scroll'
import { HomeBackground } from './theme-pictures'
import { WidgetHomeBottomPayment } from './widget-home-bottom-payment'
import { WidgetHomeLoadingV2 } from './widget-home-loading-v2'
import { WidgetPersistentAppBar } from './widget-persistent-app-bar'
import { WidgetPersistentSearchBar } from './widget-persistent-search-bar'

/** The home from the app bar to the payment bar. */
export function HomeStructureWidget() {
  const home = useProvided(HomeV2Bloc)
  // Selects the content alone; the theme, which can change by itself, is followed in Structure.
  const content = useBloc(home, { select: (state) => state.content })
  switch (content.kind) {
    case 'HomeV2InitialLoading':
      return <WidgetHomeLoadingV2 />
    case 'HomeV2GetConfigsErrorState':
      return (
        <div className="pt-[calc(env(safe-area-inset-top)+48px)]">
          <WidgetEmpty
            image="img_chi_dai_cry"
            title="Không tải được dữ liệu"
            message="Thử lại sau bạn nhé"
            buttonText="Thử lại"
            onPressed={() => void home.reloadAppConfig()}
          />
        </div>
      )
    case 'HomeV2GetConfigsSuccessState':
      return <Structure home={home} content={content} />
  }
}

interface StructureProps {
  home: HomeV2Bloc
  content: Extract<HomeContent, { kind: 'HomeV2GetConfigsSuccessState' }>
}

function Structure({ home, content: { config, load, isFromCache } }: StructureProps) {
  // A reload swaps the content but not its kind, so Structure stays mounted and keeps this scroll
  // with its position.
  const scroll = useOwnBloc(() => new HomeScroll(home))
  const theme = useBloc(home, { select: (state) => state.theme })
  const isScrollToTopShown = useBloc(scroll.isScrollToTopShown)
  const qrCode = useRef<HTMLButtonElement>(null)
  const sharedMission = useRef<HTMLDivElement>(null)

  // Moments are one-time commands, not state. The guides' code is imported only when one is asked
  // for, and gets the references themselves, so it can read the elements after the import.
  useSignal(home.moments, (moment) => {
    switch (moment.kind) {
      case 'HomeCollapseAppBar':
        return scroll.collapseAppBar()
      case 'ScrollToQrCode':
        return void import('./show-guides').then(({ showGuideToQrCode }) =>
          showGuideToQrCode(qrCode, scroll.controller, moment.tooltip),
        )
      case 'ScrollToSharedMission':
        return void import('./show-guides').then(({ showGuideToMissions }) =>
          showGuideToMissions(sharedMission, scroll.controller, moment.sharedInfo),
        )
    }
  })
  // The returned Unsubscribe serves as the effect's cleanup, so logins are followed only while
  // this structure is mounted.
  useEffect(followHostLogin, [])
  // Cached content doesn't start the move. When fresh content replaces it, isFromCache turns false
  // and the effect runs again; later reloads that leave it false don't pull the buyer back to the
  // feed.
  useEffect(() => {
    if (home.isTargetHomeFeed && !isFromCache) scroll.toFeed()
  }, [home, scroll, isFromCache])

  return (
    <div className="relative flex size-full flex-col [--app-bar:calc(env(safe-area-inset-top)+32px)] [--pinned:var(--app-bar)]">
      <HomeBackground theme={theme} scroll={scroll} />
      <Scroller controller={scroll.controller} className="min-h-0 grow [scrollbar-width:none]">
        <WidgetPersistentAppBar config={config} theme={theme} scroll={scroll} />
        <WidgetPersistentSearchBar config={config} scroll={scroll} qrCode={qrCode} />
        <RefreshIndicator onRefresh={() => reload(home)} />
        <HomeBlocks {...{ config, load, theme, scroll, sharedMission }} />
      </Scroller>
      <WidgetHomeBottomPayment onTapHome={() => scroll.toTop()} />
      <WidgetListingScrollToTopV2 isVisible={isScrollToTopShown} onTap={() => scroll.toTop()} bottom={158} />
      {theme && <HomeFallAnimation theme={theme} scroll={scroll} />}
    </div>
  )
}

/** Completes when the new home is on the page; what it has to tell the buyer comes later. */
function reload(home: HomeV2Bloc): Promise<void> {
  // The old content is compared by identity, so a change of the theme or the search bar alone
  // doesn't end the wait.
  const { content } = home.state
  return new Promise((resolve) => {
    // Subscribes before the reload starts, or a change made at once would be missed.
    const stop = home.subscribe((state) => state.content !== content && end())
    const end = () => {
      stop()
      resolve()
    }
    // Ends the wait as well when the reload finishes without replacing the content. A second call
    // of end changes nothing, since a promise settles once.
    void reloadHomePage(home).then(end)
  })
}
