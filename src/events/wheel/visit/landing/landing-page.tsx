import { useOwnBloc } from '@/platform/state/use-bloc'
import type { Pages } from '../../../base/event-pages'
import { useReturn } from '../../../base/use-return'
import { WheelGame } from '../../base/wheel-game'
import { useWheelAlerts } from '../../play/use-wheel-alerts'
import { useGameSounds } from '../use-game-sounds'
import { MissionsLanding } from './missions-landing'
import { SaleLanding } from './sale-landing'

/** A wheel to be played, until the buyer leaves it. */
export default function LandingPage({ kind, link, wheel }: Pages['wheelLanding']['arguments']) {
  const game = useOwnBloc(() => new WheelGame(kind, wheel))
  useWheelAlerts(game)
  useGameSounds(kind)
  // Other pages may have brought new turns.
  useReturn(() => void game.load('returned'))
  const Landing = kind === 'sale' ? SaleLanding : MissionsLanding
  return <Landing game={game} link={link} />
}
