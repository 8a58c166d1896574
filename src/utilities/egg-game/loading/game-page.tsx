/*
 * Holds the buyer on a loading screen until the game's pack is ready, then fades in the game's
 * home in its place. `GameLoading` does the work and this page only mirrors its state: a progress
 * bar while no failure is known, otherwise the failure text with a retry and a way to play without
 * the pack. The winners' line runs meanwhile, independently of the loading.
 */
import { useEffect } from 'react'
import { FadeIn } from '@/common/ui/motion/appear'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useBloc, useOwnBloc } from '@/platform/state/use-bloc'
import { useOneAtATime } from '@/platform/state/use-one-at-a-time'
import { GameHome } from '../home/game-home'
import { Background } from '../kit/background'
import { GameTitle } from '../kit/game-title'
import { letters } from '../kit/letters'
import { GameLabel } from '../kit/pack-button'
import { TopBar } from '../kit/top-bar'
import { WinnersLine } from '../kit/winners-line'
import { GameLoading } from './game-loading'

/** The game, once its pictures and sounds are there. */
export function GamePage() {
  // Made once and kept across renders, so progress isn't lost when the page draws again.
  const loading = useOwnBloc(() => new GameLoading())
  // Starts the first load after mounting. `load()` turns the failures that it is told of into
  // state, which is why its promise is dropped here.
  useEffect(() => void loading.load(), [loading])
  // `load()` has no guard of its own against overlapping runs: two at once would both write their
  // progress into the same state. Retries therefore go through this hook.
  const retry = useOneAtATime(() => loading.load())
  const { isReady, progress, failure } = useBloc(loading)
  return (
    <div className="relative size-full overflow-hidden bg-[#b81313]">
      {isReady ? (
        <FadeIn duration={300}>
          <GameHome />
        </FadeIn>
      ) : (
        <>
          <Background />
          <TopBar isLoading />
          <GameTitle />
          <div className="absolute inset-x-0 bottom-[env(safe-area-inset-bottom)] px-16 pb-8">
            <div className="mb-[6vh] flex flex-col items-center gap-10">
              {failure === undefined ? (
                <Progress share={progress} />
              ) : (
                <>
                  <p
                    role="alert"
                    className={`rounded-4 border-2 border-[#902f15] bg-[#a82b2be6] p-8 text-center text-15 text-white shadow-[0_2px_4px_#00000047] ${letters.text}`}
                  >
                    {failure}
                  </p>
                  <BouncingButton scaleFactor={0.9} onPressed={retry}>
                    <GameLabel className="h-50">Thử lại</GameLabel>
                  </BouncingButton>
                  <button
                    type="button"
                    onClick={() => loading.playWithoutPack()}
                    className={`px-12 py-8 text-14 text-white underline ${letters.text}`}
                  >
                    Chơi luôn
                  </button>
                </>
              )}
            </div>
            <footer className="flex pl-56">
              <WinnersLine />
            </footer>
          </div>
        </>
      )}
    </div>
  )
}

/**
 * Expects a share from 0 to 1. For 0.256 the bar is 25.6% wide, while screen readers get the
 * rounded 26.
 */
const Progress = ({ share }: { share: number }) => (
  <>
    <div
      role="progressbar"
      aria-label="Đang tải trò chơi"
      aria-valuenow={Math.round(share * 100)}
      className="h-20 w-230 overflow-hidden rounded-full border-3 border-[#81614615] bg-[#3d3d3d5d]"
    >
      <div
        className="h-full rounded-full bg-linear-to-b from-[#ffdd5e] to-[#ff6730] transition-[width]"
        style={{ width: `${share * 100}%` }}
      />
    </div>
    <p className={`text-20 text-white ${letters.title}`}>Đang tải trò chơi…</p>
  </>
)
