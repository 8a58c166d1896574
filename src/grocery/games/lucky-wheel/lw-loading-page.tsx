/*
 * Loads the game and then replaces itself by the page that fits the answer: the result page if
 * cards are waiting to be picked, otherwise the wheel. A failure is kept in state and shown as a
 * popup once the page is on top; from there the buyer goes home, tries again, or plays without the
 * pictures if the wheel itself has arrived.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { isLogin } from '@/grocery/base/core/buyer'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { openHome } from '@/grocery/base/core/use-way-home'
import { replacePage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useClose, useIsActive, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { pause } from '@/platform/time/timer'
import { LKButton } from './kit/lk-button'
import { disconnected, useLKPopUp } from './kit/use-lk-pop-up'
import { type LoadingFailure, loadLuckyWheel } from './load-lucky-wheel'
import type { LuckyWheelEntity } from './lucky-wheel-entity'
import { updateThemeConfig } from './lw-configs'
import './lucky-wheel.css'

/** Fetches the lucky wheel, and gives way to it. */
export default function LWLoadingPage() {
  const { loadingBackground, loadingImage } = useBloc(groceryShared.configuration).luckyWheelImages
  const showLKPopUp = useLKPopUp()
  const navigator = useNavigator()
  const route = useRoute()

  const [failure, setFailure] = useState<LoadingFailure>()

  // The next page takes the place of this one, so that going back doesn't lead to the loading
  // screen.
  const replace = { old: route, transition: 'fade' } as const
  const show = (wheel: LuckyWheelEntity) => {
    // Before the page is replaced, so that the next one is drawn in the new colours from its first
    // frame.
    updateThemeConfig(wheel.themeConfig)
    const { lastWinning, campaignId, rulesHtml } = wheel
    // Cards of an earlier turn come before a new one. An empty list of rewards counts as no cards,
    // since there would be nothing to pick.
    if (lastWinning && lastWinning.rewards.length > 0)
      void replacePage('luckyWheelResult', { rewardInfo: lastWinning, campaignId, rulesHtml }, replace)
    else void replacePage('luckyWheel', { wheel }, replace)
  }
  const load = async () => {
    // Pictures that are on the device already shouldn't make the page flash.
    const [answer] = await Promise.all([loadLuckyWheel(), pause(500)])
    // At least half a second has passed, and the buyer may have left; opening the game then would
    // pull them back into it.
    if (!navigator.isOpen(route)) return
    if (answer.ok) show(answer.value)
    // Guests find the login there.
    else if (!isLogin()) void replacePage('luckyWheel', {}, replace)
    else setFailure(answer.failure)
  }
  // An effect event, so that the effect can run once on mount without depending on load, which is
  // a new function on each render.
  const start = useEffectEvent(load)
  useEffect(() => void start(), [])

  const isActive = useIsActive()
  /** Without its pictures, if only these are missing. */
  const goOn = (wheel: LuckyWheelEntity | undefined) => {
    // Cleared first: the page becomes active again when the popup closes, and a failure that was
    // still set would open it once more.
    setFailure(undefined)
    if (wheel) show(wheel)
    else void load()
  }
  // The server's message replaces the usual one unless it is empty. The popup has no close button,
  // because behind it there is just a loading screen that loads nothing any more.
  const showFailure = useEffectEvent(({ message, wheel }: LoadingFailure) =>
    showLKPopUp({
      ...disconnected(),
      ...(message && { message }),
      button: <GoOnOrLeave label={wheel ? 'CHƠI LUÔN' : 'THỬ LẠI'} onGoOn={() => goOn(wheel)} />,
      isShowCloseButton: false,
    }),
  )
  // It waits until nothing else lies above the page.
  useEffect(() => {
    // Runs when either value changes, so a failure that came while something lay above the page is
    // shown as soon as that is gone.
    if (failure && isActive) void showFailure(failure)
  }, [failure, isActive])

  return (
    <main className="relative size-full overflow-hidden bg-[#438719]">
      <div aria-hidden="true" className="absolute inset-0">
        <GroceryPicture url={loadingBackground} fit="cover" placeholder={null} className="h-full w-full" />
      </div>
      <div role="status" className="relative flex flex-col items-center gap-16 px-16 pt-100 text-white">
        <div className="w-full animate-[lucky-wheel-pulsing_1s_linear_infinite_alternate] motion-reduce:animate-none">
          <GroceryPicture url={loadingImage} placeholder={null} className="aspect-square w-full" />
        </div>
        <p>Đang tải dữ liệu. Chờ xíu nhé...</p>
      </div>
    </main>
  )
}

function GoOnOrLeave({ label, onGoOn }: { label: string; onGoOn: () => void }) {
  const close = useClose()
  // The popup goes first, as going on may replace the page beneath it at once.
  const goOn = () => {
    close()
    onGoOn()
  }
  return (
    <div className="flex justify-center gap-8">
      <LKButton label="VỀ TRANG CHỦ" style="secondary" onTap={openHome} className="min-w-0 flex-1 px-12" />
      <LKButton label={label} onTap={goOn} className="min-w-0 flex-1 px-12" />
    </div>
  )
}
