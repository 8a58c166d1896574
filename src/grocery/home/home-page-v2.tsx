/*
 * Builds the home page around one bloc and one popup queue, and turns what they and the rest of
 * the app signal into dialogs and reloads. Opening starts in an effect; from then on
 * `home.moments` brings station checks, region choices and the start of the popups, while `pubSub`
 * brings reloads, avatars and referral codes. A station check that arrives while another page is
 * on top is held in `waitingCheck` and goes before the popups on resume. Focus changes are passed
 * on to `pubSub`, with a gain reported after a loss only.
 */
import { useEffect, useRef, useState } from 'react'
import { FocusDetector } from '@/grocery/core/focus-detector'
import { switchedToOG } from '@/grocery/core/og-channel-manager'
import type { ArgumentsOf } from '@/grocery/core/page-types'
import { pubSub } from '@/grocery/core/pub-sub'
import { saveStationInfo } from '@/grocery/core/save-station-info'
import { startFeatures } from '@/grocery/core/start-features'
import { showRegionSelectionDialog } from '@/grocery/shared/dialogs/show-region-selection-dialog'
import { showVerifyStationPopup } from '@/grocery/shared/dialogs/verify-station'
import type { VerifyStationEntity } from '@/grocery/shared/dialogs/verify-station-entity'
import { useLifecycle, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { Provide } from '@/platform/state/provide'
import { useBloc, useOwnBloc, useSignal } from '@/platform/state/use-bloc'
import { homeServices } from './home-services'
import { HomeV2Bloc } from './home-v2-bloc'
import { openHome, openingOf } from './open-home'
import { HomePopups } from './popups/home-popups'
import { UserGenderSelectionWidget } from './popups/user-gender-selection-widget'
import { WidgetEconomyPackTooltip } from './popups/widget-economy-pack-tooltip'
import { redeemReferralCode } from './referral/redeem-referral-code'
import { HomeStructureWidget } from './structure/home-structure-widget'

/** The grocery's home: its blocks, and one after the other what it has to tell the buyer. */
export default function HomePageV2(args: ArgumentsOf<'ogHomeV2'>) {
  const navigator = useNavigator()
  const route = useRoute()
  const home = useOwnBloc(() => new HomeV2Bloc(openingOf(args)))
  const isCurrent = () => navigator.isTop(route)
  // The initializer runs on the first render only, so the queue keeps its progress across redraws;
  // `isOpenSurvey` is read that once.
  const [popups] = useState(
    () => new HomePopups({ home, isCurrent, isOpenSurvey: args.isOpenSurvey ?? false }),
  )
  const [waitingCheck, setWaitingCheck] = useState<VerifyStationEntity>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each home
  useEffect(() => void openHome(home, args), [home])

  // Called by the moment and again on resume. If the home is still covered then, the check is
  // stored once more; a newer check replaces the one that waits, so at most one is kept.
  const showStationCheck = (verification: VerifyStationEntity) => {
    // What the buyer has to know of the station waits for the home to be in front.
    if (!isCurrent()) return setWaitingCheck(verification)
    setWaitingCheck(undefined)
    void showVerifyStationPopup(verification, {
      route,
      onChangeStationSuccess: () => void home.reloadAppConfig(),
    })
  }

  useSignal(home.moments, (moment) => {
    switch (moment.kind) {
      case 'HomeV2NeedToShowStationBottomSheet':
        return showStationCheck(moment.verification)
      case 'HomeRegionSelectionShown':
        // A dialog closed without a choice changes nothing. A chosen region is saved before the
        // configuration is requested, so the request starts with the choice already stored.
        return void showRegionSelectionDialog(moment.selection).then((region) => {
          if (!region) return
          saveStationInfo({ regionId: region.id })
          void home.getConfigs({ isReload: true })
        })
      case 'HomePopupsStarted':
        // The popups start after `startFeatures` has resolved, with the configuration that came
        // with the moment.
        return void startFeatures().then(() => popups.start(moment.config))
    }
  })
  useSignal(pubSub.reloadHome, () => void home.reloadAppConfig())
  useSignal(pubSub.reloadAvatar, (value) => home.updateAvatar(value?.avatar ?? ''))
  // Until there is a referral service, this signal and the next do nothing; neither is kept for
  // later.
  useSignal(pubSub.refreshRefCode, () => void homeServices.state.referral?.fetchConfig())
  useSignal(pubSub.autoRedeemRefCode, () => {
    const { referral } = homeServices.state
    if (referral) void redeemReferralCode(referral)
  })

  useLifecycle({
    // Either the held check or the popups, not both in one resume: two dialogs would otherwise
    // compete for the same moment.
    onResume: () => {
      if (waitingCheck) showStationCheck(waitingCheck)
      else void popups.offer()
    },
  })
  // A ref, since changing it must not redraw the page. It starts as false, so the first focus
  // sends no `homeFocusGained`.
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
          <HomeStructureWidget />
          <UserGenderSelectionWidget />
          <WidgetEconomyPackTooltip />
          <Assistant home={home} />
        </main>
      </FocusDetector>
    </Provide>
  )
}

/**
 * Draws nothing until `homeServices` holds an assistant. It selects just the two values it needs,
 * and tells the assistant of a live stream only while one exists and hasn't been hidden.
 */
function Assistant({ home }: { home: HomeV2Bloc }) {
  const assistant = useBloc(homeServices, { select: ({ assistant }) => assistant })
  const isLiveStreamShowing = useBloc(home, {
    select: (state) => state.hasLiveStreamWidget && !state.isLiveStreamWidgetHidden,
  })
  return assistant && <assistant.View isLiveStreamShowing={isLiveStreamShowing} />
}
