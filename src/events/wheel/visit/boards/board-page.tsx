/*
 * Lays out the page that the results and the rules share: ground, board, title and app bar. It
 * starts the fetch itself when it appears, then shows a spinner, an error with a retry, or the
 * value as the caller renders it. The caller only makes the `Fetched` and says how its value
 * looks.
 */
import type { ReactNode } from 'react'
import { useEffect } from 'react'
import { Scroller } from '@/common/ui/scroll/scroller'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import type { Fetched } from '@/platform/state/fetched'
import { useBloc } from '@/platform/state/use-bloc'
import type { WheelKind } from '../../base/wheel-kind'
import { wheelSettings } from '../../base/wheel-settings'
import { trackSaleButton } from '../../base/wheel-tracking'
import { GameTitle } from '../../kit/game-title'
import { WheelAppBar } from '../../kit/wheel-app-bar'
import { WheelPicture } from '../../kit/wheel-picture'
import { WheelBackground } from '../../play/wheel-background'

interface BoardPageProps<T> {
  wheel: WheelKind
  title: { text: string; picture: string }
  /**
   * Has to stay the same object from render to render, since a new one makes the effect load
   * again.
   */
  fetched: Fetched<T>
  /**
   * Called only with the value of a successful answer, so it needn't care about loading or
   * failure.
   */
  children: (value: T) => ReactNode
}

/** Shows something that a service tells on a large board, over the wheel's ground. */
export function BoardPage<T>({ wheel, title, fetched, children }: BoardPageProps<T>) {
  // `void` keeps the effect from returning what `load` gives, which React would take for a
  // cleanup.
  useEffect(() => void fetched.load(), [fetched])
  // A good answer comes first below, so it stays on the board even while loading. A failed one
  // gives way to the spinner during a retry. No answer counts as loading too, because the first
  // render comes before the effect has run.
  const { isLoading, answer } = useBloc(fetched)
  const isSale = wheel === 'sale'
  return (
    <main className="relative size-full overflow-hidden">
      <WheelBackground wheel={wheel} hasVouchers={isSale} hasBeam={isSale} />
      <div
        className={`absolute inset-x-16 bottom-[max(16px,env(safe-area-inset-bottom))] px-16 ${isSale ? 'top-[calc(150px+env(safe-area-inset-top))] rounded-16 bg-white pt-32 pb-21' : 'top-[calc(130px+env(safe-area-inset-top))] pt-48 pb-30'}`}
      >
        {!isSale && (
          <WheelPicture
            wheel={wheel}
            name="graphic_elements/background_content.png"
            fit="fill"
            className="absolute inset-0 size-full"
            instead={
              <div className="absolute inset-0 rounded-24 border-6 border-[#ffb22e] bg-[#fff6dc] shadow-[inset_0_0_0_3px_#fff]" />
            }
          />
        )}
        {answer?.ok ? (
          <Scroller>{children(answer.value)}</Scroller>
        ) : isLoading || !answer ? (
          <CentredSpinner />
        ) : (
          <div className="relative size-full">
            <ErrorLoadingPage onRetry={() => void fetched.load()} />
          </div>
        )}
      </div>
      <h1 className="-translate-x-1/2 pointer-events-none absolute top-[calc(36px+env(safe-area-inset-top))] left-1/2 h-144 w-252">
        <GameTitle wheel={wheel} {...title} />
      </h1>
      <WheelAppBar
        wheel={wheel}
        walletAddress={wheelSettings[wheel].state?.myVoucherUrl}
        {...(isSale && { track: trackSaleButton })}
      />
    </main>
  )
}
