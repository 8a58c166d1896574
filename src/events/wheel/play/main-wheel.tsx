/*
 * Lays out the playing screen around the disc: title above, wheel in the middle, buttons and
 * winners at the bottom. The game's state decides what is shown, and `usePlay` supplies the refs
 * and gestures that let the player turn the disc. As the light changes, most of the controls fade,
 * and they can't be used while a spin is playing. The sales' wheel and the missions' wheel share
 * this layout but differ in sizes, in the order of the buttons and in whether missions are
 * offered.
 */
import type { ReactNode } from 'react'
import { useBloc } from '@/platform/state/use-bloc'
import { openPage } from '../../base/event-pages'
import type { WheelGame } from '../base/wheel-game'
import { wheelTitle } from '../base/wheel-settings'
import { trackSaleButton } from '../base/wheel-tracking'
import { GameTitle } from '../kit/game-title'
import { PictureButton } from '../kit/picture-button'
import { SoundButton } from '../kit/sound-button'
import { WinnersLine } from '../kit/winners-line'
import { SpinningWheel } from './spinning-wheel'
import { usePlay } from './use-play'
import { darkness } from './wheel-background'
import { WheelDisc } from './wheel-disc'

/**
 * `onMenu` may return anything, a promise included: the menu button's handler passes it on.
 */
interface MainWheelProps {
  game: WheelGame
  onMenu: () => unknown
  /** The turn's money off is for these; only the sales' wheel has them. */
  onProducts?: () => void
  /** A spin begins: the wheel should be seen. */
  onSpin?: () => void
  /** Stands below the buttons while the wheel isn't played. */
  hint?: ReactNode
}

/** The wheel with its name, its buttons and its latest winners. It fills the screen between the bars. */
export function MainWheel({ game, onMenu, onProducts, onSpin, hint }: MainWheelProps) {
  // The layout below hangs on `--wheel`, the smaller of the full width and 64% of the height. In a
  // box of 375 by 800 that is 375 rather than 512. The title then starts 187.5px above the middle,
  // and its height is the smaller of 90px and what is left up to the top: 400 − 187.5 − 56 = 156.5
  // without an inset, so 90px.
  const { kind } = game
  const { wheel, play, light, winners } = useBloc(game)
  // `disc` and `pointer` are handed over as refs under other names; whatever else the hook returns
  // goes to the wheel as it is.
  const { disc, pointer, ...gestures } = usePlay(game, { onProducts, onSpin })
  const isSale = kind === 'sale'
  const { prizes } = wheel
  // Narrower than what the disc is told: `WheelDisc` counts as playing in any state but idle,
  // whereas the title and the controls change only for `playing`.
  const isPlaying = play === 'playing'
  // Opacity is the reverse of the darkness: 0.6 dark leaves 0.4. `inert` is needed besides,
  // because a faded element would still take taps and focus. The sound button gets none of this
  // and stays usable during a spin. Where a `className` follows the spread, as around the winners,
  // it replaces this one and has to repeat it.
  const faded = {
    className: 'transition-opacity duration-250',
    style: { opacity: 1 - darkness[kind][light] },
    inert: isPlaying,
  }
  const size = isSale ? 40 : 32
  // Shared by the menu and mission buttons, so that they keep the same size. `SoundButton` takes
  // the same numbers through its own props.
  const button = { wheel: kind, width: size, height: size, margin: -4 }

  return (
    <div className="@container-size relative size-full [--wheel:min(100cqw,64cqh)]">
      <h1 className="absolute bottom-[calc(50%+var(--wheel)/2)] flex h-[min(90px,calc(50%-var(--wheel)/2-56px-env(safe-area-inset-top)))] w-full justify-center px-30">
        <GameTitle
          wheel={kind}
          picture={`graphic_elements/${isPlaying ? 'title_playing' : 'title'}.png`}
          text={wheelTitle(kind) || 'Vòng quay may mắn'}
        />
      </h1>
      <div className="-translate-1/2 absolute top-1/2 left-1/2 size-(--wheel)">
        {prizes.length > 0 && (
          <SpinningWheel
            {...gestures}
            wheel={kind}
            turns={wheel.meta.player?.turns}
            disc={<WheelDisc wheel={kind} prizes={prizes} isPlaying={play !== 'idle'} />}
            discRef={disc}
            pointerRef={pointer}
          />
        )}
      </div>
      <div
        className={`absolute inset-x-0 bottom-[env(safe-area-inset-bottom)] flex flex-col justify-end ${isSale ? 'h-160 px-16' : 'h-[calc(128px+5cqh)] pr-16 pb-[5cqh] pl-12'}`}
      >
        <div className={`flex items-end ${isSale ? 'gap-16 pb-10' : 'gap-6'}`}>
          <div className="flex flex-col gap-16">
            {isSale && <SoundButton wheel={kind} size={size} margin={-4} />}
            {!isSale && (
              <div {...faded}>
                <PictureButton
                  {...button}
                  name="mission"
                  label="Nhiệm vụ"
                  onPressed={() => openPage('wheelMissions', {})}
                />
              </div>
            )}
            <div {...faded}>
              <PictureButton
                {...button}
                name="menu"
                label="Menu"
                onPressed={() => {
                  // Only the sales' wheel reports this tap, and it does so before the menu opens.
                  if (isSale) trackSaleButton('menu')
                  return onMenu()
                }}
              />
            </div>
            {!isSale && <SoundButton wheel={kind} size={size} margin={-4} />}
          </div>
          <div {...faded} className={`min-w-0 grow ${faded.className}`}>
            <WinnersLine wheel={kind} winners={winners} onPassed={() => game.loadWinners()} />
          </div>
        </div>
        {hint && <div {...faded}>{hint}</div>}
      </div>
    </div>
  )
}
