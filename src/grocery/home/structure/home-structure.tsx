/*
 * Chooses what the home shows by the kind of content in the HomeBloc's state: a placeholder, an
 * error with a retry button, or the full structure. The full structure creates a HomeScroll around
 * the same bloc and shares it with the background, both bars and the blocks, so that they follow
 * one scroller. State comes down through selectors, while one-off requests arrive as moments and
 * end in a scroll or a guide. Parts that the first screen can do without load later.
 */
import { useEffect, useRef } from 'react'
import { later } from '@/common/ui/frame/later'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ListingScrollToTop } from '@/grocery/base/listing/listing-scroll-to-top'
import { NothingFound } from '@/grocery/base/ui/nothing-found'
import { useProvided } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { rest } from '@/platform/time/rest'
import { HomeBloc } from '../home-bloc'
import type { HomeContent } from '../home-state'
import { followHostLogin } from './follow-host-login'
import { HomeBlocks } from './home-blocks'
import { HomeBottomPayment } from './home-bottom-payment'
import { HomeLoading } from './home-loading'
import { HomeScroll } from './home-scroll'
import { PersistentAppBar } from './persistent-app-bar'
import { PersistentSearchBar } from './persistent-search-bar'
import { HomeBackground } from './theme-pictures'

/** The home from the app bar to the payment bar. */
export function HomeStructure() {
  const home = useProvided(HomeBloc)
  const content = useBloc(home, { select: (state) => state.content })
  switch (content.kind) {
    case 'HomeV2InitialLoading':
      return <HomeLoading />
    case 'HomeV2GetConfigsErrorState':
      return (
        <div className="pt-[calc(env(safe-area-inset-top)+48px)]">
          <NothingFound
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
  home: HomeBloc
  /**
   * Narrowed to the success kind, because Structure takes config, load and isFromCache from it
   * without a check.
   */
  content: Extract<HomeContent, { kind: 'HomeV2GetConfigsSuccessState' }>
}

function Structure({ home, content: { config, load, isFromCache } }: StructureProps) {
  const scroll = useOwnBloc(() => new HomeScroll(home))
  const theme = useBloc(home, { select: (state) => state.theme })
  const isScrollToTopShown = useBloc(scroll.isScrollToTopShown)
  const qrCode = useRef<HTMLButtonElement>(null)
  const sharedMission = useRef<HTMLDivElement>(null)

  // Moments are handled once as they come and aren't kept as state here. The guides' code is
  // imported only when one is asked for. They get the refs and not the elements, so they look up
  // what is on the page after the import has finished.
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
  useEffect(followHostLogin, [])
  // Cached content doesn't start the jump to the feed. When fresh content follows, Structure stays
  // mounted and isFromCache turns from true to false, which runs the effect again, and only then
  // does the page scroll.
  useEffect(() => {
    if (home.isTargetHomeFeed && !isFromCache) scroll.toFeed()
  }, [home, scroll, isFromCache])

  // --app-bar is the height that both bars count with: with a safe area of 47px it is 47 + 32 =
  // 79px. The app bar collapses to it and the search bar is pinned by it, so a change here moves
  // both.
  return (
    <div className="relative flex size-full flex-col [--app-bar:calc(env(safe-area-inset-top)+32px)] [--pinned:var(--app-bar)]">
      <HomeBackground theme={theme} scroll={scroll} />
      <Scroller controller={scroll.controller} className="min-h-0 grow [scrollbar-width:none]">
        <PersistentAppBar config={config} theme={theme} scroll={scroll} />
        <PersistentSearchBar config={config} scroll={scroll} qrCode={qrCode} />
        <HomeRefresh home={home} />
        <HomeBlocks {...{ config, load, theme, scroll, sharedMission }} />
      </Scroller>
      <HomeBottomPayment onTapHome={() => scroll.toTop()} />
      <ListingScrollToTop isVisible={isScrollToTopShown} onTap={() => scroll.toTop()} bottom={158} />
      {theme && <HomeFallAnimation theme={theme} scroll={scroll} />}
    </div>
  )
}

// The first screen stands without them.
const HomeRefresh = later(async () => {
  // The wait stands before the import, so the module isn't requested until it is over.
  await rest(200)
  return (await import('./home-refresh')).HomeRefresh
})
const HomeFallAnimation = later(async () => {
  await rest(1000)
  return (await import('./home-fall-animation')).HomeFallAnimation
})
