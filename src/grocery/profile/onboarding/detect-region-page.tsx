/*
 * Shows a waiting screen while the region is looked up, then replaces itself with the next page. A
 * region with stations leads to the source page, one without to the station search, and an unknown
 * one to the choice by hand. If permission is lacking, the page first asks in its own dialog and
 * then lets the system ask. Each wait may outlast the page, so the route is checked before the
 * dialog and again before moving on.
 */
import { useEffect, useEffectEvent } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { backToHomeC2C } from '@/grocery/base/core/grocery-channel'
import { saveStationInfo } from '@/grocery/base/core/save-station-info'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { replacePage } from '@/grocery/base/grocery-pages'
import { pushAndReplaceSourcePage } from '@/grocery/base/links/go-to-url'
import {
  trackLocationRequestPopupAccept,
  trackLocationRequestPopupReject,
  trackLocationRequestPopupView,
} from '@/grocery/base/tracking/onboarding-events'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import type { Navigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { useBackHandler, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { detectRegion, requestRegion } from './detect-region'
import type { OnBoardingArguments } from './on-boarding-arguments'

/** Finds out where a new buyer shops, and gives way to the page that had to wait for it. */
export default function DetectRegionPage(args: OnBoardingArguments) {
  const navigator = useNavigator()
  const route = useRoute()

  // An effect event reads the current args and route without being a dependency, so the effect can
  // run once and still not work with old values.
  const start = useEffectEvent(async () => {
    let region = await detectRegion()
    if (region.kind === 'mayAsk') {
      // Waits for whatever covers the page, so that the question does not appear on top of it.
      await uncovered(navigator, route)
      // If the buyer says no, region stays 'mayAsk', and the check for 'found' below sends them to
      // the choice by hand.
      if (navigator.isOpen(route) && (await askForLocation())) region = await requestRegion()
    }
    // The buyer may have turned back meanwhile.
    if (!navigator.isOpen(route)) return
    if (region.kind !== 'found') return void replacePage('ogSelectRegion', args, { old: route })
    const { regionId, hasStation, latitude, longitude } = region
    if (hasStation) {
      // Saved before the source page replaces this one, so that page can already find the region.
      saveStationInfo({ regionId: String(regionId) })
      return pushAndReplaceSourcePage(args.source, { old: route })
    }
    const search = {
      searchStationType: 'permissionGranted',
      isPermissionGranted: true,
      lat: latitude,
      long: longitude,
      isShowEmptyStationInRegion: true,
    } as const
    // The page's own arguments are spread last and win over a search field of the same name.
    void replacePage('searchStation', { ...search, ...args }, { old: route })
  })
  // void keeps the promise from being returned, as React would take a returned value for the
  // cleanup function.
  useEffect(() => void start(), [])

  useBackHandler(() => {
    void backToHomeC2C()
    return true
  })

  return (
    <main className="flex size-full flex-col bg-white">
      <header className="shrink-0 pt-[env(safe-area-inset-top)]">
        <PageBackButton onTap={() => void backToHomeC2C()} />
      </header>
      <div role="status" className="flex grow flex-col items-center justify-center gap-16 px-16 pb-[30vh]">
        <ZVResourceImage image="icon_bitmap" width={60} height={60} />
        <p className="line-clamp-2 text-center text-16 font-bold">Grelby đang xác định vị trí</p>
      </div>
    </main>
  )
}

/** Our own question comes before the system's, which can be asked only once or twice. */
async function askForLocation(): Promise<boolean> {
  trackLocationRequestPopupView()
  const answer = await showActionDialog({
    title: 'Grelby gợi ý điểm nhận hàng gần nhà',
    message:
      'Để có thể gợi ý các điểm nhận hàng gần nhà thuận tiện cho anh/chị lấy hàng, Grelby mong được biết vị trí của mình.',
    labelNegative: 'Để sau',
    labelPositive: 'Tiếp tục',
    buttonRowStyle: 'expanded',
    barrierDismissible: false,
  })
  // Both answers are tracked by name. Closing without either counts as a no but is not tracked.
  if (answer === 'positive') trackLocationRequestPopupAccept()
  if (answer === 'negative') trackLocationRequestPopupReject()
  return answer === 'positive'
}

/** Completes when nothing lies above a route any more, such as the news of an update, or when it is closed. */
async function uncovered(navigator: Navigator, route: Route): Promise<void> {
  const isCovered = () => navigator.isOpen(route) && !navigator.isTop(route)
  // Has to be checked before subscribing: with nothing on top, no change may ever come to end the
  // wait.
  if (!isCovered()) return
  await new Promise<void>((resolve) => {
    const stop = navigator.subscribe(() => {
      // A closed route no longer counts as covered, so the wait also ends when the page goes away;
      // the caller has to check which it was.
      if (isCovered()) return
      stop()
      resolve()
    })
  })
}
