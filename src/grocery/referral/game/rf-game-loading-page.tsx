/*
 * Stands in for the game while it is being fetched. On opening it has the buyer sign in, then
 * loads the landing page's data and replaces itself with the landing page, handing over its own
 * arguments and the data. A failed fetch shows a retry in place of the swinging gift box, and a
 * buyer who stays signed out is led away.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { isLogin, signedIn } from '@/grocery/base/core/buyer'
import { useLeaving } from '@/grocery/base/core/use-leaving'
import { type ArgumentsOf, replacePage } from '@/grocery/base/grocery-pages'
import { LoadingFailed } from '@/grocery/base/ui/nothing-found'
import { PageBackButton } from '@/grocery/base/ui/page-bar'
import { useNavigator, useRoute } from '@/platform/navigation/use-route'
import { fetchLandingPage } from './game-api'
import { Shaking } from './shaking'

/** Lets the buyer sign in, fetches the game, and gives way to it. */
export default function RFGameLoadingPage(props: ArgumentsOf<'ogReferralGameLoadingPage'>) {
  const leave = useLeaving(() => props.isFromDeeplink === true)
  const navigator = useNavigator()
  const route = useRoute()

  const [hasFailed, setHasFailed] = useState(false)
  const load = async () => {
    // Brings the gift box back during a retry.
    setHasFailed(false)
    const answer = await fetchLandingPage()
    if (!answer.ok) return setHasFailed(true)
    // The buyer may have gone back while the answer was on its way; without this check the game
    // would still open after they had left.
    if (!navigator.isOpen(route)) return
    const args = { ...props, rfGameLandingPageData: answer.value }
    void replacePage('ogReferralGameLandingPage', args, { old: route, transition: 'fade' })
  }
  // An effect event sees the current props and functions, although the effect below runs just
  // once, on mounting.
  const start = useEffectEvent(async () => {
    await signedIn(() => void load())
    // Loading is not awaited above, so this runs without waiting for the game. It concerns the
    // buyer who did not sign in, and does nothing if the page has been closed meanwhile.
    if (!isLogin() && navigator.isOpen(route)) leave()
  })
  useEffect(() => void start(), [])

  return (
    <main className="relative size-full overflow-hidden bg-linear-to-b from-[#ffce7d] via-[#fcedc6] to-[#fbf0d2]">
      <div aria-hidden="true" className="absolute inset-0">
        <ZVResourceImage image="img_referral_game_loading_br" fit="cover" className="size-full" />
      </div>
      <header className="relative pt-[env(safe-area-inset-top)]">
        <PageBackButton onTap={leave} className="h-44 w-56 text-ink" />
      </header>
      {hasFailed ? (
        <div className="relative">
          <LoadingFailed image="img_chi1" onRetry={() => void load()} />
        </div>
      ) : (
        <div
          role="status"
          className="pointer-events-none absolute inset-0 flex flex-col items-center justify-center gap-32 pb-68"
        >
          <Shaking>
            <ZVResourceImage image="img_referral_game_gift_box" width={140} height={140} />
          </Shaking>
          <p>Đang tải dữ liệu. Chờ xíu nhé...</p>
        </div>
      )}
    </main>
  )
}
