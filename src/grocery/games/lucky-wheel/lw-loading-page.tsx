import { useEffect, useEffectEvent, useState } from 'react'
import { isLogin } from '@/grocery/base/core/buyer'
import { groceryShared } from '@/grocery/base/core/grocery-shared'
import { replacePage } from '@/grocery/base/grocery-pages'
import { GroceryPicture } from '@/grocery/base/ui/grocery-picture'
import { useIsActive, useNavigator, useRoute } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { pause } from '@/platform/time/timer'
import { disconnected, useLKPopUp } from './kit/use-lk-pop-up'
import { loadLuckyWheel } from './load-lucky-wheel'
import { updateThemeConfig } from './lw-configs'
import './lucky-wheel.css'

/** Fetches the lucky wheel, and gives way to it. */
export default function LWLoadingPage() {
  const { loadingBackground, loadingImage } = useBloc(groceryShared.configuration).luckyWheelImages
  const showLKPopUp = useLKPopUp()
  const navigator = useNavigator()
  const route = useRoute()

  const [failure, setFailure] = useState('')

  const load = useEffectEvent(async () => {
    // Pictures that are on the device already shouldn't make the page flash.
    const [answer] = await Promise.all([loadLuckyWheel(), pause(500)])
    if (!navigator.isOpen(route)) return
    const replace = { old: route, transition: 'fade' } as const
    if (!answer.ok) {
      // Guests find the login there.
      if (!isLogin()) return void replacePage('luckyWheel', {}, replace)
      return setFailure(answer.failure || disconnected().message)
    }
    const wheel = answer.value
    updateThemeConfig(wheel.themeConfig)
    const { lastWinning, campaignId, rulesHtml } = wheel
    if (lastWinning && lastWinning.rewards.length > 0)
      void replacePage('luckyWheelResult', { rewardInfo: lastWinning, campaignId, rulesHtml }, replace)
    else void replacePage('luckyWheel', { wheel }, replace)
  })
  useEffect(() => void load(), [])

  const isActive = useIsActive()
  const showFailure = useEffectEvent(() =>
    showLKPopUp({ ...disconnected(), message: failure, isShowCloseButton: false }),
  )
  // It waits until nothing else lies above the page.
  useEffect(() => {
    if (failure && isActive) void showFailure()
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
