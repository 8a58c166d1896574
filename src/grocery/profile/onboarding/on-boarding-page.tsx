/*
 * Asks for the introduction when the page mounts and shows a spinner until it is there, then hands
 * its three screens to the pager. Skipping, passing the last screen and getting no content all end
 * in goOn, which marks the introduction as shown and replaces this route.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { hasStationCodeOrRegionId } from '@/grocery/base/core/chosen-station'
import { replacePage } from '@/grocery/base/grocery-pages'
import {
  trackOnboardingFirstView,
  trackOnboardingSecondView,
  trackOnboardingThirdView,
} from '@/grocery/base/tracking/onboarding-events'
import { useRoute } from '@/platform/navigation/use-route'
import { preferences } from '@/platform/storage/preferences'
import { FirstOnBoardingPage, SecondOnBoardingPage, ThirdOnBoardingPage } from './introduction-screens'
import { getOnBoarding, type OnBoarding } from './on-boarding-api'
import type { OnBoardingArguments } from './on-boarding-arguments'
import { ScreenPager } from './screen-pager'

/** Introduces the grocery to a new buyer, and goes on to the home or to the question where the buyer shops. */
export default function OnBoardingPage(args: OnBoardingArguments) {
  const route = useRoute()
  const [content, setContent] = useState<OnBoarding>()

  const goOn = () => {
    // Set on leaving and not on showing, so an introduction broken off halfway doesn't count as
    // shown; one that couldn't be fetched does.
    preferences.set('already_shown_on_boarding', true)
    if (hasStationCodeOrRegionId()) void replacePage('ogHomeV2', {}, { old: route })
    else void replacePage('ogDetectRegion', args, { old: route })
  }
  // An effect event reads the current route and args, so the effect below can keep its empty list
  // and not fetch again on a new render.
  const start = useEffectEvent(async () => {
    const content = await getOnBoarding()
    if (!content) return goOn()
    trackOnboardingFirstView({ title: content.firstScreen.title })
    setContent(content)
  })
  useEffect(() => void start(), [])

  if (!content) return <CentredSpinner />
  const { firstScreen, secondScreen, thirdScreen } = content
  return (
    <ScreenPager
      onFirstShown={(place) => {
        // Places count from 0 and the pager doesn't report 0, so with three screens whatever isn't
        // 1 is 2, the third.
        if (place === 1) trackOnboardingSecondView({ title: secondScreen.title })
        else trackOnboardingThirdView({ title: thirdScreen.title })
      }}
      onEnd={goOn}
    >
      <FirstOnBoardingPage {...firstScreen} onSkip={goOn} />
      <SecondOnBoardingPage {...secondScreen} onSkip={goOn} />
      <ThirdOnBoardingPage {...thirdScreen} onSkip={goOn} />
    </ScreenPager>
  )
}
