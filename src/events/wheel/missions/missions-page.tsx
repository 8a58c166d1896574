/*
 * Shows the missions to a buyer whose status is 'Valid' and the login prompt to others.
 * `MissionsView` loads the shared `missions` when it appears, when the buyer changes and when the
 * page is returned to, then draws content, failure or placeholders from that state. Loads and
 * refreshes that succeed are tracked as views. The bar lies over the scroller and fades by the
 * controller they share.
 */
import { useEffect, useRef, useState } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { useUserStatus } from '@/common/session/user-status'
import { useBackOrExit } from '@/common/ui/frame/back-button'
import { RefreshIndicator } from '@/common/ui/scroll/refresh-indicator'
import { ScrollController } from '@/common/ui/scroll/scroll-controller'
import { Scroller } from '@/common/ui/scroll/scroller'
import { useStyleVariables } from '@/common/ui/scroll/use-style-variables'
import { router } from '@/platform/navigation/router'
import { useLifecycle } from '@/platform/navigation/use-route'
import { useBloc } from '@/platform/state/use-bloc'
import { useReturn } from '../../base/use-return'
import { trackMissions } from '../base/wheel-tracking'
import { TextButton } from '../kit/text-button'
import { introductionAddress, wheelAddress } from '../kit/wheel-addresses'
import { DailyMissions } from './daily-missions'
import { DailyMissionsLoading, TicketCardLoading } from './loading-views'
import { LoginPrompt } from './login-prompt'
import { missions } from './missions'
import { MissionsBar, MissionsGround } from './missions-ground'
import { refreshMissions } from './refresh-missions'
import { TurnsCard } from './turns-card'

/** Where turns for the wheel are earned. */
export default function MissionsPage({ url }: { url?: string }) {
  const isValid = useUserStatus() === 'Valid'
  return (
    <MissionsGround>
      {isValid ? (
        <MissionsView url={url} />
      ) : (
        <>
          <LoginPrompt />
          <div className="absolute inset-x-0 top-0">
            <MissionsBar hasActions={false} />
          </div>
        </>
      )}
    </MissionsGround>
  )
}

function MissionsView({ url }: { url: string | undefined }) {
  const { info, letters, missions: daily, hasFailed, isLoading } = useBloc(missions)
  const [scroll] = useState(() => new ScrollController())
  const goBack = useBackOrExit()

  useEffect(() => {
    void load()
    // Returns the function that ends the listening, so a change of buyer no longer loads for a
    // view that has gone.
    return buyerChanged.listen(() => void load())
  }, [])
  // The server counts what was done elsewhere.
  useReturn(() => void load())

  // Without a `url` this relies on the step back to lead to the wheel.
  const goToWheel = () => (url ? router.showDelay(wheelAddress('missions')) : goBack())
  // An empty list of missions still counts, as arrays are truthy; a part that is missing does not.
  // Once whole, the content stays even if `hasFailed` is set, and the refresh indicator appears.
  const isWhole = info && letters && daily
  return (
    <>
      <Scroller controller={scroll}>
        {isWhole && <RefreshIndicator onRefresh={() => refreshMissions().then(tellView)} />}
        <main className="flex min-h-full flex-col gap-16 pt-[calc(80px+env(safe-area-inset-top))] pb-[max(24px,env(safe-area-inset-bottom))]">
          <h1 className="sr-only">Nhiệm vụ</h1>
          <div className="mr-16 flex justify-end">
            <TextButton
              wheel="missions"
              isFlat
              text="GIỚI THIỆU"
              width={90}
              height={30}
              onPressed={() => router.showDelay(introductionAddress())}
            />
          </div>
          {isWhole ? (
            <>
              <TurnsCard info={info} letters={letters} onGoToWheel={goToWheel} />
              <DailyMissions info={info} missions={daily} />
            </>
          ) : hasFailed && !isLoading ? (
            <Failed onRetry={() => void load()} />
          ) : (
            <>
              <TicketCardLoading />
              <DailyMissionsLoading />
            </>
          )}
          <div className="mt-8 flex justify-center">
            <TextButton wheel="missions" text="VÀO VÒNG QUAY" textSize={21} lift={7} onPressed={goToWheel} />
          </div>
        </main>
      </Scroller>
      <FadingBar scroll={scroll} />
    </>
  )
}

/**
 * Stands outside the component and depends on none of its values, so the effect above can do
 * without dependencies.
 */
const load = () => missions.load().then(tellView)

/**
 * Follows both loads and refreshes. It has to look at `hasFailed`, as the end of a load does not
 * by itself mean that there is something to view.
 */
const tellView = () => {
  if (!missions.state.hasFailed) trackMissions('lucky_wheel_daily_objective_view')
}

const Failed = ({ onRetry }: { onRetry: () => void }) => (
  <section className="mx-16 flex grow flex-col items-center justify-center rounded-16 bg-white text-14 text-muted">
    <p>Quá trình tải dữ liệu có chút trục trặc.</p>
    <p>
      <button type="button" onClick={onRetry} className="-my-12 p-12 pr-4 font-bold text-info">
        Thử lại
      </button>
      bạn nhé.
    </p>
  </section>
)

/** Goes as the buyer scrolls down a hundred pixels, and comes back as they scroll up. */
function FadingBar({ scroll }: { scroll: ScrollController }) {
  const bar = useRef<HTMLDivElement>(null)
  // A ref, because it changes with each scroll and must not cause a render.
  const place = useRef({ offset: 0, opacity: 1 })
  useStyleVariables(bar, scroll.scrolled, () => {
    // Some browsers report negative offsets when the page is pulled beyond its top. Held at 0, the
    // bounce back does not count as scrolling down.
    const offset = Math.max(scroll.offset, 0)
    const moved = offset - place.current.offset
    // From opacity 1, a scroll from 0 to 40 gives 0.6, and on to 140 gives 0. Back up to 110 it is
    // 0.3.
    const opacity = Math.min(Math.max(place.current.opacity - moved / 100, 0), 1)
    // Keeps the clamped value, so the bar starts to return with the first pixels upwards, however
    // far down the buyer is.
    place.current = { offset, opacity }
    // Nearly invisible, the bar lets taps through to the content beneath it.
    return { '--opacity': opacity, '--events': opacity < 0.1 ? 'none' : 'auto' }
  })
  useLifecycle({
    onResume() {
      // Brings the bar back in full on return. The signal makes the callback above run without a
      // scroll: with the offset unchanged, `moved` is 0 and the opacity of 1 is written as it is.
      place.current.opacity = 1
      scroll.scrolled.send()
    },
  })
  return (
    <div ref={bar} className="absolute inset-x-0 top-0 opacity-(--opacity) [pointer-events:var(--events)]">
      <MissionsBar />
    </div>
  )
}
