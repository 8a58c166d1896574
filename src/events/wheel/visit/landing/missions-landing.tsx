/*
 * Stacks the missions' wheel between its background and the game bar, and arranges what may appear
 * over it at the start. The version alert asks the game before it shows, and the tutorials run one
 * after the other.
 */
import { useBloc } from '@/platform/state/use-bloc'
import type { WheelGame } from '../../base/wheel-game'
import { showHandTutorial, wantsHandTutorial } from '../../kit/hand-tutorial'
import { showMenuTutorial } from '../../kit/menu-tutorial'
import { MainWheel } from '../../play/main-wheel'
import { WheelBackground } from '../../play/wheel-background'
import { useVersionAlert } from '../use-version-alert'
import { useWheelMenu } from '../use-wheel-menu'
import type { WheelVisit } from '../wheel-visit'
import { GameBar } from './game-bar'
import { useTutorial } from './use-tutorial'

interface MissionsLandingProps {
  game: WheelGame
  link: WheelVisit['link']
}

/** The wheel with missions, which stands alone. */
export function MissionsLanding({ game, link }: MissionsLandingProps) {
  const light = useBloc(game, { select: (state) => state.light })
  const openMenu = useWheelMenu('missions')
  // Passed as a function, so isTaken is read when the alert asks, not when this renders.
  useVersionAlert({ kind: 'missions', link }, { mayShow: () => !game.isTaken })
  useTutorial(async () => {
    // A link that names a slot skips both tutorials, and so does a hand tutorial no longer wanted.
    if (link.slotId !== undefined || !wantsHandTutorial('missions')) return
    await showHandTutorial('missions')
    await showMenuTutorial()
  })
  return (
    <main className="relative size-full overflow-hidden">
      <WheelBackground wheel="missions" light={light} />
      <div className="absolute inset-0">
        <MainWheel game={game} onMenu={openMenu} />
      </div>
      <GameBar game={game} />
    </main>
  )
}
