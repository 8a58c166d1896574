/*
 * Plays one turn from the first tap to the outcome. Taps go to `EggTurn`, which counts them,
 * cracks the egg and asks the server on the last one; its state then drives this page. Until a
 * result is there the egg and a back arrow are shown, afterwards the won or lost view takes their
 * place. A failure ends the turn with a popup and closes the page.
 */
import { useEffect, useRef, useState } from 'react'
import { Pulse } from '@/common/ui/motion/pulse'
import { CentredSpinner } from '@/common/ui/state/with-spinner'
import { useClose, useLifecycle } from '@/platform/navigation/use-route'
import { useBloc, useBlocListener, useOwnBloc } from '@/platform/state/use-bloc'
import { click, eggSounds, soundFiles } from '../game-files'
import { Background } from '../kit/background'
import { letters } from '../kit/letters'
import { PackPicture } from '../kit/pack-picture'
import { showGamePopup } from '../kit/show-game-popup'
import { TopBar } from '../kit/top-bar'
import { EggPicture } from './egg-picture'
import { EggTurn } from './egg-turn'
import { LostView } from './lost-view'
import { strike } from './strike'
import { WonView } from './won-view'

/** The buyer hits an egg until it opens, and sees what was in it. */
export default function PlayPage() {
  const close = useClose()
  // Owned by the page and not by `Egg`, which is unmounted as soon as the result is in, while the
  // views after it still need that result.
  const turn = useOwnBloc(() => new EggTurn())
  const { result } = useBloc(turn)
  // `EggTurn` takes no more hits after a failure and so doesn't change again: the popup comes
  // once. Waiting for it lets the buyer read the reason before the page goes.
  useBlocListener(turn, async ({ failure }) => {
    if (failure === undefined) return
    await showGamePopup({ message: failure })
    close()
  })
  useEffect(() => {
    // Tied to `result`, so other redraws of the page don't start the sound again.
    if (result?.isWin) void eggSounds.play(soundFiles.won)
  }, [result])
  useEffect(
    () => () => {
      // Both sounds may outlast the view that started them, so they are stopped when the page is
      // left.
      eggSounds.stop(soundFiles.hit)
      eggSounds.stop(soundFiles.won)
    },
    [],
  )
  useLifecycle({ onResume: () => eggSounds.resume() })

  return (
    <div className="relative size-full overflow-hidden bg-[#b81313]">
      <PackPicture
        name="eb_bg_play.png"
        className="absolute inset-0 size-full object-cover"
        instead={<Background />}
      />
      <PackPicture name="eb_bg_light.png" className="absolute inset-0 size-full object-cover" />
      {!result && (
        <>
          <Egg turn={turn} />
          {/* Not every phone has a "back", and an answer may take a minute. Beside the arrow, taps are for the egg. */}
          <div className="pointer-events-none absolute inset-x-0 top-0 [&_button]:pointer-events-auto">
            <TopBar isLoading />
          </div>
        </>
      )}
      {result && (result.isWin ? <WonView {...result} /> : <LostView {...result} />)}
    </div>
  )
}

/**
 * The whole screen is one button. Hits 3, 7 and 12 bring the next crack, hit 11 changes the cheer,
 * and hit 12 also sends the request.
 */
function Egg({ turn }: { turn: EggTurn }) {
  const { cracks, isOpening } = useBloc(turn)
  const [isHintShown, setIsHintShown] = useState(true)
  const hammer = useRef<HTMLDivElement>(null)
  const flash = useRef<HTMLDivElement>(null)
  const egg = useRef<HTMLDivElement>(null)
  const cheer = useRef<HTMLParagraphElement>(null)
  // Time of the last drawn strike, in a ref because changing it needs no redraw.
  const lastStrike = useRef(0)

  const hit = () => {
    // False once a result or failure is there. Between the twelfth hit and the answer it is still
    // true: the hammer keeps moving, but no second request goes out.
    if (!turn.hit()) return
    setIsHintShown(false)
    void eggSounds.play(soundFiles.hit, { once: true })
    // Every tap counts; the hammer needs its time.
    if (performance.now() - lastStrike.current < 200) return
    // The hammer's animation lasts 200 ms. Taps at 1000, 1150 and 1210 ms count as three hits but
    // draw two strikes, at 1000 and 1210. The time is set only for drawn strikes; otherwise fast
    // tapping would hold the hammer still.
    lastStrike.current = performance.now()
    // `click` is handed over uncalled: `strike` runs it 100 ms later, when the hammer lands.
    strike({ hammer: hammer.current, flash: flash.current, egg: egg.current, cheer: cheer.current }, click)
  }
  // Shared by the hint and the cheer. They don't collide, as the cheer is transparent until a
  // strike animates it, and the first hit has removed the hint by then.
  const wordPlace = `pointer-events-none absolute top-[18%] text-center text-20 text-[#ffbe00] ${letters.title}`
  return (
    <button
      type="button"
      aria-label="Đập trứng"
      className="absolute inset-0 touch-manipulation select-none outline-none [-webkit-tap-highlight-color:transparent]"
      onPointerDown={hit}
      // By keyboard, or a screen reader.
      onClick={({ detail }) => detail === 0 && hit()}
    >
      <div ref={egg} className="absolute inset-x-0 top-1/2 -mt-[50vw]">
        <EggPicture cracks={cracks} />
      </div>
      <div ref={flash} className="absolute top-[42%] left-[28%] w-90 opacity-0">
        <PackPicture
          name="eb_cracking.png"
          className="w-full"
          instead={<span className="text-[64px]">💥</span>}
        />
      </div>
      <div ref={hammer} className="absolute top-1/2 -left-[5vw] -mt-[25vw] size-[50vw]">
        <PackPicture
          name="eb_hammer.png"
          className="size-full object-contain"
          instead={<span className="text-[40vw] leading-none">🔨</span>}
        />
      </div>
      <p ref={cheer} className={`left-1/2 -ml-75 w-150 opacity-0 ${wordPlace}`}>
        {isOpening ? 'Yeaa… trứng mở rồi!' : 'Tiếp tục chạm nữa bạn nhé!'}
      </p>
      {cracks === 3 && (
        <div className="pointer-events-none absolute inset-x-0 bottom-[12%] transition-opacity delay-1500 duration-300 starting:opacity-0">
          <CentredSpinner />
        </div>
      )}
      {isHintShown && (
        <>
          <p className={`inset-x-0 ${wordPlace}`}>Chạm liên tục để trứng mở</p>
          <div className="pointer-events-none absolute inset-0 flex items-center justify-center">
            <Pulse duration={1000}>
              <PackPicture
                name="eb_hand_tap.png"
                className="w-60"
                instead={<span className="text-[64px]">👆</span>}
              />
            </Pulse>
          </div>
        </>
      )}
    </button>
  )
}
