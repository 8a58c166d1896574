/*
 * Draws the home and ties its HomeBloc to the navigator, the focus and the signals of the rest of
 * the app. openHome starts the loading, and the bloc answers with moments that become the station
 * sheet, the region dialog or the popups. The sheet and the dialog wait while another page is in
 * front. Popups, prompts, region dialog and assistant are imported only when their turn comes.
 */
import { useEffect, useRef } from 'react'
import { later } from '@/common/ui/frame/later'
import { FocusDetector } from '@/grocery/base/core/focus-detector'
import { switchedToOG } from '@/grocery/base/core/grocery-channel'
import { pubSub } from '@/grocery/base/core/pub-sub'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { startFeatures } from '@/grocery/base/core/start-features'
import type { RegionSelectionEntity } from '@/grocery/base/dialogs/region-selection-entity'
import { showVerifyStationPopup } from '@/grocery/base/dialogs/verify-station'
import type { ArgumentsOf } from '@/grocery/base/grocery-pages'
import { trackInactiveStationPopup } from '@/grocery/base/tracking/shopping-events'
import { useLifecycle, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { rest } from '@/platform/time/rest'
import type { Config } from './config'
import { HomeBloc } from './home-bloc'
import { openHome, openingOf } from './open-home'
import type { HomePopups } from './popups/home-popups'
import { reloadHomePage } from './reload-home-page'
import { HomeStructure } from './structure/home-structure'

/** The grocery's home: its blocks, and one after the other what it has to tell the buyer. */
export default function GroceryHome(args: ArgumentsOf<'ogHomeV2'>) {
  const navigator = useNavigator()
  const route = useRoute()
  const home = useOwnBloc(() => new HomeBloc(openingOf(args)))
  const isPrompted = useBloc(home, { select: (state) => state.prompt !== undefined })
  // Empty until the first HomePopupsStarted; later configurations are handed to the same object.
  const popups = useRef<HomePopups>(undefined)

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each home
  useEffect(() => void openHome(home, args), [home])

  const isCurrent = () => navigator.isTop(route)
  // Holds one thing at most: what comes later replaces what was still waiting.
  const waiting = useRef<() => void>(undefined)
  /** What the buyer has to know or decide waits for the home to be in front. */
  const showInFront = (show: () => void) => {
    if (isCurrent()) show()
    else waiting.current = show
  }
  useLifecycle({
    onResume: () => {
      // The slot is emptied before the call, so the next resume doesn't show the same thing again.
      // Popups are offered only if nothing was waiting.
      const show = waiting.current
      waiting.current = undefined
      if (show) show()
      else void popups.current?.offer()
    },
  })
  const reload = () => {
    // What was waiting belonged to the configuration that is now being replaced.
    waiting.current = undefined
    void reloadHomePage(home)
  }

  useSignal(home.moments, (moment) => {
    switch (moment.kind) {
      case 'HomeV2NeedToShowStationBottomSheet': {
        const { verification } = moment
        const { isShow, isActive } = verification.validationStation
        if (isShow && !isActive) trackInactiveStationPopup()
        const check = { route, onChangeStationSuccess: reload }
        return showInFront(() => void showVerifyStationPopup(verification, check))
      }
      case 'HomeRegionSelectionShown':
        return showInFront(() => void chooseRegion(home, moment.selection))
      case 'HomePopupsStarted':
        return void startPopups(moment.config)
    }
  })
  const startPopups = async (config: Config) => {
    // The first screen needs the phone for itself.
    await rest(400)
    const { HomePopups } = await import('./popups/home-popups')
    await startFeatures()
    // There is no await between the test and the assignment, so two overlapping starts still share
    // one HomePopups.
    popups.current ??= new HomePopups({ home, isCurrent, isOpenSurvey: args.isOpenSurvey ?? false })
    await popups.current.start(config)
  }

  useSignal(pubSub.reloadHome, reload)
  useSignal(pubSub.reloadAvatar, (value) => home.updateAvatar(value?.avatar ?? ''))

  // Gaining the focus for the first time is no return. homeFocusGained is sent only if leave ran
  // before, so listeners get it paired with homeFocusLost.
  const hasLeft = useRef(false)
  const leave = () => {
    hasLeft.current = true
    home.hidePrompt()
    pubSub.homeFocusLost.send()
  }
  const comeBack = () => {
    void switchedToOG()
    if (hasLeft.current) pubSub.homeFocusGained.send()
    hasLeft.current = false
  }

  return (
    <Provide blocs={[home]}>
      <FocusDetector onFocusGained={comeBack} onFocusLost={leave}>
        <main className="relative isolate size-full overflow-hidden">
          <h1 className="sr-only">Đi chợ Grelby</h1>
          <HomeStructure />
          <Assistant home={home} />
          {/* The assistant would lie on their buttons. */}
          {isPrompted && <HomePrompts />}
        </main>
      </FocusDetector>
    </Provide>
  )
}

/**
 * The module is fetched when the first prompt makes the page draw this component.
 */
const HomePrompts = later(async () => (await import('./popups/home-prompts')).HomePrompts)

/**
 * Closing the dialog without a choice leaves the home as it is. Otherwise the region is saved
 * first, so that the new configuration is requested with the choice already in place.
 */
async function chooseRegion(home: HomeBloc, selection: RegionSelectionEntity): Promise<void> {
  const { showRegionSelectionDialog } = await import('@/grocery/base/dialogs/show-region-selection-dialog')
  const region = await showRegionSelectionDialog(selection)
  if (!region) return
  saveStationInfo({ regionId: region.id })
  await home.getConfigs()
}

/**
 * A live stream counts as showing only while its block is part of the home and hasn't been hidden;
 * the bubble is told of this one boolean.
 */
function Assistant({ home }: { home: HomeBloc }) {
  const isLiveStreamShowing = useBloc(home, {
    select: (state) => state.hasLiveStreamWidget && !state.isLiveStreamWidgetHidden,
  })
  return <AssistantBubble isLiveStreamShowing={isLiveStreamShowing} />
}

const AssistantBubble = later(async () => {
  // Waits before the import, so that the bubble's code doesn't compete with the first blocks.
  await rest()
  return (await import('./assistant/assistant-bubble')).AssistantBubble
})
